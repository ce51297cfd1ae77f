/*
 * Walks through the league's pages by the labels of their buttons and checks which page is
 * reached, what was paid and whether a match is kept. MenuWalk presses, waits and lists what is
 * offered, and Leave goes out of a match or page so that the way in can be tried again. The tests
 * also change saves, coins, clock and league texts directly between two walks, to bring about what
 * a few presses could not. These are static, so a test must do its steps in the order shown.
 */
namespace Tests;

/// <summary>The way through a league's pages, worked by mouse.</summary>
public sealed class LeaguePageTests : IDisposable
{
    /// <summary>
    /// The way into a new league: ACCEPT pays the entry, and the walk ends on the page with the
    /// table. Once paid, the way is shorter, with "Next" in place of the entry, as in MeetRival.
    /// </summary>
    private static readonly string[] toTheTable = ["Tournament", "Continue", "Enter the league", "ACCEPT"];

    private readonly MenuWalk menu = new();

    public LeaguePageTests()
    {
        EncryptedPrefs.SetInt("unlockTournament", 3);
        // Enough for entry and rents, so that the store does not come between the pages. The test
        // of the store spends this down to exact sums.
        Wallet.Revise_Coins(Wallet.Earn, 200_000);
    }

    /// <summary>
    /// "Points table" is a button on this page; pressing it opens the table itself.
    /// </summary>
    private static bool IsOnTable => MenuWalk.Offered().Contains("Points table");

    public void Dispose() => menu.Dispose();

    /// <summary>It leads to the table. What begins the match there was not seen yet.</summary>
    [Fact]
    public void Enter_struck_twice_before_a_match_of_the_league_does_not_begin_it()
    {
        menu.Press([.. toTheTable, "Back"]);
        // The first Enter leads to the table. The one struck right behind it must be swallowed, so
        // "Start match" is still offered, and only the third begins the match.
        menu.Do("key Enter", steps: 4);
        menu.Strike("Enter");
        Assert.Contains("Start match", MenuWalk.Offered());
        menu.Strike("Enter");
        Assert.NotNull(GroundController.instance);
        Assert.Equal("dead", CONTROLLER.pitchType);
    }

    [Fact]
    public void A_league_with_an_unfinished_match_is_given_up_only_after_a_second_question()
    {
        menu.Press([.. toTheTable, "Start match"]);
        // Without a save there would be no unfinished match to ask about.
        AutoSave.SaveNow();
        menu.Leave();
        menu.Press("New game", "Continue", "FORFEIT TOURNAMENT", "DON'T FORFEIT");
        Assert.True(AutoSave.HasMatch);

        // Either question can be refused, and the match is then kept. Only after both have been
        // answered with a forfeit is it gone and the entry to be paid anew.
        menu.Press("Continue", "CANCEL", "Continue", "FORFEIT TOURNAMENT", "FORFEIT");
        Assert.False(AutoSave.HasMatch);
        Assert.Contains("Enter the league", MenuWalk.Offered());
    }

    [Fact]
    public void Nobody_is_asked_to_give_up_a_league_whose_match_he_has_just_won()
    {
        menu.Press([.. toTheTable, "Start match"]);
        Chase.Win();
        menu.Leave();
        // The match is decided, so "Continue" leads straight to the ground, with no question about
        // a forfeit.
        menu.Press("New game", "Continue");
        Assert.NotNull(GroundController.instance);
    }

    [Fact]
    public void One_click_goes_on_with_a_league_match()
    {
        menu.Press([.. toTheTable, "Start match"]);
        // A score that a new match would not have tells that the saved one was taken up again.
        Sides.UserClub.currentMatchScores = 17;
        AutoSave.SaveNow();
        // Taken after the entry was paid: to go on with the match must cost nothing more.
        var coins = CONTROLLER.Coins;
        menu.Leave();
        menu.Press("Tournament");
        Assert.Equal((CONTROLLER.GameMode.Tournament, 17, coins), (CONTROLLER.gameMode, Sides.UserClub.currentMatchScores, CONTROLLER.Coins));
        Assert.NotNull(GroundController.instance);
    }

    [Fact]
    public void With_a_match_left_in_both_leagues_the_menu_leads_to_the_last_one()
    {
        menu.Press([.. toTheTable, "Start match"]);
        AutoSave.SaveNow();
        menu.Leave();
        // The women's match is saved second, so it is the last one, though the men's is still
        // there too.
        menu.Press("New game", "Women", "Continue", "Enter the league", "ACCEPT", "Start match");
        AutoSave.SaveNow();
        menu.Leave();
        menu.Press("Tournament");
        Assert.Equal("W_Ground", LoadingScreen.activeSceneName);
    }

    /// <summary>He has chosen it on his other machine.</summary>
    [Fact]
    public void With_another_home_club_no_match_begins_in_place_of_the_one_that_was_left()
    {
        menu.Press([.. toTheTable, "Start match"]);
        AutoSave.SaveNow();
        menu.Leave();
        var coins = CONTROLLER.Coins;
        // The home club changes behind the back of the saved match. The walk then meets a message
        // and ends on the table instead of the ground, and the coins show that the league stays
        // paid.
        CONTROLLER.totalUserData.userData.Tarvo.Hid = 5;
        menu.Press("Tournament", "OK", "Next");
        Assert.Equal((true, coins), (IsOnTable, CONTROLLER.Coins));
    }

