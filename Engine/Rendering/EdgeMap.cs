using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Which fields of a picture show edges that need smoothing: those with figures and things in them. The ground's own lines
/// are drawn smooth, and without a card it costs much to look for edges where there are none.
/// </summary>
internal sealed class EdgeMap
{
    private const int Columns = 32, Rows = 18;

    private readonly bool[] hasEdges = new bool[Columns * Rows];
    private readonly List<Vector2> corners = [];
    private Lens lens;

    /// <summary>Looks where things are, and takes everything above a height, from -1 to 1, as full of them.</summary>
    public void Fill(Lens lens, List<Visual> shown, float lawnUpTo)
    {
        this.lens = lens;
        Array.Clear(hasEdges);
        Mark(new(-1, lawnUpTo), Vector2.One);
        foreach (var visual in shown)
        {
            visual.Outline(this);
        }
    }

    /// <summary>There is something within this ball.</summary>
    public void Add(Vector3 middle, float radius)
    {
        var seen = Vector4.Transform(new Vector4(middle, 1), lens.View);
        if (seen.W > -radius)
        {
            var away = MathF.Max(seen.W, .1f);
            var (place, half) = (new Vector2(seen.X, seen.Y) / away, new Vector2(radius * lens.Magnification / away));
            Mark(place - half, place + half);
        }
    }

    /// <summary>Four corners for each row of fields of one kind below a height of the picture.</summary>
    public ReadOnlySpan<Vector2> Find(bool withEdges, float below)
    {
        corners.Clear();
        for (var row = 0; row < Rows && HeightOf(row) < below; row++)
        {
            for (var (column, from) = (0, 0); column < Columns; column++)
            {
                var isOne = hasEdges[row * Columns + column] == withEdges;
                from = isOne ? from : column + 1;
                if (isOne && (column == Columns - 1 || hasEdges[row * Columns + column + 1] != withEdges))
                {
                    var (left, right, low, high) = (from * 2f / Columns - 1, (column + 1) * 2f / Columns - 1, HeightOf(row), MathF.Min(HeightOf(row + 1), below));
                    corners.AddRange([new(left, low), new(right, low), new(right, high), new(left, high)]);
                    from = column + 1;
                }
            }
        }
        return CollectionsMarshal.AsSpan(corners);
    }

    private static float HeightOf(int row) => row * 2f / Rows - 1;

    private void Mark(Vector2 low, Vector2 high)
    {
        var (first, last) = ((low + Vector2.One) / 2 * new Vector2(Columns, Rows), (high + Vector2.One) / 2 * new Vector2(Columns, Rows));
        for (var row = Math.Max(0, (int)first.Y); row < Math.Min(Rows, last.Y); row++)
        {
            for (var column = Math.Max(0, (int)first.X); column < Math.Min(Columns, last.X); column++)
            {
                hasEdges[row * Columns + column] = true;
            }
        }
    }

    /// <summary>The fields as the card draws them.</summary>
    public sealed class Fields : Resource
    {
        private const int Most = Columns * Rows;

        public void Draw(IGfx gfx, ReadOnlySpan<Vector2> corners)
        {
            if (corners.Length > 0)
            {
                gfx.Refill(On(gfx), MemoryMarshal.AsBytes(corners), corners.Length / 4 * 6);
                gfx.Draw(On(gfx));
            }
        }

        private protected override int Upload(IGfx gfx) => gfx.MakeMesh(new MeshData(new byte[4], [new(2, NumberKind.Float)], MeshData.Quads(Most)));
    }
}
