namespace Game;

/// <summary>A fielder has his hands at the ball: he lets it through, or picks it up and keeps or throws it.</summary>
public abstract partial class GroundPlay
{
    private static readonly string[] misfieldReactions =
        ["Frustration1", "defeat", "Disappointed2", "FielderFrustration_01", "FielderFrustration_02", "FielderFrustration_03"];

    private static readonly string[] diveReactions = ["Frustration1", "look_away_gesture", "defeat", "Disappointed2"];

    /// <summary>Metres before the rope in which it is no use to run after a ball.</summary>
    private const float RoomToRun = 8;

    /// <summary>How much of the time that he would need to stand up he takes to stride into his throw.</summary>
    private const float Haste = .3f;

    public bool ballCollected, missFieldHappened;

    /// <summary>The slot of the last fielder who had the ball in his hands; 0 for nobody but the keeper.</summary>
    public int ballCollectedFielderIndex;
    public float ballPickedupTime;

    /// <summary>The fielder whom a scene after the ball shows.</summary>
    public SceneObject? CutSceneFielder;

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
        stoopsOnTheRun &= SecondsToPoint(fielder) > AsGoodAsTaken;
        if (stoopsOnTheRun)
        {
            return;
        }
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

    private void PickedUp(Fielder fielder)
    {
        var (script, id) = (fielder.Script, fielder.Take.Id);
        if (ballOnboundaryLine)
        {
            fielder.activeFielderAction = FielderAction.TouchedBoundary;
            return;
        }
        fielder.StandUpright();
        if (script.pickUpByLeftHand && script.IsSwappedTheBall())
        {
            script.pickUpByLeftHand = false;
            Ball.Hold(fielder.BallHand);
        }
        if (id is 301 or 302)
        {
            Fumble(fielder);
        }
        TurnDuringGather(fielder);
        if (hasThrowBegun)
        {
            if (Clock.Now >= choosesEndAt)
            {
                choosesEndAt = float.PositiveInfinity;
                TurnToEnd(fielder);
            }
            if (script.IsReleasedTheBall())
            {
                ReleaseThrow(fielder);
            }
        }
        else if (script.IsEndOfBallCollectionClip() || Clock.Now > ballPickedupTime + LongestGather)
        {
            ThrowOrKeep(fielder);
        }
        else if (fielder.HasBallAtHip && !fielder.Take.IsFumble && MustThrow(fielder))
        {
            // He does not stand up first: the throw grows out of the pick-up.
            BeginThrow(fielder, script.SecondsOfTake * Haste);
        }
    }

    /// <summary>The ball runs out of his hands and he grabs it again.</summary>
    private void Fumble(Fielder fielder)
    {
        if (!fielderSlippedTheBall && fielder.Script.IsBallSlipped())
        {
            fielderSlippedTheBall = true;
            var angle = GroundPlan.Turned(ballAngle, fielder.Take.Id == 301 ? -60 : 60);
            Ball.Launch(new(angle, 1.5f, 0, ballProjectileHeight, BallArc.Landing, 0), bounces: RollsAfter + 1);
        }
        else if (!fielderRepickedTheBall && fielder.Script.IsMissFieldRepicked())
        {
            fielderRepickedTheBall = true;
            Ball.Hold(fielder.BallHand);
        }
    }

    /// <summary>Some clips end with his back to the pitch.</summary>
    private void TurnDuringGather(Fielder fielder)
    {
        if (throwRotationAdjustmentDone || hasThrowBegun || !fielder.Script.IsThrowRotationAdjustmentCurve())
        {
            return;
        }
        throwRotationAdjustmentDone = true;
        fielder.TurnTo(default, .5f);
    }

    private void ThrowOrKeep(Fielder fielder)
    {
        if (MustThrow(fielder))
        {
            BeginThrow(fielder, 0);
        }
        else
        {
            KeepBall(fielder);
        }
    }

    private bool MustThrow(Fielder fielder) => ThrowClip.IsNeeded(
        GroundPlan.FromCentre(fielder.Place), ballNoOfBounce > 0, takingRun, isKeeperMissActionIntiated, isKeeperMissActionIntiated && isBatsmanRunOut());

    /// <param name="early">Seconds that he has more than the throw alone takes: he strides into it.</param>
    private void BeginThrow(Fielder fielder, float early)
    {
        // In his first steps he faces the pitch, and only then sees who waits at which end.
        (hasThrowBegun, choosesEndAt) = (true, Clock.Now + early);
        var throws = ChooseThrowClip(fielder.Slot, GroundPlan.FromCentre(fielder.Place));
        fielder.Script.canMirrorAnimation(fielder.Script.pickUpByLeftHand);
        fielder.Script.Throw($"Throw{throws}", early);
        if (early > 0)
        {
            fielder.TurnTo(default, .2f + early * .3f);
        }
    }

    /// <summary>Nobody runs: the ball is over.</summary>
    private void KeepBall(Fielder fielder)
    {
        canTakeRun = false;
        disableRunCancelBtn();
        stayStartTime = Clock.Now - .5f;
        wicketKeeperStatus = KeeperStatus.LoopEnd;
        EndWith(EndBall(1));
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
            fielder.SetPace(Strolling);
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
            fielder.RunTo(default, Strolling);
        }
        else
        {
            fielder.StepBack();
        }
    }

    /// <summary>A misfield or a dropped catch: he looks after the ball.</summary>
    private void PickupAttemptButMissed(Fielder fielder)
    {
        missFieldHappened = GameModelScript.CutScenesScript.showFielderFrustrationCutScene = true;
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

    private void DiveToField(Fielder fielder)
    {
        if (!fielder.Script.IsDisappointmentCurve())
        {
            return;
        }
        var reaction = Dice.ForShow.Below(0, 10) >= 2 ? Dice.ForShow.OneOf(diveReactions) : "";
        if (!ballOnboundaryLine && GroundPlan.FromCentre(fielder.Place) < groundRadius - RoomToRun)
        {
            // Up again and after it: there is still something to save.
            fielder.StartRunning();
        }
        else if (reaction.Length > 0)
        {
            fielder.Script.CrossFadeAnimation(reaction);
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
