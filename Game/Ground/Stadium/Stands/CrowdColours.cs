namespace Game;

/// <summary>What spectators wear: many the colours of one of the two sides, who like to sit together.</summary>
public sealed class CrowdColours(int homeClub, int otherClub, int hosts)
{
    private static readonly Vector3[] plain =
    [
        new(.82f, .82f, .80f), new(.76f, .74f, .68f), new(.17f, .19f, .25f), new(.28f, .30f, .34f), new(.40f, .46f, .54f), new(.24f, .29f, .38f),
        new(.45f, .29f, .25f), new(.52f, .54f, .57f), new(.54f, .47f, .38f), new(.34f, .37f, .29f), new(.12f, .13f, .15f), new(.36f, .29f, .24f), new(.66f, .62f, .58f),
    ];

    private readonly Vector3[] home = Of(homeClub, otherClub);
    private readonly Vector3[] other = Of(otherClub, homeClub);

    /// <summary>The side whose colour strikes the eye more has fewer people in it.</summary>
    private readonly float homeShare = Math.Clamp(MathF.Sqrt(Strength(otherClub)) / (MathF.Sqrt(Strength(homeClub)) + MathF.Sqrt(Strength(otherClub))), .36f, .64f);
    private readonly Vector3[] locals = Of(hosts, hosts);

    /// <summary>The colours of the side whose people sit here, for flags and banners.</summary>
    public (Vector3 Main, Vector3 Second) Side(Vector3 place) => BelongsTo(place) + (Noise.Random((int)(place.X * 3), (int)(place.Z * 3), 78) - .5f) * .6f > .5f ? (home[0], home[3]) : (other[0], other[3]);

    /// <summary>Two neighbours at a place.</summary>
    public (Vector3 First, Vector3 Second) Choose(Vector3 place, int seat, int row)
    {
        // Wide patches of the stands belong to either side; in between sit people in ordinary clothes.
        var belongs = BelongsTo(place);
        return (One(20), One(21));

        Vector3 One(int seed)
        {
            // About half wear a side's colour, more of them where its people sit together.
            var (chance, which, near) = (Noise.Random(seat, row, seed), Noise.Random(seat, row, seed + 2), Math.Clamp((belongs - .34f) * 3.1f, 0, 1));
            var (first, second) = (.98f * homeShare * float.Lerp(.08f, .82f, near), .98f * (1 - homeShare) * float.Lerp(.82f, .08f, near));
            var side = chance < first ? home : chance > 1 - second ? other : Noise.Random(seat, row, seed + 6) < .07f ? locals : plain;
            return side[(int)(which * side.Length) % side.Length] * (.66f + .40f * Noise.Random(seat, row, seed + 4));
        }
    }

    /// <summary>From 0 for one side to 1 for the other.</summary>
    private static float BelongsTo(Vector3 place) => Noise.At(place.X * .07f + 40, place.Z * .07f + 40, 64, 77);

    private static (Vector3 Main, Vector3 Second) Read(int club)
    {
        var colours = ClubColours.Of(club);
        return (new Vector3(colours.Main.Red, colours.Main.Green, colours.Main.Blue) / 255, new Vector3(colours.Second.Red, colours.Second.Green, colours.Second.Blue) / 255);
    }

    private static float Grey(Vector3 colour) => Vector3.Dot(colour, new Vector3(.3f, .55f, .15f));

    /// <summary>How much a colour strikes the eye among plain clothes: pure ones more than pale ones, warm ones most.</summary>
    private static float Strength(int club)
    {
        var main = Read(club).Main;
        var pure = MathF.Max(main.X, MathF.Max(main.Y, main.Z)) - MathF.Min(main.X, MathF.Min(main.Y, main.Z));
        return .4f + pure * (.6f + Math.Clamp(main.X - MathF.Max(main.Y, main.Z), 0, 1));
    }

    private static Vector3[] Of(int club, int rival)
    {
        var (main, second) = Read(club);
        // Cloth has been washed and lies in folds: never quite as strong as the club's own colour, and all about equally bright.
        var strength = Strength(club);
        main = Vector3.Lerp(main, new Vector3(Grey(main)), .20f + .14f * strength) * Math.Clamp(MathF.Sqrt(.37f / Grey(main)), .72f, 1.15f);
        // A second colour like the other side's first one would count for them.
        second = Vector3.Distance(second, Read(rival).Main) < .62f && rival != club ? main * .85f : second * .82f;
        return [main * .96f, main * .84f, main * .72f, second];
    }
}
