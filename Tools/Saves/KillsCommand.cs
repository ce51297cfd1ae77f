/*
 * Runs the chosen kill trials one after another, each in a fresh temporary folder, and prints one
 * line for each. A trial gets the folder and the number of kills and returns its first fault or an
 * empty text, which decides whether the command goes on.
 */
using System.Globalization;

namespace Tools.Saves;

internal sealed class KillsCommand : Command
{
    /// <summary>What the game is doing when it is killed, and the moments that must be among them.</summary>
    private static readonly (string Name, Func<string, int, string> Run, string[] Moments)[] trials =
    [
        ("saving", KillTrial.Run, ["saving: killed while a file was written"]),
        ("match", MatchKillTrial.Run, ["match: killed in a super over", "match: killed between two matches"]),
        ("accounts", AccountKillTrial.Run, ["accounts: killed while nobody was signed in"]),
        ("modes", ModesKillTrial.Run, ["ladder: gone on with after a kill"]),
    ];

    public override string Usage => "kills COUNT [saving | match | accounts | modes]  kills a process at its work, and goes on with what is left";

    public override int? Run(string[] words)
    {
        if (!int.TryParse(words.FirstOrDefault(), CultureInfo.InvariantCulture, out var count))
        {
            return null;
        }
        // With "20" all the trials run, with "20 match" only that one; the order is that of the
        // table, not of the words.
        foreach (var (name, run, moments) in trials.Where(trial => words.Length == 1 || words.Skip(1).Contains(trial.Name)))
        {
            Reached.Claim(moments);
            var folder = Directory.CreateTempSubdirectory().FullName;
            var fault = run(folder, count);
            Directory.Delete(folder, recursive: true);
            Console.WriteLine($"{name}: {(fault.Length == 0 ? $"{count} kills, nothing lost but the last ball." : fault)}");
            if (fault.Length > 0)
            {
                // The first fault ends the command, so the trials behind it do not run.
                return 1;
            }
        }
        return 0;
    }
}
