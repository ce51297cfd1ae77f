namespace Game;

/// <summary>Writes the player's settings to the preferences.</summary>
public static class SavePlayerPrefs
{
    public static void SetSettingsList() => Preferences.Set("Settings", SettingTexts.Write(SettingTexts.Settings));

    public static void SetTutorialParameters() => Preferences.Set("Tutorial", SettingTexts.Write(SettingTexts.Tutorial));
}