    /// <summary>What was played before the next match does not matter.</summary>
    [Fact]
    public void Only_the_end_of_a_league_match_leads_back_to_the_table()
    {
        menu.Press([.. toTheTable, "Start match"]);
        // A winner of -1 is a tie, which the row below shows as one match, one tie and one point.
        LeagueProgress.UpdateTournamentData("", -1);
        menu.Leave();
        Assert.True(IsOnTable);
        menu.Press("Points table");
        // Played, won, lost, tied, net rate and points.
        Assert.Equal(["1", "0", "0", "1", "0", "1"], Notice.Texts(Scene.Current.Root).SkipWhile(text => text != Sides.UserClub.teamName).Skip(1).Take(6));

        // A match of another mode follows, and its end must lead to that mode's page. Were the way
        // back to the table still remembered from the league match, it would show here.
        menu.Press("Back", "Back", "CrispBucketChallenge", "Play");
        menu.WaitUntil(static () => GroundController.instance is { ballStatus: "bowling" });
        ((BucketMatch)GroundController.instance!.GameModelScript).CrispGameOverScript.GoToMainMenu();
        menu.Wait(70);
        Assert.Contains("CrispBucketChallenge", MenuWalk.Offered());
    }

    /// <summary>Between the last ball and the table no picture is drawn, and the list stayed at its top.</summary>
    [Fact]
    public void The_table_after_a_match_opens_on_the_next_one()
    {
        menu.Press([.. toTheTable, "Start match"]);
        // Twelve ties push the next match far down the list, where it is seen only if the page
        // scrolls to it.
        for (var match = 0; match < 12; match++)
        {
            LeagueProgress.UpdateTournamentData("", -1);
        }
        menu.Leave();
        // A rival may be offered before it; to look lays the page out.
        Assert.NotEmpty(MenuWalk.Offered());
        Assert.Contains("Current match", Notice.Texts(Scene.Current.Root));
    }

    [Fact]
    public void Who_lacks_coins_finds_his_league_again_behind_the_store()
    {
        // Leaves 26,999 coins, too few for the entry first proposed, so YES leads to the store and
        // Escape back. The choice "2" lowers the entry to 10,800, which leaves 16,199.
        Wallet.Revise_Coins(Wallet.Spend, CONTROLLER.Coins - 26_999);
        menu.Press("Tournament", "Continue", "Enter the league", "YES");
        menu.Strike("Escape");
        Assert.Contains("Enter the league", MenuWalk.Offered());
        menu.Press("2");
        Assert.Contains("10,800", Notice.Texts(Scene.Current.Root));
        menu.Press("Enter the league", "ACCEPT");
        Assert.Equal(26_999 - 10_800, CONTROLLER.Coins);

        // Leaves 49 coins, one short of a rent of 50. The store opens once more, and neither the
        // scene nor the coins may have changed afterwards.
        Wallet.Revise_Coins(Wallet.Spend, CONTROLLER.Coins - 49);
        menu.Press("Back", "ChooseStadium", "Ground5", "Rent", "Next", "Pick squad", "Start match", "YES");
        menu.Strike("Escape");
        Assert.Contains("Start match", MenuWalk.Offered());
        Assert.Equal(("MainMenu", 49), (LoadingScreen.activeSceneName, CONTROLLER.Coins));
    }

    [Fact]
    public void A_rival_is_offered_once_a_visit_and_one_match_a_day()
    {
        // The device clock reads this variable through the lambda, so moving it on later moves the
        // game's day as well.
        var now = new DateTime(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc);
        (TrustedClock.Machine, TrustedClock.Device) = (static () => ("", 0), () => now);
        menu.Press([.. toTheTable]);
        Assert.True(IsOnTable);
        MeetRival();
        // The offer is turned down, and coming back to the table in the same visit does not bring
        // it again.
        menu.Press("Just a match", "Back", "Next");
        Assert.True(IsOnTable);

        MeetRival();
        menu.Strike("Escape");
        Assert.True(IsOnTable && !CONTROLLER.isRival);

        MeetRival();
        menu.Press(["Bring them on", "Start match"]);
        Assert.True(CONTROLLER.isRival);
        // The game was closed before the first ball, and then with the offer open: no match has used it up.
        menu.Leave();
        menu.Press("Tournament", "Continue", "Next");
        Assert.Contains("Bring them on", MenuWalk.Offered());
        menu.Leave();
        menu.Press("Tournament", "Continue", "Next", "Bring them on", "Start match");
        Assert.True(CONTROLLER.isRival);

        // From here on the rival's match counts as used up. Before, leaving the game brought the
        // offer back; now a new visit on the same day finds only the table.
        LoadPlayerPrefs.DeleteEntryPrefs();
        menu.Leave();
        menu.Press("Tournament", "Continue", "Next");
        Assert.True(IsOnTable && !CONTROLLER.isRival);
        menu.Press("Pick squad");
        menu.Wait(400);
        menu.Press("Back");
        // The page stays open while the day changes, so the offer must come by itself, with no new
        // visit.
        now = now.AddDays(1);
        menu.Wait(400);
        Assert.Contains("Bring them on", MenuWalk.Offered());
    }

    /// <summary>The next opponent is one of the three, and not the first one.</summary>
    private void MeetRival()
    {
        // The rivals' text names seven of the clubs 0 to 7, leaving out 3, which the league's text
        // has as his own. Whoever comes next is thus a rival. Both must be written before the
        // walk, which leaves the pages and opens the league anew.
        EncryptedPrefs.SetString("MyTarvoData", "0|3|1|-1$|&");
        EncryptedPrefs.SetString("Rivals_Tarvo", "0-1-2-4-5-6-7");
        menu.Press("Back", "Back", "Tournament", "Continue", "Next");
    }
}
