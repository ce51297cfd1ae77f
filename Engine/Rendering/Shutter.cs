using System.Numerics;

namespace Engine;

/// <summary>
/// Draws out what moves while the shutter of a television camera is open: a swung bat, a bowler's arm, the stands behind a
/// chase. What the camera follows stays sharp, and so does the ball.
/// </summary>
internal sealed class Shutter(Painter painter)
{
    /// <summary>How long it is open, in steps of the game.</summary>
    public const float Opening = .6f;

    /// <summary>Texels on each side of the tiles in which the longest way is looked for; the shader knows it too.</summary>
    private const int Tile = 20;

    private static readonly Shader ways = Program("WAYS"), most = Program("MOST"), round = Program("ROUND"), open = Program("OPEN");

    private readonly IGfx gfx = painter.Gfx;
    private readonly FullScreen screen = new();
    private Target? moved, all, tiles, around, film;

    /// <param name="depths">As the picture was drawn.</param>
    public Target Open(Target picture, Target depths, Camera eye)
    {
        var before = eye.LensAt(painter.Between - Opening, picture);
        var (lens, width, height) = (painter.Lens, picture.Width / 2, picture.Height / 2);
        var (columns, rows) = ((width + Tile - 1) / Tile, (height + Tile - 1) / Tile);
        Target.Fit(ref moved, width, height).Begin(gfx);
        gfx.Clear(default);
        gfx.SetState(Blending.None, hidesBacks: true);
        painter.Look(lens);
        foreach (var visual in painter.Shown)
        {
            visual.DrawMovement(painter, before);
        }
        gfx.SetState(Blending.None, testsDepth: false, writesDepth: false);
        Matrix4x4.Invert(lens.View, out var toWorld);
        Draw(ways, moved!, Fit(ref all, width, height));
        Draw(most, all!, Fit(ref tiles, columns, rows));
        Draw(round, tiles!, Fit(ref around, columns, rows));
        Draw(open, all!, Fit(ref film, picture.Width, picture.Height));
        return film!;

        void Draw(Shader shader, Target from, Target to)
        {
            to.Begin(gfx);
            gfx.Use(shader.On(gfx));
            gfx.Bind("uPicture", 0, picture.On(gfx));
            gfx.BindDepths("uDepths", 1, depths.On(gfx));
            gfx.Bind("uWays", 2, from.On(gfx));
            if (shader == open)
            {
                gfx.Bind("uTiles", 3, around!.On(gfx));
            }
            gfx.Set("uNearness", lens.Nearness);
            gfx.Set("uBack", toWorld * before.View);
            gfx.Draw(screen.On(gfx));
        }
    }

    private static Target Fit(ref Target? target, int width, int height) => Target.Fit(ref target, width, height, Kept.Colour);

    private static Shader Program(string part) => new("screen.vert", "shutter.frag", part: part);
}
