namespace Game;

/// <summary>The clubs of the league in order.</summary>
public static class LeagueTable
{
    /// <summary>By team index.</summary>
    public static PointsRow[] Rows => Array.ConvertAll(LeagueRecord.pointsTable, text => PointsRow.Read(text) ?? PointsRow.Empty);

    /// <summary>The order before the player's last match; empty before his first one.</summary>
    public static int[] Before { get; private set; } = [];

    /// <summary>Matches of the league by their places among its fixtures.</summary>
    public static Dictionary<int, LeagueScore> Scores { get; } = [];

    /// <summary>The round of the player's last match; empty before his first one, and in the final: the semi-finals stand in the bracket.</summary>
    public static IEnumerable<LeagueScore> LastRound
    {
        get
        {
            var matchesOfARound = CONTROLLER.TeamList.Length / 2;
            var last = Scores.Where(each => each.Value.Has(CONTROLLER.myTeamIndex)).Select(each => each.Key).DefaultIfEmpty(-1).Max();
            return last < 0 || CONTROLLER.tournamentStage == 2
                ? []
                : Scores.Where(each => each.Key / matchesOfARound == last / matchesOfARound).OrderBy(each => each.Key).Select(each => each.Value);
        }
    }

    public static void Remember() => Before = [.. LeagueRecord.sortedPointsTable];

    /// <summary>Nothing has been played yet.</summary>
    public static void Clear()
    {
        Before = [];
        Scores.Clear();
    }

    /// <summary>What the table alone does not tell, as it is stored: the order before, then each match with its place.</summary>
    public static string WriteRounds() =>
        string.Join('|', Scores.Select(each => $"{each.Key}-{each.Value}").Prepend(string.Join('-', Before)));

    /// <summary>What makes no sense is left out: the league itself does not need it.</summary>
    public static void ReadRounds(string text)
    {
        Clear();
        var lines = text.Split('|').Select(line => line.Split('-').Select(PlainNumber.ReadInt).ToArray()).ToArray();
        if (IsOrder(lines[0]))
        {
            Before = [.. lines[0].Select(club => club!.Value)];
        }
        foreach (var line in lines.Skip(1))
        {
            if (line is [{ } place, { } first, { } firstRuns, { } second, { } secondRuns] && IsClub(first) && IsClub(second))
            {
                Scores[place] = new(first, firstRuns, second, secondRuns);
            }
        }
    }

    /// <summary>How many places a club has won, or lost, with the last round.</summary>
    public static int Climbed(int club) =>
        Array.IndexOf(Before, club) is >= 0 and var before ? before - Array.IndexOf(LeagueRecord.sortedPointsTable, club) : 0;

    /// <summary>Team indexes from first to last. Each place takes the best of those behind it by exchange.</summary>
    public static int[] Order(IReadOnlyList<PointsRow> rows)
    {
        var order = Enumerable.Range(0, rows.Count).ToArray();
        for (var place = 0; place < order.Length; place++)
        {
            for (var later = place + 1; later < order.Length; later++)
            {
                if (rows[order[later]].IsAbove(rows[order[place]]))
                {
                    (order[place], order[later]) = (order[later], order[place]);
                }
            }
        }
        return order;
    }

    public static bool IsClub(int club) => club >= 0 && club < CONTROLLER.TeamList.Length;

    private static bool IsOrder(int?[] clubs) =>
        clubs.Length == CONTROLLER.TeamList.Length && clubs.Distinct().Count() == clubs.Length
        && Array.TrueForAll(clubs, club => club is { } index && IsClub(index));
}

/// <summary>What two clubs have scored against each other.</summary>
public readonly record struct LeagueScore(int First, int FirstRuns, int Second, int SecondRuns)
{
    public bool Has(int club) => club == First || club == Second;

    /// <summary>A match on paper as it would read with so many overs, beside one that the player has played. Who has won stays ahead.</summary>
    public LeagueScore In(int overs)
    {
        var (first, second) = (FirstRuns * overs / PaperMatch.Overs, SecondRuns * overs / PaperMatch.Overs);
        var isLost = first == second && FirstRuns != SecondRuns;
        return this with { FirstRuns = first + (isLost && FirstRuns > SecondRuns ? 1 : 0), SecondRuns = second + (isLost && SecondRuns > FirstRuns ? 1 : 0) };
    }

    public override string ToString() => $"{First}-{FirstRuns}-{Second}-{SecondRuns}";
}
