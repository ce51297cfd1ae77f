/*
 * Checks that progress, choices and purchases from two machines come together through the service,
 * with nothing lost and nothing paid twice. The constructor signs the player up on one machine and
 * in on the other, so a test starts on the second with 1000 gold already reported. From there
 * ChangeMachine carries the service's folder across, while EnterMenu runs the meeting that
 * exchanges progress. Handlers put in front of the local service refuse a question or lose it,
 * until Connect sets another way.
 */
namespace Tests;

/// <summary>One player at two machines, who stays signed in on both.</summary>
public sealed class MachinesTests : IDisposable
{
    private readonly OnlineGame game = new();

    public MachinesTests()
    {
        game.SignUp("ann");
        Wallet.Revise_Gold(Wallet.Earn, 1000);
        // Reported before the change, since only the service's folder moves along: gold not yet
        // told would stay behind on the first machine.
        game.Await(WalletSync.SyncPointsToServer());
        game.ChangeMachine();
        game.SignIn("ann");
    }

    private static UserData Record => CONTROLLER.totalUserData.userData;

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_was_bought_and_reached_on_either_comes_together()
    {
        Effects.BuyFX(Effects.Hits, 2);
        CONTROLLER.achievementsDataFile.allAchievements[4].currentUnitCount = 7;
        Play(ground: 2, overs: 5);
        EnterMenu();
        game.ChangeMachine();
        Effects.BuyFX(Effects.Trails, 3);
        CONTROLLER.achievementsDataFile.allAchievements[5].currentUnitCount = 9;
        Play(ground: 3, overs: 3000);
        EnterMenu();
        AssertHasBoth();
        // Back to the machine that has not heard of the second purchase; its next meeting has to
        // bring it.
        game.ChangeMachine();
        EnterMenu();
        AssertHasBoth();

        static void AssertHasBoth()
        {
            Assert.Equal((true, true), (Effects.IsOwned(Effects.Hits, 2), Effects.IsOwned(Effects.Trails, 3)));
            Assert.Equal([7, 9], CONTROLLER.achievementsDataFile.allAchievements[4..6].Select(each => each.currentUnitCount));
            // Both texts count grounds from 0: 5 overs at ground 2 and 3000 at ground 3. Only the
            // 3000 were enough to mark a stadium as well.
            Assert.Equal(("0-0-5-3000-0-0-0-0", "0-0-0-1-0-0-0-0"), (Record.Overs, Record.Stadiums));
        }
    }

    /// <summary>The player would wait for the disk at each return to the menu.</summary>
    [Fact]
    public void A_meeting_that_brings_nothing_new_writes_no_record()
    {
        EnterMenu();
        // The first visit may still have something to merge and write; only after it is there
        // nothing new.
        var before = Preferences.Get(CONTROLLER.userDataPrefKey, "");
        EnterMenu();
        Assert.Equal(before, Preferences.Get(CONTROLLER.userDataPrefKey, ""));
    }

    [Theory]
    [InlineData("0")]
    [InlineData("5")]
    public void A_refused_question_costs_nothing_that_the_service_has(string status)
    {
        CONTROLLER.achievementsDataFile.allAchievements[4].currentUnitCount = 7;
        EnterMenu();
        game.ChangeMachine();
        // This machine has not met the service since the 7 was reached. If it took the refusal for
        // an empty list and told its own state, the 7 would be gone.
        ServiceLink.instance!.Connect("", way: new RefusingWay(status));
        EnterMenu();
        ServiceLink.instance!.Connect("");
        EnterMenu();
        Assert.Equal(7, CONTROLLER.achievementsDataFile.allAchievements[4].currentUnitCount);
    }

    /// <summary>Without his players there is no eleven on a new machine, and none may go to the service from there.</summary>
    [Fact]
    public void An_eleven_outlives_a_service_that_does_not_say_whom_its_player_owns()
    {
        Choose(3);
        EnterMenu();
        // Empties the record in memory, as on a new machine, while the service still keeps the
        // choice of 3.
        CONTROLLER.totalUserData = new();
        ServiceLink.instance!.Connect("", way: new RefusingWay("0", "player/unlocked", "unlocked_players"));
        EnterMenu();
        ServiceLink.instance!.Connect("");
        EnterMenu();
        Assert.Equal((3, 3), Choice);
    }

