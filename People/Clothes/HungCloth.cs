using System.IO.Compression;
using System.Numerics;
using People.Paint;

namespace People.Clothes;

/// <summary>
/// The same cloth as that of <see cref="Creases"/>, seen from afar: how far its largest folds lie from where a part of the clothes is lofted.
/// They go in as much as out: the body's shape is the loft's alone.
/// </summary>
internal sealed class HungCloth
{
    private const int Ways = 2;
    private const float Unit = .0001f;

    private static readonly Lazy<Dictionary<AtlasRegion, HungCloth>> all = new(Read);

    private readonly int firstRow, rows, columns;
    private readonly Vector3[][] shifts = new Vector3[Ways][];

    public static IReadOnlyDictionary<AtlasRegion, HungCloth> All => all.Value;

    private HungCloth(int firstRow, int lastRow, int columns) =>
        (this.firstRow, rows, this.columns) = (firstRow, lastRow - firstRow + 1, columns + 1);

    /// <summary>How a place has moved, by its row and column. What is turned in goes with its outer side, from the edge on; a sock stays where it is.</summary>
    public Vector3 At(int way, int row, int column)
    {
        int from = row < firstRow ? firstRow - 1 - row : row - firstRow, beyond = from - (rows - 1);
        return beyond > 2 ? default : shifts[way][(beyond > 0 ? rows - beyond : from) * columns + column];
    }

    public Vector3 At(float share, int row, int column) => Vector3.Lerp(At(0, row, column), At(1, row, column), share);

    private static Dictionary<AtlasRegion, HungCloth> Read()
    {
        var parts = new Dictionary<AtlasRegion, HungCloth>
        {
            [AtlasLayout.Shirt] = new(ShirtSections.Hem, ShirtSections.CollarBase, ShirtLoft.Columns),
            [AtlasLayout.Sleeve] = new(0, ShirtLoft.SleeveEnd, ShirtLoft.EdgePoints),
            [AtlasLayout.Seat] = new(0, TrouserLoft.SeatEnd, TrouserLoft.SeatColumns),
            [AtlasLayout.Leg] = new(0, TrouserLoft.LegEnd, TrouserLoft.LegColumns),
            [AtlasLayout.RightLeg] = new(0, TrouserLoft.LegEnd, TrouserLoft.LegColumns),
        };
        using var packed = new BrotliStream(typeof(HungCloth).Assembly.GetManifestResourceStream("hung.bin")!, CompressionMode.Decompress);
        for (var way = 0; way < Ways; way++)
        {
            foreach (var part in parts.Values)
            {
                part.shifts[way] = Unpack(packed, part.rows * part.columns);
            }
        }
        return parts;
    }

    /// <summary>One axis after the other, each place as its difference from the last one: all lower bytes, then all upper ones.</summary>
    private static Vector3[] Unpack(Stream packed, int count)
    {
        var places = new Vector3[count];
        var bytes = new byte[2 * count];
        for (var axis = 0; axis < 3; axis++)
        {
            packed.ReadExactly(bytes);
            var value = 0;
            for (var i = 0; i < count; i++)
            {
                value += (short)(bytes[i] | bytes[count + i] << 8);
                places[i][axis] = value * Unit;
            }
        }
        return places;
    }
}
