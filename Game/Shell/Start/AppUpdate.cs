namespace Game;

/// <summary>What the service last told about newer versions.</summary>
public static class AppUpdate
{
    /// <summary>The player has to update before he goes on.</summary>
    public static bool ForceUpdate;
    public static string forceUpdateContent = "A new version of the game is there. Please update to go on.";
    public static int LatestVersion = CONTROLLER.CURRENT_VERSION;

    /// <summary>What was forced for a version that is here by now no longer counts.</summary>
    public static void Load()
    {
        ForceUpdate = Preferences.Get("AU_ForceUpdate", 0) == 1;
        forceUpdateContent = Preferences.Get("AU_ForceupdateContent", forceUpdateContent);
        LatestVersion = Preferences.Get("AU_LatestVersion", CONTROLLER.CURRENT_VERSION);
        if (LatestVersion <= CONTROLLER.CURRENT_VERSION)
        {
            ForceUpdate = false;
            Preferences.Set("AU_ForceUpdate", 0);
        }
    }
}
