using System.Globalization;

namespace Tools.Seasons;

internal sealed class SeasonsCommand : Command
{
    public override string Usage => "seasons COUNT [--seed SEED]     plays whole leagues on paper and counts each of them again";

    public override int? Run(string[] words)
    {
        if (!int.TryParse(words.FirstOrDefault(), CultureInfo.InvariantCulture, out var count))
        {
            return null;
        }
        var first = Number(words, "--seed", 1);
        SeasonTrial.Claim();
        var seasons = Enumerable.Range(first, count).Select(seed => (Seed: seed, Season: SeasonTrial.Play(seed))).ToArray();
        foreach (var (seed, season) in seasons.Where(each => each.Season.Faults.Count > 0))
        {
            Console.WriteLine($"season {seed}: {season.Faults[0]} (and {season.Faults.Count - 1} more)");
        }
        var faults = seasons.Sum(each => each.Season.Faults.Count);
        Console.WriteLine($"{count} seasons, {faults} faults.");
        return faults == 0 ? 0 : 1;
    }
}
