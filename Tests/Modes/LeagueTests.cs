/*
 * Checks the league as a model, without its pages. LeagueRecord.Open reads a league from its
 * stored texts or begins a new one, LeagueProgress.UpdateTournamentData books the player's match
 * from the scores in CONTROLLER.TeamList, and LeagueTable and PlayOffs give the standing that
 * follows. A test therefore opens the record first, then sets scores, then books. A new start of
 * the program is imitated by clearing what is in memory and opening again, so that only stored
 * state can answer.
 */
using Tools.Seasons;

namespace Tests;

public sealed class LeagueTests : IDisposable
{
    private readonly Host host;

    /// <summary>
    /// The player's club is 5, and the tests name it by that number, in TeamList[5] as in
    /// "0|5|0||". League and club are chosen before the teams are loaded.
    /// </summary>
    public LeagueTests()
    {
        host = new Host("", seed: 1, window: false);
        (CONTROLLER.gameMode, CONTROLLER.genderState, CONTROLLER.tournamentType) = (CONTROLLER.GameMode.Tournament, CONTROLLER.GenderState.Men, "Tarvo");
        (CONTROLLER.myTeamIndex, CONTROLLER.difficultyMode, CONTROLLER.oversSelectedIndex) = (5, "medium", 1);
        // Makes it a match of five overs, on which the run rate of a side that is all out rests
        // further down.
        CONTROLLER.ResetOvers();
        JSONReader.GetTarvoTeams();
    }

    public void Dispose() => host.Dispose();

    /// <summary>Men's and women's leagues and those of the player's own eleven, killed again and again on their way.</summary>
    [Fact]
    public void Whole_seasons_agree_with_an_independent_book()
    {
        // The array has the 24 seasons played once. Left as a query, they would be played again
        // for each of the two checks below.
        var seasons = Enumerable.Range(1, 24).Select(SeasonTrial.Play).ToArray();

        Faults.AssertNone(seasons.SelectMany(season => season.Faults));
        // At least one season has to be won, or the way to the trophy would go unchecked.
        Assert.Contains(seasons, season => season.End == "a trophy");
    }

    [Fact]
    public void A_new_league_is_stored_in_its_texts()
    {
        LeagueRecord.Open();

        Assert.Equal("0|5|0||", EncryptedPrefs.GetString("MyTarvoData"));
        // Fourteen matches are two against each of the seven other clubs.
        Assert.Equal(14, LeagueRecord.myMatches.Split('|').Length);
        var rivals = EncryptedPrefs.GetString("Rivals_Tarvo").Split('-');
        // The own club is taken out before counting, so if it were among three rivals only two
        // would be left.
        Assert.Equal(3, rivals.Except(["5"]).Distinct().Count());
    }

    [Fact]
    public void The_last_round_and_the_way_up_are_known_after_a_new_start()
    {
        LeagueRecord.Open();
        Assert.Empty(LeagueTable.LastRound);
        (CONTROLLER.TeamList[5].currentMatchScores, CONTROLLER.TeamList[5].currentMatchBalls) = (180, 30);
        LeagueProgress.UpdateTournamentData(" WON BY 100 RUNS", CONTROLLER.myTeamIndex);
        LeagueRecord.Open();
        var (round, climbed) = (LeagueTable.LastRound.ToArray(), LeagueTable.Climbed(5));
        // Level clubs keep their order, so club 5 begins in sixth place and can climb five places
        // at most. Its high win must bring it up by one at least.
        Assert.InRange(climbed, 1, 5);
        // Eight clubs play four matches a round. The own club may stand on either side of its
        // score, so the runs are taken from the side where it is.
        Assert.Equal((4, 180), (round.Length, round.Single(score => score.Has(5)) is var mine && mine.First == 5 ? mine.FirstRuns : mine.SecondRuns));

        // Memory is emptied, so the round and the climb compared below can only come from the
        // stored texts.
        LeagueTable.Clear();
        LeagueRecord.Open();

        Assert.Equal(round, LeagueTable.LastRound);
        Assert.Equal(climbed, LeagueTable.Climbed(5));
        // The beginning of the play-offs keeps the last round of the league; it goes once both
        // semi-finals have a winner. The other league, opened after that, must not show it either.
        PlayOffs.Begin(LeagueRecord.sortedPointsTable);
        Assert.Equal(round, LeagueTable.LastRound);
        PlayOffs.Advance(5, "");
        PlayOffs.Advance(0, "");
        Assert.Empty(LeagueTable.LastRound);
        CONTROLLER.tournamentType = "WTarvo";
        LeagueRecord.Open();
        Assert.Empty(LeagueTable.LastRound);
    }

