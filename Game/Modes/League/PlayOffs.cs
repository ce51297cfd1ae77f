namespace Game;

/// <summary>Both semi-finals and the final. Their clubs stand in <see cref="LeagueRecord.matches"/>: 0-2#1-3#winner-winner.</summary>
public static class PlayOffs
{
    /// <summary>First against third and second against fourth; the results of the league are no longer needed.</summary>
    public static void Begin(int[] table)
    {
        LeagueRecord.matches = $"{new Pairing(table[0], table[2])}#{new Pairing(table[1], table[3])}";
        (LeagueRecord.teamWonIndexStr, LeagueRecord.storedSeriesResult) = ("", "");
        (CONTROLLER.tournamentStage, LeagueRecord.currentMatchIndex, LeagueRecord.leagueMatchIndex) = (1, 0, 0);
        Keep();
    }

    /// <summary>A semi-final between two clubs of the computer is decided.</summary>
    public static void Advance(PaperMatch match)
    {
        var winner = match.Winner >= 0 ? match.Winner : Dice.Below(0, 2) == 0 ? match.First : match.Second;
        var runs = match.FirstRuns - match.SecondRuns;
        Advance(winner, runs switch
        {
            > 0 => $" WON BY {Count(runs, "RUN")}",
            < 0 => $" WON BY {Count(10 - match.SecondWickets, "WICKET")}",
            _ => " WON VIA SUPER OVER!",
        });
    }

    /// <summary>A semi-final has a winner, who waits for the other one in the final.</summary>
    public static void Advance(int winner, string result)
    {
        LeagueRecord.matches += LeagueRecord.leagueMatchIndex == 0 ? $"#{winner}-" : PlainNumber.Write(winner);
        CONTROLLER.tournamentStage += LeagueRecord.leagueMatchIndex;
        LeagueRecord.leagueMatchIndex++;
        LeagueRecord.teamWonIndexStr += $"{winner}$";
        LeagueRecord.storedSeriesResult += $"{CONTROLLER.TeamList[winner].abbrevation}{result}&";
        Keep();
    }

    private static void Keep()
    {
        LeagueRecord.matchDetails = LeagueRecord.matches.Split('#');
        LeagueRecord.currentMatchIndex = LeagueRecord.leagueMatchIndex;
        LoadPlayerPrefs.SaveMyData();
    }

    private static string Count(int number, string what) => $"{number} {what}{(number == 1 ? "" : "S")}";
}
