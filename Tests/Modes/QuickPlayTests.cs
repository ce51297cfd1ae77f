/*
 * Drives the game through its menu to check how a single match is chosen, paid for, started, left
 * and taken up again. A MenuWalk presses controls by their captions, and the tests read the
 * outcome from shared static state such as CONTROLLER, QuickPlayManager.qpCost, AutoSave and
 * LoadingScreen. Open fills the wallet and goes to the quick play page; the walk it returns
 * belongs to the caller, who disposes of it. The sums hang together: a match with the first
 * choices costs 2250 coins, so 20000 become 17750 after one payment and 15500 after two.
 */
namespace Tests;

/// <summary>Setting up a single match in the menu, up to its ground.</summary>
public sealed class QuickPlayTests
{
    [Fact]
    public void A_match_is_paid_once_and_its_choices_are_remembered()
    {
        using var menu = Open(coins: 20000);
        Assert.Equal(("medium", 1, "3", "sunny"),
            (CONTROLLER.difficultyMode, CONTROLLER.oversSelectedIndex, CONTROLLER.selectedGround, CONTROLLER.weatherCondition));
        menu.Press("10", "Hard", "Night", "Pick squad");
        var squads = GameController.instance!.squadManager;
        squads.StartMatch();
        // The second call must not charge again: 5400 leave the purse once, so 14600 remain.
        squads.StartMatch();
        menu.Wait(5);
        Assert.Equal("Ground", LoadingScreen.activeSceneName);
        Assert.Equal(20000 - 5400, CONTROLLER.Coins);

        // With the saved match gone, "Quick play" opens the page instead of leading back to the
        // ground, and the choices read below cannot have come from that save.
        AutoSave.DeleteFile();
        menu.Leave();
        menu.Press("Quick play");
        Assert.Equal(("hard", 2, "night"), (CONTROLLER.difficultyMode, CONTROLLER.oversSelectedIndex, CONTROLLER.weatherCondition));
    }

    [Fact]
    public void A_reply_of_the_service_that_comes_late_leaves_the_club_as_it_is()
    {
        using var menu = new MenuWalk();
        menu.Press("Quick play", "Women");
        // The refresh runs after the league was changed. It must not bring back club 3, which is
        // the men's; the women's is 2.
        GameController.instance!.mainMenuManager.UpdateUI();
        Assert.Equal(2, CONTROLLER.myTeamIndex);
    }

    [Fact]
    public void Each_league_keeps_its_own_choices_and_the_last_one_comes_first()
    {
        using var menu = Open(coins: 20000);
        menu.Press("20", "Women");
        // A league that is new takes over what stands on the page.
        Assert.Equal((CONTROLLER.GenderState.Women, 2, 3), (CONTROLLER.genderState, CONTROLLER.myTeamIndex, CONTROLLER.oversSelectedIndex));
        // "Hard" is chosen while the women's league is open, so the men still have medium. The 20
        // overs (index 3) were chosen for the men before the change.
        menu.Press("Hard", "Men");
        Assert.Equal((3, 3, "medium"), (CONTROLLER.myTeamIndex, CONTROLLER.oversSelectedIndex, CONTROLLER.difficultyMode));
        menu.Press("Women", "Back", "Quick play");
        Assert.Equal((CONTROLLER.GenderState.Women, "hard"), (CONTROLLER.genderState, CONTROLLER.difficultyMode));
        menu.Press("Start match");
        Assert.Equal("W_Ground", LoadingScreen.activeSceneName);
    }

