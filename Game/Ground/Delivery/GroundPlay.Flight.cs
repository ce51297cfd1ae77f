namespace Game;

/// <summary>The ball on its way, before and after the bat.</summary>
public abstract partial class GroundPlay
{
    private void BowlingBallMovement()
    {
        canActivateBowler |= fielderScript[10].CanBowlerDoFielding();
        BallMovement();
    }

    private void BattingBallMovement()
    {
    }

    private void ThrowingBallMovement()
    {
    }

    private void ScanForBoundaryOrSix()
    {
    }

    private void BallMovement()
    {
        ballProjectileAngle += ballProjectileAnglePerSecond * Clock.Delta;
        var (sine, cosine) = MathF.SinCos(ballAngle * DEG2RAD);
        var place = ballTransform.Position + new Vector3(cosine, 0, sine) * horizontalSpeed * Clock.Delta;
        var height = -ballProjectileHeight * MathF.Sin(ballProjectileAngle * DEG2RAD);
        ballTransform.Position = place with { Y = BallRadius + height };
    }
}
