namespace Game;

/// <summary>Who meets whom in the earlier competitions. A draw is kept, and can be brought back for the same clubs.</summary>
public static partial class XMLReader
{
    private const string GroupsKey = "dynamicfixtureWCGroupDet", ScheduleKey = "dynamicfixtureWCschedule";

    private const int WorldCupTeams = 18;

    /// <summary>By their ids. Both groups get four of the first pool and five of the second.</summary>
    private static readonly int[] strong = [4, 1, 2, 6, 5, 0, 3, 7], others = [8, 10, 12, 11, 13, 15, 17, 14, 16, 9];

    private static TeamInfo[] Teams => CONTROLLER.TeamList;

    /// <summary>Each club meets the others of its group, as the document has named the groups.</summary>
    public static void selectRandomWorldCupSeriesTeams()
    {
        var groups = Teams.ToLookup(static team => team.teamGroup == "A", static team => team.teamId);
        KeepDraw(Teams.Select(team => DrawOpponents([.. groups[team.teamGroup == "A"]], team.teamId)));
    }

    /// <summary>New groups, and a schedule in which they take turns.</summary>
    public static void NewODIWorldCupFixture()
    {
        var (first, second) = (Shuffle([.. strong]), Shuffle([.. others]));
        int[] groupA = [.. first.Take(strong.Length / 2), .. second.Take(others.Length / 2)], groupB = [.. first.Concat(second).Except(groupA)];
        KeepDraw(Teams.Select(team => DrawOpponents([.. groupA.Contains(team.teamId) ? groupA : groupB], team.teamId)));

        foreach (var team in Teams)
        {
            team.teamGroup = groupA.Contains(team.teamId) ? "A" : "B";
        }
        CONTROLLER.WCGroupDetails = [.. Teams.Select(static team => team.teamGroup)];
        var (matchesA, matchesB) = (Pairs("A"), Pairs("B"));
        CONTROLLER.WCSchedule =
            "0&" + string.Join('|', Shuffle([.. Enumerable.Range(0, matchesA.Length)]).Select(match => $"{matchesA[match]}|{matchesB[match]}"));
        Preferences.Set(GroupsKey, string.Concat(CONTROLLER.WCGroupDetails.Select(static group => $"{group}-")));
        Preferences.Set(ScheduleKey, CONTROLLER.WCSchedule);
    }

    /// <summary>Each club meets all others, in one competition twice.</summary>
    public static void SelectRandomVornoppTeams() => KeepDraw(Teams.Select(static team =>
    {
        var opponents = Shuffle([.. Enumerable.Range(0, Teams.Length).Where(other => other != team.teamId)]);
        return CONTROLLER.tournamentType == "vornpak" && opponents.Count > 0 ? TwoRounds(opponents) : opponents;
    }));

    /// <summary>Brings the kept draw back for the clubs that have just been read. One that does not fit them changes nothing.</summary>
    public static bool getSavedRandomOppTeams()
    {
        var drawn = Preferences.Get(GetDynamicFixturesSavingKey(), "").Split('-').SkipLast(1).Select(PlainNumber.ReadInt).ToArray();
        var groups = Preferences.Get(GroupsKey, "").Split('-').SkipLast(1).ToArray();
        var isWorldCup = CONTROLLER.tournamentType == "worldcup" && Preferences.Has(GroupsKey);
        if (drawn.Length < Teams.Sum(static team => team.MatchList.Length) || !Array.TrueForAll(drawn, static other => other >= 0 && other < Teams.Length)
            || (isWorldCup && (groups.Length < WorldCupTeams || Teams.Length > WorldCupTeams)))
        {
            return false;
        }
        var next = 0;
        foreach (var team in Teams)
        {
            team.MatchList = Array.ConvertAll(team.MatchList, _ => new MatchInfo { teamID = drawn[next++]!.Value });
        }
        if (isWorldCup)
        {
            CONTROLLER.WCGroupDetails = groups[..WorldCupTeams];
            CONTROLLER.WCSchedule = Preferences.Get(ScheduleKey, "");
            for (var place = 0; place < Teams.Length; place++)
            {
                Teams[place].teamGroup = groups[place];
            }
        }
        return true;
    }

    public static string GetDynamicFixturesSavingKey() => CONTROLLER.tournamentType switch
    {
        "vornindia" => "dynamicfixtureVorn",
        "vornbangladesh" => "dynamicfixtureBAN",
        "vornaustralia" => "dynamicfixtureAus",
        "vornpak" => "dynamicfixturePAK",
        "worldcup" => "dynamicfixtureWorldCup",
        _ => "",
    };

    /// <summary>In place; of two or more nobody keeps his.</summary>
    public static List<int> Shuffle(List<int> list)
    {
        for (var last = list.Count - 1; last > 0; last--)
        {
            var other = Dice.Below(0, last);
            (list[last], list[other]) = (list[other], list[last]);
        }
        return list;
    }

    /// <summary>The others of a group in a new order, by their places in the league.</summary>
    private static List<int> DrawOpponents(List<int> group, int id)
    {
        group.Remove(id);
        return Shuffle(group).ConvertAll(static other => Math.Max(0, Array.FindIndex(Teams, team => team.teamId == other)));
    }

    /// <summary>Nobody meets the same club twice in a row where the second round begins: that match comes last.</summary>
    private static List<int> TwoRounds(List<int> opponents)
    {
        List<int> both = [.. opponents, .. Shuffle([.. opponents])];
        var again = Enumerable.Range(1, both.Count - 2).LastOrDefault(place => both[place] == both[place + 1]);
        if (again > 0)
        {
            both.Add(both[again]);
            both.RemoveAt(again);
        }
        return both;
    }

    private static string[] Pairs(string group)
    {
        var places = Enumerable.Range(0, Teams.Length).Where(place => Teams[place].teamGroup == group).ToArray();
        return [.. places.SelectMany((one, at) => places.Skip(at + 1).Select(other => $"{group}!{one}-{other}"))];
    }

    /// <summary>Fixtures beyond the drawn ones stay as they are.</summary>
    private static void KeepDraw(IEnumerable<List<int>> draws)
    {
        var opponents = draws.ToArray();
        foreach (var (team, drawn) in Teams.Zip(opponents))
        {
            team.MatchList = [.. drawn.Select(static other => new MatchInfo { teamID = other }), .. team.MatchList.Skip(drawn.Count)];
        }
        Preferences.Set(GetDynamicFixturesSavingKey(),
            string.Concat(opponents.SelectMany(static drawn => drawn).Select(static other => $"{PlainNumber.Write(other)}-")));
    }
}
