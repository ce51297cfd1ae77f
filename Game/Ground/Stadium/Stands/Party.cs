namespace Game;

/// <summary>Friends on a bank of grass, two by two, most of them round a blanket.</summary>
/// <param name="Middle">Metres along the bank and back from its front.</param>
/// <param name="Turn">Of the blanket; they have put it down as it came.</param>
/// <param name="Blanket">Half its length and width; nothing where they stand or sit on the grass.</param>
/// <param name="Shade">Whether they have brought a parasol.</param>
public sealed record Party(Vector2 Middle, float Turn, Vector2 Blanket, bool Shade, int Number, IReadOnlyList<Party.Guest> Guests)
{
    // Metres from one party to the next.
    private const float RoomBeside = 2.9f;
    private const float RoomBehind = 2.3f;

    /// <param name="half">Half the length of the bank.</param>
    /// <param name="depth">Metres to its crest.</param>
    /// <param name="bank">Its number: no two banks are alike.</param>
    public static IEnumerable<Party> On(float half, float depth, int bank)
    {
        for (var row = 0; row < (int)(depth / RoomBehind); row++)
        {
            for (var column = 0; column < (int)(half * 2 / RoomBeside); column++)
            {
                var number = bank * 4096 + row * 128 + column;
                var middle = new Vector2(-half + (column + row % 2 * .5f + .25f + .6f * Chance(1)) * RoomBeside, (row + .35f + .6f * Chance(2)) * RoomBehind);
                // Crowded where one sees best, with lawn to spare elsewhere.
                var crowd = Math.Clamp((Noise.Layers(middle.X / 13 + 100, middle.Y / 8 + bank * 9, 256, 2, 45) - .5f) * 2.6f + .68f, .12f, .96f);
                if (Chance(3) < crowd)
                {
                    yield return Meet(middle, number, stands: Chance(4) < .03f + .16f * MathF.Pow(middle.Y / depth, 3));
                }

                float Chance(int seed) => Noise.Random(number, seed, 9);
            }
        }
    }

    private static Party Meet(Vector2 middle, int number, bool stands)
    {
        var count = stands ? 1 + (int)(Chance(5) * 3.4f) : 1 + (int)(MathF.Pow(Chance(5), 1.3f) * 7.9f);
        var (turn, reach) = ((Chance(6) - .5f) * 1.5f, .14f + .125f * count);
        var pairs = (count + 1) / 2;
        var guests = Enumerable.Range(0, pairs).Select(guest =>
        {
            var (sin, cos) = MathF.SinCos((guest + .55f * Noise.Random(number, guest, 11)) * MathF.Tau / pairs + turn);
            var far = reach * (.8f + .5f * Noise.Random(number, guest, 12));
            return new Guest(middle + new Vector2(cos * far * 1.25f, sin * far * .85f), stands);
        }).ToArray();
        var hasBlanket = !stands && Chance(7) < .72f;
        return new Party(middle, turn * .5f, hasBlanket ? new(.55f + .11f * count, .5f + .06f * count) : default,
            !stands && count > 1 && Chance(8) < .13f, number, guests);

        float Chance(int seed) => Noise.Random(number, seed, 10);
    }

    /// <param name="Place">Between the two.</param>
    public readonly record struct Guest(Vector2 Place, bool Stands);
}
