namespace Game;

/// <summary>What the ground does in each step.</summary>
public static class GroundAction
{
    public const int
        BatsmanCelebrates = -11,
        Parked = -10,
        ZoomToBowler = -2,
        Waiting = -1,
        BatsmanWaiting = 0,
        BowlerWaiting = 1,
        RunUp = 2,
        BeforeContact = 3,
        AfterContact = 4,
        BarChart = 23;
}
