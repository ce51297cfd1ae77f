namespace Game;

/// <summary>What the director of the scenes does in each step.</summary>
public static class SceneAction
{
    public const int
        HandedBack = -1,
        WalkOut = 0,
        WalkedOut = 1,
        BatsmanExit = 3,
        BatsmanEntry = 4,
        Ground = 5,
        Fielder = 11,
        Batsman = 13,
        BatsmanStretches = 14,
        BatsmenTalk = 15,
        Bowler = 16,
        TeamGroup = 18,
        SecondTeamGroup = 19,
        None = 25,
        Stopped = 100;
}
