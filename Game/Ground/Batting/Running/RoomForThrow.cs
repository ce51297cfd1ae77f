namespace Game;

/// <summary>How far a batsman who does not run steps aside for a throw: for the man who takes it, and for the ball.</summary>
public static class RoomForThrow
{
    // Metres.
    private const float Near = 2.6f; // who takes it needs so much room at the stumps
    private const float ForTheTaker = 1.1f; // that he gets from a batsman
    private const float ForTheBall = .65f; // from its way to the middle of a body
    private const float Back = .2f; // towards the taker
    private const float Farthest = 2.4f;

    /// <param name="home">The batsman's place in his ground.</param>
    /// <returns>Metres along the crease.</returns>
    public static float Aside(Vector3 home, Vector3 taker, Vector3 thrower)
    {
        var away = home.X < taker.X ? -1 : 1;
        var wanted = GroundPlan.Distance(home, taker) < Near ? ForTheTaker : 0;
        var way = (taker - thrower) with { Y = 0 };
        if (way.Length() < Near || (taker.Z - home.Z) * way.Z <= 0)
        {
            // The ball does not pass him.
            return away * wanted;
        }
        var passes = away * (taker.X - home.X + (home.Z - taker.Z) * way.X / way.Z);
        var room = ForTheBall * way.Length() / Math.Abs(way.Z);
        var isClear = Math.Abs(wanted - passes) >= room;
        return away * (isClear ? wanted : passes - room >= -Back ? passes - room : Math.Min(passes + room, Farthest));
    }
}
