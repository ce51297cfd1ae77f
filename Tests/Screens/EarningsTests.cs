/*
 * Closes matches on a running host and checks what the purse holds, what the price notice says and
 * what the earnings page offers next. The constructor starts the host on the ground scene; Win or
 * Lose sets the scores and goes through End to CloseMatch, after which the tests press buttons by
 * their text and run steps until the effect has arrived. Scores, purse and match length are static
 * state in CONTROLLER and Sides, so a test has to set them before it closes the match or presses
 * the button that reads them.
 */
namespace Tests;

public sealed class EarningsTests : IDisposable
{
    /// <summary>
    /// Ready before the constructor body runs, as Start hands it to the host. Both hosts of the
    /// restart test share it, so the purse can outlast the first one.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("tarvo").FullName;
    private Host host;

    public EarningsTests() => host = Start("Ground");

    /// <summary>
    /// Looked up at each use, because playing again brings new page objects and a kept reference
    /// would still show the finished match.
    /// </summary>
    private static GameModel Match => (GameModel)GroundController.instance!.GameModelScript;

    private static (int Coins, int Gold) Purse => (CONTROLLER.Coins, CONTROLLER.Gold);

    private static IEnumerable<string> Notices => new Popup[] { PopupHandler.instance!.singleActionPopup, PopupHandler.instance!.chargePopup }
        .Where(popup => popup.Owner.Visible).Select(popup => string.Join(" | ", Notice.Texts(popup.Tree)));

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A match of two overs brings 2200 coins; one of twenty, decided by a super over, 22000.</summary>
    [Theory]
    [InlineData(0, false, 2200)]
    [InlineData(3, true, 22000)]
    public void A_win_is_paid_once_and_stays_after_a_restart_of_the_program(int overs, bool superOver, int coins)
    {
        Win(overs, superOver);
        Assert.Equal((coins, 0), Purse);
        Assert.False(AutoSave.HasMatch);
        Match.MatchEarningsScript.HideMe();
        Match.SetMatchEarnings();
        Press(Match.MatchEarningsScript, "Main menu");
        host.RunSteps(2);
        Assert.Equal((coins, 0), Purse);

        host.Dispose();
        // The purse is static and outlasts the host, so values are put back here; otherwise the
        // last check could pass without anything having been stored in the folder.
        Defaults.Restore();
        host = Start("Preloader");
        Assert.Equal((coins, 0), Purse);
    }

    /// <summary>
    /// The price is 900 coins, with 5 gold on top for home 3 and none for home 0. What is missing
    /// is the difference, 900 - 860 = 40 coins or 5 - 3 = 2 gold, and a currency that suffices is
    /// not mentioned.
    /// </summary>
    [Theory]
    [InlineData(0, 900, 0, "Playing this match again costs | 900 | CANCEL | PAY")]
    [InlineData(3, 900, 5, "Playing this match again costs | 900 | 5 | CANCEL | PAY")]
    [InlineData(3, 860, 0, "You are out of 40 COINS and 5 GOLD to restart the match | OK")]
    [InlineData(0, 899, 0, "You are out of 1 COINS to restart the match | OK")]
    [InlineData(3, 2000, 3, "You are out of 2 GOLD to restart the match | OK")]
    public void The_price_of_another_match_or_what_is_missing_is_named(int home, int coins, int gold, string notice)
    {
        Lose();
        CONTROLLER.totalUserData.userData.Tarvo.Hid = home;
        (CONTROLLER.Coins, CONTROLLER.Gold) = (coins, gold);

        Press(Match.MatchEarningsScript, "Restart");
        Assert.Equal([notice], Notices);

        PopupHandler.instance!.currentPopUp!.Dismissing!.Press();
        host.RunSteps(2);
        Assert.Empty(Notices);
        Assert.Equal((coins, gold), Purse);
        Assert.True(Match.MatchEarningsScript.Owner.Visible);
    }

    /// <summary>
    /// 4970 coins and the 30 earned make 5000. Paying takes 4500 coins and 5 of the 6 gold; the
    /// other way takes nothing.
    /// </summary>
    [Theory]
    [InlineData(true, 5000 - 4500, 1)]
    [InlineData(false, 5000, 6)]
    public void Another_match_has_the_same_length_and_begins_from_nothing(bool pays, int coins, int gold)
    {
        Win(overs: 2, superOver: true);
        CONTROLLER.totalUserData.userData.Tarvo.Hid = 5;
        (CONTROLLER.Coins, CONTROLLER.Gold) = (4970, 6);
        var earnings = Match.MatchEarningsScript;
        if (pays)
        {
            Press(earnings, "Restart");
            // The service gives him something while he reads the price.
            Wallet.Revise_Coins(Wallet.Earn, 30);
            Press(PopupHandler.instance!.chargePopup, "PAY");
        }
        else
        {
            Wallet.Revise_Coins(Wallet.Earn, 30);
            Match.AfterRVRestartTheGame();
        }
        host.RunSteps(60);

        Assert.Equal((coins, gold), Purse);
        Assert.Empty(Notices);
        Assert.NotSame(earnings, Match.MatchEarningsScript);
        // The super over had one over and two wickets. Ten and ten show that the length chosen
        // with index 2 is back.
        Assert.Equal((10, 10, 0, 0), (CONTROLLER.totalOvers, CONTROLLER.totalWickets, Sides.UserClub.currentMatchScores, CONTROLLER.currentInnings));
        Assert.False(CONTROLLER.isSuperOver || CONTROLLER.gameCompleted || CONTROLLER.skipToss);
    }

