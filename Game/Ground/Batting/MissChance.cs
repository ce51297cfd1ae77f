namespace Game;

/// <summary>The chance that a stroke at the wrong moment misses the ball. A perfect one never does.</summary>
/// <param name="IsPerson">The computer misses only what it has misread, but that more often.</param>
/// <param name="Better">By how much the bowler's skill exceeds the batsman's.</param>
/// <param name="WrongSide">The stroke goes across the ball's line; see <see cref="IsWrongSide"/>.</param>
public readonly record struct MissChance(Timing Timing, bool IsPerson, float Better = 0, bool WrongSide = false)
{
    // Percent.
    private const float SharePerPoint = .15f; // of skill
    private const float ShareOfWrongSide = 15;

    // Metres to leg from the middle stump: a ball that passes outside them has to be hit to its own side.
    private const float OffLimit = -.35f;
    private const float LegLimit = .15f;

    public float Percent => (Timing, IsPerson) switch
    {
        (Timing.Perfect, _) => 0,
        (Timing.TooEarly or Timing.TooLate, false) => 65,
        (Timing.Early or Timing.Late, false) => 26,
        (_, false) => 0,
        (Timing.TooEarly or Timing.TooLate, _) => 45 + More,
        (Timing.Early or Timing.Late, _) => 19 + More,
        _ => Math.Max(0, 8 + More),
    };

    private float More => SharePerPoint * Better + (WrongSide ? ShareOfWrongSide : 0);

    public bool Happens() => Dice.Real(0, 100) < Percent;

    /// <param name="side">Where the stroke goes: 2 to 5 on the off side, -2 to -5 on the leg side.</param>
    /// <param name="toLeg">Where the ball passes the crease, measured towards the striker's leg side.</param>
    public static bool IsWrongSide(int side, float toLeg) => side > 1 && toLeg > LegLimit || side < -1 && toLeg < OffLimit;
}
