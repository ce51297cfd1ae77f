namespace Game;

/// <summary>The clubs of the league in order.</summary>
public static class LeagueTable
{
    /// <summary>By team index.</summary>
    public static PointsRow[] Rows => Array.ConvertAll(CONTROLLER.pointsTable, text => PointsRow.Read(text) ?? PointsRow.Empty);

    /// <summary>Team indexes from first to last. Each place takes the best of those behind it by exchange.</summary>
    public static int[] Order(IReadOnlyList<PointsRow> rows)
    {
        var order = Enumerable.Range(0, rows.Count).ToArray();
        for (var place = 0; place < order.Length; place++)
        {
            for (var later = place + 1; later < order.Length; later++)
            {
                if (rows[order[later]].IsAbove(rows[order[place]]))
                {
                    (order[place], order[later]) = (order[later], order[place]);
                }
            }
        }
        return order;
    }
}
