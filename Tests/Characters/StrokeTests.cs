/*
 * Plays strokes on a batsman in a windowless host and measures the bones of his figure. A test
 * places him, mirrored for a left-hander, lets him idle or watch the ball, starts a stroke with
 * PlayStroke and runs the host's fixed steps up to the stroke's InGoodTime, where ball and bat
 * should meet. Some tests then call BringBatToBall for the last step, others look at the body, at
 * the speed of the blade or at the start of a run. Those that go through the whole shot table
 * gather their misses and fail once at the end, so one run names every bad stroke.
 */
using System.Numerics;

namespace Tests;

/// <summary>Every stroke swings at balls round the place that it is made for.</summary>
public sealed class StrokeTests
{
    /// <summary>
    /// Metres. The ball's centre may be off the blade by its radius and Unseen together, .056 m;
    /// half the blade is counted from middleOfBlade up and down.
    /// </summary>
    private const float BallRadius = .036f, HalfABlade = .29f;

    /// <summary>What the eye does not see at that speed.</summary>
    private const float Unseen = .02f;

    /// <summary>A hand that holds the handle has its wrist so far from it.</summary>
    private const float FarthestWrist = .12f;

    /// <summary>Seconds after the ball in which the bat is still looked at.</summary>
    private const float SeenOn = .3f;

    /// <summary>So many steps before the ball the bat has at most this share of its speed at the ball.</summary>
    private const int StepsBefore = 12;

    /// <summary>
    /// Both are shares of a speed: the bat may have three quarters of its contact speed StepsBefore
    /// steps earlier, and at contact it needs four fifths of its highest speed.
    /// </summary>
    private const float StillSlow = .75f, AllButFastest = .8f;

    /// <summary>Metres a second of a bat that only guides the ball behind the wicket, at an even pace.</summary>
    private const float Touch = 8;

    /// <summary>Degrees beside the face of the bat at which a ball may leave it.</summary>
    private const float FarthestLook = 50;

    /// <summary>Direction of a right-hander's glance.</summary>
    private const float FineLeg = 65;

    /// <summary>Metres from the middle of his trunk to cloth.</summary>
    private const float Girth = .12f;

    /// <summary>
    /// The first is a place in the world, whose X changes sign for a left-hander; the second is in
    /// the bat's own frame, .52 m down its Y axis from its origin.
    /// </summary>
    private static readonly Vector3 striker = new(.3f, 0, 8.85f), middleOfBlade = new(0, -.52f, 0);

    /// <summary>
    /// These are compared with the Motion of a clip's state, not with the clip's name, so several
    /// strokes may be skipped through one entry.
    /// </summary>
    private static readonly string[] withoutBat = ["leave", "bat_duck", "beaten"];

    private static readonly string[] hands = ["LeftHand", "RightHand"];

    public static TheoryData<bool> Hands => [false, true];

