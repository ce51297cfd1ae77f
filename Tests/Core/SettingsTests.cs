/*
 * Checks how the settings travel between CONTROLLER's static state and the bar-separated text in
 * the preferences. SavePlayerPrefs writes the text; entering a scene builds a Room whose
 * LoadPlayerPrefs reads it again. Tests therefore set the state or the text first, call Enter, and
 * then look at the state. Tutorials and played overs are checked by calling LoadPlayerPrefs
 * directly.
 */
namespace Tests;

/// <summary>The player's settings, as they are kept and read again in the menu.</summary>
public sealed class SettingsTests : IDisposable
{
    /// <summary>
    /// There are 24 values, each followed by a bar. The second is the graphics level and the third
    /// the level found for the device; -1 stands for none yet.
    /// </summary>
    private const string Defaults24 = "2|-1|-1|1|1|1|1|0.701|0.701|0.701|1|1|1|1|1|1|1|0|0|0|0|0|0|0|";

    private readonly CommaCountry country = new();
    private readonly Host host;

    /// <summary>
    /// The field initialiser of country runs before this body, so the host starts under that
    /// culture. Dispose goes the other way round.
    /// </summary>
    public SettingsTests() => host = new Host("", seed: 1, window: false, ("MainMenu", () => new Room()), ("Ground", () => new Room()));

    public void Dispose()
    {
        host.Dispose();
        country.Dispose();
    }

    [Fact]
    public void Settings_are_written_alike_in_every_country_and_come_back()
    {
        SavePlayerPrefs.SetSettingsList();
        // Both open graphics levels are written as 2.
        Assert.Equal(Defaults24.Replace("2|-1|-1|", "2|2|2|"), Preferences.Get("Settings", ""));

        (CONTROLLER.soundFXSliderValue, CONTROLLER.cameraType, CONTROLLER.sndController!.ActiveCommentaryLanguage) = (.25f, 1, CommentaryLanguage.Hindi);
        SavePlayerPrefs.SetSettingsList();
        (CONTROLLER.soundFXSliderValue, CONTROLLER.cameraType, CONTROLLER.sndController.ActiveCommentaryLanguage) = (0, 0, CommentaryLanguage.English);
        // The state has just been set to other values, so what is found below has to come from the
        // preferences.
        Enter("MainMenu");

        Assert.Equal((.25f, 1, 1), (CONTROLLER.soundFXSliderValue, CONTROLLER.cameraType, CONTROLLER.tempCameraSettings));
        // The controller is fetched anew, since entering the scene has put another one in its
        // place.
        Assert.Equal(CommentaryLanguage.Hindi, CONTROLLER.sndController!.ActiveCommentaryLanguage);
    }

    [Fact]
    public void A_value_changed_by_hand_keeps_its_default_and_spares_the_others()
    {
        // Three of the six new values are bad: 1.5 is out of range, loud is no number and 7 is no
        // switch position. Each costs one line in the log, while the 0 beside them is taken over.
        Preferences.Set("Settings", Defaults24.Replace("|0.701|0.701|0.701|1|1|1|", "|0.701|1.5|loud|1|0|7|"));

        Enter("MainMenu");

        Assert.Equal((.701f, .701f), (CONTROLLER.soundFXSliderValue, CONTROLLER.crowdSoundSliderValue));
        Assert.Equal((0, 1), (CONTROLLER.ActionReplayToggle, CONTROLLER.BallSimulationToggle));
        Assert.Equal(3, Log.Lines.Count(line => line.Contains("damaged")));
    }

    /// <summary>Versions that had three levels of graphics have noted 2 as the highest.</summary>
    [Theory]
    [InlineData("2|2|2|", 2)]
    [InlineData("2|0|2|", 0)]
    [InlineData("2|3|2|", 3)]
    public void A_chosen_level_of_graphics_stays(string stored, int level)
    {
        Preferences.Set("Settings", Defaults24.Replace("2|-1|-1|", stored));

        Enter("MainMenu");

        Assert.Equal((level, 2), (CONTROLLER.graphicsSetting, CONTROLLER.deviceSpecificGraphicSetting));
    }

