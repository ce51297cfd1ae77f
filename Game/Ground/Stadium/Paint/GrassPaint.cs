namespace Game;

/// <summary>
/// Mown grass from above, to be repeated over a whole lawn. Each size of the texture is painted by itself and as strong as the
/// others, so that grass looks the same from every distance. Red, green and blue are factors on the lawn's colour, 128 for 1;
/// the last channel tells how high the blades stand.
/// </summary>
public static class GrassPaint
{
    // Pixels.
    private const int Size = 512;
    private const int CoarsestSize = 8;

    /// <summary>What a size takes over from the one before: less leaves no patches, which a low camera would see as streaks.</summary>
    private const float ShareKept = .62f;

    /// <summary>Between the blades, in the middle, at their tips, and where they are dry.</summary>
    private static readonly Vector3 gap = new(.44f, .55f, .52f), blade = new(1, 1, 1), tip = new(1.50f, 1.38f, 1.30f), straw = new(1.34f, 1.06f, 1.16f);

    public static Texture Texture() => new(Size, Size, static () => [.. Grow(1).Zip(Grow(2), Paint).Reverse()]) { Repeats = true };

    private static ReadOnlyMemory<byte> Paint(float[] heights, float[] colours)
    {
        var texels = new byte[heights.Length * 4];
        for (var i = 0; i < heights.Length; i++)
        {
            var height = Math.Clamp(heights[i], -1, 1);
            var colour = height < 0 ? Vector3.Lerp(blade, gap, -height) : Vector3.Lerp(blade, tip, height);
            colour *= Vector3.Lerp(blade, straw, Math.Clamp(colours[i] - .1f, -.4f, 1));
            var texel = texels.AsSpan(i * 4, 4);
            (texel[0], texel[1], texel[2]) = (Half(colour.X), Half(colour.Y), Half(colour.Z));
            texel[3] = (byte)(127.5f + 127 * height);
        }
        return texels;

        static byte Half(float factor) => (byte)Math.Min(255, factor * 127.5f);
    }

    /// <summary>Begins with a few wide patches; each next size is the one before, drawn softly, with patches of its own.</summary>
    private static IEnumerable<float[]> Grow(int seed)
    {
        var field = new float[CoarsestSize * CoarsestSize];
        for (var size = CoarsestSize; ; size *= 2)
        {
            var own = field;
            Parallel.For(0, size, y =>
            {
                for (var x = 0; x < size; x++)
                {
                    own[y * size + x] = own[y * size + x] * ShareKept + (Noise.Random(x, y, seed * 64 + size) - .5f) * .86f;
                }
            });
            yield return field;
            if (size == Size)
            {
                yield break;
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
