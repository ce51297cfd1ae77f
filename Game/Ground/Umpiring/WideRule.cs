namespace Game;

/// <summary>
/// The corridor in which a ball is fair when it passes the striker. It is measured towards his leg side from the middle
/// stump, so that both hands have the same rule.
/// </summary>
/// <param name="OffLimit">A ball here or further to the off side is wide.</param>
/// <param name="LegLimit">A ball here or further to the leg side is wide.</param>
public readonly record struct WideRule(float OffLimit, float LegLimit)
{
    /// <summary>Balls above this height are bouncers.</summary>
    public const float BouncerHeight = 1.7f;

    /// <summary>Metres beyond the off-side line, which <see cref="GroundLayout"/> draws .7 m from the middle stump.</summary>
    private const float OutsideMarker = .2f;

    /// <summary>Metres to leg from the middle stump that are fair at least, beside a striker whose legs may reach farther.</summary>
    private const float OutsideLegStump = .14f;

    /// <summary>The same where the striker has left his stumps free and stands on the off side.</summary>
    private const float OutsideStumps = .18f;

    /// <param name="offMarker">The off-side line on the crease.</param>
    /// <param name="striker">Where he stands.</param>
    /// <param name="body">The furthest point of his legs to the leg side.</param>
    public static WideRule For(float offMarker, float striker, float body) =>
        new(offMarker - OutsideMarker, striker >= 0 ? Math.Max(body, OutsideLegStump) : OutsideStumps);

    public bool IsWide(float ball) => ball <= OffLimit || ball >= LegLimit;
}
