namespace Game;

/// <summary>The pictures that tell where the match is played: with roofs, masts and sky.</summary>
public static class WideLens
{
    /// <summary>Degrees beside the length or the breadth of the ground at which a mast stands.</summary>
    public const float TowardsAMast = 42;

    // A camera kneels beside a man: metres from him and above the lawn, and degrees by which it looks up and past him.

    private const float Near = 3.3f;
    private const float Kneeling = .75f;
    private const float LooksUp = 10.5f;
    private const float PastHim = 11;

    /// <summary>Degrees from top to bottom of its picture.</summary>
    private const float LowView = 48;

    // Another one stands on a crane.

    private const float Crane = 15;
    private const float LooksDown = 2;
    private const float HighView = 44;

    /// <summary>Somebody stands tall before the stands, with the sky over him.</summary>
    /// <param name="bearing">From him to the camera.</param>
    public static Shot Below(Vector3 man, float bearing) =>
        new(man with { Y = Kneeling } + GroundPlan.Direction(bearing) * Near, new(-LooksUp, 270 - bearing + PastHim, 0), LowView);

    /// <summary>The whole field from above the boards.</summary>
    /// <param name="bearing">From the middle to the camera.</param>
    public static Shot Over(float bearing) =>
        new(GroundPlan.Direction(bearing) * LongLens.InsideTheBoards + Vector3.UnitY * Crane, new(LooksDown, 270 - bearing, 0), HighView);
}
