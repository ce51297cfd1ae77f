/*
 * The first minutes with the game are played here, mostly with the enter and back keys alone, from
 * a new player's start to his clubs, his purse and his first toss. The loops strike enter until
 * the wanted page is there, with a limit so that a menu that hangs fails the test. The last two
 * tests need no walk: they store a version number and check what the start or the update check
 * makes of it.
 */
namespace Tests;

public sealed class FirstStartTests
{
    /// <summary>Who reads nothing and only strikes enter is in a match within a minute, with both clubs and his first purse.</summary>
    [Fact]
    public void The_highlighted_button_alone_leads_to_the_first_toss()
    {
        using var menu = new MenuWalk(isNew: true);
        // The loop ends as soon as a ground exists, so no further strike reaches the match.
        for (var strike = 0; strike < 30 && GroundController.instance is null; strike++)
        {
            menu.Strike("Enter");
        }
        menu.Wait(600);
        Assert.Equal(MatchAction.Toss, GroundController.instance!.GameModelScript.action);
        Assert.True(Clock.Real < 60, $"It took {Clock.Real} s.");
        // The purse is the install bonus less the fee of the one quick match he has entered.
        Assert.Equal((CONTROLLER.InstallBonusCoinValue - CONTROLLER.QPGift.GetQPFee(), 3), (CONTROLLER.Coins, CONTROLLER.LoginBy));
        // -1 stands for no club, so a choice must have been made in both leagues.
        Assert.DoesNotContain(-1, new[] { CONTROLLER.totalUserData.userData.Tarvo.Hid, CONTROLLER.totalUserData.userData.WTarvo.Hid });
    }

    /// <summary>Also who left it once before, with his first purse and no clubs.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_still_chooses_his_first_club_can_leave_the_game(bool hasPurse)
    {
        using var menu = new MenuWalk(isNew: true);
        if (hasPurse)
        {
            // With this set the first purse counts as given, though no club has been chosen yet.
            Preferences.Set("firstInstallwelcomeBonus", 1);
        }
        for (var strike = 0; strike < 12 && !MenuWalk.Offered().Contains("This is home"); strike++)
        {
            menu.Strike("Enter");
        }
        menu.Strike("Escape");
        // NOT NOW belongs to the question whether to leave the game, so finding it shows that the
        // back key has reached that question.
        Assert.Contains("NOT NOW", MenuWalk.Offered());
    }

    [Fact]
    public void The_back_key_leads_from_the_second_of_his_clubs_to_the_first_and_only_from_there_out_of_the_game()
    {
        using var menu = new MenuWalk(isNew: true);
        // Both pages offer "This is home", but only the second has Back as well. Waiting for one
        // label alone would stop at the first club.
        for (var strike = 0; strike < 14 && !(MenuWalk.Offered().Contains("This is home") && MenuWalk.Offered().Contains("Back")); strike++)
        {
            menu.Strike("Enter");
        }
        Assert.Contains("Back", MenuWalk.Offered());
        menu.Strike("Escape");
        Assert.Contains("This is home", MenuWalk.Offered());
        Assert.DoesNotContain("Back", MenuWalk.Offered());
        menu.Strike("Escape");
        Assert.Contains("NOT NOW", MenuWalk.Offered());
    }

    /// <summary>Their page is older than the menu. Its parts went with the first scene, and nobody ever saw one: they stayed above the window.</summary>
    [Fact]
    public void Achievements_are_seen_one_after_the_other_once_the_first_scene_has_gone()
    {
        using var menu = new MenuWalk(isNew: true);
        for (var strike = 0; strike < 12 && !Scene.Plays(CONTROLLER.SCENENAME_MAINMENU); strike++)
        {
            menu.Strike("Enter");
        }
        menu.WaitUntil(static () => !CONTROLLER.isLoadingpage);
        string[] news = ["First", "Second"];
        // Both are queued at once, so the second has to wait until the first has gone.
        Array.ForEach(news, static each => AchievementNews.AddPopUpAction(0, each, "", ""));
        foreach (var each in news)
        {
            menu.Wait(60);
            var card = AchievementPopUpCn.instance!.Owner.Children[0].Get<Screen>()!.Tree.Children[0];
            // Sixty steps after its turn begins the card must be visible, at height 0, and carry
            // its own text only. A turn takes about 120 steps, so the second card is checked at
            // about step 180.
            Assert.Equal((true, 0, each), (card.Visible, card.LocalPosition.Y, Notice.Texts(card).Single()));
            menu.Wait(60);
        }
    }

    [Theory]
    [InlineData(13, false)]
    [InlineData(14, true)]
    public void Unfinished_matches_of_an_older_version_are_reset_and_the_player_is_told(int version, bool goesOn)
    {
        using var host = new Host("", seed: 1, window: false, ("Preloader", () => new StartScene()), ("MainMenu", () => new MenuScene()));
        // The keys and files are taken from several leagues and kinds of match, so a reset that
        // forgets one of them is noticed.
        string[] keys = ["Exhi_Tarvo", "Exhi_WTarvo_SuperOver", "Tour_U11Tarvo", "SO_Tarvo"];
        string[] squads = [".Tarvo_DUS.dat", ".WTarvo_DUS.dat", ".U11Tarvo_squad.dat", ".U11WTarvo_squad.dat"];
        Array.ForEach(keys, key => EncryptedPrefs.SetString(key, "a match"));
        Array.ForEach(squads, squad => SealedText.Write(squad, "a squad"));
        // Version 13 loses its matches and 14 keeps them. Both have 14 stored afterwards, so the
        // reset does not come again at the next start.
        Preferences.Set("cb", version);
        host.RunSteps(3);
        Assert.All(keys, key => Assert.Equal(goesOn, EncryptedPrefs.HasKey(key)));
        Assert.All(squads, squad => Assert.Equal(goesOn, Files.Has(squad)));
        // The popup is there exactly when something was reset.
        Assert.Equal(goesOn, PopupHandler.instance!.currentPopUp is null);
        Assert.Equal(14, Preferences.Get("cb", 0));
    }

    [Theory]
    [InlineData(15, true)]
    [InlineData(14, false)]
    public void An_update_is_forced_only_for_a_version_that_is_newer(int latest, bool forced)
    {
        using var host = new Host("", seed: 1, window: false);
        Preferences.Set("AU_ForceUpdate", 1);
        Preferences.Set("AU_LatestVersion", latest);
        AppUpdate.Load();
        // With 15 as the latest version the stored 1 stays. With 14 nothing is newer, and the flag
        // must be written back as 0; the default of -1 would show that the key had been removed
        // instead.
        Assert.Equal((forced, forced ? 1 : 0), (AppUpdate.ForceUpdate, Preferences.Get("AU_ForceUpdate", -1)));
    }
}
