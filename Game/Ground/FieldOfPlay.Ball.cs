namespace Game;

/// <summary>What everybody reads of the ball in play.</summary>
public abstract partial class FieldOfPlay
{
    public LiveBall Ball { get; } = new(At("Ball"));

    /// <summary>The ball as it is seen, which may be beside where play has it.</summary>
    public SeenBall seenBall => field ??= new(Ball, At("Ball/Seen"), At("Batsman/Bat/Middle"), At("Batsman/Bat/Toe"));

    public string ballStatus => Ball.Status;

    public float ballAngle => Ball.Flight.Angle;

    public float horizontalSpeed => Ball.Flight.Speed;

    public float ballProjectileAngle => Ball.Flight.Phase;

    public float ballProjectileHeight => Ball.Flight.Height;

    public float ballProjectileAnglePerSecond => Ball.Flight.PhaseRate;

    public int ballNoOfBounce => Ball.Bounces;

    public bool pauseTheBall => Ball.IsHeld;

    /// <summary>How this ball was scored; null while it is played.</summary>
    public abstract BallReport? report { get; }

    /// <summary>The ball's way, for the charts.</summary>
    public BallTrace Trace { get; } = new();

    /// <summary>This ball as it is recorded while it is played.</summary>
    public BallTape Tape => field ??= new(
    [
        ballTransform, ballSeen, ballSkin, batsmanTransform, runnerTransform, wicketKeeperTransform, mainUmpireTransform, sideUmpireTransform,
        stump1, stump2, .. fielderTransform.Skip(1),
    ]);

    /// <summary>It was hit or is thrown, and nobody has caught it.</summary>
    public bool IsBallLive => ballStatus is BallStatus.Hit or BallStatus.Throw && ballResult != "wicket";
}
