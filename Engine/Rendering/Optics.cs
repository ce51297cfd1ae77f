using System.Numerics;

namespace Engine;

/// <summary>What a camera's lens makes of a picture, drawn small beside it: whatever lies behind the play is out of focus, and lights glow.</summary>
internal sealed class Optics(Painter painter)
{
    /// <summary>
    /// Texels of the sharp picture for one of the small ones, in a row: the fewer, the more one sees of what is behind. The
    /// shader of lights counts on its number.
    /// </summary>
    private const int BehindScale = 4, FineBehindScale = 2, GlowScale = 8;

    /// <summary>How many small texels the largest disc reaches over at the finest level.</summary>
    private const float FineReach = 1.3f;

    /// <summary>
    /// Behind a portrait far things melt: where they would become so many of the largest discs, coarser small pictures make
    /// larger ones. Those begin as large as the finer ones end.
    /// </summary>
    private const float Portrait = 2, PortraitBegins = 1.92f;

    /// <summary>Coarse texels by which those grow for each further disc.</summary>
    private const float Melts = 1.9f;

    private static readonly Shader gather = Program("GATHER"), spread = Program("SPREAD"),
        glow = Program("GLOW"), widen = Program("WIDEN"), halve = Program("HALVE");

    private readonly IGfx gfx = painter.Gfx;
    private readonly FullScreen screen = new();
    private Target? halved, behind, spreading, lights, widening;

    /// <summary>Lights glow in the dark alone.</summary>
    public static bool HasGlow => World.Scene!.Air.Glow > 0;

    public Focus Focus { get; } = new();

    private bool IsFine => painter.Quality.Kind == PictureKind.Fine;

    /// <summary>Makes the small pictures, as far as they will show. Shaders read them in any case, so the first time it makes all.</summary>
    /// <param name="isRehearsal">Makes them all again: drivers finish programs only then.</param>
    public void Blur(Target picture, bool isRehearsal = false)
    {
        if (IsFine)
        {
            var scale = painter.Quality.Scale;
            Draw(halve, picture, Target.Fit(ref halved, (int)MathF.Round(picture.Width / scale), (int)MathF.Round(picture.Height / scale), Kept.Colour));
            picture = halved!;
        }
        if (isRehearsal || behind is null || Focus.Blurs)
        {
            PutOutOfFocus(picture);
        }
        if (HasGlow && (isRehearsal || lights is null || Focus.From < 1))
        {
            Draw(glow, picture, picture.FitBeside(ref lights, GlowScale));
            Draw(widen, lights!, picture.FitBeside(ref widening, GlowScale), Vector2.UnitX);
            Draw(widen, widening!, lights!, Vector2.UnitY);
        }
    }

    /// <summary>Gives them to the shader in use.</summary>
    /// <param name="slot">The first of two that are free.</param>
    public void Bind(int slot)
    {
        gfx.Bind("uBehind", slot, behind!.On(gfx));
        gfx.Set("uBehindPart", behind.Part);
        gfx.Set("uDisc", Focus.Blurs ? Focus.Disc : 0);
        if (HasGlow)
        {
            gfx.Bind("uLights", slot + 1, lights!.On(gfx));
            gfx.Set("uLightsPart", lights.Part);
            gfx.Set("uGlow", new Vector2(World.Scene!.Air.Glow, Focus.From < -.99f ? -1 : (Focus.From + 1) / 2));
        }
    }

    private void PutOutOfFocus(Target picture)
    {
        var discs = Focus.Disc / painter.Quality.LargestDisc;
        var isPortrait = discs > Portrait;
        var times = IsFine && !isPortrait ? FineBehindScale : BehindScale;
        // The whole picture, also below the far lawn: boards near the focus still take a little of it.
        Draw(gather, picture, picture.FitBeside(ref behind, times));
        if (IsFine)
        {
            Draw(spread, behind!, picture.FitBeside(ref spreading, times),
                isPortrait ? new Vector2(discs - PortraitBegins) * Melts : new Vector2(discs, 1) * FineReach);
            (behind, spreading) = (spreading, behind);
        }
    }

    private void Draw(Shader shader, Target from, Target to, Vector2 way = default)
    {
        to.Begin(gfx);
        gfx.SetState(Blending.None, testsDepth: false, writesDepth: false);
        gfx.Use(shader.On(gfx));
        gfx.Bind("uPicture", 0, from.On(gfx));
        gfx.Set("uSize", new Vector2(from.Width, from.Height));
        gfx.Set("uWay", way);
        gfx.Draw(screen.On(gfx));
    }

    private static Shader Program(string part) => new("screen.vert", "optics.frag", part: part);
}
