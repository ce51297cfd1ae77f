using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Small see-through quads that are laid out anew for each picture.</summary>
internal sealed class Sparks : Resource
{
    private const int Most = 2000;

    private static readonly Shader shader = new("spark.vert", "spark.frag");
    private static readonly VertexPart[] layout = [new(3, NumberKind.Float), new(4, NumberKind.Share), new(2, NumberKind.Float)];

    private readonly List<Corner> corners = [];
    private readonly Material material = new();

    public void Clear() => corners.Clear();

    /// <summary>A piece with its corners in turn; the first two have one colour, the others another.</summary>
    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 start, Vector4 end, bool glows)
    {
        if (corners.Count < Most * 4)
        {
            corners.Add(new Corner(a, Pack(start, glows), Vector2.Zero));
            corners.Add(new Corner(b, Pack(start, glows), Vector2.UnitX));
            corners.Add(new Corner(c, Pack(end, glows), Vector2.One));
            corners.Add(new Corner(d, Pack(end, glows), Vector2.UnitY));
        }
    }

    /// <summary>A square that faces the camera.</summary>
    public void AddFacing(Lens lens, Vector3 place, float half, Vector4 colour, bool glows)
    {
        var (across, up) = (lens.Right * half, Vector3.Cross(lens.Ahead, lens.Right) * half);
        Add(place - across - up, place + across - up, place + across + up, place - across + up, colour, colour, glows);
    }

    /// <param name="texture">One that has its own edges.</param>
    /// <param name="soft">Pieces without one fade to all sides, not only across.</param>
    public void Draw(Painter painter, Texture? texture, bool soft)
    {
        if (corners.Count == 0)
        {
            return;
        }
        var gfx = painter.Gfx;
        gfx.Refill(On(gfx), MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(corners)), corners.Count / 4 * 6);
        painter.Use(shader);
        material.Texture = texture;
        painter.Set(material);
        gfx.Set("uSoft", texture is not null ? 2 : soft ? 1 : 0);
        gfx.SetState(Blending.Over, writesDepth: false);
        gfx.Draw(On(gfx));
        gfx.SetState(Blending.None, hidesBacks: true);
    }

    /// <summary>Draws a piece of no size.</summary>
    public void Rehearse(Painter painter, Texture? texture)
    {
        Clear();
        Add(default, default, default, default, default, default, glows: false);
        Draw(painter, texture, soft: false);
    }

    private protected override int Upload(IGfx gfx) => gfx.MakeMesh(new MeshData(new byte[4], layout, MeshData.Quads(Most)));

    private static uint Pack(Vector4 colour, bool glows) => Colours.Pack(colour.AsVector3() * colour.W, glows ? 0 : colour.W);

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Corner(Vector3 Place, uint Colour, Vector2 Texture);
}
