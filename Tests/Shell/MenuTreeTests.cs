namespace Tests;

public sealed class MenuTreeTests
{
    /// <summary>More presses of the back key than any page is deep.</summary>
    private const int MostBacks = 8;

    /// <summary>The end of the names of what opens and closes in place.</summary>
    private const string Topic = "_Header";

    /// <summary>
    /// Whatever can be clicked on any page is clicked, from the main menu on; the back key then leads home again. A page is
    /// known by its controls, and gone through once.
    /// </summary>
    [Fact]
    public void Every_button_of_every_page_works_and_the_back_key_leads_home()
    {
        using var menu = new MenuWalk();
        var (home, known, waiting) = (Look(), new HashSet<string>(), new Queue<string[]>([[]]));
        while (waiting.TryDequeue(out var way))
        {
            GoHome(menu, home);
            var page = Follow(menu, way) ? Look() : home;
            if (!known.Add(page))
            {
                continue;
            }
            var controls = MenuWalk.Offered().Distinct().ToList();
            Assert.True(controls.Count > 0, $"Nothing can be pressed after {string.Join(", ", way)}.");
            foreach (var control in controls)
            {
                if (Look() != page)
                {
                    GoHome(menu, home);
                    Follow(menu, way);
                }
                if (!Follow(menu, control))
                {
                    continue;
                }
                if (control.EndsWith(Topic, StringComparison.Ordinal))
                {
                    menu.Press(control);
                }
                else if (GroundController.instance is null && Look() is var next && !known.Contains(next))
                {
                    waiting.Enqueue([.. way, control]);
                }
            }
        }
        GoHome(menu, home);
        Assert.True(known.Count > 12, $"Only {known.Count} pages were found.");
    }

    [Fact]
    public void Links_to_more_lead_to_what_they_name()
    {
        using var menu = new MenuWalk();
        menu.Press("Gold");
        Assert.True(GameController.instance!.freeCoinsController.panel.On);
        menu.Strike("Escape");
        GameController.instance.mainMenuManager.ShowSTORE(CONTROLLER.STORE_TAB_TYPES.Boosters);
        menu.Wait(10);
        Assert.Contains("BoosterPack_0", MenuWalk.Offered());
    }

    /// <summary>The store and the free gold each lead to the other.</summary>
    [Fact]
    public void A_page_that_is_opened_again_from_above_comes_back_and_the_back_key_leads_on_from_it()
    {
        using var menu = new MenuWalk();
        var home = MenuWalk.Offered();
        menu.Press("Gold");
        var gold = MenuWalk.Offered();
        menu.Press("Coins", "Gold");
        Assert.Equal(gold, MenuWalk.Offered());
        menu.Strike("Escape");
        Assert.Equal(home, MenuWalk.Offered());
        menu.Press("Coins", "Gold", "Coins", "Back");
        Assert.Equal(home, MenuWalk.Offered());
        menu.Strike("Escape");
        Assert.StartsWith("Confirm Exit?", Notice.Now, StringComparison.Ordinal);
    }

    [Fact]
    public void The_gold_of_the_day_waits_until_nothing_else_shows_and_leaves_the_back_key_alone()
    {
        var now = new DateTime(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);
        using var menu = new MenuWalk();
        (TrustedClock.Device, TrustedClock.Machine) = (() => now, () => ("", 0));
        DailyGold.Restart();
        now = now.AddDays(2);
        Scene.Load("MainMenu");
        menu.Wait(10);
        menu.Press("Settings");
        menu.Wait(100);
        Assert.DoesNotContain("Claim", MenuWalk.Offered());
        menu.Strike("Escape");
        menu.Wait(100);
        Assert.Equal(["Claim"], MenuWalk.Offered());
        var back = OLNavigationCn.GetCurrentBackAction();
        menu.Press("Claim");
        Assert.Equal(back, OLNavigationCn.GetCurrentBackAction());
        menu.Strike("Escape");
        Assert.StartsWith("Confirm Exit?", Notice.Now, StringComparison.Ordinal);
    }

    /// <summary>An open topic pushes others out of sight, so they count as one.</summary>
    private static string Look() =>
        string.Join(", ", MenuWalk.Offered().Select(control => control.EndsWith(Topic, StringComparison.Ordinal) ? Topic : control).Distinct());

    /// <returns>False where something on the way can be pressed only once, as a reward or a purchase, and has been.</returns>
    private static bool Follow(MenuWalk menu, params string[] way)
    {
        foreach (var control in way)
        {
            if (!MenuWalk.Offered().Contains(control))
            {
                return false;
            }
            menu.Press(control);
        }
        return true;
    }

    private static void GoHome(MenuWalk menu, string home)
    {
        if (GroundController.instance is not null)
        {
            AutoSave.DeleteFile();
            menu.Leave();
        }
        for (var press = 0; press < MostBacks && Look() != home; press++)
        {
            menu.Strike("Escape");
        }
        Assert.Equal(home, Look());
        // Nothing that was bought or changed on one way stands in another.
        MenuWalk.GiveClubs();
        CONTROLLER.Gold = CONTROLLER.Coins = 1000;
    }
}
