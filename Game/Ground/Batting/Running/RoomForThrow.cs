namespace Game;

/// <summary>How far a batsman steps aside for a throw: for the man who takes it, and for the ball.</summary>
public static class RoomForThrow
{
    // Metres.
    private const float Near = 2.6f; // who takes it needs so much room at the stumps
    private const float ForTheTaker = 1.1f; // that he gets from a batsman
    private const float ForTheBall = .55f; // from its way to the middle of a body
    private const float Back = .45f; // towards the taker, rather than far out
    private const float Farthest = 2.4f;

    /// <summary>Room that a batsman makes who does not run.</summary>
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

    /// <summary>Where a batsman who has run slows down behind his crease as the throw comes past.</summary>
    /// <param name="pace">His way in a second.</param>
    /// <param name="throwsPace">That of the ball.</param>
    public static Vector3 AsHeSlowsDown(Vector3 batsman, Vector3 pace, Vector3 ball, Vector3 throwsPace)
    {
        var way = Vector3.Normalize(throwsPace);
        var seconds = Vector3.Dot(batsman - ball, way) / throwsPace.Length();
        if (seconds <= 0)
        {
            return default;
        }
        // Farther out, and never back over his line.
        var outwards = new Vector3(way.Z, 0, -way.X) * (way.X * batsman.Z < 0 ? 1 : -1);
        var beside = Vector3.Dot(batsman + pace * seconds - ball, outwards);
        return Math.Abs(beside) < ForTheBall ? outwards * (ForTheBall - beside) : default;
    }
}
