/*
 * Connects two machines over UDP, as host when given a judge, otherwise as guest. The guest
 * repeats its greeting from Receive until a welcome or refusal comes or it gives up. The host
 * judges the greeting, agrees on a seal and answers, and the guest works out its own side of that
 * seal from the welcome. Greeting and refusal carry the open seal, everything else the agreed one.
 * Read drops in silence what doesn't suit the state.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>The line over a socket of our own. A packet is its kind, its content and a seal.</summary>
public sealed class SocketLink : Link
{
    private const byte Greeting = 1, Welcome = 2, Refusal = 3, Texts = 4, Goodbye = 5;
    private const int MostAtOnce = 256, MostGreetings = 40;
    private const double BetweenGreetings = .25, PatienceWithGhosts = 3;

    private readonly Socket socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { Blocking = false, ReceiveBufferSize = 1 << 20 };
    /// <summary>
    /// Read gets slices of it, which the next packet overwrites, so Answer copies the greeting that
    /// it keeps.
    /// </summary>
    private readonly byte[] buffer = new byte[1500];
    private readonly Func<string, string>? judge;
    private readonly KeyExchange keys = new();
    private readonly Seal open;
    /// <summary>
    /// The guest's own greeting; on the host the one accepted last, by which Answer knows a repeat.
    /// </summary>
    private byte[] greeting = [];
    private EndPoint? peer;
    private Seal? seal;
    private double greeted = double.NegativeInfinity;
    private int greetings;

    /// <summary>Opens a room.</summary>
    /// <param name="judge">Hears a greeting and says why it refuses, or nothing.</param>
    public SocketLink(IPEndPoint own, Func<string, string> judge, float pace = 1) : base(pace)
    {
        (this.judge, open, Lot) = (judge, new([], isHost: true), RandomNumberGenerator.GetInt32(int.MaxValue));
        socket.Bind(own);
    }

    /// <summary>Joins one.</summary>
    public SocketLink(IPEndPoint host, string greeting, float pace = 1) : base(pace)
    {
        (State, peer, open) = (LinkState.Joining, host, new([], isHost: false));
        // The key part goes first because the host cuts the greeting at KeyExchange.Size.
        this.greeting = [.. keys.Told, .. Encoding.UTF8.GetBytes(greeting)];
        socket.Bind(new IPEndPoint(IPAddress.Any, 0));
    }

    public int Port => ((IPEndPoint)socket.LocalEndPoint!).Port;

    public override void Dispose()
    {
        // UDP may lose a packet, so the goodbye goes out three times. State changes only
        // afterwards, and a second call then sends none.
        for (var time = 0; time < 3 && State == LinkState.Connected; time++)
        {
            Send(Goodbye, [], peer!, seal!);
        }
        State = State == LinkState.Connected ? LinkState.Left : State;
        socket.Dispose();
        keys.Dispose();
    }

    protected override void Receive()
    {
        // Packets beyond 256 wait in the socket, so that a flood can't hold up the caller.
        for (var count = 0; count < MostAtOnce && socket.Poll(0, SelectMode.SelectRead); count++)
        {
            EndPoint sender = new IPEndPoint(IPAddress.Any, 0);
            try
            {
                Read(buffer.AsSpan(0, socket.ReceiveFrom(buffer, ref sender)), sender);
            }
            catch (SocketException)
            {
                // Too long, or nobody listens where the last packet went.
            }
        }
        // The first greeting leaves at once, as greeted begins at minus infinity. The 41st still
        // goes out but ends the attempt, after at least 40 x .25 = 10 by Now.
        if (State == LinkState.Joining && Now > greeted + BetweenGreetings)
        {
            greeted = Now;
            Send(Greeting, greeting, peer!, open);
            State = ++greetings > MostGreetings ? LinkState.Refused : State;
        }
    }

    protected override void Transmit(ReadOnlySpan<byte> packet) => Send(Texts, packet, peer!, seal!);

    private void Read(ReadOnlySpan<byte> packet, EndPoint sender)
    {
        // Nine bytes are the least: a kind, no content and the seal. With eight the slice below
        // would throw.
        if (packet.Length <= Seal.Size)
        {
            return;
        }
        var content = packet[1..^Seal.Size];
        if (packet[0] == Greeting && judge is not null)
        {
            if (content.Length > KeyExchange.Size && open.Fits(packet))
            {
                Answer(content, sender);
            }
        }
        else if (sender.Equals(peer))
        {
            switch (packet[0])
            {
                case Welcome when State == LinkState.Joining && content.Length == sizeof(int) + KeyExchange.Size: HearWelcome(packet, content); break;
                case Refusal when State == LinkState.Joining && open.Fits(packet): (State, Reason) = (LinkState.Refused, Encoding.UTF8.GetString(content)); break;
                case Texts when State == LinkState.Connected && seal!.Fits(packet): Take(content); break;
                case Goodbye when State == LinkState.Connected && seal!.Fits(packet): State = LinkState.Left; break;
            }
        }
    }

    private void HearWelcome(ReadOnlySpan<byte> packet, ReadOnlySpan<byte> content)
    {
        // The welcome itself brings the key part that its seal is checked with, after the four
        // bytes of Lot. If it doesn't fit, nothing changes and the guest greets on.
        if (keys.With(content[sizeof(int)..], isHost: false) is { } agreed && agreed.Fits(packet))
        {
            (seal, Lot) = (agreed, BinaryPrimitives.ReadInt32LittleEndian(content));
            Begin();
        }
    }

    private void Answer(ReadOnlySpan<byte> told, EndPoint sender)
    {
        // The same greeting from the same address means that the welcome may be lost: it is only
        // sent again. Any other greeting, even from the peer, is judged.
        if (!(sender.Equals(peer) && told.SequenceEqual(greeting)))
        {
            // Who greets and is never heard again must not keep the room.
            State = !HasSpoken && Silence > PatienceWithGhosts ? LinkState.Open : State;
            if (Judge(told[KeyExchange.Size..]) is { Length: > 0 } reason)
            {
                // Only a refusal by judge counts here, not "taken", which is given when State
                // isn't Open.
                HasTurnedAway |= State == LinkState.Open;
                Send(Refusal, Encoding.UTF8.GetBytes(reason), sender, open);
                return;
            }
            if (keys.With(told[..KeyExchange.Size], isHost: true) is not { } agreed)
            {
                return;
            }
            (peer, seal, greeting) = (sender, agreed, told.ToArray());
            Begin();
        }
        Send(Welcome, [.. BitConverter.GetBytes(Lot), .. keys.Told], sender, seal!);
    }

    /// <summary>Nothing, or why the host refuses.</summary>
    private string Judge(ReadOnlySpan<byte> greeting) => State == LinkState.Open ? judge!(Encoding.UTF8.GetString(greeting)) : "taken";

    private void Send(byte kind, ReadOnlySpan<byte> content, EndPoint to, Seal seal)
    {
        var packet = new byte[1 + content.Length + Seal.Size];
        packet[0] = kind;
        content.CopyTo(packet.AsSpan(1));
        // The seal covers the kind too: with 10 bytes of content, it is made from the first 11 of
        // 19 and fills the last 8.
        seal.Write(packet.AsSpan(..^Seal.Size), packet.AsSpan(^Seal.Size..));
        try
        {
            socket.SendTo(packet, to);
        }
        catch (SocketException)
        {
            // Sent again, or not missed.
        }
    }
}
