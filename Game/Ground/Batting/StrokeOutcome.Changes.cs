namespace Game;

/// <summary>What changes a hit once it is decided.</summary>
public sealed partial record StrokeOutcome
{
    /// <summary>Metres to the first bounce of a mistimed low ball: it comes down in the ring, where it may be caught.</summary>
    private const float MishitCarry = 35.2f;

    /// <summary>On a day of <see cref="CONTROLLER.GAMECHANGERS.LoftyAmbitions"/> a lofted ball carries so many times as far.</summary>
    private const float fLoftyAmbitionsValue = 1.1f;

    private static readonly string[] coverDrives = ["CoverDrive2", "ExtraCoverDrive"];
    private static readonly string[] cuts =
    [
        "SquareCut", "SquareCut2", "LoftedSquareCut", "LateCut", "LateCut2", "LateCut3", "LateCut4",
        "LoftedSquareCut2", "SquareCut11", "SquareCut12", "WideSquareCut", "UpperCut2", "SquareCut_New", "Spin_CutShot",
    ];

    /// <summary>The day's, which no match has: see <see cref="CONTROLLER.nGameChangersType"/>.</summary>
    public int GameChanger { get; init; }

    private float LoftFactor => GameChanger == CONTROLLER.GAMECHANGERS.LoftyAmbitions ? fLoftyAmbitionsValue : 1;

    /// <summary>What the day's game changer makes of the hit.</summary>
    public BallFlight Change(BallFlight flight)
    {
        var factor = GameChanger switch
        {
            CONTROLLER.GAMECHANGERS.FenceSmasher when !Lofted => 1.35f,
            CONTROLLER.GAMECHANGERS.TakeCover when !Lofted && coverDrives.Contains(Clip) => 1.35f,
            CONTROLLER.GAMECHANGERS.MakingtheCut when !Lofted && cuts.Contains(Clip) => 1.35f,
            CONTROLLER.GAMECHANGERS.MasterBlaster => 1.2f,
            CONTROLLER.GAMECHANGERS.BlastOff when GoesSquare(offSide: true) => 1.35f,
            CONTROLLER.GAMECHANGERS.GetaLegUp when GoesSquare(offSide: false) => 1.35f,
            CONTROLLER.GAMECHANGERS.DriventoWin when !Lofted => 1.2f,
            CONTROLLER.GAMECHANGERS.FieldDay => .85f,
            _ => 1,
        };
        return flight with { Speed = flight.Speed * factor, Distance = flight.Distance * factor };

        bool GoesSquare(bool offSide) =>
            RightHander == offSide ? flight.Angle is > 135 and < 225 : flight.Angle is <= 45 or > 315;
    }

    /// <summary>A mistimed hit from a low ball often pops up and dies on its way to point.</summary>
    public BallFlight Mishit(BallFlight flight)
    {
        if (Mistiming is > 30 and < 50 && flight.Angle is > 170 and < 185 && ContactHeight is > .12f and <= .5f)
        {
            return Dice.Below(0, 5) == 0
                ? flight
                : BallFlight.Arc(Dice.OneOf(178, 179, 181, 182, 183), 20, MishitCarry, Dice.Real(1.5f, 2), ContactHeight);
        }
        if (Mistiming is > 50 and < 80 && ContactHeight is > .2f and <= .5f && Dice.Below(0, 10) is 0 or 3 or 5 or 9)
        {
            var (height, speed) = Dice.OneOf((2.1f, 22), (1.5f, 20), (1.8f, 20));
            return BallFlight.Arc(flight.Angle, speed, MishitCarry, height, ContactHeight);
        }
        return flight;
    }
}
