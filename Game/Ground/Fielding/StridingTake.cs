namespace Game;

/// <summary>A fielder picks the ball up beside his foot in full stride, as he runs out after it or across its way.</summary>
public static class StridingTake
{
    /// <summary>Seconds until his hand is at the ball, and how far ahead of him that is then.</summary>
    private const float Seconds = .5f, Reach = 2.9f;

    /// <summary>How much farther ahead or nearer the ball may be, and how much sooner or later it may come.</summary>
    private const float Stretch = .15f, Patience = .2f;

    /// <summary>Metres a second: slower than this he does not stride, and for a faster ball he throws himself.</summary>
    public const float SlowestStride = 4, FastestBall = 16;

    /// <summary>The ball comes to the place where he means to meet it as he does.</summary>
    public static bool MeetsIt(ChaseView view) =>
        view is { Ball: { Speed: > 4 and <= FastestBall, Bounces: > 3 }, FromBehind: true, BehindKeeper: false, Company: >= 3 }
        && Math.Abs(view.ToPoint - Reach) < Stretch && Math.Abs(view.BallTime - Seconds) < Patience;

    /// <summary>As fast as he has to run to stoop at the right moment; nothing where he has time to wait for the ball.</summary>
    public static float? PaceToMeetIt(float toPoint, float secondsToPoint, float fastest)
    {
        var pace = toPoint > Reach && secondsToPoint > Seconds ? (toPoint - Reach) / (secondsToPoint - Seconds) : fastest;
        return pace < SlowestStride ? null : Math.Min(pace, fastest);
    }

    /// <summary>Where he has it if he stoops now for a ball that rolls before him; nothing while it is too far ahead, or too near.</summary>
    /// <param name="bearing">Where the ball rolls.</param>
    /// <param name="ahead">Where he runs.</param>
    public static Vector3? CatchesUp(Vector3 ball, float bearing, float speed, Vector3 fielder, Vector3 ahead)
    {
        var place = ball with { Y = 0 } + GroundPlan.Direction(bearing) * speed * Seconds;
        var way = place - fielder;
        return Math.Abs(way.Length() - Reach) < Stretch && Vector3.Dot(Vector3.Normalize(way), ahead) > .95f ? place : null;
    }
}
