/*
 * Drives batsman, keeper and fielder step by step in an empty scene and measures where they get to
 * and when. Most tests take a figure with its script from Batsman, give an order such as _run or
 * returnToCrease, let the host run some steps, and then compare places. Two others record a figure
 * and check what the replay shows. Sixty steps make a second at normal speed.
 */
using System.Numerics;

namespace Tests;

public sealed class DriverTests : IDisposable
{
    /// <summary>
    /// The test framework creates the class anew for each test, so each has a host of its own, and
    /// Dispose ends it.
    /// </summary>
    private readonly Host host = new("", 1, window: false, ("Empty", () => new Empty()));

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_run_takes_about_three_seconds()
    {
        var (batsman, script) = Batsman();
        script.targetObj = new SceneObject("Target") { Position = new Vector3(1.4f, 0, 17) };
        script._run();

        var start = Clock.Now;
        // Ten seconds are the limit, so that a batsman who never arrives fails the test and does
        // not hang it. He has about 16 of the 17 metres to cover, an average of 4.3 to 7 metres a
        // second for the times allowed below.
        while (Vector3.Distance(batsman.Position, script.targetObj.Position) > 1 && Clock.Now < start + 10)
        {
            host.RunSteps(1);
        }

        Assert.InRange(Clock.Now - start, 2.3f, 3.7f);
        Assert.Equal(6.7f, script.initalBatsmanSpeed);
    }

    [Theory]
    [InlineData(0, -.3f)]
    [InlineData(-2, -.3f)]
    [InlineData(2, .3f)]
    public void A_batsman_who_returns_stops_on_his_own_side_of_the_target(float from, float beside)
    {
        var (batsman, script) = Batsman();
        batsman.Position = new Vector3(from, 0, 0);
        // The target stands at 0 across the pitch. Who comes from -2 or from the middle is
        // expected at -.3, who comes from 2 at .3.
        script.returnToCrease(new SceneObject("Target") { Position = new Vector3(0, 0, 6) });

        host.RunSteps(180);

        Assert.Equal("moveTowards", script.status);
        Assert.InRange(Vector3.Distance(batsman.Position, new Vector3(beside, 0, 6)), 0, 1);
    }

    [Fact]
    public void Who_is_home_runs_out_his_pace_past_the_stumps_before_he_walks_back()
    {
        var (batsman, script) = Batsman();
        script._playAnimation("ReachCrease_New");
        host.RunSteps(30);
        script.returnToCrease(new SceneObject("Target"));

        // After a second and a quarter he must be over 5 metres beyond the target, which stands at
        // zero. Four seconds more must bring him back to within 1.2 metres of it.
        host.RunSteps(75);
        var farthest = batsman.Position.Z;
        host.RunSteps(240);

        Assert.InRange(farthest, 5, 5.6f);
        Assert.InRange(batsman.Position.Z, 0, 1.2f);
    }

    [Fact]
    public void Who_dives_for_the_crease_can_only_slow_down()
    {
        var (_, script) = Batsman();
        script.isBatsmanDiving = true;
        script._run();
        script.returnToCrease(new SceneObject("Target"));
        // Neither order was taken while he dives, so no action has begun.
        Assert.Equal(BatsmanAction.None, script.action);

        script.targetObj = new SceneObject("Target");
        script._slowDown();
        Assert.Equal(BatsmanAction.GoBeside, script.action);
    }

    /// <summary>
    /// With no side named, both gloves follow the first argument. With a side named, only that
    /// glove shows the ball.
    /// </summary>
    [Theory]
    [InlineData(true, "", true, true)]
    [InlineData(false, "", false, false)]
    [InlineData(true, "left", true, false)]
    [InlineData(true, "right", false, true)]
    public void The_ball_shows_in_the_glove_that_has_it(bool shown, string side, bool left, bool right)
    {
        var motion = new SceneObject("WicketKeeper").Add(new Motion(CricketClips.Keeper));
        var keeper = motion.Owner.Add(new WicketKeeper(motion));

        keeper.showWicketKeeperBall(shown, side);

        Assert.Equal((left, right), (keeper.WKBall_Left.Children[0].On, keeper.WKBall_Right.Children[0].On));
    }

