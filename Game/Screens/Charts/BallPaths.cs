namespace Game;

/// <summary>The ways of balls that are drawn again between two overs, point by point, from what was kept of each.</summary>
public static class BallPaths
{
    /// <summary>Lines lie this high on the grass.</summary>
    public const float Ground = .1f;

    private const float PastStumps = 11;

    private static readonly Vector3 bat = new(0, Ground, 8.75f);

    /// <summary>A shot: an arc to each bounce, then along the grass to where it ended.</summary>
    /// <param name="ball">Its place in the innings.</param>
    public static Vector3[] OfShot(int ball)
    {
        (Vector3 Place, float Height)[] bounces =
        [
            (CONTROLLER.Wagon_FirstPitchPoint[ball], CONTROLLER.Wagon_FirstPitchHeight[ball]),
            (CONTROLLER.Wagon_SecondPitchPoint[ball], CONTROLLER.Wagon_SecondPitchHeight[ball]),
            (CONTROLLER.Wagon_ThirdPitchPoint[ball], CONTROLLER.Wagon_ThirdPitchHeight[ball]),
        ];
        return Shot(CONTROLLER.Wagon_FinalPitchPoint[ball], bounces.AsSpan(0, Math.Min(CONTROLLER.Wagon_NoOfBounce[ball], bounces.Length)));
    }

    /// <param name="bounces">Each with the height of the arc before it.</param>
    public static Vector3[] Shot(Vector3 end, params ReadOnlySpan<(Vector3 Place, float Height)> bounces)
    {
        List<Vector3> points = [bat];
        foreach (var (place, height) in bounces)
        {
            var (from, to) = (points[^1], place with { Y = Ground });
            var pieces = Math.Max(8, (int)(Vector3.Distance(from, to) / 2));
            for (var piece = 1; piece <= pieces; piece++)
            {
                var part = (float)piece / pieces;
                points.Add(Vector3.Lerp(from, to, part) + Vector3.UnitY * (height * MathF.Sin(part * MathF.PI)));
            }
        }
        points.Add(end with { Y = Ground });
        return [.. points];
    }

    /// <summary>A delivery: it falls to the pitch, swings on its way, and rises past the stumps.</summary>
    /// <param name="ball">Its place in the over.</param>
    public static Vector3[] OfDelivery(int ball)
    {
        const int before = 50, after = 25;
        var (hand, pitch) = (CONTROLLER.BS_BallOrigin[ball], CONTROLLER.BS_PitchPoint[ball]);
        var length = Vector3.Distance(hand, pitch);
        var points = new List<Vector3>();
        for (var piece = 0; piece <= before; piece++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.PI / 2 * (1 + (float)piece / before));
            var swing = 2 * sine * cosine * CONTROLLER.BS_swingAdded[ball] / 4;
            points.Add(Vector3.Lerp(hand, pitch, (float)piece / before) with { Y = Ground + sine * CONTROLLER.BS_InitialHeight[ball] } + Vector3.UnitX * swing);
        }
        var way = Heading(CONTROLLER.BS_FirstPitchAngle[ball]) * length / after;
        var turned = MathF.PI / 2 * DeliveryFlight.RateChangeOf(pitch);
        for (var piece = 1; piece <= after && points[^1].Z <= PastStumps; piece++)
        {
            var rise = CONTROLLER.BS_FirstPitchHeight[ball] * MathF.Sin(turned * piece / after);
            points.Add((pitch + way * piece) with { Y = Math.Max(Ground, BallArc.BallRadius + rise) });
        }
        return [.. points];
    }

    private static Vector3 Heading(float angle)
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(angle));
        return new Vector3(cosine, 0, sine);
    }
}
