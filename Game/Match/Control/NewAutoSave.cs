namespace Game;

/// <summary>Saves the match when its scene is left or the window is minimised.</summary>
public sealed class NewAutoSave : Component
{
    protected override void Hidden()
    {
        if (CONTROLLER.canAutoSave)
        {
            CONTROLLER.TriggerSaveAchievementAction();
            Save();
        }
    }

    protected override void AppPaused(bool paused)
    {
        if (!paused)
        {
            return;
        }
        GroundPlay.Live?.ScoreDecidedBall();
        CONTROLLER.TriggerSaveAchievementAction();
        if (CONTROLLER.canAutoSave)
        {
            Save();
        }
    }

    private static void Save()
    {
        // Nothing here registers one: a level keeps at once what a ball has decided.
        CONTROLLER.TriggerSuperOverSaveDataAction();
        AutoSave.NewSaveInGameMatch();
        Preferences.Flush();
    }
}
