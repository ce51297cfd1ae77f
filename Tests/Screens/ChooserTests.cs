namespace Tests;

/// <summary>The player's pages in a match that really waits for them.</summary>
public sealed class ChooserTests : IDisposable
{
    private readonly Host host;
    private readonly PlayerInfo[] side;

    public ChooserTests()
    {
        QuickMatch.Enter(overs: 3);
        host = new Host("", seed: 7, window: false, ("Ground", () => new GroundScene()));
        side = CONTROLLER.PlayingTeamList[0].PlayerList;
    }

    private static MatchPlay Match => MatchPlay.Live!;

    public void Dispose() => host.Dispose();

    [Fact]
    public void Two_openers_are_named_and_may_be_changed()
    {
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BatTeamIndex) = (0, 0);
        var page = Match.BatsmanSelectionScript;
        page.ShowMe();

        const string howToChange = "To change them, first take one out";
        Assert.True(page.CanContinue);
        Assert.Contains(howToChange, Notice.Texts(page.Tree));
        // Two presses of one row are a double click, and count once.
        Press(0, 1, 3, 3, 5, 3);
        Assert.Equal(["", "", "", "", "", "Non-striker", "", "", "", "", ""], page.rows.Select(row => row.Note));
        Assert.False(page.CanContinue);
        Assert.DoesNotContain(howToChange, Notice.Texts(page.Tree));
        Press(1, 8);
        Assert.Equal(["", "Striker", "", "", "", "Non-striker", "", "", "", "", ""], page.rows.Select(row => row.Note));
        page.NavigateToNextPage();

        Assert.False(page.Owner.Visible);
        Assert.Equal([2, 6, 1, 3, 4, 5, 7, 8, 9, 10, 11], Order());

