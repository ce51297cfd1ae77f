/*
 * Checks how a Motion plays clips, raises marks, moves its owner and places bones, using a simple
 * clip book and player so that the expected numbers can be worked out by hand. Each test gets a
 * running scene with one figure from Play, sets a state or parameter, runs some steps and looks at
 * the result; sixty steps make one second. The Motion takes clip facts and states from Moves, and
 * travel and bone poses from the RisingHand that Moves hands out.
 */
using System.Numerics;

namespace Tests;

public sealed class MotionTests
{
    [Fact]
    public void A_new_state_starts_afresh_and_grows_past_its_end()
    {
        using var host = Play(out var man);
        man.Play("take");
        host.RunSteps(90);
        Assert.Equal(1.5f, man.Progress, .001f);
        Assert.True(man.Passed("pick"));

        man.Play("take");
        Assert.Equal(0, man.Progress);
        Assert.False(man.Passed("pick"));
        // Starting at .75 is already past the mark at .6, so it counts as passed before a step has
        // run. The 90 steps add 1.5, and Progress reaches 2.25 without wrapping, although the clip
        // loops.
        man.Fade("run", .2f, from: .75f);
        Assert.Equal(("run", .75f, true), (man.State, man.Progress, man.Passed("step")));
        host.RunSteps(90);
        Assert.Equal(2.25f, man.Progress, .001f);
    }

    /// <summary>
    /// The mark lies at .5, so it is reached after .5 / speed * 60 steps: 40 at .75, 30 at 1 and 15
    /// at 2.
    /// </summary>
    [Theory]
    [InlineData(.75f, 40)]
    [InlineData(1, 30)]
    [InlineData(2, 15)]
    public void A_mark_stays_raised_for_whoever_looks_late(float speed, int steps)
    {
        using var host = Play(out var man);
        man.Speed = speed;
        man.Play("take");
        host.RunSteps(steps - 1);
        Assert.False(man.Passed("pick"));
        host.RunSteps(1);
        Assert.True(man.Passed("pick"));
        host.RunSteps(90);
        Assert.True(man.Passed("pick"));
    }

    [Fact]
    public void A_changed_parameter_starts_its_state_and_clearing_it_lets_that_play_on()
    {
        using var host = Play(out var man);
        man["id"] = 7;
        Assert.Equal("take7", man.State);
        host.RunSteps(20);
        // Choose gives null for 0, which leaves take7 running, so 20 + 10 steps reach the mark at
        // .5.
        man["id"] = 0;
        Assert.False(man.Passed("pick"));
        host.RunSteps(10);
        Assert.Equal(("take7", true), (man.State, man.Passed("pick")));
    }

    /// <summary>
    /// Two seconds at a pace of 6.7 give 13.4 along Z. Mirroring changes nothing, as this clip has
    /// no sideways travel.
    /// </summary>
    [Theory]
    [InlineData(1, true, false, "<0, 0, 13.4>")]
    [InlineData(1, true, true, "<0, 0, 13.4>")]
    [InlineData(0, true, false, "<0, 0, 0>")]
    [InlineData(1, false, false, "<0, 0, 0>")]
    public void Only_a_clip_that_plays_and_travels_moves_its_figure(float speed, bool travels, bool mirrored, string place)
    {
        using var host = Play(out var man);
        (man.Speed, man.Travels, man.Mirrored) = (speed, travels, mirrored);
        man.Play("run");
        man["Speed"] = 6.7f;
        host.RunSteps(120);
        Assert.Equal(place, man.Owner.Position.ToString("0.#"));
    }

    [Fact]
    public void A_clip_leads_its_whole_way_once_and_left_handers_to_the_other_side()
    {
        using var host = Play(out var man);
        man.Owner.Angles = new Vector3(0, 90, 0);
        man.Play("step aside");
        host.RunSteps(90);
        // A turn of 90 degrees about Y makes (2, 0, -1) of the travel (1, 0, 2). The last 30 steps
        // add nothing, as the clip does not loop.
        Assert.Equal("<2, 0, -1>", man.Owner.Position.ToString("0.##"));
        man.Mirrored = true;
        man.Play("step aside");
        host.RunSteps(1);
        // The side is settled when the clip starts, so this reset must not matter: the mirrored
        // travel (-1, 0, 2) still turns to (2, 0, 1) and ends at (4, 0, 0).
        man.Mirrored = false;
        host.RunSteps(89);
        Assert.Equal("<4, 0, 0>", man.Owner.Position.ToString("0.##"));
    }

