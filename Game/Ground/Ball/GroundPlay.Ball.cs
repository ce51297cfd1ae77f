namespace Game;

/// <summary>What everybody reads of the ball in play.</summary>
public abstract partial class GroundPlay
{
    private const float UsualSpeed = 18, UsualHeight = 2.15f;

    public LiveBall Ball { get; } = new(At("Ball"));

    public string ballStatus => Ball.Status;

    public float ballAngle => Ball.Flight.Angle;

    public float horizontalSpeed => Ball.Flight.Speed;

    public float ballProjectileAngle => Ball.Flight.Phase;

    public float ballProjectileHeight => Ball.Flight.Height;

    public float ballProjectileAnglePerSecond => Ball.Flight.PhaseRate;

    public int ballNoOfBounce => Ball.Bounces;

    public bool pauseTheBall => Ball.IsHeld;

    /// <summary>Between two overs, he who is next to bowl has it in the hand with which he shines it.</summary>
    public void GiveBallToBowler() => Ball.Reset(FielderBallReleasePointGOTransform[10]);

    /// <summary>Into the bowler's hand.</summary>
    private void ResetBall()
    {
        Ball.Bend(Ball.Flight with { Speed = UsualSpeed, Phase = BallArc.Top, Height = UsualHeight });
        Ball.Reset(BowlingHand);
        seenBall.Forget();
    }
}
