/*
 * Tests that switches, quality, camera and controls act at once, outlast the page, and can be
 * reached by mouse and keys. The state lies in static fields of CONTROLLER, which the tests set
 * before they press anything. Loading the MainMenu scene again serves as the proof that a value
 * was kept, since it brings back what was stored. Other tests go on into a match, where the same
 * page opens above a pause.
 */
namespace Tests;

public sealed class SettingsPageTests
{
    [Fact]
    public void All_switches_act_and_are_kept_at_once()
    {
        using var menu = new MenuWalk();
        SettingSwitch[] rows = [.. SettingSwitch.Audio, .. SettingSwitch.Video];
        // All begin switched on, so one press must switch each off, and a switch that does nothing
        // is still on afterwards.
        Array.ForEach(rows, row => row.Set(true));
        menu.Press("Settings");
        menu.Press([.. rows.Select(row => row.Name), "Medium"]);
        // Compares names instead of a count, so a failure tells which switches are still on.
        Assert.Equal("", string.Join(", ", rows.Where(row => row.IsOn).Select(row => row.Name)));
        Assert.Equal((1, 1, 1), (CONTROLLER.graphicsSetting, CONTROLLER.bowlingTutorialStatus, CONTROLLER.classicControllerTutorialStatus));
        Assert.Equal(Quality.Medium, Quality.Current);

        // The window may close while the page is open.
        Array.ForEach(rows, row => row.Set(true));
        // Loaded without the Back button. The rows were just set to on in memory, so they can be
        // off again only if each press was stored when it happened.
        Scene.Load("MainMenu");
        menu.Wait(10);
        Assert.DoesNotContain(rows, row => row.IsOn);

        // The menu has a button of its own for one of them.
        menu.Press("Music");
        Scene.Load("MainMenu");
        menu.Wait(10);
        // The button on the menu and the row BGMusic must change the same value; the other rows
        // stay off.
        Assert.Equal(["BGMusic"], rows.Where(row => row.IsOn).Select(row => row.Name));
    }

    /// <summary>A match tries more than his machine has shown, as its teams walk out.</summary>
    [Theory]
    [InlineData("walks out", 2, "Quick play", "Pick squad", "Start match")]
    [InlineData("bats at once", 1, "CrispBucketChallenge", "Play")]
    [InlineData("has chosen", 1, "Settings", "High", "Medium", "Back", "Quick play", "Pick squad", "Start match")]
    public void A_match_tries_a_finer_picture_but_not_for_who(string does, int level, params string[] way)
    {
        using var menu = new MenuWalk();
        Wallet.Revise_Coins(Wallet.Earn, 5000);
        (CONTROLLER.graphicsSetting, CONTROLLER.deviceSpecificGraphicSetting) = (1, 1);
        // The player begins at level 1 with level 1 noted for his machine. Only the first way may
        // raise it to 2: the challenge goes straight to batting, and pressing Medium on the
        // settings page counts as a choice, even though the level is then the same as before.
        menu.Press(way);
        menu.WaitUntil(static () => GroundController.instance is not null);
        menu.Wait(2);
        Assert.True(CONTROLLER.graphicsSetting == level, $"He {does}, and sees {GraphicsController.Names[CONTROLLER.graphicsSetting]}.");
    }

    [Fact]
    public void A_double_click_on_a_switch_does_what_a_click_does()
    {
        using var menu = new MenuWalk();
        (CONTROLLER.bgMusicValue, CONTROLLER.soundFXValue) = (1, 1);
        // Both values begin at 1. One switch makes 0, while a second one that counted would bring
        // back 1.
        Click("Music");
        menu.Press("Settings");
        Click("SoundFx");
        Assert.Equal((0, 0), (CONTROLLER.bgMusicValue, CONTROLLER.soundFXValue));

        void Click(string control)
        {
            // Eight steps between the clicks make them a double click; the second then waits the
            // usual 70.
            menu.Do($"click {control}", steps: 8);
            menu.Do($"click {control}");
        }
    }

    /// <summary>Also one that is clicked twice, at the lower end of the list.</summary>
    [Fact]
    public void What_a_topic_of_the_help_says_is_seen_as_soon_as_it_opens()
    {
        using var menu = new MenuWalk();
        menu.Press("Settings", "Help");
        // The last control offered is the head of the lowest topic, and low is its height on the
        // page before it opens.
        var (head, _, low) = InputScript.Offered.Last();
        menu.Do($"click {head.Name}", steps: 8);
        menu.Do($"click {head.Name}");
        // The head must have moved up by at least 80, which makes room for the text beneath it,
        // and may not have left the page at the top. A second click that counted would have closed
        // the topic again.
        Assert.InRange(InputScript.Offered.First(each => each.Control == head).Y, 0, low - 80);
    }

