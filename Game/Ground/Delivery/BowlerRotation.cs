namespace Game;

/// <summary>Chooses who bowls the computer's next over.</summary>
public static class BowlerRotation
{
    /// <summary>Balls that one man may bowl, a fifth of the innings. An over once begun is finished.</summary>
    public static int MostBalls(int overs) => (int)(overs * 6 * .2f);

    /// <param name="ballsBowled">Of each man who can bowl.</param>
    /// <param name="last">Who bowled the last over; -1 for none.</param>
    /// <returns>His place in the list.</returns>
    public static int Next(IReadOnlyList<int> ballsBowled, int last, int mostBalls)
    {
        var free = Enumerable.Range(0, ballsBowled.Count).Where(man => man != last).ToArray();
        var able = free.Where(man => ballsBowled[man] < mostBalls).ToArray();
        if (able.Length == 0)
        {
            return free.Length == 0 ? last : free.MinBy(man => ballsBowled[man]);
        }
        // Who has more overs left than all others together must bowl now, or some of his would be left at the end.
        var freshest = able.MaxBy(OversLeft);
        var others = Enumerable.Range(0, ballsBowled.Count).Sum(OversLeft) - OversLeft(freshest);
        return OversLeft(freshest) > others ? freshest : able[Dice.Below(0, able.Length)];

        int OversLeft(int man) => Math.Max(0, (mostBalls - ballsBowled[man] + 5) / 6);
    }
}
