using System.Numerics;
using People;

namespace Tests;

/// <summary>A whole match on the real ground, with all its players.</summary>
public sealed class PlayedMatchTests
{
    /// <summary>Everybody is out to somebody: on the card stands who caught him or ran him out.</summary>
    [Fact]
    public void The_card_names_who_got_a_batsman_out()
    {
        Faults.AssertNone(SoakMatch.Play(seed: 3, overs: 1, replays: false).Fault);

        var cards = CONTROLLER.PlayingTeamList.SelectMany(side => side.PlayerList).Select(player => player.BatsmanList.Status).ToArray();
        Assert.Contains(cards, card => card.StartsWith("c ", StringComparison.Ordinal) || card.StartsWith("run out", StringComparison.Ordinal));
        Assert.All(cards, card => Assert.Matches(@"^(|NOT OUT| |lbw |(c|st) [A-Z].*|run out \([A-Z][^/]*( / [A-Z].*)?\))$", card));
    }

    /// <summary>
    /// With real clicks, from the toss through all cards to the menu; what the pages add up to must agree. And nothing flashes
    /// up in the picture, nobody leaps or vanishes there, and every ball is seen to be bowled.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(1105)] // somebody slides to a ball, takes it with one hand and throws it with the other
    [InlineData(10)] // somebody takes it with both hands, which part before he has it in one
    [InlineData(3018)] // who runs after a throw that missed was last seen elsewhere
    public void A_match_by_mouse_alone_comes_to_its_result_and_pays_what_it_shows(int seed)
    {
        var viewer = new Viewer();
        Faults.AssertNone(SoakMatch.PlayByMouse(seed, overs: 0, viewer).Fault);
        Faults.AssertNone(viewer.Faults);
    }

    /// <summary>Whatever is pressed, clicked, paused, left or minimised at any moment: the match never stands still.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(8)]
    public void No_hasty_player_stops_a_match(int seed)
    {
        const int step = 25, steps = 8000;
        string[] keys = ["S", "S", "S", "Escape", "Escape", "Enter", "D", "Left"];
        using var host = new Host(
            "", seed, window: false, ("MainMenu", () => new Door()), ("Ground", () => new GroundScene()));
        for (var part = 0; part < 3; part++)
        {
            var seen = new HashSet<(int Step, int Balls)>();
            for (var at = 0; at < steps; at += step)
            {
                var input = Dice.Below(0, 2) == 0 ? $"key {keys[Dice.Below(0, keys.Length)]}" : $"click {Dice.Below(200, 1000)} {Dice.Below(150, 600)}";
                new InputScript([$"1 {input}"]).Play(1, host);
                host.Pause(Dice.Below(0, 50) == 0);
                host.RunSteps(step);
                seen.Add((GroundController.instance?.GameModelScript.action ?? 0, Sides.BattingClub.currentMatchBalls));
            }
            Assert.True(seen.Count > 2, $"The match stands at {string.Join(", ", seen)}.");
        }
    }

    /// <summary>Nobody is out before he has found his mouse again, and a free hit waits for him. His bowler has taken his hat off.</summary>
    [Fact]
    public void A_match_that_is_gone_on_with_is_counted_in()
    {
        QuickMatch.Enter();
        (CONTROLLER.skipToss, CONTROLLER.meFirstBatting) = (true, 1);
        using var host = new Host("", seed: 5, window: false, ("Ground", () => new GroundScene()));
        PlayUntil(host, () => GroundController.instance!.action == GroundAction.RunUp);
        CONTROLLER.isFreeHitBall = true;
        AutoSave.SaveNow();
        LeaveAndGoOn(host);

        PlayUntil(host, () => GroundController.instance!.GameModelScript.ResumeGameScript.Owner.On);
        Assert.Equal((0, GroundAction.ZoomToBowler, true), (Clock.Scale, GroundController.instance!.action, GroundController.instance!.lineFreeHit));
        PlayUntil(host, () => GroundController.instance!.action == GroundAction.RunUp);
        Assert.Equal(Headwear.None, Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!.LookOf("Fielders/Fielder10").Headwear);
    }

