using System.Numerics;

namespace Engine;

/// <summary>How the numbers of a vertex are stored. Shares are read as 0 to 1, signed ones as -1 to 1.</summary>
internal enum NumberKind { Float, Byte, Share, SignedShare, ShortShare }

internal readonly record struct VertexPart(int Count, NumberKind Kind)
{
    public int Bytes => Count * (Kind switch { NumberKind.Float => 4, NumberKind.ShortShare => 2, _ => 1 });
}

/// <summary>Triangles for the graphics card; with copies, each of them has numbers of its own.</summary>
internal sealed record MeshData(ReadOnlyMemory<byte> Vertices, VertexPart[] Layout, ReadOnlyMemory<ushort> Indices)
{
    public ReadOnlyMemory<byte> Copies { get; init; }

    public VertexPart[] CopyLayout { get; init; } = [];

    /// <summary>The middle of a ball that holds everything, where that is known.</summary>
    public Vector3 Middle { get; init; }

    public float Radius { get; init; }

    /// <summary>Two triangles for every four corners.</summary>
    public static ushort[] Quads(int count)
    {
        var indices = new ushort[count * 6];
        for (var i = 0; i < indices.Length; i++)
        {
            indices[i] = (ushort)(i / 6 * 4 + (i % 6) switch { < 3 and var corner => corner, 3 => 0, var corner => corner - 2 });
        }
        return indices;
    }

    /// <summary>Finds the ball for all places.</summary>
    public static (Vector3 Middle, float Radius) Bounds(IEnumerable<Vector3> places)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var place in places)
        {
            (low, high) = (Vector3.Min(low, place), Vector3.Max(high, place));
        }
        return low.X > high.X ? default : ((low + high) / 2, Vector3.Distance(low, high) / 2);
    }
}
