namespace Game;

/// <summary>The ball after the bat, in the field and in throws.</summary>
public sealed partial class BallInPlay(FieldOfPlay play, Dressing dressing)
{
    /// <summary>A ball that comes to the last metres before the rope still reaches it, at so many metres a second.</summary>
    private const float MetresBeforeTheRope = 4;
    private const float CreepingSpeed = 2;

    /// <summary>Metres a second: what is slower lies still.</summary>
    private const float SlowestBall = .4f;

    /// <summary>By this landing a ball rolls.</summary>
    public const int RollsAfter = 4;

    /// <summary>Where the ball has come from in the field: where it was hit, or got past keeper or stumps.</summary>
    public readonly SceneObject ballTimingOriginTransform = FieldOfPlay.At("BallTimingOrigin");
    private readonly SceneObject ballTimingFirstBounce = FieldOfPlay.At("BallTimingFirstBounce");

    /// <summary>Metres from there to its first landing, and to its next one.</summary>
    public float ballTimingFirstBounceDistance { get; private set; }
    public float nextPitchDistance { get; private set; }

    /// <summary>Since when it is in the field.</summary>
    public float ballConnectedTiming { get; private set; }

    /// <summary>The way on which the bat sent it, whatever turned or threw it since.</summary>
    public float savedBallAngle;

    /// <summary>The grass slows it.</summary>
    private bool canApplyFriction;

    /// <summary>Pads, stumps or boards have taken the life out of it.</summary>
    public bool applyBallFriction => ballBoundaryReflection || play.ballStatus is BallStatus.OnPads or BallStatus.Bowled;

    public float ball2GroundMidDistance { get; private set; }

    /// <summary>6 until a hit lands inside the rope.</summary>
    public int canBe4or6 = 6;

    private readonly SceneObject groundCenterPointTransform = FieldOfPlay.At("GroundCenterPoint");

    /// <summary>Metres a second that a rolling ball loses in each second.</summary>
    public float outFieldFriction { get; private set; } = 4;

    /// <summary>Metres: so high nobody reaches the ball.</summary>
    private const float HeightAboveHeads = 3;

    private bool ballBoundaryReflection;

    private bool isTopEdge;

    /// <summary>Metres that a throw skids on from where it lands.</summary>
    private float throwingFirstBounceDistance;

    /// <summary>It slows down: who runs for it meets it earlier.</summary>
    public event Action? LosesPace;

    /// <summary>Each hop is over so much faster than the one before.</summary>
    public float HopsShorten => isTopEdge ? 2 : 1.7f;

    public bool IsStruckHigh => play.ballStatus != BallStatus.Throw && play.ballTransform.Position.Y > HeightAboveHeads;

    /// <summary>It comes down in the stands, and nobody can get to it.</summary>
    public bool IsLeaving => IsStruckHigh && GroundPlan.FromCentre(play.ballCatchingSpotTransform.Position) > Boundary.Rope;

    /// <summary>It was hit high, and all the people are behind it.</summary>
    public bool IsHighUp => !play.replayModeValue && play.action == GroundAction.AfterContact && play.ballHitTheBall && IsStruckHigh;

    /// <summary>Until it comes down.</summary>
    public bool IsLofted => IsHighUp || ballOverTheFence || (play.ballStatus == BallStatus.Hit && play.ballNoOfBounce == 0);

    /// <summary>The hit ball as the fielders see it.</summary>
    public HitBall Hit => new()
    {
        Origin = ballTimingOriginTransform.Position,
        Bearing = play.ballAngle,
        Speed = Math.Max(play.horizontalSpeed, .01f),
        ArcHeight = play.ballProjectileHeight,
        PhaseRate = play.ballProjectileAnglePerSecond,
        FirstBounce = ballTimingFirstBounceDistance,
        NextBounce = Math.Max(nextPitchDistance, ballTimingFirstBounceDistance),
        Bounces = play.ballNoOfBounce,
        RateFactor = HopsShorten,
    };

    /// <summary>Off the bat.</summary>
    public void SendOff(BallFlight flight, Vector3 place, bool isTopEdge = false)
    {
        this.isTopEdge = isTopEdge;
        play.Ball.Launch(flight, BallStatus.Hit, place, bounces: 0);
        (savedBallAngle, ballConnectedTiming) = (flight.Angle, Clock.Now);
        ballTimingOriginTransform.Position = place with { Y = 0 };
        ballTimingFirstBounceDistance = nextPitchDistance = flight.Distance;
        ballTimingFirstBounce.Position = ballTimingOriginTransform.Position + GroundPlan.Direction(flight.Angle) * flight.Distance;
        play.Trace.Expect(ballTimingFirstBounce.Position, flight);
        FixBallCatchingSpot();
    }

    /// <summary>Marks where a hit will land first.</summary>
    private void FixBallCatchingSpot() => play.ballCatchingSpotTransform.Position = ballTimingFirstBounce.Position;

    /// <summary>Through his gloves; it is no six any more.</summary>
    public void PassTheKeeper() => (ballConnectedTiming, canBe4or6) = (Clock.Now, 4);

    /// <summary>Neither keeper nor stumps have stopped the ball: to the fielders it comes from here.</summary>
    public void RunOnFromHere()
    {
        ballTimingOriginTransform.Position = play.ballTransform.Position with { Y = 0 };
        ballTimingFirstBounceDistance = nextPitchDistance = play.ballProjectileAnglePerSecond > 0
            ? (BallArc.Landing - play.ballProjectileAngle) / play.ballProjectileAnglePerSecond * play.horizontalSpeed
            : 0;
        canApplyFriction = true;
    }

