/*
 * Checks fielders' throws on two levels. The first tests give plain numbers to the types that
 * choose a throw, plan its flight, tip the stumps and draw the luck of a shy. The later ones bowl
 * and hit balls in a HeadlessMatch and step it until the ground reaches a wanted state, watching
 * ball, keeper or clock on the way. Where the outcome of a shy matters, the match gets a ShyScene
 * built with it, and ThrowAtStumps may bowl several balls before anybody tries one.
 */
namespace Tests;

public sealed class ThrowTests
{
    /// <summary>
    /// The rows come in contrasts. At 10 m a ball that has bounced needs no throw until the batsmen
    /// run, but one that has not bounced does. At 30 m a man behind the keeper throws only in the
    /// row where the batsmen run and a run out is on.
    /// </summary>
    [Theory]
    [InlineData(10, true, false, false, false, false)]
    [InlineData(10, true, true, false, false, true)]
    [InlineData(10, false, false, false, false, true)]
    [InlineData(20, true, false, false, false, true)]
    [InlineData(30, true, false, true, false, false)]
    [InlineData(30, true, true, true, true, true)]
    public void Nobody_throws_when_nobody_runs(
        float distance, bool bounced, bool batsmenRun, bool behindKeeper, bool runOutOn, bool throws) =>
        Assert.Equal(throws, ThrowChoice.IsNeeded(distance, bounced, batsmenRun, behindKeeper, runOutOn));

    /// <summary>
    /// Names stand in the order of the enum's values, since that is how Order sorts them, not
    /// alphabetically.
    /// </summary>
    [Theory]
    [InlineData(60, TakeClip.Gather, "QuickAndWide Long1 LongAndWide Long2 Long6 Long7 Long8")]
    [InlineData(50, TakeClip.Gather, "QuickAndWide Long1 LongAndWide Long2 Long3 Long4 Long5 Long6 Long7 Long8")]
    [InlineData(42, TakeClip.Gather, "Flat1 Quick2 Flat2 Quick3")]
    [InlineData(20, TakeClip.Gather, "Quick1")]
    [InlineData(20, TakeClip.PickUpToLobIt, "RoundArm")]
    [InlineData(10, TakeClip.GatherAtEase, "Underarm")]
    [InlineData(10, TakeClip.DiveToStopRight, "Quick1")]
    public void The_farther_the_throw_the_wider_the_swing(float distance, TakeClip take, string clips)
    {
        // The choice varies from call to call, so 400 draws gather the whole set. One clip too
        // many or too few changes the joined string.
        var chosen = Enumerable.Range(0, 400).Select(_ => ThrowChoice.Choose(distance, take, crowded: false)).Distinct();

        Assert.Equal(clips, string.Join(' ', chosen.Order()));
        // This matters most for the row with GatherAtEase: Underarm is its only clip when nobody
        // is near, so crowding must bring another.
        Assert.False(ThrowChoice.Choose(distance, take, crowded: true) is ThrowClip.QuickAndWide or ThrowClip.Underarm or ThrowClip.LongAndWide);
    }

