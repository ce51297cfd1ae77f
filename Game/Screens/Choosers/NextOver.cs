namespace Game;

/// <summary>A bowler as the choice of the next over sees him.</summary>
/// <param name="Type">0 fast, 1 off-spin, 2 leg-spin, 3 medium-fast; none for a player who rarely bowls.</param>
public readonly record struct BowlerUse(int BallsBowled, int? Type);

/// <summary>Who may bowl the next over. Bowlers are told apart by their row.</summary>
/// <param name="Last">Row of the bowler of the last over, or -1.</param>
/// <param name="Overs">Overs of the match.</param>
public sealed record NextOver(IReadOnlyList<BowlerUse> Bowlers, int Last, int Overs)
{
    private const int BallsOfAnOver = 6;

    /// <summary>Balls that one bowler may bowl in a match.</summary>
    public int Quota => (int)(Overs * BallsOfAnOver * .2f);

    public bool HasOversLeft(int row) => Bowlers[row].BallsBowled < Quota;

    public bool CanBowl(int row) => row != Last && HasOversLeft(row);

    /// <summary>Anybody who may bowl; if nobody may, the one who has bowled least.</summary>
    public int Anybody() => Draw(Rows(CanBowl)) ?? Rows(row => row != Last).MinBy(row => Bowlers[row].BallsBowled);

    /// <summary>The fastest who may bowl: power plays belong to the new ball.</summary>
    public int Fastest() =>
        Draw(Rows(row => CanBowl(row) && Bowlers[row].Type == 0))
        ?? Draw(Rows(row => CanBowl(row) && Bowlers[row].Type == 3))
        ?? Anybody();

    /// <summary>
    /// The one who must bowl now because every second of the remaining overs is his, or null.
    /// </summary>
    /// <param name="latest">Nobody who has bowled more balls than this calls for the rule.</param>
    public int? MustBowl(int latest)
    {
        var left = Bowlers.Select(bowler => (Quota - bowler.BallsBowled) / BallsOfAnOver).ToArray();
        var most = left.Max();
        var best = Array.IndexOf(left, most);
        var alone = left.Count(overs => overs == most) == 1;
        var others = left.Sum() - most;
        return alone && most > others && Rows(row => row != Last).Any(row => Bowlers[row].BallsBowled <= latest) ? best : null;
    }

    private static int? Draw(int[] rows) => rows.Length == 0 ? null : rows[Dice.Below(0, rows.Length)];

    private int[] Rows(Func<int, bool> wanted) => [.. Enumerable.Range(0, Bowlers.Count).Where(wanted)];
}
