using System.Diagnostics;
using System.Net;
using Engine;
using Game;

namespace Tools.Duel;

#pragma warning disable RS0030 // it plays in real time

/// <summary>One of two copies, from inside: it meets the other one, plays, and tells what it sees.</summary>
internal sealed class DuelSide(bool isHost, int port, string folder, float pace, string[] words)
{
    /// <summary>Seconds in which the two find each other.</summary>
    private const int Patience = 60;

    /// <summary>Steps that a copy makes up for; older ones are lost.</summary>
    private const int MostBehind = 15;

    public int Play(int first, int matches, int seed)
    {
        MultiplayerManager? room = null;
        for (var match = first; match < first + matches; match++)
        {
            room ??= Meet();
            if (room is null)
            {
                return 1;
            }
            Console.WriteLine("match");
            var (host, witness) = DuelMatch.Begin(room, folder, seed * 2000 + match * 2 + (isHost ? 0 : 1), words, Console.WriteLine);
            using (host)
            {
                Run(() => witness.HasEnded, seconds: int.MaxValue, Step);
                // What is told last has to arrive before the next match loads.
                Run(() => room.Link.IsConfirmed || room.Link.HasLeft, (int)Math.Ceiling(Patience / pace), Step);
                witness.Close();
            }
            if (witness.Match.IsBrokenOff)
            {
                room.Link.Dispose();
                room = null;
            }

            void Step()
            {
                host.RunSteps(1);
                witness.Look();
            }
        }
        return 0;
    }

    /// <summary>The other copy may still have to come back.</summary>
    private MultiplayerManager? Meet()
    {
        var place = new IPEndPoint(IPAddress.Loopback, port);
        var watch = Stopwatch.StartNew();
        while (watch.Elapsed.TotalSeconds < Patience)
        {
            var link = isHost ? PelrinKestScript.Open(place, pace) : PelrinKestScript.Join(place, pace);
            var room = new MultiplayerManager(link, isHost);
            Run(() => link.State is LinkState.Connected or LinkState.Refused, Patience, () => room.Step());
            if (link.State == LinkState.Connected)
            {
                return room;
            }
            link.Dispose();
        }
        Console.WriteLine("note nobody is there");
        return null;
    }

    private void Run(Func<bool> until, int seconds, Action step)
    {
        var (watch, steps) = (Stopwatch.StartNew(), 0.0);
        while (!until() && watch.Elapsed.TotalSeconds < seconds)
        {
            var due = watch.Elapsed.TotalSeconds * pace / Clock.Step;
            if (steps >= due)
            {
                Thread.Sleep(1);
                continue;
            }
            steps = Math.Max(steps, due - MostBehind) + 1;
            step();
        }
    }
}
