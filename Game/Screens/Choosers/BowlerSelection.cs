namespace Game;

/// <summary>The player's side chooses who bowls next.</summary>
public abstract class BowlerSelectionBase : ChoicePage
{
    /// <summary>Wickets of the over that has just ended.</summary>
    public int prevOverWickets;

    private BowlingTurns Turns => GameModelScript.BowlingTurns;

    public void setBowlerAction() => RunUps.Give(CONTROLLER.PlayingTeamList[0]);

    /// <summary>A new side takes the field.</summary>
    public void resetPanel() => Turns.GetBowlersInTeam(CONTROLLER.BowlTeamIndex);

    public void RestartGame() => Turns.RestartGame();

    /// <summary>Play goes on: who was chosen bowls.</summary>
    public void SetBowlerIndex() => Turns.lastBowlerIndex = Turns.currentBowler;

    /// <summary>Chooses somebody for the next over, whom the player may change.</summary>
    public void OverCompleted() => Turns.currentBowler = GameModelScript.ChooseBowler(fastest: CONTROLLER.PowerPlay);

    public void InningsCompleted() => Turns.InningsCompleted();

    public override void ShowMe()
    {
        AutoSave.SaveOnce();
        if (Turns.currentBowler < 0)
        {
            OverCompleted();
        }
        var bowlers = Turns.BowlersIndexArray;
        for (var row = 0; row < rows.Length; row++)
        {
            rows[row].On = row < bowlers.Length;
            if (rows[row].On)
            {
                var player = Squad[bowlers[row]];
                rows[row].Show(player, RoleIcon(player), player.BowlerList.Style);
            }
        }
        MarkRows();
        Open($"Over {BowlingTurns.GetCurrentOver()}", "Choose your bowler");
    }

    public override void NavigateToNextPage()
    {
        HideMe();
        var previous = CONTROLLER.CurrentBowlerIndex;
        CONTROLLER.CurrentBowlerIndex = Turns.CurrentPlayer;
        GameModelScript.ShowScoreCard();
        Announce(Squad[previous].BowlerList);
        CONTROLLER.isFromAutoPlay = false;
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

    /// <summary>Commentary introduces a new bowler from the second over on.</summary>
    private void Announce(BowlerInfo previous)
    {
        var bowler = Sides.CurrentBowler;
        CONTROLLER.BowlerType = bowler.bowlType ?? CONTROLLER.BowlerType;
        if (CONTROLLER.isFromAutoPlay || GameModelScript.inningsCompleted || BowlingTurns.GetCurrentOver() < 2)
        {
            return;
        }
        Introduce(bowler, bowler.bowlType == previous.bowlType).Say();
    }

    private Cue Introduce(BowlerInfo bowler, bool sameKind)
    {
        const int lastOver = 4, weak = 8;
        var kind = CONTROLLER.BowlerType;
        if (CONTROLLER.totalOvers > 10 && BowlingTurns.MostBalls - bowler.BallsBowled <= 6)
        {
            return new(CueEvent.SameBowling, lastOver);
        }
        if (sameKind)
        {
            return new(CueEvent.SameBowling, kind);
        }
        if (bowler.bowlingSkill < 50)
        {
            return new(CueEvent.NewBowler, weak);
        }
        if (kind == 1)
        {
            var hadWickets = prevOverWickets > 0;
            prevOverWickets = 0;
            return new(CueEvent.NewBowler, hadWickets ? 5 : 1);
        }
        return new(CueEvent.NewBowler, CONTROLLER.RunRate < 10 ? kind + 4 : kind);
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class BowlerSelection : BowlerSelectionBase;