    [Fact]
    public void Who_cannot_pay_stays_and_keeps_his_squad()
    {
        // One coin short of the price of 2250.
        using var menu = Open(coins: 2249);
        menu.Press("Pick squad");
        var before = Names(CONTROLLER.TotalSquadList[0]);
        // The swap is made in the draft. Names follows the order of the squad's array, so it shows
        // whether the draft has been carried over into the squad.
        SwapBatters();
        menu.Press("Start match", "No");
        Assert.Equal(before, Names(CONTROLLER.TotalSquadList[0]));
        Assert.Equal(("MainMenu", 2249), (LoadingScreen.activeSceneName, CONTROLLER.Coins));

        // Now the purse holds exactly 2250, which is enough and leaves 0. The swap is not made a
        // second time, so the draft has to outlive the refusal.
        Wallet.Revise_Coins(Wallet.Earn, 1);
        menu.Press("Start match");
        Assert.NotEqual(before, Names(CONTROLLER.TotalSquadList[0]));
        Assert.Equal(("Ground", 0), (LoadingScreen.activeSceneName, CONTROLLER.Coins));
    }

    [Fact]
    public void Of_two_keepers_the_player_chooses_one()
    {
        using var menu = Open(coins: 2250);
        menu.Press("Pick squad");
        var squad = CONTROLLER.TotalSquadList[0].PlayerList;
        var (reserve, squads) = (Array.FindLastIndex(squad, player => player.canKeep), GameController.instance!.squadManager);
        // The pid is noted before the match starts, because the start rearranges PlayerList and
        // the index may then point at somebody else.
        var wanted = squad[reserve].BatsmanList.pid;
        squads.PllClick(reserve);
        // A batter makes room for the second keeper, so that eleven are in again. The captain is
        // passed over, since he cannot be taken out.
        squads.PllClick(Array.FindIndex(squad, player => SquadDraft.RoleOf(player) == PlayerRole.Batter && !player.isCaptain));
        // With two keepers in the eleven the first press does not start the match but offers a
        // card for each of them; the press after the choice starts it.
        menu.Press("Start match");
        Assert.Equal(2, Cards().Length);

        Cards()[1].Press();
        menu.Press("Start match");
        Assert.Equal("Ground", LoadingScreen.activeSceneName);
        Assert.Equal(wanted, Assert.Single(CONTROLLER.PlayingTeamList[0].PlayerList, player => player.isKeeper).BatsmanList.pid);

        // Asks anew at each call, because the controls on offer change with the page.
        static Control[] Cards() => [.. InputScript.Offered.Select(each => each.Control).Where(control => control.Name == "Player")];
    }

    [Fact]
    public void A_squad_opens_at_its_start()
    {
        using var menu = Open(coins: 2250);
        menu.Press("Pick squad");
        var first = Places();
        menu.Do("move 640 360");
        menu.Do("wheel -9");
        Assert.NotEqual(first, Places());

        menu.Press("Back", "Pick squad");
        Assert.Equal(first, Places());

        // The wheel shifts the cards sideways, so their X tells how far the squad has been
        // scrolled.
        static float[] Places() => [.. InputScript.Offered.Where(each => each.Control.Name == "Player").Select(each => each.X)];
    }

    [Fact]
    public void Another_club_is_played_for_gold_and_for_one_match()
    {
        // Nine gold pay for one club at 5 and leave 4, too few for another.
        using var menu = Open(coins: 20000, gold: 9);
        menu.Press("ChangeOpponent", "Club5", "Challenge the Rooks");
        Assert.Equal(5, CONTROLLER.opponentTeamIndex);
        menu.Press("ChangeClub");
        menu.Strike("Right", "Right", "Right", "Right");
        menu.Do("key Enter", steps: 4);
        menu.Strike("Enter");
        // The second stroke came before anybody could see the club. It was his opponent's: the page tells whom he meets instead.
        var page = Notice.Texts(Scene.Current.Find("QPTeamSelectionPanel")!).ToList();
        // In the list of texts the opponent's name stands two places after its heading.
        var opponent = page[page.IndexOf("Opponent") + 2];
        menu.Press("Play as the Rooks for 5 gold");
        Assert.Equal((5, 4), (CONTROLLER.myTeamIndex, CONTROLLER.Gold));
        // Club 5 was the opponent and is now his own, so another has to take its place, and it
        // must be the one that the page named before he paid.
        Assert.NotEqual(5, CONTROLLER.opponentTeamIndex);
        Assert.EndsWith(opponent, CONTROLLER.TeamList[CONTROLLER.opponentTeamIndex].teamName, StringComparison.Ordinal);
        Assert.Equal("CRI", CONTROLLER.PlayingTeamList[0].abbrevation);
        // The ground of his own club is not his any more.
        Assert.Equal(2300, QuickPlayManager.qpCost.TotalCoins());
        // A look at the other league takes nothing away.
        menu.Press("Women", "Men");
        Assert.Equal((5, 4, 2300), (CONTROLLER.myTeamIndex, CONTROLLER.Gold, QuickPlayManager.qpCost.TotalCoins()));

        menu.Press("ChangeClub", "No", "Back", "Quick play");
        // The club is his until he leaves the page. Coming back he has club 3 and its ground
        // again, and the 50 coins of rent (2300 - 2250) fall away.
        Assert.Equal((3, 2250), (CONTROLLER.myTeamIndex, QuickPlayManager.qpCost.TotalCoins()));
    }

