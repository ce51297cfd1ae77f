namespace Game;

/// <summary>A remark that the commentators are asked for.</summary>
/// <param name="Event">What it is about; see <see cref="CueEvent"/>.</param>
/// <param name="SubType">The situation within that.</param>
/// <param name="Delay">In seconds.</param>
public readonly record struct Cue(int Event, int SubType, float Delay = 0);

public static class CueEvent
{
    public const int
        FirstInnings = 0,
        Chase = 2,
        Conclusion = 3,
        OffTheMark = 4,
        RunsScored = 5,
        GoodShot = 6,
        DotBall = 14,
        Decision = 21,
        FallOfWicket = 23,
        FinalOver = 26,
        Partnership = 34,
        DiveForTheCrease = 35,
        NewBatter = 42,
        NewBowler = 44,
        RunStatus = 45,
        LeftAlone = 48,
        MissedMilestone = 49,
        WinningShot = 50,
        DirectHit = 53,
        StumpLights = 57,
        Toss = 63,
        SameBowling = 69,
        LastOver = 70;
}
