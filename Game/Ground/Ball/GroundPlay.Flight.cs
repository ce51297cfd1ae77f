namespace Game;

/// <summary>The ball on its way to the batsman.</summary>
public abstract partial class GroundPlay
{
    private const float FirstContactZ = 2.5f;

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
        if (ballProjectileAngle >= BallArc.Landing)
        {
            BounceOffThePitch();
        }
    }

    /// <summary>One step of any ball that moves.</summary>
    private void BallMovement()
    {
        var turned = ballProjectileAnglePerSecond * Clock.Delta;
        var way = Heading(ballAngle) * horizontalSpeed * Clock.Delta;
        if (ballStatus != "onPads" && horizontalSpeed > 10)
        {
            way *= BallArc.ShareBeforeLanding(ballProjectileAngle, turned);
        }
        ballProjectileAngle = Math.Min(ballProjectileAngle + turned, BallArc.Landing);
        var height = BallArc.Height(ballProjectileHeight, ballProjectileAngle);
        ballTransform.Position = (ballTransform.Position + way) with { Y = height };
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
        ballTransform.Position -= new Vector3(MathF.Cos(swingPhase * DEG2RAD) * turn.Swing * Clock.Delta, 0, 0);
        swingPhase += 2 * delivery.Rate * Clock.Delta;
    }

    private void BounceOffThePitch()
    {
        ballProjectileAngle = BallArc.Leaving;
        ballNoOfBounce++;
        var isFirst = ballNoOfBounce == 1;
        ballProjectileAnglePerSecond *= isFirst ? delivery!.RateChange : 1.3f;
        ballProjectileHeight *= isFirst ? bounceKept * delivery!.HeightKept : bounceKept;
        bounceKept = PitchBounce.Later;
        if (ballStatus is "onPads" or "bowled")
        {
            ballProjectileAnglePerSecond *= 2;
            ballProjectileHeight *= .3f;
            horizontalSpeed *= .98f;
        }
        if (isFirst)
        {
            Burst(pitchDust, ballTransform.Position);
            Sound?.PlayNoise(FieldNoise.Pitch);
            recordedPitch = Clock.Now - recordingBegan;
            Trace.BAngle1 = ballAngle;
            ballAngle += turn.Spin;
            turn = default;
            (Trace.BAngle2, Trace.BHeight, Trace.BPitch) = (ballAngle, ballProjectileHeight, ballTransform.Position with { Y = .1f });
            ballInline = LbwRule.IsInLine(ballTransform.Position.X, currentBatsmanHand);
            ActivateWicketKeeper();
        }
    }

    private void RollTheBall() =>
        ballSkin.LocalAngles += new Vector3(horizontalSpeed * 80 * Clock.Delta, 0, 0);

    /// <summary>The way over the ground at an angle: 0 is +x, 90 is +z.</summary>
    private static Vector3 Heading(float angle)
    {
        var (sine, cosine) = MathF.SinCos(angle * DEG2RAD);
        return new Vector3(cosine, 0, sine);
    }
}
