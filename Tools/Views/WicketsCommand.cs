using System.Numerics;
using Engine;
using Game;
using Tools.Matches;

namespace Tools.Views;

/// <summary>Takes a wicket of each kind, or hits a boundary, and films all that a viewer sees of it, from the ball to the next one.</summary>
internal sealed class WicketsCommand : Command
{
    private const int Columns = 8, Longest = 3000;

    private static readonly string[] kinds = ["bowled", "caught", "behind", "four", "six"];

    public override string Usage => $"wickets DIR [KIND...] [--seconds 16] [--every STEPS] [--width PIXELS] [--light night] [--women yes] [--camera 0|1] [--singles yes] [--replay yes] [--seed S]     films wickets and boundaries from the ball on, or their replays alone, a sheet for each: {string.Join(", ", kinds)}";

    public override int? Run(string[] words)
    {
        if (words is not [var folder, ..])
        {
            return null;
        }
        Directory.CreateDirectory(folder);
        App.HideWindow();
        AskedMatch.Enter(words);
        (CONTROLLER.graphicsSetting, CONTROLLER.meFirstBatting, CONTROLLER.ActionReplayToggle) = (2, 1, 1);
        using var host = new Host("", Number(words, "--seed", 1), window: true, ("Ground", () => new WicketScene()));
        new SceneObject("Player").Add(new ScriptedPlayer(misses: 0));
        View.RunSlowly(host, 300);
        var (every, width) = (Number(words, "--every", 20), Number(words, "--width", 400));
        var pictures = Number(words, "--seconds", 16) * 60 / every;
        foreach (var kind in kinds.Where(kind => words.Contains(kind) || !kinds.Any(words.Contains)))
        {
            var ground = (WicketGround)GroundPlay.Live!;
            PlayUntil(host, () => ground.action == GroundAction.BatsmanWaiting);
            ground.Next = kind;
            CONTROLLER.TeamList[0].noofDRSLeft = CONTROLLER.TeamList[1].noofDRSLeft = 0;
            PlayUntil(host, () => ground.ballStatus == BallStatus.Bowling && ground.ballTransform.Position.Z > 7);
            if (Option(words, "--replay") is not null)
            {
                PlayUntil(host, () => ground.report is not null);
                ground.Next = null;
                PlayUntil(host, () => ground.replayModeValue);
            }
            using var sheet = new PictureSheet(Columns, (pictures + Columns - 1) / Columns, width, width * 9 / 16);
            for (var picture = 0; picture < pictures; picture++)
            {
                sheet.Add(host, picture % Columns, picture / Columns);
                if (Option(words, "--singles") is not null)
                {
                    host.SavePicture(Path.Combine(folder, $"{kind}-{picture:00}.png"));
                }
                host.RunSteps(every);
                ground.Next = ground.report is null ? ground.Next : null;
            }
            sheet.Save(Path.Combine(folder, kind + ".png"));
        }
        return 0;
    }

    private static void PlayUntil(Host host, Func<bool> done) => AskedMatch.PlayUntil(host, done, Longest);

    private sealed class WicketScene : GroundScene
    {
        protected override GroundPlay MakeGround() => new WicketGround();
    }

    private sealed class WicketGround : GroundController
    {
        /// <summary>Metres from the bat to who catches the ball, and how fast it flies to him.</summary>
        private const float Nearest = 28, Speed = 16;

        public string? Next { get; set; }

        public override ChosenDelivery ChooseDelivery()
        {
            var usual = base.ChooseDelivery();
            return Next is null ? usual : usual with { Spot = Vector3.Lerp(usual.Hand, stump1Spot.Position, .82f) with { Y = 0 }, Turn = default };
        }

        public override SceneObject? ChooseContact() =>
            Next is null ? base.ChooseContact()
            : Next == "bowled" ? StumpsRule.AreHit(ballTransform.Position) ? Contact.stump1Collider : null
            : base.ChooseContact() == batCollider || ballTransform.Position.Z > 8.5f ? batCollider : null;

        public override BatHit ChooseHit(Vector3 place) => Next switch
        {
            null => base.ChooseHit(place),
            "behind" => new(place, BallFlight.Arc(91, 16, 22, 1, place.Y), HitKind.Edge, ToSlips: false, ToKeeper: true),
            "four" => new(place, BallFlight.Arc(ToTheRope, 30, 40, 3, place.Y), HitKind.Lofted, ToSlips: false, ToKeeper: false),
            "six" => new(place, BallFlight.Arc(ToTheRope, 26, 84, 24, place.Y), HitKind.Lofted, ToSlips: false, ToKeeper: false),
            _ => new(place, ToFielder(place), HitKind.Lofted, ToSlips: false, ToKeeper: false),
        };

        /// <summary>Degrees before the wicket in which nobody stands near the way of a ball.</summary>
        private float ToTheRope => Enumerable.Range(19, 16).Select(static ten => ten * 10f).MaxBy(way =>
            fielderTransform[1..11].Min(man => MathF.Abs(MathF.IEEERemainder(GroundPlan.Bearing(default, man.Position) - way, 360))));

        private BallFlight ToFielder(Vector3 bat)
        {
            var catcher = fielderTransform[1..10].Select(static man => man.Position)
                .Where(man => GroundPlan.Distance(man, bat) > Nearest).MinBy(man => GroundPlan.Distance(man, bat));
            return BallFlight.Arc(GroundPlan.Bearing(bat, catcher) + 5, Speed, GroundPlan.Distance(bat, catcher) + 5, 13, bat.Y);
        }
    }
}
