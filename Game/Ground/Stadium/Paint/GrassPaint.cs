namespace Game;

/// <summary>
/// Mown grass from above, to be repeated over a whole lawn: blades, tufts and patches are equally strong, so that from every
/// distance some of them are just large enough to be seen. Red, green and blue are factors on the lawn's colour, 128 for 1;
/// the last channel tells how high the blades stand.
/// </summary>
public static class GrassPaint
{
    private const int Size = 512, Coarsest = 8;

    /// <summary>Between the blades, in the middle, at their tips, and where they are dry.</summary>
    private static readonly Vector3 gap = new(.50f, .60f, .58f), blade = new(1, 1, 1), tip = new(1.44f, 1.33f, 1.30f), straw = new(1.34f, 1.06f, 1.16f);

    public static Texture Texture() => new(Size, Size, Paint) { Repeats = true };

    private static byte[] Paint()
    {
        var (heights, colours) = (Grow(1, finest: 1), Grow(2, finest: .5f));
        var texels = new byte[Size * Size * 4];
        Parallel.For(0, Size, y =>
        {
            for (var i = y * Size; i < (y + 1) * Size; i++)
            {
                var height = Math.Clamp(heights[i], -1, 1);
                var colour = height < 0 ? Vector3.Lerp(blade, gap, -height) : Vector3.Lerp(blade, tip, height);
                colour *= Vector3.Lerp(blade, straw, Math.Clamp(colours[i], -.5f, 1));
                var texel = texels.AsSpan(i * 4, 4);
                (texel[0], texel[1], texel[2]) = (Half(colour.X), Half(colour.Y), Half(colour.Z));
                texel[3] = (byte)(127.5f + 127 * height);
            }
        });
        return texels;

        static byte Half(float factor) => (byte)Math.Min(255, factor * 127.5f);
    }

    /// <summary>Begins with a few wide patches; each next size is the one before, drawn softly, with patches of its own.</summary>
    private static float[] Grow(int seed, float finest)
    {
        var field = new float[Coarsest * Coarsest];
        for (var size = Coarsest; ; size *= 2)
        {
            var (own, strength) = (field, size == Size ? finest : size < 32 ? .22f : .62f);
            Parallel.For(0, size, y =>
            {
                for (var x = 0; x < size; x++)
                {
                    own[y * size + x] += (Noise.Random(x, y, seed * 64 + size) - .5f) * strength;
                }
            });
            if (size == Size)
            {
                return field;
            }
            field = Double(field, size);
        }
    }

    private static float[] Double(float[] from, int size)
    {
        var to = new float[size * size * 4];
        Parallel.For(0, size * 2, y =>
        {
            var (row, other) = (y / 2 * size, (y / 2 + (y % 2 == 0 ? size - 1 : 1)) % size * size);
            for (var x = 0; x < size * 2; x++)
            {
                var (column, beside) = (x / 2, (x / 2 + (x % 2 == 0 ? size - 1 : 1)) % size);
                to[y * size * 2 + x] = (from[row + column] * 3 + from[row + beside]) * .1875f + (from[other + column] * 3 + from[other + beside]) * .0625f;
            }
        });
        return to;
    }
}
