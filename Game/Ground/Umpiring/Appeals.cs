namespace Game;

/// <summary>Somebody may be out: the side in the field shouts, and an umpire answers. Here a wicket is broken while they run.</summary>
public sealed partial class Appeals(
    FieldOfPlay play, BallEnd ballEnd, BallInPlay ballInPlay, Batting batting, Calls calls, Celebrations celebrations, Dressing dressing,
    GroundCues groundCues, Running running, Umpiring umpiring)
{
    public bool isRunOut;

    public bool fielderAppealForRunOut { get; private set; }
    private bool tightRunoutCall, veryTightRunoutCall;

    /// <summary>So long after a batsman stretched for his crease a broken wicket is worth another look.</summary>
    private const float CloseSeconds = .65f;

    private int whoIsRunOut;

    /// <summary>A throw is in reach of the man who waits for it, or is about to pass him.</summary>
    public bool HasThrowArrived(Vector3 place) =>
        GroundPlan.Distance(place, play.ballTransform.Position) < 1 || play.Ball.HasPassed(place);

    /// <param name="by">"bowler" or "keeper".</param>
    public void BreakWicket(SceneObject stumps, string by)
    {
        runOutMadeBy = by;
        dressing.BreakApart(stumps, StumpsRule.BailsOff);
        ballEnd.EndWith(AppealForRunOut());
    }

    /// <summary>The bails are off: where body and bat are now decides.</summary>
    /// <param name="seenIn">Seconds until that is seen: nobody shouts before.</param>
    public IEnumerator<Wait> AppealForRunOut(float seenIn = 0)
    {
        JudgeRunOut();
        var isClose = Clock.Now < running.cameHomeAt + CloseSeconds;
        StopForAppeal(seenIn);
        yield return 1;

        if (IsForThirdUmpire)
        {
            SendToThirdUmpire();
            yield return 1.85f;
            yield return play.Run(play.AskThirdUmpire(isRunOut, veryTightRunoutCall ? 4 : 2));
            ballEnd.ReportBall(Verdict);
            yield break;
        }
        SignalRunOut();
        yield return isRunOut && !play.overStepBall ? .5f : 2;
        yield return play.Run(umpiring.SignalBall());
        if (isRunOut || !isClose || !play.Rules.HasReplaysOfMoments)
        {
            ballEnd.ReportBall(Verdict);
        }
        else
        {
            ballEnd.ReportAfterReplay(ballEnd.BallAsItStands);
        }
    }

    private void JudgeRunOut()
    {
        var caughtShort = play.ChooseRunOut();
        (isRunOut, whoIsRunOut) = (caughtShort is not null, caughtShort ?? whoIsRunOut);
        tightRunoutCall = IsTightRunoutCall();
        GroundCues.CueRunOut(runOutType);
    }

    /// <summary>Nobody runs on, and the fielders shout.</summary>
    private void StopForAppeal(float seenIn)
    {
        if (!isRunOut)
        {
            running.GiveUpLateRun();
        }
        running.CountDivedRun();
        running.StopRunning();
        fielderAppealForRunOut = true;
        calls.EnableDive(false);
        celebrations.makeFieldersToAppeal(IsKeepersEnd ? play.sideUmpireTransform : play.mainUmpireTransform);
        play.After(seenIn, () => GroundCues.PlayFielderAppealSound(isRunOut));
    }

    private bool IsKeepersEnd => runOutMadeBy == "keeper";

    /// <summary>At his own end the main umpire asks when it was close. A throw that hit by itself he has seen.</summary>
    private bool IsForThirdUmpire =>
        tightRunoutCall && !IsKeepersEnd && play.IsCatchAllowed && !play.isDirectHitDoneInThisBall && play.Rules.HasReviews;

    private void SendToThirdUmpire()
    {
        CONTROLLER.runoutThirdUmpireAppeal = true;
        umpiring.FilmMainUmpire();
        UmpireBoard.umpireAdGO(true);
        play.mainUmpireAnimation.play("3rd Umpire");
        GroundCues.Say(new Cue(CueEvent.ThirdUmpireAsked));
    }

    /// <summary>The umpire at that end decides.</summary>
    private void SignalRunOut()
    {
        if (IsKeepersEnd)
        {
            umpiring.FilmSideUmpire();
            play.sideUmpireAnimation.play(isRunOut ? "Out" : "NotOut");
        }
        else
        {
            umpiring.FilmMainUmpire();
            play.mainUmpireAnimation.play(isRunOut ? "RunOut" : "RunNotOut");
        }
        groundCues.CueUmpiresRunOut(runOutType);
        if (isRunOut)
        {
            celebrations.makeFieldersToCelebrateAfterUmpireDecision(IsKeepersEnd ? play.wicketKeeperTransform : play.fielder10Transform, scanThePlayer == "runner");
        }
        AnimationManager.ChangeAndPlayAnimation(isRunOut ? SpriteList.RunOutSprite : SpriteList.NotOutSprite);
    }

    /// <summary>The batsman who is out of his ground as the bails come off, by his place in his side; null where both are home.</summary>
    public int? ChooseRunOut() => isBatsmanRunOut() && !ballEnd.IsWon ? runOutScenario() : null;

    /// <summary>How the ball counts after the appeal.</summary>
    public BallReport Verdict => !isRunOut ? ballEnd.BallAsItStands : ballEnd.BallAsItStands with
    {
        Wicket = WicketType.RunOut,
        Catcher = runOutMadeBy == "bowler" ? NewcomersEnd.Bowlers : NewcomersEnd.Strikers,
        Out = whoIsRunOut,
    };

    public void ResetRunOutAppeal()
    {
        lbwAppeal = LBW = CONTROLLER.runoutThirdUmpireAppeal = false;
        fielderAppealForRunOut = tightRunoutCall = veryTightRunoutCall = isRunOut = false;
        runOutType = 0;
    }
}
