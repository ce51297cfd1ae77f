namespace Tests;

/// <summary>Who has won, by how much, and who gets a cup.</summary>
public sealed class EndTests : IDisposable
{
    private readonly HeadlessMatch match = new(choose: static () =>
    {
        (CONTROLLER.tournamentStage, CONTROLLER.currentInnings, CONTROLLER.TargetToChase) = (0, 1, 101);
    });

    private static ScenePlay Scenes => Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!;

    public void Dispose() => match.Dispose();

    [Theory]
    [InlineData(true, 101, 9, "battingTeam", "WON BY 1 WICKET")]
    [InlineData(true, 99, 10, "bowlingTeam", "WON BY 1 RUN")]
    [InlineData(false, 76, 10, "bowlingTeam", "WON BY 24 RUNS")]
    [InlineData(false, 104, 4, "battingTeam", "WON BY 6 WICKETS")]
    [InlineData(true, 100, 10, "Tie", "")]
    public void The_result_names_side_and_margin(bool playerChases, int runs, int wickets, string side, string margin)
    {
        match.Step();
        (CONTROLLER.meFirstBatting, CONTROLLER.BattingTeamIndex, CONTROLLER.BowlingTeamIndex) = playerChases ? (0, 0, 1) : (1, 1, 0);
        (Sides.BattingClub.currentMatchScores, Sides.BattingClub.currentMatchWickets) = (runs, wickets);

        Scenes.playCelebrationAnimation();

        var hasLost = side != "Tie" && playerChases != (side == "battingTeam");
        Assert.Equal((side, margin), (Scenes.Ceremony.wonBy, Scenes.Ceremony._status));
        Assert.Equal((hasLost && playerChases, hasLost && !playerChases), (Scenes.Ceremony.BattingLose, Scenes.Ceremony.BowlingLose));
        Assert.False(match.Ground.GameModelScript.GameOverScreenScript.Owner.On);
    }

