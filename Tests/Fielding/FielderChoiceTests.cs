/*
 * Checks, without a match, the geometry and the rules by which fielders share out a hit ball: who
 * goes, where he meets it, and who gives way. The two sample balls run from the origin along
 * bearing 180, which is towards -x, and Fielder sets a man by his distance from the bat and his
 * distance aside from that line. TaskChoice, ChasePlan and FielderChoice are questioned with
 * these. PairRule, Support and Pursuit get positions or distances written out in the tests, and
 * the last test walks a runner step by step past a wicket.
 */
using System.Numerics;

namespace Tests;

public sealed class FielderChoiceTests
{
    private static readonly HitBall grounded = new()
    {
        Bearing = 180,
        Speed = 20,
        ArcHeight = .8f,
        PhaseRate = 720,
        FirstBounce = 4,
        NextBounce = 4,
    };

    /// <summary>
    /// At 20 m a second the 50 m to the bounce take 2.5 s, and 72 x 2.5 is 180 degrees, one half
    /// wave, so the top of 12 m lies halfway at 25 m.
    /// </summary>
    private static readonly HitBall skied = grounded with { ArcHeight = 12, PhaseRate = 72, FirstBounce = 50, NextBounce = 50 };

    [Theory]
    [InlineData(0, 1, 0, 8)]
    [InlineData(36, 1, 1, 7)]
    [InlineData(270, 0, -2, 1)]
    [InlineData(300, 1, -2, 10)]
    [InlineData(350, 1, -.1f, 9)]
    [InlineData(108, -1, 3, 5)]
    public void Bearings_start_at_the_right_and_turn_behind_the_striker(float bearing, float x, float z, int segment)
    {
        // Each 36 degrees lowers the number by one, and 10 follows 1: 0 gives 8, 36 gives 7, 108
        // gives 5, 270 gives 1 and 300 gives 10.
        Assert.Equal(segment, GroundPlan.Segment(bearing));
        // The two points differ in height, 1 and 5, which must not matter. The vectors meet their
        // bearings only roughly, (1, 1) pointing to 45 degrees where the row says 36, hence the 12
        // degrees allowed.
        Assert.InRange(GroundPlan.Between(bearing, GroundPlan.Bearing(Vector3.One, new Vector3(1 + x, 5, 1 + z))), 0, 12);
    }

    /// <summary>
    /// The difference has to be taken round the circle: 10 lies 20 degrees beyond 350, though the
    /// plain number is smaller.
    /// </summary>
    [Theory]
    [InlineData(10, 350, true)]
    [InlineData(350, 10, false)]
    [InlineData(100, 90, true)]
    public void The_ball_passes_a_fielder_on_the_right_where_bearings_grow(float ball, float fielder, bool right) =>
        Assert.Equal(right, GroundPlan.IsRight(ball, fielder));

    /// <summary>
    /// Beyond the bounce the tolerance is wide: 1.2 give or take 1.19 asks only that the ball is
    /// off the ground again and below about 2.4 m.
    /// </summary>
    [Theory]
    [InlineData(25, 12)]
    [InlineData(50, 0)]
    [InlineData(55, 1.2f)]
    public void The_height_of_a_hit_is_known_before_it_gets_there(float distance, float height) =>
        Assert.Equal(height, skied.HeightAt(skied.At(distance)), distance > 50 ? 1.19f : .01f);

    /// <summary>
    /// At 30 m a man 2.7 m beside the line still waits and one 5 m beside it runs. At 12 m the
    /// quick catch is for the man 1 m aside, not for the one .2 m aside, and at 60 m even .8 m
    /// aside means a chase.
    /// </summary>
    [Theory]
    [InlineData(30, 20, .8f, "goForField")]
    [InlineData(30, 20, 2.7f, "goForField")]
    [InlineData(30, 20, 5, "goForChase")]
    [InlineData(12, 20, 1, "goForQuickCatch")]
    [InlineData(12, 20, .2f, "goForChase")]
    [InlineData(60, 20, .8f, "goForChase")]
    public void A_fielder_in_the_balls_way_waits_and_others_run(float distance, float speed, float aside, string action)
    {
        var task = new TaskChoice(grounded with { Speed = speed }, pace: 7).For(Fielder(3, distance, aside));

        Assert.Equal(action, task.Action);
        Assert.Equal(aside, task.Aside, .01f);
    }

