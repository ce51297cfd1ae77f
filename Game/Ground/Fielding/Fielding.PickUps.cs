namespace Game;

/// <summary>A fielder has his hands at the ball: he lets it through, or picks it up and keeps or throws it.</summary>
public sealed partial class Fielding
{
    private static readonly string[] misfieldReactions =
        ["Frustration1", "defeat", "Disappointed2", "FielderFrustration_01", "FielderFrustration_02", "FielderFrustration_03"];

    private static readonly string[] diveReactions = ["Frustration1", "look_away_gesture", "defeat", "Disappointed2"];

    /// <summary>Metres before the rope in which it is no use to run after a ball.</summary>
    private const float RoomToRun = 8;

    /// <summary>Of the time that he would need to stand up, he takes so much to stride into his throw.</summary>
    private const float ShareOfStandingUp = .3f;

    /// <summary>Metres a second of who keeps the ball.</summary>
    private const float StrollingPace = 2.6f;

    public bool ballCollected { get; private set; }
    public bool missFieldHappened { get; private set; }

    /// <summary>The slot of the last fielder who had the ball in his hands; 0 for nobody but the keeper.</summary>
    public int ballCollectedFielderIndex { get; private set; }
    public float ballPickedupTime { get; private set; }

    /// <summary>The fielder whom a scene after the ball shows.</summary>
    public SceneObject? CutSceneFielder;

    /// <summary>He has turned to the pitch with the ball.</summary>
    private bool throwRotationAdjustmentDone;

    private bool fielderSlippedTheBall, fielderRepickedTheBall;

    private static void WaitToPickUp(Fielder fielder)
    {
        if (fielder.Script.IsPickedTheBall())
        {
            fielder.activeFielderAction = FielderAction.PickupAttempt;
        }
    }

    private void PickupAttempt(Fielder fielder)
    {
        stoopsOnTheRun &= SecondsToPoint(fielder) > SecondsTooLateToRun;
        if (stoopsOnTheRun)
        {
            return;
        }
        ballPickedByFielder = true;
        stopOtherFielders(fielder);
        var ball = play.ballTransform.Position;
        if (ball.Y > 2.6f * fielder.Body.LocalScale.Y || play.ballOnboundaryLine || ballCollected)
        {
            return;
        }
        var hands = new BallAtHand(fielder.activeFielderTypeOfCollection, fielder.Take.Clip)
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
        fielder.ReachFor(play.ballTransform.Position);
        play.Ball.Hold(fielder.BallHand);
        ballCollected = true;
        GroundCues.Sound?.PlayNoise(FieldNoise.Hands, fielder.Place);
        (ballCollectedFielderIndex, CutSceneFielder) = (fielder.Slot, fielder.Body);
        var (kind, take) = (fielder.activeFielderTypeOfCollection, fielder.Take);
        var isHeld = play.ballHitTheBall && play.ballNoOfBounce == 0;
        if (isHeld && IsCatchAllowed)
        {
            fielder.Script.SetAnimationSpeedBy(GatherPace.Caught(kind, take));
            fielder.activeFielderAction = take.Clip == TakeClip.JuggleAtRope ? FielderAction.RopeLineCatchAttempt : FielderAction.CatchAttempt;
            return;
        }
        ballPickedupTime = Clock.Now;
        fielder.activeFielderAction = FielderAction.PickedUp;
        fielder.Script.SetAnimationSpeedBy(GatherPace.Fielded(kind, take, hurry: play.batsmanTransform.Position.Z < 8));
        GroundCues.CueFielded(fielder, isFreeHit: play.lineFreeHit, isHeld);
    }

    private void PickedUp(Fielder fielder)
    {
        var script = fielder.Script;
        if (play.ballOnboundaryLine)
        {
            fielder.activeFielderAction = FielderAction.TouchedBoundary;
            return;
        }
        fielder.StandUpright();
        if (script.pickUpByLeftHand && script.IsSwappedTheBall())
        {
            script.pickUpByLeftHand = false;
            play.Ball.Hold(fielder.BallHand);
        }
        if (fielder.Take.Clip is TakeClip.FumbleLeft or TakeClip.FumbleRight)
        {
            Fumble(fielder);
        }
        TurnDuringGather(fielder);
        if (play.Throwing.hasThrowBegun)
        {
            play.Throwing.GoOn(fielder);
        }
        else if (script.IsEndOfBallCollectionClip() || Clock.Now > ballPickedupTime + Throwing.SecondsOfLongestGather)
        {
            ThrowOrKeep(fielder);
        }
        else if (fielder.HasBallAtHip && !fielder.Take.IsNoCatch && play.Throwing.MustThrow(fielder))
        {
            // He does not stand up first: the throw grows out of the pick-up.
            play.Throwing.BeginThrow(fielder, script.SecondsOfTake * ShareOfStandingUp);
        }
    }

