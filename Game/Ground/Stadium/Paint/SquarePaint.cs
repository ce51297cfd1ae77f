namespace Game;

/// <summary>
/// What players and groundsmen have made of the lawn round the pitch: strips of earlier matches, lanes where bowlers run in,
/// spots where fielders stand. The last channel tells how much of the lawn's own green is left; the others are a quarter of
/// what is added to it.
/// </summary>
public static class SquarePaint
{
    /// <summary>Half of what is painted, in metres across and along the pitch.</summary>
    private const float Wide = 32, Deep = 40;

    private const int Size = 512;

    /// <summary>Half the width of a strip, and half of the square that they lie on.</summary>
    private const float Strip = 1.525f, SquareWide = 13.7f, SquareLong = 13.2f;

    private static readonly Vector3 close = new(.056f, .108f, .029f), used = new(.112f, .146f, .050f), straw = new(.172f, .172f, .078f), soil = new(.205f, .165f, .098f), seeded = new(.052f, .098f, .026f), rich = new(.030f, .066f, .020f), dry = new(.060f, .106f, .030f);

    /// <summary>Where somebody always stands: keeper, slips, umpires and those who save a single.</summary>
    private static readonly Vector3[] spots =
    [
        new(0, 16.5f, 1.1f), new(2.1f, 17.5f, .8f), new(-2.1f, 17.5f, .8f), new(0, 13.4f, .9f), new(10.5f, 9, .7f), new(-10.5f, 9, .7f), new(17, 4, .8f), new(-17, 4, .8f),
        new(14, 24, .9f), new(-14, 24, .9f), new(8, 27, .8f), new(-8, 27, .8f),
    ];

    public static Texture Texture() => new(Size, Size, Paint) { KeepsSize = true };

    private static byte[] Paint()
    {
        var texels = new byte[Size * Size * 4];
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                var (colour, share) = At(((x + .5f) / Size * 2 - 1) * Wide, ((y + .5f) / Size * 2 - 1) * Deep);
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
        var (patches, crumbs) = (Noise.Layers(x * .5f + 64, z * .3f + 64, 128, 4, 91), Noise.Layers(x * 2.1f + 256, z * 1.2f + 256, 512, 5, 92));
        // Wide patches of richer and drier grass end before the line round the inner field.
        var edge = Rise(26 - MathF.Sqrt(x * x + MathF.Pow(MathF.Max(along - 10, 0), 2)), 7);
        var (colour, share) = (patches > .5f ? dry : rich, edge * Math.Clamp(MathF.Abs(patches - .5f) * 1.4f, 0, .20f));

        // The square is cut close. Its edge was never drawn twice at the same place.
        var inside = Rise(SquareWide + .8f - aside + (patches - .5f) * 2.4f, 2) * Rise(SquareLong + .8f - along + (patches - .5f) * 3, 2.4f);
        (colour, share) = Cover(colour, share, close * (.86f + .28f * patches), inside * .54f);

        // Each strip of it has been played on at another time, and was worn most where batsmen and bowlers tread.
        var strip = (int)MathF.Floor(x / Strip / 2 + .5f);
        var (wear, from) = (strip == 0 ? 0 : Noise.Random(strip + 9, 1, 93), x - strip * Strip * 2);
        var rolled = inside * Rise(Strip - MathF.Abs(from) + crumbs * .10f, .10f) * Rise(11.4f - along + crumbs * .5f, .5f);
        var old = rolled * Math.Clamp(wear * 1.5f - .25f, 0, 1);
        (colour, share) = Cover(colour, share, used, old * (.34f + .44f * patches));
        var ends = MathF.Exp(-MathF.Pow((along - 8 - wear) / (1 + wear), 2) - from * from / (.5f + wear));
        (colour, share) = Cover(colour, share, wear > .72f ? soil : wear > .4f ? straw : seeded, rolled * Step(ends * 1.0f + crumbs - 1.05f) * (strip == 0 ? 0 : wear * .5f));

        // Bowlers run in beside the stumps; the nearer to the crease, the heavier they tread.
        var lane = MathF.Exp(-MathF.Pow((aside - 1.0f) / 1.15f, 2)) * Rise(along - 11.2f, .8f) * Math.Clamp((33 - along) / 21, 0, 1);
        (colour, share) = Cover(colour, share, Vector3.Lerp(straw, soil, Math.Clamp((16 - along) / 5, 0, .7f)), Step(lane * .78f + crumbs * .9f + patches * .35f - 1.08f) * .60f);

        // Feet wear the lawn thin where somebody always stands, and between the ends, beside the pitch.
        var feet = .75f * MathF.Exp(-MathF.Pow((aside - 2.15f) / .5f, 2)) * Rise(12 - along, 2);
        foreach (var spot in spots)
        {
            var far = ((x - spot.X) * (x - spot.X) + (along - spot.Y) * (along - spot.Y)) / (spot.Z * spot.Z);
            feet = far < 5 ? MathF.Max(feet, MathF.Exp(-far)) : feet;
        }
        return Cover(colour, share, straw, Step(feet * .55f + crumbs - 1.05f) * .34f);
    }

    private static (Vector3 Colour, float Share) Cover(Vector3 below, float share, Vector3 colour, float strength)
    {
        strength = Math.Clamp(strength, 0, 1);
        var whole = share + strength * (1 - share);
        return (whole < .001f ? colour : Vector3.Lerp(below, colour, strength / whole), whole);
    }

    private static float Rise(float metres, float over) => Math.Clamp(metres / over, 0, 1);

    private static float Step(float above) => Math.Clamp(above * 2.2f + .5f, 0, 1);
}
