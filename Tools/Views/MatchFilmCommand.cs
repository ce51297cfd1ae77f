using Engine;
using Game;
using SkiaSharp;
using Tools.Matches;
using Tools.Watching;

namespace Tools.Views;

/// <summary>Films a whole match as a viewer sees it: play, scenes and replays.</summary>
internal sealed class MatchFilmCommand : Command
{
    private const int Longest = 200000, Width = 640;

    public override string Usage => $"match DIR {AskedMatch.Options} [--every STEPS] [--seed S] [--live yes|run-ups] [--from BALL] [--balls N] [--bowler fast|medium|spin] [--level 0-3] [--width PIXELS]     films a whole match of two overs, or all balls in it from hand to hand, or from when the bowler is at his mark, with their replays, each picture named by its ball";

    public override int? Run(string[] words)
    {
        if (words is not [var folder, ..])
        {
            return null;
        }
        Directory.CreateDirectory(folder);
        var live = Option(words, "--live");
        AskedMatch.Enter(words);
        (CONTROLLER.graphicsSetting, CONTROLLER.skipToss, CONTROLLER.ActionReplayToggle) = (Number(words, "--level", 2), live is not null, 1);
        App.HideWindow();
        using var host = new Host("", Number(words, "--seed", 1), window: true, ("Ground", () => new GroundScene()), ("W_Ground", () => new GroundScene()));
        new SceneObject("Player").Add(new ScriptedPlayer(misses: 25));
        var (ground, shots, every, most) = (GroundPlay.Live!, new ShotWatch(), Number(words, "--every", 20), Number(words, "--balls", int.MaxValue));
        var (ball, began, isOver) = (1, 0, false);
        for (var step = 0; step < Longest && ball <= most && !AskedMatch.IsOver; step += every)
        {
            for (var passed = 0; passed < every && !AskedMatch.IsOver; passed++)
            {
                host.RunSteps(1);
                shots.Look(ground);
                isOver |= ground.report is not null;
                if (isOver && ground.action is >= GroundAction.ZoomToBowler and <= GroundAction.RunUp and not GroundAction.Waiting)
                {
                    (ball, began, isOver) = (ball + 1, step, false);
                }
            }
            View.RunSlowly(host, 0);
            var isAsked = ball >= Number(words, "--from", 1) && (Option(words, "--bowler") ?? ground.currentBowlerType) == ground.currentBowlerType;
            if (isAsked && (live is null || IsPlayed(ground, withRunUp: live == "run-ups")))
            {
                Save(host, Path.Combine(folder, $"{ball:00}-{step - began:00000}-{MatchMoment.Now}.jpg"), Number(words, "--width", Width));
            }
        }
        shots.Tell(everyOne: true);
        return 0;
    }

    /// <summary>A ball is on its way, or shown again.</summary>
    private static bool IsPlayed(GroundPlay ground, bool withRunUp) => ground.replayModeValue
        || (ground.action >= (withRunUp ? GroundAction.BatsmanWaiting : GroundAction.BeforeContact)
            && ground.action <= GroundAction.AfterContact && !ground.Umpiring.isUmpireInAction);

    private static void Save(Host host, string file, int width)
    {
        using var picture = host.TakePicture()!;
        var height = width * picture.Height / picture.Width;
        using var small = SKSurface.Create(new SKImageInfo(width, height));
        small.Canvas.DrawImage(picture, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        PictureSheet.SaveSmall(small, file);
    }
}
