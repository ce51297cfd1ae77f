/*
 * Lists those who can bowl and lets the player choose one for the next over. The choice itself
 * lives in BowlingTurns: ShowMe makes sure that there is one, Pick passes the row on to it, and
 * MarkRows reads it back to mark the rows and show the card. GoOn hands it to the match.
 */
namespace Game;

/// <summary>The player's side chooses who bowls next.</summary>
public abstract class BowlerSelectionBase : ChoicePage
{
    protected override PlayerInfo[] Squad => Sides.Bowling.PlayerList;

    protected override int Club => Sides.UserBowls ? CONTROLLER.myTeamIndex : CONTROLLER.opponentTeamIndex;

    protected override string Heading => $"Over {BowlingTurns.GetCurrentOver()}";

    protected override string Question => "Choose your bowler";

    protected BowlingTurns Turns => GameModelScript.BowlingTurns;

    public override void ShowMe()
    {
        AutoSave.SaveOnce();
        // Below 0 nobody is chosen yet, and the rows and the card need somebody.
        if (Turns.currentBowler < 0)
        {
            GameModelScript.OverCompleted();
        }
        var bowlers = Turns.BowlersIndexArray;
        for (var row = 0; row < rows.Length; row++)
        {
            rows[row].On = row < bowlers.Length;
            if (rows[row].On)
            {
                // A row is a place in BowlersIndexArray, not in the squad: if its first entry is
                // 6, row 0 shows Squad[6].
                var player = Squad[bowlers[row]];
                rows[row].Show(player, Club, RoleIcon(player), player.BowlerList.Style);
            }
        }
        MarkRows();
        Open();
    }

    protected override void GoOn() => GameModelScript.TakeBowler(Turns.currentBowler);

    protected override void Pick(int row)
    {
        Turns.OnChosen(row);
        MarkRows();
    }

    /// <summary>
    /// The first case that fits wins, so the chosen bowler is never marked as locked. When somebody
    /// must bowl, all the others are locked, even those with overs left.
    /// </summary>
    protected void MarkRows()
    {
        var mustBowl = Turns.MustBowl is not null;
        for (var row = 0; row < Turns.BowlersIndexArray.Length; row++)
        {
            if (row == Turns.currentBowler)
            {
                Mark(row, RowState.Chosen, "Bowls next");
            }
            else if (Turns.CheckRemainingOvers(row))
            {
                Mark(row, RowState.Locked, "No overs left");
            }
            else if (row == Turns.lastBowlerIndex)
            {
                Mark(row, RowState.Locked, "Bowled last over", warns: true);
            }
            else
            {
                Mark(row, mustBowl ? RowState.Locked : RowState.Free);
            }
        }
        var chosen = Squad[Turns.CurrentPlayer];
        LoadCharacterAssets.PrepareBowler(chosen);
        Present(chosen, chosen.BowlerList.Style);
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class BowlerSelection : BowlerSelectionBase;
