using System.Diagnostics;

namespace Tools.Saves;

/// <summary>Another process of this program, which is killed while it works.</summary>
internal static class Victim
{
    /// <param name="lines">So many it may tell, at least one: a busy machine needs longer for them.</param>
    /// <param name="wait">From then until it is killed.</param>
    /// <returns>All lines that it has told.</returns>
    public static List<string> KillAfter(int lines, TimeSpan wait, params string[] words)
    {
        var tools = Path.Combine(AppContext.BaseDirectory, "Tools.dll");
        using var victim = Process.Start(new ProcessStartInfo("dotnet", [tools, .. words]) { RedirectStandardOutput = true })!;
        List<string> told = [];
        while (told.Count < lines)
        {
            told.Add(victim.StandardOutput.ReadLine() ?? throw new InvalidOperationException($"{words[0]} tells only {told.Count} lines."));
        }
        Task.Delay(wait).Wait();
        victim.Kill();
        while (victim.StandardOutput.ReadLine() is { } line)
        {
            told.Add(line);
        }
        victim.WaitForExit();
        return told;
    }
}
