using System.Numerics;

namespace Engine;

/// <summary>
/// What a camera's lens does to a picture, made small beside it: whatever lies behind the play is out of focus, and lights
/// glow.
/// </summary>
internal sealed class Optics(IGfx gfx)
{
    /// <summary>Texels of the sharp picture for one of the small ones, in a row. Their shaders count on these numbers.</summary>
    private const int BehindScale = 4, GlowScale = 8;

    /// <summary>The wider a lens is open, the less is in focus: chosen by eye, about that of a camera for films.</summary>
    private const float Opening = .0042f;

    /// <summary>Largest disc that a point becomes, as a share of the picture's height.</summary>
    private const float LargestDisc = .014f;

    /// <summary>Nobody sees that a smaller one is no point.</summary>
    private const float SmallestDisc = .0003f;

    private static readonly Shader gather = Program("GATHER"), spread = Program("SPREAD"), glow = Program("GLOW"), widen = Program("WIDEN");

    private readonly FullScreen screen = new();
    private Target? behind, spreading, lights, widening;

    /// <summary>What far things become out of focus: the share of the picture's height that each point of them fills.</summary>
    public float Disc { get; private set; }

    /// <summary>Lights glow in the dark alone.</summary>
    public static bool HasGlow => World.Scene!.Air.Glow > 0;

    /// <summary>
    /// Metres to what the camera is focused on: the farthest of those who look at least a third as large as the nearest one,
    /// so that a bowler and his batsman are both sharp. Without anybody everything is.
    /// </summary>
    public float Focus(Lens lens, List<Visual> shown)
    {
        var nearest = Painter.EverythingSharp;
        foreach (var visual in shown)
        {
            nearest = MathF.Min(nearest, Away(visual));
        }
        // All others count less by and by, or the focus would jump as somebody goes away.
        var (sum, weights) = (0f, 0f);
        foreach (var visual in shown)
        {
            var away = Away(visual);
            var weight = Math.Clamp(nearest / away * 5 - 1, 0, 1) * MathF.Pow(away / nearest, 4);
            (sum, weights) = (sum + weight * away, weights + weight);
        }
        var focus = nearest < Painter.EverythingSharp ? sum / weights : Painter.EverythingSharp;
        Disc = MathF.Min(Opening * lens.Magnification * lens.Magnification / focus, LargestDisc);
        return focus;

        // Whoever leaves the picture counts as if he went away from it.
        float Away(Visual visual)
        {
            if (visual is not FigureView { ShadowFrom: { } place })
            {
                return Painter.EverythingSharp;
            }
            var seen = Vector4.Transform(new Vector4(place, 1), lens.View);
            var edge = MathF.Max(MathF.Abs(seen.X), MathF.Abs(seen.Y)) / MathF.Max(seen.W, .1f);
            return edge > 1.1f ? Painter.EverythingSharp : MathF.Max(1, seen.W) * (1 + 12 * MathF.Max(0, edge - .8f));
        }
    }

    /// <summary>Makes the small pictures beside the sharp one, as far as they will show.</summary>
    /// <param name="isFirst">Makes them in any case: drivers finish programs only then.</param>
    public void Prepare(Target picture, bool isFirst)
    {
        gfx.SetState(Blending.None, testsDepth: false, writesDepth: false);
        if (isFirst || Disc > SmallestDisc)
        {
            var (width, height) = (picture.Width / BehindScale, picture.Height / BehindScale);
            Draw(gather, picture, Fit(ref behind, width, height), default);
            var share = new Vector2(Math.Clamp(Disc / LargestDisc, .2f, .7f));
            Draw(spread, behind!, Fit(ref spreading, width, height), share);
            Draw(spread, spreading!, behind!, share);
        }
        if (HasGlow)
        {
            MakeLightsGlow(picture, picture.Width / GlowScale, picture.Height / GlowScale);
        }
    }

    /// <summary>Gives them to the shader in use.</summary>
    /// <param name="slot">The first of two that are free.</param>
    public void Bind(int slot)
    {
        gfx.Bind(slot, behind!.On(gfx));
        gfx.Set("uBehind", slot);
        gfx.Set("uDisc", Disc > SmallestDisc ? Disc : 0);
        if (HasGlow)
        {
            gfx.Bind(slot + 1, lights!.On(gfx));
            gfx.Set("uLights", slot + 1);
            gfx.Set("uGlow", World.Scene!.Air.Glow);
        }
    }

    private void MakeLightsGlow(Target picture, int width, int height)
    {
        Draw(glow, picture, Fit(ref lights, width, height), default);
        Draw(widen, lights!, Fit(ref widening, width, height), Vector2.UnitX);
        Draw(widen, widening!, lights!, Vector2.UnitY);
    }

    private void Draw(Shader shader, Target from, Target to, Vector2 way)
    {
        gfx.Begin(to.On(gfx), to.Width, to.Height, usesDepths: false);
        gfx.Use(shader.On(gfx));
        gfx.Bind(0, from.On(gfx));
        gfx.Set("uPicture", 0);
        gfx.Set("uWay", way);
        gfx.Draw(screen.On(gfx));
    }

    private static Target Fit(ref Target? target, int width, int height) => Target.Fit(ref target, width, height, depthOnly: false);

    private static Shader Program(string part) => new("screen.vert", "optics.frag", part: part);
}
