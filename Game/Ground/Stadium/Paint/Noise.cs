namespace Game;

/// <summary>Uneven values that repeat seamlessly: the same place always gives the same value.</summary>
public static class Noise
{
    /// <summary>Smooth noise from 0 to 1 that repeats after a period.</summary>
    public static float At(float x, float y, int period, int seed)
    {
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (across, down) = (Smooth(x - column), Smooth(y - row));
        return float.Lerp(
            float.Lerp(Random(Wrap(column), Wrap(row), seed), Random(Wrap(column + 1), Wrap(row), seed), across),
            float.Lerp(Random(Wrap(column), Wrap(row + 1), seed), Random(Wrap(column + 1), Wrap(row + 1), seed), across), down);

        int Wrap(int number) => (number % period + period) % period;
        static float Smooth(float share) => share * share * (3 - 2 * share);
    }

    /// <summary>Several layers, each twice as fine as the one before and a little weaker.</summary>
    public static float Layers(float x, float y, int period, int layers, int seed)
    {
        var (sum, weight, total) = (0f, 1f, 0f);
        for (var layer = 0; layer < layers; layer++)
        {
            var finer = 1 << layer;
            sum += weight * At(x * finer, y * finer, period * finer, seed + layer);
            total += weight;
            weight *= .55f;
        }
        return sum / total;
    }

    /// <summary>How far a place is from the nearest border between cells of dried earth; a cell is 1 wide.</summary>
    public static float Cracks(float x, float y, int seed)
    {
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (nearest, second) = (9f, 9f);
        for (var cell = 0; cell < 9; cell++)
        {
            var (i, j) = (column + cell % 3 - 1, row + cell / 3 - 1);
            var (across, down) = (i + Random(i, j, seed) - x, j + Random(i, j, seed + 1) - y);
            var distance = MathF.Sqrt(across * across + down * down);
            (nearest, second) = distance < nearest ? (distance, nearest) : (nearest, MathF.Min(second, distance));
        }
        return second - nearest;
    }

    /// <summary>A share that belongs to a whole place.</summary>
    public static float Random(int x, int y, int seed)
    {
        var mixed = unchecked((uint)(x * 374761393 + y * 668265263 + seed * 1274126177));
        mixed = unchecked((mixed ^ (mixed >> 13)) * 1274126177);
        return ((mixed ^ (mixed >> 16)) & 0xffff) / 65535f;
    }

    /// <summary>Blades of grass, clouds and tufts, for whatever would look too even without them.</summary>
    public static Texture Texture() => new(512, 512, static () => Paint(512)) { Repeats = true };

    private static byte[] Paint(int size)
    {
        var texels = new byte[size * size * 4];
        Parallel.For(0, size, y =>
        {
            for (var x = 0; x < size; x++)
            {
                var texel = texels.AsSpan((y * size + x) * 4, 4);
                texel[0] = Layer(128, 3, 1, 1.5f);
                texel[1] = Layer(4, 6, 11, 1.5f);
                texel[2] = Layer(24, 4, 31, 1.5f);
                texel[3] = 255;

                byte Layer(int period, int layers, int seed, float contrast) => (byte)(255 * Math.Clamp(
                    (Layers(x * period / (float)size, y * period / (float)size, period, layers, seed) - .5f) * contrast + .5f, 0, 1));
            }
        });
        return texels;
    }
}
