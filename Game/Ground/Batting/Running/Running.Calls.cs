namespace Game;

/// <summary>The batsmen are called for a run, or back.</summary>
public sealed partial class Running
{
    // Metres from the ball to where it is thrown.
    private const float ThrowIsNear = 3; // it leaves no time for another run
    private const float ThrowIsThere = 1.5f;

    /// <summary>A run is called.</summary>
    public bool takeRun { get; private set; }

    /// <summary>A wicket was broken before they had crossed: they come back from this run.</summary>
    private bool isTooLate;

    /// <summary>The man who faced the ball has not yet passed the middle of the pitch.</summary>
    private bool CanTurnBack => HasSetOffOnly && Math.Abs(play.batsmanTransform.Position.Z) < FieldOfPlay.creaseEdge;

    /// <summary>The same; he may still be behind his crease.</summary>
    private bool HasSetOffOnly => play.runnerScript.status == BatsmanStatus.Run && !CancelRun
        && play.batsmanTransform.Position.Z * (play.currentBallNoOfRuns % 2 == 0 ? 1 : -1) > 0;

    /// <summary>The ball is in the field.</summary>
    /// <param name="way">Where it goes, in degrees: the main umpire will run clear to that side.</param>
    public void OfferRuns(float way)
    {
        (canTakeRun, umpireRunDirection) = (true, way is >= 90 and <= 270 ? -1 : 1);
        calls.EnableRun(true);
    }

    /// <summary>Nobody sets off any more on this ball.</summary>
    public void StopRunning()
    {
        takeRun = canTakeRun = false;
        disableRunCancelBtn();
    }

    /// <summary>The computer's batsmen call for a run, or no longer do.</summary>
    public void Call(bool run) => takeRun = run;

    /// <summary>The player's call, which is withdrawn after a second. Nobody runs while the ball arrives where it is thrown.</summary>
    public void InitRun(bool run)
    {
        var arrives = play.isFielderthrown && GroundPlan.Distance(play.ballTransform.Position, play.throwToGO.Position) < ThrowIsThere;
        takeRun = run && !arrives;
        if (run && arrives && play.report is null)
        {
            disableRunCancelBtn();
        }
    }

    /// <summary>
    /// Sends both batsmen back, if it is not too late for that. It is the only call that acts at once: where another machine
    /// follows, it has to wait for the next step.
    /// </summary>
    public void touchCancelRun()
    {
        if (CanTurnBack && !play.ballOnboundaryLine)
        {
            cancelRunningBetweenWicket();
            if (play.ballStatus == BallStatus.Throw && play.currentBallNoOfRuns < 2)
            {
                GroundCues.Say(new Cue(CueEvent.SentBack + play.currentBallNoOfRuns));
            }
        }
    }

    /// <summary>The bails are off, and nobody is out. Else a run that is called while the throw arrives would be made without risk.</summary>
    public void GiveUpLateRun() => isTooLate = HasSetOffOnly;

    private void ComeBackFromLateRun()
    {
        if (isTooLate && CanTurnBack)
        {
            cancelRunningBetweenWicket();
        }
    }

    public void cancelRunningBetweenWicket()
    {
        CancelRun = true;
        disableRunCancelBtn();
        foreach (var script in new[] { play.strikerScript, play.runnerScript })
        {
            script.PlantAndTurn();
            script._cancelRun();
            script.status = BatsmanStatus.CancelRun;
        }
        SendRunners(batsmanToBowler: play.currentBallNoOfRuns % 2 != 0);
    }

    private void OfferRunOrReturn()
    {
        if (canTakeRun && (CanTurnBack || play.runnerScript.status == BatsmanStatus.ReachTheCrease && !CancelRun))
        {
            showRunInterface(play.runnerScript.status != BatsmanStatus.Run);
        }
        else if (play.runnerScript.status == BatsmanStatus.Run)
        {
            // Past halfway nobody turns back.
            calls.EnableCancelRun(false);
        }
    }

    /// <summary>After a run, or after one that was called off.</summary>
    private void OfferNextRun()
    {
        if (canTakeRun && !play.ballOnboundaryLine
            && GroundPlan.Distance(play.ballTransform.Position, play.throwToGO.Position) > ThrowIsNear)
        {
            showRunInterface(stands: true);
        }
    }

    /// <summary>Offers a run to batsmen who stand, and the way back to those who run.</summary>
    private void showRunInterface(bool stands)
    {
        calls.EnableRun(stands && !IsAnybodyDown);
        calls.EnableCancelRun(!stands && !ballInPlay.IsLeaving);
    }

    public void disableRunCancelBtn()
    {
        calls.EnableRun(false);
        calls.EnableCancelRun(false);
    }
}
