using System.Numerics;
using SkiaSharp;

namespace Tests;

public sealed class BallLookTests
{
    /// <summary>It turned grey while pictures were late, and on Ultra in a small window.</summary>
    [WindowFact]
    public void The_ball_has_a_dark_line_round_it_however_large_the_world_is_drawn()
    {
        const int width = 900, height = 506, late = 40, grey = 95;
        (App.FirstSize, Quality.Current) = ((width, height), Quality.Medium);
        App.HideWindow();
        using var host = new Host("", seed: 1, window: true, ("Nets", () => new Nets())) { KeepsPace = true };
        Assert.InRange(Line(), 0, grey);

        for (var picture = 0; picture < late; picture++)
        {
            Scene.Current.Root.Add(new ModelView(new Model(static () =>
            {
                Task.Delay(30).Wait();
                return new();
            }), new Material()));
            host.Show();
        }
        Assert.True(App.HasCard || Quality.ScaleInUse < .9f);
        Assert.InRange(Line(), 0, grey);

        Quality.Current = Quality.Ultra;
        host.Show();
        Assert.InRange(Line(), 0, grey);

        // How bright it is from 0 to 255, looked for from the middle of the ball to all sides.
        double Line()
        {
            BallLook.Show(Scene.Current.Find("Ball")!, picture: 20, isInHand: false, isReplayed: false, marking: 1);
            host.RunSteps(1);
            using var seen = SKBitmap.FromImage(host.TakePicture()!);
            return Enumerable.Range(0, 24).Average(way => Enumerable.Range(0, 12).Min(away =>
            {
                var place = GroundPlan.Direction(15 * way) * away;
                return seen.GetPixel((int)(width / 2 + place.X), (int)(height / 2 + place.Z)).Green;
            }));
        }
    }

    private sealed class Nets : Scene
    {
        public override void Build()
        {
            new SceneObject("Camera", Root) { Position = new(0, 5, 0) }.Add(new Camera());
            BallLook.Dress(new SceneObject("Ball", Root) { Position = new(0, 5, 20) });
            new SceneObject("Sightscreen", Root) { Position = new(0, 0, 30) }.Add(new ModelView(new Model(static () =>
            {
                var mesh = new MeshBuilder { Colour = Vector3.One };
                mesh.Box(default, new Vector3(20, 20, 1));
                return mesh;
            }), new Material { Glow = 1 }));
        }
    }
}
