using System.Globalization;
using Engine;
using Game;
using Tools.Matches;

namespace Tools.Views;

/// <summary>Plays scenes one after the other, whether or not a match would, and saves each as a sheet of pictures.</summary>
internal sealed class StageCommand : Command
{
    private const int Columns = 3, LongestSeconds = 30;

    /// <summary>Steps that a scene may take to begin.</summary>
    private const int Dressing = 30;

    public override string Usage =>
        $"stage DIR [NAME...] [--women yes] [--light night] [--ground 0] [--side bat|bowl] [--width PIXELS] [--singles yes] [--level 0-3] [--pictures 6]     saves scenes as sheets, so many pictures for each way to film them: {string.Join(", ", StagedScene.All.Select(scene => scene.Name))}";

    public override int? Run(string[] words)
    {
        var names = words.TakeWhile(word => !word.StartsWith("--", StringComparison.Ordinal)).Skip(1).ToList();
        if (words is not [var folder, ..] || names.Exists(name => StagedScene.All.All(scene => scene.Name != name)))
        {
            return null;
        }
        Directory.CreateDirectory(folder);
        App.HideWindow();
        using var host = Open(words);
        var (width, pictures) = (Number(words, "--width", 480), Number(words, "--pictures", 6));
        foreach (var scene in StagedScene.All.Where(scene => names.Count == 0 || names.Contains(scene.Name)))
        {
            using var sheet = new PictureSheet(Columns, (scene.Ways * pictures + Columns - 1) / Columns, width, width * 9 / 16);
            for (var way = 0; way < scene.Ways; way++)
            {
                Film(host, scene, way, pictures, sheet, Option(words, "--singles") is null ? null : folder);
            }
            sheet.Save(Path.Combine(folder, scene.Name + ".png"));
        }
        return 0;
    }

    private static Host Open(string[] words)
    {
        AskedMatch.Enter(words);
        CONTROLLER.graphicsSetting = Number(words, "--level", 2);
        return StagedScene.Open(Option(words, "--ground") ?? "0", window: true, playerBats: Option(words, "--side") != "bowl");
    }

    /// <summary>A scene is played twice: once to see how long it takes, and then for its pictures.</summary>
    /// <param name="singles">Where each picture is saved as large as the window too.</param>
    private static void Film(Host host, StagedScene scene, int way, int pictures, PictureSheet sheet, string? singles)
    {
        var director = (StagedScenes)Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!;
        director.Way = way;
        scene.Begin(host, director);
        // Whoever has to change his clothes is seen in them.
        View.RunSlowly(host, Dressing);
        scene.Begin(host, director);
        View.RunSlowly(host, Dressing);
        var steps = Dressing;
        for (; scene.IsOn(director) && steps < LongestSeconds * 60; steps++)
        {
            host.RunSteps(1);
        }
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{scene.Name} {way}: {steps / 60f:0.0} s"));
        scene.Begin(host, director);
        for (var picture = 0; picture < pictures; picture++)
        {
            host.RunSteps(Math.Max(1, steps / pictures - 1));
            sheet.Add(host, (way * pictures + picture) % Columns, (way * pictures + picture) / Columns);
            if (singles is not null)
            {
                host.SavePicture(Path.Combine(singles, $"{scene.Name}-{way}-{picture:00}.png"));
            }
        }
    }
}
