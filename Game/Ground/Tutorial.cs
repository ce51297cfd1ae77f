namespace Game;

/// <summary>Whether the player is told how to play, and the switch with which he ends it.</summary>
public sealed class Tutorial(MatchPlay match)
{
    /// <summary>1 when done. The player learns to bat with the classic controls and to bowl.</summary>
    private static ref int TutorialOfNow =>
        ref Sides.UserBats ? ref CONTROLLER.classicControllerTutorialStatus : ref CONTROLLER.bowlingTutorialStatus;

    private static bool AllTutorialsDone =>
        (CONTROLLER.classicControllerTutorialStatus, CONTROLLER.proControllerTutorialStatus, CONTROLLER.bowlingTutorialStatus) is (1, 1, 1);

    /// <summary>1 where hints show, 0 where the player has ended them, -1 where there are none.</summary>
    public int ShowTutorial()
    {
        if (CONTROLLER.isHighlightsPlaying || !match.Rules.HasHints)
        {
            return -1;
        }
        if (AllTutorialsDone)
        {
            return CONTROLLER.TutorialToggle;
        }
        if (Sides.UserBats && CONTROLLER.controllerType != 0)
        {
            return -1;
        }
        // The switch is on again once there are hints for the other half of the game.
        if (TutorialOfNow == 1)
        {
            return 0;
        }
        return CONTROLLER.TutorialToggle = 1;
    }

    public void ProcessTutorialToggle()
    {
        if (ShowTutorial() == 1)
        {
            match.classicControllerTutorialScript.ShowMe();
        }
        else
        {
            HideTutorialToggle();
        }
    }

    /// <summary>A ball that a hint was holding is bowled anew: to switch hints off must not cost the player a stroke.</summary>
    public void HideTutorialToggle()
    {
        var wasBallHeld = match.classicControllerTutorialScript.IsBallHeld;
        match.classicControllerTutorialScript.HideMe();
        if (wasBallHeld)
        {
            match.afterCutScene();
        }
    }

    /// <summary>The player has switched the hints: off is remembered, for batting or bowling alone until both are learnt.</summary>
    public void TutorialToggleChanged(bool value)
    {
        if (value)
        {
            return;
        }
        if (!AllTutorialsDone)
        {
            TutorialOfNow = 1;
            SavePlayerPrefs.SetTutorialParameters();
        }
        CONTROLLER.TutorialToggle = 0;
        if (!CONTROLLER.changeSettingsInGame)
        {
            (CONTROLLER.tempControlSettings, CONTROLLER.tempCameraSettings) = (CONTROLLER.controllerType, CONTROLLER.cameraType);
        }
        SavePlayerPrefs.SetSettingsList();
        HideTutorialToggle();
        Toast.Show("The settings can bring the hints back.");
        AnalyticsController.Instance.logEvent("Tutorial_OFF");
    }
}