    /// <summary>Only who gets ahead needs no more overs: a tie is worth the same to both.</summary>
    [Fact]
    public void A_match_on_paper_takes_all_overs_unless_the_second_side_wins()
    {
        // So many matches make a tie as good as certain. Without one, the check of the overs would
        // say nothing about ties.
        var matches = Enumerable.Range(0, 2000).Select(_ => PaperMatch.Play(0, 1)).ToArray();

        Assert.Contains(matches, match => match.Winner == -1);
        Assert.All(matches.Where(match => match.Winner != 1), match => Assert.Equal(PaperMatch.Overs, match.SecondOvers));
    }

    [Fact]
    public void In_the_play_offs_the_way_up_is_known_after_a_new_start_too()
    {
        LeagueRecord.Open();
        (CONTROLLER.TeamList[5].currentMatchScores, CONTROLLER.TeamList[5].currentMatchBalls) = (180, 30);
        LeagueProgress.UpdateTournamentData(" WON BY 100 RUNS", CONTROLLER.myTeamIndex);
        PlayOffs.Begin([5, 1, 2, 3]);
        // The array holds the places as they were before the table is emptied. A query left open
        // would be read only after the new start and compare the restored state with itself.
        var climbed = Enumerable.Range(0, 8).Select(LeagueTable.Climbed).ToArray();

        LeagueRecord.sortedPointsTable = [];
        LeagueRecord.Open();

        Assert.Equal(climbed, Enumerable.Range(0, 8).Select(LeagueTable.Climbed));
    }

    /// <summary>
    /// The runs are scaled by the overs and rounded down: 158 in twenty overs are 39.5 in five and
    /// read as 39, and 161 are 16.1 in two and read as 16.
    /// </summary>
    [Theory]
    [InlineData(20, 161, 158)]
    [InlineData(10, 80, 79)]
    [InlineData(5, 40, 39)]
    [InlineData(2, 16, 15)]
    public void Other_matches_of_the_round_read_as_long_as_the_players_own(int overs, int first, int second) =>
        Assert.Equal(new(0, first, 1, second), new LeagueScore(0, 161, 1, 158).In(overs));

