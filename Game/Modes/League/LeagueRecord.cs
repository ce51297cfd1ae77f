namespace Game;

/// <summary>Draws a new league, or brings back the one that is under way.</summary>
public static class LeagueRecord
{
    /// <summary>Against whom a win brings gold.</summary>
    private const int Rivals = 3;

    /// <summary>The fixtures of eight clubs, each pair twice, before clubs are drawn for the places.</summary>
    public const string TarvoMatches =
        "0-4|1-5|2-6|3-7|0-1|2-4|3-5|7-6|0-2|3-1|7-4|6-5|0-3|7-2|6-1|5-4|0-7|6-3|5-2|4-1|0-6|5-7|4-3|1-2|0-5|4-6|1-7|2-3|" +
        "0-7|6-3|5-2|4-1|0-5|4-6|1-7|2-3|0-1|2-4|3-5|7-6|0-3|7-2|6-1|5-4|0-4|1-5|2-6|3-7|0-6|5-7|4-3|1-2|0-2|3-1|7-4|6-5";

    /// <summary>The fixtures of nine clubs, each pair once.</summary>
    public const string U11Matches =
        "0-2|3-8|4-7|5-6|0-6|1-5|2-4|7-8|0-5|1-4|2-3|6-8|1-8|2-7|3-6|4-5|0-1|2-8|3-7|4-6|0-4|1-3|5-8|6-7|0-8|1-7|2-6|3-5|" +
        "0-3|1-2|4-8|5-7|0-7|1-6|2-5|3-4";

    /// <summary>All fixtures as they are stored, and the player's opponents in their order.</summary>
    public static string matches = "", myMatches = "";

    /// <summary>How far the player has come, as it is stored.</summary>
    public static string myData = "", storedSeriesResult = "", teamWonIndexStr = "";

    /// <summary>The fixtures, one by one.</summary>
    public static string[] matchDetails = [];

    /// <summary>By team index; see <see cref="PointsRow"/>.</summary>
    public static string[] pointsTable = [];

    /// <summary>Team indexes, the leader first.</summary>
    public static int[] sortedPointsTable = [];

    /// <summary>The next match among the player's own, and among all.</summary>
    public static int currentMatchIndex, leagueMatchIndex;

    /// <summary>True where the player has begun this league.</summary>
    public static bool Exists => LeagueStore.Has(LeagueKey.Progress);

    /// <summary>The club that the player meets next.</summary>
    public static int NextOpponent => CONTROLLER.tournamentStage == 0
        ? PlainNumber.ReadInt(myMatches.Split('|')[currentMatchIndex])!.Value
        : Pairing.Read(matchDetails[leagueMatchIndex]).Other(CONTROLLER.myTeamIndex);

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
        }
        LoadPlayerPrefs.UpdateTournamentRanks();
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
        CONTROLLER.tournamentStage = leagueMatchIndex = currentMatchIndex = 0;
        myMatches = matches = myData = storedSeriesResult = teamWonIndexStr = "";
        matchDetails = [];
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
        var template = MatchMode.Now.HasOwnEleven ? U11Matches : TarvoMatches;
        ShuffleNumbers();
        matches = string.Join('|', Pairing.ReadAll(template.Split('|')).Select(pair => new Pairing(clubs[pair.First], clubs[pair.Second])));
        pointsTable = [.. clubs.Select(_ => PointsRow.Empty.ToString())];
        TakeFixtures();
        LeagueStore.Set(LeagueKey.Fixtures, matches);
        LeagueStore.Set(LeagueKey.FixturesPlayed, 0);
        LeagueStore.Set(LeagueKey.Table, string.Join('|', pointsTable));
        LoadPlayerPrefs.SaveMyData();
        if (!MatchMode.Now.HasOwnEleven)
        {
            var others = Enumerable.Range(0, Sides.Clubs).Where(club => club != CONTROLLER.myTeamIndex).ToArray();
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
        matchDetails = matches.Split('|');
        myMatches = string.Join('|', Pairing.ReadAll(matchDetails)
            .Where(pair => pair.Has(CONTROLLER.myTeamIndex)).Select(pair => pair.Other(CONTROLLER.myTeamIndex)));
    }

    private static bool Load()
    {
        LeagueTable.ReadRounds(LeagueStore.Rounds);
        myData = LeagueStore.Text(LeagueKey.Progress);
        pointsTable = LeagueStore.Text(LeagueKey.Table).Split('|');
        if (myData.Split('|') is [var stage, var club, var match, var winners, var results, .. var field]
            && PlainNumber.ReadInt(club) == CONTROLLER.myTeamIndex
            && PlainNumber.ReadInt(stage) is { } at and >= 0 and <= 2 && PlainNumber.ReadInt(match) is { } index and >= 0)
        {
            (CONTROLLER.tournamentStage, teamWonIndexStr, storedSeriesResult) = (at, winners, results);
            currentMatchIndex = index;
            return at == 0 ? LoadLeague() : LoadPlayOffs(field);
        }
        return false;
    }

    private static bool LoadLeague()
    {
        matches = LeagueStore.Text(LeagueKey.Fixtures);
        leagueMatchIndex = LeagueStore.Number(LeagueKey.FixturesPlayed);
        TakeFixtures();
        return pointsTable.Length == CONTROLLER.TeamList.Length && Array.TrueForAll(pointsTable, row => PointsRow.Read(row) is not null)
            && Pairing.ReadAll(matchDetails).All(AreClubs) && currentMatchIndex < myMatches.Split('|').Length;
    }

    private static bool LoadPlayOffs(string[] field)
    {
        matches = string.Concat(field);
        matchDetails = matches.Split('#');
        leagueMatchIndex = currentMatchIndex;
        return leagueMatchIndex < matchDetails.Length
            && Pairing.Read(matchDetails[leagueMatchIndex]) is var next && AreClubs(next) && next.Has(CONTROLLER.myTeamIndex);
    }

    private static bool AreClubs(Pairing pair) => LeagueTable.IsClub(pair.First) && LeagueTable.IsClub(pair.Second);
}
