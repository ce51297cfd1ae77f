namespace Game;

/// <summary>Finds the people of one side in the stands.</summary>
public static class Supporters
{
    /// <summary>Degrees clockwise from the striker's end: there the stand behind the bowler is.</summary>
    private const int BehindBowler = 180;

    /// <summary>Degrees from the middle of a picture of spectators to its sides, and how far above the middle of the ground it begins and ends.</summary>
    private const float ToTheSide = 3.2f;
    private const float Lowest = 1.9f;
    private const float Highest = 4.2f;

    private const float EyeHeight = 1.7f;

    /// <summary>Metres behind the front up to which one looks for rows.</summary>
    private const int Deepest = 30;

    /// <summary>Where to look from the middle to see them alone, or as many of them and as few others as there are in one picture.</summary>
    /// <param name="isHome">Of the player's side.</param>
    public static float DegreesOf(StadiumPlan plan, bool isHome)
    {
        var blocks = plan.Stands.Select((_, number) => new StandBuilder(plan, number)).ToArray();
        // The nearer to the stand behind the bowler the better.
        return Enumerable.Range(0, 90).SelectMany(static turn => new[] { BehindBowler + 2 * turn, BehindBowler - 2 * turn })
            .Where(middle => IsFull(plan, middle, Lowest) && IsFull(plan, middle, Highest))
            .Select(static middle => (float)middle).DefaultIfEmpty(BehindBowler)
            .MaxBy(middle => Share(middle - ToTheSide) + Share(middle) + Share(middle + ToTheSide));

        float Share(float degrees)
        {
            var place = Place(degrees, Lot.Front, 0);
            var stand = Array.FindIndex(plan.Stands, stand => new Lot(stand).Depth(place) is not null);
            return stand < 0 ? -1 : CrowdColours.Lead(blocks[stand].BlockOf(place), isHome);
        }
    }

    private static bool IsFull(StadiumPlan plan, float degrees, float up) => Enumerable.Range(0, 2 * Deepest)
        .Select(step => Lot.Front + step / 2f)
        .Any(away => plan.IsAmongSpectators(Place(degrees, away, EyeHeight + away * MathF.Tan(float.DegreesToRadians(up)))));

    private static Vector3 Place(float degrees, float away, float height)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new(sin * away, height, cos * away);
    }
}
