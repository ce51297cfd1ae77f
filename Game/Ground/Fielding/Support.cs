namespace Game;

/// <summary>Where a fielder goes who leaves the ball to another: behind him, in case it gets through, or after it, off its way.</summary>
public static class Support
{
    // Metres from who takes the ball, where it may get through to him.
    private const float Beyond = 8;
    private const float BesideTheBall = 1.2f;

    // Metres from him on the side of the bat, where the throw will come.
    private const float Before = 9;
    private const float BesideTheThrow = 6.5f;

    /// <summary>Metres.</summary>
    private const float RoomBeforeRope = 2;

    /// <param name="bearing">Where the ball goes.</param>
    /// <returns>The side of its way on which he is, 1 or -1.</returns>
    public static int SideOf(Vector3 fielder, Vector3 taker, float bearing) => Vector3.Dot(fielder - taker, Aside(bearing)) > 0 ? 1 : -1;

    /// <param name="taker">Where the other meets the ball.</param>
    public static Vector3 Place(Vector3 fielder, int side, Vector3 taker, float bearing)
    {
        var (way, aside) = (GroundPlan.Direction(bearing), Aside(bearing) * side);
        var behind = taker + way * Beyond + aside * BesideTheBall;
        return Vector3.Dot(fielder - taker, way) > 0 && GroundPlan.FromCentre(behind) < GroundPlan.Rope - RoomBeforeRope
            ? behind
            : taker - way * Before + aside * BesideTheThrow;
    }

    private static Vector3 Aside(float bearing) => GroundPlan.Direction(bearing - 90);
}