    /// <summary>A service may have no other word for that than the one by which it refuses. The guest before has told it the same things.</summary>
    [Fact]
    public void First_things_reach_a_service_that_will_not_say_that_it_keeps_nothing()
    {
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        game.Await(OnlineGame.Client.DoGuestLogin());
        CONTROLLER.achievementsDataFile.allAchievements[4].currentUnitCount = 7;
        EnterMenu();
        // The question for the achievements is refused each time, and the field called guest
        // arrives under another name. The 7 must have gone up with the sign-up all the same, since
        // the other machine can learn of it only from the service.
        ServiceLink.instance!.Connect("", way: new RefusingWay("0", unread: "guest"));
        game.SignUp("bob");
        game.ChangeMachine();
        game.SignIn("bob");
        Assert.Equal(7, CONTROLLER.achievementsDataFile.allAchievements[4].currentUnitCount);
    }

    [Fact]
    public void The_newer_choice_of_a_home_club_and_an_eleven_stands()
    {
        Choose(3);
        EnterMenu();
        game.ChangeMachine();
        EnterMenu();
        Assert.Equal((3, 3), Choice);
        Choose(5);
        EnterMenu();
        // The machine that is returned to still holds the 3, so its meeting must take the newer 5
        // and not put the older choice back.
        game.ChangeMachine();
        EnterMenu();
        Assert.Equal((5, 5), Choice);
    }

    /// <summary>Nobody can get him any more; whoever has him in his eleven plays on with him.</summary>
    [Fact]
    public void A_withdrawn_player_keeps_his_place()
    {
        Choose(3);
        EnterMenu();
        var player = Record.Tarvo.PlayingXI.P11Mid[0];
        GameSettings.U11RemovePlayers = $"{player}$";
        EnterMenu();
        game.ChangeMachine();
        // ChangeMachine restores the defaults, so the withdrawal has to be stated again here.
        GameSettings.U11RemovePlayers = $"{player}$";
        EnterMenu();
        Assert.Equal((player, false), (Record.Tarvo.PlayingXI.P11Mid[0], Record.Tarvo.IsUnlocked(player)));
    }

    [Fact]
    public void Who_signs_out_finds_all_that_he_has_on_the_other_machine()
    {
        Lose("sync_points", isHeard: true);
        Wallet.Revise_Coins(Wallet.Earn, 30);
        game.Await(WalletSync.SyncPointsToServer());
        Wallet.Revise_Coins(Wallet.Earn, 400);
        ServiceLink.instance!.Connect("");
        // Signing out has two things to settle: the report of 30, which the service heard though
        // its answer was lost, and the 400 earned since. A result of 460 would mean that the 30
        // counted twice, one of 30 that the 400 stayed behind.
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        Assert.Equal("", CONTROLLER.ud_uID);

        game.ChangeMachine();
        game.Await(WalletSync.SyncPointsToServer());

        Assert.Equal(430, CONTROLLER.Coins);
    }

    [Fact]
    public void A_report_counts_once_however_much_was_played_elsewhere_before_it_comes_again()
    {
        Lose("sync_points", isHeard: true);
        Wallet.Revise_Coins(Wallet.Earn, 30);
        game.Await(WalletSync.SyncPointsToServer());
        game.ChangeMachine();
        for (var report = 0; report < 50; report++)
        {
            game.Await(WalletSync.SyncPointsToServer());
        }
        // The first machine still takes its report for unheard and sends it again, after fifty
        // others have come from elsewhere. 60 coins would show that it was counted a second time.
        game.ChangeMachine();
        game.Await(WalletSync.SyncPointsToServer());
        Assert.Equal(30, CONTROLLER.Coins);
    }

    /// <summary>The order of the first machine got lost, or only its answer.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_card_that_is_ordered_on_both_is_paid_once(bool isHeard)
    {
        Lose("players_purchase", isHeard);
        Buy();
        game.ChangeMachine();
        Buy();
        EnterMenu();
        game.ChangeMachine();
        EnterMenu();
        EnterMenu();
        // The card costs 120, so one payment leaves 880 of the 1000 gold; a second would leave
        // 760.
        Assert.Equal((880, true), (CONTROLLER.Gold, PlayerOf(Card).IsOwned));
    }

    [Fact]
    public void A_card_is_paid_before_its_buyer_signs_out()
    {
        Lose("players_purchase", isHeard: true);
        Buy();
        ServiceLink.instance!.Connect("");
        // The service has noted the purchase, but this machine was never told. Signing out must
        // clear that up and report the payment, or the other machine would find the card owned and
        // the gold still whole.
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        game.ChangeMachine();
        EnterMenu();
        Assert.Equal((880, true), (CONTROLLER.Gold, PlayerOf(Card).IsOwned));
    }

