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
        AskForDelivery();
        PreviewScreenScript.hideBtns(Sides.UserBowls);
    }

    /// <summary>The player sees the controls, the computer makes up its mind at once.</summary>
    protected virtual void AskForDelivery()
    {
        if (Sides.UserBowls)
        {
            BowlingControlsScript.ActivateBowlingControls();
        }
        else
        {
            TakeDelivery(ChooseDelivery());
        }
    }

    /// <summary>What the computer's bowler has in mind.</summary>
    private DeliveryChoice ChooseDelivery() =>
        DeliveryChoice.OfComputer(Sides.CurrentBowler.bowlingSkill, (int)CONTROLLER.BowlingSwing, Rules.MayOverstep);

    /// <summary>A tap of the bowling player: the first locks his pace, the second swing or spin.</summary>
    public void enableBlocker()
    {
        switch (BowlingControlsScript.action)
        {
            case 0: BowlingControlsScript.LockSpeed(); break;
            case 1: BowlingControlsScript.LockAngle(); break;
        }
    }

    /// <summary>The player has left his fields.</summary>
    /// <param name="isNew">With another one than before.</param>
    public void TakeField(bool isNew)
    {
        if (isNew && Rules.HasInterludes && !CutScenesScript.HadInterlude)
        {
            CutScenesScript.showManualFieldCutScene();
        }
        else
        {
            Pause.resumeGame();
        }
    }

    public void speedLocked()
    {
        Play?.Bowling.BlockBowlerSideChange();
        PreviewScreenScript.hideBtns(false);
        // Between two players the ball may go by itself while it is read.
        FreeHitValidationScript.HideMe();
    }

    /// <summary>The delivery is chosen.</summary>
    public virtual void TakeDelivery(DeliveryChoice choice)
    {
        (CONTROLLER.BowlingSpeed, CONTROLLER.BowlingSwing, CONTROLLER.BowlingAngle) = (choice.Pace, choice.Arrow, choice.Angle);
        if (choice.IsNoBall)
        {
            GroundControllerScript.Bowling.BowlNoBall();
        }
        SendBowlingDataToGame();
    }

    /// <summary>The bowler runs in.</summary>
    private void SendBowlingDataToGame() => Ground.StartBowling();
}
