namespace Game;

/// <summary>
/// How a fielder swings his arm; <see cref="ThrowStates"/> says which motion shows it. Those that only differ by the number at
/// the end look alike, but the ball leaves the hand earlier or later.
/// </summary>
public enum ThrowClip
{
    Quick1 = 1,
    QuickAndWide = 2,
    Underarm = 4,
    RoundArm = 5,

    // Flat, from the ring.
    Flat1 = 33,
    Quick2 = 34,
    Flat2 = 35,
    Quick3 = 36,

    // With all his strength, from the deep.
    Long1 = 3,
    LongAndWide = 11,
    Long2 = 12,
    Long3 = 23,
    Long4 = 24,
    Long5 = 25,
    Long6 = 30,
    Long7 = 31,
    Long8 = 32,
}
