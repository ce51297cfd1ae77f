namespace Game;

/// <summary>
/// What players and groundsmen have made of the lawn round the pitch: strips of earlier matches, lanes where bowlers run in,
/// spots where fielders stand. The last channel tells how much of the lawn's own green is left; the others are a quarter of
/// what is added to it.
/// </summary>
public static class SquarePaint
{
    /// <summary>Pixels.</summary>
    private const int Size = 512;

    // Metres.
    private const float HalfWidth = 32; // of what is painted
    private const float HalfLength = 40;
    private const float HalfStrip = 1.525f;
    private const float HalfSquareWidth = 13.7f; // of the square on which the strips lie
    private const float HalfSquareLength = 13.2f;

    private static readonly Vector3 close = new(.047f, .066f, .024f), used = new(.066f, .080f, .032f),
        straw = new(.096f, .094f, .045f), soil = new(.125f, .102f, .062f), seeded = new(.039f, .058f, .021f);

    /// <summary>Where somebody always stands: keeper, slips and umpires.</summary>
    private static readonly Vector3[] spots =
    [
        new(0, 16.5f, .8f), new(2.1f, 17.5f, .6f), new(-2.1f, 17.5f, .6f), new(0, 13.4f, .7f), new(10.5f, 9, .5f), new(-10.5f, 9, .5f),
    ];

    public static Texture Texture() => new(Size, Size, Paint) { KeepsSize = true };

    private static byte[] Paint()
    {
        var texels = new byte[Size * Size * 4];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var (colour, share) = At(((x + .5f) / Size * 2 - 1) * HalfWidth, ((y + .5f) / Size * 2 - 1) * HalfLength);
                colour *= share * 4 * 255;
                var texel = texels.AsSpan((y * Size + x) * 4, 4);
                (texel[0], texel[1], texel[2], texel[3]) = ((byte)colour.X, (byte)colour.Y, (byte)colour.Z, (byte)((1 - share) * 255));
            }
        });
        return texels;
    }

    private static (Vector3 Colour, float Share) At(float x, float z)
    {
        var (aside, along) = (MathF.Abs(x), MathF.Abs(z));
        var (patches, crumbs) = (Noise.Layers(x * .5f + 64, z * .3f + 64, 128, 3, 91), Noise.Layers(x * 4.6f + 256, z * 2.6f + 256, 512, 2, 92));

        // The square is cut close.
        var inside = Rise(HalfSquareWidth - aside, .3f) * Rise(HalfSquareLength + 2 - along, 4);
        var (colour, share) =
            Cover(patches > .5f ? used : seeded,
                MathF.Abs(patches - .5f) * .60f * Rise(26 - MathF.Sqrt(x * x + MathF.Pow(MathF.Max(along - 10, 0), 2)), 7), close, inside * .36f);

        // Each strip of it has been rolled and played on at another time, and was worn most where batsmen and bowlers tread.
        var strip = (int)MathF.Floor(x / HalfStrip / 2 + .5f);
        var (wear, from) = (strip == 0 ? 0 : Noise.Random(strip + 9, 1, 93), x - strip * HalfStrip * 2);
        var rolled = inside * Rise(HalfStrip - MathF.Abs(from), .14f) * Rise(12.6f - along, 1.2f);
        (colour, share) = Cover(colour, share, Vector3.Lerp(seeded, used, wear), rolled * .36f);
        var ends = MathF.Exp(-MathF.Pow((along - 9.2f) / 1.5f, 2) - from * from / .8f);
        (colour, share) = Cover(colour, share, straw, rolled * ends * wear * wear * (.25f + .55f * crumbs));

        // Bowlers run in beside the stumps; the nearer to the crease, the heavier they tread.
        var lane = MathF.Exp(-MathF.Pow((aside - .9f) / .75f, 2)) * Rise(along - 11.4f, .8f) * MathF.Pow(Math.Clamp((30 - along) / 18, 0, 1), 1.5f);
        (colour, share) =
            Cover(colour, share, Vector3.Lerp(straw, soil, Math.Clamp((15 - along) / 4, 0, .6f)),
                lane * (.16f + .9f * Math.Clamp(crumbs * 2 - .62f, 0, 1)) * .62f);

        // Feet wear the lawn thin where somebody always stands, and between the ends, beside the pitch.
        var feet = .5f * MathF.Exp(-MathF.Pow((aside - 2) / .35f, 2)) * Rise(12 - along, 2);
        foreach (var spot in spots)
        {
            var far = ((x - spot.X) * (x - spot.X) + (along - spot.Y) * (along - spot.Y)) / (spot.Z * spot.Z);
            feet = far < 5 ? MathF.Max(feet, MathF.Exp(-far)) : feet;
        }
        (colour, share) = Cover(colour, share, straw, feet * crumbs * .34f);

        // Grass dries out round the bare soil, and grows back in tufts.
        var border = MathF.Max((aside - 1.6f) / .55f, (along - 11.7f) / .8f);
        return Cover(colour, share, straw, MathF.Exp(-border * border) * Math.Clamp(crumbs * 3 - .75f, 0, 1) * .85f);
    }

    private static (Vector3 Colour, float Share) Cover(Vector3 below, float share, Vector3 colour, float strength)
    {
        strength = Math.Clamp(strength, 0, 1);
        var whole = share + strength * (1 - share);
        return (whole < .001f ? colour : Vector3.Lerp(below, colour, strength / whole), whole);
    }

    private static float Rise(float metres, float over) => Math.Clamp(metres / over, 0, 1);
}
