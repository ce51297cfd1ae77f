/*
 * Lists a side's batsmen in team order, one CardRow each. ScoreCard.ShowMe calls UpdateScoreCard
 * for the side now batting, and the match summary calls DisplayList again for the club it wants.
 * Begin sets the heading and totals and switches rows on before the loop fills them.
 */
namespace Game;

/// <summary>The batting card: each player with his runs, or how he was out.</summary>
public sealed class BattingScoreCard() : ScoreCard(
    "Batting",
    new("Batter", 260, TextStyle.Name),
    new("", 330, TextStyle.Body),
    new("", 0, TextStyle.Body),
    new("Runs", 90, TextStyle.Number, Side.End),
    new("Balls", 80, TextStyle.Number.At(20), Side.End))
{
    public override void UpdateScoreCard() => DisplayList(CONTROLLER.BattingTeamIndex);

    public override void DisplayList(int TeamID)
    {
        var players = Sides.Of(TeamID).PlayerList;
        Begin(TeamID, batting: TeamID, players.Length);
        for (var row = 0; row < players.Length; row++)
        {
            var (name, batsman) = (players[row].ScoreboardName, players[row].BatsmanList);
            // A batsman without a status has nothing to tell yet: only his name is passed, and
            // CardRow.Show blanks the other columns.
            if (batsman.Status.Length == 0)
            {
                rows[row].Show(TeamID, RowLook.Faint, name);
                continue;
            }
            rows[row].Show(
                TeamID, batsman.Status == "NOT OUT" ? RowLook.Marked : RowLook.Plain,
                name, batsman.Status, batsman.Status1, $"{batsman.RunsScored}", $"{batsman.BallsPlayed}");
        }
    }

    protected override void GoOn() => GameModelScript.ShowBowlingScoreCard();
}
