namespace Game;

/// <summary>A ball in the air leaves a trail, or it would be lost in front of a crowd, and a ring shows where a high one comes down.</summary>
public abstract partial class GroundPlay
{
    private const float SpeedForASecond = 150, ShortestTrail = .05f, FastestBall = 80;

    /// <summary>The same for a ball that was struck high.</summary>
    private const float HighSpeedForASecond = 45;

    /// <summary>The breadth of the trail in replays, where it is long and seen from near.</summary>
    private const float Fine = .4f;

    private static readonly Vector4 faint = new(1, 1, 1, .35f), bright = new(1, 1, 1, .9f);

    private readonly Trail ballTrail = At("Ball/Seen/BallSkin").Get<Trail>()!;
    private readonly SceneObject landingRing = At("BallCatchingSpot/LandingRing");
    private Vector3 ballBefore;

    /// <summary>The faster the ball, the longer the trail; none in a hand, and none where the ball is put elsewhere.</summary>
    private void UpdateBallTrail()
    {
        if (Clock.Delta == 0)
        {
            return;
        }
        var ball = ballTransform.Position;
        var speed = Vector3.Distance(ball, ballBefore) / Clock.Delta;
        var flies = replayModeValue ? replaySeconds > recordedRelease && (savedSummary != "catch" || replaySeconds < recordedOutcome) : Ball.Hand is null;
        BallLook.Show(ballSkin, isInHand: !flies);
        if (!flies)
        {
            ParticleRendererManager.StopRendering(ParticleTriggerTypes.Chosen);
        }
        landingRing.On = !replayModeValue && action == GroundAction.AfterContact && ballHitTheBall && IsStruckHigh && ballNoOfBounce == 0 && !IsLeaving;
        var seconds = flies && speed < FastestBall ? speed / (landingRing.On || IsLeaving ? HighSpeedForASecond : SpeedForASecond) : 0;
        ballTrail.Seconds = seconds < ShortestTrail ? 0 : replayModeValue && replayView == ReplayView.HighBall ? replaySeconds - recordedContact : seconds;
        ballTrail.Breadth = replayModeValue ? Fine : 1;
        ballBefore = ball;
    }
}
