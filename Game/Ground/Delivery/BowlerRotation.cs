namespace Game;

/// <summary>Chooses who bowls the computer's next over.</summary>
public static class BowlerRotation
{
    /// <summary>So many men share an innings with all the overs that they may bowl.</summary>
    private const int Fewest = 5;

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
        return MustBowl(ballsBowled, last, mostBalls) ?? Dice.OneOf(able);
    }

    /// <summary>
    /// Who has more overs left than all others together: he must bowl now, or some of his would be left at the end. Null
    /// if that is nobody, and where a sixth man bowls: then some may be left.
    /// </summary>
    public static int? MustBowl(IReadOnlyList<int> ballsBowled, int last, int mostBalls)
    {
        var left = ballsBowled.Select(balls => Math.Max(0, (mostBalls - balls + 5) / 6)).ToArray();
        var freshest = Enumerable.Range(0, left.Length).Where(man => man != last).DefaultIfEmpty(last).MaxBy(man => left[man]);
        return left.Length <= Fewest && left[freshest] > left.Sum() - left[freshest] ? freshest : null;
    }

    /// <summary>Who opens a power play: somebody fast, else somebody of medium pace.</summary>
    /// <param name="kinds">Of each man: 0 fast, 1 off-spin, 2 leg-spin, 3 medium-fast.</param>
    public static int Fastest(IReadOnlyList<int?> kinds, IReadOnlyList<int> ballsBowled, int last, int mostBalls)
    {
        foreach (var kind in new[] { 0, 3 })
        {
            var able = Enumerable.Range(0, kinds.Count)
                .Where(man => man != last && kinds[man] == kind && ballsBowled[man] < mostBalls).ToArray();
            if (able.Length > 0)
            {
                return Dice.OneOf(able);
            }
        }
        return Next(ballsBowled, last, mostBalls);
    }
}
