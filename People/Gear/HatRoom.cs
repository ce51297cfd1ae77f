using System.Numerics;
using People.Shapes;

namespace People.Gear;

/// <summary>The room that a hat leaves for a head: what would come through its crown is pressed inside, and swells out again below its edge.</summary>
internal sealed class HatRoom
{
    /// <summary>How far from the crown a head stays, so that locks have room on it.</summary>
    public const float BelowLocks = .0020f;

    private const int Around = 48, Up = 31;

    /// <summary>Degrees above the horizon of the first row, and from one to the next.</summary>
    private const float Lowest = -60, Step = 5;

    /// <summary>Points on each side of a crown's faces that are measured.</summary>
    private const int Samples = 16;

    private static readonly Vector3 middle = new(0, 1.745f, -.012f);

    private static readonly Lazy<HatRoom>[] rooms =
        [.. Enum.GetValues<Headwear>().Select(static headwear => new Lazy<HatRoom>(() => new HatRoom(headwear)))];

    private readonly float[,] reach = new float[Up, Around];

    private HatRoom(Headwear headwear)
    {
        for (var row = 0; row < Up; row++)
        {
            for (var column = 0; column < Around; column++)
            {
                reach[row, column] = float.PositiveInfinity;
            }
        }
        Measure(HeadgearLoft.Parts(headwear).First());
        for (var column = 0; column < Around; column++)
        {
            var edge = Enumerable.Range(0, Up).First(row => float.IsFinite(reach[row, column]));
            for (var row = 0; row < edge; row++)
            {
                reach[row, column] = reach[edge, column] + .0011f * (edge - row) * (edge - row);
            }
        }
    }

    /// <summary>Moves what would come through the hat inside.</summary>
    /// <param name="headwear">The hat.</param>
    /// <param name="part">The head, or a lock that lies on it.</param>
    /// <param name="deeper">How far from the crown it stays.</param>
    public static PartGrid Press(Headwear headwear, PartGrid part, float deeper)
    {
        if (headwear != Headwear.None)
        {
            var room = rooms[(int)headwear].Value;
            for (var point = 0; point < part.Points.Length; point++)
            {
                part.Points[point] = room.Press(part.Points[point], deeper);
            }
        }
        return part;
    }

    private Vector3 Press(Vector3 place, float deeper)
    {
        if (place.Y < 1.65f || place.Z > .05f)
        {
            return place;
        }
        var away = place - middle;
        var far = away.Length();
        // The brows stand before the edge.
        var most = Reach(away / far) - deeper + .03f * Curve.Ease(.015f, .05f, place.Z);
        return far > most ? middle + away * (most / far) : place;
    }

    /// <summary>From afar crowns have fewer corners, and are narrower between them.</summary>
    private void Measure(PartGrid crown)
    {
        var rows = crown.MiddleRows;
        for (var ring = 0; ring < rows.Length - 1; ring++)
        {
            for (var column = 0; column < crown.Columns - 1; column += 2)
            {
                var (first, last) = (crown[rows[ring], column], crown[rows[ring + 1], column + 2]);
                for (var sample = 0; sample < Samples * Samples; sample++)
                {
                    float across = sample % Samples / (Samples - 1f), along = sample / Samples / (Samples - 1f);
                    // Two triangles meet on the line from the first corner to the last.
                    var other = across > along ? crown[rows[ring], column + 2] : crown[rows[ring + 1], column];
                    float least = MathF.Min(across, along), most = MathF.Max(across, along);
                    var away = first + (most - least) * (other - first) + least * (last - first) - middle;
                    var (x, y) = Cell(Vector3.Normalize(away));
                    ref var nearest = ref reach[(int)MathF.Round(y), (int)MathF.Round(x) % Around];
                    nearest = MathF.Min(nearest, away.Length());
                }
            }
        }
    }

    private float Reach(Vector3 way)
    {
        var (x, y) = Cell(way);
        int left = (int)x, row = Math.Min((int)y, Up - 2), right = (left + 1) % Around;
        left %= Around;
        return Curve.Mix(Curve.Mix(reach[row, left], reach[row, right], x - (int)x), Curve.Mix(reach[row + 1, left], reach[row + 1, right], x - (int)x), y - row);
    }

    private static (float Around, float Up) Cell(Vector3 way)
    {
        var around = MathF.Atan2(way.X, way.Z) / MathF.Tau * Around;
        return (around < 0 ? around + Around : around, Math.Clamp((float.RadiansToDegrees(MathF.Asin(Math.Clamp(way.Y, -1, 1))) - Lowest) / Step, 0, Up - 1));
    }
}
