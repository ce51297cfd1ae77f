/*
 * Plays matches between the two copies of the game in a TwoWorlds and hands what both told to
 * MatchSum. Where Add answers true, SeeSameEnd tells the pair so. The sum is written last, and a
 * fault in it turns the result from 0 to 1.
 */
using System.Diagnostics;

namespace Tools.Duel;

/// <summary>Two copies of the game in one process.</summary>
internal sealed class TwinCommand : Command
{
    public override string Usage => $"twin [--matches N] [--minutes N] [--overs 2|5] [--seed N] {PoorLine.Usage} [--chance|--curious] [--wild|--looks] [--moods Quick,Silent] [--watch] [--trouble any] [--lies|--slips|--forgeries]  plays matches between two copies in one process, as fast as it can";

    public override int? Run(string[] words)
    {
        var (matches, seed) = (Number(words, "--matches", 1), Number(words, "--seed", 1));
        var (watch, sum) = (Stopwatch.StartNew(), new MatchSum());
        // Some troubles end more than a match.
        var matchesOfAPair = words.Contains("--trouble") || words.Contains("--lies") ? 1 : 5;
        Trouble.Claim(words);
        TwoWorlds? pair = null;
        for (var match = 0; match < matches && watch.Elapsed.TotalMinutes < Number(words, "--minutes", 1000); match++)
        {
            // A new pair takes the next seed: with seed 1 and five matches a pair, match index 7
            // is pair 2, match 3.
            pair = match % matchesOfAPair == 0 ? new(seed + match / matchesOfAPair, words) : pair!;
            var told = pair.Play();
            if (sum.Add($"pair {seed + match / matchesOfAPair}, match {match % matchesOfAPair + 1}", told[0], told[1]))
            {
                pair.SeeSameEnd();
            }
        }
        sum.Write();
        return sum.Faults.Length == 0 ? 0 : 1;
    }
}
