namespace Game;

/// <summary>Who bowls: somebody is proposed for each over, and the cards show him or let the player take another.</summary>
public abstract partial class MatchPlay
{
    /// <summary>A side takes the field: these are its bowlers.</summary>
    public virtual void ResetBowlingCard() => BowlingTurns.GetBowlersInTeam(CONTROLLER.BowlTeamIndex);

    /// <summary>Names somebody for the next over.</summary>
    public void OverCompleted()
    {
        BowlingTurns.OnChosen(ChooseBowler());
        LoadCharacterAssets.PrepareBowler(Sides.Bowling.PlayerList[BowlingTurns.CurrentPlayer]);
    }

    /// <summary>Whose turn it is in the next over, as a row of the bowling card; the player may still take another.</summary>
    protected virtual int ChooseBowler() => BowlingTurns.GetRandomBowler(fastest: CONTROLLER.BowlTeamIndex == 0 && CONTROLLER.PowerPlay);

    /// <summary>Shows the bowling card, on which the player's own side needs a bowler, unless only one can; the other side's figures are only shown.</summary>
    protected virtual void AskForBowler()
    {
        if (CONTROLLER.BatTeamIndex == 0)
        {
            BowlingScoreCardScript.ShowMe();
        }
        else if (BowlingTurns.OnlyChoice is { } row)
        {
            AutoSave.SaveOnce();
            BowlingTurns.OnChosen(row);
            Next(callAfterDroneCameraAnim);
        }
        else
        {
            BowlerSelectionScript.ShowMe();
        }
    }

    /// <summary>Somebody is chosen for the next over.</summary>
    /// <param name="row">His row of the bowling card.</param>
    public virtual void TakeBowler(int row)
    {
        BowlingTurns.OnChosen(row);
        callAfterDroneCameraAnim();
    }

    /// <summary>Begins the next over, with or without a camera's flight before it: whose turn it is takes the ball, and play goes on.</summary>
    protected void callAfterDroneCameraAnim()
    {
        if (BowlingTurns.currentBowler < 0)
        {
            OverCompleted();
        }
        var before = Sides.CurrentBowler;
        CONTROLLER.CurrentBowlerIndex = BowlingTurns.CurrentPlayer;
        ShowScoreCard();
        CONTROLLER.BowlerType = Sides.CurrentBowler.bowlType ?? CONTROLLER.BowlerType;
        MatchCues.AnnounceFinalOver();
        MatchCues.IntroduceBowler(Sides.CurrentBowler, before);
    }
}
