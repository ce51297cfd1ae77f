/*
 * Makes a square picture of the land as bytes, four to a texel. Paint asks Tone for the colour of
 * each texel; Tone mixes the country's colours by noise, draws lines along the cracks between
 * cells and, for the harbour, sets a quay into the water.
 */
namespace Game;

/// <summary>Paints the land round a ground as a bird sees it: cells with lines between them, which are fields, streets or waves.</summary>
internal static class LandMap
{
    public const int Size = 512;

    /// <summary>Cells from one side to the other.</summary>
    private const int Cells = 14;

    public static byte[] Paint(Country country)
    {
        var texels = new byte[Size * Size * 4];
        // Rows can run side by side because each writes only its own bytes and Tone changes
        // nothing shared.
        Parallel.For(0, Size, y =>
        {
            for (var x = 0; x < Size; x++)
            {
                // The clamp keeps each part within what a byte holds.
                var tone = Vector3.Clamp(Tone(country, x, y), Vector3.Zero, Vector3.One) * 255;
                var texel = texels.AsSpan((y * Size + x) * 4, 4);
                (texel[0], texel[1], texel[2], texel[3]) = ((byte)tone.X, (byte)tone.Y, (byte)tone.Z, 255);
            }
        });
        return texels;
    }

    private static Vector3 Tone(Country country, int x, int y)
    {
        var (one, other, line) = ColoursOf(country);
        var (u, v) = (x / (float)Size * Cells, y / (float)Size * Cells);
        var bend = Noise.Layers(u, v, Cells, 3, 7) * .8f;
        var fromMiddle = new Vector2(x - Size / 2, y - Size / 2);
        // Land is whatever lies more than .27 of a turn (97 degrees) from straight down the
        // picture, or within 53.8 texels of the middle.
        var isQuay = country == Country.Harbour && IsQuay(fromMiddle);
        // Water varies smoothly, six times finer down the picture than across; elsewhere the cut
        // to whole numbers gives each cell one shade.
        var field = country == Country.Harbour ? Noise.Layers(u, v * 6, Cells, 4, 3) : .25f + .5f * Noise.Random((int)(u + bend), (int)(v - bend), 17);
        // The quay is paved up to about 65 texels from the middle and fully green from about 94.
        var tone =
            isQuay
                ? Vector3.Lerp(new(.52f, .51f, .48f), new(.36f, .44f, .24f), Math.Clamp(fromMiddle.Length() / Size * 18 - 2.3f, 0, 1))
                : Vector3.Lerp(one, other, field);
        // 0 on a crack up to .03 and 1 from about .075.
        var inside = Math.Clamp((Noise.Cracks(u + bend, v + bend, 5 + (int)country) - .03f) * 22, 0, 1);
        // On the quay both ends of the mix are the same, so no lines show.
        return Vector3.Lerp(isQuay ? tone : line, tone, inside) * (.84f + .32f * Noise.Layers(u * 6, v * 6, Cells * 6, 4, 9));
    }

    /// <summary>The ground itself and the town behind it stand on land.</summary>
    private static bool IsQuay(Vector2 fromMiddle) =>
        MathF.Abs(MathF.Atan2(fromMiddle.X, fromMiddle.Y) / MathF.Tau) > .27f || fromMiddle.Length() < Size * .105f;

    private static (Vector3 One, Vector3 Other, Vector3 Line) ColoursOf(Country country) => country switch
    {
        Country.Harbour => (new(.20f, .40f, .50f), new(.26f, .48f, .56f), new(.24f, .44f, .53f)),
        Country.Works => (new(.44f, .42f, .37f), new(.50f, .47f, .42f), new(.36f, .35f, .34f)),
        Country.City => (new(.42f, .42f, .44f), new(.50f, .49f, .50f), new(.34f, .34f, .37f)),
        Country.Marsh => (new(.42f, .47f, .26f), new(.52f, .52f, .32f), new(.42f, .52f, .54f)),
        Country.Mountains => (new(.34f, .42f, .30f), new(.44f, .50f, .36f), new(.28f, .35f, .28f)),
        Country.Forest => (new(.20f, .30f, .17f), new(.27f, .37f, .21f), new(.36f, .36f, .26f)),
        _ => (new(.36f, .46f, .22f), new(.55f, .56f, .30f), new(.24f, .34f, .17f)),
    };
}
