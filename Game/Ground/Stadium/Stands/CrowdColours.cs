namespace Game;

/// <summary>What spectators wear: the shirts of one of the two sides, whose people sit together in blocks, or summer clothes.</summary>
public sealed class CrowdColours(int homeClub, int otherClub)
{
    /// <summary>White and bright, or dark; nothing like skin, or stands would look full of bare chests.</summary>
    private static readonly Vector3[] plain =
    [
        new(.96f, .96f, .95f), new(.94f, .95f, .96f), new(.93f, .93f, .90f), new(.90f, .92f, .95f), new(.62f, .77f, .93f), new(.36f, .52f, .80f), new(.16f, .22f, .42f),
        new(.14f, .15f, .19f), new(.55f, .60f, .68f), new(.86f, .17f, .20f), new(.98f, .83f, .22f), new(.46f, .79f, .64f), new(.95f, .55f, .72f), new(.20f, .48f, .34f),
    ];

    private static readonly Vector3 white = new(.95f);

    private readonly (Vector3 Main, Vector3 Second) home = Read(homeClub), other = Read(otherClub);

    /// <summary>Shares of a block that wear the shirts of either side.</summary>
    private static (float Home, float Other) SharesOf(int block) => Noise.Random(block, 3, 77) switch
    {
        < .42f => (.74f, .03f),
        < .64f => (.04f, .70f),
        _ => (.26f, .14f),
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
            return colour * (.86f + .14f * Noise.Random(seat, row, seed + 4));

            Vector3 Shirt((Vector3 Main, Vector3 Second) side) => which < .84f ? side.Main : side.Second;
        }
    }

    private static (Vector3 Main, Vector3 Second) Read(int club)
    {
        var colours = ClubColours.Of(club);
        var second = new Vector3(colours.Second.Red, colours.Second.Green, colours.Second.Blue) / 255;
        return (new Vector3(colours.Main.Red, colours.Main.Green, colours.Main.Blue) / 255, IsLikeSkin(second) ? white : second);
    }

    private static bool IsLikeSkin(Vector3 colour) => colour.X > colour.Y && colour.Y > colour.Z && colour.Z / colour.X is > .3f and < .75f;
}
