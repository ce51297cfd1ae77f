using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Pieces of level ground that are laid out anew for each picture.</summary>
internal sealed class GroundPieces : Resource
{
    private const int Most = 400;

    /// <param name="corners">Four for each piece.</param>
    public void Draw(Painter painter, Material material, Shader shader, ReadOnlySpan<Vector3> corners)
    {
        var count = Math.Min(corners.Length / 4, Most);
        painter.Use(shader);
        painter.Set(material);
        painter.Gfx.Set("uPlacing", Matrix4x4.Identity);
        painter.Gfx.Refill(On(painter.Gfx), MemoryMarshal.AsBytes(corners[..(count * 4)]), count * 6);
        painter.Gfx.Draw(On(painter.Gfx));
    }

    /// <summary>Draws a piece of no size.</summary>
    public void Rehearse(Painter painter, Material material, Shader shader) => Draw(painter, material, shader, [default, default, default, default]);

    private protected override int Upload(IGfx gfx) => gfx.MakeMesh(new MeshData(new byte[4], [new(3, NumberKind.Float)], MeshData.Quads(Most)));
}