    [Fact]
    public void A_fielder_runs_to_where_he_meets_the_ball()
    {
        var pace = 7f;
        foreach (var ball in (HitBall[])[grounded, skied, skied with { Bearing = 200 }])
        {
            for (var distance = 25; distance <= 65; distance += 5)
            {
                for (var aside = 0; aside <= 20; aside += 4)
                {
                    var fielder = Fielder(3, distance, aside);
                    var plan = ChasePlan.For(ball, fielder.Position, pace);
                    // The time he needs in a straight line at full pace, to be held against the
                    // time the ball takes to the same point.
                    var runs = Vector3.Distance(fielder.Position, ball.At(plan.Distance)) / pace;

                    // Only a forward pickup promises that he is there in time, give or take .6 s.
                    // The bound by the rope below holds for the other plans as well.
                    if (plan.Pickup == PickupDirection.Forward)
                    {
                        Assert.InRange(runs, 0, plan.BallTime + .6f);
                    }
                    Assert.InRange(GroundPlan.FromCentre(ball.At(plan.Distance)), 0, GroundPlan.Rope);
                }
            }
        }
    }

    [Fact]
    public void A_high_ball_near_a_fielder_is_caught_before_it_lands()
    {
        // He stands about 5 m beyond the bounce at 50 m and 4 m aside, so he has to come in to
        // reach the ball in the air.
        var fielder = Fielder(3, 55, 4);

        var plan = ChasePlan.For(skied, fielder.Position, 7);

        Assert.True(plan.Catchable);
        Assert.InRange(skied.HeightAt(skied.At(plan.Distance)), .3f, 2.8f);
    }

    [Theory]
    [InlineData(true, "medium", 200, 7)]
    [InlineData(false, "hard", 200, 6)]
    [InlineData(true, "hard", 90, 8)]
    [InlineData(false, "easy", 90, 7.1f)]
    public void Fielders_run_faster_against_a_person(bool personBats, string difficulty, float ball, float pace) =>
        Assert.Equal(pace, FieldPace.For(personBats, difficulty, ball));

    /// <summary>They stand at these degrees from the ball's line, slot 1 first; the bowler is slot 10.</summary>
    [Theory]
    [InlineData("medium", 20, "10 -45 55 100", "1 2")]
    [InlineData("hard", 20, "10 -45 55 100", "1 2 3")]
    [InlineData("medium", 20, "-80 84 86", "1 2")]
    [InlineData("medium", 15, "10 55 88 95", "1 2 3")]
    [InlineData("medium", 15, "10 55 88 95 0 0 0 0 0 39", "1 2 3 5 6 7 8 9 10")]
    [InlineData("medium", 25, "10 55 0 0 0 0 0 0 0 5", "1 3 4 5 6 7 8 9")]
    public void Somebody_always_goes(string difficulty, float speed, string bearings, string goers)
    {
        // The position in the text gives the slot and the number is added to the ball's 180: "10
        // -45" puts slot 1 at 190 and slot 2 at 135, both 40 m out. Their place stays default, so
        // the choice has to rest on bearing and distance.
        var fielders = bearings.Split(' ').Select((aside, place) => new FieldPlace(place + 1, default, 180 + int.Parse(aside), 40)).ToArray();
        var choice = new FielderChoice(grounded with { Speed = speed }, fielders) { PersonBats = true, Difficulty = difficulty };

        // For the medium side 45 degrees goes and 55 does not, while on hard 55 goes too. With
        // nobody near the line, as in the third row, men at 80 and 84 go but not at 86.
        Assert.Equal(goers, string.Join(' ', fielders.Where(choice.Goes).Select(fielder => fielder.Slot)));
    }

