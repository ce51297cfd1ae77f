/*
 * Plays the asked number of contests in runs of at most five, each run with the next seed, and
 * returns 1 if there was a fault.
 */
namespace Tools.Contest;

internal sealed class ContestsCommand : Command
{
    /// <summary>Contests that follow each other in one run of the game.</summary>
    private const int ContestsOfARun = 5;

    public override string Usage => "contests [--matches N] [--seed N]     plays room contests from the menu on, whose other members fall silent, leave or are cut off";

    public override int? Run(string[] words)
    {
        var (contests, seed) = (Number(words, "--matches", ContestsOfARun), Number(words, "--seed", 1));
        ContestTrial.Claim();
        // The division rounds up: 12 contests make (12 + 4) / 5 = 3 runs of 5, 5 and 2, with seeds
        // 1, 2 and 3.
        string[] faults = [.. Enumerable.Range(0, (contests + ContestsOfARun - 1) / ContestsOfARun)
            .SelectMany(run => ContestTrial.Play(seed + run, Math.Min(ContestsOfARun, contests - run * ContestsOfARun)))];
        Array.ForEach(faults, Console.WriteLine);
        Console.WriteLine($"{contests} contests, {faults.Length} faults.");
        return faults.Length == 0 ? 0 : 1;
    }
}
