/*
 * Keeps the progress, results and fixtures of these competitions in static fields that any code
 * may read and overwrite. Texts start empty and unfilled lists start without entries, so neither
 * is null before something is loaded. Only the fixture lists are worked out, by EachPair when the
 * class is set up.
 */
namespace Game;

/// <summary>Competitions and challenges that are no longer played. Commentary and cut-scenes still ask for some of them.</summary>
public static partial class CONTROLLER
{
    public static int WCTournamentStage, WCLeagueMatchIndex, WCMyCurrentMatchIndex;
    public static string WCLeagueData = "", StoredWCTournamentResult = "", WCTeamWonIndexStr = "";
    /// <summary>
    /// Has no entries until somebody assigns a table, so reading a place before that throws.
    /// </summary>
    public static int[] WCSortedPointsTable = [];
    public static string[] WCMatchDetails = [], WCPointsTable = [];
    /// <summary>
    /// Nine entries are A and nine are B, which is why WCSchedule pairs nine clubs in each group.
    /// Whoever moves a club between groups has to keep both counts or change the schedule as well.
    /// </summary>
    public static string[] WCGroupDetails = ["A", "A", "A", "A", "A", "B", "B", "B", "B", "A", "A", "B", "A", "A", "B", "B", "B", "B"];
    /// <summary>
    /// Reads "0&amp;A!1-2|A!1-3" and so on: 36 pairs of group A, then 36 of group B. Clubs are
    /// numbered from 1 within their group, not by their place in WCGroupDetails.
    /// </summary>
    public static string WCSchedule = "0&" + string.Join('|', EachPair(9, "A!").Concat(EachPair(9, "B!")));

    public static string T20QuaterFinalList = "", T20SemiFinalList = "", T20FinalList = "", T20TournamentStr = "";
    public static int T20MatchIndex, T20TournamentStage;

    public static string ODISeriesData = "", StoredODISeriesResult = "", TeamWonIndexStr = "";
    public static int CurrentODIMatch, TotalODIMatch = 3, MyWinCount, OppWinCount;

    public static string BlitzData = "", BlitzTeamsWonInfo = "", BlitzTournamentResults = "";
    public static int CurrentBlitzMatchId;

    public static string VornIndiaData = "", VornIndiaTeamWonIndexStr = "", StoredVornIndiaSeriesResult = "";
    public static int VornIndiaLeagueMatchIndex, VornIndiaMyCurrentMatchIndex, VornIndiaTournamentStage;
    public static string[] VornIndiaPointsTable = [], VornIndiaMatchDetails = [];
    public static int[] VornIndiaSortedPointsTable = [];
    /// <summary>
    /// Ten clubs make 45 pairs and eight make 28, without a group before the numbers.
    /// </summary>
    public static string VornIndiaSchedule = "0&" + string.Join('|', EachPair(10)), VornBangladeshSchedule = "0&" + string.Join('|', EachPair(8));
    public static string VornAustraliaSchedule = "0&" + string.Join('|', EachPair(8));
    /// <summary>
    /// The ten pairs of five clubs are listed twice, so each pair meets two times and the list has
    /// 20 matches.
    /// </summary>
    public static string VornPakistanSchedule = "0&" + string.Join('|', EachPair(5).Concat(EachPair(5)));

    /// <summary>By player: his points for the man of the series.</summary>
    public static int[] ManOfTheSeriesArray = [], ManOfTheSeriesOppArray = [], ManOfTheSeriesThirdOppArray = [];
    public static string StringFormatMOS = "";

    /// <summary>"ytc" answers a challenge, "cl" is the log of them.</summary>
    public static string challengeType = "";
    public static string opponentName = "", opponentTeamList_OC = "";
    public static int ChallengeBetValue, IAPChallengeOriginalBetValue, currentChallengeMatchID, opponentID;
    public static ChallengeData[] YourTurnList = [], TheirTurnList = [], ChallengeLogList = [], CreateNewChallenge = [], BuddyList = [];
    public static NewChallengeData[] NewChallengeList = [];

    public static int GroupMatchID, QualifierMatchID, _challengeIndex, previousWinCount, NextRoundQualification = 4, PlayOffMatchID, TournamentWonCount;
    public static string storedLeagueResult = "", QuaterFinalList = "", SemiFinalList = "", FinalList = "", PlayOffMode = "", teamResult = "";
    public static string challengeResult = "", challengeStatus = "", CAF_Page = "", CAF_FromPage = "", CAF_WhichLog = "";
    public static int selectedChallengeBet;
    public static bool TournamentStart, screenFromCreateOC;

    /// <summary>
    /// Pairs each club only with those of a higher number, so no pair comes twice or reversed and
    /// nobody meets himself. Three clubs give 1-2, 1-3 and 2-3; for the last club the inner range
    /// is empty.
    /// </summary>
    private static IEnumerable<string> EachPair(int clubs, string group = "") =>
        from one in Enumerable.Range(1, clubs)
        from other in Enumerable.Range(one + 1, clubs - one)
        select $"{group}{one}-{other}";
}
