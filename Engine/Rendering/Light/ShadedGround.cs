using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The pieces of level ground on which shadows of figures can lie. They are drawn before the rest, which therefore need not
/// look for shadows.
/// </summary>
/// <param name="shader">Shows the ground with its shadows.</param>
public sealed class ShadedGround(Material material, GroundShader shader) : Visual
{
    private readonly Pieces pieces = new();

    internal override bool Prepare(Painter painter) => true;

    internal override void Draw(Painter painter)
    {
        var corners = painter.GroundShadows.Patches;
        if (corners.Length > 0)
        {
            Draw(painter, shader.For(painter), corners);
        }
    }

    internal override void Rehearse(Painter painter)
    {
        foreach (var one in shader.AllFor(painter.Quality))
        {
            Draw(painter, one, [default, default, default, default]);
        }
    }

    private void Draw(Painter painter, Shader program, ReadOnlySpan<Vector3> corners)
    {
        var count = Math.Min(corners.Length / 4, Pieces.Most);
        painter.Use(program);
        painter.Set(material);
        painter.Gfx.Set("uPlacing", Matrix4x4.Identity);
        painter.Gfx.Refill(pieces.On(painter.Gfx), MemoryMarshal.AsBytes(corners[..(count * 4)]), count * 6);
        painter.Gfx.Draw(pieces.On(painter.Gfx));
    }

    private sealed class Pieces : Resource
    {
        public const int Most = 400;

        private protected override int Upload(IGfx gfx) => gfx.MakeMesh(new MeshData(new byte[4], [new(3, NumberKind.Float)], MeshData.Quads(Most)));
    }
}
