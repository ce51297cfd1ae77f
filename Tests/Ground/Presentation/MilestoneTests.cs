/*
 * Plays the celebration of a fifty or a hundred in a headless match and looks in on it at set
 * times. The batsman is first alone, then joined by his partner, and destroyCelebrationBatsman has
 * to bring back the main camera before the next ball. The second test repeats celebrations to see
 * which animations come up and which hand holds the bat.
 */
namespace Tests;

public sealed class MilestoneTests
{
    [Theory]
    [InlineData("halfcentury")]
    [InlineData("century")]
    public void A_batsman_celebrates_alone_then_with_his_partner_and_the_game_goes_on(string milestone)
    {
        using var match = new HeadlessMatch();
        match.Bowl();
        var ground = match.Ground;

        ground.Milestones.batsmanCelebration(milestone, 0);
        var lasts = ground.Milestones.setcelebration_time();
        var start = Clock.Now;
        // Halfway through he must still be alone; the later look, a tenth of a second before the
        // end, wants them within .7 m.
        match.PlayUntil(() => Clock.Now > start + lasts / 2);
        Assert.Equal(default, ground.batsmanTransform.Position);
        Assert.True(Apart() > 5, $"His partner is {Apart():0.0} m away.");

        match.PlayUntil(() => Clock.Now > start + lasts - .1f);
        Assert.InRange(lasts, 2, 8);
        Assert.True(ground.ultraMotionCamera.Enabled);
        Assert.InRange(Apart(), .2f, .7f);

        ground.Milestones.destroyCelebrationBatsman();
        Assert.Same(ground.mainCamera, Camera.Current);
        Assert.InRange(ground.mainCamera.OnScreen(ground.stump1.Position).Y, App.Size.Y * .2f, App.Size.Y);
        match.Bowl();
        Assert.Equal(8.85f, ground.batsmanTransform.Position.Z, .3f);

        float Apart() => GroundPlan.Distance(ground.batsmanTransform.Position, ground.runnerTransform.Position);
    }

    [Theory]
    [InlineData("L")]
    [InlineData("R")]
    public void He_raises_his_bat_in_his_own_hand_and_his_partner_does_as_he_does(string battingHand)
    {
        using var match = new HeadlessMatch();
        match.Step();
        var ground = match.Ground;
        Sides.Striker.BattingHand = battingHand;
        ground.ResetGroundElements();
        var ways = new HashSet<string>();
        // One fifty and eleven hundreds. The set drops repeats, so exactly three different
        // animations must come up between them.
        for (var time = 0; time < 12; time++)
        {
            ground.Milestones.batsmanCelebration(time == 0 ? "halfcentury" : "century", 0);
            match.Wait(1.5f);
            ways.Add(ground.strikerScript.currentAnimPlaying);
            Assert.Equal(battingHand, HeadlessMatch.HandWithBat(ground.batsmanTransform));
        }
        Assert.Equal(3, ways.Count);

        // The partner is looked at only now, 5.5 s into the last celebration, when he has joined
        // in.
        match.Wait(4);
        Assert.Equal((battingHand, battingHand), (HeadlessMatch.HandWithBat(ground.batsmanTransform), HeadlessMatch.HandWithBat(ground.runnerTransform)));
    }
}
