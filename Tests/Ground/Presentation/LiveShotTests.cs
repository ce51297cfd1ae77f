using System.Numerics;

namespace Tests;

public sealed class LiveShotTests
{
    private static readonly FilmedBall quiet = new(SinceEvent: -1, IsFar: true, LeavesThePicture: false, Arrives: false, IsLost: false);

    public static TheoryData<LiveShot, FilmedBall, LiveShot> Cuts => new()
    {
        { LiveShot.Ball, quiet, LiveShot.Ball },
        { LiveShot.Ball, quiet with { LeavesThePicture = true }, LiveShot.Chase },
        { LiveShot.Chase, quiet, LiveShot.Chase }, // not back and forth
        { LiveShot.Chase, quiet with { Arrives = true }, LiveShot.Wicket },
        { LiveShot.Wicket, quiet with { IsLost = true }, LiveShot.Ball },
        { LiveShot.Ball, quiet with { SinceEvent = .1f }, LiveShot.Ball },
        { LiveShot.Ball, quiet with { SinceEvent = .4f }, LiveShot.Close },
        { LiveShot.Ball, quiet with { SinceEvent = .4f, IsFar = false }, LiveShot.Ball }, // near enough already
    };

    [Theory]
    [MemberData(nameof(Cuts))]
    public void The_picture_cuts_to_what_happens(LiveShot now, FilmedBall ball, LiveShot next) => Assert.Equal(next, ball.After(now));

    [Fact]
    public void Nobody_stands_before_what_a_low_camera_shows()
    {
        var (wicket, thrower) = (new Vector3(0, 0, 10), new Vector3(30, 0, 10));
        var free = ClearView.Of(wicket, thrower, away: 20, height: 2, []);
        Assert.True(free.X < -19, "the thrower stands behind the wicket");
        var umpire = new Vector3(-10, 0, 10);
        var eye = ClearView.Of(wicket, thrower, away: 20, height: 2, [umpire]);
        var way = Vector3.Normalize((wicket - eye) with { Y = 0 });
        var beside = Vector3.Cross(way, (umpire - eye) with { Y = 0 }).Length();
        Assert.True(beside > .8f, $"he is {beside:0.0} m beside the line of sight");
    }

    [Fact]
    public void Who_runs_past_a_low_camera_makes_it_find_another_place()
    {
        var (catcher, behind, runner) = (new Vector3(40, 0, 0), new Vector3(80, 0, 0), new Vector3(18.5f, 0, .3f));
        var eye = ClearView.Of(catcher, behind, away: 24, height: 2, []);
        Assert.True(ClearView.IsLost(eye, catcher, [runner]), "his head fills the picture");
        Assert.False(ClearView.IsLost(eye, catcher, [new(30, 0, 0), new(14, 0, 0)]), "far before the camera, and behind it");
        Assert.False(ClearView.IsLost(ClearView.Of(catcher, behind, away: 24, height: 2, [runner]), catcher, [runner]));
    }
}
