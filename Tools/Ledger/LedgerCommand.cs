/*
 * Runs LedgerTrial with the count and seed from the command line, prints at most ten of its faults
 * and returns 0 only if there were none; without a readable count it returns null.
 */
using System.Globalization;

namespace Tools.Ledger;

internal sealed class LedgerCommand : Command
{
    public override string Usage => "ledger COUNT [--seed SEED]      buys, earns and claims at random, against an account book of its own";

    public override int? Run(string[] words)
    {
        if (!int.TryParse(words.FirstOrDefault(), CultureInfo.InvariantCulture, out var count))
        {
            return null;
        }
        var seed = Number(words, "--seed", 1);
        var faults = LedgerTrial.Run(seed, count);
        faults.Take(10).ToList().ForEach(Console.WriteLine);
        Console.WriteLine($"{count} orders, {faults.Count} faults.");
        return faults.Count == 0 ? 0 : 1;
    }
}
