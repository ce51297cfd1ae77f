/*
 * Carries UDP packets between a guest and a host on the loopback address, and loses or delays them
 * as a PoorLine decides. The guest sends to the front socket and the host hears from the back one,
 * so each takes the link for its partner. One background thread receives, queues and sends;
 * Dispose only asks it to stop, and the thread then closes the sockets itself.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Tools.Duel;

#pragma warning disable RS0030 // a network has its own time

/// <summary>A poor network between two copies on one machine: the guest speaks to it as if it were the host.</summary>
internal sealed class BadLink : IDisposable
{
    private readonly Socket front = Open(), back = Open();
    /// <summary>
    /// Ordered by the time at which a packet is due, so one with a short delay overtakes an earlier
    /// one with a long delay.
    /// </summary>
    private readonly PriorityQueue<(Socket From, EndPoint To, byte[] Data), double> due = new();
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly EndPoint host;
    private readonly PoorLine line;
    private readonly float pace;
    /// <summary>
    /// Whoever last sent to the front socket: a guest that starts again on another port takes over
    /// with its first packet.
    /// </summary>
    private EndPoint? guest;
    private volatile bool ends;

    public BadLink(int hostPort, PoorLine line, float pace)
    {
        (this.line, this.pace, host) = (line, pace, new IPEndPoint(IPAddress.Loopback, hostPort));
        new Thread(Work) { IsBackground = true }.Start();
    }

    public int Port => ((IPEndPoint)front.LocalEndPoint!).Port;

    public long Packets { get; private set; }

    public long Lost { get; private set; }

    /// <summary>
    /// Seconds at the pace of the game: at a pace of 12, half a second on the wall counts as 6.
    /// </summary>
    private double Now => watch.Elapsed.TotalSeconds * pace;

    public void Dispose() => ends = true;

    private static Socket Open()
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { ReceiveBufferSize = 1 << 21, Blocking = false };
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return socket;
    }

    private void Work()
    {
        var buffer = new byte[2048];
        while (!ends)
        {
            Take(front, buffer, toHost: true);
            Take(back, buffer, toHost: false);
            while (due.TryPeek(out var packet, out var at) && at <= Now)
            {
                due.Dequeue();
                try
                {
                    packet.From.SendTo(packet.Data, packet.To);
                }
                catch (SocketException)
                {
                    // Whoever was there is gone.
                }
            }
            Thread.Sleep(1);
        }
        front.Dispose();
        back.Dispose();
    }

    private void Take(Socket from, byte[] buffer, bool toHost)
    {
        while (from.Poll(0, SelectMode.SelectRead))
        {
            EndPoint sender = new IPEndPoint(IPAddress.Any, 0);
            int length;
            try
            {
                length = from.ReceiveFrom(buffer, ref sender);
            }
            catch (SocketException)
            {
                continue;
            }
            guest = toHost ? sender : guest;
            Packets++;
            // Pass gives the time at which the packet is due, or null to lose it. What arrives
            // from the host before a guest was heard has nowhere to go and counts as lost too.
            if (guest is not null && line.Pass(Now) is { } at)
            {
                // The slice is a copy, because the next packet overwrites the buffer.
                due.Enqueue((toHost ? back : front, toHost ? host : guest, buffer[..length]), at);
            }
            else
            {
                Lost++;
            }
        }
    }
}