    /// <summary>It was too slow for what was noted as the player last changed a setting: the next match would jerk again.</summary>
    [Fact]
    public void A_level_that_a_match_has_found_is_not_forgotten_in_the_menu()
    {
        SavePlayerPrefs.SetSettingsList();
        Enter("Ground");
        // The saved text still says 2 for both levels. The menu must not bring that back over what
        // the match has found.
        CONTROLLER.graphicsSetting = CONTROLLER.deviceSpecificGraphicSetting = 0;

        Enter("MainMenu");

        Assert.Equal((0, 0), (CONTROLLER.graphicsSetting, CONTROLLER.deviceSpecificGraphicSetting));
    }

    [Fact]
    public void A_match_saves_the_players_own_controls_and_not_those_that_its_mode_prescribes()
    {
        Enter("Ground");
        (CONTROLLER.controllerType, CONTROLLER.tempControlSettings) = (0, 1);

        // The mode has set controllerType to 0, while tempControlSettings keeps the player's own
        // 1. The latter is what has to be saved.
        SavePlayerPrefs.SetSettingsList();
        Enter("MainMenu");

        Assert.Equal(1, CONTROLLER.controllerType);
    }

    [Theory]
    [InlineData("", 1, 0, 0)]
    [InlineData("", 0, 0, 1)]
    [InlineData("1|0|", 1, 1, 0)]
    public void Tutorials_that_are_on_begin_anew_where_nothing_is_noted(string stored, int isOn, int batting, int bowling)
    {
        (CONTROLLER.TutorialToggle, CONTROLLER.classicControllerTutorialStatus, CONTROLLER.bowlingTutorialStatus) = (isOn, 0, 1);
        if (stored.Length > 0)
        {
            Preferences.Set("Tutorial", stored);
        }

        // With nothing stored, a tutorial switched on sets both states to 0, and one switched off
        // leaves 0 and 1 as they were. A stored text decides by itself: "1|0|" gives 1 and 0.
        LoadPlayerPrefs.instance!.GetTutorialParameters();

        Assert.Equal((batting, bowling), (CONTROLLER.classicControllerTutorialStatus, CONTROLLER.bowlingTutorialStatus));
    }

    [Fact]
    public void A_ground_belongs_to_the_player_after_enough_overs()
    {
        CONTROLLER.totalUserData.userData.Overs = "0-2990-0-0-0-0-0-0";

        // 2990 and 9 make 2999, one short of the 3000 at which the ground is won; the next over
        // reaches it.
        LoadPlayerPrefs.instance!.IncreaseOversPlayed(9);
        Assert.Equal("0-0-0-0-0-0-0-0", CONTROLLER.totalUserData.userData.Stadiums);
        LoadPlayerPrefs.instance.IncreaseOversPlayed(1);

        Assert.Equal(("0-3000-0-0-0-0-0-0", "0-1-0-0-0-0-0-0"), (CONTROLLER.totalUserData.userData.Overs, CONTROLLER.totalUserData.userData.Stadiums));
        (CONTROLLER.myTeamIndex, CONTROLLER.selectedGround) = (1, "");
        CONTROLLER.SetRandomStadium();
        // The selection was emptied before the call, so this is the choice of SetRandomStadium.
        Assert.Equal("1", CONTROLLER.selectedGround);
    }

    private void Enter(string scene)
    {
        Scene.Load(scene);
        // Loading alone is not enough: the steps let the new scene be built and its components
        // read the preferences.
        host.RunSteps(5);
    }

    /// <summary>
    /// Serves as menu and as ground alike, so a difference between the two can come only from the
    /// scene's name.
    /// </summary>
    private sealed class Room : Scene
    {
        public override void Build()
        {
            new SceneObject("Settings", Root).Add(new LoadPlayerPrefs());
            new SceneObject("Graphics", Root).Add(new GraphicsController());
            CONTROLLER.sndController = new SceneObject("Sound", Root).Add(new SoundController());
        }
    }
}
