/*
 * Checks which collider a ray meets, and which camera is current and where it shows a point. Each
 * test starts a host first, because objects are then found through the static Scene.Current and
 * Camera.Current. The casts reach .6 and leave out layer 5.
 */
using System.Numerics;

namespace Tests;

public sealed class RayTests
{
    [Fact]
    public void A_ray_starts_in_the_ball_and_meets_the_nearest_thing_that_can_be_hit()
    {
        using var host = TestScene.Play();
        Box("ball", default, new Vector3(.1f));
        // Its near face is at .8 - .1 = .7, out of reach, so nothing is met without the bat until
        // the pad moves to .65 and its face to .55.
        var pad = Box("pad", new Vector3(0, 0, .8f), new Vector3(.2f));
        var bat = Box("bat", new Vector3(0, 0, .5f), new Vector3(.1f, 1, .02f));
        bat.Angles = new Vector3(0, 0, 45);
        Assert.Equal("bat", Meet());
        Assert.Equal(.49f, Scene.Current.Cast(default, Vector3.UnitZ * 3, .6f, exceptLayer: 5)!.Point.Z, .0001f);

        bat.LocalScale = default;
        Assert.Null(Meet());
        bat.LocalScale = new Vector3(.5f);
        Assert.Equal("bat", Meet());
        bat.Layer = 5;
        Assert.Null(Meet());
        bat.Layer = 0;
        bat.Get<Collider>()!.Enabled = false;
        Assert.Null(Meet());
        pad.Position = new Vector3(0, 0, .65f);
        Assert.Equal("pad", Meet());
        pad.On = false;
        Assert.Null(Meet());

        static string? Meet() => Scene.Current.Cast(default, Vector3.UnitZ, .6f, exceptLayer: 5)?.Collider.Owner.Name;
    }

    /// <summary>
    /// At 28 a second the ball moves about .467 a step, less than the ray's .6, so two rays in a
    /// row may both meet the bat. At 36 they only just join end to end.
    /// </summary>
    [Theory]
    [InlineData(28, 0)]
    [InlineData(28, .2f)]
    [InlineData(36, .33f)]
    public void A_fast_ball_never_crosses_the_bat_unseen(float speed, float start)
    {
        using var host = TestScene.Play();
        Box("bat", default, new Vector3(.1f, 1, .01f));
        var hits = 0;
        for (var z = -10 + start; z < 10; z += speed * Clock.Step)
        {
            hits += Scene.Current.Cast(new Vector3(0, .2f, z), Vector3.UnitZ, .6f, exceptLayer: 5) is null ? 0 : 1;
        }
        Assert.InRange(hits, 1, 2);
    }

    [Fact]
    public void The_camera_switched_on_last_draws_and_knows_where_things_show()
    {
        using var host = TestScene.Play();
        var first = new SceneObject("first") { Position = new Vector3(0, 1, -2), Angles = new Vector3(0, 90, 0) }.Add(new Camera { FieldOfView = 90 });
        var second = new SceneObject("second").Add(new Camera());
        Assert.Equal(second, Camera.Current);
        first.Enabled = false;
        first.Enabled = true;
        Assert.Equal(first, Camera.Current);
        // At depth 2 a view of 90 degrees reaches 2 up from the middle, so a point 1 higher shows
        // at 360 + 180 = 540. Y counts upwards, and the third number is the depth.
        Assert.Equal("<640, 540, 2>", first.OnScreen(new Vector3(2, 2, -2)).ToString("0.##"));
        Assert.Equal("<820, 360, 2>", first.OnScreen(new Vector3(2, 1, -3)).ToString("0.##"));
        first.Owner.On = false;
        Assert.Equal(second, Camera.Current);
    }

    private static SceneObject Box(string name, Vector3 place, Vector3 size)
    {
        var box = new SceneObject(name) { Position = place };
        box.Add(new Collider(size));
        return box;
    }
}
