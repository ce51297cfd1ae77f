/*
 * The choice of the home club is tested in both leagues: what a move costs, what it removes, and
 * how keys and clicks find their way on the page. The men's club is 3 and the women's 2 at the
 * start, and a men's match is stored, so a test can tell which league was touched. Gold is set
 * directly before the page is opened, as a move has to be paid for.
 */
namespace Tests;

public sealed class HomeClubTests : IDisposable
{
    private readonly MenuWalk menu = new();

    /// <summary>
    /// The menu is made before this body runs, so the stored match is not there while the menu
    /// starts.
    /// </summary>
    public HomeClubTests() => EncryptedPrefs.SetString("Exhi_Tarvo", "a match");

    private static (int Men, int Women) Clubs => (CONTROLLER.totalUserData.userData.Tarvo.Hid, CONTROLLER.totalUserData.userData.WTarvo.Hid);

    public void Dispose() => menu.Dispose();

    [Fact]
    public void Old_clubs_are_confirmed_for_nothing()
    {
        // This is enough to pay for a move, so a charge for confirming the old clubs would show.
        CONTROLLER.Gold = 25;
        menu.Press("MenClub", "Next", "Stay here", "Settings");
        Assert.Equal(((3, 2), 25), (Clubs, CONTROLLER.Gold));
    }

    /// <summary>The captains are as tall as the page, whose buttons lie over them.</summary>
    [Fact]
    public void Arrows_lead_from_the_captains_to_every_button()
    {
        CONTROLLER.Gold = 25;
        menu.Press("MenClub");
        menu.Strike("Right", "Enter", "Down", "Enter");
        // CANCEL belongs to the question before a move, so the arrows have picked another club and
        // then reached its button.
        Assert.Contains("CANCEL", MenuWalk.Offered());
        menu.Strike("Escape", "Up", "Up", "Enter");
        Assert.Contains("Settings", MenuWalk.Offered());
    }

    /// <summary>A double click on a button does not press the one that takes its place.</summary>
    [Fact]
    public void Nobody_confirms_a_club_that_he_has_not_seen()
    {
        menu.Press("MenClub");
        menu.Do("click Next", steps: 4);
        // Stay here appears where Next was, and four steps later the second click must not count.
        // If it did, the page would close and the button would be gone.
        menu.Do("click Stay here", steps: 4);
        Assert.Contains("Stay here", MenuWalk.Offered());
    }

    /// <summary>The men's page left its mark on the button at the end, and from there one goes to the last club.</summary>
    [Fact]
    public void Arrows_begin_at_the_marked_club_of_either_league()
    {
        CONTROLLER.Gold = 25;
        menu.Press("MenClub");
        // Down and enter lead on to the women's page. From its marked club 2 one step right is 3;
        // starting from the men's mark would give another number.
        menu.Strike("Down", "Enter", "Right", "Enter");
        menu.Press("This is home", "YES");
        Assert.Equal((3, 3), Clubs);
    }

    [Theory]
    [InlineData(24, "NO", 3, 24, true)]
    [InlineData(25, "CANCEL", 3, 25, true)]
    [InlineData(25, "YES", 5, 0, false)]
    public void Another_club_costs_gold_and_the_matches_of_its_league(int gold, string answer, int club, int left, bool goesOn)
    {
        CONTROLLER.Gold = gold;
        // A move costs 25. With 24 the question can only be declined, with 25 it can be cancelled
        // for nothing, and YES takes the gold and deletes the match.
        menu.Press("MenClub", "Club5", "This is home", answer);
        Assert.Equal(((club, 2), left, goesOn), (Clubs, CONTROLLER.Gold, EncryptedPrefs.HasKey("Exhi_Tarvo")));
        // The event is expected only after a real move, so the rows that stay with club 3 skip it.
        Assert.True(club == 3 || AnalyticsController.Instance.Events.Last() == "HomeClubChosen_CrimsallRooks");
    }

    [Fact]
    public void After_a_move_no_page_tells_of_the_old_club_and_its_match()
    {
        EncryptedPrefs.SetInt("unlockTournament", 3);
        Wallet.Revise_Coins(Wallet.Earn, 2250);
        CONTROLLER.Gold = 25;
        // The text stored by the constructor is no real match. It is removed so that the one saved
        // below is the only one.
        EncryptedPrefs.DeleteKey("Exhi_Tarvo");
        menu.Press("Tournament", "Back", "Quick play", "Start match");
        AutoSave.SaveNow();
        menu.Leave();
        menu.Press("Tournament", "Back");
        // This proves that the saved match was offered before the move, or its absence afterwards
        // would mean nothing.
        Assert.Contains("New game", MenuWalk.Offered());

        menu.Press("MenClub", "Club5", "This is home", "YES");
        Assert.DoesNotContain("New game", MenuWalk.Offered());
        menu.Press("Tournament");
        Assert.Contains("Crimsall Rooks", Notice.Texts(GameController.instance!.genderSelectionPanel.panel));
    }

    /// <summary>The panels of the captains lean, and their boxes do not.</summary>
    [Theory]
    [InlineData(150, 20)]
    [InlineData(540, -20)]
    public void A_club_is_pressed_where_its_colour_is_seen(int y, int beyond)
    {
        menu.Press("MenClub");
        var box = InputScript.Offered.Single(each => each.Control.Name == "Club5").Control.Box;
        // The click lies 20 outside the box: to the right of it near the top of the page and to
        // the left further down, as the panel leans.
        menu.Do($"click {(beyond > 0 ? box.Right : box.Left) + beyond:0} {y}");
        Assert.Contains("Crimsall Rooks", Notice.Texts(GameController.instance!.changeHomeTeam.panel));
    }

    [Fact]
    public void Whoever_presses_his_womens_club_changes_that_one()
    {
        CONTROLLER.Gold = 25;
        menu.Press("WomenClub", "Club5", "This is home", "YES");
        Assert.Equal((3, 5), Clubs);
        // The men's match survives, as a move removes only the matches of its own league.
        Assert.True(EncryptedPrefs.HasKey("Exhi_Tarvo"));
    }

    [Theory]
    [InlineData("MenClub")]
    [InlineData("WomenClub")]
    public void The_back_key_leads_from_a_club_to_the_menu(string club)
    {
        menu.Press(club);
        menu.Strike("Escape");
        Assert.Contains("Settings", MenuWalk.Offered());
    }

    /// <summary>It may come from the service after the menu is there.</summary>
    [Fact]
    public void The_page_tells_what_is_taken()
    {
        // The menu already exists when the price changes, so a text fixed at its start would still
        // tell the old one.
        CONTROLLER.ChangeHomeClubGoldAmount = 40;
        menu.Press("MenClub", "Club5");
        Assert.Contains("40", Notice.Texts(GameController.instance!.changeHomeTeam.panel));
    }
}
