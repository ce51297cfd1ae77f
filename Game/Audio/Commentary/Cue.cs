namespace Game;

/// <summary>A remark that the commentators are asked for.</summary>
/// <param name="Event">What it is about; see <see cref="CueEvent"/>.</param>
/// <param name="SubType">The situation within that.</param>
/// <param name="Delay">In seconds.</param>
public readonly record struct Cue(int Event, int SubType, float Delay = 0)
{
    public void Say() => CONTROLLER.sndController?.EnqueueCommentary(Event, SubType, Delay);
}

public static class CueEvent
{
    public const int
        FirstInnings = 0,
        Chase = 2,
        Conclusion = 3,
        OffTheMark = 4,
        RunsScored = 5,
        GoodShot = 6,
        Four = 7,
        LoftedShot = 8,
        Six = 9,
        Fifty = 10,
        Hundred = 11,
        HundredFifty = 12,
        TwoHundred = 13,
        DotBall = 14,
        Beaten = 15,
        BeatenAgain = 16,
        Bowled = 17,
        Catch = 18,
        DroppedCatch = 19,
        RunOut = 20,
        Decision = 21,
        Review = 22,
        FallOfWicket = 23,
        Extras = 24,
        EndOfOver = 25,
        FinalOver = 26,
        Pitch = 27,
        Weather = 28,
        FieldByHand = 29,
        Injury = 30,
        TripleHundred = 31,
        Defence = 32,
        Bouncer = 33,
        Partnership = 34,
        DiveForTheCrease = 35,
        BowlersSide = 36,
        SpecialDelivery = 37,
        Stumping = 38,
        Shot = 39,
        Declaration = 40,
        WicketsInARow = 41,
        NewBatter = 42,
        NewBowler = 44,
        RunStatus = 45,
        PowerPlay = 46,
        MissedHatTrick = 47,
        LeftAlone = 48,
        MissedMilestone = 49,
        WinningShot = 50,
        Break = 51,
        FoursInARow = 52,
        DirectHit = 53,
        Fielding = 54,
        Highlights = 55,
        FreeHit = 56,
        StumpLights = 57,
        WicketMaiden = 58,
        Celebration = 59,
        SecondInningsOfDays = 60,
        NoBallWicket = 61,
        Loss = 62,
        Toss = 63,
        Drive = 64,
        FurtherHundred = 67,
        Stadium = 68,
        SameBowling = 69,
        LastOver = 70,
        Award = 71,
        Rain = 73;
}
