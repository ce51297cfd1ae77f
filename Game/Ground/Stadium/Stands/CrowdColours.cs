namespace Game;

/// <summary>What spectators wear: the shirts of one of the two sides, whose people sit together in blocks, or summer clothes.</summary>
public sealed class CrowdColours(int homeClub, int otherClub)
{
    /// <summary>Light summer clothes, and a few dark ones; nothing like skin, or stands would look full of bare chests.</summary>
    private static readonly Vector3[] plain =
    [
        new(.93f, .93f, .92f), new(.90f, .90f, .88f), new(.88f, .89f, .91f), new(.82f, .84f, .87f),
        new(.60f, .72f, .86f), new(.52f, .64f, .80f), new(.32f, .45f, .68f), new(.19f, .26f, .46f),
        new(.20f, .25f, .36f), new(.15f, .15f, .17f), new(.62f, .64f, .67f), new(.42f, .44f, .48f),
        new(.70f, .17f, .18f), new(.86f, .76f, .34f), new(.46f, .62f, .54f), new(.22f, .38f, .30f),
    ];

    private static readonly Vector3 white = new(.95f);

    private readonly (Vector3 Main, Vector3 Second) home = Read(homeClub), other = Read(otherClub);

    /// <summary>Shares of a block that wear the shirts of either side.</summary>
    private static (float Home, float Other) SharesOf(int block) => Noise.Random(block, 3, 77) switch
    {
        < .42f => (.74f, .02f),
        < .64f => (.03f, .70f),
        _ => (.16f, .08f),
    };

    /// <summary>By how much those of one side are more than those of the other, as a share of the block.</summary>
    public static float Lead(int block, bool isHome)
    {
        var (home, other) = SharesOf(block);
        return isHome ? home - other : other - home;
    }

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
        // Supporters come in groups.
        var group = Math.Clamp(Noise.At(seat / 3.5f % 512, row / 3f + block % 97, 512, 79) * 2.2f - .1f, .35f, 1.25f);
        return (One(20), One(21));

        Vector3 One(int seed)
        {
            var (chance, which) = (Noise.Random(seat, row, seed), Noise.Random(seat, row, seed + 2));
            var colour =
                chance < shares.Home * group
                    ? Shirt(home)
                    : chance > 1 - shares.Other * group ? Shirt(other) : plain[(int)(which * plain.Length) % plain.Length];
            // Shirts fade with the years, and some have pulled a jacket over theirs.
            var age = Noise.Random(seat, row, seed + 4);
            return Vector3.Lerp(colour, new Vector3(Vector3.Dot(colour, new(.3f, .55f, .15f))), .04f + .22f * age)
                * (.84f + .20f * Noise.Random(seat, row, seed + 6));

            // This year's shirt, the darker one of another year, a pale one for hot days, or the second colour.
            Vector3 Shirt((Vector3 Main, Vector3 Second) side) => which switch
            {
                < .68f => side.Main,
                < .80f => side.Main * .62f,
                < .88f => Vector3.Lerp(side.Main, Vector3.One, .75f) is var pale && IsLikeSkin(pale) ? white : pale,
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
