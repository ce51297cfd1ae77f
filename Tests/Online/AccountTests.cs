namespace Tests;

public sealed class AccountTests : IDisposable
{
    private readonly OnlineGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Everybody_finds_his_own_things_after_another_has_played_in_between()
    {
        game.SignUp("ann");
        Play(coins: 700, club: 3, match: "ann's match");
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        Assert.Equal((0, 0, 1), OnlineGame.Wallet);
        Assert.Equal((-1, "", -1), (CONTROLLER.totalUserData.userData.Tarvo.Hid, Preferences.Get("Exhi_Tarvo", ""), CONTROLLER.LoginBy));

        game.SignUp("bob");
        Play(coins: 40, club: 5, match: "bob's match");
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        game.SignIn("ann");
        AssertIs(700, 3, "ann's match");
        game.Restart();
        AssertIs(700, 3, "ann's match");
        // Another account can be entered without signing out.
        game.SignIn("bob");
        AssertIs(40, 5, "bob's match");
    }

    [Fact]
    public void A_guest_keeps_what_he_has_when_he_signs_up()
    {
        PHPManager.Instance.Revise_Coins(0, 300);
        game.Await(OnlineGame.Client.DoGuestLogin());
        Assert.Equal((300, "GUEST"), (CONTROLLER.Coins, CONTROLLER.ud_UserName));
        PHPManager.Instance.Revise_Coins(1, 100);

        game.SignUp("cid");

        Assert.Equal((200, "cid", PHPManager.MailAccount), (CONTROLLER.Coins, CONTROLLER.ud_UserName, CONTROLLER.LoginBy));
    }

    [Fact]
    public void Who_could_not_sign_up_on_a_full_disk_can_when_there_is_room_again()
    {
        game.Await(OnlineGame.Client.DoGuestLogin());
        game.Restart();
        using (game.Block($"service/{CONTROLLER.ud_uID}.json"))
        {
            Assert.False(game.Await(OnlineGame.Client.SignUp("cid", "Smith", "cid@mail.org", "secret1", avatar: 2)).IsSuccess);
        }
        Assert.Equal(PHPManager.Guest, CONTROLLER.LoginBy);
        game.SignUp("cid");
    }

    /// <summary>Each file that the service or the game writes for it fails in turn.</summary>
    [Fact]
    public void A_sign_out_that_cannot_save_everything_changes_nothing()
    {
        game.SignUp("ann");
        Play(coins: 700, club: 3, match: "ann's match");
        foreach (var file in new[] { $"service/{CONTROLLER.ud_uID}.json", $"players/{CONTROLLER.ud_uID}.dat", "preferences.json" })
        {
            using (game.Block(file))
            {
                game.Await(OnlineGame.Client.OnLogOutButtonClick());
            }
            AssertIs(700, 3, "ann's match");
            Assert.Contains("You stay signed in", Notice.Now, StringComparison.Ordinal);
            PopupHandler.instance?.currentPopUp?.Dismissing?.Press();
        }
    }

    [Theory]
    [InlineData("ann@mail.org", "wrong", "Password invalid! Use FORGOT PASSWORD to recover your account.")]
    [InlineData("nobody@mail.org", "secret1", "Please enter a registered email id.")]
    public void A_refused_sign_in_says_why_and_leaves_the_player_as_he_was(string mail, string password, string notice)
    {
        game.SignUp("ann");
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        game.Await(OnlineGame.Client.DoGuestLogin());
        var guest = CONTROLLER.ud_uID;

        Assert.False(game.Await(OnlineGame.Client.SignIn(mail, password)).IsSuccess);

        Assert.StartsWith(notice, Notice.Now, StringComparison.Ordinal);
        Assert.Equal((guest, PHPManager.Guest), (CONTROLLER.ud_uID, CONTROLLER.LoginBy));
        Assert.False(game.Await(OnlineGame.Client.SignUp("ann", "Smith", "ANN@mail.org", "secret1", 0)).IsSuccess);
    }

    [Fact]
    public void Nobody_finds_a_password_in_the_data_folder()
    {
        game.SignUp("ann");
        Assert.All(Files.In("service"), file => Assert.DoesNotContain("secret1", Files.Read("service/" + file), StringComparison.Ordinal));
        Assert.DoesNotContain("secret1", Files.Read("preferences.json"), StringComparison.Ordinal);
        Assert.DoesNotContain(Log.Lines, line => line.Contains("secret1", StringComparison.Ordinal));
    }

    private static void Play(int coins, int club, string match)
    {
        PHPManager.Instance.Revise_Coins(0, coins);
        CONTROLLER.totalUserData.userData.Tarvo.Hid = CONTROLLER.totalUserData.userData.WTarvo.Hid = club;
        UserDataSynchronizer.instance!.SaveUserData();
        Preferences.Set("Exhi_Tarvo", match);
    }

    private static void AssertIs(int coins, int club, string match) => Assert.Equal(
        (coins, club, match), (CONTROLLER.Coins, CONTROLLER.totalUserData.userData.Tarvo.Hid, Preferences.Get("Exhi_Tarvo", "")));
}
