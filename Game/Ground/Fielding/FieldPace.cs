namespace Game;

/// <summary>How fast the fielders run for a ball.</summary>
public static class FieldPace
{
    // Metres a second.
    private const float Usual = 6;
    private const float AgainstPerson = 7;
    private const float BehindWicket = 7.1f;
    private const float OnHard = 8; // against a person
    private const float BehindKeeper = 6.5f; // after a ball that he let through

    // The same on a day on which they run like the wind.
    private const float Windy = 8;
    private const float WindyOnHard = 9;

    /// <param name="ball">The ball's bearing.</param>
    /// <returns>Metres a second.</returns>
    public static float For(bool personBats, string difficulty, float ball, bool isBehindKeeper = false, bool isWindy = false) => difficulty switch
    {
        "hard" when isWindy => WindyOnHard,
        _ when isWindy => Windy,
        _ when isBehindKeeper => BehindKeeper,
        "hard" when personBats => OnHard,
        _ when ball is > 30 and < 150 => BehindWicket,
        _ => personBats ? AgainstPerson : Usual,
    };
}
