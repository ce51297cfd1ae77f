using System.Globalization;

namespace Tools.Saves;

internal sealed class KillsCommand : Command
{
    /// <summary>What the game is doing when it is killed.</summary>
    private static readonly (string Name, Func<string, int, string> Run)[] trials =
    [
        ("saving", KillTrial.Run), ("match", MatchKillTrial.Run), ("accounts", AccountKillTrial.Run), ("modes", ModesKillTrial.Run),
    ];

    public override string Usage => "kills COUNT [saving | match | accounts | modes]  kills a process at its work, and goes on with what is left";

    public override int? Run(string[] words)
    {
        if (!int.TryParse(words.FirstOrDefault(), CultureInfo.InvariantCulture, out var count))
        {
            return null;
        }
        Reached.Claim(
            "saving: killed while a file was written", "accounts: killed while nobody was signed in", "match: killed in a super over",
            "match: killed between two matches", "ladder: gone on with after a kill");
        foreach (var (name, run) in trials.Where(trial => words.Length == 1 || words.Skip(1).Contains(trial.Name)))
        {
            var folder = Directory.CreateTempSubdirectory().FullName;
            var fault = run(folder, count);
            Directory.Delete(folder, recursive: true);
            Console.WriteLine($"{name}: {(fault.Length == 0 ? $"{count} kills, nothing lost but the last ball." : fault)}");
            if (fault.Length > 0)
            {
                return 1;
            }
        }
        return 0;
    }
}
