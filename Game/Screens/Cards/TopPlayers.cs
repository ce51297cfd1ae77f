namespace Game;

/// <summary>
/// The best of a side, by their places in it, -1 for a row without anybody. Where nobody has scored, those who are not out
/// take his place; where nobody has taken a wicket, whoever gave fewest runs an over.
/// </summary>
public sealed class TopPlayers
{
    public const int Rows = 4;

    private readonly PlayerInfo[] side;
    private readonly List<int> notOut = [], wicketless = [];
    private bool hasScorer, hasWicketTaker;

    /// <param name="fillsEarly">Somebody without runs or wickets who was before the others keeps a row below them.</param>
    public TopPlayers(PlayerInfo[] side, bool fillsEarly)
    {
        this.side = side;
        for (var player = 0; player < side.Length; player++)
        {
            PlaceBatsman(player);
            PlaceBowler(player);
            if (fillsEarly || player == side.Length - 1)
            {
                FillRows();
            }
        }
    }

    public int[] Batsmen { get; } = [-1, -1, -1, -1];

    public int[] Bowlers { get; } = [-1, -1, -1, -1];

    private void PlaceBatsman(int player)
    {
        var batsman = side[player].BatsmanList;
        if (batsman.RunsScored > 0)
        {
            hasScorer = true;
            Place(Batsmen, player, other => (side[other].BatsmanList.RunsScored, side[other].BatsmanList.BallsPlayed));
        }
        else if (batsman.Status == "NOT OUT")
        {
            notOut.Add(player);
        }
    }

    private void PlaceBowler(int player)
    {
        var bowler = side[player].BowlerList;
        if (bowler.Wicket > 0)
        {
            hasWicketTaker = true;
            Place(Bowlers, player, other => (side[other].BowlerList.Wicket, side[other].BowlerList.RunsGiven));
        }
        else if (bowler.BallsBowled > 0)
        {
            wicketless.Add(player);
        }
    }

    /// <summary>More comes first; of equals, who needed less. Whoever stands below moves down.</summary>
    private static void Place(int[] rows, int player, Func<int, (int Gained, int Needed)> figures)
    {
        var (gained, needed) = figures(player);
        for (var row = 0; row < Rows; row++)
        {
            var (otherGained, otherNeeded) = rows[row] < 0 ? (0, 0) : figures(rows[row]);
            if (otherGained < gained || (otherGained == gained && otherNeeded > needed))
            {
                rows.AsSpan(row, Rows - row - 1).CopyTo(rows.AsSpan(row + 1));
                rows[row] = player;
                return;
            }
        }
    }

    private void FillRows()
    {
        if (!hasScorer && notOut.Count is 1 or 2)
        {
            notOut.CopyTo(Batsmen);
        }
        if (!hasWicketTaker)
        {
            wicketless.OrderBy(player => (float)side[player].BowlerList.RunsGiven / side[player].BowlerList.BallsBowled)
                .Take(Rows).ToArray().CopyTo(Bowlers, 0);
        }
    }
}
