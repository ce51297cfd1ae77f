namespace Game;

/// <summary>The wicket-keeper takes what passes the bat.</summary>
public sealed partial class Keeping(
    FieldOfPlay play, BallEnd ballEnd, BallInPlay ballInPlay, Celebrations celebrations, GroundCues groundCues, KeeperAtStumps keeperAtStumps,
    Running running, Stumping stumping, Umpiring umpiring)
{
    /// <summary>From the start of a take until the ball is in the gloves.</summary>
    private const float wicketKeeperCatchingFrame = 10;

    /// <summary>Seconds of one of these frames.</summary>
    private const float animationFPSDivide = 1 / 30f;

    // Metres.
    private const float AtHisHands = .5f; // before him, where the ball comes to his gloves
    private const float RoomForKeeper = 5; // between him and the camera of the batting view
    private const float FarthestEdge = 13.5f; // from the bat to a keeper who may still take it

    /// <summary>Of a hundred balls that nobody hits, so many go through his gloves.</summary>
    private const float LetThrough = 7;

    /// <summary>The ball has pitched or left the edge: it is on its way to him.</summary>
    public bool wicketKeeperIsActive;

    private KeeperReach keeperReach;

    public bool canKeeperCollectBall { get; private set; }
    public bool isKeeperMissActionIntiated { get; private set; }

    public bool holdsTheBall { get; private set; }

    /// <summary>The ball runs on behind him.</summary>
    public event Action? HasMissed;

    private bool HasBallReachedKeeper =>
        play.ballTransform.Position.Z > play.wicketKeeperTransform.Position.Z - AtHisHands;

    /// <summary>
    /// From behind the batsman he would hide him and the stumps, and the camera must not bump into him. Scenes and charts tell
    /// themselves who is seen, and behind the result nobody is.
    /// </summary>
    public void LookPastKeeper()
    {
        if (play.mainCamera.Enabled && !CONTROLLER.gameCompleted)
        {
            play.AlphaBlendWicketKeeper(
                play.IsBattingView && GroundPlan.Distance(play.wicketKeeperTransform.Position, play.mainCamera.Owner.Position) < RoomForKeeper);
        }
    }

    public void ActivateWicketKeeper() => wicketKeeperIsActive = true;

    /// <summary>He waits for an edge, and goes to the stumps for anything else.</summary>
    public void OnHit()
    {
        canKeeperCollectBall = play.edgeCatch && GroundPlan.Distance(play.wicketKeeperTransform.Position, play.ballTransform.Position) <= FarthestEdge;
        if (play.edgeCatch)
        {
            play.wicketKeeperStatus = KeeperStatus.None;
            ActivateWicketKeeper();
            running.disableRunCancelBtn();
        }
        if (!canKeeperCollectBall)
        {
            keeperAtStumps.MoveWicketKeeperToStumps();
        }
    }

    public void WicketKeeperPreBattingActions()
    {
        if (play.ballStatus == BallStatus.OnPads)
        {
            // The ball never gets to the keeper, though he may run past it for joy in the middle of his take.
            return;
        }
        if (play.wicketKeeperStatus == KeeperStatus.None && play.ballStatus == BallStatus.Bowling)
        {
            StepIntoLine();
        }
        switch (play.wicketKeeperStatus)
        {
            case KeeperStatus.None or KeeperStatus.CatchAttempt when play.ballStatus == BallStatus.Bowled:
                play.wicketKeeperStatus = KeeperStatus.BowledEnd;
                ballEnd.EndWith(EndBowled());
                break;
            case KeeperStatus.None when wicketKeeperIsActive:
                AwaitBall();
                break;
            case KeeperStatus.CatchAttempt when HasBallReachedKeeper && holdsTheBall:
                TakeBall();
                break;
            case KeeperStatus.CatchAttempt when HasBallReachedKeeper:
                MissBall();
                break;
            case KeeperStatus.StumpingAttempt:
                stumping.Stump();
                break;
        }
    }

    /// <summary>Begins the take so that gloves and ball meet.</summary>
    private void AwaitBall()
    {
        var (keeper, ball) = (play.wicketKeeperTransform.Position, play.ballTransform.Position);
        if (GroundPlan.Distance(keeper, ball) >= wicketKeeperCatchingFrame * animationFPSDivide * play.horizontalSpeed + .2f)
        {
            return;
        }
        keeperReach = KeeperReach.Of(keeper, ball, play.Ball.Flight);
        holdsTheBall = play.ChooseHold(keeperReach);
        play.wicketKeeperAnimationClip = play.ChooseKeepersTake(keeperReach);
        play.wicketKeeperAnimation.setSpeed(1);
        var seen = holdsTheBall ? KeeperTake.Seen(KeeperReach.Of(play.KeeperSeen.Place, ball, play.Ball.Flight)) : play.wicketKeeperAnimationClip;
        play.wicketKeeperAnimation.crossFadeCatch(seen, 0);
        play.wicketKeeperStatus = KeeperStatus.CatchAttempt;
    }

    /// <summary>Whether the ball stays in his gloves.</summary>
    public bool ChooseHold(KeeperReach reach) => reach.IsWithinReach && (play.edgeCatch || Dice.Real(0, 100) >= LetThrough);

    /// <summary>The clip with which the keeper takes a ball.</summary>
    public string ChooseKeepersTake(KeeperReach reach) => KeeperTake.For(reach);

    private void TakeBall()
    {
        play.Ball.Hold(KeeperTake.IsLeft(play.wicketKeeperAnimationClip) ? play.KeeperLeftHand : play.KeeperRightHand);
        play.wicketKeeperStatus = KeeperStatus.CatchEnd;
        GroundCues.Sound?.PlayNoise(FieldNoise.Hands);
        if (play.AppealForEdge())
        {
            return;
        }
        if (play.edgeCatch && play.ballNoOfBounce == 0 && play.IsCatchAllowed)
        {
            play.ballResult = "wicket";
            running.StopRunning();
            groundCues.CueCatchBehind();
            celebrations.CelebrateWith(play.wicketKeeperTransform);
            ballEnd.EndWith(EndCaughtBehind());
            return;
        }
        groundCues.ReactAsBeatenBowler(umpiring.justMissesTheStump);
        if (play.CanStump())
        {
            stumping.GoForStumps();
            return;
        }
        groundCues.CueBeaten();
        ballEnd.EndWith(ballEnd.EndTaken());
    }

    /// <summary>The ball runs on: the batsmen may run, and somebody must fetch it.</summary>
    public void MissBall()
    {
        play.wicketKeeperStatus = KeeperStatus.CatchMissed;
        isKeeperMissActionIntiated = true;
        play.edgeCatch = canKeeperCollectBall = false;
        ballInPlay.PassTheKeeper();
        running.OfferRuns(play.ballAngle);
        HasMissed?.Invoke();
        keeperAtStumps.OnMissed();
        play.OnFielding();
    }

    private IEnumerator<Wait> EndBowled()
    {
        yield return .1f;
        if (play.IsCatchAllowed)
        {
            AnimationManager.ChangeAndPlayAnimation(SpriteList.BowledSprite);
            celebrations.ShowHero(Cutaways.StumpsSeconds);
            ballEnd.ReportBall(new BallReport(Wicket: WicketType.Bowled, Out: CONTROLLER.StrikerIndex));
            yield break;
        }
        ballEnd.OnTaken();
        yield return 1.4f;
        yield return play.Run(ballEnd.EndBall());
    }

    /// <summary>The umpire makes them wait for his finger.</summary>
    private IEnumerator<Wait> EndCaughtBehind()
    {
        yield return KeeperTake.IsDive(play.wicketKeeperAnimationClip) ? 2.5f : 1.75f;
        umpiring.showMainUmpireForNoBallAction();
        celebrations.SignalOut(SpriteList.CaughtSprite);
        celebrations.makeFieldersToCelebrateAfterUmpireDecision(play.wicketKeeperTransform);
        celebrations.ShowHero(Cutaways.FingerSeconds);
        ballEnd.ReportBall(new BallReport(Runs: play.currentBallNoOfRuns, Wicket: WicketType.CaughtBehind, Out: CONTROLLER.StrikerIndex));
    }

    public void ResetKeeper()
    {
        play.wicketKeeperTransform.StopTweens();
        keeperMoves = "";
        wicketKeeperIsActive = false;
        canKeeperCollectBall = isKeeperMissActionIntiated = false;
        play.wicketKeeperAnimationClip = play.wicketKeeperStatus = "";
    }
}