    [Fact]
    public void Who_lacks_gold_is_led_to_where_there_is_some_and_back()
    {
        using var menu = Open(coins: 20000, gold: 4);
        // Four gold are one short of the price. The 20 overs are chosen first, so that the end of
        // the test can show that the way to the gold and back loses no choice.
        menu.Press("20", "ChangeClub", "Yes");
        Assert.Contains("Claim", MenuWalk.Offered());
        menu.Press("Back", "Pick squad");
        Assert.Equal(3, CONTROLLER.oversSelectedIndex);
    }

    /// <summary>"Yes" led to a page on which there was nothing left to take.</summary>
    [Fact]
    public void Who_has_taken_the_gold_of_the_day_hears_where_more_comes_from()
    {
        using var menu = Open(coins: 20000, gold: 2);
        // The gift is taken beforehand, so the page with "Claim" used in the test above has
        // nothing to give, and the player must get a notice instead of a question.
        FreeReward.Gold.Claim();
        menu.Press("ChangeClub");
        Assert.Contains("Leagues and achievements bring gold.", Notice.Now, StringComparison.Ordinal);
        menu.Press("OK");
        Assert.Contains("Pick squad", MenuWalk.Offered());
    }

    [Fact]
    public void A_ground_is_rented_for_a_match_or_bought_for_good()
    {
        using var menu = Open(coins: 20000, gold: 100);
        menu.Press("ChangeGround", "Ground2", "Rent");
        // The rent adds 50 coins to the 2250 of the match.
        Assert.Equal(("2", 2300), (CONTROLLER.selectedGround, QuickPlayManager.qpCost.TotalCoins()));
        menu.Press("ChangeGround", "Own", "Yes");
        // Buying costs 90 of the 100 gold and takes the rent off the price again.
        Assert.Equal(("2", 2250, 10), (CONTROLLER.selectedGround, QuickPlayManager.qpCost.TotalCoins(), CONTROLLER.Gold));

        // Called past the menu, for a ground that he owns by now: the gold must stay at 10.
        GameController.instance!.stadiumSelectionPanel.OwnStadium();
        Assert.Equal(10, CONTROLLER.Gold);
        menu.Press("Back", "Quick play");
        // A bought ground stays chosen when the page is left, unlike a club that was taken for one
        // match.
        Assert.Equal("2", CONTROLLER.selectedGround);
    }

    [Fact]
    public void A_match_that_was_closed_before_its_first_ball_is_paid_already()
    {
        using var menu = Open(coins: 20000);
        menu.Press("Start match");
        menu.Leave();
        menu.Press("Quick play");
        // The payment is remembered although the match has not begun: the price is 0 and the purse
        // still lacks just the first 2250.
        Assert.Equal((0, 17750), (QuickPlayManager.qpCost.TotalCoins(), CONTROLLER.Coins));
        // Another number of overs makes it another match, so the price is due again: 17750 - 2250
        // = 15500.
        menu.Press("10");
        menu.Press("Start match");
        Assert.Equal(15500, CONTROLLER.Coins);
    }

