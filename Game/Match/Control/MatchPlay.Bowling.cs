namespace Game;

/// <summary>The player's hands while his side bowls: one tap for the pace, one for swing or spin.</summary>
public abstract partial class MatchPlay
{
    /// <summary>The bowler waits for his delivery to be chosen, or has let it go.</summary>
    public void ShowBowlingInterface(bool show)
    {
        if (gameQuit)
        {
            return;
        }
        if (!show)
        {
            action = MatchAction.None;
            if (CONTROLLER.currentInnings == 1)
            {
                ScoreBoardScript.TargetToWin();
            }
            BowlingControlsScript.HideMe();
            return;
        }
        action = MatchAction.Bowling;
        ScoreBoardScript.BowlerToBatsman();
        BowlingControlsScript.ActivateBowlingControls();
        PreviewScreenScript.hideBtns(Sides.UserBowls);
    }

    /// <summary>Whose turn it is in the next over, as a row of the bowling card; the player may still take another.</summary>
    /// <param name="fastest">Fast bowlers come before the others.</param>
    public virtual int ChooseBowler(bool fastest) => BowlingTurns.GetRandomBowler(fastest);

    /// <summary>A tap of the bowling player: the first locks his pace, the second swing or spin.</summary>
    public void enableBlocker()
    {
        switch (BowlingControlsScript.action)
        {
            case 0: BowlingControlsScript.LockSpeed(); break;
            case 1: BowlingControlsScript.LockAngle(); break;
        }
    }

    public void speedLocked()
    {
        Ground.BlockBowlerSideChange();
        PreviewScreenScript.hideBtns(false);
    }

    /// <summary>The delivery is chosen.</summary>
    public void SendBowlingDataToGame() => Ground.StartBowling();
}
