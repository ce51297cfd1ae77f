namespace Game;

/// <summary>What a bowler decides before he runs in.</summary>
/// <param name="Pace">1 to 10.</param>
/// <param name="Arrow">A pace bowler's swing: 0 to 4, 2 goes straight.</param>
/// <param name="Angle">A spinner's turn, 0 to 12.5.</param>
public readonly record struct DeliveryChoice(int Pace, int Arrow, float Angle, bool IsNoBall)
{
    private const int DialSweep = 50;

    /// <summary>The reading of the speed meter at which the pace is highest; above it the no-ball zone comes near.</summary>
    private const float FullPace = .83f;

    /// <param name="reading">How full the meter is, 0 to 1.</param>
    public static int PaceAt(float reading) => Math.Clamp((int)(reading * 10 / FullPace), 1, 10);

    /// <summary>The dial's quarter counts.</summary>
    public static float AngleAt(float degrees) => Math.Abs(degrees) / 4;

    /// <summary>Share of the meter that is a no-ball.</summary>
    public static float NoBallZone(string difficulty) => difficulty switch { "easy" => 0, "medium" => .1f, _ => .15f };

    /// <summary>The computer oversteps about once in a hundred balls, a weak bowler twice.</summary>
    /// <param name="arrow">The arrow of the ball before; half of the time it stays.</param>
    public static DeliveryChoice OfComputer(float skill, int arrow, bool mayOverstep = true)
    {
        var luck = Dice.Real(0, 100);
        var isNoBall = mayOverstep && luck > (skill <= 50 ? 98 : 99);
        var reading = isNoBall ? Dice.Real(.84f, .9f) : Dice.Real(.1f, .839f);
        return new DeliveryChoice(
            PaceAt(reading), Dice.Real(0, 10) > 5 ? Dice.UpTo(0, 4) : arrow, AngleAt(Dice.Below(0, DialSweep)), isNoBall);
    }
}
