/*
 * Checks the connection between two machines, from the repeating of lost texts in Resender through
 * keys and seals to SocketLink over real UDP sockets, and the Beacon that tells of open rooms. All
 * of it runs on the loopback interface. Links do nothing by themselves: they send and hear only
 * when stepped, which Wait does for all links it is given until a condition holds.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Tests;

public sealed class LinkTests
{
    /// <summary>
    /// With port 0 the system picks a free one, so tests do not collide; Port tells which it was.
    /// </summary>
    private static readonly IPEndPoint free = new(IPAddress.Loopback, 0);

    [Fact]
    public void Texts_arrive_once_and_in_order_though_packets_are_lost()
    {
        Resender one = new(), other = new();
        List<string> heard = [];
        for (var step = 0; step < 2000; step++)
        {
            if (step < 500)
            {
                one.Add($"{step}");
            }
            // Every third packet is lost on the way there and every fifth on the way back, so both
            // texts and their receipts must be repeated. The last 1500 steps add nothing and leave
            // time for that.
            Pass(one, other, heard.Add, step, isLost: step % 3 == 0);
            Pass(other, one, _ => { }, step, isLost: step % 5 == 0);
        }
        Assert.Equal(Enumerable.Range(0, 500).Select(number => $"{number}"), heard);

        static void Pass(Resender from, Resender to, Action<string> take, int step, bool isLost)
        {
            using var packet = new MemoryStream();
            using var writer = new BinaryWriter(packet);
            if (from.Write(writer, step / 60.0, -1, -1) && !isLost)
            {
                Assert.True(to.Read(packet.ToArray(), step / 60.0, take, out _));
            }
        }
    }

    [Fact]
    public void A_third_is_turned_away()
    {
        // The function judges a greeting: an empty text lets the guest in, any other is the reason
        // it is told.
        using var host = new SocketLink(free, greeting => greeting == "2" ? "" : "older");
        var place = new IPEndPoint(IPAddress.Loopback, host.Port);
        using var old = new SocketLink(place, "1");
        Wait(() => old.State == LinkState.Refused, host, old);
        Assert.Equal("older", old.Reason);
        using var guest = new SocketLink(place, "2");
        Wait(() => guest.State == LinkState.Connected, host, guest);
        using var third = new SocketLink(place, "2");
        Wait(() => third.State == LinkState.Refused, host, third);
        Assert.Equal("taken", third.Reason);
        guest.Dispose();
        // Only the host is stepped, as the guest is gone.
        Wait(() => host.HasLeft, host);
    }

    [Fact]
    public void Who_greets_and_is_never_heard_again_does_not_keep_the_room()
    {
        using var host = new SocketLink(free, _ => "", pace: 20);
        var place = new IPEndPoint(IPAddress.Loopback, host.Port);
        using (var ghost = new SocketLink(place, "2"))
        {
            // A single step sends the greeting, and after the block nobody answers for the ghost.
            ghost.Step(_ => { });
        }
        Wait(() => host.State == LinkState.Connected, host);
        // The ghost still holds the place until the silence is long enough, and only then does a
        // new guest come to try.
        Wait(() => host.Silence > 4, host);
        using var guest = new SocketLink(place, "2");
        Wait(() => guest.State == LinkState.Connected, host, guest);
    }

    /// <summary>The system counts an empty packet as nothing to read, but it stands in the way of what comes after it.</summary>
    [Fact]
    public void An_empty_packet_from_a_stranger_blocks_nobody()
    {
        using var host = new SocketLink(free, _ => "");
        var place = new IPEndPoint(IPAddress.Loopback, host.Port);
        using var stranger = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        // Sent before the guest exists, so it lies first in the host's queue.
        stranger.SendTo([], place);
        using var guest = new SocketLink(place, "2");
        Wait(() => guest.State == LinkState.Connected, host, guest);
    }

    [Fact]
    public void Who_hears_two_machines_agree_cannot_speak_for_them()
    {
        using KeyExchange one = new(), other = new(), eavesdropper = new();
        // The packet ends with room for the seal, which Write fills from the content before it.
        byte[] content = [4, 1, 2, 3], packet = [.. content, .. new byte[Seal.Size]];
        one.With(other.Told, isHost: true)!.Write(content, packet.AsSpan(content.Length));
        // Each side combines its own secret with what the other told, and the two must take
        // opposite roles. The eavesdropper knows both told parts but neither secret, so its seals
        // do not fit.
        Assert.True(other.With(one.Told, isHost: false)!.Fits(packet));
        Assert.False(eavesdropper.With(one.Told, isHost: false)!.Fits(packet));
        Assert.False(eavesdropper.With(other.Told, isHost: false)!.Fits(packet));
        Assert.Null(one.With(new byte[KeyExchange.Size], isHost: true));

        // The byte that names the curve.
        var unknown = other.Told;
        unknown[22]++;
        Assert.Null(one.With(unknown, isHost: true));
    }

    /// <summary>Somebody between the two machines passes on what they say, but also damages, repeats and invents 100,000 packets.</summary>
    [Fact]
    public void Nothing_that_others_send_gets_through()
    {
        // 40 forged packets in each of 2500 steps make 100,000. The loop goes on after that,
        // without new texts, until both sides have confirmed what they were sent.
        const int Forged = 100_000, AStep = 40;
        var chance = new Draws(1);
        using var host = new SocketLink(free, static _ => "");
        using var between = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { ReceiveBufferSize = 1 << 20 };
        between.Bind(free);
        // The guest takes the socket between for the host, so all traffic passes through it.
        // Forged packets leave from the same socket and cannot be told apart by their sender.
        using var guest = new SocketLink((IPEndPoint)between.LocalEndPoint!, "2");
        EndPoint[] ends = [new IPEndPoint(IPAddress.Loopback, host.Port), new IPEndPoint(IPAddress.Loopback, guest.Port)];
        var (seen, buffer) = (new List<byte[]> { new byte[] { 4, 0, 0 } }, new byte[1500]);
        List<string>[] heard = [[], []];
        var told = 0;
        for (var step = 0; step < Forged / AStep || !guest.IsConfirmed || !host.IsConfirmed; step++)
        {
            if (guest.State == LinkState.Connected && step < Forged / AStep)
            {
                guest.Send($"{told}");
                host.Send($"{told++}");
            }
            host.Step(heard[0].Add);
            guest.Step(heard[1].Add);
            // ReceiveFrom would block if nothing had come.
            for (; between.Available > 0;)
            {
                EndPoint sender = free;
                // The range copies the bytes, so the next packet does not overwrite one that is
                // kept in seen.
                var packet = buffer[..between.ReceiveFrom(buffer, ref sender)];
                between.SendTo(packet, sender.Equals(ends[0]) ? ends[1] : ends[0]);
                seen.Add(packet);
            }
            for (var count = 0; count < AStep; count++)
            {
                between.SendTo(Forge(), ends[chance.Below(0, 2)]);
            }
        }
        // Without this, a connection that came about very late would pass with hardly a text.
        Assert.True(told > 100);
        Assert.All(heard, texts => Assert.Equal(Enumerable.Range(0, told).Select(static number => $"{number}"), texts));
        Assert.Equal((LinkState.Connected, LinkState.Connected), (host.State, guest.State));

        byte[] Forge()
        {
            // One of the last 300 packets, still fresh enough to be mistaken for new. ToArray
            // keeps the damage below out of seen.
            var packet = seen[chance.Below(Math.Max(0, seen.Count - 300), seen.Count)].ToArray();
            switch (chance.Below(0, 3))
            {
                case 0: return packet;
                // The change is never 0, so the packet surely differs.
                case 1: packet[chance.Below(0, packet.Length)] ^= (byte)chance.UpTo(1, 255); return packet;
                default: return [(byte)chance.UpTo(1, 5), .. Enumerable.Range(0, chance.UpTo(0, 60)).Select(_ => (byte)chance.Below(0, 256))];
            }
        }
    }

    /// <summary>Two players may sit at one machine, each with a copy.</summary>
    [Fact]
    public void Everybody_hears_of_an_open_room()
    {
        // The same test may run in another folder of this machine.
        var port = 20000 + Environment.ProcessId % 10000;
        using Beacon teller = new(port, hears: false), one = new(port, hears: true), other = new(port, hears: true);
        foreach (var room in new[] { "", "Ann" })
        {
            // The broadcast address of the loopback interface reaches both listeners on the port.
            // The empty name comes first and must not be reported as a room.
            teller.Tell(room, [IPAddress.Parse("127.255.255.255")]);
        }
        foreach (var beacon in new[] { one, other })
        {
            List<string> rooms = [];
            // Hear may return nothing yet, so it is asked again for up to five seconds.
            for (var watch = Stopwatch.StartNew(); rooms.Count == 0 && watch.Elapsed.TotalSeconds < 5;)
            {
                rooms.AddRange(beacon.Hear().Select(static found => found.Room));
            }
            Assert.Equal(["Ann"], rooms);
        }
    }

    /// <summary>
    /// Steps the given links until the condition holds and drops the texts they hear. A link that
    /// is left out stands still. After 20 seconds the test fails and names the state of each link.
    /// </summary>
    private static void Wait(Func<bool> until, params Link[] links)
    {
        for (var watch = Stopwatch.StartNew(); !until();)
        {
            Assert.True(watch.Elapsed.TotalSeconds < 20, string.Join(", ", links.Select(static link => link.State)));
            Array.ForEach(links, link => link.Step(_ => { }));
        }
    }
}
