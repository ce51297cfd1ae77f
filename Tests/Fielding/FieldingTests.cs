/*
 * Plays whole balls without a window and checks how the fielders chase, dive, catch and break the
 * wicket. A test bowls, replaces the flight of the ball with one of its own through Hit, and then
 * steps the match until a condition holds, mostly until the report of the ball is there. Some
 * tests write into the state of the match after Hit or during the steps to force a rare situation.
 * Where a test could pass because nothing happened, a further assertion demands that the situation
 * did come up.
 */
namespace Tests;

public sealed class FieldingTests
{
    [Theory]
    [InlineData(7)]
    [InlineData(3)]
    public void Every_hit_ends_in_one_report_and_the_fielders_move_like_people(int seed)
    {
        const int Balls = 300;
        using var match = new HeadlessMatch(seed);
        var watch = new FielderWatch(match.Ground);
        var endings = new HashSet<(int Runs, int Wicket)>();
        for (var ball = 0; ball < Balls; ball++)
        {
            match.Bowl();
            // Each third ball gets 20 to 90 and 4 to 18 as its third and fourth values, the others
            // 3 to 12 and .5 to 1, so that both catches and boundaries and plain fielding come up
            // among the 300.
            match.Hit(ball % 3 == 0
                ? BallFlight.Arc(Dice.Real(0, 360), Dice.Real(15, 28), Dice.Real(20, 90), Dice.Real(4, 18), .5f)
                : BallFlight.Arc(Dice.Real(0, 360), Dice.Real(2, 26), Dice.Real(3, 12), Dice.Real(.5f, 1), .5f));
            // The places are noted after the ball is hit, so whatever moved the fielders between
            // two balls does not count as a jump.
            watch.Begin();
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60, eachStep: watch.Look);
            endings.Add((match.Ground.report!.Runs, match.Ground.report.Wicket));
        }

