using SkiaSharp;

namespace Game;

/// <summary>Reads the player's settings whenever the menu is entered, and counts the overs on each ground.</summary>
public sealed partial class LoadPlayerPrefs : SingletonScript<LoadPlayerPrefs>
{
    private string scene = "";

    /// <summary>True in a match against the computer or in the room contest.</summary>
    internal static bool IsOnGround => CONTROLLER.IsGround(instance?.scene);

    public void GetSettingsList()
    {
        if (Preferences.Has("Settings"))
        {
            var shown = CONTROLLER.deviceSpecificGraphicSetting;
            SettingTexts.Read(Preferences.Get("Settings", ""), SettingTexts.Settings);
            GraphicsController.GoOnWith(shown);
        }
        CONTROLLER.sndController?.ToggleMainMenuBGM(CONTROLLER.bgMusicValue != 0);
        if (CONTROLLER.deviceSpecificGraphicSetting != -1 && Preferences.Has("QS_V26"))
        {
            CONTROLLER.graphicsController?.SetAppropriateGraphics();
        }
        else
        {
            CONTROLLER.graphicsController?.AnalyseHardwareSpecs();
            Preferences.Set("QS_V26", "1");
        }
    }

    /// <summary>Where nothing is noted, tutorials that are switched on begin anew.</summary>
    public void GetTutorialParameters()
    {
        if (Preferences.Has("Tutorial"))
        {
            SettingTexts.Read(Preferences.Get("Tutorial", ""), SettingTexts.Tutorial);
        }
        else if (CONTROLLER.TutorialToggle == 1)
        {
            (CONTROLLER.classicControllerTutorialStatus, CONTROLLER.bowlingTutorialStatus) = (0, 0);
        }
    }

    /// <summary>The player's own kit: shirt, pattern, kind of pattern, accessories, skin and name, joined by "$".</summary>
    public void loadSavedCustomColors()
    {
        var isReplay = CONTROLLER.isFromYourHighlights;
        CONTROLLER.isCustomColor = isReplay ? CONTROLLER.isCustomColor : Preferences.Has("iscustomcolor");
        var parts = (isReplay ? CONTROLLER.highlightsCustomColor : Preferences.Get("customcolors", "")).Split('$');
        if (!CONTROLLER.isCustomColor && isReplay || parts.Length < 5)
        {
            return;
        }
        CONTROLLER.jerseryCode = Colour(parts[0]);
        CONTROLLER.patternCode = Colour(parts[1]);
        CONTROLLER.patternTypeCode = PlainNumber.ReadInt(parts[2]) ?? 0;
        CONTROLLER.accessoriesCode = Colour(parts[3]);
        CONTROLLER.skinCode = Colour(parts[4]);
        CONTROLLER.teamNameCode = parts.Length > 5 ? Colour(parts[5]) : CONTROLLER.patternCode;
    }

    /// <summary>Adds overs to those played at the opponent's ground, which belongs to the player after enough of them.</summary>
    public void IncreaseOversPlayed(int count)
    {
        var (record, ground) = (CONTROLLER.totalUserData.userData, CONTROLLER.opponentTeamIndex);
        CONTROLLER.GetStadiumData();
        var played = CONTROLLER.oversPlayed[ground] += count;
        record.Overs = string.Join('-', CONTROLLER.oversPlayed.Select(PlainNumber.Write));
        if (played >= CONTROLLER.oversUnlockCount)
        {
            OwnStadium(ground);
        }
        UserDataSynchronizer.instance?.SaveUserData();
    }

    public void OwnStadium(int ground)
    {
        CONTROLLER.GetStadiumData();
        if (!CONTROLLER.stadiumsOwned[ground])
        {
            CONTROLLER.stadiumsOwned[ground] = true;
            CONTROLLER.totalUserData.userData.Stadiums = string.Join('-', CONTROLLER.stadiumsOwned.Select(isOwned => isOwned ? 1 : 0));
            UserDataSynchronizer.instance?.SaveUserData();
        }
    }

    protected override void SceneLoaded(string name, int index)
    {
        scene = name;
        if (name == CONTROLLER.SCENENAME_MAINMENU)
        {
            GetSettingsList();
            GetTutorialParameters();
            loadSavedCustomColors();
        }
    }

    private static SKColor Colour(string text) => JSONReader.ReadColour(text) ?? default;
}
