namespace Game;

/// <summary>Whether a ball on the pads would have hit the stumps.</summary>
public static class LbwRule
{
    /// <summary>A ball that pitches far outside the off stump, or outside leg at all, is not in line.</summary>
    public static bool IsInLine(float pitchedX, string batsmanHand)
    {
        var toLeg = batsmanHand == "right" ? pitchedX : -pitchedX;
        return toLeg is > -.7f and < .2f;
    }

    /// <summary>The fielders shout for a little more than the umpire gives.</summary>
    public static bool IsWorthAppeal(float height, float x, bool playerBats) =>
        height < (playerBats ? .78f : .76f) && Math.Abs(x) < .19f;

    /// <param name="canBeReviewed">The umpire gives what is closer, for it can still be reviewed.</param>
    public static bool IsOut(float height, float x, bool inLine, bool canBeReviewed) =>
        inLine && (IsHitting(height, x) || canBeReviewed && height <= .76f && Math.Abs(x) <= .171f);

    public static bool IsHitting(float height, float x) => height <= .75f && Math.Abs(x) <= .163f;
}
