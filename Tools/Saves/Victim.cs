using System.Diagnostics;

namespace Tools.Saves;

/// <summary>Another process of this program, which is killed while it works.</summary>
internal static class Victim
{
    /// <param name="wait">From its first line until it is killed.</param>
    /// <returns>The lines that it has told.</returns>
    public static List<string> KillAfter(TimeSpan wait, params string[] words)
    {
        var tools = Path.Combine(AppContext.BaseDirectory, "Tools.dll");
        using var victim = Process.Start(new ProcessStartInfo("dotnet", [tools, .. words]) { RedirectStandardOutput = true })!;
        List<string> told = [victim.StandardOutput.ReadLine() ?? throw new InvalidOperationException($"{words[0]} tells nothing.")];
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
