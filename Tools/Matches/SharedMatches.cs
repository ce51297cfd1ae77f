using System.Collections.Concurrent;
using System.Diagnostics;

namespace Tools.Matches;

/// <summary>One process holds one game, so several share many matches.</summary>
internal static class SharedMatches
{
    private const string Part = "--part";

    /// <summary>The command plays its share in a process of its own.</summary>
    public static bool IsPart(string[] words) => words.Contains(Part);

    /// <param name="words">The command's options. Each part gets them behind those that are its own, which count first.</param>
    /// <param name="read">Takes each line that a part writes, but for what it has reached: that is counted together.</param>
    /// <returns>How many parts broke down.</returns>
    public static int Play(string command, string[] words, int matches, int seed, Action<string> read)
    {
        var count = Math.Min(matches, Math.Max(1, Environment.ProcessorCount / 2));
        var parts = Enumerable.Range(0, count).Select(part =>
        {
            var (from, end) = (part * matches / count, (part + 1) * matches / count);
            return Process.Start(new ProcessStartInfo(
                "dotnet",
                [Path.Combine(AppContext.BaseDirectory, "Tools.dll"), command, Part, "--matches", $"{end - from}", "--seed", $"{seed + from}", .. words])
            {
                RedirectStandardOutput = true,
            })!;
        }).ToArray();
        var broken = 0;
        foreach (var (part, lines) in parts.Zip(parts.Select(Listen).ToArray()))
        {
            foreach (var line in lines.GetConsumingEnumerable().Where(static line => !Reached.Take(line)))
            {
                read(line);
            }
            part.WaitForExit();
            broken += part.ExitCode == 0 ? 0 : 1;
            part.Dispose();
        }
        return broken;
    }

    /// <summary>Takes what a part writes as it comes: a part that nobody hears stands still.</summary>
    private static BlockingCollection<string> Listen(Process part)
    {
        var lines = new BlockingCollection<string>();
        part.OutputDataReceived += (_, said) =>
        {
            if (said.Data is { } line)
            {
                lines.Add(line);
            }
            else
            {
                lines.CompleteAdding();
            }
        };
        part.BeginOutputReadLine();
        return lines;
    }
}
