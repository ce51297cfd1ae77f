namespace Game;

/// <summary>What spectators wear: many the colours of one of the two sides, who like to sit together.</summary>
public sealed class CrowdColours(int homeClub, int otherClub)
{
    private static readonly Vector3[] plain =
    [
        new(.86f, .86f, .84f), new(.80f, .78f, .72f), new(.20f, .22f, .27f), new(.31f, .33f, .38f), new(.52f, .57f, .66f),
        new(.66f, .30f, .26f), new(.30f, .42f, .60f), new(.70f, .62f, .50f), new(.42f, .52f, .40f), new(.16f, .17f, .20f),
    ];

    private readonly Vector3[] home = Of(homeClub);
    private readonly Vector3[] other = Of(otherClub);

    /// <summary>Two neighbours at a place.</summary>
    public (Vector3 First, Vector3 Second) Choose(Vector3 place, int seat, int row)
    {
        // Wide patches of the stands belong to either side; in between sit people in ordinary clothes.
        var belongs = Noise.At(place.X * .07f + 40, place.Z * .07f + 40, 64, 77);
        return (One(20), One(21));

        Vector3 One(int seed)
        {
            var (chance, which) = (Noise.Random(seat, row, seed), Noise.Random(seat, row, seed + 2));
            var side = chance < (belongs - .3f) * 1.5f ? home : chance > 1 - (.42f - belongs) * 1.6f ? other : plain;
            return side[(int)(which * side.Length) % side.Length] * (.8f + .3f * Noise.Random(seat, row, seed + 4));
        }
    }

    private static Vector3[] Of(int club)
    {
        var colours = ClubColours.Of(club);
        var (main, second) = (new Vector3(colours.Main.Red, colours.Main.Green, colours.Main.Blue) / 255,
            new Vector3(colours.Second.Red, colours.Second.Green, colours.Second.Blue) / 255);
        return [main, main, main * .9f, second];
    }
}
