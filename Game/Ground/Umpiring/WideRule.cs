namespace Game;

/// <summary>
/// The corridor in which a ball is fair when it passes the striker. It is measured towards his leg side from the middle
/// stump, so that both hands have the same rule. <see cref="Umpiring.isWideBall"/> asks once the ball has passed him, and the
/// bowler's mark before. Besides, a bouncer too many is a wide. Kinds of match without <see cref="MatchRules.HasWides"/> have none.
/// </summary>
/// <param name="OffLimit">A ball here or further to the off side is wide.</param>
/// <param name="LegLimit">A ball here or further to the leg side is wide.</param>
public readonly record struct WideRule(float OffLimit, float LegLimit)
{
    /// <summary>Bouncers in an over: the next is a wide.</summary>
    public const int maxBouncerBallCount = 1;

    // Metres.
    public const float BouncerHeight = 1.7f; // balls above it are bouncers
    public const float OffSideLine = .7f; // from the middle stump
    private const float OutsideMarker = .2f; // beyond that line

    // Metres to leg from the middle stump that are fair at least.
    private const float OutsideLegStump = .14f; // beside a striker whose legs may reach farther
    private const float OutsideStumps = .18f; // where he has left his stumps free and stands on the off side

    /// <param name="offMarker">The off-side line on the crease.</param>
    /// <param name="striker">Where he stands.</param>
    /// <param name="body">The furthest point of his legs to the leg side.</param>
    public static WideRule For(float offMarker, float striker, float body) =>
        new(offMarker - OutsideMarker, striker >= 0 ? Math.Max(body, OutsideLegStump) : OutsideStumps);

    public bool IsWide(float ball) => ball <= OffLimit || ball >= LegLimit;
}
