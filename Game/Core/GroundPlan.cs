namespace Game;

/// <summary>Measures over the ground. A bearing is in degrees: 0 along +x, 90 along +z, always below 360.</summary>
public static class GroundPlan
{
    // Metres.
    public const float Rope = 68; // from the middle
    private const float StumpsZ = 10;
    private const float StumpsRoom = .4f; // that a runner leaves round them

    public static float Distance(Vector3 from, Vector3 to) => Vector2.Distance(Flat(from), Flat(to));

    /// <summary>Distance from the middle of the pitch.</summary>
    public static float FromCentre(Vector3 place) => Flat(place).Length();

    /// <summary>Distance from the nearer wicket.</summary>
    public static float FromStumps(Vector3 place) => Distance(place, StumpsAt(place));

    public static float Bearing(Vector3 from, Vector3 to) =>
        Turned(float.RadiansToDegrees(MathF.Atan2(to.Z - from.Z, to.X - from.X)), 0);

    public static float Turned(float bearing, float by)
    {
        var turned = (bearing + by) % 360;
        return turned < 0 ? turned + 360 : turned;
    }

    /// <summary>The angle between two bearings, 0 to 180.</summary>
    public static float Between(float one, float other)
    {
        var difference = Math.Abs(one - other) % 360;
        return Math.Min(difference, 360 - difference);
    }

    /// <summary>Whether the ball passes a fielder who looks at the bat on the side of the larger bearings.</summary>
    public static bool IsRight(float ball, float fielder) => Turned(ball, -fielder) is > 0 and <= 180;

    /// <summary>The same way along the ground, one metre long.</summary>
    public static Vector3 Level(Vector3 way) => Vector3.Normalize(way with { Y = 0 });

    public static Vector3 Direction(float bearing)
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(bearing));
        return new(cosine, 0, sine);
    }

    /// <summary>Where to head for, as far away as the target, so that the way leads past a wicket that stands before it.</summary>
    public static Vector3 RoundStumps(Vector3 place, Vector3 target)
    {
        var stumps = StumpsAt(place);
        var (away, left) = (Distance(place, stumps), Distance(place, target));
        var (straight, blocked) = (Bearing(place, target), Bearing(place, stumps));
        var room = float.RadiansToDegrees(MathF.Asin(Math.Min(StumpsRoom / away, 1)));
        if (left < away || Between(straight, blocked) >= room)
        {
            return target;
        }
        return place + Direction(blocked + (Turned(straight, -blocked) < 180 ? room : -room)) * left;
    }

    /// <summary>Nobody runs into a wicket.</summary>
    public static Vector3 BesideStumps(Vector3 place)
    {
        var stumps = StumpsAt(place);
        return Distance(place, stumps) < StumpsRoom ? stumps + Direction(Bearing(stumps, place)) * StumpsRoom : place;
    }

    /// <summary>One of ten sectors of 36 degrees: 1 lies behind the bowler, 6 behind the striker.</summary>
    public static int Segment(float bearing) => (17 - (int)(Turned(bearing, 0) / 36)) % 10 + 1;

    private static Vector3 StumpsAt(Vector3 place) => new(0, place.Y, MathF.CopySign(StumpsZ, place.Z));

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Z);
}
