/*
 * Draws all the flags as copies of one mesh in a single call, if there are any and the lens sees
 * the ball around them; the shader gets the time on each draw.
 */
using System.Numerics;

namespace Engine;

/// <summary>Shows flags that wave; the more excited the material's mood, the wider they swing.</summary>
public sealed class FlagView(Flags flags, Material material) : Visual
{
    private static readonly Shader shader = new("flag.vert", "flag.frag");

    internal override bool Prepare(Painter painter) =>
        flags.Count > 0 && painter.Lens.Sees(Vector3.Transform(flags.Reach.Middle, Owner.Placing), flags.Reach.Radius);

    internal override void Draw(Painter painter)
    {
        painter.Use(shader);
        painter.Set(material);
        painter.Gfx.Set("uRight", painter.Lens.Right);
        painter.Gfx.Set("uPlacing", Owner.Placing);
        painter.Gfx.Set("uTime", Clock.Now);
        painter.Gfx.SetState(Blending.None);
        painter.Gfx.Draw(flags.On(painter.Gfx), flags.Count);
        // Cloth shows both its sides, so backs are hidden again only after it.
        painter.Gfx.SetState(Blending.None, hidesBacks: true);
    }
}
