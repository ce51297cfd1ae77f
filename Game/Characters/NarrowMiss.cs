namespace Game;

/// <summary>How far a bat has to be led aside so that a ball passes its blade.</summary>
public static class NarrowMiss
{
    // Metres, from the middle of the blade.
    private const float Beside = .16f; // a ball so far from it is seen to miss
    private const float Farthest = .2f; // arms reach no farther
    private const float AlongTheBlade = .34f;
    private const float BeforeTheBlade = .11f;

    /// <summary>A bat turns on while a ball passes it, so the ball is looked at that often on each step of its way.</summary>
    private const int Looks = 8;

    private static readonly Vector3 middle = new(0, -.52f, -.013f);

    /// <param name="way">Of the ball, step by step, as seen from the bat.</param>
    /// <param name="now">How far the bat is aside by now, towards its +x.</param>
    /// <returns>Metres towards its +x; null where nothing is in the way.</returns>
    public static float? Aside(IReadOnlyList<Vector3> way, float now)
    {
        var (least, most) = (float.MaxValue, float.MinValue);
        for (var look = 0; look <= (way.Count - 1) * Looks; look++)
        {
            var step = Math.Min(look / Looks, way.Count - 2);
            var ball = Vector3.Lerp(way[step], way[step + 1], ((float)look / Looks) - step) - middle;
            if (Math.Abs(ball.Y) < AlongTheBlade && Math.Abs(ball.Z) < BeforeTheBlade)
            {
                (least, most) = (Math.Min(least, ball.X), Math.Max(most, ball.X));
            }
        }
        if (least > most)
        {
            return null;
        }
        var (left, right) = (Math.Min(least - Beside, 0), Math.Max(most + Beside, 0));
        // The bat does not change its mind about the side.
        var goesRight = now == 0 ? right < -left : now > 0;
        return Math.Clamp(now + (goesRight ? right : left), -Farthest, Farthest);
    }
}
