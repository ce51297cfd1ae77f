namespace Game;

/// <summary>Competitions and challenges that are no longer played. Commentary and cut-scenes still ask for some of them.</summary>
public static partial class CONTROLLER
{
    public static int WCTournamentStage, T20TournamentStage, VornIndiaTournamentStage;
    public static int CurrentODIMatch, TotalODIMatch = 3, CurrentBlitzMatchId;
    public static string[] WCGroupDetails = ["A", "A", "A", "A", "A", "B", "B", "B", "B", "A", "A", "B", "A", "A", "B", "B", "B", "B"];
    public static string WCSchedule = "0&" + string.Join('|', EachPair(9, "A!").Concat(EachPair(9, "B!")));

    /// <summary>Whose players are read, in <see cref="PlayingTeamList"/>.</summary>
    public static int EditTeamIndex;

    public static string opponentTeamList_OC = "";
    public static int opponentTeamIndex_OC, currentChallengeMatchID;
    public static ChallengeData[] YourTurnList = [], TheirTurnList = [], ChallengeLogList = [], CreateNewChallenge = [], BuddyList = [];
    public static NewChallengeData[] NewChallengeList = [];

    private static IEnumerable<string> EachPair(int clubs, string group = "") =>
        from one in Enumerable.Range(1, clubs)
        from other in Enumerable.Range(one + 1, clubs - one)
        select $"{group}{one}-{other}";
}
