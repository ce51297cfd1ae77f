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

/// <summary>The moment the bat meets the ball, and all that decides where the ball goes.</summary>
public sealed partial record StrokeOutcome
{
    private static readonly string[] defences = ["DownTheTrackDefensiveShot", "FrontFootDefense", "BackFootDefense"];
    private static readonly string[] lowCuts = ["LateCut", "LateCut2", "LateCut3", "WideHitLow", "SquareCut"];
    private static readonly string[] pulls = ["LoftedPullShot", "PullShot", "HookShot"];

    public required string Clip { get; init; }

    /// <summary>Direction of the swipe in degrees.</summary>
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

    public bool UserBats { get; init; } = true;

    public bool Lofted { get; init; }

    public bool Boosted { get; init; }

    public bool SpecialDelivery { get; init; }

    public bool Edged { get; init; }

    public bool PlaysSafe { get; init; }

    /// <summary>A safe shot that would carry further than this is kept short of the fielder.</summary>
    public float FielderDistance { get; init; } = float.MaxValue;

    /// <summary>Lengthens lofted hits on a day of lofty ambitions.</summary>
    public float LoftFactor { get; init; } = 1;

    public bool ProControls { get; init; }

    private float Miss => Math.Abs(Timing);

    /// <summary>Whether the ball drops dead off the bat. Close fielders ask what they see instead: <see cref="Fielding"/>.StopsAtHardHit.</summary>
    public static bool IsDefence(string clip) => defences.Contains(clip);

    public (BallFlight Flight, HitKind Kind) Decide()
    {
        if (Edged)
        {
            // Also off a block: it must not roll back to the bowler while keeper and slips wait for it.
            return (Edge(), HitKind.Edge);
        }
        var blocks = IsDefence(Clip);
        if (SpecialDelivery && (!blocks || Clip == "DownTheTrackDefensiveShot"))
        {
            var speed = BallSpeed / 1.15f + Dice.Real(0, 5);
            return (BallFlight.Down(Angle, speed, ContactHeight * 3, ContactHeight), HitKind.Ground);
        }
        if (blocks)
        {
            var speed = 8 + Dice.Real(-1, 1);
            return (BallFlight.Down(270 + Dice.Below(-15, 15), speed, ContactHeight * 3, ContactHeight), HitKind.Defence);
        }
        if (PlaysSafe)
        {
            return (SafeShot(), HitKind.Safe);
        }
        return Lofted ? Loft() : (AlongTheGround(), HitKind.Ground);
    }

    private BallFlight Edge()
    {
        var (distance, height) = Bowler == "spin" ? (10, Dice.Real(1, 1.2f)) : (19, Dice.Real(1.5f, 2.4f));
        return BallFlight.Arc(Angle, 20 + Dice.Real(0, 4), distance, height, ContactHeight);
    }

    private BallFlight SafeShot()
    {
        var height = ContactHeight + .1f;
        var distance = height * (10 - Miss / 20);
        if (distance > FielderDistance)
        {
            distance = Dice.Real(10, 13);
        }
        return BallFlight.Arc(Angle, Dice.Below(17, 30) - 8 * Miss / 100, distance, height, ContactHeight);
    }

    private BallFlight AlongTheGround()
    {
        var speed = (UserBats ? 28 : Dice.Below(24, 29)) - 12 * Miss / 100;
        if (ContactHeight < .6f)
        {
            speed *= 1.2f;
        }
        if (Angle is > 190 and < 350)
        {
            return BallFlight.Down(Angle, speed, ContactHeight * (Bowler == "fast" ? 7 : 10), ContactHeight);
        }
        if (Clip is "SquareCut11" or "SquareCut12")
        {
            speed *= 1.2f;
        }
        var height = Clip is "PellamScoop" or "Tessin_UnorthodoxShot"
            ? Dice.Real(1.5f, 2.2f)
            : ContactHeight * (3 - Miss / 100);
        return BallFlight.Arc(Angle, speed, height * (10 - Miss / 20), height, ContactHeight);
    }
}
