namespace Tests;

public sealed class SoundlessTests : IDisposable
{
    public void Dispose() => CONTROLLER.sndController = null;

    /// <summary>Remarks, clips and scenes draw for themselves and take their own time: no ball goes another way for it.</summary>
    [Fact]
    public void A_match_with_sound_has_the_same_balls_as_one_without()
    {
        var silent = SoakMatch.Play(seed: 3, overs: 1, replays: false, new SteadyPlayer());
        var loud = SoakMatch.Play(seed: 3, overs: 1, replays: false, new SteadyPlayer { Hears = true });

        Assert.Null(silent.Fault);
        Assert.Equal(silent.Balls, loud.Balls);
    }

    /// <summary>Plays by what he sees of the ball alone, never by chance or by the clock.</summary>
    private sealed class SteadyPlayer : Component
    {
        private int strokes, waited;

        public bool Hears { get; init; }

        protected override void Step()
        {
            var ground = GroundController.instance!;
            var match = (GameModel)ground.GameModelScript;
            Choosing.Answer(match);
            (CONTROLLER.BowlingSpeed, CONTROLLER.BowlingSwing, CONTROLLER.BowlingAngle) = (5, 1, 4);
            if (match.userAction == UserAction.Striking && ground.ballTransform.Position.Z > 1)
            {
                strokes++;
                match.ShotSelected(strokes % 3 == 0, strokes % 10 + 1, strokes * 36 % 360);
            }
            if (ground.canTakeRun && ground.ballTransform.Position.Length() > 30)
            {
                ground.InitRun(true);
            }
            var bowls = Scene.Current.Find("BowlingControls")?.Get<BowlingControls>() is { action: < 2 };
            waited = bowls ? waited + 1 : 0;
            if (waited % 40 == 39)
            {
                Scene.Current.Find("BowlingControls")!.Get<BowlingControls>()!.SelectSpeedAndAngle();
            }
            if (Hears)
            {
                CONTROLLER.sndController ??= new SceneObject("Sound").Add(new SoundController());
                CONTROLLER.sndController.timeDiff = Dice.ForShow.Real(2, 6);
            }
        }
    }
}
