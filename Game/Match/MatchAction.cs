namespace Game;

/// <summary>The step a match is at: it decides what a tap or the continue key does.</summary>
public static class MatchAction
{
    public const int
        ReviewOver = -500,
        Celebration = -101,
        NextBall = -100,
        StrikerIntro = -21,
        GroundPreview = -20,
        OpenersWalk = -5,
        Toss = -2,
        None = -1,
        BattingCard = 0,
        BowlingCard = 1,
        BatsmanRecord = 2,
        BatsmanInfo = 3,
        Bowling = 4,
        Batting = 5,
        Running = 6,
        Earnings = 7,
        MatchOver = 8,
        BetweenBalls = 9,
        Target = 10,
        CutScene = 12,
        Replay = 13,
        WicketCelebration = 14,
        CreaseMark = 15,
        ManualField = 32,
        GenericBoundary = 40,
        FullBodyBoundary = 41;
}