    [Fact]
    public void After_a_level_super_over_the_match_before_names_winners_and_player_of_the_match()
    {
        match.Step();
        (CONTROLLER.gameMode, CONTROLLER.meFirstBatting) = (CONTROLLER.GameMode.QuickPlay, 0);
        var best = CONTROLLER.PlayingTeamList[1].PlayerList[3];
        (best.BatsmanList.RunsScored, best.BatsmanList.Fours) = (40, 10);
        AutoSave.SaveNow();
        CONTROLLER.isSuperOver = true;
        (best.BatsmanList.RunsScored, best.BatsmanList.Fours) = (0, 0);
        CONTROLLER.PlayingTeamList[1].PlayerList[5].BatsmanList.RunsScored = 6;
        Sides.UserClub.currentMatchScores = Sides.OpponentClub.currentMatchScores = 100;

        Scenes.playCelebrationAnimation();
        Assert.Equal(("bowlingTeam", "WON VIA SUPER OVER!"), (Scenes.Ceremony.wonBy, Scenes.Ceremony._status));

        Scenes.Ceremony.ShowManOfTheMatch();
        match.PlayUntil(() => Scenes.Stage.Running == Stagings.Award, withinSeconds: 10);
        Assert.Contains(Notice.Texts(match.Ground.GameModelScript.ChampionsInfoScript.Tree), text => text.Equals(best.PlayerName, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>Also while somebody is being dressed for the next picture.</summary>
    [Theory]
    [InlineData(100, 1)]
    [InlineData(101, 8)]
    [InlineData(90, 14.5f)]
    [InlineData(90, 17)]
    public void One_click_leads_from_any_moment_of_the_ceremony_to_the_result(int runs, float seconds)
    {
        var play = Finish(runs);
        match.Wait(seconds);
        Assert.False(play.GameOverScreenScript.Owner.On);
        Press(Key.S);
        AssertNothingFollows(play);
    }

    [Fact]
    public void A_tie_is_told_at_once_until_the_result_tells_it()
    {
        var play = Finish(runs: 100);
        match.Wait(1);
        Assert.Contains("Match tied", Notice.Texts(play.commentaryUIScript.Tree));
        Press(Key.S);
        Assert.Equal((true, false), (play.GameOverScreenScript.Owner.On, play.commentaryUIScript.Owner.On));
    }

    [Fact]
    public void A_double_click_on_the_last_batsman_out_leaves_the_ceremony_to_be_seen()
    {
        match.Step();
        var play = match.Ground.GameModelScript;
        (Sides.BattingClub.actualOvers, Sides.BattingClub.currentMatchWickets, Sides.BattingClub.currentMatchScores) = (5, 10, 60);
        (play.Wickets.IsWicketBall, play.Wickets.batsmanOutIndex, play.Wickets.NewBatsmanIndex) = (true, 3, 3);
        play.Wickets.InitBatsmanInfo();
        match.Wait(4);
        Devices.Move(640, 360);
        for (var click = 0; click < 2; click++)
        {
            Devices.Press();
            match.Wait(.08f);
            Devices.Release();
            match.Wait(.12f);
        }
        Assert.Equal((MatchAction.Celebration, false), (play.action, play.GameOverScreenScript.Owner.On));
    }

    [Theory]
    [InlineData(90)]
    [InlineData(100)]
    [InlineData(101)]
    public void The_ceremony_ends_by_itself(int runs)
    {
        var (play, best, farthest) = (Finish(runs), Scene.Current.Find(Who.Guest)!.Get<Motion>()!, 0f);
        match.PlayUntil(() => play.GameOverScreenScript.Owner.On, withinSeconds: 40, eachStep: () =>
        {
            // He may have stood among the winners, with an arm round a mate who has gone elsewhere since.
            best.Player.PoseOf(0);
            farthest = Scenes.Stage.Running == Stagings.Award ? Math.Max(farthest, ((FigurePlayer)best.Player).Missed.Y) : farthest;
        });
        Assert.InRange(farthest, .001f, .6f);
        AssertNothingFollows(play);
    }

    [Fact]
    public void After_a_final_the_cup_is_lifted_by_its_handles_and_then_the_match_is_over()
    {
        match.Wait(3);
        CONTROLLER.gameMode = CONTROLLER.GameMode.Tournament;
        CONTROLLER.tournamentStage = 2;
        match.Ground.Park();
        Scenes.playCelebrationAnimation();
        match.PlayUntil(() => Scenes.Stage.Running == Stagings.Cup, withinSeconds: 60);
        var (cup, captain) = (Scene.Current.Find("Trophy/Cup")!, Scene.Current.Find(Who.Bowler)!.Get<Motion>()!);
        var stands = cup.Position.Y;

        match.Wait(4);
        captain.Player.PoseOf(0);
        Assert.InRange(cup.Position.Y - stands, .6f, 1.1f);
        Assert.InRange(((FigurePlayer)captain.Player).Missed.X, 0, .03f);
        Assert.InRange(((FigurePlayer)captain.Player).Missed.Y, 0, .03f);

        match.PlayUntil(() => match.Ground.GameModelScript.GameOverScreenScript.Owner.On, withinSeconds: 10);
        match.Step();
        Assert.Equal((null, false), (Scene.Current.Find("Trophy"), match.Ground.GameModelScript.ChampionsInfoScript.Owner.On));
    }

    [Fact]
    public void A_double_click_on_the_winners_of_a_final_leads_to_their_cup_and_another_click_to_the_result()
    {
        (CONTROLLER.gameMode, CONTROLLER.tournamentStage) = (CONTROLLER.GameMode.Tournament, 2);
        var play = Finish(runs: 101);
        match.Wait(3);
        Press(Key.S);
        match.Wait(.1f);
        Press(Key.S);
        match.PlayUntil(() => Scenes.Stage.Running == Stagings.Cup, withinSeconds: 15);
        Assert.False(play.GameOverScreenScript.Owner.On);

        match.Wait(1);
        Press(Key.S);
        AssertNothingFollows(play);
    }

    private void Press(Key key)
    {
        Devices.Press(key);
        match.Step();
        Devices.Release(key);
    }

    private MatchPlay Finish(int runs)
    {
        match.Step();
        Sides.BattingClub.currentMatchScores = runs;
        match.Ground.GameModelScript.showMatchEndCelebration();
        return match.Ground.GameModelScript;
    }

    private void AssertNothingFollows(MatchPlay play)
    {
        Assert.True(play.GameOverScreenScript.Owner.On);
        match.Wait(8);
        Assert.Equal((null, false, null), (Scenes.Stage.Running, play.ChampionsInfoScript.Owner.On, Scene.Current.Find("Trophy")));
    }
}
