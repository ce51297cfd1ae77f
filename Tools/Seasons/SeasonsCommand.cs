/*
 * Runs many leagues, one per seed counting up from --seed, and prints the faults found in them.
 * They are played either on paper by SeasonTrial or, with --clicks yes, by LeagueTrial. The exit
 * code is 0 without faults and 1 with any; a missing or unreadable COUNT returns null.
 */
using System.Globalization;

namespace Tools.Seasons;

internal sealed class SeasonsCommand : Command
{
    public override string Usage => "seasons COUNT [--seed SEED] [--clicks yes]     plays whole leagues on paper and counts each of them again; or by the buttons of their pages";

    public override int? Run(string[] words)
    {
        if (!int.TryParse(words.FirstOrDefault(), CultureInfo.InvariantCulture, out var count))
        {
            return null;
        }
        var first = Number(words, "--seed", 1);
        if (Option(words, "--clicks") == "yes")
        {
            return PlayByButtons(first, count);
        }
        SeasonTrial.Claim();
        // The array makes each season play once here; a lazy query would play them again for the
        // loop and again for the sum.
        var seasons = Enumerable.Range(first, count).Select(seed => (Seed: seed, Season: SeasonTrial.Play(seed))).ToArray();
        foreach (var (seed, season) in seasons.Where(each => each.Season.Faults.Count > 0))
        {
            Console.WriteLine($"season {seed}: {season.Faults[0]} (and {season.Faults.Count - 1} more)");
        }
        var faults = seasons.Sum(each => each.Season.Faults.Count);
        Console.WriteLine($"{count} seasons, {faults} faults.");
        return faults == 0 ? 0 : 1;
    }

    private static int PlayByButtons(int first, int count)
    {
        LeagueTrial.Claim();
        var faults = Enumerable.Range(first, count).SelectMany(static seed => LeagueTrial.Play(seed).Select(fault => $"season {seed}: {fault}")).ToArray();
        Array.ForEach(faults, Console.WriteLine);
        Console.WriteLine($"{count} seasons, {faults.Length} faults.");
        return faults.Length == 0 ? 0 : 1;
    }
}
