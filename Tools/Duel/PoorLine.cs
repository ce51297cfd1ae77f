using Engine;

namespace Tools.Duel;

/// <summary>What a poor network does to each packet: it delays all, loses some, and at times lets nothing through.</summary>
/// <param name="words">With "--delay", "--jitter" in milliseconds, "--loss" of a hundred, and "--stall", the longest, in seconds.</param>
internal sealed class PoorLine(Draws chance, string[] words)
{
    public const string Usage = "[--delay MS] [--jitter MS] [--loss PERCENT] [--stall SECONDS]";

    private readonly float delay = Command.Number(words, "--delay", 60f) / 1000, jitter = Command.Number(words, "--jitter", 40f) / 1000;
    private readonly float loss = Command.Number(words, "--loss", 5f), longest = Command.Number(words, "--stall", 0f);
    private double stallsAt = chance.Real(10, 40), stallsUntil = -1;

    /// <returns>When a packet arrives that is sent now; null if it never does.</returns>
    public double? Pass(double now)
    {
        if (longest > 0 && now >= stallsAt)
        {
            stallsUntil = now + chance.OneOf(1, longest);
            stallsAt = stallsUntil + chance.Real(10, 50);
        }
        return now < stallsUntil || chance.Real(0, 100) < loss ? null : now + chance.Real(delay - jitter, delay + jitter);
    }
}