    [Fact]
    public void What_hangs_on_a_bone_follows_it_scaled_with_the_figure()
    {
        using var host = Play(out var man);
        var hand = man.Bone("hand");
        var bat = new SceneObject("bat", hand) { LocalPosition = Vector3.UnitY };
        Assert.Same(hand, man.Bone("hand"));
        man.Owner.LocalScale = new Vector3(2);
        man.Play("take");
        host.RunSteps(30);
        // After half a second the hand is at (.5, 1, 0), doubled to (1, 2, 0). Its right angle
        // about Z turns the bat's offset from up to -X, 2 long once scaled.
        Assert.Equal("<-1, 2, 0>", bat.Position.ToString("0.###"));
        // FindBone gives -1 for this name, so no pose overwrites the place set here; it is only
        // doubled by the scale.
        man.Bone("tail").LocalPosition = Vector3.UnitX;
        host.RunSteps(1);
        Assert.Equal("<2, 0, 0>", man.Bone("tail").Position.ToString("0.###"));
    }

    [Fact]
    public void A_step_of_moving_figures_leaves_no_garbage()
    {
        using var host = Play(out _);
        for (var i = 0; i < 15; i++)
        {
            var man = new SceneObject("runner").Add(new Motion(new Moves()));
            man.Play("run");
            man["Speed"] = 5;
            new SceneObject("bat", man.Bone("hand")).Add(new Collider(Vector3.One));
            man.Owner.MoveTo(Vector3.One, 100);
            man.After(100, man.HaltAll);
        }
        // These steps go uncounted, to keep what is allocated on first use out of the measure. The
        // limit of 1000 bytes over 1000 steps is broken by even one small object a step.
        host.RunSteps(10);
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.RunSteps(1000);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
    }

    private static Host Play(out Motion man)
    {
        var host = TestScene.Play(("man", () => new Motion(new Moves())));
        man = Scene.Current.Find("man")!.Get<Motion>()!;
        return host;
    }

    private sealed class Moves : ClipBook
    {
        /// <summary>
        /// Names without a case of their own, such as take and take7, share a clip with the mark
        /// pick.
        /// </summary>
        public override ClipFacts For(string state) => state switch
        {
            "run" => new ClipFacts(state, 1, Loops: true, Vector3.UnitZ, Pace: "Speed") { Marks = { ["step"] = .6f } },
            "step aside" => new ClipFacts(state, 1, Travel: new Vector3(1, 0, 2)),
            _ => new ClipFacts(state, 1) { Marks = { ["pick"] = .5f } },
        };

        public override string? Choose(Motion motion, string parameter) =>
            parameter == "id" && motion[parameter] > 0 ? $"take{motion[parameter]}" : null;

        public override IClipPlayer NewPlayer() => new RisingHand();
    }

    /// <summary>One bone, which rises a metre a second and is rolled by a right angle.</summary>
    private sealed class RisingHand : IClipPlayer
    {
        private readonly TravelPlayer feet = new();
        private float height;

        public bool Travels
        {
            get => feet.Travels;
            set => feet.Travels = value;
        }

        public void Start(ClipFacts clip, float from, float fade, bool mirrored, float? turned)
        {
            height = from;
            feet.Start(clip, from, fade, mirrored, turned);
        }

        public Vector3 Advance(float seconds, float pace)
        {
            height += seconds;
            return feet.Advance(seconds, pace);
        }

        public int Bones => 1;

        public int FindBone(string name) => name == "hand" ? 0 : -1;

        public BonePose PoseOf(int bone) =>
            new(new Vector3(.5f, 2 * height, 0), Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2));
    }
}
