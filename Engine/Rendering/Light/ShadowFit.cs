using System.Numerics;

namespace Engine;

/// <summary>
/// Lays the shadow map over the figures that the camera sees, small enough for sharp edges near it. Size and place change
/// in firm steps, or the edges of all shadows would crawl.
/// </summary>
internal static class ShadowFit
{
    private const float Step = 1.3f;
    private const float Depth = 70;
    private const float Margin = 1.6f;

    /// <summary>How the sun sees them; null where nobody throws a shadow.</summary>
    public static Lens? Find(Painter painter)
    {
        var nearest = float.MaxValue;
        foreach (var visual in painter.Shown)
        {
            if (visual.ShadowFrom is { } place)
            {
                nearest = MathF.Min(nearest, Vector3.Distance(place, painter.Lens.Eye));
            }
        }
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        var ahead = -painter.Lights[0].Towards;
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, ahead));
        var placing =
            new Matrix4x4(right.X, right.Y, right.Z, 0, 0, 0, 0, 0, ahead.X, ahead.Y, ahead.Z, 0, 0, 0, 0, 1) { Y = new(Vector3.Cross(ahead, right), 0) };
        var toSun = Matrix4x4.Transpose(placing);
        foreach (var visual in painter.Shown)
        {
            if (visual.ShadowFrom is { } place && Vector3.Distance(place, painter.Lens.Eye) < MathF.Min(nearest * 2.5f + 2, painter.Quality.ShadowDistance))
            {
                var seen = Vector3.Transform(place, toSun);
                (low, high) = (Vector3.Min(low, seen), Vector3.Max(high, seen));
            }
        }
        if (low.X > high.X)
        {
            return null;
        }
        var reach = MathF.Max(high.X - low.X, high.Y - low.Y) / 2 + Margin;
        var half = MathF.Pow(Step, MathF.Ceiling(MathF.Log(reach, Step)));
        var texel = half * 2 / painter.Quality.ShadowSize;
        var middle = (low + high) / 2;
        middle = new Vector3(MathF.Round(middle.X / texel) * texel, MathF.Round(middle.Y / texel) * texel, middle.Z - Depth);
        placing.Translation = Vector3.Transform(middle, placing);
        return Lens.Parallel(placing, half, Depth);
    }
}