        void Press(params int[] rows) => Array.ForEach(rows, row => page.rows[row].Press());
    }

    [Fact]
    public void After_a_wicket_the_next_in_order_comes_in_or_whoever_the_player_sends()
    {
        host.RunSteps(1);
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BatTeamIndex) = (0, 0);
        Sides.BattingClub.currentMatchWickets = 3;
        side[0].BatsmanList.Status = "b";
        side[1].BatsmanList.Status = "lbw";
        side[2].BatsmanList.Status = "NOT OUT";
        side[3].BatsmanList.Status = "c";
        var page = Match.BatsmanSelectionScript;
        page.ShowMe();

        Assert.Equal(RowState.Chosen, page.rows[4].State);
        // Meant for the scene before.
        Strike(Key.S);
        Strike(Key.Enter);
        Assert.True(page.Owner.On);
        host.RunSteps(60);
        // Meanwhile the new match has introduced itself in front of it.
        Match.MatchRecordScript.Owner.On = false;
        Strike(Key.Down);
        Strike(Key.Enter);
        Assert.Equal(RowState.Chosen, page.rows[5].State);
        page.rows[1].Press();
        page.rows[5].Press();
        page.rows[4].Press();
        Assert.Equal(RowState.Chosen, page.rows[4].State);
        page.rows[5].Press();
        // The arrows still stand on him, and he is chosen: there is nothing to take back.
        Strike(Key.Enter);

        Assert.False(page.Owner.On);
        Assert.Equal([1, 2, 3, 4, 6, 5, 7, 8, 9, 10, 11], Order());
    }

    private void Strike(Key key)
    {
        host.RunSteps(1);
        Devices.Press(key);
        host.RunSteps(1);
        Devices.Release(key);
    }

    /// <summary>Nobody bowls more than four of 20 overs. The men who are not listed have done so.</summary>
    /// <param name="states">f whoever may bowl, r who has just bowled and rests, n who has no overs left, though he may have bowled the last one.</param>
    [Theory]
    [InlineData(new[] { 12, 18, 24, 24, 24 }, 1, 0, "frnnn")]
    [InlineData(new[] { 24, 18, 12, 0, 0 }, 2, -1, "nfrff")]
    [InlineData(new[] { 0, 18, 24, 0, 0 }, 2, -1, "ffnff")]
    public void Only_rested_bowlers_with_overs_left_can_be_chosen(int[] balls, int last, int must, string states)
    {
        CONTROLLER.BattingTeamIndex = 1;
        CONTROLLER.BatTeamIndex = 1;
        CONTROLLER.BowlingTeamIndex = 0;
        CONTROLLER.BowlTeamIndex = 0;
        var bowlers = side.Where(player => player.isBowler).ToArray();
        var page = Match.BowlerSelectionScript;
        Match.ResetBowlingCard();
        CONTROLLER.CurrentBowlerIndex = Array.IndexOf(side, bowlers[last]);
        Match.BowlingTurns.RestartGame();
        for (var row = 0; row < bowlers.Length; row++)
        {
            bowlers[row].BowlerList.BallsBowled = row < balls.Length ? balls[row] : 24;
        }
        Match.OverCompleted();
        page.ShowMe();

        var chosen = Array.FindIndex(page.rows, row => row.State == RowState.Chosen);
        Assert.Equal(must < 0 ? chosen : must, chosen);
        Assert.Equal(states, string.Concat(page.rows.Take(balls.Length).Select(static row => row.Note switch
        {
            "Bowled last over" => 'r',
            "No overs left" => 'n',
            _ => row.State == RowState.Locked ? 'l' : 'f',
        })));
        page.NavigateToNextPage();
        Assert.Same(bowlers[chosen].BowlerList, Sides.CurrentBowler);
    }

    /// <summary>The key has closed the card before, or ended the openers' introduction.</summary>
    [Theory]
    [InlineData(MatchAction.BattingCard)]
    [InlineData(MatchAction.StrikerIntro)]
    public void S_struck_twice_chooses_nothing_unseen(int before)
    {
        host.RunSteps(1);
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BatTeamIndex, CONTROLLER.BowlingTeamIndex, CONTROLLER.BowlTeamIndex) = (1, 1, 0, 0);
        CONTROLLER.meFirstBatting = 0;
        Match.ResetBowlingCard();
        Match.ShowBattingScoreCard();
        if (before == MatchAction.StrikerIntro)
        {
            Match.BattingScoreCardScript.HideMe();
            Match.UpdateAction(before);
        }

        Strike(Key.S);
        Strike(Key.S);
        host.RunSteps(1);
        Assert.True(Match.BowlerSelectionScript.Owner.On);
        host.RunSteps(24);
        // Meanwhile the new match has begun to introduce itself.
        Match.UpdateAction(MatchAction.BowlingCard);
        Strike(Key.S);
        host.RunSteps(1);
        Assert.False(Match.BowlerSelectionScript.Owner.On);

        // It does not choose his pace unseen either.
        host.RunSteps(12);
        Assert.True(Match.BowlingControlsScript.Owner.Visible);
        Strike(Key.S);
        Assert.Equal(0, Match.BowlingControlsScript.action);
        host.RunSteps(24);
        Strike(Key.S);
        Assert.Equal(1, Match.BowlingControlsScript.action);
    }

    /// <summary>Of two who have an over left, the one who has just bowled must rest.</summary>
    [Theory]
    [InlineData(new[] { 24, 24, 24, 18, 18 }, 3, 4)]
    [InlineData(new[] { 24, 24, 18, 18, 18 }, 3, null)]
    public void The_player_is_asked_for_a_bowler_only_where_he_has_a_choice(int[] balls, int last, int? only)
    {
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BatTeamIndex, CONTROLLER.BowlingTeamIndex, CONTROLLER.BowlTeamIndex) = (1, 1, 0, 0);
        Match.ResetBowlingCard();
        var turns = Match.BowlingTurns;
        for (var row = 0; row < turns.BowlersIndexArray.Length; row++)
        {
            side[turns.BowlersIndexArray[row]].BowlerList.BallsBowled = row < balls.Length ? balls[row] : 24;
        }
        (turns.currentBowler, turns.lastBowlerIndex) = (last, last);

        Match.ShowBowlingScoreCard();
        Assert.Equal(only is null, Match.BowlerSelectionScript.Owner.On);
        host.RunSteps(2);
        Assert.Equal(only ?? last, turns.currentBowler);
    }

    [Theory]
    [InlineData(8, true)]
    [InlineData(9, false)]
    public void The_last_man_comes_in_without_a_question(int wickets, bool isAsked)
    {
        host.RunSteps(1);
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BatTeamIndex) = (0, 0);
        (Sides.BattingClub.actualOvers, Sides.BattingClub.currentMatchWickets, Match.Wickets.NewBatsmanIndex) = (20, wickets, wickets + 1);

        Match.Wickets.stoppedExitView();
        host.RunSteps(2);

        Assert.Equal(isAsked, Match.BatsmanSelectionScript.Owner.On);
        Assert.Equal(isAsked ? "" : "NOT OUT", side[wickets + 1].BatsmanList.Status);
    }

    /// <summary>The player closes the game while his man walks in.</summary>
    [Fact]
    public void Whoever_was_sent_in_bats_also_when_the_match_goes_on_another_time()
    {
        host.RunSteps(1);
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BatTeamIndex) = (0, 0);
        (Sides.BattingClub.currentMatchWickets, Match.Wickets.NewBatsmanIndex) = (3, 4);
        var page = Match.BatsmanSelectionScript;
        AutoSave.SaveInGameMatch();
        page.ShowMe();
        page.rows[7].Press();
        page.NavigateToNextPage();

        Assert.True(AutoSave.LoadGame());

        Assert.Equal((side[7].PlayerName, "NOT OUT"), (Sides.Batting.PlayerList[4].PlayerName, Sides.Batter(4).Status));
    }

    /// <summary>The places that the men now in order had before.</summary>
    private IEnumerable<int> Order() => CONTROLLER.PlayingTeamList[0].PlayerList.Select(player => Array.IndexOf(side, player) + 1);
}