    /// <summary>The ball runs out of his hands and he grabs it again.</summary>
    private void Fumble(Fielder fielder)
    {
        if (!fielderSlippedTheBall && fielder.Script.IsBallSlipped())
        {
            fielderSlippedTheBall = true;
            var angle = GroundPlan.Turned(play.ballAngle, fielder.Take.Clip == TakeClip.FumbleLeft ? -60 : 60);
            play.Ball.Launch(new(angle, 1.5f, 0, play.ballProjectileHeight, BallArc.Landing, 0), bounces: BallInPlay.RollsAfter + 1);
        }
        else if (!fielderRepickedTheBall && fielder.Script.IsMissFieldRepicked())
        {
            fielderRepickedTheBall = true;
            play.Ball.Hold(fielder.BallHand);
        }
    }

    /// <summary>Some clips end with his back to the pitch.</summary>
    private void TurnDuringGather(Fielder fielder)
    {
        if (throwRotationAdjustmentDone || play.Throwing.hasThrowBegun || !fielder.Script.IsThrowRotationAdjustmentCurve())
        {
            return;
        }
        throwRotationAdjustmentDone = true;
        fielder.TurnTo(default, .5f);
    }

    private void ThrowOrKeep(Fielder fielder)
    {
        if (play.Throwing.MustThrow(fielder))
        {
            play.Throwing.BeginThrow(fielder, early: 0);
        }
        else
        {
            KeepBall(fielder);
        }
    }

    /// <summary>Nobody runs: the ball is over.</summary>
    private void KeepBall(Fielder fielder)
    {
        play.Running.StopRunning();
        play.Running.CountDivedRun();
        play.Keeping.ExpectNoThrow();
        play.EndWith(play.EndBall(1));
        fielder.activeFielderAction = FielderAction.LoopEnd;
        fielder.Script.SetAnimationSpeedBy(1);
        var idle = FielderIdle.Draw();
        if (idle.Clip == "walkBackward")
        {
            fielder.MakeRoom();
        }
        else if (idle.Clip == "walkForward")
        {
            fielder.StartRunning();
            fielder.SetPace(StrollingPace);
        }
        else
        {
            fielder.Script.CustomCrossFadeAnimation(idle.Clip, idle.Fade);
        }
    }

    /// <summary>He has the ball, and nobody runs: he may walk in a little.</summary>
    private static void Stroll(Fielder fielder)
    {
        if (fielder.Script.speedValue > 0)
        {
            fielder.RunTo(default, StrollingPace);
        }
        else
        {
            fielder.StepBack();
        }
    }

    /// <summary>A misfield or a dropped catch: he looks after the ball.</summary>
    private void PickupAttemptButMissed(Fielder fielder)
    {
        missFieldHappened = play.GameModelScript.CutScenesScript.showFielderFrustrationCutScene = true;
        play.BallInPlay.KeepPace();
        fielder.StandUpright();
        if (!fielder.Script.IsPickedTheBall())
        {
            return;
        }
        GroundCues.CueMissed(isDropped: play.ballNoOfBounce == 0);
        fielder.Script.SetAnimationSpeedBy(1);
        fielder.Script.CustomCrossFadeAnimation(Dice.ForShow.OneOf(misfieldReactions), .3f);
        fielder.TurnBy(180, 1);
        fielder.activeFielderAction = FielderAction.MisfieldDisappointmentEnd;
    }

    private void DiveToField(Fielder fielder)
    {
        if (!fielder.Script.IsDisappointmentCurve())
        {
            return;
        }
        if (!play.ballOnboundaryLine && GroundPlan.FromCentre(fielder.Place) < FieldOfPlay.groundRadius - RoomToRun)
        {
            // Up again and after it: it may die before the rope, and perhaps nobody else goes for it.
            // It is beyond him, so that who is nearer to it need not stop for him.
            fielder.Chases = true;
            RunForIt(fielder);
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
        CutSceneFielder = null;
        ballCollected = missFieldHappened = false;
        fielderSlippedTheBall = fielderRepickedTheBall = throwRotationAdjustmentDone = false;
    }
}