    /// <summary>It was known then, and his first things stayed behind as he signed in, or what he had won as a guest since.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    [InlineData(false, true)]
    public void Who_has_not_heard_that_he_has_an_account_asks_again(bool wasGuest, bool isGuest)
    {
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        // wasGuest says whether he played as a guest before the sign-up whose answer is lost,
        // isGuest whether he does so before he repeats it.
        game.Await(wasGuest ? OnlineGame.Client.DoGuestLogin() : Request.Ended);
        Wallet.Revise_Coins(Wallet.Earn, 500);
        Lose("createuser", isHeard: true);
        // SignUp asserts its own success, so its failed assertion is what is expected: the account
        // exists at the service, but the answer never came.
        Assert.Throws<Xunit.Sdk.TrueException>(() => game.SignUp("bob"));
        ServiceLink.instance!.Connect("");
        game.Await(isGuest ? OnlineGame.Client.DoGuestLogin() : Request.Ended);
        game.SignUp("bob");
        Assert.Equal((500, true), (CONTROLLER.Coins, Preferences.Has(PHPManager.BonusWaits)));

        // Nobody has a second present by asking once more.
        game.Await(OnlineGame.Client.OnLogOutButtonClick());
        // The repeated sign-up was heard this time, so another one for the same address is refused
        // like that of a stranger.
        Assert.Throws<Xunit.Sdk.TrueException>(() => game.SignUp("bob"));
    }

    private static void Play(int ground, int overs)
    {
        CONTROLLER.opponentTeamIndex = ground;
        LoadPlayerPrefs.instance!.IncreaseOversPlayed(overs);
    }

    /// <summary>The cards on sale are the same on both.</summary>
    private string Card { get; set; } = "";

    private static DealPlayer PlayerOf(string card) => DealPlayer.Read(System.Text.Json.JsonDocument.Parse(card).RootElement[0])!;

    private void Buy()
    {
        game.Await(PlayerDeals.GetPlayerDealsDatas(isPack: false, canShowPopups: false));
        Card = PlayerDeals.Daily[0].InfoJson;
        game.Await(DealOrders.UpdatePlayerDealsPurchaseStatustoserver(PlayerDeals.Daily[0]));
    }

    /// <summary>
    /// The second number is the place of the first P11Mid player among the unlocked ones, or -1 if
    /// he is not there. After Choose(3) both are 3.
    /// </summary>
    private static (int Club, int First) Choice => (Record.Tarvo.Hid, Record.Tarvo.UnlockedPlayers.IndexOf(Record.Tarvo.PlayingXI.P11Mid[0]));

    private static void Choose(int choice)
    {
        (Record.Tarvo.Hid, Record.WTarvo.Hid, Record.Tarvo.PlayingXI.P11Mid[0]) = (choice, choice, Record.Tarvo.UnlockedPlayers[choice]);
        UserDataSynchronizer.instance!.SaveUserData();
    }

    /// <summary>What the menu asks and tells is heard by then.</summary>
    private void EnterMenu()
    {
        // SyncDatas only starts the meeting. Without the wait a test would compare, or change the
        // machine, before the answers are in.
        OnlineGame.Client.SyncDatas(isInitialSync: true);
        game.AwaitMeeting();
    }

    private static void Lose(string path, bool isHeard) => ServiceLink.instance!.Connect("", way: new LosingWay(path, isHeard));

    /// <summary>The service of the game on a bad day: it does not answer one question, which is usually that for the achievements.</summary>
    /// <param name="unread">A field that it knows nothing of.</param>
    private sealed class RefusingWay(string status, string path = "get_achievements", string root = "get_achievements", string unread = "none")
        : DelegatingHandler(new LocalService())
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            // Answered here without passing the question on, so the service never learns of it.
            // Status 5 gives {"get_achievements":{"status":"5"}}.
            if (request.RequestUri!.AbsolutePath.EndsWith(path, StringComparison.Ordinal))
            {
                return new() { Content = new StringContent($$$"""{"{{{root}}}":{"status":"{{{status}}}"}}""") };
            }
            var form = await request.Content!.ReadAsStringAsync(cancellationToken);
            // The signs around the name keep the match to a whole field name; a field at the very
            // start of the form has no & before it and would stay.
            request.Content = new StringContent(form.Replace($"&{unread}=", "&unread=", StringComparison.Ordinal));
            return await base.SendAsync(request, cancellationToken);
        }
    }

    /// <summary>The service of the game, of which one question or its answer gets lost.</summary>
    private sealed class LosingWay(string path, bool isHeard) : DelegatingHandler(new LocalService())
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            var isLost = request.RequestUri!.AbsolutePath.EndsWith(path, StringComparison.Ordinal);
            // If heard, the service acts first and only its answer is dropped; otherwise it is
            // never asked. The game sees the same exception in both cases and cannot tell them
            // apart.
            var answer = isHeard || !isLost ? await base.SendAsync(request, cancellationToken) : null;
            return isLost ? throw new HttpRequestException() : answer!;
        }
    }
}
