using People.Animation;

namespace Tests;

/// <summary>What play counts on in the clips of its figures.</summary>
public sealed class StateTests : IDisposable
{
    private readonly Host host = new("", 1, window: false, ("Empty", () => new Empty()));

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(11, 0, 4.1f, 20.8f)]
    [InlineData(12, 3, 6.1f, 25.45f)]
    [InlineData(13, 0, 4.1f, 4.65f)]
    [InlineData(15, 2, 3.6f, 15.38f)]
    [InlineData(18, 2, 2.85f, 6.8f)]
    public void A_run_up_reaches_the_crease_when_the_ball_leaves_the_hand(int id, int action, float seconds, float metres)
    {
        var motion = Figure(CricketClips.Fielders);
        motion["BowlerAction"] = action;
        motion["ExtraAnimationId"] = id;

        string[] marks = ["camZoomCurve", "freezeTheSpotCurve", "noBallCurve", "releaseTheBallCurve", "fieldingCurve"];
        var moments = new List<float>();
        foreach (var mark in marks)
        {
            while (!motion.Passed(mark))
            {
                Step();
            }
            moments.Add(Clock.Now);
            if (mark == "releaseTheBallCurve")
            {
                Assert.InRange(Clock.Now, seconds, seconds + .05f);
                Assert.InRange(motion.Bone(id % 2 == 0 ? "LeftHand" : "RightHand").Position.Z, metres - .2f, metres + .2f);
                motion["ExtraAnimationId"] = 0;
            }
        }
        Assert.Equal(moments.Order(), moments);
    }

    /// <summary>What has to be seen at its moment: hands meet balls, bails and gloves.</summary>
    private static readonly string[] seen =
    [
        "contact", "pickCurve", "throwCurve", "releaseTheBallCurve", "noBallCurve", "StumpingCurve", "ballSlipCurve", "missFieldRepick",
        "OutCurve", "NotOutCurve", "FourCurve", "SixCurve", "WideCurve", "FreeHitCurve", "ByeCurve", "NoBallCurve",
    ];

    public static TheoryData<string, ClipBook> Books => new()
    {
        { "fielders", CricketClips.Fielders }, { "batsmen", CricketClips.Batsmen }, { "keeper", CricketClips.Keeper }, { "umpires", CricketClips.Umpires },
    };

    [Theory]
    [MemberData(nameof(Books))]
    public void Every_state_shows_a_motion_of_its_own_at_a_likely_pace(string who, ClipBook book)
    {
        Assert.NotEmpty(who);
        Assert.All(((CricketClips)book).Names, name =>
        {
            var state = (StateClip)book.For(name);
            using var file = File.OpenRead(Path.Combine(AppContext.BaseDirectory, "Content", "Motions", state.Motion + ".motion"));
            var motion = ClipFile.Read(file);
            var marks = state.Marks.Where(mark => seen.Contains(mark.Key, StringComparer.OrdinalIgnoreCase))
                .Select(mark => (mark.Value, motion.Marks.FirstOrDefault(own => own.Name.Equals(mark.Key, StringComparison.OrdinalIgnoreCase))?.Seconds
                    ?? throw new InvalidOperationException($"{state.Motion} has no {mark.Key}")))
                .Order().ToList();
            var (before, beforeOwn) = (0f, 0f);
            foreach (var (seconds, own) in marks)
            {
                Assert.InRange((own - beforeOwn) / (seconds - before), .4f, 4);
                (before, beforeOwn) = (seconds, own);
            }
        });
    }

    private void Step() => host.RunSteps(1);

    private static Motion Figure(ClipBook clips) => new SceneObject("Figure").Add(new Motion(clips));

    private sealed class Empty : Scene
    {
        public override void Build() { }
    }
}