    [Fact]
    public void A_match_that_was_left_goes_on_without_payment_or_gives_way()
    {
        using var menu = Open(coins: 20000);
        menu.Press("ChangeOpponent", "Club5", "Challenge the Rooks");
        menu.Press("Start match");
        // Set by hand as a mark: a new match begins at 0, so 17 proves that the old one was taken
        // up. It has to be there before the save is written.
        CONTROLLER.TeamList[3].currentMatchScores = 17;
        AutoSave.SaveNow();
        var match = GroundController.instance!.GameModelScript;
        match.Pause.GamePaused(true);
        match.PauseGameScreenScript.ExitGameFunc();
        menu.Wait(70);
        menu.Press("New game", "Continue", "Continue");
        Assert.Equal(("Ground", 17, 5, 17750),
            (LoadingScreen.activeSceneName, CONTROLLER.TeamList[3].currentMatchScores, CONTROLLER.opponentTeamIndex, CONTROLLER.Coins));

        // The menu says how it stands, and leads straight back into it.
        menu.Leave();
        Assert.Equal((CONTROLLER.GenderState.Men, "Kites 0-17, over 0.0", false), AutoSave.FindLeftMatch(CONTROLLER.GameMode.QuickPlay));
        menu.Press("Quick play");
        Assert.Equal(("Ground", 17, 17750), (LoadingScreen.activeSceneName, CONTROLLER.TeamList[3].currentMatchScores, CONTROLLER.Coins));

        menu.Leave();
        // "Keep it" turns down the warning and the save stays; the same way with "Give it up"
        // removes it.
        menu.Press("New game", "Continue", "New game", "Keep it");
        Assert.True(AutoSave.HasMatch);
        menu.Press("New game", "Give it up");
        Assert.False(AutoSave.HasMatch);
        Assert.Empty(Log.Lines);
        menu.Press("Start match");
        // A score of 0 shows a new match, and 15500 that it was paid for a second time.
        Assert.Equal((0, 15500), (CONTROLLER.TeamList[3].currentMatchScores, CONTROLLER.Coins));
    }

    /// <summary>"Give it up" stood on the way, and nothing told him that he had won.</summary>
    [Fact]
    public void Who_closed_the_game_as_his_side_cheered_is_paid_before_he_plays_again()
    {
        using var menu = Open(coins: 20000);
        menu.Press("Start match");
        Chase.Win();
        menu.Leave();
        Assert.Contains("Your match is over:\nKites 0-61, over 0.0", Notice.Texts(Scene.Current.Root));
        menu.Press("New game", "Continue");
        menu.WaitUntil(static () => !AutoSave.HasMatch);
        // An achievement brings a few more.
        Assert.InRange(CONTROLLER.Coins - 17750, CONTROLLER.QPGift.RewardCoins(), CONTROLLER.QPGift.RewardCoins() + 100);
    }

    [Fact]
    public void Enter_leads_to_a_new_match_but_does_not_give_up_the_old_one()
    {
        using var menu = Open(coins: 20000);
        menu.Press("Start match");
        AutoSave.SaveNow();
        menu.Leave();
        menu.Press("New game");
        menu.Strike("Enter", "Enter");
        Assert.StartsWith("The match that you left will be lost", Notice.Now, StringComparison.Ordinal);
        // On the warning, Enter takes the answer that keeps the match: the game is back on the
        // ground and the save is still there.
        menu.Strike("Enter", "Enter");
        Assert.Equal(("Ground", true), (LoadingScreen.activeSceneName, AutoSave.HasMatch));
    }