    /// <param name="skid">Metres on from where it lands.</param>
    public void OnThrown(float skid) => throwingFirstBounceDistance = skid;

    /// <summary>Hands are at it: it comes into them, or past them, as fast as they have reckoned with.</summary>
    public void KeepPace() => canApplyFriction = false;

    /// <summary>The hands have stayed empty.</summary>
    public void LosePace() => canApplyFriction = true;

    public void BattingBallMovement()
    {
        if (play.pauseTheBall || play.ballStatus is BallStatus.Throw or BallStatus.KeepersThrow or BallStatus.OffTheStumps)
        {
            return;
        }
        BallMovement();
        if (play.Ball.Lands)
        {
            LandInTheField();
            play.OnLanded();
        }
        RollOn();
        if (!play.ballOnboundaryLine)
        {
            play.Trace.FinalPoint = play.ballTransform.Position with { Y = .1f };
        }
    }

    private void LandInTheField()
    {
        var ball = play.ballTransform.Position;
        if (play.ballNoOfBounce == 0 && GroundPlan.Distance(ball, groundCenterPointTransform.Position) < FieldOfPlay.groundRadius)
        {
            canBe4or6 = 4;
        }
        play.Trace.AddBounce(ball with { Y = .1f }, play.ballProjectileHeight, play.ballAngle);
        play.Ball.Bounce(play.edgeCatch ? play.Ball.Flight : OffTheGrass());
        if (!play.edgeCatch && !applyBallFriction)
        {
            nextPitchDistance += BallArc.Length(play.horizontalSpeed, play.ballProjectileAnglePerSecond);
            LosesPace?.Invoke();
        }
    }

    private BallFlight OffTheGrass()
    {
        var (quicker, speedKept) = applyBallFriction ? (2, .4f) : (HopsShorten, .95f);
        return play.Ball.Flight with
        {
            PhaseRate = play.Ball.Flight.PhaseRate * quicker,
            Speed = play.Ball.Flight.Speed * speedKept,
            Height = FieldBounce.Height(play.Ball.Flight.Height, ballBoundaryReflection),
        };
    }

    private void RollOn()
    {
        if (play.ballNoOfBounce > RollsAfter)
        {
            var speed = play.horizontalSpeed - (canApplyFriction ? outFieldFriction * Clock.Delta : 0);
            var creeps = ball2GroundMidDistance > FieldOfPlay.groundRadius - MetresBeforeTheRope && !play.ballOnboundaryLine;
            play.Ball.Bend(play.Ball.Flight with { PhaseRate = 0, Speed = creeps ? Math.Max(speed, CreepingSpeed) : speed });
            LosesPace?.Invoke();
        }
        if (play.horizontalSpeed < SlowestBall)
        {
            play.Ball.Bend(play.Ball.Flight with { Speed = 0 });
        }
    }

    public void ThrowingBallMovement()
    {
        if (play.pauseTheBall || play.ballStatus is not (BallStatus.Throw or BallStatus.KeepersThrow or BallStatus.OffTheStumps))
        {
            return;
        }
        if (play.ballStatus == BallStatus.OffTheStumps)
        {
            play.Ball.Bend(play.Ball.Flight with { Speed = Math.Max(0, play.horizontalSpeed - 5 * Clock.Delta) });
        }
        BallMovement();
        if (play.Ball.Lands)
        {
            LandInAThrow();
        }
        if (play.ballStatus == BallStatus.Throw && play.isDirectHitMissed)
        {
            RollOn();
        }
    }

    private void LandInAThrow()
    {
        var (flight, speed) = (play.Ball.Flight with { Phase = BallArc.Leaving }, play.horizontalSpeed);
        switch (play.ballStatus)
        {
            case BallStatus.KeepersThrow:
                play.Ball.Bend(flight with { Speed = speed * .3f, PhaseRate = speed * .3f * 450, Height = flight.Height * .25f });
                break;
            case BallStatus.Throw when play.isDirectHitMissed:
                play.Ball.Bounce(flight with
                {
                    Speed = speed * (applyBallFriction ? .4f : .95f),
                    PhaseRate = flight.PhaseRate * (play.ballNoOfBounce == 1 ? 2.3f : 1.1f),
                    Height = flight.Height * (ballBoundaryReflection ? .125f : .25f),
                });
                break;
            case BallStatus.Throw:
                play.Ball.Bend(flight with
                {
                    Speed = speed * .8f,
                    PhaseRate = BallArc.RateFromTop(speed * .8f, throwingFirstBounceDistance),
                    Height = .75f,
                });
                break;
            default:
                // The stumps have taken the life out of it: from here on it rolls.
                play.Ball.Bend(flight with { PhaseRate = 0 });
                break;
        }
    }

    /// <summary>Weather and pitch stay as they are in an innings.</summary>
    public void NewInnings()
    {
        outFieldFriction = CONTROLLER.weatherCondition switch { "sunny" or "night" => 2, "overcast" => 4, _ => 3 };
        pitchFactor = PitchBounce.OfPitch(CONTROLLER.pitchType);
    }

    public void ResetBallInPlay()
    {
        nextPitchDistance = swingPhase = 0;
        (delivery, turn) = (null, default);
        canApplyFriction = true;
        hideBowlingInterface = ballOverTheFence = ballBoundaryReflection = isTopEdge = false;
        canBe4or6 = 6;
    }
}
