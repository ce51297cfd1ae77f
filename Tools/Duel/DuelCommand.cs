/*
 * Plays matches between two processes and returns 0 only if comparing their reports shows no
 * fault. Called without --side, it puts a BadLink before the host's port, lets two DuelCopy
 * objects start this same command with --side, and adds up what they told. Called with --side, it
 * is one of those processes and only plays.
 */
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Engine;

namespace Tools.Duel;

/// <summary>Two copies of the game, each a process with a data folder of its own, with real sockets and a poor network between them.</summary>
internal sealed class DuelCommand : Command
{
    private const int UsualPace = 12;

    public override string Usage => $"duel [--matches N] [--overs 2|5] [--seed N] {PoorLine.Usage} [--harm kill|halt] [--pace N] [--chance] [--wild|--looks] [--moods Quick,Silent] [--film DIR]  plays matches between two copies over a poor network, and compares them";

    public override int? Run(string[] words)
    {
        var (matches, seed, pace) = (Number(words, "--matches", 1), Number(words, "--seed", 1), Number(words, "--pace", UsualPace));
        if (Option(words, "--side") is { } side)
        {
            return new DuelSide(side == "host", Number(words, "--port", 0), Option(words, "--data")!, pace, words)
                .Play(Number(words, "--first", 0), matches, seed);
        }
        // Harm draws from a seed of its own, so that it and the poor line do not take numbers from
        // each other's sequence.
        var harm = new Harm(new Draws(seed + 1), Option(words, "--harm"), pace);
        Reached.Claim(harm.IsNone ? [] : DuelStage.OfPlay.Select(static stage => $"{DuelCopy.Harmed} {stage}"));
        var sum = new MatchSum { LongestBall = harm.IsNone ? 60 : double.PositiveInfinity };
        var port = FreePort();
        using var line = new BadLink(port, new(new Draws(seed), words), pace);
        DuelCopy[] copies = [new("host", port, harm, words), new("guest", line.Port, harm, words)];
        // Both have to run at once, since each waits for the other to connect. The host's reports
        // come first, then the guest's, with one list for each match.
        var told = Task.WhenAll(copies.Select(copy => Task.Run(() => copy.Play(matches)))).Result;
        for (var match = 0; match < matches; match++)
        {
            if (sum.Add($"match {match + 1}", told[0][match], told[1][match]))
            {
                foreach (var harmed in told[0][match].Concat(told[1][match]).Where(static each => each.StartsWith(DuelCopy.Harmed, StringComparison.Ordinal)))
                {
                    Reached.Count(harmed);
                }
            }
        }
        sum.Write();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{line.Packets} packets, {100.0 * line.Lost / line.Packets:f1} % lost"));
        return sum.Faults.Length == 0 ? 0 : 1;
    }

    /// <summary>
    /// Port 0 lets the system pick a number; the socket closes on return, so that the host's copy
    /// can bind that number itself.
    /// </summary>
    private static int FreePort()
    {
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return ((IPEndPoint)socket.LocalEndPoint!).Port;
    }
}
