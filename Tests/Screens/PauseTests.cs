namespace Tests;

public sealed class PauseTests
{
    [Fact]
    public void A_match_stands_until_three_seconds_after_it_is_resumed()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 2, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(100);
        var match = Scene.Current.Find("GameModelScript")!.Get<MatchPlay>()!;
        match.GamePaused(true);
        host.RunSteps(1);
        var stopped = Clock.Now;

        host.RunSteps(100);
        match.PauseGameScreenScript.ResumeGame();
        host.RunSteps(170);
        Assert.Equal(stopped, Clock.Now);
        Assert.False(match.PauseGameScreenScript.Owner.Visible);

        host.RunSteps(20);
        Assert.True(Clock.Now > stopped && !match.isGamePaused);
    }

    [Fact]
    public void A_minimised_window_stops_the_match_once_no_ball_is_on_its_way()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 2, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(100);
        var match = Scene.Current.Find("GameModelScript")!.Get<MatchPlay>()!;
        host.Pause(true);
        host.RunSteps(60);
        Assert.False(match.isGamePaused);

        match.CanPauseGame = true;
        host.RunSteps(60);
        Assert.True(match.isGamePaused);
    }
}
