namespace Game;

/// <summary>The batsmen are called for a run, or back.</summary>
public abstract partial class GroundPlay
{
    /// <summary>A second click on the run button must not turn them back.</summary>
    private const float DoubleClick = .17f;

    /// <summary>So near to where it is thrown the ball leaves no time for another run.</summary>
    private const float ThrowComesIn = 3;

    /// <summary>A run is called.</summary>
    public bool takeRun;

    private float setOffAt;

    /// <summary>The man who faced the ball has not yet passed the middle of the pitch.</summary>
    private bool CanTurnBack
    {
        get
        {
            var way = batsmanTransform.Position.Z * (currentBallNoOfRuns % 2 == 0 ? 1 : -1);
            return runnerScript.status == BatsmanStatus.Run && !CancelRun && way is > 0 and < creaseEdge;
        }
    }

    /// <summary>The player's call, which is withdrawn after a second. Nobody runs while the ball arrives where it is thrown.</summary>
    public void InitRun(bool run)
    {
        var arrives = isFielderthrown && GroundDistance(ballTransform.Position, throwToGO!.Position) < 1.5f;
        takeRun = run && !arrives;
        if (run && arrives && report is null)
        {
            disableRunCancelBtn();
        }
    }

    /// <summary>
    /// Sends both batsmen back, if it is not too late for that. It is the only call that acts at once: where another machine
    /// follows, it has to wait for the next step.
    /// </summary>
    public virtual void touchCancelRun()
    {
        if (CanTurnBack && !ballOnboundaryLine)
        {
            cancelRunningBetweenWicket();
            if (ballStatus == BallStatus.Throw && currentBallNoOfRuns < 2)
            {
                Say(new Cue(CueEvent.RunStatus, currentBallNoOfRuns + 1));
            }
        }
    }

    public void cancelRunningBetweenWicket()
    {
        CancelRun = true;
        disableRunCancelBtn();
        foreach (var script in new[] { strikerScript, runnerScript })
        {
            script._playAnimation("PlantNTurn180");
            script._cancelRun();
            script.status = BatsmanStatus.CancelRun;
        }
        SendRunners(batsmanToBowler: currentBallNoOfRuns % 2 != 0);
    }

    private void OfferRunOrReturn()
    {
        if (canTakeRun && (CanTurnBack || runnerScript.status == BatsmanStatus.ReachTheCrease && !CancelRun))
        {
            showRunInterface(runnerScript.status != BatsmanStatus.Run);
        }
    }

    /// <summary>After a run, or after one that was called off.</summary>
    private void OfferNextRun()
    {
        if (canTakeRun && !ballOnboundaryLine
            && (throwToGO is null || GroundDistance(ballTransform.Position, throwToGO.Position) > ThrowComesIn))
        {
            showRunInterface(stands: true);
        }
    }

    /// <summary>Who stands may run, who runs may turn back.</summary>
    private void showRunInterface(bool stands)
    {
        GameModelScript.EnableRun(stands);
        GameModelScript.EnableCancelRun(!stands && !IsLeaving && Clock.Now > setOffAt + DoubleClick);
    }
}
