using System.Globalization;

namespace Game;

/// <summary>A bowler's rate for his card, and short looks back at an innings, which no page shows.</summary>
public static class OnGroundText
{
    /// <summary>The last over, or the last 15 or 12 balls; empty while there are not enough.</summary>
    /// <param name="draw">1 to 9.</param>
    public static string getOverDetails(string innings, int balls, int draw) => draw switch
    {
        <= 3 when balls >= 7 => "Last Over\n" + OverData(innings, balls),
        > 3 and <= 6 when balls >= 16 => "Last 15 Balls\n" + ballData(innings, 15),
        > 6 when balls >= 13 => "Last 12 Balls\n" + ballData(innings, 12),
        _ => "",
    };

    public static string OverData(string innings, int balls)
    {
        var over = InningsText.Overs(innings)[balls / RunRate.BallsOfAnOver - 1];
        return Tell(over.Runs, over.Wickets.Count);
    }

    public static string ballData(string innings, int limit)
    {
        var last = InningsText.Balls(innings).TakeLast(limit).ToArray();
        return Tell(last.Sum(ball => ball.Runs), last.Count(ball => ball.Wicket is not null));
    }

    /// <summary>Runs for each over of a bowler, to two decimals at most.</summary>
    public static string GetEconRate(int runs, int balls) => balls < 1
        ? "0"
        : (MathF.Round((float)runs / balls * 6 * 100, MidpointRounding.ToEven) / 100).ToString(CultureInfo.InvariantCulture);

    private static string Tell(int runs, int wickets) =>
        $"{runs}{(runs < 2 ? " Run " : " Runs ")}{wickets}{(wickets < 2 ? " Wicket" : " Wickets")}";
}
