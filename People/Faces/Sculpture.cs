using System.IO.Compression;
using System.Numerics;
using People.Shapes;

namespace People.Faces;

/// <summary>
/// A measured head, from which all others are bent: its places on a net with the seam behind, the light that reaches them, what
/// a photograph shows there, and how far the skin is from anywhere. Both halves are of one shape, but not of one colour.
/// </summary>
internal static class Sculpture
{
    public const int Rows = 385, Columns = 385;

    /// <summary>What lies in the middle of the eye's opening, half its width, and how far it opens upwards and downwards.</summary>
    public const float EyeX = .0332f, EyeY = 1.7042f, EyeHalf = .0146f, UpperLid = .0053f, LowerLid = .0043f;

    /// <summary>The middle of the left eye's ball.</summary>
    public static readonly Vector3 Eye = new(EyeX, EyeY, .0598f);

    public const float MouthY = 1.6333f, MouthHalf = .0252f;

    private const int Half = Columns / 2 + 1, PhotoWidth = 504, PhotoHeight = 440;
    private const int CellsAside = 22, CellsUp = 74, CellsAhead = 50;
    private const float Cell = .006f;

    private static readonly Vector3 corner = new(0, 1.45f, -.16f), firstCell = new(0, 1.46f, -.165f);

    /// <summary>The left ear's rings, from behind it over its edge to its middle.</summary>
    public const int EarRows = 25, EarColumns = 49;

    private static readonly Vector3[] places, ear;
    private static readonly byte[] light, distances, green, red, blue, earLight;
    private static readonly byte[][] earTint = new byte[3][];

    static Sculpture()
    {
        using var packed = new ZLibStream(typeof(Sculpture).Assembly.GetManifestResourceStream("head.bin")!, CompressionMode.Decompress);
        places = Places(packed, Half, Rows);
        light = Narrow(packed, Half, Rows);
        distances = Narrow(packed, CellsAhead, CellsAside * CellsUp);
        green = Narrow(packed, PhotoWidth, PhotoHeight);
        red = Narrow(packed, PhotoWidth / 2, PhotoHeight / 2);
        blue = Narrow(packed, PhotoWidth / 2, PhotoHeight / 2);
        ear = Places(packed, EarColumns, EarRows);
        earLight = Narrow(packed, EarColumns, EarRows);
        for (var colour = 0; colour < earTint.Length; colour++)
        {
            earTint[colour] = Narrow(packed, EarColumns, EarRows);
        }
    }

    /// <summary>A place of the left half; columns run from behind to the front.</summary>
    public static Vector3 Place(int row, int column) => places[row * Half + column];

    public static float Light(int row, int column) => light[row * Half + column] / 255f;

    /// <summary>A place of the whole head by its shares of the way round and up.</summary>
    public static Vector3 PlaceAt(float across, float along)
    {
        var isLeft = across > .5f;
        float column = (isLeft ? 1 - across : across) * (Columns - 1), row = along * (Rows - 1);
        int left = Math.Min((int)column, Half - 2), first = Math.Min((int)row, Rows - 2) * Half + left;
        float right = column - left, down = row - first / Half;
        var place =
            Vector3.Lerp(Vector3.Lerp(places[first], places[first + 1], right), Vector3.Lerp(places[first + Half], places[first + Half + 1], right), down);
        return isLeft ? place : place with { X = -place.X };
    }

    /// <summary>The colour of a place as a share of the skin's usual one.</summary>
    public static Vector3 Tint(float across, float along)
    {
        var lightness = Read(green, PhotoWidth, PhotoHeight, across, along) / 150;
        return lightness
            * new Vector3(Read(red, PhotoWidth / 2, PhotoHeight / 2, across, along) / 100, 1, Read(blue, PhotoWidth / 2, PhotoHeight / 2, across, along) / 100);
    }

    /// <summary>Distance to the skin, negative inside.</summary>
    public static float Distance(Vector3 place)
    {
        var most = new Vector3(CellsAside - 1.001f, CellsUp - 1.001f, CellsAhead - 1.001f) * Cell;
        var from = place with { X = MathF.Abs(place.X) } - firstCell;
        var inside = Vector3.Clamp(from, Vector3.Zero, most);
        var cell = inside / Cell;
        int aside = (int)cell.X, up = (int)cell.Y, ahead = (int)cell.Z, first = (aside * CellsUp + up) * CellsAhead + ahead;
        float Line(int start) => Curve.Mix(distances[start], distances[start + 1], cell.Z - ahead);
        float Side(int start) => Curve.Mix(Line(start), Line(start + CellsAhead), cell.Y - up);
        return .0005f * (Curve.Mix(Side(first), Side(first + CellsUp * CellsAhead), cell.X - aside) - 128) + Vector3.Distance(from, inside);
    }

    public static (Vector3 Place, float Light) Ear(int row, int column) => (ear[row * EarColumns + column], earLight[row * EarColumns + column] / 255f);

    public static Vector3 EarTint(float across, float along)
    {
        float Of(int colour) => Read(earTint[colour], EarColumns, EarRows, across, along) / 150;
        return new Vector3(Of(0), Of(1), Of(2));
    }

    private static float Read(byte[] map, int width, int height, float across, float along)
    {
        float x = Math.Clamp(across * width - .5f, 0, width - 1.001f), y = Math.Clamp(along * height - .5f, 0, height - 1.001f);
        int left = (int)x, first = (int)y * width + left;
        return Curve.Mix(Curve.Mix(map[first], map[first + 1], x - left), Curve.Mix(map[first + width], map[first + width + 1], x - left), y - (int)y);
    }

    /// <summary>Each value is stored as its difference from the one beside it.</summary>
    private static byte[] Narrow(Stream packed, int width, int height)
    {
        var values = new byte[width * height];
        packed.ReadExactly(values);
        for (var i = 1; i < values.Length; i++)
        {
            values[i] += values[i % width == 0 ? i - width : i - 1];
        }
        return values;
    }

    private static Vector3[] Places(Stream packed, int width, int height)
    {
        ushort[] aside = Wide(packed, width, height), up = Wide(packed, width, height), ahead = Wide(packed, width, height);
        return [.. aside.Select((x, i) => corner + .00001f * new Vector3(x, up[i], ahead[i]))];
    }

    private static ushort[] Wide(Stream packed, int width, int height)
    {
        var bytes = new byte[2 * width * height];
        packed.ReadExactly(bytes);
        var values = new ushort[width * height];
        for (var i = 0; i < values.Length; i++)
        {
            int folded = bytes[i] | bytes[values.Length + i] << 8, before = i == 0 ? 0 : values[i % width == 0 ? i - width : i - 1];
            values[i] = (ushort)(before + ((folded >> 1) ^ -(folded & 1)));
        }
        return values;
    }
}
