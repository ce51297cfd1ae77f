namespace Game;

/// <summary>How a ball comes off the outfield, the rope and the boards.</summary>
public static class FieldBounce
{
    public const float HighestHop = 1.2f; // metres
    public const float HeightKept = .35f; // as a share of the last hop

    /// <param name="offTheBoards">The boards have taken the life out of it.</param>
    public static float Height(float hop, bool offTheBoards) => Math.Min(HighestHop, hop * HeightKept * (offTheBoards ? .5f : 1));

    /// <summary>A rolling ball pops up off the rope, the higher the faster it comes.</summary>
    /// <returns>Height and length of the hop.</returns>
    public static (float Height, float Length) OffTheRope(float speed)
    {
        var pace = Math.Clamp(speed / 16, 0, 1);
        return (.2f + .4f * pace, .4f + 1.6f * pace);
    }
}
