namespace Game;

/// <summary>What spectators wear: the shirts of one of the two sides, whose people sit together in blocks, or summer clothes.</summary>
public sealed class CrowdColours(int homeClub, int otherClub)
{
    /// <summary>White and bright, or dark; nothing like skin, or stands would look full of bare chests.</summary>
    private static readonly Vector3[] plain =
    [
        new(.93f, .93f, .92f), new(.90f, .90f, .88f), new(.82f, .84f, .87f), new(.56f, .66f, .78f), new(.32f, .42f, .60f), new(.17f, .22f, .38f), new(.20f, .25f, .36f), new(.14f, .17f, .27f),
        new(.13f, .14f, .17f), new(.15f, .15f, .17f), new(.20f, .21f, .24f), new(.50f, .52f, .56f), new(.36f, .38f, .41f), new(.28f, .29f, .32f), new(.58f, .17f, .18f), new(.74f, .64f, .32f),
        new(.38f, .52f, .47f), new(.64f, .46f, .54f), new(.18f, .33f, .27f), new(.33f, .36f, .28f), new(.36f, .17f, .22f), new(.38f, .35f, .48f),
    ];

    private static readonly Vector3 white = new(.95f);

    private readonly (Vector3 Main, Vector3 Second) home = Read(homeClub), other = Read(otherClub);

    /// <summary>Shares of a block that wear the shirts of either side.</summary>
    private static (float Home, float Other) SharesOf(int block) => Noise.Random(block, 3, 77) switch
    {
        < .42f => (.46f, .03f),
        < .64f => (.04f, .44f),
        _ => (.18f, .10f),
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
        var (first, second) = (One(20), One(21));
        return (first, Vector3.Distance(first, second) < .2f ? One(28) : second);

        Vector3 One(int seed)
        {
            var (chance, which) = (Noise.Random(seat, row, seed), Noise.Random(seat, row, seed + 2));
            var colour = chance < shares.Home ? Shirt(home) : chance > 1 - shares.Other ? Shirt(other) : plain[(int)(which * plain.Length) % plain.Length];
            // Shirts fade with the years, and some have pulled a jacket over theirs.
            var age = Noise.Random(seat, row, seed + 4);
            return Vector3.Lerp(colour, new Vector3(Vector3.Dot(colour, new(.3f, .55f, .15f))), (.12f + .34f * age)) * (.68f + .36f * Noise.Random(seat, row, seed + 6));

            // This year's shirt, the darker one of another year, a pale one for hot days, or the second colour.
            Vector3 Shirt((Vector3 Main, Vector3 Second) side) => which switch
            {
                < .48f => side.Main,
                < .64f => side.Main * .52f,
                < .72f => Vector3.Lerp(side.Main, Vector3.One, .75f) is var pale && IsLikeSkin(pale) ? white : pale,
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
