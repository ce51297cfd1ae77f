namespace Game;

/// <summary>The player's side chooses who bowls next.</summary>
public abstract class BowlerSelectionBase : ChoicePage
{
    protected override PlayerInfo[] Squad => Sides.Bowling.PlayerList;

    protected override int Club => Sides.UserBowls ? CONTROLLER.myTeamIndex : CONTROLLER.opponentTeamIndex;

    private BowlingTurns Turns => GameModelScript.BowlingTurns;

    public override void ShowMe()
    {
        AutoSave.SaveOnce();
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
                var player = Squad[bowlers[row]];
                rows[row].Show(player, Club, RoleIcon(player), player.BowlerList.Style);
            }
        }
        MarkRows();
        Open($"Over {BowlingTurns.GetCurrentOver()}", "Choose your bowler");
    }

    public override void NavigateToNextPage()
    {
        if (Owner.On && CanContinue)
        {
            HideMe();
            GameModelScript.TakeBowler(Turns.currentBowler);
        }
    }

    protected override void Pick(int row)
    {
        Turns.currentBowler = row;
        MarkRows();
    }

    private void MarkRows()
    {
        var mustBowl = Turns.MustBowl is not null;
        for (var row = 0; row < Turns.BowlersIndexArray.Length; row++)
        {
            if (row == Turns.currentBowler)
            {
                rows[row].Mark(RowState.Chosen, "Bowls next");
            }
            else if (Turns.CanBowlCurrentOver(row))
            {
                rows[row].Mark(mustBowl ? RowState.Locked : RowState.Free);
            }
            else if (row == Turns.lastBowlerIndex)
            {
                rows[row].Mark(RowState.Locked, "Bowled last over", warns: true);
            }
            else
            {
                rows[row].Mark(RowState.Locked, "No overs left");
            }
        }
        var chosen = Squad[Turns.CurrentPlayer];
        Present(chosen, chosen.BowlerList.Style);
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class BowlerSelection : BowlerSelectionBase;