    [Fact]
    public void Feet_stay_where_they_stand_when_play_moves_a_man_late_in_a_step()
    {
        var motion = new SceneObject("Fielder").Add(new Motion(CricketClips.Fielders));
        motion.Play("GetReady1");
        host.RunSteps(60);
        var stood = Toe();

        host.RunSteps(1);
        // Moves the man a tenth of a metre with no step in between. A toe that simply went along
        // would be ten times as far off as is allowed below.
        motion.Owner.Position += new Vector3(.1f, 0, 0);

        Assert.InRange(Vector3.Distance(stood, Toe()), 0, .01f);

        // Worked out anew at each call, from the pose within the figure to a place in the world,
        // so that it takes in the move.
        Vector3 Toe() => motion.Owner.ToWorld(motion.Player.PoseOf(motion.Player.FindBone("LeftToe")).Place);
    }

    /// <summary>He got to full pace first, and turned only two metres farther on; or, called a moment later, was half a second later home.</summary>
    [Fact]
    public void Who_is_called_back_runs_on_the_farther_the_faster_he_is()
    {
        // Called back after 12, 18 and so on up to 60 steps, that is after .2 to 1 second of
        // running.
        var ways = Enumerable.Range(2, 9).Select(tenths => RunsOn(tenths * 6)).ToArray();

        Assert.InRange(ways[0], 0, .8f);
        Assert.InRange(ways[^1], 2, 3);
        // A tenth of a second more of running may add .6 metres at most. It may take away no more
        // than .1, which leaves room for where in his stride he is caught.
        Assert.All(ways.Zip(ways.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, -.1f, .6f));
    }

    /// <summary>Play turns him round in one step, and his body by and by.</summary>
    [Fact]
    public void A_slow_replay_shows_who_turns_back_as_he_was_seen()
    {
        var (batsman, script) = Batsman();
        var (hand, replay) = (batsman.Get<Motion>()!.Bone("LeftHand"), new Recording([batsman]));
        script._playAnimation("PlantNTurn180");
        host.RunSteps(30);
        replay.Add(always: true);
        var before = hand.Position;
        // Nine metres behind him, so that _run has to turn him round between the two recorded
        // moments.
        script.targetObj = new SceneObject("Target") { Position = batsman.Position - Vector3.UnitZ * 9 };
        script._run();
        host.RunSteps(1);
        replay.Add(always: true);
        var between = (before + hand.Position) / 2;

        // Halfway between the two moments the hand must be halfway between its two places.
        // Blending the owner's turn apart from the body's would swing it off that line.
        replay.Show(replay.Seconds / 2);

        Assert.InRange(Vector3.Distance(between, hand.Position), 0, .01f);
    }

    /// <summary>The replay begins soon after he has been given out.</summary>
    [Fact]
    public void Who_turns_to_walk_off_faces_the_bowler_in_the_replay()
    {
        var (batsman, _) = Batsman();
        var replay = new Recording([batsman]);
        replay.Add(always: true);
        batsman.TurnTo(new Vector3(0, 90, 0), .8f);
        // Ten steps are a sixth of a second, so the turn of .8 seconds is still under way when the
        // replay begins.
        host.RunSteps(10);

        replay.Show(0);
        // The step after Show is what matters: a turn still running would move him away from the
        // recorded angle here.
        host.RunSteps(1);

        Assert.Equal(0, batsman.Angles.Y, .1f);
    }

    /// <summary>Metres from where he is called back, so many steps after he has set off, to where he turns.</summary>
    private float RunsOn(int steps)
    {
        var (batsman, script) = Batsman();
        script.targetObj = new SceneObject("Target") { Position = new Vector3(0, 0, 17) };
        script._run();
        host.RunSteps(steps);
        var called = batsman.Position.Z;
        script.PlantAndTurn();
        // Max draws the numbers one by one, so each of them runs one step and then measures. The
        // farthest point within 40 steps is kept, even if he is on his way back by the end.
        return Enumerable.Range(0, 40).Max(_ =>
        {
            host.RunSteps(1);
            return batsman.Position.Z - called;
        });
    }

    private static (SceneObject Owner, BatsmanScript Script) Batsman()
    {
        var owner = new SceneObject("Batsman");
        // The motion is added first because the script is built on it.
        return (owner, owner.Add(new BatsmanScript(owner.Add(new Motion(CricketClips.Batsmen)))));
    }
}
