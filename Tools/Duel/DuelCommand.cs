using System.Diagnostics;
using System.Globalization;
using System.Net;
using Engine;
using Game;

namespace Tools.Duel;

#pragma warning disable RS0030 // two copies in real time

/// <summary>Two copies of the game, each a process of its own, with real sockets and a poor network between them.</summary>
internal sealed class DuelCommand : Command
{
    /// <summary>Seconds in which the two find each other.</summary>
    private const int Patience = 20;

    /// <summary>Steps that a copy makes up for; older ones are lost.</summary>
    private const int MostBehind = 15;

    private static readonly Version version = new(1, 0);

    public override string Usage => "duel [--matches N] [--seed N] [--pace N] [--port N] [--overs 0..3] [--chance] [--moods Quick,Silent] [--stalls] [--film DIR]  plays matches between two copies over a poor network, and compares them";

    public override int? Run(string[] words)
    {
        var (matches, seed, pace, port) = (Number("--matches", 1), Number("--seed", 1), Number("--pace", 8), Number("--port", PelrinKestScript.Port));
        if (Option(words, "--side") is { } side)
        {
            return Play(side == "host", port, matches, seed, pace, words);
        }
        using var line = new BadLink(port + 1, port, seed, pace, words.Contains("--stalls"));
        Copy[] copies = [new("host", port, words), new("join", port + 1, words)];
        var told = Task.WhenAll(copies.Select(static copy => Task.Run(copy.Listen))).Result;
        var sum = new MatchSum();
        for (var match = 0; match < matches; match++)
        {
            sum.Add($"match {match + 1}", told[0].ElementAtOrDefault(match) ?? [], told[1].ElementAtOrDefault(match) ?? []);
        }
        sum.Write();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{line.Packets} packets, {100.0 * line.Lost / line.Packets:f1} % lost, {line.Stalls} stalls of 1 or 5 s"));
        return sum.Faults.Length == 0 ? 0 : 1;

        int Number(string option, int usual) => int.Parse(Option(words, option) ?? $"{usual}", CultureInfo.InvariantCulture);
    }

    /// <summary>One of the two.</summary>
    private static int Play(bool isHost, int port, int matches, int seed, int pace, string[] words)
    {
        var place = new IPEndPoint(IPAddress.Loopback, port);
        using var link = isHost ? PelrinKestScript.Open(place, version, "", pace) : PelrinKestScript.Join(place, version, "", pace);
        var room = new MultiplayerManager(link, isHost);
        if (!Run(() => link.State == LinkState.Connected, Patience, () => room.Step()))
        {
            Console.WriteLine($"note {link.State} {link.Reason}");
            return 1;
        }
        for (var match = 0; match < matches; match++)
        {
            Console.WriteLine("match");
            var (host, witness) = DuelMatch.Begin(room, seed * 2000 + match * 2 + (isHost ? 0 : 1), words, Console.WriteLine);
            using (host)
            {
                Run(() => witness.HasEnded, seconds: int.MaxValue, Step);
                // What is told last has to arrive before the next match loads.
                Run(() => link.IsConfirmed, Patience, Step);
                witness.Close();
            }

            void Step()
            {
                host.RunSteps(1);
                witness.Look();
            }
        }
        return 0;

        bool Run(Func<bool> until, int seconds, Action step)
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
            return until();
        }
    }

    private sealed class Copy
    {
        private readonly Process process;

        public Copy(string side, int port, string[] words)
        {
            // The first of two options counts.
            process = Process.Start(new ProcessStartInfo(
                "dotnet", [typeof(DuelCommand).Assembly.Location, "duel", "--side", side, "--port", $"{port}", .. words])
            { RedirectStandardOutput = true })!;
        }

        /// <summary>What it tells, for each match.</summary>
        public List<List<string>> Listen()
        {
            var told = new List<List<string>>();
            while (process.StandardOutput.ReadLine() is { } line)
            {
                if (line == "match")
                {
                    told.Add([]);
                }
                else
                {
                    told.LastOrDefault()?.Add(line);
                }
            }
            return told;
        }
    }
}
