namespace Game;

/// <summary>A fielder picks the ball up beside his foot in full stride, as he runs out after it or across its way.</summary>
public static class StridingTake
{
    // From when he stoops until his hand is at the ball, and by how much the ball may be early or late.
    private const float SecondsToBall = .5f;
    private const float SecondsOfPatience = .2f;

    // The same in metres.
    private const float MetresToBall = 2.9f;
    private const float MetresOfStretch = .15f;

    // Metres a second: slower than this he does not stride, and for a faster ball he throws himself.
    public const float SlowestStride = 4;
    public const float FastestBall = 16;

    /// <summary>The ball comes to the place where he means to meet it as he does.</summary>
    public static bool MeetsIt(ChaseView view) =>
        view is { Ball: { Speed: > 4 and <= FastestBall, Bounces: > 3 }, FromBehind: true, BehindKeeper: false, Company: >= 3 }
        && Math.Abs(view.ToPoint - MetresToBall) < MetresOfStretch && Math.Abs(view.BallTime - SecondsToBall) < SecondsOfPatience;

    /// <summary>As fast as he has to run to stoop at the right moment; nothing where he has time to wait for the ball.</summary>
    public static float? PaceToMeetIt(float toPoint, float secondsToPoint, float fastest)
    {
        var pace = toPoint > MetresToBall && secondsToPoint > SecondsToBall ? (toPoint - MetresToBall) / (secondsToPoint - SecondsToBall) : fastest;
        return pace < SlowestStride ? null : Math.Min(pace, fastest);
    }

    /// <summary>Where he has it if he stoops now for a ball that rolls before him; nothing while it is too far ahead, or too near.</summary>
    /// <param name="bearing">Where the ball rolls.</param>
    /// <param name="ahead">Where he runs.</param>
    public static Vector3? CatchesUp(Vector3 ball, float bearing, float speed, Vector3 fielder, Vector3 ahead)
    {
        var place = ball with { Y = 0 } + GroundPlan.Direction(bearing) * speed * SecondsToBall;
        var way = place - fielder;
        return Math.Abs(way.Length() - MetresToBall) < MetresOfStretch && Vector3.Dot(Vector3.Normalize(way), ahead) > .95f ? place : null;
    }
}
