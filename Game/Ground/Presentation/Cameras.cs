namespace Game;

/// <summary>Which of the ground's cameras are on.</summary>
public sealed class Cameras(GroundPlay play)
{
    /// <summary>Seconds for which the waiting bowler is looked at.</summary>
    private const float HoldSeconds = .2f;

    /// <summary>When the hold before the run-up began; -1 outside it.</summary>
    private float zoomCameraToBowlerStartTime = -1;

    private Camera? lastView;

    /// <summary>The view of the delivery has been left: the camera goes with the ball.</summary>
    public bool mainCameraOnTopDownView => play.Director.Shot != LiveShot.Pitch;

    /// <summary>Sets up the view in which a ball begins.</summary>
    public void ShowPitch()
    {
        if (CONTROLLER.changeSettingsInGame)
        {
            // Chosen during a pause.
            (CONTROLLER.cameraType, CONTROLLER.controllerType) = (CONTROLLER.tempCameraSettings, CONTROLLER.tempControlSettings);
            CONTROLLER.changeSettingsInGame = false;
        }
        LiveViewOnly(true);
        play.umpireCamera.FieldOfView = 61;
        zoomCameraToBowlerStartTime = Clock.Now;
        play.Director.ShowThePitch();
    }

    /// <summary>A short hold on the waiting bowler, then his delivery is chosen. On a slow machine the ball waits until everybody is dressed.</summary>
    public void ZoomCameraToBowler()
    {
        if (!play.GameModelScript.LoadCharacterAssetScript.IsDressed)
        {
            return;
        }
        if (play.IsBattingView)
        {
            play.Bowling.ZoomCameraToBowlerOnComplete();
        }
        else if (zoomCameraToBowlerStartTime != -1 && Clock.Now > zoomCameraToBowlerStartTime + HoldSeconds)
        {
            zoomCameraToBowlerStartTime = -1;
            play.Bowling.ZoomCameraToBowlerOnComplete();
        }
    }

    /// <summary>The picture of a ball in play, while no umpire is filmed. From behind the bat one first sees the stumps fall.</summary>
    public void stillCameraLogic()
    {
        if (play.Umpiring.isUmpireInAction || (play.IsBattingView && play.ballStatus == BallStatus.Bowled && !play.Keeping.HasSettledBall))
        {
            return;
        }
        if (mainCameraOnTopDownView)
        {
            LookForMainCameraTopDownView();
        }
        else
        {
            play.Director.HoldTheDelivery();
        }
    }

    private void LookForMainCameraTopDownView() => play.Director.FollowTheBall();

    /// <summary>Between two scenes the last view stays on.</summary>
    public void HoldLastView()
    {
        lastView = Camera.Current ?? lastView ?? play.mainCamera;
        lastView.Enabled = true;
    }

    public void LiveViewOnly(bool main)
    {
        play.Cutaways.Leave();
        play.GameModelScript.ShowControls(true);
        play.umpireCamera.Enabled = play.replayCamera.Enabled = play.ultraMotionCamera.Enabled = play.introCamera.Enabled = false;
        (play.mainCamera.Enabled, play.mainCamera.Inset, play.mainCamera.Without) = (main, null, []);
        play.Formations.ShowUmpires(true);
        if (!main)
        {
            play.Keeping.AlphaBlendWicketKeeper(false);
        }
        // At a cut nobody sees them put on a hat, or take it off.
        play.Dressing.makeUmpireBucketVisible(play.AreHatsWorn);
    }

    /// <summary>Cut-scenes, reviews and the introduction bring cameras of their own.</summary>
    public void turnOffAllCameraForCutScenes()
    {
        LiveViewOnly(false);
        play.cutSceneCamera.Enabled = false;
    }

    /// <summary>Somebody is looked at from near: the ball is not seen any more.</summary>
    public void LookAway(bool isWicket)
    {
        if (isWicket)
        {
            play.GameModelScript.HideAll();
        }
        play.GameModelScript.ShowControls(false);
        (play.mainCamera.Enabled, play.mainCamera.Inset, play.umpireCamera.Enabled, play.ultraMotionCamera.Enabled) = (false, null, false, true);
        play.Keeping.AlphaBlendWicketKeeper(false);
        play.seenBall.Forget();
    }

    public void LookBack()
    {
        (play.mainCamera.Enabled, play.ultraMotionCamera.Enabled) = (true, false);
        play.GameModelScript.ShowControls(true);
        play.seenBall.Forget();
    }

    /// <summary>Only the main camera stays on, for the chart of all overs.</summary>
    public void hideAllCamera()
    {
        LiveViewOnly(true);
        play.Formations.positionTheBatsmen();
        // At once, or the batsmen would hop there in the view of the last ball.
        positionMainCameraForBarChart();
    }

    public void positionMainCameraForBarChart()
    {
        play.mainCamera.Enabled = true;
        play.mainCamera.FieldOfView = 46;
        play.mainCamera.Owner.Position = new Vector3(0, 30, -78);
        play.mainCamera.Owner.LookAt(new Vector3(0, 3, 6));
    }
}
