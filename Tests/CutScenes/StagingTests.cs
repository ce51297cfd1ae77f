/*
 * Plays staged scenes in a headless match and checks at each step what the camera and the figures
 * do. A test first brings the match into the state it needs, by a step and mostly by parking the
 * ground, then starts a scene through Director.Stage and lets the match run until a callback, the
 * camera or a span of time says enough. Director is looked up in the current scene, so the match
 * must exist before it is used. Where the callback is counted, it must have come exactly once and
 * Running must be null afterwards.
 */
using System.Numerics;

namespace Tests;

/// <summary>Every scene on a stage, played through.</summary>
public sealed class StagingTests : IDisposable
{
    /// <summary>Metres by which a palm may miss the hand that it should meet.</summary>
    private const float Grasp = .04f;

    /// <summary>
    /// The test framework makes a new instance of the class for each case, so every row of a theory
    /// plays in a match of its own.
    /// </summary>
    private readonly HeadlessMatch match = new();

    /// <summary>
    /// Only names go to the theory. The test looks the scene up again with Single, so two scenes of
    /// one name would fail it.
    /// </summary>
    public static TheoryData<string> Scenes => [.. Stagings.All.Select(static scene => scene.Name)];

    private static ScenePlay Director => Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!;

    public void Dispose() => match.Dispose();

    [Theory]
    [MemberData(nameof(Scenes))]
    public void Everybody_knows_his_part_and_nobody_stands_before_the_lens(string name)
    {
        match.Step();
        match.Ground.Park();
        var scene = Stagings.All.Single(scene => scene.Name == name);
        // The smallest distance begins at the largest float, so a scene in which no step was
        // measured fails the range check at the end and does not pass unseen.
        var (ends, closest, touches, missed) = (0, float.MaxValue, new Dictionary<string, int>(), new List<float>());
        // The keeper takes slot 0 and the fielders follow from index 1 on; the end of the range,
        // noOfFielders, is itself left out.
        SceneObject[] side = [match.Ground.wicketKeeperTransform, .. match.Ground.fielderTransform[1..GroundPlay.noOfFielders]];
        for (var slot = 0; slot < side.Length; slot++)
        {
            // Wherever they were fielding, some stand on the camera's way.
            var take = scene.Takes[slot % scene.Takes.Length];
            // Slot 0 stands exactly where the take begins and slot 5 halfway to its end. With two
            // takes, even slots go to the first and odd ones to the second.
            var (bearing, distance) =
                (float.Lerp(take.From.Bearing, take.To.Bearing, slot / 10f), float.Lerp(take.From.Distance, take.To.Distance, slot / 10f));
            // The height of the point aimed at is dropped before the offset is added, because
            // "with" binds more tightly than the plus sign.
            side[slot].Position = scene.OnGround(take.At with { Y = 0 } + GroundPlan.Direction(bearing) * distance);
        }

        Director.Stage.Play(scene, () => ends++);
        match.PlayUntil(() => ends > 0, withinSeconds: 30, eachStep: () =>
        {
            if (Director.Stage.Running is not { } now)
            {
                return;
            }
            Assert.All(now.Cast, static actor => Assert.Contains(actor.Clip, Who.ClipsOf(actor.Who).Names));
            // Min throws on an empty sequence, so at least one figure must be visible at each
            // measured step.
            closest = Math.Min(closest, Seen().Min(static figure => GroundPlan.Distance(figure.Position, Director.Stage.CutSceneCamera!.Owner.Position)));
            foreach (var people in now.Together)
            {
                var metres = Missed(people[0]);
                // Counts steps in a row in which a touch is asked for; a negative miss sets the
                // count back to 0. The first 24 steps of a touch are therefore not judged, the
                // 25th is, and a new touch gets the same time again.
                touches[people[0]] = metres >= 0 ? touches.GetValueOrDefault(people[0]) + 1 : 0;
                // Hands take their time to get there.
                if (touches[people[0]] > 24)
                {
                    missed.Add(metres);
                }
            }
        });

        Assert.InRange(closest, 1.2f, 60);
        // Assert.All is content with an empty list, so this line makes sure that a scene with
        // touches has had at least one that lasted long enough to be judged.
        Assert.True(scene.Together.Length == 0 || missed.Count > 0);
        Assert.All(missed, static metres => Assert.InRange(metres, -1, Grasp));
        // The wait gives a second callback or a scene started late the time to show itself.
        match.Wait(3);
        Assert.Equal((1, null), (ends, Director.Stage.Running));
    }

    /// <summary>
    /// Needs a running scene, as it reads its cast. The same figure may come twice, as a fielder
    /// and as an actor, which does not change a minimum; hidden figures are left out.
    /// </summary>
    private IEnumerable<SceneObject> Seen()
    {
        var ground = match.Ground;
        return ground.fielderTransform[1..].Append(ground.wicketKeeperTransform).Append(ground.batsmanTransform).Append(ground.runnerTransform)
            .Concat(Director.Stage.Running!.Cast.Select(static actor => Scene.Current.Find(actor.Who)!)).Where(static figure => figure.Get<Visual>()!.Enabled);
    }

