namespace Tests;

/// <summary>Plays by what he sees of the ball alone, never by chance or by the clock.</summary>
internal sealed class SteadyPlayer : Component
{
    private int strokes, waited;

    /// <summary>He neither hits nor runs.</summary>
    public bool OnlyBowls { get; init; }

    /// <summary>He has been told how to play.</summary>
    protected override void Begin() =>
        (CONTROLLER.classicControllerTutorialStatus, CONTROLLER.bowlingTutorialStatus, CONTROLLER.TutorialToggle) = (1, 1, 0);

    protected override void Step()
    {
        var ground = Scene.Current.Find("GroundController")!.Get<GroundPlay>()!;
        var match = ground.GameModelScript;
        Choosing.Answer(match);
        (CONTROLLER.BowlingSpeed, CONTROLLER.BowlingSwing, CONTROLLER.BowlingAngle) = (5, 1, 4);
        if (!OnlyBowls && ground.PlayerBatting.userAction == UserAction.Striking && ground.ballTransform.Position.Z > 1)
        {
            strokes++;
            ground.Batting.ShotSelected(strokes % 3 == 0, strokes % 10 + 1, strokes * 36 % 360);
        }
        if (!OnlyBowls && ground.Running.canTakeRun && ground.ballTransform.Position.Length() > 30)
        {
            ground.Running.InitRun(true);
        }
        var bowls = Scene.Current.Find("BowlingControls")?.Get<BowlingControls>() is { action: < 2 };
        waited = bowls ? waited + 1 : 0;
        if (waited % 40 == 39)
        {
            Scene.Current.Find("BowlingControls")!.Get<BowlingControls>()!.SelectSpeedAndAngle();
        }
    }
}
