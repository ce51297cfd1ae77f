namespace Game;

/// <summary>
/// The books of a league. Nothing here writes to the disk by itself: what belongs together is flushed together, so that
/// a game that is killed leaves either all of a match or nothing.
/// </summary>
public sealed partial class LoadPlayerPrefs
{
    /// <summary>Plays on paper what comes before the player's next match.</summary>
    public static void CheckForLeagueMatchCompletion()
    {
        while (LeagueRecord.leagueMatchIndex < LeagueRecord.matchDetails.Length
            && Pairing.Read(LeagueRecord.matchDetails[LeagueRecord.leagueMatchIndex]) is var next && !next.Has(CONTROLLER.myTeamIndex))
        {
            AutoGenetrate(next);
        }
    }

    /// <summary>Two clubs of the computer meet; the final is never played without the player.</summary>
    public static void AutoGenetrate(Pairing pair)
    {
        var match = PaperMatch.Play(pair.First, pair.Second);
        if (CONTROLLER.tournamentStage == 0)
        {
            SavePlayerDetails(pair.First, match.FirstRuns, PaperMatch.Overs, pair.Second, match.SecondRuns, match.SecondOvers);
        }
        else if (CONTROLLER.tournamentStage == 1)
        {
            PlayOffs.Advance(match);
        }
    }

    /// <summary>Enters a result of the league in the table and goes on to the next fixture.</summary>
    public static void SavePlayerDetails(int clubA, int runsA, float oversA, int clubB, int runsB, float oversB)
    {
        LeagueTable.Scores[LeagueRecord.leagueMatchIndex] = new(clubA, runsA, clubB, runsB);
        var rows = LeagueTable.Rows;
        rows[clubA] = rows[clubA].With(runsA, oversA, runsB, oversB);
        rows[clubB] = rows[clubB].With(runsB, oversB, runsA, oversA);
        LeagueRecord.pointsTable = Array.ConvertAll(rows, row => row.ToString());
        LeagueRecord.leagueMatchIndex++;
        LeagueStore.Set(LeagueKey.Table, string.Join('|', LeagueRecord.pointsTable));
        LeagueStore.Set(LeagueKey.FixturesPlayed, LeagueRecord.leagueMatchIndex);
        LeagueStore.Rounds = LeagueTable.WriteRounds();
        SaveMyData();
    }

    /// <summary>Keeps how far the player has come: stage, club, match, winners and results, and the clubs of the play-offs.</summary>
    public static void SaveMyData()
    {
        var isLeague = CONTROLLER.tournamentStage == 0;
        string[] fields =
        [
            PlainNumber.Write(CONTROLLER.tournamentStage), PlainNumber.Write(CONTROLLER.myTeamIndex),
            PlainNumber.Write(isLeague ? LeagueRecord.currentMatchIndex : LeagueRecord.leagueMatchIndex),
            LeagueRecord.teamWonIndexStr, LeagueRecord.storedSeriesResult,
        ];
        LeagueRecord.myData = string.Join('|', isLeague ? fields : [.. fields, LeagueRecord.matches]);
        LeagueStore.Set(LeagueKey.Progress, LeagueRecord.myData);
    }

    public static void SortPointsTable() => LeagueRecord.sortedPointsTable = LeagueTable.Order(LeagueTable.Rows);

    /// <summary>The clubs' places in the table, which commentary and the next start read.</summary>
    public static void UpdateTournamentRanks()
    {
        SortPointsTable();
        for (var place = 0; place < LeagueRecord.sortedPointsTable.Length; place++)
        {
            CONTROLLER.TeamList[LeagueRecord.sortedPointsTable[place]].rank = PlainNumber.Write(place);
        }
        JSONWriter.SaveTarvoTeams(GetTournamentRankFile(CONTROLLER.gameMode, CONTROLLER.genderState));
    }

    public static string GetTournamentRankFile(CONTROLLER.GameMode mode, CONTROLLER.GenderState gender) =>
        LeagueFiles.RanksOf(mode, gender == CONTROLLER.GenderState.Men);

    /// <summary>Forgets the league of a mode, with its unfinished match and its table.</summary>
    public static void ResetTournament(CONTROLLER.GameMode mode, CONTROLLER.GenderState gender)
    {
        JSONWriter.DeleteFile(GetTournamentRankFile(mode, gender));
        LeagueStore.DeleteAll(mode, gender);
    }

    /// <summary>A match has ended: what was paid for it is used up.</summary>
    public static void DeleteEntryPrefs() => LeagueStore.Delete(LeagueKey.MatchPaid);
}
