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
        var (bowler, motion) = Figure(CricketClips.Fielders);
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
                Assert.InRange(bowler.Position.Z, metres - .2f, metres + .2f);
                motion["ExtraAnimationId"] = 0;
            }
        }
        Assert.Equal(moments.Order(), moments);
    }

    private void Step() => host.RunSteps(1);

    private static (SceneObject Owner, Motion Motion) Figure(ClipBook clips)
    {
        var owner = new SceneObject("Figure");
        return (owner, owner.Add(new Motion(clips)));
    }

    private sealed class Empty : Scene
    {
        public override void Build() { }
    }
}
