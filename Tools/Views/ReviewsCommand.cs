using System.Numerics;
using Engine;
using Game;
using Tools.Matches;

namespace Tools.Views;

/// <summary>Bowls balls that are appealed for and films what is shown of each, from the appeal to the umpire's last word.</summary>
internal sealed class ReviewsCommand : Command
{
    private const int Columns = 10;

    /// <summary>Of the balls that pass the bat only one in three is appealed for.</summary>
    private const int MostTries = 12;

    /// <summary>Steps of the most that a ball with its review may take.</summary>
    private const int Longest = 6000;

    public override string Usage =>
        $"reviews FILE [--reviews 0] [--side bat|bowl] [--light night] [--every STEPS] [--width PIXELS] [--singles DIR]     films appeals as they are shown again: {string.Join(", ", Appeal.All.Select(appeal => appeal.Name))}";

    public override int? Run(string[] words)
    {
        if (words is not [var file, ..])
        {
            return null;
        }
        var (every, width) = (Number(words, "--every", 45), Number(words, "--width", 480));
        App.HideWindow();
        AskedMatch.Enter(words);
        (CONTROLLER.graphicsSetting, CONTROLLER.meFirstBatting, CONTROLLER.ActionReplayToggle) = (2, Option(words, "--side") == "bat" ? 1 : 0, 1);
        using var host = new Host("", seed: 1, window: true, ("Ground", () => new AppealScene()));
        new SceneObject("Player").Add(new ScriptedPlayer(misses: 0) { Aims = false });
        View.RunSlowly(host, 300);
        using var sheet = new PictureSheet(Columns, Appeal.All.Count, width, width * 9 / 16);
        for (var row = 0; row < Appeal.All.Count; row++)
        {
            var ground = (AppealGround)GroundPlay.Live!;
            var tries = 0;
            do
            {
                // A ball that bounces too high is not appealed for; nor is an edge looked at again when no review is left.
                PlayUntil(host, () => ground.action == GroundAction.BatsmanWaiting);
                ground.Next = Appeal.All[row];
                CONTROLLER.TeamList[0].noofDRSLeft = CONTROLLER.TeamList[1].noofDRSLeft = Number(words, "--reviews", 1);
                PlayUntil(host, () => ground.replayModeValue || ground.report is not null);
            }
            while (++tries < MostTries && ground is { Appeals.lbwAppeal: false, Reviews.savedUltraEdgeAppeal: false });
            PlayUntil(host, () => ground.replayModeValue);
            ground.Next = null;
            for (var column = 0; column < Columns && (ground.replayModeValue || ground.report is null); column++)
            {
                if (Option(words, "--singles") is { } folder)
                {
                    Directory.CreateDirectory(folder);
                    host.SavePicture(Path.Combine(folder, $"{row}-{column}.png"));
                }
                sheet.Add(host, column, row);
                host.RunSteps(every);
            }
            PlayUntil(host, () => ground.report is not null);
        }
        sheet.Save(file);
        return 0;
    }

    private static void PlayUntil(Host host, Func<bool> done) => AskedMatch.PlayUntil(host, done, Longest);

    /// <summary>A ball that the fielding side shouts for.</summary>
    /// <param name="Line">Metres beside the middle stump at which it would have passed.</param>
    /// <param name="Length">Where it pitches.</param>
    /// <param name="Touches">It finds the edge of the bat, or just misses it; null where it hits the pads.</param>
    private sealed record Appeal(string Name, float Line, float Length, bool? Touches = null)
    {
        public static IReadOnlyList<Appeal> All { get; } =
        [
            new("plumb", .02f, 6.6f),
            new("sliding-past", .168f, 6.6f),
            new("edge", -.3f, 4.5f, Touches: true),
            new("past-the-bat", -.3f, 4.5f, Touches: false),
        ];
    }

    private sealed class AppealScene : GroundScene
    {
        protected override GroundPlay MakeGround() => new AppealGround();
    }

    /// <summary>Every ball meets the pads.</summary>
    private sealed class AppealGround : GroundController
    {
        private const float Pads = 8.5f;

        public Appeal? Next { get; set; }

        public override ChosenDelivery ChooseDelivery()
        {
            var usual = base.ChooseDelivery();
            if (Next is not { } next)
            {
                return usual;
            }
            var atStumps = new Vector3(next.Line, 0, stump1Spot.Position.Z);
            var part = (next.Length - usual.Hand.Z) / (atStumps.Z - usual.Hand.Z);
            return usual with { Spot = Vector3.Lerp(usual.Hand, atStumps, part) with { Y = 0 }, Turn = default };
        }

        public override SceneObject? ChooseContact()
        {
            if (Next is null)
            {
                return base.ChooseContact();
            }
            if (Next.Touches == true && base.ChooseContact() == batCollider)
            {
                return batCollider;
            }
            if (Next.Touches == false || ballTransform.Position.Z < Pads)
            {
                return null;
            }
            return Next.Touches is null ? Scene.Current.Find("Batsman/FreeLeftShin/LeftLowerLeg") : batCollider;
        }

        public override BatHit ChooseHit(Vector3 place) => Next is null
            ? base.ChooseHit(place)
            : new(place, BallFlight.Arc(91, 16, 22, 1, place.Y), HitKind.Edge, ToSlips: false, ToKeeper: true);
    }
}
