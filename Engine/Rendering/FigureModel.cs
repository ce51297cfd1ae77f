using System.Numerics;

namespace Engine;

/// <summary>
/// A body that bones move. It is modelled at rest, in metres, y up, facing +z, with its left at +x: drawing turns it to
/// the world's side. Triangles run anticlockwise seen from outside.
/// </summary>
/// <param name="joints">Where each bone starts at rest, by its number; at most <see cref="MostBones"/>.</param>
/// <param name="skin">Colour and, in place of opacity, gloss.</param>
/// <param name="levels">The same body from fine to coarse. Near figures take the first, shadows a coarser one.</param>
public sealed class FigureModel(IReadOnlyList<Vector3> joints, Texture skin, params FigureShape[] levels)
{
    public const int MostBones = 38;

    public IReadOnlyList<Vector3> Joints { get; } = joints;

    public Texture Skin { get; } = skin;

    public IReadOnlyList<FigureShape> Levels { get; } = levels;

    /// <summary>Eyes that can shut; null without any.</summary>
    public Eyes? Eyes { get; init; }
}

/// <summary>What shuts over a figure's eyes.</summary>
/// <param name="Place">The middle of the left eye at rest.</param>
/// <param name="Lids">The lids' colour, 0 to 1.</param>
public sealed record Eyes(Vector3 Place, float HalfWidth, Vector3 Lids);

/// <summary>One level of detail of a figure.</summary>
/// <param name="vertices">
/// 28 bytes each: place (3 floats), normal (3 signed bytes), how far the point moves straight between its bones instead of
/// round their joint (a signed byte), texture place (2 unsigned shorts), bones (4 bytes) and their weights (4 bytes, 255 in all).
/// </param>
public sealed class FigureShape(ReadOnlyMemory<byte> vertices, ReadOnlyMemory<ushort> indices) : Resource
{
    private static readonly VertexPart[] layout =
    [
        new(3, NumberKind.Float), new(4, NumberKind.SignedShare), new(2, NumberKind.ShortShare),
        new(4, NumberKind.Byte), new(4, NumberKind.Share),
    ];

    private protected override int Upload(IGfx gfx) => gfx.MakeMesh(new MeshData(vertices, layout, indices));
}
