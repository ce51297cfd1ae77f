namespace Game;

public sealed partial record StrokeOutcome
{
    private static readonly string[] coverDrives = ["CoverDrive2", "ExtraCoverDrive"];
    private static readonly string[] cuts =
    [
        "SquareCut", "SquareCut2", "LoftedSquareCut", "LateCut", "LateCut2", "LateCut3", "LateCut4",
        "LoftedSquareCut2", "SquareCut11", "SquareCut12", "WideSquareCut", "UpperCut2", "SquareCut_New", "Spin_CutShot",
    ];

    /// <summary>What the day's game changer makes of the hit.</summary>
    public BallFlight Change(BallFlight flight, int changer)
    {
        var factor = changer switch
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
        const float distance = 35.2f;
        if (Miss is > 30 and < 50 && flight.Angle is > 170 and < 185 && ContactHeight is > .12f and <= .5f)
        {
            int[] towardsPoint = [178, 179, 181, 182, 183];
            return Dice.Below(0, 5) == 0
                ? flight
                : BallFlight.Arc(towardsPoint[Dice.Below(0, 5)], 20, distance, Dice.Real(1.5f, 2), ContactHeight);
        }
        if (Miss is > 50 and < 80 && ContactHeight is > .2f and <= .5f && Dice.Below(0, 10) is 0 or 3 or 5 or 9)
        {
            var (height, speed) = Dice.Below(0, 3) switch
            {
                0 => (2.1f, 22),
                1 => (1.5f, 20),
                _ => (1.8f, 20),
            };
            return BallFlight.Arc(flight.Angle, speed, distance, height, ContactHeight);
        }
        return flight;
    }
}
