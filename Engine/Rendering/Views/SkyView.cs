using System.Numerics;

namespace Engine;

/// <summary>Fills the picture wherever nothing else stands. Its material's shader colours directions, not places.</summary>
public sealed class SkyView(Material material) : Visual
{
    /// <summary>Metres to where the ground surely goes on, also in the corners of a wide picture.</summary>
    private const float Ground = 250;

    private readonly FullScreen screen = new();

    internal override bool Prepare(Painter painter) => true;

    internal override void Draw(Painter painter)
    {
        Matrix4x4.Invert(painter.Lens.View, out var toWorld);
        painter.Use(material.Shader);
        painter.Set(material);
        painter.Gfx.Set("uToWorld", toWorld);
        painter.Gfx.Set("uLowest", painter.Lens.GroundUpTo(Ground));
        painter.Gfx.Draw(screen.On(painter.Gfx));
    }
}
