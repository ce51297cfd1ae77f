namespace Game;

/// <summary>A catch: held, given and celebrated.</summary>
public sealed partial class Holding
{
    /// <summary>So long everybody sees who has caught the ball, and how his team-mates come to him.</summary>
    private const float SecondsOfJoy = 1.4f;

    /// <summary>A catcher's hands give with the ball before he lets his joy out.</summary>
    private const float SecondsToHoldIt = .32f;

    public event Action? HasCaught;

    /// <summary>When the catcher let his joy out.</summary>
    private float stayStartTime;

    /// <summary>Where the striker stood when he was caught, along the pitch.</summary>
    public float zPosWhileCaught { get; private set; }

    /// <summary>A catch between two hands at the rope, or one already given, is no boundary.</summary>
    public bool IsCatchOnTheRope() =>
        play.ballResult == "wicket" || fielding.ActiveFielders.Any(fielder => fielder.Take.Clip == TakeClip.JuggleAtRope && fielder.Is(
            FielderAction.PickupAttempt, FielderAction.RopeLineCatchAttempt, FielderAction.CatchAttempt));

    /// <summary>Tosses the ball back before he steps over the rope, and catches it again.</summary>
    public void RopeLineCatchAttempt(Fielder fielder)
    {
        if (!fielderSlippedTheBall && fielder.Script.IsBallSlipped())
        {
            fielderSlippedTheBall = true;
            play.Ball.Launch(BallFlight.Arc(GroundPlan.Turned(play.ballAngle, 180), 2.8f, 5.5f, 4, fielder.RightHand.Y), from: fielder.RightHand);
        }
        else if (!fielderRepickedTheBall && fielder.Script.IsMissFieldRepicked())
        {
            fielderRepickedTheBall = true;
            play.Ball.Hold(fielder.BallHand);
            fielder.activeFielderAction = FielderAction.CatchAttempt;
        }
    }

    /// <summary>Given as soon as it is certain: a man who slides must stay inside the rope.</summary>
    public void CatchAttempt(Fielder fielder)
    {
        if (play.ballOnboundaryLine)
        {
            fielder.activeFielderAction = FielderAction.TouchedBoundary;
            return;
        }
        var maySlideOver = fielder.Take.IsFullLength && GroundPlan.FromCentre(fielder.Place) > FieldOfPlay.groundRadius - 5;
        if (maySlideOver && !fielder.Script.IsEndOfBallCollectionClip())
        {
            return;
        }
        fielder.activeFielderAction = FielderAction.Catched;
        fielding.Halt();
        play.ballResult = "wicket";
        HasCaught?.Invoke();
        zPosWhileCaught = play.batsmanTransform.Position.Z;
        running.StopRunning();
        celebrations.CelebrateWith(fielder.Body);
        groundCues.CueCatch(fielder);
        ballEnd.ReportBall(new BallReport(Wicket: WicketType.Caught, Catcher: fielder.Slot, Out: CONTROLLER.StrikerIndex));
    }

    /// <summary>The catcher makes sure of the ball, or gets up with it, then he celebrates.</summary>
    public void Catched(Fielder fielder)
    {
        fielder.StandUpright();
        if (fielder.Bystander.IsCelebrating)
        {
            // A bowler runs off with the ball at once.
            (fielder.activeFielderAction, stayStartTime) = (FielderAction.CelebrationRun, Clock.Now);
            return;
        }
        var isOnHisFeet = fielder.activeFielderTypeOfCollection == TakeKind.Normal && Clock.Now >= celebrations.fallenAt + SecondsToHoldIt;
        if (!isOnHisFeet && !fielder.Script.IsEndOfBallCollectionClip())
        {
            return;
        }
        var hasRoom = GroundPlan.FromCentre(fielder.Place) >= 25;
        if (hasRoom)
        {
            fielder.TurnTo(default, .3f);
        }
        fielder.Script.SetAnimationSpeedBy(1);
        fielder.Script.CrossFadeAnimation(hasRoom ? $"RunsForJoy{fielder.Slot % 2 + 1}" : "FielderCelebration_13");
        fielder.activeFielderAction = FielderAction.CelebrationRun;
        stayStartTime = Clock.Now;
    }

    /// <summary>The umpire raises his finger once the catcher has had his moment.</summary>
    public void CelebrationRun(Fielder fielder)
    {
        if (Clock.Now <= stayStartTime + SecondsOfJoy)
        {
            return;
        }
        fielder.activeFielderAction = FielderAction.None;
        umpiring.showMainUmpireForNoBallAction();
        celebrations.SignalOut(SpriteList.CaughtSprite);
        celebrations.makeFieldersToCelebrateAfterUmpireDecision(fielder.Body);
        celebrations.ShowHero(Cutaways.FingerSeconds);
    }
}
