namespace Game;

/// <summary>Small services that many parts of the game share.</summary>
public static partial class CONTROLLER
{
    /// <summary>One match saves at a time: the latest.</summary>
    public static void AddSuperOverSaveDataAction(Action save) => superOverSaveDataAction = save;

    public static void TriggerSuperOverSaveDataAction() => superOverSaveDataAction?.Invoke();

    public static void TriggerSaveAchievementAction()
    {
        if (gameMode is not (GameMode.SuperOver or GameMode.BattingMultiplayer))
        {
            saveAchievementAction?.Invoke();
        }
    }
}