    [Theory]
    [InlineData(8)]
    [InlineData(25)]
    [InlineData(50)]
    [InlineData(70)]
    public void A_throw_is_flat_and_comes_to_hand(float distance)
    {
        const float hand = 1.8f;
        var plan = ThrowPlan.ToHands(distance, hand);
        var flight = BallFlight.Arc(0, plan.Speed, plan.Length, plan.Top, hand);

        // The rise over the first metre gives the angle at which the ball leaves the hand: 14
        // degrees allow about .25 m up or down.
        Assert.InRange(float.RadiansToDegrees(MathF.Atan(HeightAfter(1) - HeightAfter(0))), -14, 14);
        // Only the 70 m row comes here, as 50 is not above the limit. Such a throw pitches short,
        // and flight and skid together must cover the distance.
        if (distance > 50)
        {
            Assert.Equal(distance, plan.Length + plan.Skid, .01f);
        }
        else
        {
            Assert.InRange(HeightAfter(distance), 1, 1.3f);
        }

        // Metres divided by speed give the time of flight, and the phase moves on from its start
        // by the rate times that time.
        float HeightAfter(float metres) => BallArc.Height(flight.Height, flight.Phase + flight.PhaseRate * metres / plan.Speed);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Stumps_fall_the_way_the_ball_goes(bool fromBehind)
    {
        var fall = new WicketFall();
        fall.Start(new WicketClips().For("fastMidStump"), 0, 0, fromBehind, null);
        fall.Advance(.2f, 1);

        // A fall from behind must carry the middle stump more than .3 towards negative z. The
        // other way it must not get there.
        Assert.Equal(fromBehind, fall.PoseOf(fall.FindBone("MiddleStump")).Place.Z < -.3f);
    }

    [Fact]
    public void Straight_behind_the_wicket_nobody_misses_it()
    {
        var chance = new ShyChance { BowlersEnd = false };
        var drawn = Enumerable.Range(0, 20000).Select(_ => chance.Draw()).ToArray();
        // The copy made by "with" leaves the first chance as it was, so the last assertion still
        // starts from a throw that is not square.
        var square = Enumerable.Range(0, 20000).Select(_ => (chance with { Square = true }).Draw()).ToArray();

        Assert.DoesNotContain(Shy.Misses, drawn);
        Assert.Contains(Shy.Hits, drawn);
        Assert.Contains(Shy.Misses, square);
        Assert.All(Enumerable.Range(0, 2000), _ => Assert.NotEqual(Shy.Hits, (chance with { Hits = 3 }).Draw()));
    }

    /// <summary>He turned his back on the ball for a few steps to where he awaits it.</summary>
    [Theory]
    [InlineData(0, 18)]
    [InlineData(48, 15)]
    [InlineData(48, 24)]
    [InlineData(348, 24)]
    public void Once_the_keeper_awaits_a_throw_he_only_steps_aside_for_it(float angle, float speed)
    {
        using var match = new HeadlessMatch();
        var (ground, keeper) = (match.Ground, match.Ground.wicketKeeperTransform.Get<Motion>()!);
        match.Bowl();
        match.Hit(BallFlight.Arc(angle, speed, 8, .8f, .5f));

        match.PlayUntil(() => keeper.State == "AwaitThrow", eachStep: () => ground.Running.InitRun(true));
        // Starts where the wait before it ended, so a single step in another state between
        // awaiting and the throw fails the test.
        match.PlayUntil(() => ground.ballStatus == "throw", eachStep: () => Assert.Equal("AwaitThrow", keeper.State));
    }

    [Fact]
    public void A_throw_that_misses_the_stumps_comes_down()
    {
        using var match = new HeadlessMatch(scene: () => new ShyScene(Shy.Misses));
        // Infinity gives way to the first height measured. If no step were measured, the range
        // check would fail.
        var (ground, lowest) = (match.Ground, float.PositiveInfinity);
        ThrowAtStumps(match);
        match.PlayUntil(() => ground.pauseTheBall || ground.ballOnboundaryLine, eachStep: () => lowest = Math.Min(lowest, match.Ball.Y));

        Assert.InRange(lowest, 0, .2f);
    }

    /// <summary>Where the bowler had meant to lob a ball that went through his hands, the next man threw it so softly.</summary>
    [Theory]
    [InlineData(8, 11.8f, 2.5f, .7f, false)]
    [InlineData(248, 15.2f, 6.7f, 1, true)]
    [InlineData(291, 12.4f, 7.7f, .85f, true)]
    public void Only_who_took_the_ball_for_a_lob_lobs_it_at_the_stumps(float angle, float speed, float length, float top, bool isMissedFirst)
    {
        using var match = new HeadlessMatch(scene: () => new ShyScene(Shy.Hits));
        var ground = match.Ground;
        match.Bowl();
        match.Hit(BallFlight.Arc(angle, speed, length, top, .5f));
        match.PlayUntil(() => ground.ballStatus == "throw", eachStep: () => ground.Running.InitRun(true));

        Assert.Equal((isMissedFirst, true), (ground.Taking.missFieldHappened, ground.Throwing.isDirectHitHitted));
        // Both balls hit the stumps, so only the speed tells a lob from a hard throw.
        Assert.Equal(isMissedFirst, ground.horizontalSpeed > 20);
    }

    [Fact]
    public void Who_pauses_in_slow_motion_finds_everything_as_it_was()
    {
        using var match = new HeadlessMatch(scene: () => new ShyScene(Shy.Misses));
        ThrowAtStumps(match);
        match.PlayUntil(() => Clock.Scale < 1);
        match.Ground.GameIsPaused(true);
        // One step lets the pause take hold before the time is read. Without it a last tick could
        // pass for a clock that runs on.
        match.Step();
        var now = Clock.Now;
        match.Wait(1);

        Assert.Equal(now, Clock.Now);
    }

    [Fact]
    public void A_ball_that_has_hit_the_stumps_stays_down()
    {
        using var match = new HeadlessMatch(scene: () => new ShyScene(Shy.Hits));
        var highest = 0f;
        ThrowAtStumps(match);
        match.PlayUntil(() => match.Ground.ballStatus == "AfterHitStumps");
        // Waits for the ball to come down first. Otherwise its height at the moment it struck the
        // stumps would count as a bounce.
        match.PlayUntil(() => match.Ball.Y < .1f);
        match.PlayUntil(() => match.Ground.report is not null, eachStep: () => highest = Math.Max(highest, match.Ball.Y));

        Assert.InRange(highest, 0, .4f);
    }

    /// <summary>The batsmen run until somebody throws at the stumps.</summary>
    private static void ThrowAtStumps(HeadlessMatch match)
    {
        var ground = match.Ground;
        // Each ball goes 9 further round than the last: 0, 9, 18. A ball that is scored without a
        // shy leads to the next, while a shy ends the wait at once, so the caller takes over with
        // the throw still in the air.
        for (var ball = 0; !ground.Throwing.isDirectHitDoneInThisBall; ball++)
        {
            match.Bowl();
            match.Hit(BallFlight.Arc(ball * 9, 16, 8, .8f, .5f));
            match.PlayUntil(
                () => ground.Throwing.isDirectHitDoneInThisBall || ground.report is not null, withinSeconds: 60,
                eachStep: () => ground.Running.InitRun(true));
        }
    }
}
