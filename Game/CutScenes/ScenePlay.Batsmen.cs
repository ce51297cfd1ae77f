namespace Game;

/// <summary>A dismissed batsman walks off, and the next one comes in.</summary>
public abstract partial class ScenePlay
{
    /// <summary>Metres a second that a walk covers at its own speed.</summary>
    private const float WalkingPace = 1.44f;

    private static readonly string[] exits = ["BatsmanNewExit01", "BatsmanNewExit_02"];

    private ExitShot exit = ExitShot.Of(1);
    private ExitShot.Cut? cut;
    private EntryShot entry = EntryShot.Of(1);

    /// <summary>Ends in <see cref="Intro.batsmanExitStopped"/>.</summary>
    public void BatsmanExit()
    {
        BatExitCamCase = 1 + ChooseWay(ExitShot.Count);
        (exit, cut, action) = (ExitShot.Of(BatExitCamCase), null, SceneAction.BatsmanExit);
        StartSceneClock();
        if (Ground is not { } ground)
        {
            return;
        }
        MatchPlay.SetShadowDistance(30);
        ground.initBatsmanExit();
        PlayGroupCelebration();
        ground.strikerScript.resetBatsmanAction();
        ground.strikerScript.resetLayerVal();
        ground.strikerScript.setMirror(false);
        Walk(ground, exits[ChooseWay(exits.Length)], exit.Place, exit.Yaw, ExitShot.Pace);
        TakeOver(ground);
        WalkOff();
    }

    /// <summary>The last picture stays behind the page on which the next batsman is chosen.</summary>
    public void StopWalkingOff()
    {
        action = SceneAction.HandedBack;
        Ground?.strikerScript.crossFadeAnimation("Idle5");
    }

    /// <summary>Ends in <see cref="Intro.batsmanEntryStopped"/>.</summary>
    public void BatsmanEntry()
    {
        BatEntryCamCase = 1 + ChooseWay(EntryShot.Count);
        (entry, action) = (EntryShot.Of(BatEntryCamCase), SceneAction.BatsmanEntry);
        StartSceneClock();
        if (Ground is not { } ground)
        {
            return;
        }
        Clock.Scale = 1;
        GameModelScript.ABDScript?.blackBoardOnOff(false);
        ground.SetDefaultDigitalDisplayContent(true);
        ground.ResetGroundElements();
        ground.showAllPlayers(true);
        ActivateFieldersForCutScene();
        Walk(ground, entry.Clip, EntryShot.Place, EntryShot.Yaw, entry.Pace);
        TakeOver(ground);
        (CutSceneCamera!.Owner.Position, CutSceneCamera.FieldOfView) = (entry.Camera, entry.View);
        WalkIn();
    }

    /// <summary>Both batsmen are back at their creases.</summary>
    public void ResetBatsmenPosition()
    {
        if (Ground is { } ground)
        {
            (ground.batsmanTransform.Position, ground.batsmanTransform.Angles) = (new Vector3(1.31f, 0, 8.913f), new Vector3(0, 236.1f, 0));
            ground.strikerScript._playAnimation("Idle5");
            ground.runnerTransform.Position = new Vector3(2.2f, 0, -8.7f);
        }
    }

    private static void Walk(GroundPlay ground, string clip, Vector3 place, float yaw, float pace)
    {
        (ground.batsmanTransform.Position, ground.batsmanTransform.Angles) = (place, new Vector3(0, yaw, 0));
        ground.strikerScript._playAnimation(clip);
        ground.strikerScript.setAnimationSpeed(pace / WalkingPace);
    }

    private void TakeOver(GroundPlay ground)
    {
        GameModelScript.cutScenePreview();
        ground.turnOffAllCameraForCutScenes();
        (CutSceneCamera!.Enabled, CutSceneCamera.Near, CONTROLLER.CanBlinkEye) = (true, .3f, true);
    }

    private void WalkOff()
    {
        if (Ground is { } ground && CutSceneCamera?.Owner is { } eye)
        {
            var batsman = ground.batsmanTransform;
            batsman.Position += GroundPlan.Direction(90 - exit.Yaw) * ExitShot.Pace * Clock.Delta;
            var next = exit.At((Clock.Now - SceneTime) / diffDivided);
            if (next != cut)
            {
                (cut, CutSceneCamera.FieldOfView) = (next, next.View);
                (eye.Position, eye.Angles) = cut.Place is { } place ? (place, cut.Angles) : (eye.Position, eye.Angles);
                GameModelScript.BatsmanInfoScript.Owner.On = !cut.ShowsFielders;
            }
            eye.Position += cut.Way * Clock.Delta;
            if (cut.LooksAt is { } point)
            {
                eye.LookAt(batsman.Position + point);
            }
        }
        if (IsOver(exit.Length))
        {
            GameModelScript.IntroScript.batsmanExitStopped();
        }
    }

    private void WalkIn()
    {
        if (Ground is { } ground && CutSceneCamera?.Owner is { } eye)
        {
            ground.batsmanTransform.Position -= new Vector3(entry.Pace * Clock.Delta, 0, 0);
            eye.Position += entry.Way * Clock.Delta;
            eye.LookAt(ground.batsmanTransform.Position + entry.LooksAt);
        }
        if (IsOver(EntryShot.Length))
        {
            action = SceneAction.HandedBack;
            GameModelScript.IntroScript.batsmanEntryStopped();
        }
    }
}