    /// <summary>
    /// Of two alike the one farther away yields, but the chase flag weighs more than distance: a
    /// chaser 3 m away stops for a man 9 m away who does not chase. At 7 m apart the rule acts, at
    /// 8 m it no longer does.
    /// </summary>
    [Theory]
    [InlineData("goForChase", false, 9, "goForChase", false, 3, 7, Yielding.FirstGivesWay)]
    [InlineData("goForChase", true, 9, "goForChase", true, 3, 7, Yielding.FirstStops)]
    [InlineData("goForChase", true, 3, "goForChase", false, 9, 7, Yielding.FirstStops)]
    [InlineData("waitToPick", false, 3, "goForChase", false, 9, 7, Yielding.SecondStops)]
    [InlineData("waitToPick", false, 3, "pickupAttempt", false, 9, 7, Yielding.FirstStops)]
    [InlineData("pickupAttempt", false, 3, "pickedup", false, 9, 2, Yielding.Neither)]
    [InlineData("goForChase", false, 3, "goForChase", false, 9, 8, Yielding.Neither)]
    [InlineData("stopAndWatchOtherFielder", false, 3, "throw", false, 9, 3, Yielding.FirstReacts)]
    public void Of_two_who_come_close_one_gives_way(
        string first, bool firstChases, float firstAway, string second, bool secondChases, float secondAway, float apart, Yielding outcome) =>
        Assert.Equal(outcome, PairRule.Settle(
            new Chaser(first, firstChases, firstAway, firstAway), new Chaser(second, secondChases, secondAway, secondAway), apart));

    [Fact]
    public void Who_runs_after_a_ball_leaves_it_to_a_man_in_its_way()
    {
        var (behind, ahead) = (new Chaser("goForChase", Chases: true, ToBall: 6, ToPoint: 0), new Chaser("goForChase", Chases: false, ToBall: 20, ToPoint: 1));

        // Two runners 8 m apart already leave each other alone, so at 15 m it is the second man's
        // nearness to his point, 1 m, that stops the first. At 9 m from it he no longer counts.
        Assert.Equal(Yielding.FirstStops, PairRule.Settle(behind, ahead, apart: 15));
        Assert.Equal(Yielding.Neither, PairRule.Settle(behind, ahead with { ToPoint = 9 }, apart: 15));
    }

    /// <summary>The ball rolls along x, and another meets it at 40 m.</summary>
    [Theory]
    [InlineData(50, 5, 48)]
    [InlineData(30, 5, 31)]
    public void Who_leaves_a_ball_to_another_backs_him_up_and_keeps_off_its_way(float x, float z, float along)
    {
        var (fielder, taker) = (new Vector3(x, 0, z), new Vector3(40, 0, 0));
        // The side is worked out from where he stands and handed on, so he does not cross the
        // ball's way to get to his place.
        var place = Support.Place(fielder, Support.SideOf(fielder, taker, bearing: 0), taker, bearing: 0);

        // A man already beyond the taker at 40 goes to 48, 8 m behind him; one short of the taker
        // stays about level, from 30 to 31.
        Assert.Equal(along, place.X, .1f);
        Assert.InRange(place.Z, 1, 7);
    }

    [Fact]
    public void Who_has_caught_up_with_a_ball_goes_along_with_it()
    {
        // Only .3 m from the ball he takes its speed of 3 instead of running past it; 2 m behind
        // it he runs at his full 7.
        Assert.Equal(3, Pursuit.Pace(Vector3.Zero, bearing: 0, speed: 3, fielder: new(.3f, 0, 0), pace: 7), .01f);
        Assert.Equal(7, Pursuit.Pace(Vector3.Zero, bearing: 0, speed: 3, fielder: new(-2, 0, 0), pace: 7));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-.3f)]
    public void A_runner_goes_round_a_wicket_in_his_way(float aside)
    {
        const float Step = .1f;
        var (place, target) = (new Vector3(aside, 0, -9.6f), new Vector3(0, 0, -20));
        // The straight way is 10.4 m and he may walk 11, so little is left for the detour.
        for (var way = 0f; way < 11; way += Step)
        {
            // The point to head for is asked for anew at each step, since it changes as he comes
            // round the wicket.
            var next = place + GroundPlan.Direction(GroundPlan.Bearing(place, GroundPlan.RoundStumps(place, target))) * Step;
            place = GroundPlan.BesideStumps(next);
            // BesideStumps may push him by at most .02 m a step, so the way round has to come from
            // the steering and not from a jump at the stumps.
            Assert.InRange(GroundPlan.Distance(place, next), 0, Step / 5);
        }
        Assert.InRange(GroundPlan.Distance(place, target), 0, 1);
    }

    private static FieldPlace Fielder(int slot, float distance, float aside)
    {
        // Distance is the long side of a right triangle: 30 m out and 5 m aside gives x -29.58.
        // Aside must not exceed distance, or the root is NaN.
        var place = new Vector3(-MathF.Sqrt(distance * distance - aside * aside), 0, aside);
        return new FieldPlace(slot, place, GroundPlan.Bearing(Vector3.Zero, place), distance);
    }
}
