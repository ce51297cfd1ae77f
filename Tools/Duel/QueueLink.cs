/*
 * Carries packets through delegates given by its creator. Received ones go to the base class by
 * Take, and those to be sent leave through Transmit.
 */
using Engine;

namespace Tools.Duel;

/// <summary>A line within one process.</summary>
public sealed class QueueLink : Link
{
    private readonly Func<byte[]?> receive;
    private readonly Action<byte[]> send;
    private readonly Func<double> time;

    public QueueLink(int lot, Func<byte[]?> receive, Action<byte[]> send, Func<double> time)
    {
        this.receive = receive;
        this.send = send;
        this.time = time;
        Lot = lot;
        Begin();
    }

    public override double Now => time();

    /// <summary>An empty packet says goodbye.</summary>
    public override void Dispose()
    {
        // Once the state is Left, a second Dispose sends no second goodbye.
        if (State == LinkState.Connected)
        {
            send([]);
            State = LinkState.Left;
        }
    }

    protected override void Receive()
    {
        // Null means that nothing more is waiting, unlike an empty packet, which ends the
        // connection.
        while (receive() is { } packet)
        {
            if (packet.Length == 0)
            {
                State = LinkState.Left;
            }
            else
            {
                Take(packet);
            }
        }
    }

    /// <summary>
    /// A span cannot be kept after the call, so the packet gets its own array.
    /// </summary>
    protected override void Transmit(ReadOnlySpan<byte> packet) => send(packet.ToArray());
}
