namespace Game;

/// <summary>The wicket-keeper takes what passes the bat.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Frames of a take until the ball is in the gloves.</summary>
    private const float wicketKeeperCatchingFrame = 10;

    private const float AtHisHands = .5f;

    /// <summary>Seconds of one frame in the tables of clips.</summary>
    private const float animationFPSDivide = 1 / 30f;

    public string wicketKeeperStatus = "";
    public bool canKeeperCollectBall, isKeeperMissActionIntiated;

    /// <summary>The ball has pitched or left the edge: it is on its way to him.</summary>
    public bool wicketKeeperIsActive;

    public string wicketKeeperAnimationClip = "";

    /// <summary>Metres between him and the camera of the batting view.</summary>
    private const float RoomForKeeper = 5;

    /// <summary>Of a hundred balls that nobody hits, so many go through his gloves.</summary>
    private const float LetThrough = 7;

    private KeeperReach keeperReach;

    private bool holdsTheBall;

    /// <summary>He gets up after a miss and goes to the stumps.</summary>
    private Routine? recovery;

    private FigureView KeeperView => field ??= wicketKeeperTransform.Get<FigureView>()!;

    private SceneObject KeeperRightHand => field ??= At("WicketKeeper/FreeRightHand/Palm");

    private SceneObject KeeperLeftHand => field ??= At("WicketKeeper/FreeLeftHand/Palm");

    private bool HasBallReachedKeeper =>
        ballTransform.Position.Z > wicketKeeperTransform.Position.Z - AtHisHands;

    /// <summary>One sees through him as if he were not there, or not.</summary>
    public void AlphaBlendWicketKeeper(bool seeThrough) => KeeperView.Enabled = !seeThrough;

    /// <summary>From behind the batsman he would hide him and the stumps, and the camera must not bump into him.</summary>
    protected virtual void LookPastKeeper() => AlphaBlendWicketKeeper(
        IsBattingView && GroundDistance(wicketKeeperTransform.Position, mainCamera.Owner.Position) < RoomForKeeper);

    private void ActivateWicketKeeper() => wicketKeeperIsActive = true;

    private void WicketKeeperPreBattingActions()
    {
        if (wicketKeeperStatus == KeeperStatus.None && ballStatus == BallStatus.Bowling)
        {
            StepIntoLine();
        }
        switch (wicketKeeperStatus)
        {
            case KeeperStatus.None or KeeperStatus.CatchAttempt when ballStatus == BallStatus.Bowled:
                wicketKeeperStatus = KeeperStatus.BowledEnd;
                EndWith(EndBowled());
                break;
            case KeeperStatus.None when wicketKeeperIsActive && ballStatus != BallStatus.OnPads:
                AwaitBall();
                break;
            case KeeperStatus.CatchAttempt when HasBallReachedKeeper && holdsTheBall:
                TakeBall();
                break;
            case KeeperStatus.CatchAttempt when HasBallReachedKeeper:
                MissBall();
                break;
            case KeeperStatus.StumpingAttempt:
                Stump();
                break;
        }
    }

    /// <summary>Begins the take so that gloves and ball meet.</summary>
    private void AwaitBall()
    {
        var (keeper, ball) = (wicketKeeperTransform.Position, ballTransform.Position);
        if (GroundPlan.Distance(keeper, ball) >= wicketKeeperCatchingFrame * animationFPSDivide * horizontalSpeed + .2f)
        {
            return;
        }
        keeperReach = KeeperReach.Of(keeper, ball, Ball.Flight);
        holdsTheBall = ChooseHold(keeperReach);
        wicketKeeperAnimationClip = ChooseKeepersTake(keeperReach);
        wicketKeeperAnimation.setSpeed(1);
        wicketKeeperAnimation.crossFadeCatch(holdsTheBall ? KeeperTake.Seen(KeeperReach.Of(KeeperSeen.Place, ball, Ball.Flight)) : wicketKeeperAnimationClip, 0);
        wicketKeeperStatus = KeeperStatus.CatchAttempt;
    }

    /// <summary>Whether the ball stays in his gloves.</summary>
    protected virtual bool ChooseHold(KeeperReach reach) => reach.IsWithinReach && (edgeCatch || Dice.Real(0, 100) >= LetThrough);

    /// <summary>The clip with which the keeper takes a ball.</summary>
    protected virtual string ChooseKeepersTake(KeeperReach reach) => KeeperTake.For(reach);

    private void TakeBall()
    {
        Ball.Hold(KeeperTake.IsLeft(wicketKeeperAnimationClip) ? KeeperLeftHand : KeeperRightHand);
        wicketKeeperStatus = KeeperStatus.CatchEnd;
        Sound?.PlayNoise(FieldNoise.Hands);
        if (IsEdgeAppeal)
        {
            AppealForEdge();
            return;
        }
        if (edgeCatch && ballNoOfBounce == 0 && IsCatchAllowed)
        {
            (ballResult, canTakeRun) = ("wicket", false);
            disableRunCancelBtn();
            CueCatchBehind();
            CelebrateWith(wicketKeeperTransform);
            EndWith(EndCaughtBehind());
            return;
        }
        ReactAsBeatenBowler();
        if (CanStump())
        {
            GoForStumps();
            return;
        }
        CueBeaten();
        EndWith(EndTaken());
    }

    /// <summary>The ball runs on: the batsmen may run, and somebody must fetch it.</summary>
    private void MissBall()
    {
        wicketKeeperStatus = KeeperStatus.CatchMissed;
        isKeeperMissActionIntiated = true;
        edgeCatch = canKeeperCollectBall = doesKeeperReachedTheStumps = false;
        canBe4or6 = 4;
        ballConnectedTiming = Clock.Now;
        canTakeRun = true;
        GameModelScript.EnableRun(true);
        umpireRunDirection = ballAngle is >= 90 and <= 270 ? -1 : 1;
        After(.05f, fielderBackupForOverThrow);
        recovery = Run(RecoverAfterMiss());
        action = GroundAction.AfterContact;
    }

    private IEnumerator<Wait> EndTaken()
    {
        yield return KeeperTake.IsDive(wicketKeeperAnimationClip) ? 1.75f : 1;
        isBeaten = !wideBall && !overStepBall;
        yield return Run(EndBall());
    }

    private IEnumerator<Wait> EndBowled()
    {
        yield return .1f;
        if (IsCatchAllowed)
        {
            AnimationManager.ChangeAndPlayAnimation(SpriteList.BowledSprite);
            Cutaways.ShowWicket(Cutaways.StumpsSeconds);
            ReportBall(new BallReport(Wicket: WicketType.Bowled, Out: CONTROLLER.StrikerIndex));
            yield break;
        }
        yield return 1.4f;
        yield return Run(EndBall());
    }

    /// <summary>The umpire makes them wait for his finger.</summary>
    private IEnumerator<Wait> EndCaughtBehind()
    {
        yield return KeeperTake.IsDive(wicketKeeperAnimationClip) ? 2.5f : 1.75f;
        showMainUmpireForNoBallAction();
        SignalOut(SpriteList.CaughtSprite);
        makeFieldersToCelebrateAfterUmpireDecision();
        Cutaways.ShowWicket(Cutaways.FingerSeconds);
        ReportBall(new BallReport(Runs: currentBallNoOfRuns, Wicket: WicketType.CaughtBehind, Out: CONTROLLER.StrikerIndex));
    }

    private void ResetKeeper()
    {
        recovery?.Halt();
        wicketKeeperTransform.StopTweens();
        keeperMoves = "";
        wicketKeeperIsActive = false;
        canKeeperCollectBall = isKeeperMissActionIntiated = false;
        wicketKeeperAnimationClip = wicketKeeperStatus = "";
        ResetStumping();
        ResetKeeperAtStumps();
    }
}
