namespace Game;

/// <summary>What kind of hit came of a stroke.</summary>
public enum HitKind
{
    Ground,
    Lofted,
    TopEdge,
    Skied,
    Safe,
    Defence,
    Edge,
}

/// <summary>
/// The moment the bat meets the ball, and all that decides where the ball goes. Its measures stand at the top of each file. What is
/// called "Lost" is taken off with the needle at 100, half of it at 50, and nothing in the middle of the meter.
/// </summary>
public sealed partial record StrokeOutcome
{
    // Metres a second over the ground: the faster a ball, the fewer men reach it.
    private const float PersonsDrive = 28;
    private const int ComputersSlowestDrive = 24, ComputersFastestDrive = 28;
    private const float DriveLost = 12;
    private const int SlowestSafeShot = 17, FastestSafeShot = 29;
    private const float SafeShotLost = 8;
    private const float Block = 8; // one more or less
    private const float SlowestEdge = 20, FastestEdge = 24;

    /// <summary>Times as fast: a ball that the bat meets low, and some cuts.</summary>
    private const float HitHarder = 1.2f;
    private const float Low = .6f; // metres

    // Metres to the first bounce: only before it can the ball be caught.
    private const float EdgeOffSpin = 10;
    private const float EdgeOffOthers = 19;
    private const float ShortestSafeShot = 10, LongestSafeShot = Placement.fielderDodgeDistance;

    // The same for a ball that is hit down, in times the height at which the bat meets it.
    private const float HopOffPace = 7;
    private const float HopOffOthers = 10;
    private const float HopOfBlock = 3;

    private static readonly string[] defences = ["DownTheTrackDefensiveShot", "FrontFootDefense", "BackFootDefense"];

    public required string Clip { get; init; }

    /// <summary>Direction of the swipe in degrees; see <see cref="BallFlight"/>.</summary>
    public required float Angle { get; init; }

    /// <summary>How early or late, on the scale of <see cref="TimingBands.Rescale"/>.</summary>
    public required float Timing { get; init; }

    /// <summary>Height of the ball at the bat.</summary>
    public required float ContactHeight { get; init; }

    /// <summary>Speed of the delivery.</summary>
    public float BallSpeed { get; init; }

    public string Bowler { get; init; } = "fast";

    public string Difficulty { get; init; } = "easy";

    public bool RightHander { get; init; } = true;

    public bool PersonBats { get; init; } = true;

    public bool Lofted { get; init; }

    public bool Boosted { get; init; }

    public bool SpecialDelivery { get; init; }

    public bool Edged { get; init; }

    public bool PlaysSafe { get; init; }

    public bool ProControls { get; init; }

    /// <summary>How far the needle stood from the middle.</summary>
    private float Mistiming => Math.Abs(Timing);

    /// <summary>Whether the ball drops dead off the bat. Close fielders ask what they see instead: <see cref="Fielding"/>.StopsAtHardHit.</summary>
    public static bool IsDefence(string clip) => defences.Contains(clip);

    public (BallFlight Flight, HitKind Kind) Decide()
    {
        if (Edged)
        {
            // An edge counts off a block too: the ball must not roll back to the bowler while keeper and slips wait for it.
            return (Edge(), HitKind.Edge);
        }
        var blocks = IsDefence(Clip);
        if (SpecialDelivery && (!blocks || Clip == "DownTheTrackDefensiveShot"))
        {
            return (HitDown(BallSpeed / 1.15f + Dice.Real(0, 5), HopOfBlock), HitKind.Ground);
        }
        if (blocks)
        {
            var speed = Block + Dice.Real(-1, 1);
            return (HitDown(speed, HopOfBlock) with { Angle = Batting.StraightBack + Dice.Below(-15, 15) }, HitKind.Defence);
        }
        if (PlaysSafe)
        {
            return (SafeShot(), HitKind.Safe);
        }
        return Lofted ? Loft() : (AlongTheGround(), HitKind.Ground);
    }

    /// <summary>What his timing leaves of a measure.</summary>
    private float Timed(float best, float lost) => best - lost * Mistiming / 100;

    private BallFlight HitDown(float speed, float hop) => BallFlight.Down(Angle, speed, ContactHeight * hop, ContactHeight);

    /// <summary>A low arc is ten times as long as high, or shorter if it is mistimed.</summary>
    private float LengthOf(float height) => height * (10 - Mistiming / 20);

    private BallFlight Edge()
    {
        var (distance, height) = Bowler == "spin" ? (EdgeOffSpin, Dice.Real(1, 1.2f)) : (EdgeOffOthers, Dice.Real(1.5f, 2.4f));
        return BallFlight.Arc(Angle, Dice.Real(SlowestEdge, FastestEdge), distance, height, ContactHeight);
    }

    private BallFlight SafeShot()
    {
        var height = ContactHeight + .1f;
        var distance = LengthOf(height);
        if (distance > LongestSafeShot)
        {
            distance = Dice.Real(ShortestSafeShot, LongestSafeShot);
        }
        return BallFlight.Arc(Angle, Timed(Dice.UpTo(SlowestSafeShot, FastestSafeShot), SafeShotLost), distance, height, ContactHeight);
    }

    private BallFlight AlongTheGround()
    {
        var speed = Timed(PersonBats ? PersonsDrive : Dice.UpTo(ComputersSlowestDrive, ComputersFastestDrive), DriveLost);
        if (ContactHeight < Low)
        {
            speed *= HitHarder;
        }
        if (Angle is > 190 and < 350)
        {
            return HitDown(speed, Bowler == "fast" ? HopOffPace : HopOffOthers);
        }
        if (Clip is "SquareCut11" or "SquareCut12")
        {
            speed *= HitHarder;
        }
        var height = Clip is "PellamScoop" or "Tessin_UnorthodoxShot"
            ? Dice.Real(1.5f, 2.2f)
            : ContactHeight * Timed(3, 1);
        return BallFlight.Arc(Angle, speed, LengthOf(height), height, ContactHeight);
    }
}
