using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What a field of a picture shows at most.</summary>
internal enum Shown : byte
{
    /// <summary>Its own lines are drawn smooth.</summary>
    Lawn,

    /// <summary>What lies behind the play, as far as stands and sky.</summary>
    Far,

    /// <summary>Figures and things, whose edges are seen most.</summary>
    Play,
}

/// <summary>Which fields of a picture show edges that need smoothing: without a card it costs much to look for them everywhere.</summary>
internal sealed class EdgeMap
{
    private const int Columns = 32, Rows = 18;

    private readonly Shown[] fields = new Shown[Columns * Rows];
    private readonly List<Vector2> corners = [];
    private Lens lens;

    /// <summary>Looks where things are, and takes everything above a height, from -1 to 1, as far away.</summary>
    public void Fill(Lens lens, List<Visual> shown, float lawnUpTo)
    {
        this.lens = lens;
        Array.Clear(fields);
        Mark(new(-1, lawnUpTo), Vector2.One, Shown.Far);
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
            Mark(place - half, place + half, Shown.Play);
        }
    }

    /// <summary>Four corners for each row of fields of one kind between two heights of the picture.</summary>
    public ReadOnlySpan<Vector2> Find(Shown kind, float above, float below)
    {
        corners.Clear();
        for (var row = 0; row < Rows; row++)
        {
            for (var (column, from) = (0, 0); column < Columns; column++)
            {
                var isOne = fields[row * Columns + column] == kind && HeightOf(row) < below && HeightOf(row + 1) > above;
                from = isOne ? from : column + 1;
                if (isOne && (column == Columns - 1 || fields[row * Columns + column + 1] != kind))
                {
                    var (left, right) = (from * 2f / Columns - 1, (column + 1) * 2f / Columns - 1);
                    var (low, high) = (MathF.Max(HeightOf(row), above), MathF.Min(HeightOf(row + 1), below));
                    corners.AddRange([new(left, low), new(right, low), new(right, high), new(left, high)]);
                    from = column + 1;
                }
            }
        }
        return CollectionsMarshal.AsSpan(corners);
    }

    private static float HeightOf(int row) => row * 2f / Rows - 1;

    private void Mark(Vector2 low, Vector2 high, Shown kind)
    {
        var (first, last) = ((low + Vector2.One) / 2 * new Vector2(Columns, Rows), (high + Vector2.One) / 2 * new Vector2(Columns, Rows));
        for (var row = Math.Max(0, (int)first.Y); row < Math.Min(Rows, last.Y); row++)
        {
            for (var column = Math.Max(0, (int)first.X); column < Math.Min(Columns, last.X); column++)
            {
                fields[row * Columns + column] = kind;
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