    /// <summary>A low number wins most matches on paper.</summary>
    [Fact]
    public void Each_new_league_has_other_strong_clubs_and_keeps_them()
    {
        // Nothing in here runs before the leagues are counted below, so without that count the
        // checks inside would be skipped too. It is counted once, as a second pass would play
        // through six other leagues.
        var leagues = Enumerable.Range(0, 6).Select(_ =>
        {
            LeagueRecord.Clear();
            JSONReader.GetTarvoTeams();
            LeagueRecord.Open();
            var numbers = Numbers();
            // The clubs are loaded afresh, and opening the record must give them the numbers of
            // this league again.
            JSONReader.GetTarvoTeams();
            LeagueRecord.Open();
            Assert.Equal(numbers, Numbers());
            Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8], numbers.Order());
            return Array.IndexOf(numbers, 1);
        });
        Assert.InRange(leagues.Distinct().Count(), 3, 6);

        static int[] Numbers() => Array.ConvertAll(CONTROLLER.TeamList, club => club.teamId);
    }

    /// <summary>Points first, then the run rate; what is level in both keeps its order.</summary>
    [Fact]
    public void The_table_ranks_by_points_and_run_rate()
    {
        // A tie at five runs an over for and against. The first match added brings the second row
        // to 220 runs in 40 overs against 200 in 40, that is 5.5 less 5, or +0.500.
        var even = PointsRow.Empty.With(100, 20, 100, 20);
        PointsRow[] rows = [even, even.With(120, 20, 100, 20), even.With(160, 20, 100, 20), even, even.With(90, 20, 100, 20)];

        // Rows 2 and 1 have three points, and the better rate leads. The others have one point: 0
        // and 3 are level and keep their order, and 4 comes last with its rate below zero.
        Assert.Equal([2, 1, 0, 3, 4], LeagueTable.Order(rows));
        Assert.Equal(["0", "+0.500", "+1.500", "0", "-0.250"], rows.Select(row => row.NetRunRate));
        Assert.Equal("2&1&0&1&0&3&+0.500&220&40&200&40", rows[1].ToString());
    }

    /// <summary>Otherwise a side would gain by losing its wickets early.</summary>
    [Theory]
    [InlineData(9, 3)]
    [InlineData(10, 5)]
    public void For_the_run_rate_a_side_that_is_all_out_has_used_all_its_overs(int wickets, float overs)
    {
        LeagueRecord.Open();
        // Eighteen balls are three overs, which count as they are with nine wickets down. With ten
        // down the side is charged with all five.
        var mine = CONTROLLER.TeamList[5];
        (mine.currentMatchScores, mine.currentMatchBalls, mine.currentMatchWickets) = (30, 18, wickets);

        LeagueProgress.UpdateTournamentData(" WON BY 3 RUNS", winner: 5);

        Assert.Equal(overs, LeagueTable.Rows[5].OversFaced);
    }

    /// <summary>Before the match's own result nothing is left of the earnings of the one before.</summary>
    [Theory]
    [InlineData(0, 5, "", 2750)]
    [InlineData(0, -1, "", 2750)]
    [InlineData(0, 1, "", 0)]
    [InlineData(1, 1, "You managed to reach the Semi-finals. Don't give up. Keep playing and you'll definitely be a Tarvo League Champion.", 0)]
    [InlineData(2, 1, "You managed to reach the Finals. Don't give up. Keep playing and you'll definitely be a Tarvo League Champion.", 0)]
    [InlineData(2, 5, "", 2750)]
    public void A_match_brings_its_own_earnings_only(int stage, int winner, string knockOut, int coins)
    {
        LeagueRecord.Open();
        CONTROLLER.tournamentStage = stage;
        CONTROLLER.opponentTeamIndex = 1;
        // Left over from an earlier match: neither sum may survive the booking of this one.
        CONTROLLER.coinsWon = 4400;
        CONTROLLER.goldWon = 7;

        var news = LeagueProgress.UpdateTournamentData(" WON BY 3 RUNS", winner);

        Assert.Equal((knockOut, coins, coins > 0), (news.KnockOut, CONTROLLER.coinsWon, news.Earns));
        // In these rows a stage above 0 means that the league is over, by a lost semi-final, a
        // lost final or a won one. A semi-final that is won would need another expectation. Gold
        // comes with the end of a league, even a lost one.
        Assert.Equal(stage > 0, !LeagueRecord.Exists);
        Assert.Equal(stage > 0, CONTROLLER.goldWon > 0);
    }

    [Theory]
    [InlineData("TarvoPointsTable", "0&0")]
    [InlineData("MyTarvoData", "1|5|0|||0-9")]
    [InlineData("MyTarvoData", "0|4|0||")]
    [InlineData("TarvoMatches", "")]
    public void A_damaged_league_begins_anew_and_stays_paid(string key, string text)
    {
        LeagueRecord.Open();
        // Entry and saved match are there before the damage, so that the entry can be seen to
        // outlive it and the match to go.
        LeagueEntry.Pay();
        AutoSave.WriteFile("<SavedDetail/>");
        EncryptedPrefs.SetString(key, text);

        Assert.False(LeagueRecord.Open());
        Assert.True(LeagueEntry.IsPaid && !AutoSave.HasMatch);
        // A whole new league stands there again: 56 matches are 28 pairs of eight clubs, meeting
        // twice.
        Assert.Equal(("0|5|0||", 56), (EncryptedPrefs.GetString("MyTarvoData"), LeagueRecord.matchDetails.Length));
    }

    /// <summary>
    /// Ground "5" has the number of the player's club, "2" is marked as owned below, and "1" is
    /// neither, so it alone costs 50 of the 500 coins.
    /// </summary>
    [Theory]
    [InlineData("5", 0)]
    [InlineData("2", 0)]
    [InlineData("1", 50)]
    public void A_home_ground_and_an_own_one_cost_no_rent_and_others_once_for_a_match(string ground, int rent)
    {
        (CONTROLLER.stadiumsOwned[2], CONTROLLER.selectedGround, CONTROLLER.Coins) = (true, ground, 500);
        Assert.Equal(rent, TournamnetCost.TotalCoins());

        // Twice it was closed before its first ball.
        LeagueEntry.PayMatch();
        LeagueEntry.PayMatch();
        LeagueEntry.PayMatch();
        Assert.Equal(500 - rent, CONTROLLER.Coins);
    }

    [Fact]
    public void Fixtures_of_a_league_let_each_pair_meet_equally_often()
    {
        // Eight clubs make 8 * 7 / 2 = 28 pairs, nine make 36.
        Assert.Equal([2], Meetings(LeagueRecord.TarvoMatches, 28));
        Assert.Equal([1], Meetings(LeagueRecord.U11Matches, 36));

        // Sorting the characters of a pair makes home and away the same key. That holds only while
        // club numbers have one digit. A single number comes back if the pairs meet equally often.
        static IEnumerable<int> Meetings(string fixtures, int pairs)
        {
            var meetings = fixtures.Split('|').CountBy(pair => string.Concat(pair.Order())).ToArray();
            Assert.Equal(pairs, meetings.Length);
            return meetings.Select(pair => pair.Value).Distinct();
        }
    }
}
