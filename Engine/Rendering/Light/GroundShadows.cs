using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The shadows of all figures on level ground, seen from above: one light in each colour of a picture. Where no fourth light
/// needs it, the last colour tells how high stands what throws the shadow. Its sides are fitted apart and the longer one has
/// more texels, so that a low camera down a pitch gets fine shadows.
/// </summary>
internal sealed class GroundShadows(IGfx gfx)
{
    private const int UsualWidth = 768;

    /// <summary>Sizes change in firm steps, or the edges of all shadows would crawl.</summary>
    private const float Step = 1.25f;

    /// <summary>Whoever is higher than this, in metres, may lose his shadow.</summary>
    private const float Highest = 4;

    private readonly List<Vector3> patches = [];
    private Target? target;

    /// <summary>Takes x, z and 1 of a place across the picture, from -0.5 to 0.5.</summary>
    public Vector3 Across { get; private set; }

    /// <summary>And up it.</summary>
    public Vector3 Up { get; private set; }

    /// <summary>Four corners for each piece of ground on which one of the shadows lies.</summary>
    public ReadOnlySpan<Vector3> Patches => CollectionsMarshal.AsSpan(patches);

    public int Texture => Picture.On(gfx);

    private static int Width => UsualWidth * Quality.Current.GroundShadows;

    private static int Height => Width * 2;

    private Target Picture => Target.Fit(ref target, Width, Height, depthOnly: false);

    /// <summary>Takes an empty picture for shadows that are drawn next.</summary>
    public void Begin()
    {
        gfx.Begin(Picture.On(gfx), Width, Height, usesDepths: false);
        gfx.Clear(default);
        gfx.SetState(Blending.Most, testsDepth: false, writesDepth: false);
    }

    public void Draw(Painter painter, List<Visual> shown)
    {
        Begin();
        if (!Fit(shown, painter.Lights))
        {
            return;
        }
        var lens = painter.Lens;
        for (var number = 0; number < painter.Lights.Length; number++)
        {
            if (!painter.Lights[number].ThrowsShadows)
            {
                continue;
            }
            painter.ShadowOf = number;
            painter.Look(lens.With(Flatten(painter.Lights[number].Towards)));
            foreach (var visual in shown)
            {
                visual.DrawShadow(painter);
            }
        }
        painter.Look(lens);
    }

    /// <summary>Lays the picture over all shadows; false where there are none.</summary>
    private bool Fit(List<Visual> shown, ReadOnlySpan<LightRay> lights)
    {
        patches.Clear();
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var visual in shown)
        {
            if (visual.ShadowFrom is not { } place)
            {
                continue;
            }
            foreach (var light in lights)
            {
                if (light.ThrowsShadows)
                {
                    var end = place - light.Towards * (MathF.Min(place.Y + 1, Highest) / MathF.Max(.2f, light.Towards.Y));
                    (low, high) = (Vector2.Min(low, new(end.X, end.Z)), Vector2.Max(high, new(end.X, end.Z)));
                    (low, high) = (Vector2.Min(low, new(place.X, place.Z)), Vector2.Max(high, new(place.X, place.Z)));
                    AddPatch(place, visual.ShadowReach, light.Towards);
                }
            }
        }
        if (low.X > high.X)
        {
            return false;
        }
        var (x, z) = (InSteps(high.X - low.X), InSteps(high.Y - low.Y));
        var isWide = x > z;
        var (alongX, alongZ) = (Axis(x, (low.X + high.X) / 2, isWide), Axis(z, (low.Y + high.Y) / 2, !isWide));
        var (rowX, rowZ) = (new Vector3(alongX.Scale, 0, alongX.Start), new Vector3(0, alongZ.Scale, alongZ.Start));
        (Across, Up) = isWide ? (rowZ, rowX) : (rowX, rowZ);
        return true;
    }

    /// <summary>A ball throws a shadow as wide as itself, and the longer the lower the light stands.</summary>
    private void AddPatch(Vector3 place, float reach, Vector3 towards)
    {
        var middle = (place - towards * (place.Y / towards.Y)) with { Y = 0 };
        var along = Vector3.Normalize(towards with { Y = 0 });
        var across = new Vector3(along.Z, 0, -along.X) * reach;
        along *= reach / towards.Y;
        patches.AddRange([middle - along - across, middle - along + across, middle + along + across, middle + along - across]);
    }

    private static float InSteps(float length) => MathF.Pow(Step, MathF.Ceiling(MathF.Log(length + 2.5f, Step)));

    /// <summary>The middle stands on a whole texel, for the same reason.</summary>
    private static (float Scale, float Start) Axis(float length, float middle, bool isLonger)
    {
        var texel = length / (isLonger ? Height : Width);
        return (1 / length, -MathF.Round(middle / texel) * texel / length);
    }

    /// <summary>Pushes everything along the light's rays on to the ground and looks at it from above.</summary>
    private Matrix4x4 Flatten(Vector3 towards)
    {
        var (leanX, leanZ) = (towards.X / towards.Y, towards.Z / towards.Y);
        return new Matrix4x4(
            2 * Across.X, 2 * Up.X, 0, 0,
            -2 * (Across.X * leanX + Across.Y * leanZ), -2 * (Up.X * leanX + Up.Y * leanZ), 0, 0,
            2 * Across.Y, 2 * Up.Y, 0, 0,
            2 * Across.Z, 2 * Up.Z, 0, 1);
    }
}
