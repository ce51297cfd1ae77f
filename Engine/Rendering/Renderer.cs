using System.Numerics;

namespace Engine;

/// <summary>Draws the scene from its camera: shadows, then everything from near to far, then the finished picture.</summary>
internal sealed class Renderer(IGfx gfx) : IDisposable
{
    private const float FarEnd = 600;

    private static readonly Shader finish = new("screen.vert", "smooth.frag");

    private readonly Painter painter = new(gfx);
    private readonly FullScreen screen = new();
    private readonly List<Visual> shown = [];
    private Scene? scene;
    private Target? shadows;
    private Target? picture;

    /// <summary>Keeps where everything stands at the end of a step.</summary>
    public static void Remember()
    {
        foreach (var camera in World.Cameras)
        {
            camera.Movement.Remember(camera.Owner);
        }
        foreach (var visual in World.Visuals)
        {
            if (visual.Owner.Visible)
            {
                visual.Remember();
            }
        }
    }

    /// <summary>Draws into the window; black where no camera is on.</summary>
    public void Draw(float between)
    {
        gfx.Recover();
        gfx.Sweep();
        if (World.Scene != scene)
        {
            // What only the scene before held leaves the card once it is collected.
            scene = World.Scene;
            shown.Clear();
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
        }
        if (Camera.Current is not { } camera)
        {
            gfx.Begin(null, (int)App.Size.X, (int)App.Size.Y);
            gfx.Clear(Vector4.UnitW);
            return;
        }
        var quality = Quality.Current;
        var (width, height) = ((int)(App.Size.X * quality.Scale), (int)(App.Size.Y * quality.Scale));
        var lens = Lens.Camera(camera.Movement.At(between), camera.FieldOfView, App.Size.X / App.Size.Y, camera.Near, FarEnd);
        painter.Between = between;
        Collect(lens);
        DrawShadows(quality);
        DrawWorld(lens, Fit(ref picture, width, height, depthOnly: false));

        gfx.Begin(null, (int)App.Size.X, (int)App.Size.Y);
        gfx.SetState(Blending.None, testsDepth: false, writesDepth: false);
        gfx.Use(finish.On(gfx));
        gfx.Bind(0, picture!.On(gfx));
        gfx.Set("uPicture", 0);
        gfx.Set("uTexel", new Vector4(1f / width, 1f / height, quality.SmoothEdges && quality.Scale == 1 ? 1 : 0, 0));
        gfx.Draw(screen.On(gfx));
    }

    public void Dispose() => gfx.Dispose();

    private void Collect(Lens lens)
    {
        painter.Look(lens);
        shown.Clear();
        foreach (var visual in World.Visuals)
        {
            if (visual is { Enabled: true, Owner.Visible: true } && visual.Prepare(painter))
            {
                shown.Add(visual);
            }
        }
        shown.Sort(static (one, other) => one.Order.CompareTo(other.Order));
    }

    private void DrawShadows(Quality quality)
    {
        painter.Air = World.Scene!.Air;
        painter.TakeLights();
        painter.Shadow = null;
        painter.GroundShadows.Draw(painter, shown);
        if (!painter.Lights[0].ThrowsShadows || quality.ShadowSize == 0 || ShadowFit.Find(painter, shown, quality.ShadowSize) is not { } view)
        {
            return;
        }
        var (size, lens) = (quality.ShadowSize, painter.Lens);
        var depths = Fit(ref shadows, size, size, depthOnly: true);
        gfx.Begin(depths.On(gfx), size, size);
        gfx.SetState(Blending.None, hidesBacks: true);
        painter.Look(view);
        foreach (var visual in shown)
        {
            visual.DrawShadow(painter);
        }
        painter.Look(lens);
        painter.Shadow = (view, depths);
    }

    private void DrawWorld(Lens lens, Target target)
    {
        painter.Look(lens);
        gfx.Begin(target.On(gfx), target.Width, target.Height);
        gfx.SetState(Blending.None, hidesBacks: true);
        foreach (var visual in shown)
        {
            visual.Draw(painter);
        }
    }

    private static Target Fit(ref Target? target, int width, int height, bool depthOnly)
    {
        if (target is null || target.Width != width || target.Height != height)
        {
            target?.Leave();
            target = new Target(width, height, depthOnly);
        }
        return target;
    }
}
