using SkiaSharp;

namespace Game;

/// <summary>Leagues, the ladder of single overs, highlights and matches against others.</summary>
public static partial class CONTROLLER
{
    /// <summary>0 the league, 1 the semi-finals, 2 the final.</summary>
    public static int tournamentStage;

    /// <summary>Only kept in saved matches. How far the league is, <see cref="tournamentStage"/> tells.</summary>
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

    public static int LevelId, CurrentLevelCompleted, LevelFailed;
    public static bool InningsCompleted;
    public static Action? superOverSaveDataAction;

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
