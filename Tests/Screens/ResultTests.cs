/*
 * Sets the scores of a second innings by hand, closes the match and reads winner, margin and
 * summary from the pages; the later tests feed figures straight to the choice of best players. The
 * constructor runs anew for each case and puts the match into its second innings. Where sides
 * matter, SetTeamIndex must follow the batting order and precede the use of Sides, since it
 * settles which club bats. A winner is a team index, 0 for the user's club and 1 for the other,
 * and -1 stands for a tie.
 */
namespace Tests;

/// <summary>What the end of a match tells.</summary>
public sealed class ResultTests : IDisposable
{
    private readonly Host host;

    public ResultTests()
    {
        QuickMatch.Enter(overs: 3);
        host = new Host("", seed: 7, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(30);
        CONTROLLER.currentInnings = 1;
    }

    private static MatchPlay Match => MatchPlay.Live!;

    public void Dispose() => host.Dispose();

    /// <summary>Runs for the side that batted first, wickets for the other.</summary>
    [Theory]
    [InlineData(1, 120, 119, 4, 0, "BY 1 RUN", "SAL WON BY 1 RUN")]
    [InlineData(1, 120, 121, 4, 1, "BY 6 WICKETS", "IRO WON BY 6 WICKETS")]
    [InlineData(0, 121, 120, 9, 0, "BY 1 WICKET", "SAL WON BY 1 WICKET")]
    [InlineData(0, 120, 120, 9, -1, "TIE", "Match tied")]
    public void The_result_names_winner_and_margin(int batsFirst, int mine, int others, int wickets, int wonBy, string margin, string line)
    {
        // With 1 the user's club has batted first and the rival is now batting, so the wickets
        // below go to the rival. A chasing winner's margin is the wickets left, 10 - 4 = 6.
        CONTROLLER.meFirstBatting = batsFirst;
        Match.SetTeamIndex();
        (CONTROLLER.TeamList[0].teamName, CONTROLLER.TeamList[1].teamName) = ("SAL", "IRO");
        (Sides.UserClub.currentMatchScores, Sides.OpponentClub.currentMatchScores, Sides.BattingClub.currentMatchWickets) = (mine, others, wickets);
        Match.CloseMatch();

        Assert.Equal(wonBy, Match.GameOverScreenScript.gameWonBy);
        Assert.Contains(margin, Notice.Texts(Match.GameOverScreenScript.Tree));
        // The first crest on the page must be the winner's; a tie has none to check.
        Assert.True(wonBy < 0 || wonBy == Crests(Match.GameOverScreenScript.Tree).First().Club);
        Match.GameOverScreenScript.ShowMatchSummary();
        Assert.Contains(line, Notice.Texts(Match.MatchSummaryScript.Tree));
    }

    /// <summary>Level too, it goes to more boundaries in both matches, then to more sixes, then to the player.</summary>
    [Theory]
    [InlineData(9, 8, 0, 0, 9, 9, 0)]
    [InlineData(8, 9, 9, 9, 0, 0, 1)]
    [InlineData(8, 8, 1, 1, 3, 0, 1)]
    [InlineData(8, 8, 2, 2, 2, 2, 1)]
    [InlineData(8, 8, 1, 3, 3, 1, 0)]
    [InlineData(8, 8, 2, 0, 1, 0, 1, 3)]
    public void A_super_over_always_has_a_winner(
        int mine, int others, int myFours, int mySixes, int theirFours, int theirSixes, int wonBy, int theirSixesBefore = 1)
    {
        Match.SetTeamIndex();
        var (batsman, other) = (CONTROLLER.PlayingTeamList[0].PlayerList[0].BatsmanList, CONTROLLER.PlayingTeamList[1].PlayerList[0].BatsmanList);
        (batsman.Fours, other.Sixes) = (1, theirSixesBefore);
        Sides.UserClub.currentMatchScores = Sides.OpponentClub.currentMatchScores = 60;
        // This save is what keeps the fours and sixes of the match itself, as the same fields are
        // overwritten for the super over below. In the last case the over alone stands 2 to 1 for
        // the user, but with the match it is 1 + 2 = 3 against 3 + 1 = 4 boundaries, and the rival
        // wins.
        AutoSave.SaveNow();
        (CONTROLLER.isSuperOver, CONTROLLER.totalWickets, CONTROLLER.Overs[0]) = (true, 2, 1);
        batsman.Fours = myFours;
        batsman.Sixes = mySixes;
        other.Fours = theirFours;
        other.Sixes = theirSixes;
        (Sides.UserClub.currentMatchScores, Sides.OpponentClub.currentMatchScores) = (mine, others);
        AutoSave.SaveNow();
        Match.CloseMatch();

        Assert.Equal(wonBy, Match.GameOverScreenScript.gameWonBy);
        Assert.Contains("VIA SUPER OVER!", Notice.Texts(Match.GameOverScreenScript.Tree));
        // Closing brings back the match behind the super over: 60 runs, ten wickets and the former
        // number of overs.
        Assert.Equal((60, 10, 2), (Sides.UserClub.currentMatchScores, CONTROLLER.totalWickets, CONTROLLER.Overs[0]));
        Assert.Equal(DisplayName.Of(CONTROLLER.PlayingTeamList[0].PlayerList[0].PlayerName).Short, CONTROLLER.PlayingTeamList[0].PlayerList[0].ScoreboardName);
        Match.GameOverScreenScript.ShowMatchSummary();
        var summary = Notice.Texts(Match.MatchSummaryScript.Tree).ToArray();
        Assert.All([$"{CONTROLLER.TeamList[wonBy].teamName} WON VIA SUPER OVER", $"Super over 0-{mine}", $"Super over 0-{others}"], told => Assert.Contains(told, summary));
    }

    /// <summary>Whoever leaves a final sees once how far his club has come, and then the menu.</summary>
    [Theory]
    [InlineData(150, 120, "Champions!")]
    [InlineData(120, 150, "Runners-up")]
    public void A_league_does_not_end_unnoticed(int mine, int others, string told)
    {
        CONTROLLER.gameMode = CONTROLLER.GameMode.Tournament;
        LeagueEntry.SetGameModeParameters();
        LeagueRecord.Open();
        (CONTROLLER.tournamentStage, CONTROLLER.opponentTeamIndex, CONTROLLER.meFirstBatting) = (2, 1, 1);
        Match.SetTeamIndex();
        (Sides.UserClub.currentMatchScores, Sides.OpponentClub.currentMatchScores) = (mine, others);
        Match.CloseMatch();

        // The first attempt to leave only opens the season page; gameQuit stays false until that
        // page is left.
        Match.MatchEarningsScript.GameQuit(resetCurrentPage: true);
        Assert.True(Match.SeasonEndScript.Owner.On);
        Assert.False(Match.gameQuit);
        Assert.Contains(told, Notice.Texts(Match.SeasonEndScript.Tree));
        // Whoever closes the game now sees it in the menu.
        Assert.Equal(told == "Champions!", LeagueNews.Read(LeagueStore.Season)?.IsChampion);

        // Runs whatever the back key would do now. It closes the page, removes the stored news and
        // lets the player out.
        OLNavigationCn.GetCurrentBackAction()!();
        Assert.False(Match.SeasonEndScript.Owner.On);
        Assert.Null(LeagueNews.Read(LeagueStore.Season));
        Assert.True(Match.gameQuit);
    }

    /// <summary>Each man's runs, balls and wickets, and runs off his balls; a man with a star is not out.</summary>
    [Theory]
    [InlineData("30/20 30/18 5/9 41/30 12/9", false, "3 1 0 4", "")]
    [InlineData("0/1* 0/0* 0/3", false, "0 1", "")]
    [InlineData("0/1* 8/4 0/3*", true, "1 0", "")]
    [InlineData("0/1* 8/4 0/3*", false, "1", "")]
    [InlineData("0:0-6-9 0:2-12-20 0:2-12-19", true, "", "2 1 0")]
    [InlineData("0:0-6-9 0:2-12-20 0:2-12-19", false, "", "2 1")]
    [InlineData("0:0-6-9 0:0-12-12 0:0-6-3 0:0-6-30 0:0-6-24", false, "", "2 1 0 4")]
    public void The_best_four_of_a_side_are_told(string side, bool fillsEarly, string batsmen, string bowlers)
    {
        // Results are row numbers, best first. Equal runs go to fewer balls, so 30 off 18 stands
        // before 30 off 20. Bowlers without wickets are ranked by runs per ball: 3 / 6, 12 / 12, 9
        // / 6 and 24 / 6 give "2 1 0 4".
        var best = new TopPlayers([.. side.Split(' ').Select(Player)], fillsEarly);

        Assert.Equal((batsmen, bowlers), (Told(best.Batsmen), Told(best.Bowlers)));

        // Places that nobody fills hold a negative row and are left out.
        static string Told(int[] rows) => string.Join(' ', rows.Where(row => row >= 0));
    }

    /// <summary>
    /// The first two cases swap the same players, so the order in the list does not decide. In the
    /// third, 25 off 18 beats 26 off 19. The last has nobody worth naming, which gives -1.
    /// </summary>
    [Theory]
    [InlineData("25/20 10/9:1-6-9", 1)]
    [InlineData("10/9:1-6-9 25/20", 0)]
    [InlineData("25/20 26/19 25/18", 2)]
    [InlineData("4/9 0:0-12-9 0:0-6-9", 1)]
    [InlineData("0:1-6-9 15/30 0:1-6-2", 1)]
    [InlineData("4/9 0/1", -1)]
    public void The_player_of_the_match_has_most_points_or_did_more_kinds_of_work(string side, int best)
    {
        CONTROLLER.PlayingTeamList[1].PlayerList = [.. side.Split(' ').Select(Player)];
        Assert.Equal(best, PlayerOfTheMatch.GetManOfTheMatch(1));
    }

    /// <summary>The winners have him; after a tie he is whoever was better.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(-1, 0)]
    public void The_player_of_the_match_comes_from_the_winners_or_the_better_side(int winners, int side)
    {
        CONTROLLER.PlayingTeamList[0].PlayerList = [Player("4/9"), Player("60/30")];
        CONTROLLER.PlayingTeamList[1].PlayerList = [Player("40/30"), Player("4/9")];
        // The better man is in row 1 of side 0 and in row 0 of side 1, hence 1 - side. When side 1
        // has won, its 40 runs are preferred to the 60 of the losers.
        Assert.Equal((side, 1 - side), PlayerOfTheMatch.Choose(winners));
    }

    /// <summary>Such as "30/20*" for runs off balls, and "2-12-19" behind a colon for wickets, balls and runs given.</summary>
    private static PlayerInfo Player(string figures)
    {
        var (player, halves) = (new PlayerInfo(), figures.TrimEnd('*').Split(':'));
        // Without a slash the balls count as 0, so a plain "0" is a man who has not batted.
        var batting = halves[0].Split('/').Select(int.Parse).ToArray();
        player.BatsmanList.Status = figures.EndsWith('*') ? "NOT OUT" : "";
        (player.BatsmanList.RunsScored, player.BatsmanList.BallsPlayed) = (batting[0], batting.ElementAtOrDefault(1));
        // Bowling figures are taken only if there are exactly three numbers; otherwise the
        // bowler's record stays as it was created.
        if (halves is [_, var bowled] && bowled.Split('-').Select(int.Parse).ToArray() is [var wickets, var balls, var runs])
        {
            (player.BowlerList.Wicket, player.BowlerList.BallsBowled, player.BowlerList.RunsGiven) = (wickets, balls, runs);
        }
        return player;
    }

    /// <summary>
    /// Children come before their parent, and parts that are off are included.
    /// </summary>
    private static IEnumerable<Crest> Crests(SceneObject part) => part.Children.SelectMany(Crests).Concat(part is Crest crest ? [crest] : []);
}
