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

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_minimises_the_window_or_turns_to_another_finds_the_match_stopped_before_the_next_ball(bool minimised)
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 2, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(100);
        var match = Scene.Current.Find("GameModelScript")!.Get<MatchPlay>()!;
        if (minimised)
        {
            host.Pause(true);
        }
        else
        {
            host.Focus(false);
        }
        host.RunSteps(60);
        Assert.False(match.isGamePaused);

        match.CanPauseGame = true;
        host.RunSteps(60);
        Assert.True(match.isGamePaused);
    }
}
