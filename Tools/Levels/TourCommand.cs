/*
 * Plays the wanted number of tours, each with its own seed, prints their faults and returns 1 if
 * there are any.
 */
using System.Globalization;

namespace Tools.Levels;

internal sealed class TourCommand : Command
{
    public override string Usage => "tour [TOURS] [--seed SEED]     plays all kinds of match one after the other in one run, some to their end and others left at any moment";

    public override int? Run(string[] words)
    {
        var first = int.Parse(Option(words, "--seed") ?? "1", CultureInfo.InvariantCulture);
        var tours = int.TryParse(words.FirstOrDefault(), CultureInfo.InvariantCulture, out var count) ? count : 1;
        TourTrial.Claim();
        // Seeds follow one another: 3 tours from seed 5 use 5, 6 and 7, so one can be repeated
        // alone.
        var faults = Enumerable.Range(first, tours).SelectMany(TourTrial.Play).ToArray();
        Array.ForEach(faults, Console.WriteLine);
        Console.WriteLine($"{tours} tours, {faults.Length} faults.");
        return faults.Length == 0 ? 0 : 1;
    }
}