    [Theory]
    [InlineData("FourOrSixFist", "L")]
    [InlineData("FourOrSixFist", "R")]
    [InlineData("FourOrSixBat", "L")]
    public void Batsmen_who_touch_gloves_keep_hold_of_their_bats(string name, string battingHand)
    {
        match.Step();
        match.Ground.Park();
        Sides.Striker.BattingHand = Sides.Batter(CONTROLLER.NonStrikerIndex).BattingHand = battingHand;
        var (scene, ends, loosest) = (Stagings.Of(name), 0, 0f);
        Director.Stage.Play(scene, () => ends++);
        // Keeps the largest gap of either batsman at any step, so a bat let go for a single step
        // is found. It begins at 0, and the lower bound of .01 below fails if nothing was ever
        // measured.
        match.PlayUntil(() => ends > 0, withinSeconds: 30, eachStep: () =>
            loosest = scene.Together[0].Select(FromHandle).Append(loosest).Max());

        Assert.InRange(loosest, .01f, .25f);

        // From the middle of the handle to the nearer wrist.
        static float FromHandle(string who)
        {
            var player = Scene.Current.Find(who)!.Get<Motion>()!.Player;
            var bat = player.PoseOf(player.FindBone("Bat"));
            // The offset is turned with the bat, so the point stays .13 along the bone's own
            // negative Y axis however the bat is held.
            var handle = bat.Place + Vector3.Transform(new Vector3(0, -.13f, 0), bat.Turn);
            // One hand is enough to hold the bat; the other is free for the touch.
            return Math.Min(To("LeftHand"), To("RightHand"));

            float To(string hand) => Vector3.Distance(handle, player.PoseOf(player.FindBone(hand)).Place);
        }
    }

    [Theory]
    [InlineData("L")]
    [InlineData("R")]
    public void Who_waits_for_the_ball_has_his_stumps_behind_him(string battingHand)
    {
        match.Step();
        match.Ground.Park();
        Sides.Striker.BattingHand = battingHand;
        var scene = Stagings.Of("GenericBatsman");
        // Only the first take is kept, so the picture that is measured cannot come from a later
        // one.
        Director.Stage.Play(scene with { Takes = [scene.Takes[0]] }, static () => { });
        match.PlayUntil(() => Director.Stage.CutSceneCamera!.Enabled);
        match.Step();

        var (striker, camera) = (match.Ground.batsmanTransform, Director.Stage.CutSceneCamera!);
        // The second point lies one unit along the striker's own X axis, on the positive side for
        // a left-hander and on the negative for a right-hander.
        var (place, looks) = (striker.Position, striker.ToWorld(battingHand == "L" ? Vector3.UnitX : -Vector3.UnitX));
        var (middle, ahead, stumps) = (camera.OnScreen(place).X, camera.OnScreen(looks).X, camera.OnScreen(match.Ground.stump1.Position).X);
        // The product is negative only if the two points lie on different sides of him in the
        // picture. With him at 600, the point ahead at 700 and the stumps at 500, it is 100 times
        // -100.
        Assert.True((ahead - middle) * (stumps - middle) < 0);
    }

    [Theory]
    [InlineData("L")]
    [InlineData("R")]
    public void Who_takes_guard_stands_as_he_bats_and_shows_his_chest(string battingHand)
    {
        match.Step();
        match.Ground.Park();
        Sides.Striker.BattingHand = battingHand;
        Director.Stage.Play(Stagings.Of("BatsmanIdle_Crease"), static () => { });
        match.PlayUntil(() => Director.Stage.CutSceneCamera!.Enabled);
        match.Wait(1);

        var motion = match.Ground.batsmanTransform.Get<Motion>()!;
        var leadsWithLeft = motion.Bone("LeftArm").Position.Z < motion.Bone("RightArm").Position.Z;
        // Both answers must turn with the hand: a right-hander has his left arm at the smaller Z
        // and the camera at negative X, a left-hander has neither.
        Assert.Equal((battingHand == "R", battingHand == "R"), (leadsWithLeft, Director.Stage.CutSceneCamera!.Owner.Position.X < 0));
    }

