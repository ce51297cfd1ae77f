/*
 * Describes the switches of the settings and turns them on and off. Each one holds a way to an int
 * in CONTROLLER and no copy of it, so IsOn and Set work on the value itself. Set writes that value
 * before it calls Act, and SetTutorialStatuts depends on this order because it reads the toggle
 * again.
 */
namespace Game;

/// <summary>One switch of the settings. Its name is fixed; what it switches counts at once.</summary>
public sealed record SettingSwitch(string Name, string Title, string Text, SettingSwitch.Place Field, Action<bool>? Act = null)
{
    /// <summary>
    /// Returns a reference, so one lambda serves for reading and for writing; a Func&lt;int&gt;
    /// could only read.
    /// </summary>
    public delegate ref int Place();

    public static readonly SettingSwitch[] Audio =
    [
        new("BGMusic", "Music", "Menus, and softly in matches", () => ref CONTROLLER.bgMusicValue, PlayMusic),
        new("SoundFx", "Sound effects", "Bat, ball, stumps and players", () => ref CONTROLLER.soundFXValue),
        new("Crowd", "Crowd", "Cheers, chants and gasps", () => ref CONTROLLER.crowdSoundValue),
        new("Commentary", "Commentary", "Calls every ball", () => ref CONTROLLER.commentaryValue),
    ];

    public static readonly SettingSwitch[] Video =
    [
        new("Infogrsphics", "Infographics", "Charts between overs", () => ref CONTROLLER.InfographicToggle),
        new("WagonWheel", "Wagon wheel", "Where your runs came from", () => ref CONTROLLER.WagonWheelToggle),
        new("Tutorials", "Tutorials", "Hints while you play", () => ref CONTROLLER.TutorialToggle, _ => SetTutorialStatuts()),
        new("BallStimulation", "Ball simulation", "Your overs, ball by ball", () => ref CONTROLLER.BallSimulationToggle),
        new("ActionReplay", "Action replays", "After big moments", () => ref CONTROLLER.ActionReplayToggle),
        new("BattingTimingMeter", "Timing meter", "Shown while you bat", () => ref CONTROLLER.BattingMeterToggle),
    ];

    /// <summary>
    /// Just 1 counts as on; any other number reads as off.
    /// </summary>
    public bool IsOn => Field() == 1;

    public void Set(bool isOn)
    {
        Field() = isOn ? 1 : 0;
        Act?.Invoke(isOn);
    }

    /// <summary>Hints that were seen are shown again, or none is shown any more.</summary>
    private static void SetTutorialStatuts()
    {
        var isOn = CONTROLLER.TutorialToggle == 1;
        CONTROLLER.classicControllerTutorialStatus = CONTROLLER.bowlingTutorialStatus = isOn ? 0 : 1;
        AnalyticsController.Instance.logEvent(isOn ? "Tutorial_ON" : "Tutorial_OFF");
        // Saved at once, since GetTutorialParameters reads the noted states back whenever the menu
        // is entered and would undo the change.
        SavePlayerPrefs.SetTutorialParameters();
    }

    private static void PlayMusic(bool isOn)
    {
        // Elsewhere the value changes but the menu music is left alone; GetSettingsList sets it by
        // bgMusicValue when the menu is next entered.
        if (LoadingScreen.activeSceneName == CONTROLLER.SCENENAME_MAINMENU)
        {
            CONTROLLER.sndController?.ToggleMainMenuBGM(isOn);
        }
    }
}
