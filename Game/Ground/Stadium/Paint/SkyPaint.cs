namespace Game;

/// <summary>
/// Skies as bands of one texture, from the horizon below to the top of the sky above; the last channel tells how much
/// cloud there is. A material's offset chooses the band: 0 for the lowest, -0.306 and -0.612 for those above.
/// </summary>
public static class SkyPaint
{
    /// <summary>The brightest colour a band can hold.</summary>
    public const float Brightest = 2.5f;

    private const int Height = 512;
    private const float BandStep = .306f;

    private static readonly Sky[] day =
    [
        new(new(.46f, .76f, 1.22f), new(.05f, .20f, .70f), .3f),
        new(new(.78f, .86f, .98f), new(.24f, .38f, .62f), .62f),
        new(new(.86f, .90f, .95f), new(.46f, .53f, .62f), 1),
    ];

    private static readonly Sky[] night =
    [
        new(new(.40f, .25f, .24f), new(.014f, .030f, .095f), .30f, Fall: .45f),
        new(new(.08f, .08f, .13f), new(.008f, .013f, .036f), .42f),
        new(new(.045f, .055f, .10f), new(.005f, .008f, .024f), .22f),
    ];

    public static Texture Texture(string time) => new(4, Height, () => Paint(time == "Night" ? night : day)) { Repeats = true };

    private static byte[] Paint(Sky[] bands)
    {
        var texels = new byte[4 * Height * 4];
        for (var y = 0; y < Height; y++)
        {
            var place = .985f - (y + .5f) / Height;
            var band = Math.Clamp((int)MathF.Floor(place / BandStep + .02f), 0, 2);
            var share = Math.Clamp((place - band * BandStep) / .29f, 0, 1);
            var colour = Vector3.SquareRoot(Vector3.Lerp(bands[band].Rim, bands[band].Top, MathF.Pow(share, bands[band].Fall)) / Brightest) * 255;
            for (var x = 0; x < 4; x++)
            {
                var texel = texels.AsSpan((y * 4 + x) * 4, 4);
                (texel[0], texel[1], texel[2]) = ((byte)(colour.X + .5f), (byte)(colour.Y + .5f), (byte)(colour.Z + .5f));
                texel[3] = (byte)(bands[band].Clouds * 255);
            }
        }
        return texels;
    }

    /// <param name="Fall">Below 1 the colour of the rim stays close to it, as after sunset.</param>
    private sealed record Sky(Vector3 Rim, Vector3 Top, float Clouds, float Fall = 1);
}
