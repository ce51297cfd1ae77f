namespace Game;

/// <summary>Whether a ball on the pads would have hit the stumps.</summary>
public static class LbwRule
{
    // Metres from the middle stump within which a ball may pitch.
    public const float LegLimit = .2f;
    private const float OffLimit = .7f;

    // Metres above the ground and from the middle stump at which a ball would still hit the stumps.
    private const float HighestHit = .75f;
    private const float WidestHit = .163f;

    // The same where the umpire gives a little more, for it can still be reviewed.
    private const float HighestReviewed = .76f;
    private const float WidestReviewed = .171f;

    // The same for what fielders shout for.
    private const float HighestAppeal = .76f;
    private const float HighestAppealAgainstPlayer = .78f;
    private const float WidestAppeal = .19f;

    /// <summary>A ball that pitches far outside the off stump, or outside leg at all, is not in line.</summary>
    public static bool IsInLine(float pitchedX, string batsmanHand) => ToLeg(pitchedX, batsmanHand) is > -OffLimit and < LegLimit;

    /// <summary>Outside the off stump a ball may strike only a batsman who leaves it alone.</summary>
    public static bool MayStrike(float x, string batsmanHand, bool isPlayedAt) => !isPlayedAt || ToLeg(x, batsmanHand) > -LegLimit;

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
        height < (playerBats ? HighestAppealAgainstPlayer : HighestAppeal) && Math.Abs(x) < WidestAppeal;

    /// <param name="canBeReviewed">The umpire gives what is closer, for it can still be reviewed.</param>
    public static bool IsOut(float height, float x, bool inLine, bool canBeReviewed) =>
        inLine && (IsHitting(height, x) || canBeReviewed && height <= HighestReviewed && Math.Abs(x) <= WidestReviewed);

    public static bool IsHitting(float height, float x) => height <= HighestHit && Math.Abs(x) <= WidestHit;

    private static float ToLeg(float x, string batsmanHand) => batsmanHand == "right" ? x : -x;
}
