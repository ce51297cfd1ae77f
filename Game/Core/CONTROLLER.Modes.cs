using SkiaSharp;

namespace Game;

/// <summary>Leagues, the ladder of single overs, the sixes challenge, highlights and matches against others.</summary>
public static partial class CONTROLLER
{
    /// <summary>The fixtures of eight clubs, each pair twice, and of nine, each pair once, before clubs are drawn for the places.</summary>
    public static string TarvoMatches =
        "0-4|1-5|2-6|3-7|0-1|2-4|3-5|7-6|0-2|3-1|7-4|6-5|0-3|7-2|6-1|5-4|0-7|6-3|5-2|4-1|0-6|5-7|4-3|1-2|0-5|4-6|1-7|2-3|" +
        "0-7|6-3|5-2|4-1|0-5|4-6|1-7|2-3|0-1|2-4|3-5|7-6|0-3|7-2|6-1|5-4|0-4|1-5|2-6|3-7|0-6|5-7|4-3|1-2|0-2|3-1|7-4|6-5";
    public static string U11Matches =
        "0-2|3-8|4-7|5-6|0-6|1-5|2-4|7-8|0-5|1-4|2-3|6-8|1-8|2-7|3-6|4-5|0-1|2-8|3-7|4-6|0-4|1-3|5-8|6-7|0-8|1-7|2-6|3-5|" +
        "0-3|1-2|4-8|5-7|0-7|1-6|2-5|3-4";

    public static string matches = "", myMatches = "", myData = "", storedSeriesResult = "", teamWonIndexStr = "";
    public static string[] matchDetails = [], pointsTable = [];
    public static int[] sortedPointsTable = [];

    /// <summary>0 the league, 1 the semi-finals, 2 the final.</summary>
    public static int tournamentStage;
    public static int currentMatchIndex, leagueMatchIndex;
    public static int TournamentStage, TournamentSixes;
    public static bool isRival, isFirstTime;

    /// <summary>
    /// Where each league is kept: men's, women's, and those of the player's own eleven. Columns: fixtures, fixtures
    /// played, the player's progress, table, difficulty, unfinished match, rivals, end of the offer, rivals accepted,
    /// league paid, match paid, field of the unfinished match.
    /// </summary>
    public static string[,] tournamentPrefKeys = Grid(
        ["Tarvo", "WTarvo", "U11Tarvo", "U11WTarvo"],
        [
            "{0}Matches", "{0}LeagueMatchIndex", "My{0}Data", "{0}PointsTable", "{0}Diff", "Tour_{0}", "Rivals_{0}", "GC_{0}Timer",
            "isRivals_{0}", "Entry_{0}", "m_Entry_{0}", "{0}CF",
        ]);

    /// <summary>The same of single matches, men's and women's: choices, unfinished match, entry paid, its field.</summary>
    public static string[,] qpPrefKeys = Grid(["Tarvo", "WTarvo"], ["QPSave_{0}", "Exhi_{0}", "QPEntry_{0}", "QPCF_{0}"]);

    public static string superOverSavedDataPathMen = "SuperOverDetailedDataMen.dat", superOverSavedDataPathWomen = "SuperOverDetailedDataWomen.dat";
    public static int LevelId, CurrentLevelCompleted, LevelFailed;
    public static bool InningsCompleted;
    public static Action? superOverSaveDataAction;

    /// <summary>Sixes and points of the challenge, and lives lost.</summary>
    public static int CrispNoOfsixes, CrispTotalPoint, CrispNoOfLives;

    public static bool isHighlightsPlaying, isFromYourHighlights, isFromFriendHighlights, isAutoPlayUsed_Highlights;
    public static string CurrentHighlightsPath = "", highlightsUniqueId = "";
    public static string yourHighlightsFolderPath = "/Brava2_Highlights/Your_Highlights/",
        friendsHighlightsFolderPath = "/Brava2_Highlights/Friends_Highlights/";
    public static string highlightUserTossSelection = "", highlightTossResult = "", highlightsCustomColor = "";
    public static int HighlightsUserWickets, HighlightsAIWickets;

    public static bool IsRealTimeMultiplayer, isLocalMultiplayer, IS_NEED_THIRD_UMPIRE, IsInterrupt, AutoBall, isRivalMPReplaySelected;

    /// <summary>-1 connected, 1 the other player is being waited for, 0 both have reached the end.</summary>
    public static int DisconnectStatus = -1;
    public static int MP_RoomType = -1, MP_OpponentTeamIndex;
    public static string MP_RoomID = "", MP_Opponent_ud_uID = "", MP_OpponentName = "";
    public static SKImage? MP_OpponentProfilePic;

    private static string[,] Grid(string[] rows, string[] columns)
    {
        var grid = new string[rows.Length, columns.Length];
        for (var row = 0; row < rows.Length; row++)
        {
            for (var column = 0; column < columns.Length; column++)
            {
                grid[row, column] = columns[column].Replace("{0}", rows[row], StringComparison.Ordinal);
            }
        }
        return grid;
    }
}
