namespace Game;

/// <summary>The ball after the bat, in the field and in throws.</summary>
public abstract partial class GroundPlay
{
    /// <summary>A ball that comes to the last metres before the rope still reaches it.</summary>
    private const float CreepingSpeed = 2, CreepingWay = 4;

    private const float SlowestBall = .4f;

    /// <summary>By this landing a ball rolls.</summary>
    private const int RollsAfter = 4;

    /// <summary>Metres from where the ball was hit to its next landing.</summary>
    public float nextPitchDistance;

    public bool canApplyFriction, applyBallFriction;
    public float ball2GroundMidDistance;

    /// <summary>6 until a hit lands inside the rope.</summary>
    public int canBe4or6 = 6;

    private readonly SceneObject groundCenterPointTransform = At("GroundCenterPoint");

    /// <summary>Metres a second that a rolling ball loses in each second.</summary>
    public float outFieldFriction = 4;

    /// <summary>So high nobody reaches the ball.</summary>
    private const float AboveHeads = 3;

    private bool ballBoundaryReflection;

    /// <summary>Each hop is over so much faster than the one before.</summary>
    private float HopsShorten => topEdgeCatch ? 2 : 1.7f;

    private bool IsStruckHigh => ballStatus != BallStatus.Throw && ballTransform.Position.Y > AboveHeads;

    /// <summary>It comes down in the stands, and nobody can get to it.</summary>
    private bool IsLeaving => IsStruckHigh && GroundPlan.FromCentre(ballCatchingSpotTransform.Position) > Boundary.Rope;

    /// <summary>Marks where a hit will land first.</summary>
    private void FixBallCatchingSpot() =>
        ballCatchingSpotTransform.Position =
            (ballTimingOriginTransform.Position + GroundPlan.Direction(ballAngle) * ballTimingFirstBounceDistance) with { Y = 0 };

    private void BattingBallMovement()
    {
        if (pauseTheBall || ballStatus is BallStatus.Throw or BallStatus.KeepersThrow or BallStatus.OffTheStumps)
        {
            return;
        }
        BallMovement();
        if (Ball.Lands)
        {
            LandInTheField();
            OnLanded();
        }
        RollOn();
        if (!ballOnboundaryLine)
        {
            Trace.FinalPoint = ballTransform.Position with { Y = .1f };
        }
    }

    /// <summary>A ball that was hit or missed has come down in the field, or behind the rope.</summary>
    protected virtual void OnLanded()
    {
    }

    private void LandInTheField()
    {
        var ball = ballTransform.Position;
        if (ballNoOfBounce == 0 && GroundDistance(ball, groundCenterPointTransform.Position) < groundRadius)
        {
            canBe4or6 = 4;
        }
        Trace.AddBounce(ball with { Y = .1f }, ballProjectileHeight, ballAngle);
        Ball.Bounce(edgeCatch ? Ball.Flight : OffTheGrass());
        if (!edgeCatch && !applyBallFriction)
        {
            nextPitchDistance += BallArc.Length(horizontalSpeed, ballProjectileAnglePerSecond);
            ReassignFielderChasePoint();
        }
    }

    private BallFlight OffTheGrass()
    {
        var (quicker, speedKept) = applyBallFriction ? (2, .4f) : (HopsShorten, .95f);
        return Ball.Flight with
        {
            PhaseRate = Ball.Flight.PhaseRate * quicker,
            Speed = Ball.Flight.Speed * speedKept,
            Height = FieldBounce.Height(Ball.Flight.Height, ballBoundaryReflection),
        };
    }

    private void RollOn()
    {
        if (ballNoOfBounce > RollsAfter)
        {
            var speed = horizontalSpeed - (canApplyFriction ? outFieldFriction * Clock.Delta : 0);
            var creeps = ball2GroundMidDistance > groundRadius - CreepingWay && !ballOnboundaryLine;
            Ball.Bend(Ball.Flight with { PhaseRate = 0, Speed = creeps ? Math.Max(speed, CreepingSpeed) : speed });
            ReassignFielderChasePoint();
        }
        if (horizontalSpeed < SlowestBall)
        {
            Ball.Bend(Ball.Flight with { Speed = 0 });
        }
    }

    private void ThrowingBallMovement()
    {
        if (pauseTheBall || ballStatus is not (BallStatus.Throw or BallStatus.KeepersThrow or BallStatus.OffTheStumps))
        {
            return;
        }
        if (ballStatus == BallStatus.OffTheStumps)
        {
            Ball.Bend(Ball.Flight with { Speed = Math.Max(0, horizontalSpeed - 5 * Clock.Delta) });
        }
        BallMovement();
        if (Ball.Lands)
        {
            LandInAThrow();
        }
        if (ballStatus == BallStatus.Throw && isDirectHitMissed)
        {
            RollOn();
        }
    }

    private void LandInAThrow()
    {
        var (flight, speed) = (Ball.Flight with { Phase = BallArc.Leaving }, horizontalSpeed);
        switch (ballStatus)
        {
            case BallStatus.KeepersThrow:
                Ball.Bend(flight with { Speed = speed * .3f, PhaseRate = speed * .3f * 450, Height = flight.Height * .25f });
                break;
            case BallStatus.Throw when isDirectHitMissed:
                Ball.Bounce(flight with
                {
                    Speed = speed * (applyBallFriction ? .4f : .95f),
                    PhaseRate = flight.PhaseRate * (ballNoOfBounce == 0 ? 2.3f : 1.1f),
                    Height = flight.Height * (ballBoundaryReflection ? .125f : .25f),
                });
                break;
            case BallStatus.Throw:
                Ball.Bend(flight with
                {
                    Speed = speed * .8f,
                    PhaseRate = BallArc.RateFromTop(speed * .8f, throwingFirstBounceDistance),
                    Height = .75f,
                });
                break;
            default:
                Ball.Bend(flight);
                break;
        }
    }

    private void ResetHitBall()
    {
        nextPitchDistance = 0;
        canApplyFriction = true;
        applyBallFriction = false;
        canBe4or6 = 6;
    }
}
