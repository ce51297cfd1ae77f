namespace Game;

/// <summary>What the service last told about newer versions.</summary>
public static class AppUpdate
{
    /// <summary>The player has to update before he goes on, or before he plays against others.</summary>
    public static bool ForceUpdate, CanUserPlayMultiplayer = true;
    public static string forceUpdateContent = "A new version of the game is out. Please update to continue.";
    public static string MultiplayerUpdateContent = "You need to update to the latest version to continue in multiplayer";
    public static int LatestVersion = CONTROLLER.CURRENT_VERSION;

    /// <summary>What was forced for a version that is here by now no longer counts.</summary>
    public static void Load()
    {
        Read(
            Preferences.Get("AU_LatestVersion", CONTROLLER.CURRENT_VERSION),
            Preferences.Get("AU_CanUserPlay", 1) == 1, Preferences.Get("AU_Content", MultiplayerUpdateContent),
            Preferences.Get("AU_ForceUpdate", 0) == 1, Preferences.Get("AU_ForceupdateContent", forceUpdateContent));
        Save();
    }

    public static void Read(int version, bool canPlay, string content, bool isForced, string forcedContent)
    {
        var isNewer = version > CONTROLLER.CURRENT_VERSION;
        (LatestVersion, ForceUpdate, CanUserPlayMultiplayer) = (version, isNewer && isForced, !isNewer || canPlay);
        (MultiplayerUpdateContent, forceUpdateContent) = isNewer ? (content, forcedContent) : (MultiplayerUpdateContent, forceUpdateContent);
    }

    public static void Save()
    {
        Preferences.Set("AU_LatestVersion", LatestVersion);
        Preferences.Set("AU_CanUserPlay", CanUserPlayMultiplayer ? 1 : 0);
        Preferences.Set("AU_Content", MultiplayerUpdateContent);
        Preferences.Set("AU_ForceUpdate", ForceUpdate ? 1 : 0);
        Preferences.Set("AU_ForceupdateContent", forceUpdateContent);
    }
}
