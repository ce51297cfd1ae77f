namespace Tests;

/// <summary>The cards between overs, and from a match that stands still.</summary>
public sealed class CardTests : IDisposable
{
    private readonly Host host;

    public CardTests()
    {
        Defaults.Restore();
        QuickMatch.Enter(overs: 3);
        host = new Host("", seed: 7, window: false, ("Ground", () => new GroundScene()));
        Match.SetTeamIndex();
        Match.ResetBowlingCard();
    }

    private static MatchPlay Match => Scene.Current.Find("GameModelScript")!.Get<MatchPlay>()!;

    private static string Shown => string.Join(", ", new MatchPage[]
    {
        Match.BattingScoreCardScript, Match.BowlingScoreCardScript, Match.BowlerSelectionScript, Match.PauseGameScreenScript,
    }.Where(page => page.Owner.On).Select(page => page.GetType().Name));

    public void Dispose() => host.Dispose();

    [Fact]
    public void Batsmen_are_marked_at_the_crease_and_faint_before_they_bat()
    {
        var players = CONTROLLER.PlayingTeamList[0].PlayerList;
        (string Status, string Bowler, int Runs, int Balls)[] innings = [("c A Kellow", "b B Hollin", 18, 12), ("NOT OUT", "", 64, 41), ("not out", "", 7, 9)];
        for (var place = 0; place < innings.Length; place++)
        {
            var batsman = players[place].BatsmanList;
            (batsman.Status, batsman.Status1, batsman.RunsScored, batsman.BallsPlayed) = innings[place];
        }
        var club = CONTROLLER.TeamList[0];
        club.currentMatchScores = 92;
        club.currentMatchWickets = 2;
        club.currentMatchExtras = 3;
        club.currentMatchBalls = 62;
        club.actualOvers = 20;
        var card = Match.BattingScoreCardScript;
        card.ShowMe();

        Assert.Equal([RowLook.Plain, RowLook.Marked, RowLook.Plain, RowLook.Faint], card.rows.Take(4).Select(row => row.Look));
        Assert.Equal([players[0].ScoreboardName, "c A Kellow", "b B Hollin", "18", "12"], card.rows[0].Values);
        Assert.Equal([players[3].ScoreboardName, "", "", "", ""], card.rows[3].Values);
        Assert.Equal(("2-92", "3", "10.2(20)"), (card.ScoreText.Value, card.ExtrasText.Value, card.OversText.Value));
        card.DisplayList(1);
        Assert.Equal("0-0", card.ScoreText.Value);
    }

    /// <summary>All bowlers during the innings, with the next one marked; afterwards those who have bowled.</summary>
    [Fact]
    public void Bowlers_are_listed_with_their_figures()
    {
        var bowlers = CONTROLLER.PlayingTeamList[1].PlayerList.Where(player => player.isBowler).Select(player => player.BowlerList).ToArray();
        bowlers[0].BallsBowled = 9;
        bowlers[0].Maiden = 1;
        bowlers[0].RunsGiven = 7;
        bowlers[0].Wicket = 2;
        (bowlers[1].BallsBowled, bowlers[1].RunsGiven) = (16, 3);
        Match.BowlingTurns.currentBowler = 2;
        var card = Match.BowlingScoreCardScript;
        card.ShowMe();

        Assert.Equal(bowlers.Length, card.rows.Count(row => row.On));
        Assert.Equal(["1.3", "1", "7", "2", "4.67"], card.rows[0].Values.Skip(2));
        Assert.Equal(["0.0", "0", "0", "0", "0"], card.rows[2].Values.Skip(2));
        Assert.Equal("1.12", card.rows[1].Values.Last());
        Assert.Equal(2, Array.FindIndex(card.rows, row => row.Look == RowLook.Marked));

        CONTROLLER.PlayingTeamList[1].inningsPlayed = "yes";
        card.UpdateScoreCard();
        Assert.Equal(2, card.rows.Count(row => row.On));
        Assert.DoesNotContain(card.rows, row => row.On && row.Look == RowLook.Marked);
    }

    /// <summary>Each press leaves one page, even where a key and a click come together.</summary>
    [Theory]
    [InlineData(true, "BowlingScoreCard")]
    [InlineData(false, "BowlerSelection")]
    public void An_over_leads_from_card_to_card_to_the_next_ball(bool userBats, string second)
    {
        CONTROLLER.meFirstBatting = userBats ? 1 : 0;
        Match.SetTeamIndex();
        Match.BowlingTurns.GetBowlersInTeam(CONTROLLER.BowlTeamIndex);
        Match.currentBall = 5;
        Match.NewOver();
        Assert.Equal("BattingScoreCard", Shown);

        Match.BattingScoreCardScript.NavigateToNextPage();
        Match.BattingScoreCardScript.NavigateToNextPage();
        Assert.Equal(second, Shown);

        var coming = Match.BowlingTurns.CurrentPlayer;
        if (userBats)
        {
            Match.BowlingScoreCardScript.NavigateToNextPage();
        }
        else
        {
            Match.BowlerSelectionScript.NavigateToNextPage();
        }
        Assert.Equal(("", coming), (Shown, CONTROLLER.CurrentBowlerIndex));
    }

    [Fact]
    public void A_card_of_a_stopped_match_leads_back_to_where_it_was_opened()
    {
        Match.CanPauseGame = true;
        Match.GamePaused(true);
        Match.ShowBattingScoreCard();
        Assert.Equal(("BattingScoreCard", true), (Shown, Match.BattingScoreCardScript.BackBtn.On));

        Match.KeyBoardInput();
        Assert.Equal("PauseGameScreen", Shown);
    }
}
