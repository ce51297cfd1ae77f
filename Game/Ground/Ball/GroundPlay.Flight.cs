namespace Game;

/// <summary>The ball on its way to the batsman.</summary>
public abstract partial class GroundPlay
{
    private const float FirstContactZ = 2.5f;

    private readonly SceneObject
        ballRayCastReferenceGOTransform = At("BallRayCastReference"),
        hideBowlingInterfaceSpot = At("HideBowlingInterface");

    /// <summary>The pitch of this innings: 1 gives back the most height.</summary>
    public float pitchFactor = 1;

    /// <summary>The ball pitched in line with the stumps.</summary>
    public bool ballInline;

    /// <summary>Share of its height that the ball keeps at its next landing.</summary>
    private float bounceKept;

    private float swingPhase;
    private bool hideBowlingInterface;

    private void BowlingBallMovement()
    {
        if (pauseTheBall)
        {
            return;
        }
        BallMovement();
        BallSwingMovement();
        UpdateBattingTimingMeter();
        if (ballTransform.Position.Z > FirstContactZ)
        {
            LookForContact();
        }
        if (!hideBowlingInterface && ballTransform.Position.Z > hideBowlingInterfaceSpot.Position.Z)
        {
            hideBowlingInterface = true;
            GameModelScript.ShowBowlingInterface(false);
        }
        if (!wideBallChecked)
        {
            isWideBall();
        }
        if (Ball.Lands)
        {
            BounceOffThePitch();
        }
    }

    /// <summary>One step of any ball that moves.</summary>
    private void BallMovement()
    {
        Ball.Step();
        ballRayCastReferenceGOTransform.Position = ballTransform.Position;
        ballRayCastReferenceGOTransform.Angles = new Vector3(0, 90 - ballAngle, 0);
        RollTheBall();
    }

    /// <summary>Up to the spot the ball bulges to one side and comes back.</summary>
    private void BallSwingMovement()
    {
        if (turn.Swing == 0 || delivery is null)
        {
            return;
        }
        Ball.Swing(-MathF.Cos(swingPhase * DEG2RAD) * turn.Swing * Clock.Delta);
        swingPhase += 2 * delivery.Rate * Clock.Delta;
    }

    private void BounceOffThePitch()
    {
        var (isFirst, before) = (ballNoOfBounce == 0, ballAngle);
        Ball.Bounce(OffThePitch(isFirst));
        bounceKept = PitchBounce.Later;
        if (isFirst)
        {
            Burst(pitchDust, ballTransform.Position);
            ParticleRendererManager.StopRendering(ParticleTriggerTypes.BallTrail);
            Sound?.PlayNoise(FieldNoise.Pitch);
            Tape.NotePitch();
            turn = default;
            (Trace.BAngle1, Trace.BAngle2, Trace.BHeight, Trace.BPitch) = (before, ballAngle, ballProjectileHeight, ballTransform.Position with { Y = .1f });
            // One that drops off the pads has already been judged.
            ballInline = ballStatus == BallStatus.Bowling ? LbwRule.IsInLine(ballTransform.Position.X, currentBatsmanHand) : ballInline;
            ActivateWicketKeeper();
        }
    }

    private BallFlight OffThePitch(bool isFirst)
    {
        var (spin, quicker, kept) = isFirst ? (turn.Spin, delivery!.RateChange, delivery.HeightKept) : (0, 1.3f, 1);
        var next = Ball.Flight;
        next = next with { Angle = next.Angle + spin, PhaseRate = next.PhaseRate * quicker, Height = next.Height * bounceKept * kept };
        return ballStatus is BallStatus.OnPads or BallStatus.Bowled
            ? next with { PhaseRate = next.PhaseRate * 2, Height = next.Height * .3f, Speed = next.Speed * .98f }
            : next;
    }

    private void RollTheBall() =>
        ballSkin.LocalAngles += new Vector3(horizontalSpeed * 80 * Clock.Delta, 0, 0);
}
