using System.Numerics;
using Engine;
using Game;
using People.Anatomy;
using SkiaSharp;
using Tools.Matches;

namespace Tools.Views;

/// <summary>Films live play from beside one man, as no viewer sees it, so that his motion can be judged.</summary>
internal sealed class NearCommand : Command
{
    private const int Longest = 200000, SheetWidth = 1800;

    /// <summary>Metres between man and ball in which it counts as with him, and pictures that follow once somebody has it.</summary>
    private const int WithHim = 8, Afterwards = 12;

    public override string Usage => $"near DIR [--who taker|receiver|striker|runner|bowler|keeper] {AskedMatch.Options} [--every STEPS] [--seed S] [--balls N] [--misses 25] [--meets yes] [--high 200]     films one man in live play from beside him, a sheet for each ball";

    public override int? Run(string[] words)
    {
        if (words is not [var folder, ..])
        {
            return null;
        }
        Directory.CreateDirectory(folder);
        AskedMatch.Enter(words);
        (CONTROLLER.graphicsSetting, CONTROLLER.ActionReplayToggle) = (1, 0);
        App.HideWindow();
        using var host = new Host("", Number(words, "--seed", 1), window: true, ("Ground", () => new GroundScene()));
        new SceneObject("Player").Add(new ScriptedPlayer(misses: Number(words, "--misses", 25)));
        var ground = GroundController.instance!;
        var (who, every, balls, ball) = (Option(words, "--who") ?? "taker", Number(words, "--every", 6), Number(words, "--balls", 6), 1);
        var eye = new SceneObject("Companion");
        eye.Add(new Companion(ground, eye.Add(new Camera { FieldOfView = 17 }), who));
        var first = who == "taker" ? GroundAction.BeforeContact : GroundAction.RunUp;
        var (pictures, onlyMeetings, held) = (new List<SKImage>(), Option(words, "--meets") == "yes", 0);
        for (var step = 0; step < Longest && ball <= balls && !AskedMatch.IsOver; step += every)
        {
            AskedMatch.PlayUntil(host, static () => AskedMatch.IsOver, every);
            var isOn = ground.action >= first && ground.action <= GroundAction.AfterContact;
            held = ground.Ball.Hand is null ? 0 : held + 1;
            if (isOn && ground.report is null && !ground.Umpiring.isUmpireInAction && Find(ground, who) is { } man
                && (!onlyMeetings || held < Afterwards && GroundPlan.Distance(man.Position, ground.ballTransform.Position) < WithHim))
            {
                View.RunSlowly(host, 0);
                pictures.Add(host.TakePicture()!);
            }
            else if (!isOn && pictures.Count > 0)
            {
                Save(pictures, Number(words, "--high", 200), Path.Combine(folder, $"{ball++:00}.jpg"));
                pictures.Clear();
            }
        }
        return 0;
    }

    private static SceneObject? Find(GroundController ground, string who) => who switch
    {
        "striker" => ground.batsmanTransform,
        "runner" => ground.runnerTransform,
        "receiver" when !ground.Holding.ballCollected || ground.ballStatus != BallStatus.Throw => null,
        "receiver" => ground.Throwing.savedThrowTo == "Fielder10" ? ground.fielder10Transform : ground.wicketKeeperTransform,
        "bowler" => ground.fielder10Transform,
        "keeper" => ground.wicketKeeperTransform,
        _ when ground.Holding.ballCollectedFielderIndex > 0 => ground.fielderTransform[ground.Holding.ballCollectedFielderIndex],
        _ => ground.Fielding.activeFielderNumber.Select(slot => ground.fielderTransform[slot])
            .MinBy(body => GroundPlan.Distance(body.Position, ground.ballTransform.Position)),
    };

    /// <summary>Each picture is cut to a tall one with the man in its middle.</summary>
    private static void Save(List<SKImage> pictures, int high, string file)
    {
        var (broad, columns) = (high * 3 / 4, SheetWidth / (high * 3 / 4));
        using var sheet = SKSurface.Create(new SKImageInfo(SheetWidth, (pictures.Count + columns - 1) / columns * high));
        for (var i = 0; i < pictures.Count; i++)
        {
            using var picture = pictures[i];
            var wide = picture.Height * broad / (float)high;
            sheet.Canvas.DrawImage(
                picture, SKRect.Create((picture.Width - wide) / 2, 0, wide, picture.Height),
                SKRect.Create(i % columns * broad, i / columns * high, broad - 1, high - 1),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        PictureSheet.SaveSmall(sheet, file);
    }

    /// <summary>Goes along beside one man, and draws in place of the cameras of play.</summary>
    private sealed class Companion(GroundController ground, Camera camera, string who) : Component
    {
        private const float Away = 9;

        protected override void LateStep()
        {
            // The camera switched on last is the one that draws.
            (camera.Enabled, camera.Enabled) = (false, true);
            if (Find(ground, who) is not { } man)
            {
                return;
            }
            var side = who switch
            {
                "taker" => Vector3.Transform(-man.Position with { Y = 0 }, Quaternion.CreateFromAxisAngle(Vector3.UnitY, 1)),
                "striker" => new Vector3(1, 0, -.35f),
                "receiver" => Vector3.Transform(
                    (ground.fielderTransform[ground.Holding.ballCollectedFielderIndex].Position - man.Position) with { Y = 0 },
                    Quaternion.CreateFromAxisAngle(Vector3.UnitY, .7f)),
                _ => new Vector3(1, 0, .25f),
            };
            var away = Vector3.Normalize(Vector3.Normalize(side) with { Y = .14f });
            Owner.Position = man.ToWorld(man.Get<Motion>()!.Player.PoseOf((int)Bone.Hips).Place) with { Y = .7f } + away * Away;
            Owner.Angles = new Vector3(MathF.Asin(away.Y), MathF.Atan2(-away.X, -away.Z), 0) * (180 / MathF.PI);
        }
    }
}
