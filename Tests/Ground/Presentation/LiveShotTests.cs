/*
 * Checks how the broadcast picture is chosen and framed, by calling the camera rules directly on
 * plain positions, with no match running. One table walks the cuts from shot to shot. The other
 * tests give a camera, its subject and the people nearby, then measure where they fall in the
 * picture or how near they stand to the line of sight.
 */
using System.Numerics;

namespace Tests;

public sealed class LiveShotTests
{
    /// <summary>
    /// The row to vary: nothing is happening, and the negative SinceEvent means no event. Each
    /// table row changes just the flags it needs, so the cut can be laid to them.
    /// </summary>
    private static readonly FilmedBall quiet = new(SinceEvent: -1, LeavesThePicture: false, IsFarFromAll: false, Arrives: false, IsLost: false);

    public static TheoryData<LiveShot, FilmedBall, LiveShot> Cuts => new()
    {
        { LiveShot.Ball, quiet, LiveShot.Ball },
        { LiveShot.Ball, quiet with { LeavesThePicture = true }, LiveShot.Chase },
        { LiveShot.Ball, quiet with { LeavesThePicture = true, IsFarFromAll = true }, LiveShot.Shoulder },
        { LiveShot.Shoulder, quiet, LiveShot.Chase }, // it comes down
        { LiveShot.Chase, quiet, LiveShot.Chase }, // not back and forth
        { LiveShot.Chase, quiet with { Arrives = true }, LiveShot.Wicket },
        { LiveShot.Wicket, quiet with { IsLost = true }, LiveShot.Ball },
        { LiveShot.Ball, quiet with { SinceEvent = .1f }, LiveShot.Ball },
        { LiveShot.Ball, quiet with { SinceEvent = .4f }, LiveShot.Close },
    };

    [Theory]
    [MemberData(nameof(Cuts))]
    public void The_picture_cuts_to_what_happens(LiveShot now, FilmedBall ball, LiveShot next) => Assert.Equal(next, ball.After(now));

    [Theory]
    [InlineData(-4, 30, 3, 42)]
    [InlineData(4, 30, -3, 42)]
    [InlineData(-8, 30, 2, 52)]
    [InlineData(20, 20, 36, 40)]
    public void Who_comes_into_the_picture_is_below_the_things_in_its_corners(float ballX, float ballZ, float manX, float manZ)
    {
        const float shape = 16 / 9f;
        var (eye, ball, man) = (new Vector3(0, 10, -66), new Vector3(ballX, 0, ballZ), new Vector3(manX, 0, manZ));
        var (head, at) = (Aim.Angles(eye, man + Vector3.UnitY * 1.8f), Aim.Angles(eye, ball));
        // The second point is 7 m from the ball towards the man, not the man himself, so his head
        // can start too high.
        var picture = Framing.Both(eye, ball, ball + Vector3.Normalize(man - ball) * 7, 8.5f, shape);
        Assert.True(Height(picture, head) > .4f, "he would be behind them");
        picture = picture.BelowTheCorners(head, at, shape);
        Assert.InRange(Height(picture, head), 0, .34f);
        Assert.InRange(Height(picture, at), -.7f, 0);

        // Height above the middle of the picture in half pictures: 0 is the centre, 1 the top
        // edge. A smaller angle X is higher up.
        static float Height(Framing picture, Vector3 angles) => 2 * (picture.Pitch - angles.X) / picture.View;
    }

    [Fact]
    public void Nobody_stands_before_what_a_low_camera_shows()
    {
        var (wicket, thrower) = (new Vector3(0, 0, 10), new Vector3(30, 0, 10));
        var free = ClearView.Of(wicket, thrower, away: 20, height: 2, []);
        Assert.True(free.X < -19, "the thrower stands behind the wicket");
        var umpire = new Vector3(-10, 0, 10);
        var eye = ClearView.Of(wicket, thrower, away: 20, height: 2, [umpire]);
        var way = Vector3.Normalize((wicket - eye) with { Y = 0 });
        // With a way of length one, the cross product's length is his distance from the line of
        // sight in metres.
        var beside = Vector3.Cross(way, (umpire - eye) with { Y = 0 }).Length();
        Assert.True(beside > .8f, $"he is {beside:0.0} m beside the line of sight");
    }

    [Fact]
    public void Who_runs_past_a_low_camera_makes_it_find_another_place()
    {
        var (catcher, behind, runner) = (new Vector3(40, 0, 0), new Vector3(80, 0, 0), new Vector3(18.5f, 0, .3f));
        // The camera goes 24 m from the catcher, away from the other point, so near x = 16. The
        // runner at 18.5 is then some 2.5 m before it.
        var eye = ClearView.Of(catcher, behind, away: 24, height: 2, []);
        Assert.True(ClearView.IsLost(eye, catcher, [runner]), "his head fills the picture");
        Assert.False(ClearView.IsLost(eye, catcher, [new(30, 0, 0), new(14, 0, 0)]), "far before the camera, and behind it");
        Assert.False(ClearView.IsLost(ClearView.Of(catcher, behind, away: 24, height: 2, [runner]), catcher, [runner]));
    }
}
