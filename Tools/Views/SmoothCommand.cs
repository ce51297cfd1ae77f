using System.Diagnostics;
using System.Globalization;
using Engine;
using Game;
using Tools.Matches;

namespace Tools.Views;

/// <summary>Plays a match as somebody who has just started the game, twice as fast as he would, and tells which of its pictures came late.</summary>
internal sealed class SmoothCommand : Command
{
    /// <summary>Milliseconds that a picture has, and that others have between two of the loading page.</summary>
    private const double Period = 16, RestOfLoading = 12;

    private const int PicturesOfMenu = 60, Overs = 2;

    /// <summary>The program has worked through most of a picture that is late by itself; otherwise others had the processor.</summary>
    private const double OwnShare = .8;

    public override string Usage =>
        $"smooth [--levels 3,2] [--seed S] {AskedMatch.Options}     plays {Overs} overs a side from the menu on, and tells which pictures a player with a graphics card would see late; each over has the next level of graphics";

    public override int? Run(string[] words)
    {
        int[] levels = [.. (Option(words, "--levels") ?? "3").Split(',').Select(static level => int.Parse(level, CultureInfo.InvariantCulture))];
        CONTROLLER.graphicsSetting = levels[0];
        App.HideWindow();
        using var host = new Host("", Number(words, "--seed", 1), window: true, GameScenes.All);
        host.KeepsPace = true;
        for (var picture = 0; picture < PicturesOfMenu; picture++)
        {
            TimedPicture.Take(host, picture);
        }
        AskedMatch.Enter(words);
        (CONTROLLER.ActionReplayToggle, CONTROLLER.skipToss) = (1, false);
        LoadGameData.LoadGroundScene();
        var loading = Stopwatch.StartNew();
        while (CONTROLLER.isLoadingpage)
        {
            host.RunSteps(1);
            host.Show();
            Rest(RestOfLoading);
        }
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"The ground was there after {loading.Elapsed.TotalSeconds:f1} s."));
        new SceneObject("Player").Add(new ScriptedPlayer(misses: 25) { ReadingSeconds = 4 });
        var (count, late) = (0, new List<TimedPicture>());
        while (!AskedMatch.IsOver)
        {
            var picture = TimedPicture.Take(host, ++count);
            if (picture.Total > Period && picture.Work > OwnShare * picture.Total)
            {
                late.Add(picture);
                Console.WriteLine(picture);
            }
            Rest(Period - picture.Total);
            var over = CONTROLLER.currentInnings * Overs + Sides.BattingClub.currentMatchBalls / 6;
            CONTROLLER.graphicsSetting = levels[over % levels.Length];
            CONTROLLER.graphicsController!.SetAppropriateGraphics();
        }
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture, $"{late.Count} of {count} pictures took more than {Period} ms, the longest {late.Select(static picture => picture.Total).DefaultIfEmpty().Max():f0}."));
        return 0;
    }

    private static void Rest(double milliseconds) => Task.Delay((int)Math.Max(0, milliseconds)).Wait();
}
