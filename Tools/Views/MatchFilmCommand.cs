using Engine;
using Game;
using SkiaSharp;
using Tools.Matches;

namespace Tools.Views;

/// <summary>Films a whole match as a viewer sees it: play, scenes and replays.</summary>
internal sealed class MatchFilmCommand : Command
{
    private const int Longest = 200000, Width = 640;

    public override string Usage => "match DIR [--every STEPS] [--seed S] [--side bat|bowl] [--camera 0|1] [--ground 0] [--light sunny] [--women yes] [--live yes|run-ups] [--from BALL] [--balls N] [--bowler fast|medium|spin] [--level 0-3] [--width PIXELS]     films a whole match of two overs, or all balls in it from hand to hand, or from when the bowler is at his mark, with their replays, each picture named by its ball";

    public override int? Run(string[] words)
    {
        if (words is not [var folder, ..])
        {
            return null;
        }
        Directory.CreateDirectory(folder);
        QuickMatch.Enter(overs: 0, Option(words, "--women") is null ? CONTROLLER.GenderState.Men : CONTROLLER.GenderState.Women);
        (CONTROLLER.selectedGround, CONTROLLER.weatherCondition) = (Option(words, "--ground") ?? "0", Option(words, "--light") ?? "sunny");
        var isLive = Option(words, "--live") is not null;
        var first = Option(words, "--live") == "run-ups" ? GroundAction.BatsmanWaiting : GroundAction.BeforeContact;
        (CONTROLLER.graphicsSetting, CONTROLLER.cameraType) = (Number(words, "--level", 2), Number(words, "--camera", 0));
        (CONTROLLER.skipToss, CONTROLLER.ActionReplayToggle) = (isLive, 1);
        CONTROLLER.meFirstBatting = Option(words, "--side") != "bowl" ? 1 : 0;
        App.HideWindow();
        using var host = new Host("", Number(words, "--seed", 1), window: true, ("Ground", () => new GroundScene()), ("W_Ground", () => new GroundScene()));
        new SceneObject("Player").Add(new ScriptedPlayer(misses: 25));
        var ground = GroundPlay.Live!;
        var (shots, earliest, most, every, ball, began, isOver) =
            (new ShotWatch(), Number(words, "--from", 1), Number(words, "--balls", int.MaxValue), Number(words, "--every", 20), 1, 0, false);
        for (var step =
            0; step < Longest && ball <= most && ground.GameModelScript.action is not (MatchAction.Earnings or MatchAction.MatchOver); step += every)
        {
            for (var passed = 0; passed < every; passed++)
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
            if (ball < earliest || (Option(words, "--bowler") is { } bowler && bowler != ground.currentBowlerType))
            {
                continue;
            }
            if (isLive && !ground.replayModeValue && (ground.action < first || ground.action > GroundAction.AfterContact || ground.Umpiring.isUmpireInAction))
            {
                continue;
            }
            Save(host, Path.Combine(folder, $"{ball:00}-{step - began:00000}-{MatchMoment.Now}.jpg"), Number(words, "--width", Width));
        }
        shots.Tell(everyOne: true);
        return 0;
    }

    private static void Save(Host host, string file, int width)
    {
        using var picture = host.TakePicture()!;
        var height = width * picture.Height / picture.Width;
        using var small = SKSurface.Create(new SKImageInfo(width, height));
        small.Canvas.DrawImage(picture, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var image = small.Snapshot();
        using var bytes = image.Encode(SKEncodedImageFormat.Jpeg, 88);
        using var output = File.Create(file);
        bytes.SaveTo(output);
    }
}
