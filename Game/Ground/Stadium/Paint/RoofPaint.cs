namespace Game;

/// <summary>Paints corrugated metal as it lies on roofs: ribs, laps with their screws, what rain has washed down, and years in the sun.</summary>
public static class RoofPaint
{
    /// <summary>How many sheets lie side by side in the picture.</summary>
    public const int Sheets = 8;

    private const int Laps = 3;
    private const int Ribs = Sheets * 4;

    /// <summary>Pixels.</summary>
    private const int Size = 512;

    public static Texture Texture() => new(Size, Size, static () =>
    {
        var texels = new byte[Size * Size * 4];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var colour = Vector3.Clamp(At((x + .5f) / Size, (y + .5f) / Size), Vector3.Zero, Vector3.One) * 255;
                var texel = texels.AsSpan((y * Size + x) * 4, 4);
                (texel[0], texel[1], texel[2], texel[3]) = ((byte)colour.X, (byte)colour.Y, (byte)colour.Z, 255);
            }
        });
        return texels;
    })
    { Repeats = true };

    /// <param name="y">From 0 at the top to 1 at the eaves.</param>
    private static Vector3 At(float x, float y)
    {
        var (row, down) = ((int)(y * Laps), y * Laps % 1);
        var sheet = (int)(x * Sheets);
        var (rib, edge) = (x * Ribs % 1, x * Sheets % 1);
        // One flank of a rib looks to the sun, the other away from it.
        var light = .86f + rib switch { < .16f => .06f, > .34f and < .50f => -.10f, < .34f => .03f, _ => 0 };
        light *= .95f + .07f * Noise.Random(sheet, row, 141);
        // The upper sheet lies on the lower one and throws a line of shade on it.
        light *= down < .025f ? .55f : down > .975f ? 1.06f : 1;
        // Where two of them meet stands a seam, with its shade beside it.
        light *= edge switch { < .06f => 1.10f, < .16f => .52f, _ => 1 };
        var isScrew = MathF.Abs(down % .5f - .06f) < .012f && rib is > .2f and < .32f;
        light *= isScrew ? .55f : 1;
        var washed = Math.Clamp(Noise.At(x * 48, y * 3, 48, 142) * 1.9f - .75f, 0, 1) * (1 - down * .6f);
        var old = Math.Clamp(Noise.Layers(x * 5, y * 5, 5, 4, 143) * 2.6f - 1.15f, 0, 1);
        var moss = Math.Clamp(Noise.Layers(x * 9, y * 9, 9, 4, 147) * 4 - 2.5f, 0, 1) * (.4f + .6f * y);
        var colour = new Vector3(light) * (1 - .05f * washed) * (1 - .07f * old);
        return Vector3.Lerp(colour, colour * new Vector3(.74f, .68f, .52f), Math.Clamp(moss + (1 - light) * .2f, 0, 1) * .25f);
    }
}
