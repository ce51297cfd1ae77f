namespace Game;

/// <summary>Who works between the boards and the stands: stewards here and there, photographers side by side, and one behind each camera.</summary>
public static class Ringside
{
    // Metres from the middle.
    private const float BehindBoards = 71.6f;
    private const float BehindCameras = 74.95f;

    // Metres.
    private const float PathWidth = 1.6f;
    public const float Step = .5f; // on which photographers stand

    private static readonly Vector3[]
        wear = [new(.93f, .95f, .16f), new(.10f, .42f, .72f), new(.22f, .30f, .46f), new(.80f, .82f, .84f), new(.15f, .17f, .21f)],
        coats = [new(.28f, .42f, .62f), new(.15f, .17f, .21f), new(.36f, .38f, .40f), new(.62f, .22f, .20f)];

    /// <summary>
    /// Stands turn by quarters while benches and sight screens stay: what is free in one quarter must be free in all of them.
    /// </summary>
    private static readonly (float From, float To)[] free = [(8.5f, 24.5f), (31.5f, 40.5f), (47.5f, 81.5f)];

    public static List<Pair> People(StadiumPlan plan, Func<Vector3, float> sunlight)
    {
        var stands = Enumerable.Range(0, plan.Stands.Length).Select(stand => new StandBuilder(plan, stand)).ToArray();
        return [.. Everybody(sunlight).Where(pair => !Array.Exists(stands, stand => stand.IsBeforeASheet(pair.Place)))];
    }

    private static IEnumerable<Pair> Everybody(Func<Vector3, float> sunlight) =>
    [
        .. from quarter in Enumerable.Range(0, 4)
           from place in Enumerable.Range(0, 90)
           let chance = Noise.Random(place, quarter, 131)
           let arePhotographers = place is > 12 and < 20 or > 66 and < 73
           where IsFree(place) && IsFree(place + 1) && chance < (arePhotographers ? .85f : .42f)
           select At(quarter * 90 + place + chance, BehindBoards + PathWidth * Noise.Random(place, quarter, 132),
               arePhotographers ? Step : 0, arePhotographers ? coats : wear, sunlight),
        .. YardThings.Cameramen.Select(degrees => At(degrees, BehindCameras, YardThings.Platform, coats, sunlight)),
    ];

    /// <summary>Those who look after the ways between the seats.</summary>
    public static IEnumerable<Pair> Stewards(StadiumPlan plan, Func<Vector3, float> sunlight) =>
        from stand in Enumerable.Range(0, plan.Stands.Length)
        from foot in new StandBuilder(plan, stand).Stewards()
        select new Pair(foot, wear[stand % 2], wear[stand % 2], sunlight(foot + Vector3.UnitY));

    /// <summary>Whether neither a bench nor a sight screen ever stands before the first row there.</summary>
    public static bool IsFree(float degrees) => free.Any(part => (degrees + 360) % 90 is var place && place > part.From && place < part.To);

    private static Pair At(float degrees, float radius, float height, Vector3[] clothes, Func<Vector3, float> sunlight)
    {
        var foot = Boundary.At(float.DegreesToRadians(degrees), radius, height);
        return new Pair(foot, One(1), One(2), sunlight(foot + Vector3.UnitY));

        Vector3 One(int seed) => clothes[(int)(Noise.Random((int)(degrees * 16), seed, 133) * clothes.Length)];
    }
}
