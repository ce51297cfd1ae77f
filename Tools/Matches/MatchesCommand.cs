using System.Globalization;

namespace Tools.Matches;

internal sealed class MatchesCommand : Command
{
    public override string Usage => "matches COUNT [--from SEED]     plays random matches and counts each of them again";

    public override int? Run(string[] words)
    {
        if (!int.TryParse(words.FirstOrDefault(), CultureInfo.InvariantCulture, out var count))
        {
            return null;
        }
        var first = Number(words, "--from", 1);
        var (faulty, balls) = (0, 0);
        for (var seed = first; seed < first + count; seed++)
        {
            using var match = MatchTrial.AtRandom(seed);
            match.PlayUntil();
            balls += match.Balls;
            if (match.Faults.Count > 0)
            {
                faulty++;
                Console.WriteLine($"match {seed}: {match.Faults[0]} (and {match.Faults.Count - 1} more)");
            }
        }
        Console.WriteLine($"{count} matches, {balls} balls, {faulty} with faults.");
        return faulty == 0 ? 0 : 1;
    }
}
