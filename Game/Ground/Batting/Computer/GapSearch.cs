namespace Game;

/// <summary>Finds the way between two fielders.</summary>
public static class GapSearch
{
    private const float Widest = 30;

    /// <summary>The middle of the gap around a direction, at most 30 degrees to either side.</summary>
    public static float Middle(float angle, IEnumerable<float> fielders)
    {
        var (lower, upper) = (angle - Widest, angle + Widest);
        foreach (var fielder in fielders)
        {
            if (fielder > angle)
            {
                upper = Math.Min(upper, fielder);
            }
            else if (fielder < angle)
            {
                lower = Math.Max(lower, fielder);
            }
        }
        return (lower + upper) / 2;
    }
}
