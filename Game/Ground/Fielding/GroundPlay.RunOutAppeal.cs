namespace Game;

/// <summary>The ball comes back to the stumps: it is over, or somebody may be run out.</summary>
public abstract partial class GroundPlay
{
    public bool fielderAppealForRunOut, tightRunoutCall, veryTightRunoutCall;

    private float nearestThrow;

    private bool IsAnybodyRunning => strikerScript.status == "run" || runnerScript.status == "run";

    /// <summary>A throw is in reach of the man who waits for it, or is about to pass him.</summary>
    private bool HasThrowArrived(Vector3 place)
    {
        var distance = GroundPlan.Distance(place, ballTransform.Position);
        var passes = distance > nearestThrow;
        nearestThrow = distance;
        return passes || distance < 1;
    }

    /// <summary>The bails are off: where body and bat are now decides.</summary>
    /// <param name="by">"bowler" or "keeper".</param>
    private void BreakWicket(SceneObject stumps, string by)
    {
        runOutMadeBy = by;
        isRunOut = isBatsmanRunOut();
        tightRunoutCall = IsTightRunoutCall();
        StumpAnimation(stumps, 0);
        _ = Run(AppealForRunOut());
    }

    private IEnumerator<Wait> AppealForRunOut()
    {
        canTakeRun = false;
        disableRunCancelBtn();
        fielderAppealForRunOut = true;
        makeFieldersToAppeal();
        PlayFielderAppealSound(isRunOut);
        yield return 1;
        if (tightRunoutCall && IsCatchAllowed && !isDirectHitDoneInThisBall && CONTROLLER.PlayModeSelected != 3)
        {
            mainUmpireAnimation.play("3rd Umpire");
            yield return 4;
        }
        mainUmpireAnimation.setSpeed(1);
        mainUmpireAnimation.play(isRunOut ? "RunOut" : "RunNotOut");
        if (isRunOut)
        {
            makeFieldersToCelebrateAfterUmpireDecision();
        }
        yield return isRunOut ? .5f : 2.2f;
        if (!isRunOut)
        {
            yield return Run(EndBall(0, "bowlerrunoutappealsandnotout"));
            yield break;
        }
        var ball = overStepBall ? BallReport.NoBall(currentBallNoOfRuns) : new BallReport(Runs: currentBallNoOfRuns);
        ReportBall(ball with
        {
            Wicket = WicketType.RunOut,
            Catcher = runOutMadeBy == "bowler" && !overStepBall ? 1 : 0,
            Out = runOutScenario(runOutMadeBy == "bowler" ? "b" : "w"),
        });
    }

    /// <summary>Scores the ball with the runs taken; a no-ball is signalled first and may be shown again.</summary>
    /// <param name="noBallStatus">How a no-ball is scored after that; see <see cref="BallReport.HeldBack"/>.</param>
    private IEnumerator<Wait> EndBall(float seconds, string noBallStatus)
    {
        yield return seconds;
        if (!overStepBall)
        {
            ReportBall(new BallReport(Runs: currentBallNoOfRuns));
            yield break;
        }
        runsScoredInLineNoBall = currentBallNoOfRuns;
        showMainUmpireForNoBallAction();
        yield return noBallActionWaitTime;
        ReportAfterReplay(noBallStatus);
    }

    private void ResetRunOutAppeal()
    {
        fielderAppealForRunOut = tightRunoutCall = veryTightRunoutCall = false;
        nearestThrow = float.PositiveInfinity;
    }
}
