using System.Numerics;

namespace Engine;

/// <summary>Brings the finished picture of the world to the part of the window that is in use.</summary>
internal sealed class Finish(IGfx gfx)
{
    private static readonly Shader
        plain = Program("PLAIN"), smooth = Program("SMOOTH"), smoothGlow = Program("SMOOTH\n#define GLOW"), soft = Program("SOFT"),
        plainHeat = Program("HEAT"), smoothHeat = Program("HEAT\n#define SMOOTH");

    private readonly FullScreen screen = new();

    public Optics Optics { get; } = new(gfx);

    /// <param name="isSoft">Everything is out of focus.</param>
    /// <param name="heat">How much warmth shows in place of colour, 0 to 1.</param>
    public void Draw(Target picture, bool isSoft, bool smoothsEdges, float heat) => Draw(picture, heat, isSoft ? soft : (smoothsEdges, heat > 0) switch
    {
        (true, true) => smoothHeat,
        (true, false) => Optics.HasGlow ? smoothGlow : smooth,
        (false, true) => plainHeat,
        _ => plain,
    });

    /// <summary>Uses every program once: drivers finish them only then.</summary>
    public void Rehearse(Target picture)
    {
        gfx.Begin(null, (int)App.Size.X, (int)App.Size.Y);
        foreach (var shader in new[] { plain, Optics.HasGlow ? smoothGlow : smooth, soft, plainHeat, smoothHeat })
        {
            Draw(picture, heat: 1, shader);
        }
    }

    private void Draw(Target picture, float heat, Shader shader)
    {
        gfx.SetState(Blending.None, testsDepth: false, writesDepth: false);
        gfx.Use(shader.On(gfx));
        gfx.Bind(0, picture.On(gfx));
        gfx.Set("uPicture", 0);
        gfx.Set("uTexel", new Vector2(1f / picture.Width, 1f / picture.Height));
        gfx.Set("uHeat", heat);
        if (shader == smooth || shader == smoothGlow || shader == smoothHeat)
        {
            Optics.Bind(1);
        }
        gfx.Draw(screen.On(gfx));
    }

    private static Shader Program(string part) => new("screen.vert", "smooth.frag", part: part);
}
