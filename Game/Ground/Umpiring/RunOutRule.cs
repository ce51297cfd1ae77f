namespace Game;

/// <summary>Whether a batsman is out of his ground.</summary>
public static class RunOutRule
{
    /// <param name="pointsZ">How far along the pitch feet and bat are; one of them at or behind a crease saves him.</param>
    public static bool IsOut(params ReadOnlySpan<float> pointsZ)
    {
        foreach (var z in pointsZ)
        {
            if (Math.Abs(z) >= GroundPlay.creaseEdge)
            {
                return false;
            }
        }
        return true;
    }

    /// <summary>So close that the third umpire has to look.</summary>
    public static bool IsTight(float batZ) => Math.Abs(batZ) is > 8.35f and < 9;
}
