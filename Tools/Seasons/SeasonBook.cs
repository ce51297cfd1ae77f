/*
 * Audits a league while it is played: it works out from the fixture list what LeagueRecord and
 * CONTROLLER must hold, and gathers mismatches as texts in Faults instead of throwing. Begin has
 * to read the fixtures first; then CheckBefore precedes each match and CheckAfter follows its
 * result. Both lean on CheckTable for the points table, while Order ranks the clubs to judge who
 * goes on to the play-offs.
 */
using Game;

namespace Tools.Seasons;

/// <summary>Counts the league again, from its fixtures and the stored texts alone.</summary>
internal sealed class SeasonBook
{
    private int[][] fixtures = [];
    /// <summary>
    /// The player's league matches that reached CheckAfter; one that is broken off before it and
    /// played again counts once.
    /// </summary>
    private int played;

    public List<string> Faults { get; } = [];

    public void Expect(bool holds, string fault)
    {
        if (!holds)
        {
            Faults.Add(fault);
        }
    }

    /// <summary>Every two clubs meet twice, or once where there are nine.</summary>
    public void Begin()
    {
        fixtures = [.. LeagueRecord.matches.Split('|').Select(pair => pair.Split('-').Select(int.Parse).ToArray())];
        var clubs = CONTROLLER.TeamList.Length;
        var meetings = fixtures.GroupBy(pair => (pair.Min(), pair.Max())).ToArray();
        // Eight clubs make 8 * 7 / 2 = 28 pairs that meet twice, nine make 36 that meet once. Min
        // and Max put 3-5 and 5-3 into one group.
        Expect(meetings.Length == clubs * (clubs - 1) / 2 && meetings.All(each => each.Count() == (clubs == 9 ? 1 : 2)), "the fixtures are not even");
    }

    public void CheckBefore()
    {
        if (CONTROLLER.tournamentStage == 0)
        {
            Expect(fixtures[LeagueRecord.leagueMatchIndex].Contains(CONTROLLER.myTeamIndex), "the next fixture is not the player's");
            Expect(fixtures[LeagueRecord.leagueMatchIndex].Contains(CONTROLLER.opponentTeamIndex), "the next opponent is another club");
            CheckTable(LeagueRecord.leagueMatchIndex);
        }
        Expect(CONTROLLER.opponentTeamIndex != CONTROLLER.myTeamIndex, "the player meets himself");
    }

    public void CheckAfter(int stage, int winner, LeagueNews news)
    {
        var (isMine, ends) = (winner == CONTROLLER.myTeamIndex, news.IsChampion || news.KnockOut.Length > 0);
        Expect(CONTROLLER.coinsWon > 0 == (isMine || winner == -1), "the match's coins do not fit its result");
        if (stage == 0)
        {
            played++;
            var isLast = played == fixtures.Count(pair => pair.Contains(CONTROLLER.myTeamIndex));
            if (isLast)
            {
                CheckTable(fixtures.Length);
            }
            Expect(isLast == (ends || CONTROLLER.tournamentStage > 0), $"the league has not ended with its last match but after {played}");
            // The first four go on, so the league ends for a player whose place, counted from 0,
            // is 4 or more.
            Expect(!isLast || ends == (Order().IndexOf(CONTROLLER.myTeamIndex) >= 4), "the wrong clubs go on");
            Expect(CONTROLLER.tournamentStage == 0 || IsSemiFinal(Order()), $"the semi-finals are {LeagueRecord.matches}");
            return;
        }
        Expect(ends == (stage == 2 || !isMine) && news.IsChampion == (stage == 2 && isMine), "the play-offs go on wrongly");
        // The third piece between the # signs is the final; the two before it are the semi-finals.
        Expect(ends || CONTROLLER.tournamentStage == 2 && LeagueRecord.matches.Split('#')[2].Split('-').Contains($"{winner}"), "the winner is not in the final");
        Expect(!ends || CONTROLLER.goldWon > 0, "the end brings no gold");
    }

    /// <summary>
    /// First meets third and second meets fourth: the order 5, 2, 7, 0 must give 5-7#2-0.
    /// </summary>
    private static bool IsSemiFinal(List<int> order) =>
        LeagueRecord.matches.StartsWith($"{order[0]}-{order[2]}#{order[1]}-{order[3]}", StringComparison.Ordinal);

    /// <summary>
    /// An unreadable field becomes NaN, which equals nothing and is below no limit, so a check on
    /// it fails.
    /// </summary>
    private static double[][] Rows() =>
        [.. LeagueRecord.pointsTable.Select(row => row.Split('&').Select(field => (double)(PlainNumber.ReadFloat(field) ?? float.NaN)).ToArray())];

    /// <summary>By points, then by run rate; the exchange that breaks what is level in both is the game's own.</summary>
    private static List<int> Order()
    {
        var rows = Rows();
        var order = Enumerable.Range(0, rows.Length).OrderByDescending(club => rows[club][5]).ThenByDescending(club => rows[club][6]).ToList();
        // Clubs level in both are neighbours after the sort, so comparing neighbours is enough.
        var isClear = order.Zip(order.Skip(1)).All(pair => (rows[pair.First][5], rows[pair.First][6]) != (rows[pair.Second][5], rows[pair.Second][6]));
        return isClear ? order : [.. LeagueRecord.sortedPointsTable];
    }

    /// <summary>
    /// Expects the first so many fixtures in the table, which is also the index of the next one.
    /// </summary>
    private void CheckTable(int done)
    {
        var rows = Rows();
        for (var club = 0; club < rows.Length; club++)
        {
            var row = rows[club];
            var matches = fixtures.Take(done).Count(pair => pair.Contains(club));
            Expect(row[0] == matches && row[1] + row[2] + row[3] == matches, $"club {club} has played {row[0]} matches instead of {matches}");
            Expect(row[5] == 2 * row[1] + row[3], $"club {club} has {row[5]} points");
            // 120 runs in 20 overs against 100 in 20 give 6 - 5 = 1; without a match, 0 avoids 0 /
            // 0.
            var rate = matches == 0 ? 0 : row[7] / row[8] - row[9] / row[10];
            Expect(Math.Abs(row[6] - rate) < .002, $"club {club} has a run rate of {row[6]} instead of {rate:0.000}");
        }
        Expect(rows.Sum(row => row[1]) == rows.Sum(row => row[2]), "more matches are won than lost");
        Expect(rows.Sum(row => row[7]) == rows.Sum(row => row[9]), "more runs are scored than conceded");
        Expect(Math.Abs(rows.Sum(row => row[8]) - rows.Sum(row => row[10])) < .1, "more overs are faced than bowled");
    }
}
