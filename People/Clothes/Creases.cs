using System.IO.Compression;
using People.Paint;
using People.Shapes;

namespace People.Clothes;

/// <summary>
/// The creases of shirts, taken from simulated cloth on somebody who stands and on one who leans forward: team-mates differ.
/// The textures lie on the clothes as their paint does.
/// </summary>
internal sealed class Creases
{
    /// <summary>Two slopes for each way to hang, then for each how deep a place lies in a crease.</summary>
    private const int Planes = 6, Shade = 4;

    private static readonly Lazy<Creases> all = new(static () => new Creases());

    private readonly byte[][] planes = new byte[Planes][];

    private Creases()
    {
        using var packed = new BrotliStream(typeof(Creases).Assembly.GetManifestResourceStream("creases.bin")!, CompressionMode.Decompress);
        for (var plane = 0; plane < Planes; plane++)
        {
            var values = planes[plane] = new byte[Drape.Size * Drape.Size];
            packed.ReadExactly(values);
            byte value = 0;
            for (var i = 0; i < values.Length; i++)
            {
                values[i] = value += values[i];
            }
        }
    }

    /// <summary>The slopes as <see cref="Drape"/> keeps them.</summary>
    public static byte[] Slopes(bool isMirrored)
    {
        var shirt = AtlasLayout.Shirt;
        var texels = new byte[Drape.Size * Drape.Size * 4];
        for (var i = 0; i < texels.Length; i++)
        {
            var (x, y) = (i / 4 % Drape.Size, i / 4 / Drape.Size);
            var turned = isMirrored && x >= shirt.X / 2 && y < shirt.Height / 2;
            var across = (x + .5f - (shirt.X + AtlasRegion.Border) / 2) / (shirt.InnerWidth / 2);
            var slope = all.Value.planes[i % 4][y * Drape.Size + (turned ? (int)(Place(shirt.X, shirt.InnerWidth, Mirrored(across)) + .5f) : x)];
            texels[i] = turned && i % 2 == 0 ? (byte)(255 - slope) : slope;
        }
        return texels;
    }

    /// <summary>The place on the other side of a shirt, whose front lies a third of the way round.</summary>
    public static float Mirrored(float across) => (5 / 3f - across) % 1;

    /// <summary>How much light a crease keeps from a place: above 0 in its depth, below 0 on its crest.</summary>
    /// <param name="hang">How much of the second way there is.</param>
    public static float ShadeAt(AtlasRegion region, in Texel texel, float hang)
    {
        float x = Place(region.X, region.InnerWidth, texel.Across), y = Place(region.Y, region.InnerHeight, texel.Along);
        return Curve.Mix(ShadeAt(Shade, x, y), ShadeAt(Shade + 1, x, y), hang);
    }

    private static float ShadeAt(int plane, float x, float y)
    {
        var first = (int)y * Drape.Size + (int)x;
        var shades = all.Value.planes[plane];
        float right = x % 1, upper = shades[first] * (1 - right) + shades[first + 1] * right;
        var lower = shades[first + Drape.Size] * (1 - right) + shades[first + Drape.Size + 1] * right;
        return (upper + (lower - upper) * (y % 1) - 128) / 127;
    }

    private static float Place(int start, int inner, float share) => (start + AtlasRegion.Border + share * inner) / 2 - .5f;
}
