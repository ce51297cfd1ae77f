namespace Game;

/// <summary>Whether a ball on the pads would have hit the stumps.</summary>
public static class LbwRule
{
    /// <summary>Metres from the middle stump within which a ball may pitch.</summary>
    public const float LegLimit = .2f, OffLimit = .7f;

    /// <summary>A ball that pitches far outside the off stump, or outside leg at all, is not in line.</summary>
    public static bool IsInLine(float pitchedX, string batsmanHand) => ToLeg(pitchedX, batsmanHand) is > -OffLimit and < LegLimit;

    /// <summary>What the pictures of an appeal say of the spot.</summary>
    public static string Line(float pitchedX, string batsmanHand) => ToLeg(pitchedX, batsmanHand) switch
    {
        >= LegLimit => "Outside leg",
        > -LegLimit => "In line",
        > -OffLimit => "Outside off",
        _ => "Wide of off",
    };

    /// <summary>The fielders shout for a little more than the umpire gives.</summary>
    public static bool IsWorthAppeal(float height, float x, bool playerBats) =>
        height < (playerBats ? .78f : .76f) && Math.Abs(x) < .19f;

    /// <param name="canBeReviewed">The umpire gives what is closer, for it can still be reviewed.</param>
    public static bool IsOut(float height, float x, bool inLine, bool canBeReviewed) =>
        inLine && (IsHitting(height, x) || canBeReviewed && height <= .76f && Math.Abs(x) <= .171f);

    public static bool IsHitting(float height, float x) => height <= .75f && Math.Abs(x) <= .163f;

    private static float ToLeg(float x, string batsmanHand) => batsmanHand == "right" ? x : -x;
}
