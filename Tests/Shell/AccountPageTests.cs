/*
 * Accounts are tested through the menu: signing up, signing in and out, a lost password, votes,
 * and the way back to where the player came from. MenuWalk presses buttons by their labels and
 * runs the steps, while PHPManager is called directly where the forms themselves are not in
 * question. Requests take time, so SignUp waits for a notice and Done waits for the end of a
 * request before anything is checked. Wallet, Preferences and CONTROLLER are global and show what
 * has become of the purse, the stored keys and the clubs.
 */
namespace Tests;

public sealed class AccountPageTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new object of this class for each case, so no case walks on in
    /// the menu of another.
    /// </summary>
    private readonly MenuWalk menu = new();

    public void Dispose() => menu.Dispose();

    /// <summary>The fields are first name, last name, address, the same again and password.</summary>
    [Theory]
    [InlineData("", "", "", "", "", "Please fill in all the required fields.")]
    [InlineData("Bartholomew", "Penn", "m@penn.org", "m@penn.org", "sixout7", "First Name can have at most 10 characters.")]
    [InlineData("Marlow", "Penn", "marlow@penn", "marlow@penn", "sixout7", "Please enter a valid email id.")]
    [InlineData("Marlow", "Penn", "m@penn.org", "M@penn.org", "sixout7", "The Email IDs you have entered are not the same.")]
    [InlineData("Marlow", "Penn", "m@penn.org", "m@penn.org", "sixout", "Password must contain")]
    [InlineData("Marlow", "Penn", "m@penn.org", "m@penn.org", "out7?", "Password must contain")]
    [InlineData("Marlow", "Penn", "m @penn.org", "m@penn.org", "sixout7", "Registration success!")]
    public void The_first_thing_that_is_wrong_with_a_new_account_is_told(string first, string last, string mail, string again, string password, string notice)
    {
        menu.Press("Account");
        SignUp(first, last, mail, again, password);
        // Only the beginning is compared, as the password rows give no more than the start of
        // their notice. Bartholomew has 11 letters where 10 are allowed, and "sixout" lacks a
        // digit. M@ and m@ count as different addresses, but a space typed into one of them does
        // no harm.
        Assert.StartsWith(notice, Notice.Now, StringComparison.Ordinal);
    }

    /// <summary>Somebody who sets a match up looks at the deals, and at what an account is.</summary>
    [Fact]
    public void Whoever_leaves_the_account_is_where_he_was_with_the_back_key_of_that_page()
    {
        menu.Press("Quick play", "Coins", "Daily deals", "Sign in", "Back");
        Assert.Contains("Pick squad", MenuWalk.Offered());
        // The back key must now belong to the page with the squad and lead to the main menu. If
        // the account page had kept it, the menu would not be reached.
        menu.Strike("Escape");
        Assert.Contains("Account", MenuWalk.Offered());
    }

    [Fact]
    public void A_double_click_on_back_leads_one_form_back()
    {
        menu.Press("Account", "New here? Sign up");
        // The two clicks are four steps apart, and both forms have a button called Back. If the
        // second click counted too, the sign-in form would be closed as well.
        menu.Do("click Back", steps: 4);
        menu.Do("click Back", steps: 4);
        Assert.Contains("New here? Sign up", MenuWalk.Offered());
    }

    /// <summary>The menu begins anew for him.</summary>
    [Theory]
    [InlineData("Join a room", "LocalMultiplayer", "Create a room", "ChangeGround", "Coins", "Daily deals", "Sign in")]
    [InlineData("Pick squad", "QuickPlay", "Coins", "Daily deals", "Sign in")]
    [InlineData("LocalMultiplayer", "Account")]
    public void Whoever_signs_up_on_his_way_goes_on_there(string where, params string[] way)
    {
        menu.Press(way);
        SignUp("Marlow", "Penn", "m@penn.org", "m@penn.org", "sixout7");
        // The notice has its text before its button can be pressed, hence the wait.
        menu.Wait(60);
        menu.Press("OK");
        menu.Press("Claim");
        Assert.Contains(where, MenuWalk.Offered());
    }

    /// <summary>In each other form of an account enter did what its button does.</summary>
    [Fact]
    public void Who_changes_his_name_saves_it_with_enter()
    {
        menu.Press("Account");
        SignUp("Marlow", "Penn", "m@penn.org", "m@penn.org", "sixout7");
        menu.Wait(60);
        menu.Press("OK", "Claim", "Account", "Edit profile");
        // Tab and End put the cursor behind the name that is already there, so the one letter
        // typed turns Marlow into Marlowy.
        menu.Strike("Tab", "End");
        menu.Do("type y");
        menu.Strike("Enter");
        menu.WaitUntil(static () => Notice.Now.Length > 0);
        Assert.Equal("Marlowy", CONTROLLER.ud_FirstName);
    }

    [Fact]
    public void Whoever_signs_up_as_he_sets_a_match_up_finds_it_again_though_one_waits_in_the_other_league()
    {
        // Starting a quick match costs a fee, so the purse is filled first.
        Wallet.Revise_Coins(Wallet.Earn, 9000);
        menu.Press("Quick play", "Start match");
        // The match is saved in one league, and then the player sets up another in the women's
        // league. After signing up he must be back at the second one, and the saved match must not
        // draw him away.
        AutoSave.SaveNow();
        menu.Leave();
        menu.Press("New game", "Women", "Continue", "Coins", "Daily deals", "Sign in");
        SignUp("Marlow", "Penn", "m@penn.org", "m@penn.org", "sixout7");
        menu.Wait(60);
        menu.Press("OK");
        menu.Press("Claim");
        Assert.Contains("Pick squad", MenuWalk.Offered());
        Assert.Equal(CONTROLLER.GenderState.Women, CONTROLLER.genderState);
    }

    [Fact]
    public void Whoever_has_no_home_club_yet_chooses_it_and_then_goes_on_there()
    {
        menu.Press("LocalMultiplayer", "Create a room", "ChangeGround", "Coins", "Daily deals", "Sign in");
        SignUp("Marlow", "Penn", "m@penn.org", "m@penn.org", "sixout7");
        menu.Wait(60);
        // -1 stands for no club. It is set after the sign-up but before OK is pressed, so the menu
        // that begins anew finds the men's club missing and has to ask for it.
        CONTROLLER.totalUserData.userData.Tarvo.Hid = -1;
        // The way now has a second claim and the choice of a club in it before the room page comes
        // back.
        foreach (var next in new[] { "OK", "Claim", "Claim", "This is home" })
        {
            menu.Press(next);
            menu.Wait(60);
        }
        Assert.Contains("Join a room", MenuWalk.Offered());
    }

    /// <summary>The first purse of the machine has left with the account: he had not a single coin for a match.</summary>
    [Theory]
    [InlineData("Play as a guest", "Play as a guest", "Back")]
    [InlineData("Back", "Back", "Back")]
    public void The_guest_who_plays_after_somebody_has_signed_out_has_a_purse_of_his_own_once(params string[] ways)
    {
        // This marks the first purse of the machine as given, so what the guest gets below must
        // come from a purse of his own.
        Preferences.Set("firstInstallwelcomeBonus", 1);
        Assert.True(Done(PHPManager.Instance.SignUp("Marlow", "Penn", "m@penn.org", "sixout7", avatar: 0)));
        Wallet.Revise_Coins(Wallet.Earn, 700);
        for (var turn = 0; turn < 3; turn++)
        {
            // This also holds on the second and third turn: what the guest received must not get
            // into the account, which still has its 700 coins after he has played.
            Assert.Equal((700, 0), (CONTROLLER.Coins, CONTROLLER.Gold));
            Done(PHPManager.Instance.OnLogOutButtonClick());
            menu.Wait(200);
            // The ways differ in which button is there after signing out, so it is pressed only if
            // it is offered.
            if (MenuWalk.Offered().Contains(ways[turn]))
            {
                menu.Press(ways[turn]);
            }
            menu.Wait(200);
            if (turn == 0)
            {
                // The guest chooses a club in both leagues, hence two presses.
                menu.Press("This is home", "This is home");
                // Who has his clubs on the disk and no purse would never get one.
                Preferences.WaitForDisk();
                // The mark for the bonus must be on the disk before the claim is pressed, or a
                // game closed at this point would cost him the purse.
                Assert.Contains("guestbonus", Files.Read("preferences.json"), StringComparison.Ordinal);
                menu.Press("Claim");
            }
            // On the first turn the claim has just been used up, and on the later ones it must not
            // come back. The purse is the install bonus each time, neither doubled nor lost.
            Assert.DoesNotContain("Claim", MenuWalk.Offered());
            Assert.Equal((CONTROLLER.InstallBonusCoinValue, CONTROLLER.InstallBonusGoldValue), (CONTROLLER.Coins, CONTROLLER.Gold));
            Assert.True(Done(PHPManager.Instance.SignIn("m@penn.org", "sixout7")));
        }
    }

    /// <summary>Each vote brings coins, which nobody without an account could get.</summary>
    [Fact]
    public void Who_is_not_signed_in_keeps_his_votes_and_is_told_why()
    {
        // The menu of this test has asked before there was a service.
        menu.WaitUntil(() => Preferences.Has("dailyinfluencedata"));
        menu.Press("Daily vote");
        // The default of 0 keeps a missing key from passing for the three votes.
        menu.WaitUntil(() => Preferences.Get("gcRemainVote", 0) == 3);
        menu.Wait(70);
        menu.Press("Candidate0", "Vote now");
        menu.WaitUntil(() => Notice.Now.Length > 0);
        Assert.StartsWith("Please sign in", Notice.Now, StringComparison.Ordinal);
        // The refused vote must not have been taken off.
        Assert.Equal(3, Preferences.Get("gcRemainVote", 0));
    }

    /// <summary>They begin at nothing and grow all day.</summary>
    [Fact]
    public void The_shares_of_the_clubs_are_asked_for_whenever_their_page_opens()
    {
        const string shares = "dailyinfluencedata";
        menu.Press("Daily vote");
        menu.WaitUntil(static () => Preferences.Has("gcRemainVote") && Preferences.Has(shares));
        menu.Strike("Escape");
        // The key is deleted while the page is closed, so it can return only if opening the page
        // asks again.
        Preferences.Delete(shares);
        menu.Press("Daily vote");
        menu.WaitUntil(static () => Preferences.Has(shares));
    }

    [Fact]
    public void A_forgotten_password_gives_way_to_the_one_in_the_letter()
    {
        const string mail = "m@penn.org", forgotten = "sixout7";
        Assert.True(Done(PHPManager.Instance.SignUp("Marlow", "Penn", mail, forgotten, avatar: 0)));
        var page = GameController.instance!.userAccountHandler;
        page.Show();
        // The form is opened directly, without walking to it through the menu.
        page.ShowPanels(UserAccountHandler.ForgottenPassword);
        menu.Press("E-mail");
        menu.Do($"type {mail}");
        menu.Press("Send it");
        menu.WaitUntil(() => Notice.Now.StartsWith("New password sent", StringComparison.Ordinal));
        // The popup has to stand before it can be pressed.
        menu.Wait(60);
        menu.Press("OK");

        var letter = Notice.Texts(page.panel).First(text => text.StartsWith("Hello Marlow", StringComparison.Ordinal));
        // The new password is the last word of the letter, so it is what follows the last space.
        Assert.True(Done(PHPManager.Instance.SignIn(mail, letter.Split(' ')[^1])));
        // The old password must stop working once the new one has been sent.
        Assert.False(Done(PHPManager.Instance.SignIn(mail, forgotten)));
    }

    [Fact]
    public void Who_has_mistyped_his_password_types_it_again()
    {
        Assert.True(Done(PHPManager.Instance.SignUp("Marlow", "Penn", "m@penn.org", "sixout7", avatar: 0)));
        Done(PHPManager.Instance.OnLogOutButtonClick());
        menu.Wait(200);
        // After signing out the player is a guest who is offered his purse, and that has to be
        // claimed before the sign-in form can be used.
        menu.Press("Claim", "E-mail");
        menu.Do("type m@penn.org");
        // The first password has two letters swapped. The second is typed in full, so the field
        // must not still hold the first, or the two would be joined.
        foreach (var password in new[] { "sixuot7", "sixout7" })
        {
            Assert.False(PHPManager.IsSignedIn);
            menu.Press("Password");
            menu.Do($"type {password}");
            menu.Strike("Enter");
            // A wrong password ends in a notice and the right one in a signed-in player, so either
            // may end the wait.
            menu.WaitUntil(static () => PHPManager.IsSignedIn || Notice.Now.Length > 0);
            menu.Wait(60);
            // This enter answers the notice, so that the password field can be reached again.
            menu.Strike("Enter");
        }
        Assert.True(PHPManager.IsSignedIn);
    }

    [Fact]
    public void The_account_knows_at_once_that_its_player_has_moved_to_another_club()
    {
        Assert.True(Done(PHPManager.Instance.SignUp("Marlow", "Penn", "m@penn.org", "sixout7", avatar: 0)));
        MenuWalk.GiveClubs();
        // A move to another club costs 25 gold.
        Wallet.Revise_Gold(Wallet.Earn, 25);
        menu.Press("MenClub", "Club5", "This is home", "YES");
        // The move is sent to the service in the background. Asking before that exchange has ended
        // could still bring the old club.
        menu.WaitUntil(static () => ProgressSync.Meeting is { Running: false });
        var asked = ProgressSync.Get_HomeClub_DataFromServer(canShowPopups: false);
        Assert.True(Done(asked));
        // The answer begins with the number of the men's club, and the bar keeps 5 from matching
        // 50.
        Assert.StartsWith("5|", asked.Text("tarvo"), StringComparison.Ordinal);
    }

    /// <summary>Waits for what the player is told.</summary>
    private void SignUp(params string[] fields)
    {
        // Pressing the first field puts the cursor there, and each Tab below leads to the next
        // one. The texts must therefore come in the order of the form, and an empty one just
        // leaves its field blank.
        menu.Press("New here? Sign up", "Agree", "First name, on your shirt");
        foreach (var text in fields)
        {
            menu.Do($"type {text}", steps: 2);
            menu.Strike("Tab");
        }
        menu.Press("Sign up");
        // A refusal ends the wait as well as a success, so the caller has to look at the notice if
        // it matters.
        menu.WaitUntil(static () => Notice.Now.Length > 0);
    }

    /// <summary>
    /// Runs the menu until the request has ended and tells whether it succeeded. Some callers
    /// ignore the answer and use this only to wait.
    /// </summary>
    private bool Done(Request request)
    {
        menu.WaitUntil(() => request.IsDone);
        return request.IsSuccess;
    }
}
