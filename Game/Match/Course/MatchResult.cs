namespace Game;

/// <summary>How a match has ended.</summary>
/// <param name="Winner">The club that has won, by its place in the league; -1 for a tie.</param>
/// <param name="Margin">Such as "3 RUNS" or "1 WICKET"; empty where both sides have as many runs.</param>
public sealed record MatchResult(int Winner, string Margin)
{
    /// <summary>Wickets and runs of each club in the super over, by its place in the league; empty where there was none.</summary>
    public string[] SuperOver { get; init; } = [];

    /// <summary>0 where the player's side has won, 1 where it has lost, -1 for a tie.</summary>
    public int WonBy => Winner < 0 ? -1 : Winner == CONTROLLER.myTeamIndex ? 0 : 1;

    /// <summary>As the list of a league's results tells it behind the winner's name.</summary>
    public string Told => Winner < 0 ? "" : Margin.Length == 0 ? " WON VIA SUPER OVER" : $" WON BY {Margin}";

    /// <param name="superOver">Who has won the super over, where there was one.</param>
    public static MatchResult Of(int superOver = -1)
    {
        var runs = Sides.UserClub.currentMatchScores - Sides.OpponentClub.currentMatchScores;
        if (runs == 0)
        {
            return new(superOver, "");
        }
        var winner = runs > 0 ? CONTROLLER.myTeamIndex : CONTROLLER.opponentTeamIndex;
        return new(winner, winner == Sides.FirstClub
            ? Count(Math.Abs(runs), "RUN")
            : Count(CONTROLLER.totalWickets - CONTROLLER.TeamList[winner].currentMatchWickets, "WICKET"));

        static string Count(int number, string what) => $"{number} {what}{(number < 2 ? "" : "S")}";
    }
}
