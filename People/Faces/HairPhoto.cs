using System.IO.Compression;
using System.Numerics;
using People.Shapes;

namespace People.Faces;

/// <summary>
/// A photographed head of short hair, spread flat from the crown outwards: how bright each hair is among its neighbours, and
/// how thickly hair grows.
/// </summary>
internal sealed class HairPhoto
{
    private const int Size = 768;

    /// <summary>How far from the crown the edge lies, in radians.</summary>
    private const float Reach = 2.60f;

    private static readonly Vector3 middle = new(0, 1.735f, -.015f);
    private static readonly Lazy<HairPhoto> shortHair = new(static () => new HairPhoto("hair.bin"));

    /// <summary>Brightness in steps of a twenty-fifth, then growth in shares of 31.</summary>
    private readonly byte[] values = new byte[2 * Size * Size];

    public static HairPhoto Short => shortHair.Value;

    private HairPhoto(string name)
    {
        using var packed = new BrotliStream(typeof(HairPhoto).Assembly.GetManifestResourceStream(name)!, CompressionMode.Decompress);
        packed.ReadExactly(values);
        Unpack(values.AsSpan(0, Size * Size));
        Unpack(values.AsSpan(Size * Size));
        Thin(values.AsSpan(Size * Size), 1);
        Thin(values.AsSpan(Size * Size), Size);
    }

    /// <summary>The brightness of the hairs at a place, 1 on average, and how thickly they grow, 0 to 1.</summary>
    public (float Hairs, float Growth) At(Vector3 place)
    {
        var way = Vector3.Normalize(place - middle);
        var far = MathF.Acos(Math.Clamp(way.Y, -1, 1)) / Reach / MathF.Max(MathF.Sqrt(1 - way.Y * way.Y), 1e-4f);
        float x = Texel(way.X * far), y = Texel(-way.Z * far);
        int left = (int)x, upper = (int)y;
        return (Read(0) / 25, Read(Size * Size) / 31);

        float Read(int plane)
        {
            var first = plane + upper * Size + left;
            return Curve.Mix(
                Curve.Mix(values[first], values[first + 1], x - left), Curve.Mix(values[first + Size], values[first + Size + 1], x - left), y - upper);
        }
    }

    private static float Texel(float share) => Math.Clamp((share * .5f + .5f) * Size - .5f, 0, Size - 1.01f);

    /// <summary>Lets growth begin over the breadth of a finger: the photographed edge is that of fresh cut.</summary>
    /// <param name="growth">How thickly hair grows.</param>
    /// <param name="step">From one value to the next, across or down.</param>
    private static void Thin(Span<byte> growth, int step)
    {
        const int half = 28;
        Span<int> sums = stackalloc int[Size + 1];
        for (var line = 0; line < Size; line++)
        {
            var first = line * (Size / step);
            for (var i = 0; i < Size; i++)
            {
                sums[i + 1] = sums[i] + growth[first + i * step];
            }
            for (var i = 0; i < Size; i++)
            {
                int from = Math.Max(0, i - half), to = Math.Min(Size, i + half + 1);
                growth[first + i * step] = (byte)((sums[to] - sums[from] + (to - from) / 2) / (to - from));
            }
        }
    }

    /// <summary>Each value is kept as its difference from what its neighbours let expect.</summary>
    private static void Unpack(Span<byte> values)
    {
        for (var i = 1; i < values.Length; i++)
        {
            int left = i % Size > 0 ? values[i - 1] : values[i - Size], above = i >= Size ? values[i - Size] : left;
            var corner = i % Size > 0 && i >= Size ? values[i - Size - 1] : left;
            values[i] += (byte)Math.Clamp(left + above - corner, Math.Min(left, above), Math.Max(left, above));
        }
    }
}
