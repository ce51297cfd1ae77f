using System.Numerics;

namespace Engine;

/// <summary>
/// Soft shade where things meet: feet and grass, arms and bodies, seats and their rows. Found in the finished picture by how
/// far away everything in it is.
/// </summary>
internal sealed class ContactShade(Painter painter)
{
    /// <summary>Half a metre, as the shader counts it, from the middle of a picture that is two half-heights high.</summary>
    private const float Reach = .5f / 2;

    private static readonly Shader find = new("screen.vert", "contact.frag", part: "FIND"), spread = new("screen.vert", "contact.frag", part: "SPREAD");

    private readonly IGfx gfx = painter.Gfx;
    private readonly FullScreen screen = new();
    private Target? found, shade;

    /// <summary>Gives a picture of half the size, darker where less light comes.</summary>
    public Target Find(Target picture)
    {
        var (width, height) = (picture.Width / 2, picture.Height / 2);
        Target.Fit(ref found, width, height, Kept.Colour);
        Target.Fit(ref shade, width, height, Kept.Colour);
        gfx.SetState(Blending.None, testsDepth: false, writesDepth: false);
        Draw(find, found!, shade!);
        Draw(spread, shade!, found!);
        return shade!;

        void Draw(Shader shader, Target to, Target from)
        {
            to.Begin(gfx);
            gfx.Use(shader.On(gfx));
            gfx.BindDepths("uDepths", 0, picture.On(gfx));
            gfx.Bind("uFound", 1, from.On(gfx));
            gfx.Set("uNearness", painter.Lens.Nearness);
            gfx.Set("uReach", new Vector2(Reach * height / width, Reach) * painter.Lens.Magnification);
            gfx.Draw(screen.On(gfx));
        }
    }
}
