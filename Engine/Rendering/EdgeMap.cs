using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What a field of a picture shows at most.</summary>
internal enum Shown : byte
{
    /// <summary>Grass, whose own lines are drawn smooth.</summary>
    Lawn,

    /// <summary>What lies behind the play, as far as stands and sky.</summary>
    Far,

    /// <summary>Figures and things, whose edges are seen most.</summary>
    Play,

    /// <summary>Nothing: a page stands before it.</summary>
    Nothing,
}

/// <summary>Which fields of a picture show edges that need smoothing: without a card it costs much to look for them everywhere.</summary>
internal sealed class EdgeMap
{
    private const int Columns = 64, Rows = 36;

    private readonly Shown[] fields = new Shown[Columns * Rows];
    private readonly List<Vector2> corners = [];
    private Lens lens;

    /// <summary>Nothing is nearer, in metres, that shows as far away.</summary>
    public float FarFrom { get; private set; }

    /// <summary>Looks where things are, and takes as far away what shows no ground so near to the middle of the scene.</summary>
    public void Fill(Lens lens, List<Visual> shown, float clearing)
    {
        this.lens = lens;
        Array.Clear(fields);
        MarkFar(clearing);
        foreach (var visual in shown)
        {
            visual.Outline(this);
        }
    }

    private void MarkFar(float clearing)
    {
        if (!Matrix4x4.Invert(lens.View, out var toWorld))
        {
            return;
        }
        Span<bool> isLawn = stackalloc bool[(Rows + 1) * (Columns + 1)];
        FarFrom = float.PositiveInfinity;
        for (var corner = 0; corner < isLawn.Length; corner++)
        {
            var place = new Vector2(corner % (Columns + 1) * 2f / Columns - 1, HeightOf(corner / (Columns + 1)));
            (var away, isLawn[corner]) = lens.LooksOut(clearing, toWorld, place);
            FarFrom = isLawn[corner] ? FarFrom : MathF.Min(FarFrom, away);
        }
        for (var field = 0; field < fields.Length; field++)
        {
            var corner = field + field / Columns;
            var above = corner + Columns + 1;
            if (!(isLawn[corner] && isLawn[corner + 1] && isLawn[above] && isLawn[above + 1]))
            {
                fields[field] = Shown.Far;
            }
        }
    }

    /// <summary>There is something within this ball.</summary>
    public void Add(Vector3 middle, float radius)
    {
        if (middle.Y > -radius && lens.Sees(middle, radius))
        {
            var seen = Vector4.Transform(new Vector4(middle, 1), lens.View);
            var away = MathF.Max(seen.W, .1f);
            var (place, half) = (new Vector2(seen.X, seen.Y) / away, new Vector2(radius * lens.Magnification / away));
            Mark(place - half, place + half, Shown.Play);
        }
    }

    /// <summary>Leaves out the fields behind a box.</summary>
    public void Hide(Vector2 low, Vector2 high)
    {
        for (var field = 0; field < fields.Length; field++)
        {
            var corner = new Vector2(field % Columns * 2f / Columns - 1, HeightOf(field / Columns));
            var other = corner + new Vector2(2f / Columns, 2f / Rows);
            if (corner.X >= low.X && corner.Y >= low.Y && other.X <= high.X && other.Y <= high.Y)
            {
                fields[field] = Shown.Nothing;
            }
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
