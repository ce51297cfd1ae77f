namespace Game;

/// <summary>The bowler runs in and lets the ball go.</summary>
public sealed partial class Bowling(
    FieldOfPlay play, BallInPlay ballInPlay, Batting batting, BowlerAtStumps bowlerAtStumps, Celebrations celebrations,
    ComputerBatting computerBatting, Contact contact, FieldScan fieldScan, Footwork footwork, GroundCues groundCues, Umpiring umpiring)
{
    public const float batsmanWaitSeconds = .2f;
    public const float bowlerWaitSeconds = .5f;

    /// <summary>A man of pace who bowls round the wicket turns away from the pitch, or he would run across it.</summary>
    private const float DegreesOffThePitch = 21;
    private const float TurningSeconds = .35f;

    /// <summary>How a ball leaves the hand before anybody has chosen more: metres a second, and metres.</summary>
    private const float UsualSpeed = 18;
    private const float UsualHeight = 2.15f;

    public float ballSpotHeight { get; private set; }
    public float ballHeightAtStump;

    /// <summary>1 turns one way and 2 the other; a left-armer's kinds are exchanged.</summary>
    public int currentBowlerSpinType => play.currentBowlerHand == "left" ? 3 - CONTROLLER.BowlerType : CONTROLLER.BowlerType;

    /// <summary>Metres by which the bowler oversteps.</summary>
    private float bowlerHeelPosForNoBall;

    public float ballReleasedTime { get; private set; }

    public DeliveryFlight? delivery { get; private set; }

    public BallTurn turn { get; private set; }

    /// <summary>Share of its height that the ball keeps where it pitches.</summary>
    public float bounceKept { get; private set; }

    public float currentBallStartTime { get; private set; }

    /// <summary>-1 before the run-up; then the mark of the clip that is waited for.</summary>
    private int bowlerRunupStatus = -1;

    /// <summary>A player who bats has nothing to do until the bowler runs in. Told is how many balls have been bowled in this innings.</summary>
    public event Action<int>? PlayerWaits;

    private SceneObject BowlingHand =>
        (play.currentBowlerHand == "right" ? play.FielderBallReleasePointGOTransform : play.FielderBallLeftReleasePointGOTransform)[10];

    private bool IsSpecialDelivery => CONTROLLER.isSpecialDelivery || CONTROLLER.isSpecialDeliveryHitted;

    /// <summary>The delivery is chosen: the striker settles and the bowler starts.</summary>
    /// <param name="ago">Seconds since when everybody waits for his moment.</param>
    public void StartBowling(float ago = 0)
    {
        StopIdling();
        play.runnerScript._playAnimation(play.RunnerClip("GetReady"));
        play.mainUmpireAnimation.setSpeed(1);
        play.mainUmpireAnimation.crossFade(play.bowlerSide == "left" ? "Umpire_WatchesLeft" : "Umpire_WatchesRight");
        turn = play.ChooseTurn();
        play.GameModelScript.BoosterScript.interact(play.UserBats);
        if (batting.checkspecialButton() && play.UserBowls)
        {
            turn = turn.Boosted(play.IsSpinner);
        }
        fieldScan.AiFieldScan();
        fieldScan.getSlipFielders();
        groundCues.CueRunUp();
        celebrations.ResetFielderAnimation();
        currentBallStartTime = Clock.Now - ago;
        play.OnDeliveryChosen();
        if (play.UserBats && !play.PersonFields)
        {
            PlayerWaits?.Invoke(Sides.BattingClub.currentMatchBalls);
        }
    }

    /// <summary>The bowler's foot will land beyond the line.</summary>
    public void BowlNoBall()
    {
        play.overStepBall = true;
        bowlerHeelPosForNoBall = Dice.Real(.25f, .29f);
    }

    /// <summary>How the ball shall swing, or turn where it pitches.</summary>
    public BallTurn ChooseTurn() => play.currentBowlerType switch
    {
        "spin" => BallTurn.OfSpinner(
            CONTROLLER.BowlingAngle, currentBowlerSpinType, CONTROLLER.isSpecialDelivery && CONTROLLER.isGoogly, CONTROLLER.pitchType,
            IsDayOf(CONTROLLER.GAMECHANGERS.SpinCycle)),
        _ => BallTurn.OfPaceBowler(
            CONTROLLER.BowlingSwing, play.currentBowlerType == "fast", CONTROLLER.isSpecialDelivery && CONTROLLER.isReverseSwing,
            IsDayOf(CONTROLLER.GAMECHANGERS.SwingingTime)),
    };

    public void BatsmanWaiting()
    {
        if (Clock.Now > currentBallStartTime + batsmanWaitSeconds)
        {
            batting.SetStrikerPreIdle();
            play.wicketKeeperAnimation.crossFadeCatch($"GetReady{(play.IsSpinner ? "_Spin" : "0")}{Dice.ForShow.UpTo(1, 8)}", .1f);
            play.OnStrikerReady();
        }
    }

    public void BowlerWaiting()
    {
        if (play.GameModelScript.Pause.isGamePaused || Clock.Now <= currentBallStartTime + bowlerWaitSeconds)
        {
            return;
        }
        play.fielderScript[10].UpdateExtraAnimationId(RunUpClip());
        if (!play.PersonFields)
        {
            // A person picks his spot meanwhile.
            play.fielderScript[10].SetOff();
        }
        bowlerRunupStatus = 0;
        userBowlerCanMoveBowlingSpot = true;
        FindNewBowlingSpot();
        footwork.EnableMovement(true);
        play.OnRunUp();
    }

    /// <summary>
    /// The run-up of the bowler's own kind, also while the controls already ask for another one. A left-armer's has the number after
    /// that of a right-armer.
    /// </summary>
    private int RunUpClip() => (Sides.CurrentBowler.bowlType ?? CONTROLLER.BowlerType) switch
    {
        0 => 11,
        1 => 13,
        2 => 17,
        _ => 15,
    } + (play.currentBowlerHand == "left" ? 1 : 0);

    public void RunUp()
    {
        BowlerUpdateLoop();
        groundCues.HearTheRunUp();
        checkForLineNoBall();
        UserChangingBowlingSpot();
    }

    /// <summary>The marks of the bowler's clip lead through the run-up.</summary>
    public void BowlerUpdateLoop()
    {
        var bowler = play.fielderScript[10];
        switch (bowlerRunupStatus)
        {
            case 0 when bowler.CanZoomCameraToPitch():
                play.PlaceFielders();
                break;
            case 1 when play.IsSpotSettled:
                FreezeTheBowlingSpot();
                break;
            case 2 when bowler.CanReleaseTheBall():
                ReleaseTheBall();
                bowler.ResetFielderActionVariables();
                break;
            case 3 when bowler.CanBowlerDoFielding():
                bowlerAtStumps.OnFollowedThrough();
                break;
            default: return;
        }
        bowlerRunupStatus++;
    }

    private void ReleaseTheBall()
    {
        FindBowlingParameters(play.ChooseDelivery());
        play.Ball.Launch(delivery!.Flight, BallStatus.Bowling, play.ballOriginGO.Position, bounces: 0);
        ballReleasedTime = Clock.Now;
        if (!play.IsSpinner && !BowlerPlace.IsOver(play.bowlerSide, play.currentBowlerHand))
        {
            play.fielder10Transform.TurnTo(new Vector3(0, play.bowlerSide == "left" ? -DegreesOffThePitch : DegreesOffThePitch, 0), TurningSeconds);
        }
        ParticleRendererManager.RenderParticle(ParticleTriggerTypes.BallTrail, play.ballTransform.Position);
        play.ForgetSix();
        contact.ActivateColliders(true);
        if (play.overStepBall)
        {
            play.mainUmpireAnimation.play("NoBall");
        }
        groundCues.CueRelease();
        batting.SeeTheBall(isSlowerBall);
        computerBatting.GetComputerBattingKeyInput(turn.Spin);
        // A player who could leave the match now would face the same ball again.
        play.GameModelScript.ScoreBoardScript.HidePause(true);
        play.OnRelease();
    }

    /// <summary>The strip no longer tells how far the last six went.</summary>
    public void ForgetSix() => CONTROLLER.SixDistance = 0;

    /// <summary>The ball that the bowler lets go.</summary>
    public ChosenDelivery ChooseDelivery() => DeliveryFrom(BowlingHand.Position, play.bowlingSpotTransform.Position);

    private ChosenDelivery DeliveryFrom(Vector3 hand, Vector3 spot)
    {
        var (type, pace) = (play.currentBowlerType, CONTROLLER.BowlingSpeed);
        var speed = DeliveryFlight.Pace(type, pace, isSlowerBall || IsSpecialDelivery && CONTROLLER.isSlowBall);
        var bounce = ballInPlay.pitchFactor * (type == "spin"
            ? PitchBounce.OfSpecialSpin(
                PitchBounce.Usual(type), IsSpecialDelivery && CONTROLLER.isTopSpin, IsSpecialDelivery && CONTROLLER.isFlipper)
            : PitchBounce.OfPaceBall(
                PitchBounce.Usual(type), pace, DeliveryFlight.ShortnessOf(spot), IsDayOf(CONTROLLER.GAMECHANGERS.BouncyBounty)));
        return new(hand with { Z = -FieldOfPlay.creaseEdge }, spot, speed, turn, bounce, bowlerHeelPosForNoBall);
    }

    private void FindBowlingParameters(ChosenDelivery chosen)
    {
        var (hand, spot) = (chosen.Hand, chosen.Spot);
        (play.ballOriginGO.Position, play.bowlingSpotTransform.Position) = (hand, spot);
        (turn, bounceKept) = (chosen.Turn, chosen.Bounce);
        (bowlerHeelPosForNoBall, play.overStepBall) = (chosen.OverStep, chosen.OverStep > 0);
        delivery = chosen.Flight;
        ballInPlay.OnBowled(delivery, turn, bounceKept);
        (play.Trace.currentBallOriginPos, play.Trace.BSpotPos, play.Trace.BSwing) = (hand with { Y = .1f }, spot with { Y = .1f }, turn.Swing);
        (play.ballSpotAtCreaseLine.Position, play.ballSpotAtStump.Position) = (delivery.AtCrease, delivery.AtStumps);
        (ballSpotHeight, ballHeightAtStump) = (delivery.HeightAtCrease, delivery.HeightAtStumps);
    }

    public void OnLeave() => noOfShotsLeft++;

    public void ForgetOver() => noOfShotsLeft = 0;

    public void ResetDelivery()
    {
        play.HideBowlingSpot();
        play.ballTransform.On = true;
        (play.ballTransform.Angles, play.ballSkin.LocalAngles) = (default, default);
        (delivery, turn) = (null, default);
        (bowlerRunupStatus, bowlerHeelPosForNoBall) = (-1, 0);
        isSlowerBall = isNoBallSet = userBowlerCanMoveBowlingSpot = userBowlingSpotSelected = bowlerIsWaiting = false;
    }

    /// <summary>Nothing sets the game changer of a day, so no match has one.</summary>
    public static bool IsDayOf(int gameChanger) => CONTROLLER.nGameChangersType == gameChanger;

    /// <summary>Between two overs the next bowler has it, in the hand with which he shines it.</summary>
    public void GiveBallToBowler() => PutBallInto(play.FielderBallReleasePointGOTransform[10]);

    /// <summary>Into the bowler's hand.</summary>
    public void ResetBall()
    {
        play.Ball.Bend(play.Ball.Flight with { Speed = UsualSpeed, Phase = BallArc.Top, Height = UsualHeight });
        PutBallInto(BowlingHand);
    }

    private void PutBallInto(SceneObject hand)
    {
        play.Ball.Reset(hand);
        play.seenBall.Forget();
    }
}