    /// <summary>
    /// Tries each stroke with the ball at its usual place and at three places up to about a third
    /// of a metre from it, since the bat has to be led to where the ball really is.
    /// </summary>
    [Theory]
    [MemberData(nameof(Hands))]
    public void The_bat_meets_the_ball_when_and_where_it_should(bool leftHanded)
    {
        using var host = new Host("", 1, window: false, ("Empty", () => new Empty()));
        var missed = new List<string>();
        foreach (var stroke in ShotVariables.optimalShotTable.Values)
        {
            var state = (StateClip)CricketClips.Batsmen.For(stroke.Clip);
            if (withoutBat.Contains(state.Motion))
            {
                continue;
            }
            foreach (var off in new Vector3[] { default, new(-.2f, 0, .3f), new(.2f, .15f, 0), new(0, -.15f, -.3f) })
            {
                // Mirroring takes three changes that belong together: X goes from .3 to -.3, the
                // turn from -90 to 90 degrees, and the figure itself is mirrored.
                var side = leftHanded ? -1 : 1;
                var batsman = new SceneObject("Batsman") { Position = striker with { X = side * striker.X }, Angles = new Vector3(0, -90 * side, 0) };
                var motion = batsman.Add(new Motion(CricketClips.Batsmen) { Mirrored = leftHanded });
                var script = batsman.Add(new BatsmanScript(motion));
                var ball = script.ContactOf(stroke.Clip) + off;
                // The offsets may push a low contact into the ground; the ball is kept at least .1
                // m up.
                ball.Y = Math.Max(ball.Y, .1f);
                motion.Play("1_PreIdle");
                host.RunSteps(2);

                // Directions are mirrored by taking them from 180, so 65 becomes 115 for a
                // left-hander.
                script.PlayStroke(stroke.Clip, late: 0, ball, leftHanded ? 180 - FineLeg : FineLeg);
                // The cast drops any part of a step. BringBatToBall comes after these steps and is
                // given one more step to act in, so the bat is measured at the end of that step.
                host.RunSteps((int)(stroke.InGoodTime / Clock.Step));
                script.BringBatToBall(steps: 1);
                host.RunSteps(1);
                // In the bat's frame Y runs along the blade, which lets the next line treat length
                // and thickness differently.
                var seen = motion.Bone("bat").ToLocal(ball) - middleOfBlade;
                // Along the blade only what lies beyond its end counts. A ball seen at (.03, .35,
                // .02) is .06 m past the end and so .07 m apart, which is a miss; at (.03, .2,
                // .02) it is .036 m apart and is met.
                var apart = new Vector3(seen.X, Math.Max(0, Math.Abs(seen.Y) - HalfABlade), seen.Z).Length();
                // The worse hand decides, so a hand that lets go isn't hidden by one that holds.
                var loose = hands.Max(hand => OffHandle(motion.Bone("bat").ToLocal(motion.Bone(hand).Position)));
                // Written as a negated success so that a distance that is not a number counts as a
                // miss too: every comparison with NaN is false.
                if (!(apart < BallRadius + Unseen && loose < FarthestWrist))
                {
                    missed.Add($"{stroke.Clip} ({state.Motion}) by {apart:f2} m at {ball:f2}, hands {loose:f2}");
                }
                // One host serves all strokes, so each batsman has to go before the next takes the
                // same place.
                batsman.Remove();
            }
        }
        Assert.True(missed.Count == 0, string.Join(Environment.NewLine, missed));
    }

    /// <summary>
    /// Treats the ball's flight as a straight line seen from above and asks how near it comes to
    /// the middle of the trunk at contact.
    /// </summary>
    [Theory]
    [InlineData("LegGlance")]
    [InlineData("Brenlow_FineLegFlick")]
    [InlineData("MidWicketPush")]
    [InlineData("PullShotHip")]
    [InlineData("BackPush")]
    [InlineData("UnOrthodoxShot1")]
    public void A_ball_that_is_turned_behind_the_striker_passes_his_body(string clip)
    {
        using var host = new Host("", 1, window: false, ("Empty", () => new Empty()));
        var pierced = new List<string>();
        // Angles are given as they are in the world, already mirrored: the left-hander's 130 and
        // 110 match 50 and 70 of a right-hander. The last number shifts the ball along the world's
        // X axis.
        foreach (var (leftHanded, angle, off) in new[] { (false, 50f, 0f), (false, 60, -.2f), (false, 70, .2f), (false, 70, -.2f), (true, 130, .2f), (true, 110, 0) })
        {
            var side = leftHanded ? -1 : 1;
            var batsman = new SceneObject("Batsman") { Position = striker with { X = side * striker.X }, Angles = new Vector3(0, -90 * side, 0) };
            var motion = batsman.Add(new Motion(CricketClips.Batsmen) { Mirrored = leftHanded });
            var script = batsman.Add(new BatsmanScript(motion));
            var ball = script.ContactOf(clip) + Vector3.UnitX * off;
            motion.Play("1_PreIdle");
            host.RunSteps(2);
            script.PlayStroke(clip, late: 0, ball, angle);
            // BringBatToBall isn't called, as only hips and chest are measured here.
            host.RunSteps((int)(ShotVariables.optimalShotTable[clip].InGoodTime / Clock.Step));

            // The trunk is the line from hips to chest, and the point on it at the ball's height
            // is taken. The clamp keeps that point on the line: a ball below the hips is measured
            // against the hips.
            var (hips, chest, way) = (motion.Bone("Hips").Position, motion.Bone("Chest").Position, GroundPlan.Direction(angle));
            // A low ball rises on its way.
            var beside = (Vector3.Lerp(hips, chest, Math.Clamp((ball.Y - hips.Y) / (chest.Y - hips.Y), 0, 1)) - ball) with { Y = 0 };
            // Taking away the part along the flight leaves the sideways distance. With the trunk
            // .3 m to the side and .4 m ahead this gives .3, not .5. The line counts in both
            // directions, so a trunk behind the ball is measured as well.
            var apart = (beside - way * Vector3.Dot(beside, way)).Length();
            if (apart < Girth)
            {
                pierced.Add($"To {angle} from {off:f1} m beside its usual place it flies {apart:f2} m beside the middle of his trunk.");
            }
            batsman.Remove();
        }
        Assert.True(pierced.Count == 0, string.Join(Environment.NewLine, pierced));
    }