    /// <summary>Whoever left after each over met men who knew nothing of him, and won every match with nothing but lofts.</summary>
    [Fact]
    public void The_computer_does_not_forget_how_a_player_plays_when_he_leaves()
    {
        QuickMatch.Enter();
        (CONTROLLER.skipToss, CONTROLLER.meFirstBatting) = (true, 1);
        using var host = new Host("", seed: 5, window: false, ("Ground", () => new GroundScene()));
        PlayUntil(host, () => GroundController.instance!.ballStatus == "bowling");
        for (var ball = 0; ball < 10; ball++)
        {
            GroundController.instance!.GapAnswer.Note(300);
            GroundController.instance!.LoftAnswer.Note(isLofted: true);
            GroundController.instance!.BallMemory.Meet(8.3f, 0, 10);
        }
        var field = FieldOfNextBall();
        LeaveAndGoOn(host);

        Assert.Equal(field, FieldOfNextBall());
        Assert.Equal(1, GroundController.instance!.BallMemory.Meet(8.3f, 0, 10), .01f);

        Vector3[] FieldOfNextBall()
        {
            PlayUntil(host, () => GroundController.instance!.action == GroundAction.RunUp);
            return Array.ConvertAll(GroundController.instance!.fielderTransform[1..10], static man => man.Position);
        }
    }

    /// <summary>The umpire's signal takes it away, or a replay, and no next ball brings it back.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 0)]
    [InlineData(true, 1)]
    public void The_score_can_be_read_after_a_last_ball_that_was_signalled(bool isNoBall, int replays)
    {
        QuickMatch.Enter();
        (CONTROLLER.skipToss, CONTROLLER.meFirstBatting, CONTROLLER.ActionReplayToggle) = (true, 1, replays);
        using var host = new Host("", seed: 5, window: false, ("Ground", () => new GroundScene()));
        var (ground, match) = (GroundController.instance!, GroundController.instance!.GameModelScript);
        PlayUntil(host, () => ground.ballStatus == "bowling");
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase) = (1, 4);
        (ground.overStepBall, ground.currentBallNoOfRuns) = (isNoBall, 4);
        ground.BallEnd.EndWith(ground.BallEnd.EndBall());
        PlayUntil(host, () => ground.report is not null);

        host.RunSteps(80);
        Assert.True(match.ScoreBoardScript.Owner.Visible);
        // There is nothing left to pause.
        Assert.False(match.ScoreBoardScript.isPauseBtnActive());
        PlayUntil(host, () => match.action == MatchAction.Celebration);
        Assert.False(match.ScoreBoardScript.Owner.Visible);
    }

    /// <summary>
    /// The last ball is scored, but nothing is paid before the result shows: the next start leads there. The winners celebrate in the
    /// same way again.
    /// </summary>
    [Fact]
    public void A_match_that_is_closed_during_its_ceremony_comes_to_its_result_all_the_same()
    {
        var folder = Directory.CreateTempSubdirectory("tarvo").FullName;
        QuickMatch.Enter();
        (CONTROLLER.skipToss, CONTROLLER.ActionReplayToggle) = (true, 0);
        // As after another match.
        CONTROLLER.CelebrationId = 5;
        var left = Play(match => match.action == MatchAction.Celebration);
        Assert.NotEmpty(AutoSave.ReadFile());

        CONTROLLER.GameStartsFromSave = true;
        Assert.Equal(left, Play(match => match.GameOverScreenScript.Owner.On));
        Directory.Delete(folder, recursive: true);

        (int, int, int) Play(Func<MatchPlay, bool> reached)
        {
            // This seed brings no tie: a super over would wait for a tap.
            using var host = new Host(folder, seed: 4, window: false, ("Ground", () => new GroundScene()));
            new SceneObject("Player").Add(new SteadyPlayer());
            var match = GroundController.instance!.GameModelScript;
            for (var step = 0; step < 60_000 && !reached(match); step++)
            {
                host.RunSteps(1);
            }
            Assert.True(reached(match));
            return (Sides.UserClub.currentMatchScores, Sides.OpponentClub.currentMatchScores, CONTROLLER.CelebrationId);
        }
    }

    private static void LeaveAndGoOn(Host host)
    {
        GroundController.instance!.GameModelScript.GameQuitted();
        CONTROLLER.GameStartsFromSave = AutoSave.LoadGame();
        Assert.True(CONTROLLER.GameStartsFromSave);
        LoadGameData.LoadGroundScene();
        host.RunSteps(1);
    }

    private static void PlayUntil(Host host, Func<bool> reached)
    {
        for (var step = 0; step < 3000 && !reached(); step++)
        {
            Choosing.Answer(GroundController.instance!.GameModelScript);
            host.RunSteps(1);
        }
        Assert.True(reached());
    }

    /// <summary>Whoever leaves a match is led back into it, or into another one.</summary>
    private sealed class Door : Scene
    {
        public override void Build() => new SceneObject("Door", Root).Add(new Opener());

        private sealed class Opener : Component
        {
            protected override void Begin()
            {
                QuickMatch.Enter();
                CONTROLLER.GameStartsFromSave = Dice.Below(0, 2) == 0 && AutoSave.LoadGame();
                if (!CONTROLLER.GameStartsFromSave)
                {
                    AutoSave.DeleteFile();
                }
                LoadGameData.LoadGroundScene();
            }
        }
    }
}
