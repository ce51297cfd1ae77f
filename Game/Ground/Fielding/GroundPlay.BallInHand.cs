namespace Game;

/// <summary>The ball comes to a fielder: caught, stopped or let through.</summary>
public abstract partial class GroundPlay
{
    private static readonly string[] misfieldReactions =
        ["Frustration1", "defeat", "Disappointed2", "FielderFrustration_01", "FielderFrustration_02", "FielderFrustration_03"];

    private static readonly string[] diveReactions = ["Frustration1", "look_away_gesture", "defeat", "Disappointed2"];

    public bool ballCollected, missFieldHappened;

    /// <summary>The slot of the last fielder who had the ball in his hands; 0 for nobody but the keeper.</summary>
    public int ballCollectedFielderIndex;
    public float ballPickedupTime;

    /// <summary>The fielder whom a scene after the ball shows.</summary>
    public SceneObject? CutSceneFielder;

    /// <summary>Where the striker stood when he was caught, along the pitch.</summary>
    public float zPosWhileCaught;

    private bool fielderSlippedTheBall, fielderRepickedTheBall;

    private bool IsCatchAllowed => !overStepBall && !lineFreeHit;

    /// <summary>A catch between two hands at the rope, or one already given, is no boundary.</summary>
    private bool IsCatchOnTheRope() =>
        ballResult == "wicket" || ActiveFielders.Any(fielder => fielder.Take.Id == 305 && fielder.Is(
            FielderAction.PickupAttempt, FielderAction.RopeLineCatchAttempt, FielderAction.CatchAttempt));

    private static void WaitToPickUp(Fielder fielder)
    {
        if (fielder.Script.IsPickedTheBall())
        {
            fielder.activeFielderAction = FielderAction.PickupAttempt;
        }
    }

    private void PickupAttempt(Fielder fielder)
    {
        ballPickedByFielder = true;
        stopOtherFielders(fielder);
        var ball = ballTransform.Position;
        if (ball.Y > 2.6f * fielder.Body.LocalScale.Y || ballOnboundaryLine || ballCollected)
        {
            return;
        }
        var hands = new BallAtHand(fielder.activeFielderTypeOfCollection, fielder.Take.Id)
        {
            Ball = Hit,
            BallPlace = ball,
            Fielder = fielder.Place,
            Hand = fielder.RightHand,
            ChasePoint = fielder.ChasePoint,
            Gathers = fielder.Script.IsPickedTheBall(),
        };
        if (hands.Has())
        {
            Gather(fielder);
        }
        else if (fielder.Script.IsEndOfBallCollectionClip())
        {
            TryAgain(fielder);
        }
    }

    private void Gather(Fielder fielder)
    {
        fielder.ReachFor(ballTransform.Position);
        Ball.Hold(fielder.BallHand);
        ballCollected = true;
        Sound?.PlayNoise(FieldNoise.Hands);
        (ballCollectedFielderIndex, CutSceneFielder) = (fielder.Slot, fielder.Body);
        var (kind, id) = (fielder.activeFielderTypeOfCollection, fielder.Take.Id);
        if (ballNoOfBounce == 0 && IsCatchAllowed)
        {
            fielder.Script.SetAnimationSpeedBy(GatherPace.Caught(kind, id));
            fielder.activeFielderAction = id == 305 ? FielderAction.RopeLineCatchAttempt : FielderAction.CatchAttempt;
            return;
        }
        ballPickedupTime = Clock.Now;
        fielder.activeFielderAction = FielderAction.PickedUp;
        fielder.Script.SetAnimationSpeedBy(GatherPace.Fielded(kind, id, hurry: batsmanTransform.Position.Z < 8));
        CueFielded(fielder, isFreeHit: lineFreeHit);
    }

    /// <summary>Tosses the ball back before he steps over the rope, and catches it again.</summary>
    private void RopeLineCatchAttempt(Fielder fielder)
    {
        if (!fielderSlippedTheBall && fielder.Script.IsBallSlipped())
        {
            fielderSlippedTheBall = true;
            Ball.Launch(BallFlight.Arc(GroundPlan.Turned(ballAngle, 180), 2.8f, 5.5f, 4, fielder.RightHand.Y), from: fielder.RightHand);
        }
        else if (!fielderRepickedTheBall && fielder.Script.IsMissFieldRepicked())
        {
            fielderRepickedTheBall = true;
            Ball.Hold(fielder.BallHand);
            fielder.activeFielderAction = FielderAction.CatchAttempt;
        }
    }

