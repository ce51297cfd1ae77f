namespace Tests;

public sealed class MilestoneTests
{
    [Theory]
    [InlineData("halfcentury")]
    [InlineData("century")]
    public void A_batsman_celebrates_alone_and_then_the_game_goes_on(string milestone)
    {
        using var match = new HeadlessMatch();
        match.Bowl();
        var ground = match.Ground;

        ground.batsmanCelebration(milestone, 0);
        var lasts = ground.setcelebration_time();
        var start = Clock.Now;
        match.PlayUntil(() => Clock.Now > start + lasts);

        Assert.InRange(lasts, 2, 8);
        Assert.True(ground.ultraMotionCamera.Enabled);
        Assert.Equal(default, ground.batsmanTransform.Position);

        ground.destroyCelebrationBatsman();
        Assert.Same(ground.mainCamera, Camera.Current);
        Assert.InRange(ground.mainCamera.OnScreen(ground.stump1.Position).Y, App.Size.Y * .2f, App.Size.Y);
        match.Bowl();
        Assert.Equal(8.85f, ground.batsmanTransform.Position.Z, .3f);
    }
}
