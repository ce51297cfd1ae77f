namespace Game;

/// <summary>A ball in the air leaves a trail, or it would be lost in front of a crowd, and a ring shows where a high one comes down.</summary>
public abstract partial class GroundPlay
{
    private const float ShortestTrail = .02f, LongestTrail = .2f, TrailFromBehind = .7f, SixTrail = .9f, FastestBall = 80;

    /// <summary>How long the trail is, as a share of the picture's height: from near and from afar it is the same tail behind a dot.</summary>
    private const float Tail = .075f, HighTail = .16f, TailAlongTheView = .5f, TailOfADelivery = 1.6f;

    /// <summary>In a replay of a stroke it is a short broad blur, and begins anew where the ball has met the bat.</summary>
    private const float TailAtTheBat = .3f;

    /// <summary>The breadth of the trail in other replays, where it is long, and of a six before all the people.</summary>
    private const float Fine = .6f, BeforeTheCrowd = 1.7f;

    private static readonly Vector4 faint = new(1, 1, 1, .25f), bright = new(1, 1, 1, .55f);

    /// <summary>The way of a high ball shows in a colour that no shirt there has.</summary>
    private static readonly Vector4 golden = new(1, .62f, .05f, .95f);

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
        BallLook.Show(ballSkin, isInHand: !flies, isBeforeTheCrowd: IsLeaving || IsHighUp || shot == LiveShot.Wicket, replayModeValue, HeightOfThePicture(ball));
        if (!flies)
        {
            ParticleRendererManager.StopRendering(ParticleTriggerTypes.Chosen);
        }
        landingRing.On = IsHighUp && ballNoOfBounce == 0 && !IsLeaving;
        var seconds = flies && speed is > 1 and < FastestBall ? MathF.Min(IsSeenFromBehind ? TrailFromBehind : LongestTrail, HeightOfThePicture(ball) * ShareOfTheTail / speed) : 0;
        ballTrail.Seconds = seconds < ShortestTrail ? 0
            : (IsLeaving && !replayModeValue) || IsHighUp ? MathF.Min(SixTrail, Clock.Now - ballHitWithBatTime)
            : IsStrokeReplayed && recordedContact >= 0 && replaySeconds >= recordedContact ? MathF.Min(seconds, replaySeconds - recordedContact) : seconds;
        ballTrail.Colour = IsLeaving || IsHighUp ? golden : replayModeValue && !IsStrokeReplayed ? faint : bright;
        ballTrail.Breadth = (replayModeValue && !IsStrokeReplayed ? Fine : 1) * (IsLeaving || IsHighUp ? BeforeTheCrowd : 1);
        ballBefore = ball;
    }

    /// <summary>It was hit high, and all the people are behind it.</summary>
    private bool IsHighUp => !replayModeValue && action == GroundAction.AfterContact && ballHitTheBall && IsStruckHigh;

    /// <summary>A ball that comes towards the camera or flies away from it shows little of its tail.</summary>
    private float ShareOfTheTail => IsDelivered ? TailOfADelivery : IsSeenFromBehind ? TailAlongTheView : IsStrokeReplayed ? TailAtTheBat : landingRing.On || IsLeaving ? HighTail : Tail;

    private bool IsStrokeReplayed => replayModeValue && replayView is ReplayView.Delivery or ReplayView.Stroke;

    private bool IsSeenFromBehind => IsDelivered || (shot is LiveShot.Chase or LiveShot.Wicket && !replayModeValue);

    /// <summary>On its way to the bat, which leads straight into the picture.</summary>
    private bool IsDelivered => shot == LiveShot.Pitch && !replayModeValue && !IsBattingView;

    /// <summary>Metres from its top to its bottom where something is.</summary>
    private static float HeightOfThePicture(Vector3 place) =>
        Camera.Current is { } lens ? 2 * MathF.Tan(lens.FieldOfView * MathF.PI / 360) * Vector3.Distance(lens.Owner.Position, place) : 0;
}