    /// <summary>Directions as of a right-hander: 270 is to the bowler, 0 to square leg and 180 to point.</summary>
    [Theory]
    [InlineData("OnSidePush", 18)]
    [InlineData("BackPush", 40)]
    [InlineData("MidWicketPush", 36)]
    [InlineData("OnDrive2", 345)]
    [InlineData("MidOnStrike", 10)]
    [InlineData("BackFootStraightDrive", 285)]
    [InlineData("LoftedCoverDrive", 210)]
    [InlineData("SweepShot2", 36)]
    [InlineData("HookShot", 20)]
    public void The_bat_looks_where_the_ball_goes(string clip, float angle)
    {
        using var host = new Host("", 1, window: false, ("Empty", () => new Empty()));
        foreach (var leftHanded in new[] { false, true })
        {
            var side = leftHanded ? -1 : 1;
            var batsman = new SceneObject("Batsman") { Position = striker with { X = side * striker.X }, Angles = new Vector3(0, -90 * side, 0) };
            var motion = batsman.Add(new Motion(CricketClips.Batsmen) { Mirrored = leftHanded });
            var script = batsman.Add(new BatsmanScript(motion));
            motion.Play("1_PreIdle");
            host.RunSteps(2);
            // The mirrored angle isn't brought back into 0 to 360: 345 becomes -165 and goes like
            // that to PlayStroke here and to Between below.
            script.PlayStroke(clip, late: 0, script.ContactOf(clip), leftHanded ? 180 - angle : angle);
            host.RunSteps((int)(ShotVariables.optimalShotTable[clip].InGoodTime / Clock.Step));
            script.BringBatToBall(steps: 1);
            host.RunSteps(1);

            var bat = motion.Bone("bat");
            // The face looks along the bat's own Z axis, so its bearing is that from the bat to a
            // point one unit ahead on that axis.
            var face = GroundPlan.Bearing(bat.Position, bat.ToWorld(Vector3.UnitZ));
            Assert.InRange(GroundPlan.Between(face, leftHanded ? 180 - angle : angle), 0, FarthestLook);
            batsman.Remove();
        }
    }

    /// <summary>The computer's batsmen run as soon as the ball has left the bat.</summary>
    [Theory]
    [MemberData(nameof(Hands))]
    public void Who_runs_as_he_glances_a_ball_does_not_leap_back_into_its_way(bool leftHanded)
    {
        using var host = new Host("", 1, window: false, ("Empty", () => new Empty()));
        var side = leftHanded ? -1 : 1;
        var batsman = new SceneObject("Batsman") { Position = striker with { X = side * striker.X }, Angles = new Vector3(0, -90 * side, 0) };
        var motion = batsman.Add(new Motion(CricketClips.Batsmen) { Mirrored = leftHanded });
        var script = batsman.Add(new BatsmanScript(motion));
        var hips = motion.Bone("Hips");
        motion.Play("1_PreIdle");
        host.RunSteps(2);
        script.PlayStroke("BackPush", late: 0, script.ContactOf("BackPush"), leftHanded ? 180 - FineLeg : FineLeg);
        host.RunSteps((int)(ShotVariables.optimalShotTable["BackPush"].InGoodTime / Clock.Step));

        // Taken before the turn and the cross-fade, so that a jump caused by either shows in the
        // very first step.
        var last = hips.Position;
        ((FigurePlayer)motion.Player).GiveWeight();
        batsman.Angles = new Vector3(0, 180, 0);
        script._crossFade("WalkAndRun", .1f);
        for (var step = 0; step < 30; step++)
        {
            host.RunSteps(1);
            // The limit holds for a single step, as last moves along with him; over all thirty
            // steps he may get up to 3 m away.
            Assert.InRange(Vector3.Distance(hips.Position, last), 0, .1f);
            last = hips.Position;
        }
    }

