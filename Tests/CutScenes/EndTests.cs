namespace Tests;

/// <summary>Who has won, by how much, and who gets a cup.</summary>
public sealed class EndTests : IDisposable
{
    private readonly HeadlessMatch match = new(choose: static () =>
    {
        (CONTROLLER.gameMode, CONTROLLER.tournamentStage, CONTROLLER.currentInnings, CONTROLLER.TargetToChase) = (CONTROLLER.GameMode.QuickPlay, 0, 1, 101);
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
        Assert.Equal((side, margin), (Scenes.wonBy, Scenes._status));
        Assert.Equal((hasLost && playerChases, hasLost && !playerChases), (Scenes.BattingLose, Scenes.BowlingLose));
        Assert.True(match.Ground.GameModelScript.GameOverScreenScript.Owner.On);
        Assert.Null(Scene.Current.Find("Trophy"));
    }

    [Fact]
    public void After_a_final_the_cup_is_lifted_by_its_handles_and_then_the_match_is_over()
    {
        match.Wait(3);
        CONTROLLER.gameMode = CONTROLLER.GameMode.Tournament;
        CONTROLLER.tournamentStage = 2;
        match.Ground.action = GroundAction.Parked;
        Scenes.playCelebrationAnimation();
        match.PlayUntil(() => Scenes.Running == Stagings.Cup, withinSeconds: 3);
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
}
