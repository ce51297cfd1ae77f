using System.Numerics;

namespace Engine;

/// <summary>
/// Shows spectators. The material's texture holds eight pairs side by side, each in eight moments from top to bottom; red
/// is what the left one wears, green skin, blue the right one's clothes. Its offset chooses the moment.
/// </summary>
public sealed class CrowdView(Crowd crowd, Material material) : Visual
{
    private static readonly Shader shader = new("crowd.vert", "crowd.frag");

    private Matrix4x4 placing;

    internal override bool Prepare(Painter painter)
    {
        placing = Owner.Placing;
        return crowd.Count > 0 && painter.Lens.Sees(Vector3.Transform(crowd.Middle, placing), crowd.Radius);
    }

    internal override void Draw(Painter painter)
    {
        painter.Use(shader);
        painter.Set(material);
        painter.Gfx.Set("uRight", painter.Lens.Right);
        painter.Gfx.Set("uPlacing", placing);
        painter.Gfx.Set("uTime", Clock.Now);
        painter.Gfx.Draw(crowd.On(painter.Gfx), crowd.Count);
    }
}
