using System.Diagnostics;

namespace Tools.Duel;

/// <summary>One of two copies, seen from outside: started, perhaps harmed, started again, and listened to.</summary>
internal sealed class DuelCopy(string side, int port, Harm harm, string[] words)
{
    /// <summary>Begins the line that tells in which stage of a match this was done.</summary>
    public const string Harmed = "harmed";

    private readonly string folder = Directory.CreateTempSubdirectory("duel-").FullName;

    /// <returns>What it tells of each match.</returns>
    public List<string>[] Play(int matches)
    {
        List<string>[] told = [.. Enumerable.Range(0, matches).Select(static _ => new List<string>())];
        for (var match = 0; match < matches;)
        {
            match = Listen(told, match);
        }
        Directory.Delete(folder, recursive: true);
        return told;
    }

    /// <returns>The first match that this process has not begun.</returns>
    private int Listen(List<string>[] told, int first)
    {
        // The first of two options counts.
        using var process = Process.Start(new ProcessStartInfo("dotnet",
        [
            typeof(DuelCopy).Assembly.Location, "duel", "--side", side, "--port", $"{port}",
            "--data", folder, "--first", $"{first}", "--matches", $"{told.Length - first}", .. words,
        ])
        { RedirectStandardOutput = true })!;
        var match = first - 1;
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (line != "match")
            {
                told[Math.Max(match, first)].Add(line);
            }
            else if (harm.After(++match, side == "host") is { } wait)
            {
                _ = Task.Delay(wait).ContinueWith(_ => Hurt(process, told[match]), TaskScheduler.Default);
            }
        }
        process.WaitForExit();
        return process.ExitCode == 0 ? told.Length : Math.Max(match, first) + 1;
    }

    private void Hurt(Process process, List<string> told)
    {
        told.Add($"{Harmed} {told.FindLast(static line => line.StartsWith("stage ", StringComparison.Ordinal))?[6..]}");
        if (harm.Kills)
        {
            told.Add("over gone");
            process.Kill();
            return;
        }
        Signal(process, "STOP");
        Task.Delay(harm.Halt).Wait();
        Signal(process, "CONT");
    }

    private static void Signal(Process process, string name) => Process.Start("kill", [$"-{name}", $"{process.Id}"]).WaitForExit();
}