    [Fact]
    public void A_match_that_waits_in_one_league_does_not_bar_the_other()
    {
        using var menu = Open(coins: 20000);
        menu.Press("Start match");
        AutoSave.SaveNow();
        menu.Leave();
        // "New game" stands upon the card that leads back.
        menu.Strike("Up", "Enter");
        menu.Press("Women", "Continue", "Start match");
        Assert.Equal("W_Ground", LoadingScreen.activeSceneName);
        // The men's match is kept under this key, and starting one in the women's league must not
        // remove it.
        Assert.True(EncryptedPrefs.HasKey("Exhi_Tarvo"));
    }

    /// <summary>It goes with the club for which it was played; that of the other league stays.</summary>
    [Theory]
    [InlineData("MenClub", "Changing home team will delete your Tournament progress and the single match that you left. Proceed anyway?", false)]
    [InlineData("WomenClub", "Changing home team will delete your Tournament progress. Proceed anyway?", true)]
    public void Who_leaves_his_club_is_told_what_he_loses(string league, string question, bool isMatchThere)
    {
        // The match that is left belongs to the men's league, so the question mentions it just
        // there. The move itself costs 25 of the 100 gold.
        using var menu = Open(coins: 20000, gold: 100);
        menu.Press("Start match");
        AutoSave.SaveNow();
        menu.Leave();
        menu.Press(league, "Club5", "This is home");
        Assert.StartsWith(question, Notice.Now, StringComparison.Ordinal);
        menu.Press("Yes");
        Assert.Equal((75, isMatchThere), (CONTROLLER.Gold, EncryptedPrefs.HasKey("Exhi_Tarvo")));
    }

    [Fact]
    public void A_match_that_cannot_be_read_any_more_gives_way_to_a_new_one()
    {
        using var menu = Open(coins: 20000);
        AutoSave.WriteFile("<SavedDetail>");
        // Open had already entered the page before the broken text was written, so the page is
        // left and entered once more with it in place.
        menu.Press("Back", "Quick play", "Continue");
        menu.Press("Start match");
        menu.Wait(600);
        Assert.Equal(MatchAction.Toss, GroundController.instance!.GameModelScript.action);
    }

    /// <summary>
    /// The first row is sound and must come back from Write unchanged. The next four each spoil one
    /// thing in it: a part is missing, or a number or word is outside what is allowed.
    /// </summary>
    [Theory]
    [InlineData("3|5|1|medium|3|dead|sunny", true)]
    [InlineData("3|5|1|medium|3|dead", false)]
    [InlineData("3|5|4|medium|3|dead|sunny", false)]
    [InlineData("3|8|1|medium|3|dead|sunny", false)]
    [InlineData("3|5|1|brutal|3|dead|sunny", false)]
    [InlineData("", false)]
    public void Choices_that_make_no_sense_are_forgotten(string text, bool isSound) =>
        Assert.Equal(isSound ? text : null, QuickPlayChoices.Read(text)?.Write());

    /// <summary>A batter goes out, another comes in.</summary>
    private static void SwapBatters()
    {
        var squad = CONTROLLER.TotalSquadList[0];
        // The one in the eleven goes first. In the other order the search from the back could find
        // the newcomer as the last batter in and send him out again.
        foreach (var isIn in new[] { true, false })
        {
            GameController.instance!.squadManager.PllClick(Array.FindLastIndex(squad.PlayerList, player =>
                player.BatsmanList.playingXI == isIn && SquadDraft.RoleOf(player) == PlayerRole.Batter && player != squad.PlayerList[squad.CaptainIndex]));
        }
    }

    private static string[] Names(PlayingTeamInfo squad) => Array.ConvertAll(squad.PlayerList, player => player.PlayerName);

    /// <summary>
    /// The wallet is filled before the page opens. The tests compare whole balances, so they rely
    /// on a new walk beginning with no coins and no gold.
    /// </summary>
    private static MenuWalk Open(int coins, int gold = 0)
    {
        var menu = new MenuWalk();
        Wallet.Revise_Coins(Wallet.Earn, coins);
        Wallet.Revise_Gold(Wallet.Earn, gold);
        menu.Press("Quick play");
        return menu;
    }
}
