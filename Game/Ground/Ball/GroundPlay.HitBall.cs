namespace Game;

/// <summary>The ball after the bat, in the field and in throws.</summary>
public abstract partial class GroundPlay
{
    /// <summary>A ball that comes to the last metres before the rope still reaches it.</summary>
    private const float CreepingSpeed = 2, CreepingWay = 4;

    /// <summary>By this landing a ball rolls.</summary>
    private const int RollsAfter = 4;

    /// <summary>Metres a second that a rolling ball loses in each second.</summary>
    public float outFieldFriction = 4;

    private bool ballBoundaryReflection;

    /// <summary>Marks where a hit will land first.</summary>
    private void FixBallCatchingSpot() =>
        ballCatchingSpotTransform.Position =
            (ballTimingOriginTransform.Position + Heading(ballAngle) * ballTimingFirstBounceDistance) with { Y = 0 };

    private void BattingBallMovement()
    {
        if (pauseTheBall || ballStatus is "throw" or "WKThrow" or "AfterHitStumps")
        {
            return;
        }
        BallMovement();
        if (ballProjectileAngle >= BallArc.Landing)
        {
            LandInTheField();
        }
        RollOn();
        if (!ballOnboundaryLine)
        {
            Trace.FinalPoint = ballTransform.Position with { Y = .1f };
        }
    }

    private void LandInTheField()
    {
        var ball = ballTransform.Position;
        ballProjectileAngle = BallArc.Leaving;
        ballNoOfBounce++;
        if (ballNoOfBounce == 1 && GroundDistance(ball, groundCenterPointTransform.Position) < groundRadius)
        {
            canBe4or6 = 4;
        }
        Trace.AddBounce(ball with { Y = .1f }, ballProjectileHeight, ballAngle);
        if (edgeCatch)
        {
            return;
        }
        if (applyBallFriction)
        {
            ballProjectileAnglePerSecond *= 2;
            horizontalSpeed *= .4f;
        }
        else
        {
            ballProjectileAnglePerSecond *= ballProjectileAnglePerSecondFactor;
            horizontalSpeed *= .95f;
            nextPitchDistance += BallArc.Length(horizontalSpeed, ballProjectileAnglePerSecond);
            ReassignFielderChasePoint();
        }
        ballProjectileHeight = FieldBounce.Height(ballProjectileHeight, ballBoundaryReflection);
    }

    private void RollOn()
    {
        if (ballNoOfBounce > RollsAfter)
        {
            ballProjectileAnglePerSecond = 0;
            if (canApplyFriction)
            {
                horizontalSpeed -= outFieldFriction * Clock.Delta;
            }
            if (horizontalSpeed < CreepingSpeed && ball2GroundMidDistance > groundRadius - CreepingWay && !ballOnboundaryLine)
            {
                horizontalSpeed = CreepingSpeed;
            }
            ReassignFielderChasePoint();
        }
        if (horizontalSpeed < .4f)
        {
            horizontalSpeed = 0;
        }
    }

    private void ThrowingBallMovement()
    {
        if (pauseTheBall || ballStatus is not ("throw" or "WKThrow" or "AfterHitStumps"))
        {
            return;
        }
        if (ballStatus == "AfterHitStumps")
        {
            horizontalSpeed = Math.Max(0, horizontalSpeed - 5 * Clock.Delta);
        }
        BallMovement();
        if (ballProjectileAngle >= BallArc.Landing)
        {
            LandInAThrow();
        }
        if (ballStatus == "throw" && isDirectHitMissed)
        {
            RollOn();
        }
    }

    private void LandInAThrow()
    {
        ballProjectileAngle = BallArc.Leaving;
        switch (ballStatus)
        {
            case "WKThrow":
                horizontalSpeed *= .3f;
                ballProjectileAnglePerSecond = horizontalSpeed * 450;
                ballProjectileHeight *= .25f;
                break;
            case "throw" when isDirectHitMissed:
                ballNoOfBounce++;
                horizontalSpeed *= applyBallFriction ? .4f : .95f;
                ballProjectileAnglePerSecond *= ballNoOfBounce == 1 ? 2.3f : 1.1f;
                ballProjectileHeight *= ballBoundaryReflection ? .125f : .25f;
                break;
            case "throw":
                horizontalSpeed *= .8f;
                ballProjectileAnglePerSecond = BallArc.RateFromTop(horizontalSpeed, throwingFirstBounceDistance);
                ballProjectileHeight = .75f;
                break;
        }
    }
}
