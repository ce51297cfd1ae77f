namespace Game;

/// <summary>A fielder has the ball in his hands: it is a catch, or he keeps or throws it.</summary>
public sealed partial class Holding(
    FieldOfPlay play, BallEnd ballEnd, Celebrations celebrations, Fielding fielding, GroundCues groundCues, Running running,
    Throwing throwing, Umpiring umpiring)
{
    /// <summary>Of the time that he would need to stand up, he takes so much to stride into his throw.</summary>
    private const float ShareOfStandingUp = .3f;

    /// <summary>Metres a second of who keeps the ball.</summary>
    private const float StrollingPace = 2.6f;

    public bool ballCollected { get; private set; }

    /// <summary>The slot of the last fielder who had the ball in his hands; 0 for nobody but the keeper.</summary>
    public int ballCollectedFielderIndex { get; private set; }
    private float ballPickedupTime;

    /// <summary>The fielder whom a scene after the ball shows.</summary>
    public SceneObject? CutSceneFielder { get; private set; }

    /// <summary>The fielder has turned to the pitch with the ball.</summary>
    private bool throwRotationAdjustmentDone;

    private bool fielderSlippedTheBall, fielderRepickedTheBall;

    /// <summary>The ball is loose in the field.</summary>
    public void OnLoose() => ballCollected = throwRotationAdjustmentDone = false;

    /// <summary>A scene has shown him: the next one shows somebody else.</summary>
    public void OnShown() => CutSceneFielder = null;

    public void ResetBallInHand()
    {
        ballCollectedFielderIndex = 0;
        CutSceneFielder = null;
        ballCollected = fielderSlippedTheBall = fielderRepickedTheBall = throwRotationAdjustmentDone = false;
    }

    /// <summary>The ball has come to his hands.</summary>
    public void Gather(Fielder fielder)
    {
        fielder.ReachFor(play.ballTransform.Position);
        play.Ball.Hold(fielder.BallHand);
        ballCollected = true;
        GroundCues.Sound?.PlayNoise(FieldNoise.Hands, fielder.Place);
        (ballCollectedFielderIndex, CutSceneFielder) = (fielder.Slot, fielder.Body);
        var (kind, take) = (fielder.activeFielderTypeOfCollection, fielder.Take);
        var isHeld = play.ballHitTheBall && play.ballNoOfBounce == 0;
        if (isHeld && play.IsCatchAllowed)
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

    public void PickedUp(Fielder fielder)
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
        if (throwing.hasThrowBegun)
        {
            throwing.GoOn(fielder, ballPickedupTime);
        }
        else if (script.IsEndOfBallCollectionClip() || Clock.Now > ballPickedupTime + Throwing.SecondsOfLongestGather)
        {
            ThrowOrKeep(fielder);
        }
        else if (fielder.HasBallAtHip && !fielder.Take.IsNoCatch && throwing.MustThrow(fielder))
        {
            // He does not stand up first: the throw grows out of the pick-up.
            throwing.BeginThrow(fielder, script.SecondsOfTake * ShareOfStandingUp);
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
        if (throwRotationAdjustmentDone || throwing.hasThrowBegun || !fielder.Script.IsThrowRotationAdjustmentCurve())
        {
            return;
        }
        throwRotationAdjustmentDone = true;
        fielder.TurnTo(default, .5f);
    }

    private void ThrowOrKeep(Fielder fielder)
    {
        if (throwing.MustThrow(fielder))
        {
            throwing.BeginThrow(fielder, early: 0);
        }
        else
        {
            KeepBall(fielder);
        }
    }

    /// <summary>Nobody runs: the ball is over.</summary>
    private void KeepBall(Fielder fielder)
    {
        running.StopRunning();
        running.CountDivedRun();
        play.wicketKeeperStatus = KeeperStatus.LoopEnd;
        ballEnd.EndWith(ballEnd.EndBall(1));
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
    public static void Stroll(Fielder fielder)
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
}
