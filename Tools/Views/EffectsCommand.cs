using System.Numerics;
using Engine;
using Game;
using Tools.Views.Demo;

namespace Tools.Views;

/// <summary>Plays the effects of the store over a ground and saves each as a row of pictures.</summary>
internal sealed class EffectsCommand : Command
{
    private const int Columns = 6, Width = 480, Height = 270;

    /// <summary>Steps between two pictures: as in a replay.</summary>
    private const int Apart = 3;

    public override string Usage => "effects FILE trails|hits [night]     films the effects of the store, a row of pictures for each";

    public override int? Run(string[] words)
    {
        if (words is not [var file, ("trails" or "hits") and var kind, ..])
        {
            return null;
        }
        App.HideWindow();
        QuickMatch.FillSides();
        (CONTROLLER.graphicsSetting, CONTROLLER.weatherCondition) = (2, words.Contains("night") ? "night" : "sunny");
        using var host = new Host("", seed: 1, window: true, ("Ground", () => new DemoScene(new(7.5f, 1.7f, 5), new(0, 1.35f, 6.4f), 34)));
        View.RunSlowly(host, 60);
        var looks = kind == "trails" ? EffectLooks.Trails : EffectLooks.HitTrails;
        using var sheet = new PictureSheet(Columns, looks.Count, Width, Height);
        for (var place = 0; place < looks.Count; place++)
        {
            Film(host, sheet, place, kind == "trails");
        }
        sheet.Save(file);
        return 0;
    }

    /// <summary>A bowled ball flies past the camera and pitches; a hit one comes off the bat.</summary>
    private static void Film(Host host, PictureSheet sheet, int place, bool isTrail)
    {
        var ball = new SceneObject("Ball") { Position = isTrail ? new Vector3(0, 1.9f, -1) : new Vector3(0, .9f, 8) };
        BallLook.Dress(ball);
        ParticleRendererBase[] renderers = isTrail ? [new BowlerBallTrailRenderer(ball)] : [new BatsmanImpactHitRenderer(), new BatsmanImpactTrailRenderer(ball, EffectLooks.HitTrails)];
        var owner = new SceneObject("Renderers");
        foreach (var renderer in renderers)
        {
            owner.Add(renderer).CurrentEquippedIndex = place;
            renderer.RenderParticle(ball.Position, film: null);
        }
        ball.MoveTo(isTrail ? new Vector3(0, .1f, 7.6f) : new Vector3(-1, 9, -12), isTrail ? .4f : .9f);
        for (var column = 0; column < Columns; column++)
        {
            host.RunSteps(isTrail ? 2 * Apart : Apart);
            if (isTrail && column == Columns - 2)
            {
                renderers[0].StopRendering();
            }
            sheet.Add(host, column, place);
        }
        ball.Remove();
        owner.Remove();
    }
}
