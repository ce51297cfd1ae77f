/*
 * Takes players through signing up, signing out, guest play and restarts, and checks that
 * everybody finds his own coins, clubs and matches again. Play gives the present player
 * recognisable things and AssertIs compares them later; in between a test blocks, damages or
 * removes files, or changes who is signed in. Calls of the client return requests that run while
 * game.Await waits for them. SlowWay stands before the local service where an answer has to come
 * late or fail. The state lies in static classes and in files, which is why every test works
 * through its own OnlineGame.
 */
using System.Text.RegularExpressions;

namespace Tests;

public sealed class AccountTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test and disposes it afterwards, so no test sees the
    /// accounts of another.
    /// </summary>
    private readonly OnlineGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Everybody_finds_his_own_things_after_another_has_played_in_between()
    {
        game.SignUp("ann");
        Play(coins: 700, club: 3, match: "ann's match");
        string[] files = [".Tarvo_DUS.dat", ".WTarvoTeam.dat", ".U11TarvoTeam.dat"];
        Assert.All(files, file => Files.Write(file, "ann's clubs"));
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        Assert.DoesNotContain(files, Files.Has);
        Assert.Equal((0, 0, 1), OnlineGame.Wallet);
        // Nobody is signed in now: the club is -1, the match is empty and LoginBy is -1. Anything
        // else would be ann's and would pass to the next player.
        Assert.Equal((-1, "", -1), (CONTROLLER.totalUserData.userData.Tarvo.Hid, Preferences.Get("Exhi_Tarvo", ""), CONTROLLER.LoginBy));

        game.SignUp("bob");
        // All values differ from ann's, so a leftover of either player shows in the comparisons
        // below.
        Play(coins: 40, club: 5, match: "bob's match");
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        game.SignIn("ann");
        AssertIs(700, 3, "ann's match");
        Assert.All(files, file => Assert.Equal("ann's clubs", Files.Read(file)));
        // A restart shows that ann's things are on the disk and not just in memory.
        game.Restart();
        AssertIs(700, 3, "ann's match");
        // Another account can be entered without signing out.
        game.SignIn("bob");
        AssertIs(40, 5, "bob's match");
    }

    [Fact]
    public void A_squad_outlives_the_new_short_name_of_its_club()
    {
        SealedText.Write(".Tarvo_WIN.dat", "squad");
        // Without this key the next start treats the squads as still named the old way. It moves
        // the file and does not copy it: WND holds the squad and WIN is gone.
        EncryptedPrefs.DeleteKey("E_KitesV01");
        game.Restart();
        Assert.Equal(("squad", false), (SealedText.Read(".Tarvo_WND.dat"), Files.Has(".Tarvo_WIN.dat")));
    }

    /// <summary>Three single matches open the league. The count goes no further, so that it would stay closed to whoever comes after him.</summary>
    [Fact]
    public void Matches_of_one_player_do_not_count_for_the_next()
    {
        game.SignUp("ann");
        CONTROLLER.quickplayCount = 3;
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        Assert.Equal(0, CONTROLLER.quickplayCount);
    }

    [Fact]
    public void A_guest_keeps_what_he_has_when_he_signs_up()
    {
        Wallet.Revise_Coins(Wallet.Earn, 300);
        game.Await(OnlineGame.Client.DoGuestLogin());
        Assert.Equal((300, "GUEST"), (CONTROLLER.Coins, CONTROLLER.ud_UserName));
        Wallet.Revise_Coins(Wallet.Spend, 100);

        // Signing up goes on from the guest's wallet: 300 earned less 100 spent leaves 200, now
        // under a mail account.
        game.SignUp("cid");

        Assert.Equal((200, "cid", PHPManager.MailAccount), (CONTROLLER.Coins, CONTROLLER.ud_UserName, CONTROLLER.LoginBy));
    }

    [Fact]
    public void Who_could_not_sign_up_on_a_full_disk_can_when_there_is_room_again()
    {
        game.Await(OnlineGame.Client.DoGuestLogin());
        game.Restart();
        // The blocked file is the guest's own account at the service, so signing up has to write
        // there. The block ends with the using, and the same sign-up must then succeed, so the
        // failed try may not leave him half signed up.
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
        // The account at the service, the player's things put aside on this machine, and the
        // preferences. A failure at any of them has to leave ann signed in with everything she
        // had.
        foreach (var file in new[] { $"service/{CONTROLLER.ud_uID}.json", $"players/{CONTROLLER.ud_uID}.dat", "preferences.json" })
        {
            using (game.Block(file))
            {
                game.Await(OnlineGame.Client.OnLogOutButtonClick());
            }
            AssertIs(700, 3, "ann's match");
            Assert.Contains("You stay signed in", Notice.Now, StringComparison.Ordinal);
            // The notice is closed so that the next round cannot pass on the message of this one.
            PopupHandler.instance?.currentPopUp?.Dismissing?.Press();
        }
    }

    /// <summary>The second file is a copy, as programs leave it that keep two machines alike.</summary>
    [Theory]
    [InlineData("{0}.json", "")]
    [InlineData("{0}.json", "{\"Id\":")]
    [InlineData("{0} (copy).json", null)]
    public void An_account_outlives_a_damaged_file_and_a_copy_of_it(string file, string? content)
    {
        game.SignUp("ann");
        var id = CONTROLLER.ud_uID;
        Play(coins: 700, club: 3, match: "ann's match");
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        // Null as content stands for the bytes of the real account, which makes the third case an
        // exact copy beside an intact file. The first two overwrite the account itself, with
        // nothing and with JSON that breaks off.
        Files.Write(string.Format(null, "service/" + file, id), content ?? Files.Read($"service/{id}.json")!);
        game.Restart();

        game.SignIn("ann");

        AssertIs(700, 3, "ann's match");
    }

    /// <summary>Whatever did not come with the sign-in comes at the next start, and nothing empty takes its place at the service.</summary>
    [Theory]
    [InlineData("no question")]
    [InlineData("action=gethomeclub")]
    [InlineData("action=get_achievements")]
    public void Progress_follows_its_player_to_another_machine(string unanswered)
    {
        game.SignUp("ann");
        Play(coins: 700, club: 3, match: "");
        CONTROLLER.achievementsDataFile.allAchievements[2].currentUnitCount = 7;
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        // Removes what this machine keeps of its players, so that it stands for another one.
        game.ForgetPlayers();
        using var broken = new SlowWay(unanswered);
        // Cut is called before the first question, so a matching one fails at once and does not
        // wait. The text "no question" is meant to match none and gives the case in which
        // everything is answered.
        broken.Cut();
        ServiceLink.instance!.Connect("", way: broken);
        game.SignIn("ann");
        game.Restart();

        EnterMenu();
        AssertIs(700, 3, "");
        Assert.Equal(7, CONTROLLER.achievementsDataFile.allAchievements[2].currentUnitCount);
    }

    [Fact]
    public void A_record_that_is_damaged_comes_back_from_the_service()
    {
        game.SignUp("ann");
        Play(coins: 700, club: 3, match: "");
        // The service must have the club before the local record is spoiled, or there would be
        // nothing to fetch it from.
        game.Await(ProgressSync.Update_HomeClub_DatatoServer(canShowPopups: false));
        Preferences.Set(CONTROLLER.userDataPrefKey, "damaged");
        game.Restart();

        EnterMenu();
        AssertIs(700, 3, "");
    }

    [Fact]
    public void A_guest_whose_things_are_damaged_can_play_on()
    {
        game.SignUp("ann");
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        game.Await(OnlineGame.Client.DoGuestLogin());
        Play(coins: 300, club: 5, match: "");
        // Two requests are needed: the first carries the coins, the second the club.
        game.Await(WalletSync.SyncPointsToServer());
        game.Await(ProgressSync.Update_HomeClub_DatatoServer(canShowPopups: false));
        var guest = CONTROLLER.ud_uID;
        // Signing in over the guest puts his things aside under his id, and that file is the one
        // damaged next.
        game.SignIn("ann");
        Files.Write($"players/{guest}.dat", "damaged");
        game.Await(OnlineGame.Client.OnLogOutButtonClick());

        game.Await(OnlineGame.Client.DoGuestLogin());

        // The same id shows that the guest was recognised and not replaced by a new one, who would
        // have neither coins nor club.
        Assert.Equal(guest, CONTROLLER.ud_uID);
        AssertIs(300, 5, "");
    }

    [Fact]
    public async Task A_late_answer_to_a_guest_does_not_take_the_place_of_who_has_signed_in_since()
    {
        game.SignUp("ann");
        Wallet.Revise_Coins(Wallet.Earn, 700);
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        // Holds back the question of the guest login, while the sign-in of ann, started after it,
        // passes.
        using var slow = new SlowWay("type=gu");
        ServiceLink.instance!.Connect("", way: slow);
        var guest = OnlineGame.Client.DoGuestLogin();
        var ann = OnlineGame.Client.SignIn("ann@mail.org", "secret1");
        // The service answers outside the steps of the game, so real time has to pass too: 100
        // times 5 ms are at least half a second in which ann's answer can arrive before the
        // guest's is let go.
        for (var step = 0; step < 100; step++)
        {
            game.Run(1);
            await Task.Delay(5);
        }
        slow.Answer();
        game.Await(guest);
        game.Await(ann);

        Assert.Equal(("ann", PHPManager.MailAccount, 700), (CONTROLLER.ud_UserName, CONTROLLER.LoginBy, CONTROLLER.Coins));
    }

    [Fact]
    public void A_fault_of_the_service_leaves_nobody_waiting()
    {
        game.SignUp("ann");
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        var file = $"service/{Files.In("service").Single(name => name.EndsWith(".json", StringComparison.Ordinal))}";
        // The pattern stops before the closing quote, so the file remains valid JSON and just the
        // stored password becomes unreadable to the service.
        Files.Write(file, Regex.Replace(Files.Read(file)!, "\"Password\":\"[^\"]*", "\"Password\":\"no.hash"));
        game.Restart();
        // The fault is expected here, so the strict log is off for this one sign-in and on again
        // straight after it.
        Log.Strict = false;
        Assert.False(game.Await(OnlineGame.Client.SignIn("ann@mail.org", "secret1")).IsSuccess);
        Log.Strict = true;
        Assert.False(CONTROLLER.isLoadingpage);
    }

    /// <summary>The service may be another one, and its names are no ways on this disk.</summary>
    [Fact]
    public void The_name_of_a_player_leads_to_no_other_file()
    {
        Files.Write(".Tarvo_ABC.dat", "squad");
        // Taken as a path, players/../.Tarvo_ABC.dat would be the squad file written above. The
        // single file in the folder shows that the name was turned into one that stays inside it.
        Assert.True(PlayerShelf.Change("../.Tarvo_ABC", "", static () => { }));
        Assert.True(PlayerShelf.Has("../.Tarvo_ABC"));
        Assert.Single(Files.In("players"));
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

    /// <summary>What is missing of the player's progress is asked for there, beside play.</summary>
    private void EnterMenu()
    {
        // Nothing is handed back here to wait for, so AwaitMeeting has to follow before a test
        // looks at the result.
        OnlineGame.Client.SyncDatas(isInitialSync: true);
        game.AwaitMeeting();
    }

    /// <summary>
    /// Coins are added to those already there, so the amounts asserted later hold for a player who
    /// begins with none. The club is set in two records and saved at once, or a restart would lose
    /// it.
    /// </summary>
    private static void Play(int coins, int club, string match)
    {
        Wallet.Revise_Coins(Wallet.Earn, coins);
        CONTROLLER.totalUserData.userData.Tarvo.Hid = CONTROLLER.totalUserData.userData.WTarvo.Hid = club;
        UserDataSynchronizer.instance!.SaveUserData();
        Preferences.Set("Exhi_Tarvo", match);
    }

    private static void AssertIs(int coins, int club, string match) => Assert.Equal(
        (coins, club, match), (CONTROLLER.Coins, CONTROLLER.totalUserData.userData.Tarvo.Hid, Preferences.Get("Exhi_Tarvo", "")));

    /// <summary>The service of the game, which keeps one question waiting.</summary>
    private sealed class SlowWay(string question) : DelegatingHandler(new LocalService())
    {
        /// <summary>
        /// Can be completed once; a second Answer or Cut would throw. From then on matching
        /// questions no longer wait: they pass after Answer and fail after Cut.
        /// </summary>
        private readonly TaskCompletionSource answers = new();

        public void Answer() => answers.SetResult();

        public void Cut() => answers.SetException(new HttpRequestException());

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            // Compares plain text in the body, so a question without a body cannot be sent this
            // way. Reading buffers the content, and the service can read it again.
            if ((await request.Content!.ReadAsStringAsync(cancellationToken)).Contains(question, StringComparison.Ordinal))
            {
                // The token ends the wait when the request is cancelled, even if no answer is ever
                // released.
                await answers.Task.WaitAsync(cancellationToken);
            }
            return await base.SendAsync(request, cancellationToken);
        }
    }
}
