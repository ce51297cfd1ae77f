namespace Game;

/// <summary>What spectators wear: the shirts of one of the two sides, whose people sit together in blocks, or summer clothes.</summary>
public sealed class CrowdColours(int homeClub, int otherClub)
{
    /// <summary>White and bright, or dark; nothing like skin, or stands would look full of bare chests.</summary>
    private static readonly Vector3[] plain =
    [
        new(.93f, .93f, .92f), new(.91f, .92f, .93f), new(.88f, .88f, .85f), new(.84f, .86f, .90f), new(.58f, .70f, .84f), new(.34f, .46f, .68f), new(.17f, .22f, .38f), new(.24f, .30f, .42f),
        new(.13f, .14f, .17f), new(.20f, .21f, .24f), new(.50f, .54f, .60f), new(.36f, .38f, .41f), new(.70f, .19f, .20f), new(.86f, .74f, .28f), new(.42f, .64f, .55f), new(.78f, .50f, .62f),
        new(.20f, .40f, .31f), new(.36f, .40f, .30f), new(.40f, .18f, .24f), new(.45f, .40f, .58f),
    ];

    private static readonly Vector3 white = new(.95f);

    private readonly (Vector3 Main, Vector3 Second) home = Read(homeClub), other = Read(otherClub);

    /// <summary>Shares of a block that wear the shirts of either side.</summary>
    private static (float Home, float Other) SharesOf(int block) => Noise.Random(block, 3, 77) switch
    {
        < .42f => (.56f, .03f),
        < .64f => (.04f, .52f),
        _ => (.22f, .12f),
    };

    /// <summary>The colours of the side whose people sit here, for flags and banners.</summary>
    public (Vector3 Main, Vector3 Second) Side(int block, int number)
    {
        var shares = SharesOf(block);
        return Noise.Random(block, number, 78) * (shares.Home + shares.Other) < shares.Home ? home : other;
    }

    /// <summary>Two neighbours.</summary>
    public (Vector3 First, Vector3 Second) Choose(int block, int seat, int row)
    {
        var shares = SharesOf(block);
        return (One(20), One(21));

        Vector3 One(int seed)
        {
            var (chance, which) = (Noise.Random(seat, row, seed), Noise.Random(seat, row, seed + 2));
            var colour = chance < shares.Home ? Shirt(home) : chance > 1 - shares.Other ? Shirt(other) : plain[(int)(which * plain.Length) % plain.Length];
            // Shirts fade with the years, and some have pulled a jacket over theirs.
            var age = Noise.Random(seat, row, seed + 4);
            return Vector3.Lerp(colour, new Vector3(Vector3.Dot(colour, new(.3f, .55f, .15f))), .28f * age) * (.78f + .28f * Noise.Random(seat, row, seed + 6));

            // This year's shirt, the darker one of another year, a pale one for hot days, or the second colour.
            Vector3 Shirt((Vector3 Main, Vector3 Second) side) => which switch
            {
                < .48f => side.Main,
                < .64f => side.Main * .52f,
                < .78f => Vector3.Lerp(side.Main, Vector3.One, .62f) is var pale && IsLikeSkin(pale) ? white : pale,
                _ => side.Second,
            };
        }
    }

    private static (Vector3 Main, Vector3 Second) Read(int club)
    {
        var colours = ClubColours.Of(club);
        var second = new Vector3(colours.Second.Red, colours.Second.Green, colours.Second.Blue) / 255;
        return (new Vector3(colours.Main.Red, colours.Main.Green, colours.Main.Blue) / 255, IsLikeSkin(second) ? white : second);
    }

    private static bool IsLikeSkin(Vector3 colour) => colour.X > colour.Y && colour.Y > colour.Z && colour.Z / colour.X is > .3f and < .82f;
}