    /// <summary>From the tab that shows.</summary>
    [Fact]
    public void Arrow_keys_lead_from_switch_to_switch()
    {
        using var menu = new MenuWalk();
        Array.ForEach(SettingSwitch.Audio, row => row.Set(true));
        menu.Press("Settings");
        foreach (var row in SettingSwitch.Audio)
        {
            // Each Down must go exactly one switch further; a step left out would leave that row
            // on, and its name is reported.
            menu.Strike("Down", "Space");
            Assert.False(row.IsOn, row.Name);
        }
    }

    [Fact]
    public void Arrow_keys_lead_to_the_end_of_a_list_that_is_only_read_and_back_up_from_it()
    {
        using var menu = new MenuWalk();
        AchievementBook.InitTrophy();
        menu.Press("Awards");
        var first = Notice.Texts(Scene.Current.Root).ToArray();
        var last = TarvoAchievementData.All[CONTROLLER.achievementsDataFile.activeAchievements[^1].achievementId].Achievement;
        // Makes sure that the last award is out of sight at first, or finding it later would prove
        // nothing about scrolling.
        Assert.DoesNotContain(last, first);

        // The list has 20 awards, so 30 strokes reach its end wherever they begin, and the surplus
        // ones must do no harm.
        menu.Strike([.. Enumerable.Repeat("Down", 30)]);
        Assert.Contains(last, Notice.Texts(Scene.Current.Root));
        menu.Strike([.. Enumerable.Repeat("Up", 30)]);
        Assert.DoesNotContain(last, Notice.Texts(Scene.Current.Root));
        // After the way back up, a button must have the focus again, and Enter on it leads home.
        menu.Strike("Enter");
        Assert.True(GameController.instance!.IsHome);
    }

    [Fact]
    public void From_a_paused_match_the_way_leads_back_to_the_pause_and_into_play()
    {
        using var menu = new MenuWalk();
        Wallet.Revise_Coins(Wallet.Earn, 5000);
        menu.Press("Quick play", "Pick squad", "Start match");
        menu.Wait(300);
        var match = GroundController.instance!.GameModelScript;
        match.Pause.GamePaused(true);
        menu.Press("Settings and help");
        menu.Strike("Escape");
        // The first Escape closes only the settings and shows the pause again; the second goes
        // back into play.
        Assert.True(match.PauseGameScreenScript.Owner.Visible);
        menu.Strike("Escape");
        menu.Wait(300);
        // Time runs at full speed and the back key is heard again, so neither the pause nor the
        // page has left a lock behind.
        Assert.Equal((1, true), (Clock.Scale, OLNavigationCn.Instance!._interActable));
    }

    /// <summary>In a match, where the page is opened more than once.</summary>
    [Fact]
    public void Who_only_looks_at_the_settings_keeps_the_hints_as_play_has_left_them()
    {
        using var menu = new MenuWalk();
        // The first visit lets the page take up the values of that moment. The next one must read
        // them anew.
        menu.Press("Settings", "Back");
        // They were switched off while he batted, and he has yet to learn to bowl.
        (CONTROLLER.TutorialToggle, CONTROLLER.classicControllerTutorialStatus, CONTROLLER.bowlingTutorialStatus) = (0, 1, 0);
        menu.Press("Settings");
        // The two marks differ on purpose: a page that wrote its one switch back on opening would
        // make them equal.
        Assert.Equal((1, 0), (CONTROLLER.classicControllerTutorialStatus, CONTROLLER.bowlingTutorialStatus));
    }

    [Fact]
    public void Camera_and_controls_chosen_in_a_pause_are_kept_for_later_matches()
    {
        using var menu = new MenuWalk();
        Wallet.Revise_Coins(Wallet.Earn, 5000);
        menu.Press("Quick play", "Pick squad", "Start match");
        menu.Wait(300);
        GroundController.instance!.GameModelScript.Pause.GamePaused(true);
        menu.Press("Batter's end", "Pro");

        // The match is left straight from the pause, without going on or finishing it, and both
        // choices must still be there in the menu.
        menu.Leave();
        Assert.Equal((1, 1), (CONTROLLER.cameraType, CONTROLLER.controllerType));
    }
}
