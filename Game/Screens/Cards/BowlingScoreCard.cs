/*
 * Lists the bowlers of one side with their figures and leads the match on to the next over or,
 * after an innings, to the score card. DisplayList picks who is shown and fills the rows that
 * Begin has switched on. While the innings runs, LookOf marks them by the state of BowlingTurns,
 * and GoOn hands the current bowler from that same state to the match.
 */
namespace Game;

/// <summary>The figures of the side in the field.</summary>
public abstract class BowlingScoreCardBase() : ScoreCard(
    "Bowling",
    new("Bowler", 260, TextStyle.Name),
    new("", 0, TextStyle.Label),
    Figure("Overs"), Figure("Maidens"), Figure("Runs"), Figure("Wickets"), Figure("Economy"))
{
    private BowlingTurns Turns => GameModelScript.BowlingTurns;

    public override void UpdateScoreCard() => DisplayList(CONTROLLER.BowlingTeamIndex);

    /// <summary>All bowlers are told of after an innings too, not only in it.</summary>
    protected virtual bool TellsOfAll => false;

    /// <summary>In an innings all bowlers are told of; after it, who has bowled, were it only a wide.</summary>
    public override void DisplayList(int TeamID)
    {
        var side = Sides.Of(TeamID);
        // Places in PlayerList are kept, not the players, because LookOf has to find the same
        // places in BowlersIndexArray.
        var bowlers = Enumerable.Range(0, side.PlayerList.Length)
            .Where(place =>
                side.PlayerList[place] is var player && player.isBowler
                    && (TellsOfAll || side.inningsPlayed != "yes" || player.BowlerList is not { BallsBowled: 0, RunsGiven: 0 }))
            .ToArray();
        // The totals belong to the innings bowled in, so the batting club is the other one of the
        // two.
        Begin(TeamID, batting: TeamID == CONTROLLER.myTeamIndex ? CONTROLLER.opponentTeamIndex : CONTROLLER.myTeamIndex, bowlers.Length);
        for (var row = 0; row < bowlers.Length; row++)
        {
            var (name, bowler) = (side.PlayerList[bowlers[row]].ScoreboardName, side.PlayerList[bowlers[row]].BowlerList);
            rows[row].Show(
                TeamID, side.inningsPlayed != "yes" && side == Sides.Bowling ? LookOf(bowlers[row]) : RowLook.Plain,
                name, bowler.Style, RunRate.Overs(bowler.BallsBowled), $"{bowler.Maiden}", $"{bowler.RunsGiven}", $"{bowler.Wicket}",
                OnGroundText.GetEconRate(bowler.RunsGiven, bowler.BallsBowled));
        }
    }

    protected override void GoOn()
    {
        if (MatchMode.Now.HasLeague && !CONTROLLER.isDroneCameraShownForTheMatch)
        {
            CONTROLLER.sndController?.PlaycrowdVoice();
        }
        if (GameModelScript.inningsCompleted)
        {
            GameModelScript.ShowScoreCard();
        }
        else
        {
            GameModelScript.TakeBowler(Turns.currentBowler);
        }
    }

    private static CardColumn Figure(string title) => new(title, 100, TextStyle.Number, Side.End);

    private RowLook LookOf(int player)
    {
        // BowlersIndexArray holds places in the side, while currentBowler and lastBowlerIndex are
        // positions in that array, so the place is turned into a position before comparing. The
        // first match wins: the current bowler stays Marked whatever CheckRemainingOvers says of
        // him.
        var row = Array.IndexOf(Turns.BowlersIndexArray, player);
        return row < 0 ? RowLook.Plain
            : row == Turns.currentBowler ? RowLook.Marked
            : Turns.CheckRemainingOvers(row) ? RowLook.Faint
            : row == Turns.lastBowlerIndex ? RowLook.Resting : RowLook.Plain;
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class BowlingScoreCard : BowlingScoreCardBase;
