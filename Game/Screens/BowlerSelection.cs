namespace Game;

/// <summary>The player's side chooses who bowls next.</summary>
public sealed class BowlerSelection : ChoicePage
{
    /// <summary>Wickets of the over that has just ended.</summary>
    public int prevOverWickets;

    /// <summary>The players who can bowl, one in each row.</summary>
    private int[] bowlers = [];

    /// <summary>The rows of who is chosen and of who bowled the last over; -1 for nobody.</summary>
    private int currentBowler = -1, lastBowlerIndex = -1;

    private static int CurrentOver => Sides.BattingClub.currentMatchBalls / 6 + 1;

    private static int MostBalls => BowlerRotation.MostBalls(CONTROLLER.totalOvers);

    private int[] BallsBowled => Array.ConvertAll(bowlers, player => Squad[player].BowlerList.BallsBowled);

    public void setBowlerAction() => RunUps.Give(CONTROLLER.PlayingTeamList[0]);

    /// <summary>A new side takes the field.</summary>
    public void resetPanel()
    {
        bowlers = [.. Enumerable.Range(0, Squad.Length).Where(player => Squad[player].isBowler)];
        currentBowler = lastBowlerIndex = -1;
    }

    /// <summary>A saved match goes on in the middle of an over.</summary>
    public void RestartGame() => currentBowler = lastBowlerIndex = Array.IndexOf(bowlers, CONTROLLER.CurrentBowlerIndex);

    /// <summary>Play goes on: who was chosen bowls.</summary>
    public void SetBowlerIndex() => lastBowlerIndex = currentBowler;

    /// <summary>Chooses somebody for the next over, whom the player may change.</summary>
    public void OverCompleted()
    {
        if (bowlers.Length == 0)
        {
            resetPanel();
        }
        currentBowler = CONTROLLER.PowerPlay
            ? BowlerRotation.Fastest(Kinds(), BallsBowled, lastBowlerIndex, MostBalls)
            : BowlerRotation.Next(BallsBowled, lastBowlerIndex, MostBalls);
    }

    public void InningsCompleted() => resetPanel();

    public void UpdateScoreCard() => currentBowler = Math.Max(0, currentBowler);

    public override void ShowMe()
    {
        AutoSave.SaveOnce();
        if (currentBowler < 0)
        {
            OverCompleted();
        }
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
        Open($"Over {CurrentOver}", "Choose your bowler");
    }

    public override void NavigateToNextPage()
    {
        HideMe();
        var previous = CONTROLLER.CurrentBowlerIndex;
        CONTROLLER.CurrentBowlerIndex = bowlers[currentBowler];
        GameModelScript.ShowScoreCard();
        Announce(Squad[previous].BowlerList);
        CONTROLLER.isFromAutoPlay = false;
    }

    protected override void Pick(int row)
    {
        currentBowler = row;
        MarkRows();
    }

    private int?[] Kinds() => Array.ConvertAll(bowlers, player => Squad[player].BowlerList.bowlType);

    private void MarkRows()
    {
        var balls = BallsBowled;
        var must = BowlerRotation.MustBowl(balls, lastBowlerIndex, MostBalls);
        for (var row = 0; row < bowlers.Length; row++)
        {
            if (row == currentBowler)
            {
                rows[row].Mark(RowState.Chosen, "Bowls next");
            }
            else if (row == lastBowlerIndex)
            {
                rows[row].Mark(RowState.Locked, "Bowled last over", warns: true);
            }
            else if (balls[row] >= MostBalls)
            {
                rows[row].Mark(RowState.Locked, "No overs left");
            }
            else
            {
                rows[row].Mark(must is null ? RowState.Free : RowState.Locked);
            }
        }
        var chosen = Squad[bowlers[currentBowler]];
        Present(chosen, chosen.BowlerList.Style);
    }

    /// <summary>Commentary introduces a new bowler from the second over on.</summary>
    private void Announce(BowlerInfo previous)
    {
        var bowler = Sides.CurrentBowler;
        CONTROLLER.BowlerType = bowler.bowlType ?? CONTROLLER.BowlerType;
        if (CONTROLLER.isFromAutoPlay || GameModelScript.inningsCompleted || CurrentOver < 2)
        {
            return;
        }
        Introduce(bowler, bowler.bowlType == previous.bowlType).Say();
    }

    private Cue Introduce(BowlerInfo bowler, bool sameKind)
    {
        const int lastOver = 4, weak = 8;
        var kind = CONTROLLER.BowlerType;
        if (CONTROLLER.totalOvers > 10 && MostBalls - bowler.BallsBowled <= 6)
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
