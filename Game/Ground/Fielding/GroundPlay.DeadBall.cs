namespace Game;

/// <summary>The ball is dead: the umpire signals what there is to signal, then it is scored.</summary>
public abstract partial class GroundPlay
{
    /// <summary>What ends this ball. Whoever ends it first counts.</summary>
    private Routine? ending;

    /// <summary>The runs taken so far, off the bat or as extras.</summary>
    private BallReport BallAsItStands
    {
        get
        {
            var runs = currentBallNoOfRuns;
            return wideBall && (isKeeperMissActionIntiated || !overStepBall) ? BallReport.Wide(runs)
                : overStepBall ? BallReport.NoBall(runs)
                : ballHitTheBall ? new BallReport(Runs: runs)
                : new BallReport(Extras: runs);
        }
    }

    private void EndWith(IEnumerator<Wait> routine) => ending ??= Run(routine);

    /// <param name="seconds">How long the ball stays dead before anybody acts on it.</param>
    private IEnumerator<Wait> EndBall(float seconds = 0)
    {
        yield return seconds;
        yield return Run(SignalBall());
        if (overStepBall)
        {
            ReportAfterReplay(BallAsItStands);
        }
        else
        {
            ReportBall(BallAsItStands);
        }
    }

    private IEnumerator<Wait> SignalBall()
    {
        if (UmpireSignal.For(BallToSignal) is not null)
        {
            showMainUmpireForNoBallAction();
            playUmpireAnimation();
            yield return noBallActionWaitTime;
        }
    }

    private void ResetDeadBall()
    {
        ending?.Halt();
        ending = null;
    }
}
