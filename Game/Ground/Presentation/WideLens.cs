namespace Game;

/// <summary>The pictures that tell where the match is played: with roofs, masts and sky.</summary>
public static class WideLens
{
    /// <summary>Degrees beside the length or the breadth of the ground at which a mast stands.</summary>
    public const float TowardsAMast = 42;

    /// <summary>Metres from a man to the camera that kneels beside him, and its height; degrees by which it looks up and past him, and of its picture.</summary>
    private const float Near = 3.3f, Kneeling = .75f, LooksUp = 10.5f, PastHim = 11, LowView = 48;

    /// <summary>Metres above the lawn of the camera on its crane; degrees by which it looks down, and of its picture.</summary>
    private const float Crane = 15, LooksDown = 2, HighView = 44;

    /// <summary>Somebody stands tall before the stands, with the sky over him.</summary>
    /// <param name="bearing">From him to the camera.</param>
    public static Shot Below(Vector3 man, float bearing) =>
        new(man with { Y = Kneeling } + GroundPlan.Direction(bearing) * Near, new(-LooksUp, 270 - bearing + PastHim, 0), LowView);

    /// <summary>The whole field from above the boards.</summary>
    /// <param name="bearing">From the middle to the camera.</param>
    public static Shot Over(float bearing) =>
        new(GroundPlan.Direction(bearing) * LongLens.InsideTheBoards + Vector3.UnitY * Crane, new(LooksDown, 270 - bearing, 0), HighView);
}
