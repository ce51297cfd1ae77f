using System.Numerics;

namespace Engine;

/// <summary>Fills the picture wherever nothing else stands. Its material's shader colours directions, not places.</summary>
public sealed class SkyView(Material material) : Visual
{
    private readonly FullScreen screen = new();

    internal override bool Prepare(Painter painter) => true;

    internal override void Draw(Painter painter)
    {
        Matrix4x4.Invert(painter.Lens.View, out var toWorld);
        painter.Use(material.Shader);
        painter.Set(material);
        painter.Gfx.Set("uToWorld", toWorld);
        painter.Gfx.Draw(screen.On(painter.Gfx));
    }
}