    /// <summary>His place in play is half a metre behind him then.</summary>
    [Fact]
    public void Who_runs_after_a_long_drive_sets_off_where_he_is()
    {
        using var host = new Host("", 1, window: false, ("Empty", () => new Empty()));
        var batsman = new SceneObject("Batsman") { Position = striker, Angles = new Vector3(0, -90, 0) };
        var motion = batsman.Add(new Motion(CricketClips.Batsmen));
        var script = batsman.Add(new BatsmanScript(motion));
        var hips = motion.Bone("Hips");
        motion.Play("OffDrive3");
        host.RunSteps(50);

        // Unlike the test above, this one compares with a fixed start, so a slow slide backwards
        // is found as well as a leap.
        var start = hips.Position.Z;
        batsman.Angles = new Vector3(0, 180, 0);
        script._crossFade("WalkAndRun", .1f);
        for (var step = 0; step < 30; step++)
        {
            // The speed grows evenly from 0 to 4.06 in the last step, as that of a man who sets
            // off.
            motion["Speed"] = step * .14f;
            host.RunSteps(1);
            // He runs towards smaller Z. A return to his place in play would take him about .5 m
            // the other way, and only .1 is allowed.
            Assert.InRange(hips.Position.Z - start, -10, .1f);
        }
    }

    /// <summary>Nobody holds his bat out and waits for the ball: it comes down from behind his shoulder, and runs on.</summary>
    [Fact]
    public void The_bat_is_fastest_as_it_meets_the_ball()
    {
        using var host = new Host("", 1, window: false, ("Empty", () => new Empty()));
        var wrong = new List<string>();
        foreach (var stroke in ShotVariables.optimalShotTable.Values)
        {
            var state = (StateClip)CricketClips.Batsmen.For(stroke.Clip);
            // Defensive strokes are left out along with those without a bat, for they needn't
            // swing through the ball.
            if (withoutBat.Contains(state.Motion) || state.Motion.EndsWith("defence", StringComparison.Ordinal))
            {
                continue;
            }
            var batsman = new SceneObject("Batsman") { Position = striker, Angles = new Vector3(0, -90, 0) };
            var motion = batsman.Add(new Motion(CricketClips.Batsmen));
            var script = batsman.Add(new BatsmanScript(motion));
            motion.Play("SeesTheBall", from: .9f);
            host.RunSteps(2);
            script.PlayStroke(stroke.Clip, late: 0, script.ContactOf(stroke.Clip), FineLeg);
            // The blade's place is taken before the first step, so the first speed already covers
            // a whole step.
            var (speeds, last) = (new List<float>(), Blade());
            // Going on for SeenOn after the contact gives the list the entries at and after it,
            // which are read below.
            for (var seconds = Clock.Step; seconds < stroke.InGoodTime + SeenOn; seconds += Clock.Step)
            {
                host.RunSteps(1);
                speeds.Add(Vector3.Distance(Blade(), last) / Clock.Step);
                last = Blade();
            }
            // Entry contact - 1 is the speed in the step that ends at the contact, entry contact
            // that of the step after. A stroke needs at least StepsBefore steps up to the contact,
            // or the index below becomes negative and throws.
            var contact = (int)(stroke.InGoodTime / Clock.Step);
            // The faster of the two steps beside the contact counts, so rounding InGoodTime down
            // to a whole step doesn't fail a stroke.
            var (meeting, fastest, before) =
                (Math.Max(speeds[contact - 1], speeds[contact]), speeds.Skip(contact - StepsBefore).Max(), speeds[contact - StepsBefore]);
            // With a top speed of 20 m/s the bat must have at least 16 at the ball; if it has 18
            // there, it may have had 13.5 at most twelve steps before. Strokes that never get
            // above Touch aren't judged.
            if (fastest > Touch && (meeting < fastest * AllButFastest || before > meeting * StillSlow))
            {
                wrong.Add($"{stroke.Clip} ({state.Motion}): {before:f1}, {meeting:f1} and at most {fastest:f1} m/s");
            }
            batsman.Remove();

            Vector3 Blade() => motion.Bone("bat").ToWorld(middleOfBlade);
        }
        Assert.True(wrong.Count == 0, string.Join(Environment.NewLine, wrong));
    }

    /// <summary>
    /// Y is left out because it runs along the handle: a hand may hold it higher or lower, and only
    /// its distance from the axis counts. A wrist at .06 and .08 is .1 m off.
    /// </summary>
    private static float OffHandle(Vector3 wrist) => new Vector2(wrist.X, wrist.Z).Length();
}
