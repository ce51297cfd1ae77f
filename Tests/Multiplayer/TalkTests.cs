namespace Tests;

/// <summary>What the two players of a match call to each other.</summary>
public sealed class TalkTests
{
    /// <summary>In that moment the strip has gone, from which everything else is called.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_has_hit_a_boundary_or_taken_a_wicket_may_poke_the_other_one(bool bats)
    {
        QuickMatch.Enter();
        CONTROLLER.gameMode = CONTROLLER.GameMode.LocalMultiplayer;
        var room = new MultiplayerManager(new QueueLink(lot: 1, static () => null, static _ => { }, static () => 0), isHost: true) { OpponentName = "Bob" };
        using var host = new Host("", seed: 1, window: false, ("Ground", () => new MP_GroundScene(room)));
        host.RunSteps(30);
        var match = GroundPlay.Live!.GameModelScript;
        CONTROLLER.meFirstBatting = bats ? 1 : 0;
        match.SetTeamIndex();
        match.MatchRecordScript.HideMe();
        match.ScoreBoardScript.ShowMe();
        CONTROLLER.currentBallUpdateToDateBase = false;
        match.TakeResult(bats
            ? new ScoredBall(true, true, 4, 0, 0, false, WicketType.None, 10, 0, 0, true)
            : new ScoredBall(true, true, 0, 0, 0, true, WicketType.Bowled, 10, 0, 0, false));
        host.RunSteps(30);

        Assert.False(match.ScoreBoardScript.Owner.On);
        Assert.Contains("Poke Bob", match.GameUIGO.Children.Where(static page => page.On).SelectMany(static page => Notice.Texts(page.Get<Screen>()!.Tree)));
    }
}