    [Fact]
    public void A_bowler_who_waits_with_the_ball_has_it_in_his_hand_from_the_first_picture_on()
    {
        match.Step();
        var (ground, isOver) = (match.Ground, false);
        ground.Park();
        // The bowler is moved before the ball is reset, and a step follows, so the scene begins
        // with both in their new state.
        ground.fielder10Transform.Position = new Vector3(3, 0, -21);
        ground.Bowling.ResetBall();
        match.Step();
        Director.Stage.Play(Stagings.Of("GroundView").Next!, () => isOver = true);
        match.PlayUntil(() => Director.Stage.CutSceneCamera!.Enabled);

        var hand = ground.fielder10Transform.Get<Motion>()!.Bone("RightHand");
        // Both places are read anew at each step, from the first one with the camera on until the
        // callback, so a ball that joins the hand late fails at once.
        match.PlayUntil(() => isOver, eachStep: () => Assert.InRange(Vector3.Distance(ground.seenBall.Place, hand.Position), 0, .15f));
    }

    /// <summary>A click ends a scene with all that would follow it, and a second click ends nothing more.</summary>
    [Fact]
    public void A_scene_that_is_clicked_away_goes_on_once()
    {
        match.Step();
        match.Ground.Park();
        // All scenes share one match, so each also begins right after another was broken off. The
        // counter is new for each, and the second call of EndStaging must leave it at 1.
        Assert.All(Stagings.All, scene =>
        {
            var ends = 0;
            Director.Stage.Play(scene, () => ends++);
            match.Wait(.3f);
            Director.Stage.EndStaging();
            Director.Stage.EndStaging();
            match.Wait(.3f);
            Assert.Equal((1, null), (ends, Director.Stage.Running));
        });
    }

    [Theory]
    [InlineData(Key.S)]
    [InlineData(Key.Enter)]
    [InlineData(Key.Space)]
    public void A_scene_can_be_ended_with_the_keys_that_go_on_elsewhere(Key key)
    {
        match.Step();
        Director.ShowBatsmanFourSixHumanoid();
        match.Wait(1);
        // The key is held down over one whole step so that the step can see it, and is let go
        // before the check.
        Devices.Press(key);
        match.Step();
        Devices.Release(key);
        Assert.Null(Director.Stage.Running);
    }

    /// <summary>A click is quicker than the scene, and a leader who does something else ends it too.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_boundary_is_celebrated_until_a_click_or_the_end(bool clicks)
    {
        match.Step();
        Director.ShowBatsmanFourSixHumanoid();
        match.Wait(1);
        Assert.Equal(MatchAction.FullBodyBoundary, match.Ground.GameModelScript.action);
        if (clicks)
        {
            Director.TapBatsmanHumanoidFourSix();
        }
        else
        {
            // The tap is checked at once, but another clip on the striker needs one step before
            // the scene can notice it.
            match.Ground.strikerScript._playAnimation("Idle");
            match.Step();
        }
        Assert.Equal((null, false), (Director.Stage.Running, Director.Stage.CutSceneCamera!.Enabled));
        Assert.Equal(MatchAction.NextBall, match.Ground.GameModelScript.action);
    }

    /// <summary>Who has gone after the last ball, seen away from where play has him, talks face to face in the scene after it.</summary>
    [Fact]
    public void Who_was_on_an_errand_is_seen_in_his_place_in_a_scene()
    {
        var captain = Scene.Current.Find(Who.Captain)!.Get<Motion>()!;
        match.Bowl();
        match.Hit(BallFlight.Arc(180, 12, 20, 4, .5f));
        // Waits until the captain is drawn more than a metre from his own place; without that the
        // check after the scene would prove nothing.
        match.PlayUntil(() => Away() > 1);

        Director.Stage.Play(Stagings.Of("BowlerAndCaptain"), static () => { });
        match.Wait(1);

        Assert.InRange(Away(), 0, .2f);

        // The pose is relative to the figure, so the length over the ground is how far he is drawn
        // from his place. The pattern matches always and only gives the value a name.
        float Away() => captain.Player.PoseOf(0).Place is var hips ? new Vector2(hips.X, hips.Z).Length() : 0;
    }

    /// <summary>The keeper, who leads them, still waits for the throw of the last ball.</summary>
    [Fact]
    public void Fielders_change_sides_whatever_the_last_ball_has_left_them_to_do()
    {
        match.Bowl();
        match.Hit(BallFlight.Arc(180, 12, 20, 4, .5f));
        // Stops in the middle of the throw, while there is still work from the last ball that
        // could hold up the change of sides.
        match.PlayUntil(() => match.Ground.ballStatus == BallStatus.Throw);
        const int groundView = 4;
        Director.ShowInterlude(groundView);
        match.Wait(2);
        Assert.Equal("GroundView", Director.Stage.Running?.Name);
    }

    /// <summary>
    /// PoseOf is called for what it does to Missed, and its result is dropped. The larger of the
    /// two values counts, so the answer is negative only if both are: -1 and .02 give .02.
    /// </summary>
    private static float Missed(string who)
    {
        var player = (FigurePlayer)Scene.Current.Find(who)!.Get<Motion>()!.Player;
        player.PoseOf(0);
        return Math.Max(player.Missed.X, player.Missed.Y);
    }
}
