namespace Game;

/// <summary>
/// A struck coin: rim, beads and a head or a wicket stand out of the field. Metal mirrors what is round it, so its light and shade are
/// painted: bands that run out from the middle, and an edge of light and one of shade on all that is raised.
/// </summary>
public static class CoinPaint
{
    private const int Size = 256;

    /// <summary>How much brighter a slope is that faces the light, and how strong the bands are.</summary>
    private const float Relief = .8f, Sheen = .26f;

    private static readonly Vector3 dark = new(.10f, .055f, .02f), gold = new(.72f, .50f, .20f), bright = new(1, .93f, .72f);

    public static Texture Texture(bool isHeads) => new(Size, Size, () => Paint(isHeads ? Head : Wicket));

    /// <param name="figure">How far a place is outside of what the coin shows.</param>
    private static byte[] Paint(Func<Vector2, float> figure)
    {
        var texels = new byte[Size * Size * 4];
        Parallel.For(0, Size, row =>
        {
            for (var column = 0; column < Size; column++)
            {
                var colour = ColourAt(new Vector2(column + .5f, row + .5f) * (2f / Size) - Vector2.One, figure);
                var texel = texels.AsSpan((row * Size + column) * 4, 4);
                texel[0] = Byte(colour.X);
                texel[1] = Byte(colour.Y);
                texel[2] = Byte(colour.Z);
                texel[3] = 255;
            }
        });
        return texels;

        // The light of a texel is its square.
        static byte Byte(float light) => (byte)(255 * MathF.Sqrt(Math.Clamp(light, 0, 1)));
    }

    private static Vector3 ColourAt(Vector2 place, Func<Vector2, float> figure)
    {
        const float near = 1.5f / Size;
        var slope = (HeightAt(place + new Vector2(near, near), figure) - HeightAt(place - new Vector2(near, near), figure)) * Relief;
        var angle = MathF.Atan2(place.Y, place.X);
        var bands = (MathF.Cos(2 * angle - .9f) + .45f * MathF.Cos(5 * angle + 1)) * Sheen;
        // Many hands have darkened the field and polished what stands out.
        var light = .30f + .22f * HeightAt(place, figure) + bands * .6f + slope + (Noise.Random((int)(place.X * 90), (int)(place.Y * 90), 7) - .5f) * .05f;
        return light < .5f ? Vector3.Lerp(dark, gold, Math.Max(light, 0) * 2) : Vector3.Lerp(gold, bright, Math.Min(light * 2 - 1, 1));
    }

    /// <summary>From 0 in the field to 1 on the rim, with soft edges.</summary>
    private static float HeightAt(Vector2 place, Func<Vector2, float> figure)
    {
        var (out_, angle) = (place.Length(), MathF.Atan2(place.Y, place.X));
        if (out_ > .97f)
        {
            // The milled edge.
            return MathF.Sin(angle * 90) > 0 ? 1 : .2f;
        }
        var bead = new Vector2((angle * 48 / MathF.Tau - MathF.Round(angle * 48 / MathF.Tau)) * MathF.Tau / 48 * .81f, out_ - .81f);
        // Who looks at it on the grass sees the figure upright.
        var upright = new Vector2(place.Y, -place.X);
        return Math.Max(Math.Max(Raised(.88f - out_), Raised(bead.Length() - .030f)), Raised(figure(upright)));
    }

    private static float Wicket(Vector2 place)
    {
        var beyond = float.MaxValue;
        for (var stump = -1; stump <= 1; stump++)
        {
            beyond = Math.Min(beyond, Box(place - new Vector2(stump * .24f, .08f), new Vector2(.055f, .42f)));
        }
        foreach (var side in (ReadOnlySpan<float>)[-.125f, .125f])
        {
            beyond = Math.Min(beyond, Box(place - new Vector2(side, -.41f), new Vector2(.105f, .035f)));
        }
        return beyond;
    }

    /// <summary>Head and shoulders.</summary>
    private static float Head(Vector2 place)
    {
        var shoulders = Math.Max((place - new Vector2(0, .50f)).Length() - .42f, place.Y - .44f);
        return Math.Min((place - new Vector2(0, -.24f)).Length() - .23f, shoulders);
    }

    /// <param name="beyond">How far outside a shape; below 0 inside it.</param>
    private static float Raised(float beyond) => Math.Clamp(.5f - beyond / .035f, 0, 1);

    private static float Box(Vector2 place, Vector2 half) => Math.Max(Math.Abs(place.X) - half.X, Math.Abs(place.Y) - half.Y);
}
