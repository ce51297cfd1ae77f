namespace Game;

/// <summary>Draws a new league, or brings back the one that is under way.</summary>
public static class LeagueRecord
{
    private const int Rivals = 3, RivalClubs = 8;

    /// <summary>True where the player has begun this league.</summary>
    public static bool Exists => LeagueStore.Has(LeagueKey.Progress);

    /// <summary>The club that the player meets next.</summary>
    public static int NextOpponent => CONTROLLER.tournamentStage == 0
        ? PlainNumber.ReadInt(CONTROLLER.myMatches.Split('|')[CONTROLLER.currentMatchIndex])!.Value
        : Pairing.Read(CONTROLLER.matchDetails[CONTROLLER.leagueMatchIndex]).Other(CONTROLLER.myTeamIndex);

    /// <summary>Makes the league ready for the player's next match.</summary>
    /// <returns>False where the stored league made no sense, or was another club's, and a new one had to take its place.</returns>
    public static bool Open()
    {
        var isSound = !Exists || Load();
        if (!isSound || !Exists)
        {
            Draw();
        }
        if (CONTROLLER.tournamentStage == 0)
        {
            LoadPlayerPrefs.CheckForLeagueMatchCompletion();
            LoadPlayerPrefs.UpdateTournamentRanks();
        }
        CONTROLLER.opponentTeamIndex = NextOpponent;
        Preferences.Flush();
        return isSound;
    }

    /// <summary>Forgets the league being played, stored and in memory.</summary>
    public static void Clear()
    {
        LoadPlayerPrefs.ResetTournament(CONTROLLER.gameMode, CONTROLLER.genderState);
        ClearFields();
    }

    public static void ClearFields()
    {
        CONTROLLER.tournamentStage = CONTROLLER.leagueMatchIndex = CONTROLLER.currentMatchIndex = 0;
        CONTROLLER.myMatches = CONTROLLER.matches = CONTROLLER.myData = CONTROLLER.storedSeriesResult = CONTROLLER.teamWonIndexStr = "";
        CONTROLLER.matchDetails = [];
    }

    private static void Draw()
    {
        ClearFields();
        LeagueTable.Clear();
        LeagueStore.Rounds = "";
        // A match that was left belongs to fixtures that are no more.
        AutoSave.DeleteFile();
        var clubs = Enumerable.Range(0, CONTROLLER.TeamList.Length).ToArray();
        Shuffle(clubs);
        var template = CONTROLLER.gameMode == CONTROLLER.GameMode.Tournament ? CONTROLLER.TarvoMatches : CONTROLLER.U11Matches;
        ShuffleNumbers();
        CONTROLLER.matches = string.Join('|', Pairing.ReadAll(template.Split('|')).Select(pair => new Pairing(clubs[pair.First], clubs[pair.Second])));
        CONTROLLER.pointsTable = [.. clubs.Select(_ => PointsRow.Empty.ToString())];
        TakeFixtures();
        LeagueStore.Set(LeagueKey.Fixtures, CONTROLLER.matches);
        LeagueStore.Set(LeagueKey.FixturesPlayed, 0);
        LeagueStore.Set(LeagueKey.Table, string.Join('|', CONTROLLER.pointsTable));
        LoadPlayerPrefs.SaveMyData();
        if (CONTROLLER.gameMode == CONTROLLER.GameMode.Tournament)
        {
            var others = Enumerable.Range(0, RivalClubs).Where(club => club != CONTROLLER.myTeamIndex).ToArray();
            Shuffle(others);
            LeagueStore.Set(LeagueKey.Rivals, string.Join('-', others.Take(Rivals)));
        }
    }

    /// <summary>A club's number tells how it does on paper: other clubs are strong in each league. The file of its ranks keeps them.</summary>
    private static void ShuffleNumbers()
    {
        var numbers = Array.ConvertAll(CONTROLLER.TeamList, club => club.teamId);
        Shuffle(numbers);
        for (var club = 0; club < numbers.Length; club++)
        {
            CONTROLLER.TeamList[club].teamId = numbers[club];
        }
    }

    private static void Shuffle(int[] clubs)
    {
        for (var place = 0; place < clubs.Length; place++)
        {
            var other = Dice.Below(place, clubs.Length);
            (clubs[place], clubs[other]) = (clubs[other], clubs[place]);
        }
    }

    /// <summary>The player's opponents in the order of the fixtures.</summary>
    private static void TakeFixtures()
    {
        CONTROLLER.matchDetails = CONTROLLER.matches.Split('|');
        CONTROLLER.myMatches = string.Join('|', Pairing.ReadAll(CONTROLLER.matchDetails)
            .Where(pair => pair.Has(CONTROLLER.myTeamIndex)).Select(pair => pair.Other(CONTROLLER.myTeamIndex)));
    }

    private static bool Load()
    {
        LeagueTable.ReadRounds(LeagueStore.Rounds);
        CONTROLLER.myData = LeagueStore.Text(LeagueKey.Progress);
        CONTROLLER.pointsTable = LeagueStore.Text(LeagueKey.Table).Split('|');
        if (CONTROLLER.myData.Split('|') is [var stage, var club, var match, var winners, var results, .. var field]
            && PlainNumber.ReadInt(club) == CONTROLLER.myTeamIndex
            && PlainNumber.ReadInt(stage) is { } at and >= 0 and <= 2 && PlainNumber.ReadInt(match) is { } index and >= 0)
        {
            (CONTROLLER.tournamentStage, CONTROLLER.teamWonIndexStr, CONTROLLER.storedSeriesResult) = (at, winners, results);
            CONTROLLER.currentMatchIndex = index;
            return at == 0 ? LoadLeague() : LoadPlayOffs(field);
        }
        return false;
    }

    private static bool LoadLeague()
    {
        CONTROLLER.matches = LeagueStore.Text(LeagueKey.Fixtures);
        CONTROLLER.leagueMatchIndex = LeagueStore.Number(LeagueKey.FixturesPlayed);
        TakeFixtures();
        return CONTROLLER.pointsTable.Length == CONTROLLER.TeamList.Length && Array.TrueForAll(CONTROLLER.pointsTable, row => PointsRow.Read(row) is not null)
            && Pairing.ReadAll(CONTROLLER.matchDetails).All(AreClubs) && CONTROLLER.currentMatchIndex < CONTROLLER.myMatches.Split('|').Length;
    }

    private static bool LoadPlayOffs(string[] field)
    {
        CONTROLLER.matches = string.Concat(field);
        CONTROLLER.matchDetails = CONTROLLER.matches.Split('#');
        CONTROLLER.leagueMatchIndex = CONTROLLER.currentMatchIndex;
        return CONTROLLER.leagueMatchIndex < CONTROLLER.matchDetails.Length
            && Pairing.Read(CONTROLLER.matchDetails[CONTROLLER.leagueMatchIndex]) is var next && AreClubs(next) && next.Has(CONTROLLER.myTeamIndex);
    }

    private static bool AreClubs(Pairing pair) => LeagueTable.IsClub(pair.First) && LeagueTable.IsClub(pair.Second);
}
