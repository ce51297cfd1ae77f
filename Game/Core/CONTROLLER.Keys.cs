namespace Game;

/// <summary>Under which names the preferences keep things.</summary>
public static partial class CONTROLLER
{
    /// <summary>The player's record.</summary>
    public static string userDataPrefKey = "ud";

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