    /// <summary>Given as soon as it is certain: a man who slides must stay inside the rope.</summary>
    private void CatchAttempt(Fielder fielder)
    {
        if (ballOnboundaryLine)
        {
            fielder.activeFielderAction = FielderAction.TouchedBoundary;
            return;
        }
        var maySlideOver = fielder.Take.IsFullLength && GroundPlan.FromCentre(fielder.Place) > groundRadius - 5;
        if (maySlideOver && !fielder.Script.IsEndOfBallCollectionClip())
        {
            return;
        }
        fielder.activeFielderAction = FielderAction.Catched;
        (stopTheFielders, fielderSpeed, canTakeRun) = (true, 0, false);
        ballResult = "wicket";
        savedSummary = "catch";
        zPosWhileCaught = batsmanTransform.Position.Z;
        disableRunCancelBtn();
        if (!fielder.IsBowler)
        {
            CelebrateAsBowler();
        }
        makeFieldersToCelebrate(fielder.Slot);
        CueCatch(fielder);
        ReportBall(new BallReport(Wicket: WicketType.Caught, Catcher: fielder.Slot, Out: CONTROLLER.StrikerIndex));
    }

    /// <summary>The clip runs out, then he celebrates.</summary>
    private void Catched(Fielder fielder)
    {
        fielder.StandUpright();
        if (!fielder.Script.IsEndOfBallCollectionClip())
        {
            return;
        }
        if (GroundPlan.FromCentre(fielder.Place) > 55)
        {
            fielder.TurnTo(default, .3f);
        }
        var alone = !IsFielderNearBy(fielder, 10) && GroundPlan.FromCentre(fielder.Place) >= 30;
        fielder.Script.SetAnimationSpeedBy(1);
        fielder.Script.CrossFadeAnimation($"FielderCelebration_{(alone ? Dice.ForShow.UpTo(1, 10) : 13)}");
        fielder.activeFielderAction = FielderAction.CelebrationRun;
        stayStartTime = Clock.Now;
    }

    /// <summary>The umpire raises his finger once the catcher has had his moment.</summary>
    private void CelebrationRun(Fielder fielder)
    {
        if (Clock.Now <= stayStartTime + 1)
        {
            return;
        }
        fielder.activeFielderAction = FielderAction.None;
        showMainUmpireForNoBallAction();
        SignalOut(SpriteList.CaughtSprite);
        makeFieldersToCelebrateAfterUmpireDecision();
    }

    /// <summary>A misfield or a dropped catch: he looks after the ball.</summary>
    private void PickupAttemptButMissed(Fielder fielder)
    {
        missFieldHappened = true;
        canApplyFriction = false;
        fielder.StandUpright();
        if (!fielder.Script.IsPickedTheBall())
        {
            return;
        }
        CueMissed(isDropped: ballNoOfBounce == 0);
        fielder.Script.SetAnimationSpeedBy(1);
        fielder.Script.CustomCrossFadeAnimation(Dice.ForShow.OneOf(misfieldReactions), .3f);
        fielder.TurnBy(180, 1);
        fielder.activeFielderAction = FielderAction.MisfieldDisappointmentEnd;
    }

    private static void DiveToField(Fielder fielder)
    {
        if (!fielder.Script.IsDisappointmentCurve())
        {
            return;
        }
        if (Dice.ForShow.Below(0, 10) >= 2)
        {
            fielder.Script.CrossFadeAnimation(Dice.ForShow.OneOf(diveReactions));
        }
        fielder.activeFielderAction = FielderAction.DiveEnd;
    }

    private void ResetBallInHand()
    {
        ballCollectedFielderIndex = 0;
        ballCollected = missFieldHappened = false;
        fielderSlippedTheBall = fielderRepickedTheBall = false;
    }
}
