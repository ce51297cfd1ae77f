using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The shadows of all figures on level ground, as the camera sees them: one light in each colour of a picture. So shadows
/// have as many texels as they fill pixels, from near and from afar.
/// </summary>
internal sealed class GroundShadows(IGfx gfx)
{
    private const int UsualHeight = 768;

    /// <summary>The edges of the shadows' picture move in firm steps, or those of all shadows would crawl.</summary>
    private const float Step = .125f;

    /// <summary>Ground nearer to the camera's plane than this, in metres, may lie anywhere in the picture.</summary>
    private const float Nearest = .1f;

    /// <summary>Light creeps round whatever is high above its shadow, and most from wide panels of lamps: shares for each metre.</summary>
    private const float LostInSun = .10f, LostUnderMasts = .34f;

    private readonly List<Vector3> patches = [];
    private Target? target;

    /// <summary>Takes x, z and 1 of a place across the picture, from -0.5 to 0.5, once divided by <see cref="Away"/>.</summary>
    public Vector3 Across { get; private set; }

    /// <summary>Like <see cref="Across"/>, up the picture.</summary>
    public Vector3 Up { get; private set; }

    /// <summary>Like <see cref="Across"/>, away from the camera, in metres.</summary>
    public Vector3 Away { get; private set; }

    /// <summary>Four corners for each piece of ground on which one of the shadows lies.</summary>
    public ReadOnlySpan<Vector3> Patches => CollectionsMarshal.AsSpan(patches);

    public int Texture => target!.On(gfx);

    /// <summary>Takes an empty picture for shadows that are drawn next.</summary>
    public void Begin(Quality quality)
    {
        var height = UsualHeight * quality.GroundShadows;
        Target.Fit(ref target, height * 2, height, Kept.SoftColour).Begin(gfx);
        gfx.Clear(default);
        gfx.SetState(Blending.Most, testsDepth: false, writesDepth: false);
    }

    public void Draw(Painter painter)
    {
        Begin(painter.Quality);
        if (!Fit(painter))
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
            painter.Look(lens.With(Flatten(painter.Lights[number].Towards, painter.Air.Glow > 0 ? LostUnderMasts : LostInSun)));
            foreach (var visual in painter.Shown)
            {
                visual.DrawShadow(painter);
            }
        }
        painter.ShadowOf = -1;
        painter.Look(lens);
        if (painter.IsNearGround)
        {
            gfx.Soften(Texture);
        }
    }

    /// <summary>Lays the picture over all shadows that the camera sees; false where there are none.</summary>
    private bool Fit(Painter painter)
    {
        patches.Clear();
        foreach (var visual in painter.Shown)
        {
            if (visual.ShadowFrom is not { } place)
            {
                continue;
            }
            foreach (var light in painter.Lights)
            {
                if (light.ThrowsShadows)
                {
                    AddPatch(place, visual.ShadowReach, light.Towards);
                }
            }
        }
        var view = painter.Lens.View;
        var (across, up) = (new Vector3(view.M11, view.M31, view.M41), new Vector3(view.M12, view.M32, view.M42));
        Away = new Vector3(view.M14, view.M34, view.M44);
        var (low, high) = (Vector2.One, -Vector2.One);
        foreach (var corner in patches)
        {
            var place = new Vector3(corner.X, corner.Z, 1);
            var away = Vector3.Dot(place, Away);
            var seen = new Vector2(Vector3.Dot(place, across), Vector3.Dot(place, up)) / away;
            (low, high) = away < Nearest ? (-Vector2.One, Vector2.One) : (Vector2.Min(low, seen), Vector2.Max(high, seen));
        }
        low = Vector2.Max(-Vector2.One, InSteps(low, MathF.Floor));
        high = Vector2.Min(Vector2.One, InSteps(high, MathF.Ceiling));
        if (low.X >= high.X || low.Y >= high.Y)
        {
            patches.Clear();
            return false;
        }
        var (middle, size) = ((low + high) / 2, high - low);
        (Across, Up) = ((across - Away * middle.X) / size.X, (up - Away * middle.Y) / size.Y);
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

    private static Vector2 InSteps(Vector2 place, Func<float, float> round) => new Vector2(round(place.X / Step), round(place.Y / Step)) * Step;

    /// <summary>Pushes everything along the light's rays on to the ground, and keeps in its depth what its shadow loses.</summary>
    private Matrix4x4 Flatten(Vector3 towards, float lost)
    {
        var (leanX, leanZ) = (towards.X / towards.Y, towards.Z / towards.Y);
        return new Matrix4x4(
            2 * Across.X, 2 * Up.X, 0, Away.X,
            Fall(Across) * 2, Fall(Up) * 2, lost, Fall(Away),
            2 * Across.Y, 2 * Up.Y, 0, Away.Y,
            2 * Across.Z, 2 * Up.Z, 0, Away.Z);

        float Fall(Vector3 row) => -(row.X * leanX + row.Y * leanZ);
    }
}
