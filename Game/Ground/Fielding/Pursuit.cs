namespace Game;

/// <summary>Where to run after a ball that is already past.</summary>
public static class Pursuit
{
    private const float SecondsPerStep = .1f;
    private const float SecondsOfLongestChase = 10;

    /// <summary>Metres a second that he is faster than the ball, for each metre that he is away.</summary>
    private const float Closing = 5;

    /// <summary>The first place where he is as soon as the ball, or the farthest that it gets to.</summary>
    /// <param name="friction">Metres a second that the ball loses in each second.</param>
    public static Vector3 Aim(Vector3 ball, float bearing, float speed, float friction, Vector3 fielder, float pace)
    {
        var way = GroundPlan.Direction(bearing) * SecondsPerStep;
        var place = ball with { Y = 0 };
        for (var time = 0f; time < SecondsOfLongestChase && speed > 0; time += SecondsPerStep, speed -= friction * SecondsPerStep)
        {
            if (GroundPlan.Distance(fielder, place) <= pace * time || GroundPlan.FromCentre(place) > GroundPlan.Rope)
            {
                break;
            }
            place += way * speed;
        }
        return place;
    }

    /// <summary>Who has caught up with a ball that he cannot take yet goes along with it, a moment ahead.</summary>
    public static float Pace(Vector3 ball, float bearing, float speed, Vector3 fielder, float pace) =>
        Math.Min(pace, speed + Closing * GroundPlan.Distance(fielder, ball + GroundPlan.Direction(bearing) * speed * SecondsPerStep));
}
