using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Engine;

namespace Tools.Duel;

#pragma warning disable RS0030 // a network has its own time

/// <summary>A poor network between two copies on one machine: it delays, loses and stalls what passes.</summary>
internal sealed class BadLink : IDisposable
{
    private readonly Socket front = Open(), back = Open();
    private readonly PriorityQueue<(Socket From, EndPoint To, byte[] Data), double> due = new();
    private readonly Draws chance;
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly EndPoint host;
    private readonly float pace;
    private readonly bool stalls;
    private EndPoint? guest;
    private volatile bool ends;
    private double stallsAt = 25, stallsUntil = -1;

    public BadLink(int port, int hostPort, int seed, float pace, bool stalls)
    {
        (chance, this.pace, host, this.stalls) = (new(seed), pace, new IPEndPoint(IPAddress.Loopback, hostPort), stalls);
        front.Bind(new IPEndPoint(IPAddress.Loopback, port));
        back.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        new Thread(Work) { IsBackground = true }.Start();
    }

    public long Packets { get; private set; }

    public long Lost { get; private set; }

    public int Stalls { get; private set; }

    private double Now => watch.Elapsed.TotalSeconds * pace;

    public void Dispose() => ends = true;

    private static Socket Open() => new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { ReceiveBufferSize = 1 << 21, Blocking = false };

    private void Work()
    {
        var buffer = new byte[2048];
        while (!ends)
        {
            if (stalls && Now > stallsAt)
            {
                var seconds = ++Stalls % 2 == 0 ? 5 : 1;
                (stallsUntil, stallsAt) = (Now + seconds, Now + seconds + chance.Real(10, 35));
            }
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
                }
            }
            Thread.Sleep(1);
        }
        front.Dispose();
        back.Dispose();
    }

    private void Take(Socket from, byte[] buffer, bool toHost)
    {
        while (from.Available > 0)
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
            if (guest is null || Now < stallsUntil || chance.Below(0, 20) == 0)
            {
                Lost++;
                continue;
            }
            due.Enqueue((toHost ? back : front, toHost ? host : guest, buffer[..length]), Now + chance.Real(.02f, .1f));
        }
    }
}