        // The set must hold exactly these four, sorted by runs and then by wicket. An ending that
        // never came up fails the test just as a strange one does.
        Assert.Equal([(0, WicketType.None), (0, WicketType.Caught), (4, WicketType.None), (6, WicketType.None)], endings.Order());
        // Up to 3 cases of each fault are let through in 300 balls; the faults named below may not
        // come up once.
        Assert.All(watch.Faults, fault => Assert.InRange(fault.Value, 0, Balls / 100));
        Assert.DoesNotContain("jumps", watch.Faults.Keys);
        Assert.DoesNotContain("runs through the stumps", watch.Faults.Keys);
        Assert.DoesNotContain("the ball stops in the air", watch.Faults.Keys);
    }

    [Fact]
    public void Who_has_dived_in_vain_fetches_a_ball_that_dies_before_the_rope()
    {
        using var match = new HeadlessMatch();
        var ground = match.Ground;
        match.Bowl();
        match.Hit(BallFlight.Arc(200, 12, 8, .8f, .5f));
        // With everybody who is active down after a dive, the ball can be fetched just by one who
        // gets up again.
        foreach (var fielder in ground.Fielding.ActiveFielders)
        {
            fielder.activeFielderAction = FielderAction.DiveToField;
            fielder.Script.DiveInVain();
        }
        match.PlayUntil(() => ground.report is not null, withinSeconds: 30);

        // A report alone would not do, as a ball that reaches the rope ends in one too.
        Assert.True(ground.Holding.ballCollected);
    }

    [Fact]
    public void Who_gets_up_after_a_vain_dive_stops_nobody_who_runs_after_the_ball()
    {
        using var match = new HeadlessMatch();
        match.Bowl();
        match.Hit(BallFlight.Arc(200, 24, 8, .8f, .5f));
        var fielders = match.Ground.Fielding.ActiveFielders.ToList();
        // Of the active fielders, the one nearest to the centre dives, which leaves the others
        // further out to chase.
        var diver = fielders.MinBy(static fielder => GroundPlan.FromCentre(fielder.Place))!;
        diver.activeFielderAction = FielderAction.DiveToField;
        diver.Script.DiveInVain();
        match.PlayUntil(() => diver.Is(FielderAction.GoForChase));
        // The others are picked before the step and looked at after it, so that whoever loses his
        // chase in the very step after the diver takes up his own is found out.
        var others = fielders.FindAll(fielder => fielder != diver && fielder is { Chases: true, activeFielderAction: FielderAction.GoForChase });
        match.Step();

        // Assert.All passes on an empty list, so somebody else must have been chasing.
        Assert.NotEmpty(others);
        Assert.All(others, static fielder => Assert.Equal(FielderAction.GoForChase, fielder.activeFielderAction));
    }

    /// <summary>Such as one off the pads, which may come to a fielder on the full.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_ball_that_was_hit_can_be_caught(bool isHit)
    {
        using var match = new HeadlessMatch();
        var caught = 0;
        for (var ball = 0; ball < 10; ball++)
        {
            match.Bowl();
            match.Hit(BallFlight.Arc(ball * 36, 20, 50, 14, .5f));
            // This comes after Hit so that the value of the test stands while the ball flies. Ten
            // balls, 36 degrees apart, go once round the ground; with true at least one must be
            // caught, with false none.
            match.Ground.ballHitTheBall = isHit;
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);
            caught += match.Ground.report!.Wicket == WicketType.Caught ? 1 : 0;
        }
        Assert.Equal(isHit, caught > 0);
    }

    /// <summary>
    /// The batsmen run; the ball comes back to both ends. The run before counts, and whoever comes in goes to where the
    /// wicket fell, also after a no-ball.
    /// </summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(9.6f, false)]
    public void Who_is_short_of_his_ground_when_the_wicket_is_broken_is_out(float fromCentre, bool isOut)
    {
        using var match = new HeadlessMatch();
        var ground = match.Ground;
        var ends = new HashSet<string>();
        for (var ball = 0; ball < 40; ball++)
        {
            match.Bowl(noBall: ball % 2 == 1);
            match.Hit(BallFlight.Arc(ball * 9, 18, 8, .8f, .5f));
            // One run is already made when the wicket is broken. It must be in the report whether
            // or not somebody is out, hence the 1 at the end of both expected results.
            ground.currentBallNoOfRuns = 1;
            match.PlayUntil(() => ground.report is not null, withinSeconds: 60, eachStep: () =>
            {
                // This is set again in each step, as play would otherwise move the batsmen on or
                // end their run. With 3 both are far from their ends, with 9.6 both are home.
                ground.Running.takingRun = true;
                ground.strikerScript.status = ground.runnerScript.status = "run";
                ground.batsmanTransform.Position = new(1, 0, fromCentre);
                ground.runnerTransform.Position = new(-1, 0, -fromCentre);
            });
            // Balls that reach the rope or have the result "wicket" are passed over; the assertion
            // after the loop makes sure that enough are left to break the wicket at both ends.
            if (ground.ballOnboundaryLine || ground.ballResult == "wicket")
            {
                continue;
            }
            // A wicket broken by the keeper costs the striker, at end 0; otherwise it is the
            // non-striker, at end 1.
            var (nearest, end) = ground.Appeals.runOutMadeBy == "keeper" ? (CONTROLLER.StrikerIndex, 0) : (CONTROLLER.NonStrikerIndex, 1);
            var report = ground.report!;
            Assert.Equal(isOut ? (WicketType.RunOut, nearest, end, 1) : (WicketType.None, 0, 0, 1), (report.Wicket, report.Out, report.Catcher, report.Runs));
            ends.Add(ground.Appeals.runOutMadeBy);
        }
        Assert.Equal(["bowler", "keeper"], ends.Order());
    }

    /// <summary>The others may walk about in the picture, but hands that take the ball are where play has them.</summary>
    [Fact]
    public void Who_catches_a_high_ball_faces_it()
    {
        using var match = new HeadlessMatch();
        var ground = match.Ground;
        match.Bowl();
        var bat = new System.Numerics.Vector3(.1f, 0, 8.8f);
        // The range stops before slot 10. Of the men in slots 1 to 9 who stand more than 28 from
        // the bat, the nearest is to catch, and the flight is aimed 2 beyond him.
        var catcher = ground.fielderTransform[1..10].Where(man => GroundPlan.Distance(man.Position, bat) > 28)
            .MinBy(man => GroundPlan.Distance(man.Position, bat))!;
        match.Hit(BallFlight.Arc(GroundPlan.Bearing(bat, catcher.Position), 22, GroundPlan.Distance(bat, catcher.Position) + 2, 9, .5f));
        match.PlayUntil(() => ground.ballResult == "wicket");

        var taker = ground.fielderTransform[ground.Holding.ballCollectedFielderIndex];
        // Bearings and the turn of a body count from different axes and in opposite senses, which
        // 90 minus the bearing evens out. The remainder folds the difference into -180 to 180, so
        // 350 degrees count as -10.
        Assert.InRange(MathF.IEEERemainder(90 - GroundPlan.Bearing(taker.Position, bat) - taker.Angles.Y, 360), -30, 30);
    }

    [Fact]
    public void Who_takes_the_ball_is_seen_where_he_stands()
    {
        using var match = new HeadlessMatch();
        var ground = match.Ground;
        var (taken, farthest) = (0, 0f);
        for (var ball = 0; ball < 40; ball++)
        {
            match.Bowl();
            match.Hit(BallFlight.Arc(ball * 9, 12 + ball % 10, 8, .8f, .5f));
            match.PlayUntil(() => ground.Holding.ballCollected || ground.ballOnboundaryLine || ground.report is not null, withinSeconds: 60);
            // Slots 1 to 9 are looked at; a ball that nobody has, or that slot 10 has, is left
            // out.
            if (ground.Holding.ballCollectedFielderIndex is > 0 and < 10 and var taker)
            {
                taken++;
                // In the step in which he takes the ball, the hips that are seen may be at most
                // 1.2 from where play has him.
                Assert.InRange(Astray(taker), 0, 1.2f);
            }
            match.PlayUntil(() => ground.report is not null, withinSeconds: 60, eachStep: () =>
                farthest = MathF.Max(farthest, Enumerable.Range(1, 9).Max(Astray)));
        }
        Assert.InRange(taken, 10, 40);
        // At other times the picture must stray by at least 4 from play. If the two never parted,
        // the check at the take would prove nothing.
        Assert.InRange(farthest, 4, 60);

        float Astray(int slot) => GroundPlan.Distance(
            ground.fielderTransform[slot].Position, ground.fielderTransform[slot].Get<Motion>()!.Bone("Hips").Position);
    }
}
