namespace Game;

/// <summary>A wicket is broken while somebody may be out of his ground.</summary>
public abstract partial class GroundPlay
{
    public bool isRunOut;

    public bool fielderAppealForRunOut, tightRunoutCall, veryTightRunoutCall;

    /// <summary>Seconds after a batsman stretched for his crease in which a broken wicket is worth another look: his bat gets there in the first of them.</summary>
    private const float Close = .65f;

    private int whoIsRunOut;

    private bool IsAnybodyRunning => strikerScript.status == BatsmanStatus.Run || runnerScript.status == BatsmanStatus.Run;

    /// <summary>A throw is in reach of the man who waits for it, or is about to pass him.</summary>
    private bool HasThrowArrived(Vector3 place) =>
        GroundPlan.Distance(place, ballTransform.Position) < 1 || Ball.HasPassed(place);

    /// <param name="by">"bowler" or "keeper".</param>
    private void BreakWicket(SceneObject stumps, string by)
    {
        runOutMadeBy = by;
        BreakApart(stumps, StumpsRule.BailsOff);
        EndWith(AppealForRunOut());
    }

    /// <summary>The bails are off: where body and bat are now decides.</summary>
    private IEnumerator<Wait> AppealForRunOut()
    {
        var caughtShort = ChooseRunOut();
        (isRunOut, whoIsRunOut) = (caughtShort is not null, caughtShort ?? whoIsRunOut);
        var isClose = Clock.Now < cameHomeAt + Close;
        tightRunoutCall = IsTightRunoutCall();
        CueRunOut();
        CountDivedRun();
        (canTakeRun, fielderAppealForRunOut) = (false, true);
        disableRunCancelBtn();
        makeFieldersToAppeal();
        PlayFielderAppealSound(isRunOut);
        yield return 1;

        var isKeepersEnd = runOutMadeBy == "keeper";
        if (tightRunoutCall && !isKeepersEnd && IsCatchAllowed && !isDirectHitDoneInThisBall && Rules.HasReviews)
        {
            CONTROLLER.runoutThirdUmpireAppeal = true;
            FilmMainUmpire();
            mainUmpireAnimation.play("3rd Umpire");
            yield return 1.85f;
            yield return Run(AskThirdUmpire(isRunOut, veryTightRunoutCall ? 4 : 2));
            ReportBall(isRunOut ? BallOfRunOut : BallAsItStands);
            yield break;
        }
        if (isKeepersEnd)
        {
            FilmSideUmpire();
            sideUmpireAnimation.play(isRunOut ? "Out" : "NotOut");
        }
        else
        {
            FilmMainUmpire();
            mainUmpireAnimation.play(isRunOut ? "RunOut" : "RunNotOut");
        }
        CueUmpiresRunOut();
        if (isRunOut)
        {
            makeFieldersToCelebrateAfterUmpireDecision();
        }
        AnimationManager.ChangeAndPlayAnimation(isRunOut ? SpriteList.RunOutSprite : SpriteList.NotOutSprite);
        yield return isRunOut && !overStepBall ? .5f : 2;
        yield return Run(SignalBall());
        if (isRunOut || !isClose || !Rules.HasReplaysOfMoments)
        {
            ReportBall(isRunOut ? BallOfRunOut : BallAsItStands);
        }
        else
        {
            ReportAfterReplay(BallAsItStands);
        }
    }

    /// <summary>Who is out of his ground as the bails come off: his place in his side.</summary>
    protected virtual int? ChooseRunOut() => isBatsmanRunOut() ? runOutScenario() : null;

    private BallReport BallOfRunOut => BallAsItStands with
    {
        Wicket = WicketType.RunOut,
        Catcher = runOutMadeBy == "bowler" && !overStepBall ? 1 : 0,
        Out = whoIsRunOut,
    };

    /// <summary>A man who dived home completes the run; nobody else counts it.</summary>
    private void CountDivedRun()
    {
        var bat = scanThePlayer == "batsman" ? batEdgeGO : runnerBatEdgeGO;
        if (runnerDiveToAvoidRunout && !CancelRun && Math.Abs(bat.Position.Z) >= creaseEdge)
        {
            runnerDiveToAvoidRunout = false;
            currentBallNoOfRuns++;
        }
    }

    private void ResetRunOutAppeal()
    {
        fielderAppealForRunOut = tightRunoutCall = veryTightRunoutCall = isRunOut = false;
        runOutType = 0;
    }
}