    [Fact]
    public void A_league_goes_on_instead_of_playing_again()
    {
        CONTROLLER.gameMode = CONTROLLER.GameMode.Tournament;
        (CONTROLLER.coinsWon, CONTROLLER.goldWon, CONTROLLER.CurrentPage) = (0, 12, "tournamentpanel");
        Match.SetMatchEarnings();
        Match.MatchEarningsScript.ShowMe();
        host.RunSteps(2);

        Assert.Equal(["Match earnings", "0", "12", "Main menu", "Summary", "Next"], Notice.Texts(Match.MatchEarningsScript.Tree));
        Assert.Equal((0, 12), Purse);
    }

    /// <summary>Whoever ends the last scenes with one key after the other is still at it, and may hold the last one down.</summary>
    [Fact]
    public void Nobody_leaves_a_result_that_he_has_not_seen()
    {
        var match = Match;
        match.CloseMatch();
        // Six rounds of two strokes, four steps each, make 48 steps of fresh keys; the loop after
        // them adds 30 steps of a held one.
        for (var press = 0; press < 6; press++)
        {
            Strike(Key.Enter);
            Strike(Key.Escape);
        }
        Devices.Press(Key.Enter);
        for (var step = 0; step < 30; step++)
        {
            host.RunSteps(1);
            Devices.Press(Key.Enter, again: true);
        }
        Assert.False(match.gameQuit);
        Assert.Null(PopupHandler.instance!.currentPopUp);

        // Only a key let go and struck afresh leaves the page, which also proves that the page
        // does listen.
        Devices.Release(Key.Enter);
        Strike(Key.Enter);
        Assert.True(match.gameQuit);

        void Strike(Key key)
        {
            Devices.Press(key);
            Devices.Release(key);
            host.RunSteps(4);
        }
    }

    private Host Start(string first)
    {
        QuickMatch.Enter();
        (string, Func<Scene>)[] scenes = [("Preloader", () => new StartScene()), ("MainMenu", () => new MenuScene()), ("Ground", () => new GroundScene())];
        var started = new Host(folder, seed: 3, window: false, [scenes.First(scene => scene.Item1 == first), .. scenes.Where(scene => scene.Item1 != first)]);
        started.RunSteps(30);
        return started;
    }

    /// <summary>
    /// The first save holds the level match at its chosen length, the second the super over with
    /// its own wickets and overs. The winning run comes after both, so only the live scores decide.
    /// </summary>
    private void Win(int overs, bool superOver)
    {
        (CONTROLLER.oversSelectedIndex, CONTROLLER.currentInnings) = (overs, 1);
        Sides.UserClub.currentMatchScores = Sides.OpponentClub.currentMatchScores = 30;
        AutoSave.SaveNow();
        if (superOver)
        {
            CONTROLLER.isSuperOver = true;
            CONTROLLER.totalWickets = 2;
            CONTROLLER.oversSelectedIndex = 0;
            CONTROLLER.Overs[0] = 1;
            AutoSave.SaveNow();
        }
        Sides.UserClub.currentMatchScores = 31;
        End();
    }

    private void Lose()
    {
        Sides.OpponentClub.currentMatchScores = 1;
        End();
        Assert.Equal((0, 0), Purse);
    }

    /// <summary>Achievements pay by themselves; here there are none left.</summary>
    private void End()
    {
        CONTROLLER.achievementsDataFile.allAchievements.ForEach(each => each.completed = true);
        Match.CloseMatch();
        host.RunSteps(2);
    }

    /// <summary>
    /// Single throws unless exactly one button that is on bears the text.
    /// </summary>
    private static void Press(Screen page, string text) => Parts(page.Tree).OfType<Button>().Single(button => button.Value == text).Press();

    /// <summary>
    /// A part that is off hides its whole branch, so a button on a hidden panel is not found.
    /// </summary>
    private static IEnumerable<SceneObject> Parts(SceneObject part) =>
        part.On ? part.Children.SelectMany(Parts).Prepend(part) : [];
}
