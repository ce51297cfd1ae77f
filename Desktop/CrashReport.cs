using System.Runtime.InteropServices;
using Engine;

namespace Desktop;

/// <summary>Writes down why the program ended, for whoever mends it.</summary>
internal static class CrashReport
{
    /// <summary>Writes the report and gives the message for the player.</summary>
    public static string Write(string folder, object crash)
    {
        var report = $"""
            {App.Name} ended at {DateTime.UtcNow:u} on {RuntimeInformation.OSDescription}, {RuntimeInformation.ProcessArchitecture}
            {crash}

            {string.Join(Environment.NewLine, Log.Lines)}
            """;
        foreach (var place in new[] { folder, Path.GetTempPath() })
        {
            try
            {
                Directory.CreateDirectory(place);
                var file = Path.Combine(place, "crash.txt");
                File.WriteAllText(file, report);
                return $"{App.Name} had to end. {(Files.TakesWrites ? "Your progress is saved. " : "")}What happened is written in {file}";
            }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
            {
                // The next folder may take it.
            }
        }
        return report;
    }
}
