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

    /// <summary>Steps after which a bowled ball pitches.</summary>
    private const int Pitches = 30;

    /// <summary>Pictures of a second, and seconds of an effect that are saved one by one.</summary>
    private const int FramesOfASecond = 30;
    private const float SecondsOfFrames = 1.5f;

    /// <summary>Flights of which each is drawn with the effect and without it.</summary>
    private const int Pairs = 6;

    public override string Usage => "effects FILE trails|hits [night] [frames]     films the effects of the store, a row of pictures for each; with \"frames\" FILE is a folder that gets every single picture, with \"cost\" for FILE it measures what each adds to a picture";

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
        if (file == "cost")
        {
            for (var place = 0; place < looks.Count; place++)
            {
                Measure(host, place, kind == "trails");
            }
            return 0;
        }
        if (words.Contains("frames"))
        {
            for (var place = 0; place < looks.Count; place++)
            {
                Capture(host, Path.Combine(file, Effects.Names(kind == "trails" ? Effects.Trails : Effects.Hits)[place]), place, kind == "trails");
            }
            return 0;
        }
        using var sheet = new PictureSheet(Columns, looks.Count, Width, Height);
        for (var place = 0; place < looks.Count; place++)
        {
            Film(host, sheet, place, kind == "trails");
        }
        sheet.Save(file);
        return 0;
    }

    private static void Film(Host host, PictureSheet sheet, int place, bool isTrail) =>
        Fly(host, place, isTrail, isShown: true, column => sheet.Add(host, column, place));

    /// <summary>Saves an effect picture by picture, named after it and numbered from 0, in place of those of the last time.</summary>
    private static void Capture(Host host, string folder, int place, bool isTrail)
    {
        var name = Path.GetFileName(folder);
        Directory.CreateDirectory(folder);
        foreach (var old in Directory.GetFiles(folder, name + "*.png").Where(old => int.TryParse(Path.GetFileNameWithoutExtension(old)[name.Length..], out _)))
        {
            File.Delete(old);
        }
        Fly(
            host, place, isTrail, isShown: true, frame => host.SavePicture(Path.Combine(folder, $"{name}{frame}.png")),
            pictures: (int)(SecondsOfFrames * FramesOfASecond), apart: 60 / FramesOfASecond);
    }

    /// <summary>
    /// Flights with the effect and without it take turns. On a busy machine only the work of all processors together can be
    /// compared; shared between them it is the time that the picture takes longer.
    /// </summary>
    private static void Measure(Host host, int place, bool isTrail)
    {
        var work = new[] { TimeSpan.Zero, TimeSpan.Zero };
        for (var flight = 0; flight < 2 * Pairs; flight++)
        {
            Fly(host, place, isTrail, isShown: flight % 2 == 1, _ =>
            {
                var before = Environment.CpuUsage.TotalTime;
                host.Show();
                work[flight % 2] += Environment.CpuUsage.TotalTime - before;
            });
        }
        var more = (work[1] - work[0]).TotalMilliseconds / (Pairs * Columns);
        Console.WriteLine($"{(isTrail ? "trail" : "hit")} {place}: {more:f1} ms of work more for a picture, {more / Environment.ProcessorCount:f2} ms shared by all processors");
    }

    /// <summary>A bowled ball flies past the camera and pitches; a hit one comes off the bat.</summary>
    private static void Fly(Host host, int place, bool isTrail, bool isShown, Action<int> eachPicture, int pictures = Columns, int? apart = null)
    {
        var ball = new SceneObject("Ball") { Position = isTrail ? new Vector3(0, 1.9f, -1) : new Vector3(0, .9f, 8) };
        BallLook.Dress(ball);
        ParticleRendererBase[] renderers =
            isTrail ? [new BowlerBallTrailRenderer(ball)] : [new BatsmanImpactHitRenderer(), new BatsmanImpactTrailRenderer(ball, EffectLooks.HitTrails)];
        var owner = new SceneObject("Renderers");
        foreach (var renderer in renderers)
        {
            owner.Add(renderer).CurrentEquippedIndex = place;
            if (isShown)
            {
                renderer.RenderParticle(ball.Position, film: null);
            }
        }
        ball.MoveTo(isTrail ? new Vector3(0, .1f, 7.6f) : new Vector3(-1, 9, -12), isTrail ? .4f : .9f);
        var between = apart ?? (isTrail ? 2 * Apart : Apart);
        for (var picture = 0; picture < pictures; picture++)
        {
            host.RunSteps(between);
            if (isTrail && (picture + 1) * between is var steps && steps >= Pitches && steps - between < Pitches)
            {
                renderers[0].StopRendering();
            }
            eachPicture(picture);
        }
        ball.Remove();
        owner.Remove();
    }
}
