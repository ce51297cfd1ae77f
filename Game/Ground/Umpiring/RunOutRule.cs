namespace Game;

/// <summary>Whether a batsman is out of his ground.</summary>
public static class RunOutRule
{
    // Metres from the middle of the pitch to his bat: between them the third umpire has to look.
    private const float PlainlyOut = 8.35f;
    private const float PlainlyIn = 9;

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

    public static bool IsTight(float batZ) => Math.Abs(batZ) is > PlainlyOut and < PlainlyIn;
}
