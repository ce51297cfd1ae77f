using System.Numerics;

namespace Engine;

/// <summary>
/// The shadows of all figures on level ground, seen from above: one light in each colour of a picture. Its two sides are
/// fitted apart, so that a low camera down a pitch gets fine shadows across it.
/// </summary>
internal sealed class GroundShadows(IGfx gfx)
{
    private const int Size = 1024;

    /// <summary>Sizes change in firm steps, or the edges of all shadows would crawl.</summary>
    private const float Step = 1.25f;

    private readonly Target target = new(Size, Size, depthOnly: false);

    /// <summary>Middle of the picture (x and z) and how much of it a metre fills.</summary>
    public Vector4 Region { get; private set; }

    public int Texture => target.On(gfx);

    public void Draw(Painter painter, List<Visual> shown)
    {
        var lights = painter.Lights;
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var visual in shown)
        {
            if (visual.ShadowFrom is { } place)
            {
                foreach (var light in lights)
                {
                    if (!light.ThrowsShadows)
                    {
                        continue;
                    }
                    var end = place - light.Towards * (2 / MathF.Max(.2f, light.Towards.Y));
                    (low, high) = (Vector2.Min(low, new(end.X, end.Z)), Vector2.Max(high, new(end.X, end.Z)));
                }
                (low, high) = (Vector2.Min(low, new(place.X, place.Z)), Vector2.Max(high, new(place.X, place.Z)));
            }
        }
        gfx.Begin(target.On(gfx), Size, Size);
        gfx.Clear(default);
        if (low.X > high.X)
        {
            return;
        }
        var size = new Vector2(Fit(high.X - low.X), Fit(high.Y - low.Y));
        var texel = size / Size;
        var middle = (low + high) / 2 / texel;
        middle = new Vector2(MathF.Round(middle.X), MathF.Round(middle.Y)) * texel;
        Region = new Vector4(middle, 1 / size.X, 1 / size.Y);
        gfx.SetState(Blending.Add, testsDepth: false, writesDepth: false);
        var lens = painter.Lens;
        for (var number = 0; number < lights.Length; number++)
        {
            if (!lights[number].ThrowsShadows)
            {
                continue;
            }
            painter.ShadowOf = number;
            painter.Look(lens.With(Flatten(lights[number].Towards, middle, size)));
            foreach (var visual in shown)
            {
                visual.DrawShadow(painter);
            }
        }
        painter.Look(lens);
    }

    private static float Fit(float length) => MathF.Pow(Step, MathF.Ceiling(MathF.Log(length + 2.5f, Step)));

    /// <summary>Pushes everything along the light's rays on to the ground and looks at it from above.</summary>
    private static Matrix4x4 Flatten(Vector3 towards, Vector2 middle, Vector2 size)
    {
        var (across, along) = (towards.X / towards.Y, towards.Z / towards.Y);
        return new Matrix4x4(
            2 / size.X, 0, 0, 0,
            -2 * across / size.X, -2 * along / size.Y, 0, 0,
            0, 2 / size.Y, 0, 0,
            -2 * middle.X / size.X, -2 * middle.Y / size.Y, 0, 1);
    }
}
