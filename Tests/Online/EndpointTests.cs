/*
 * Sends the client's questions to the local service and looks at the answers, above all at the
 * tables of points. Points are posted first, given a few steps and then synchronised, and the
 * boards are read after that. Boards makes questions for the given tables and Mine reads the
 * player's own line in one of them.
 */
namespace Tests;

public sealed class EndpointTests
{
    /// <summary>Each question that the game can ask, after a first match has brought points for a club.</summary>
    [Fact]
    public void The_service_of_the_game_answers_everything_that_its_client_asks()
    {
        using var game = new OnlineGame();
        game.SignUp("ann");
        var record = CONTROLLER.totalUserData.userData;
        (record.Tarvo.Hid, record.WTarvo.Hid) = (3, 2);
        WalletSync.PostLBdatasTEMP(120, 1, 4, showLoading: false);
        game.Run(5);
        game.Await(WalletSync.SyncPointsToServer());
        game.Await(PlayerDeals.GetPlayerDealsDatas(isPack: false, canShowPopups: true));
        // Functions and not requests, so that each question is put when its turn comes and sees
        // what the earlier ones changed. Daily[0] needs the deals fetched just above.
        Func<Request>[] questions =
        [
            WalletSync.SyncPointsToServer, () => ProgressSync.Update_HomeClub_DatatoServer(true), () => ProgressSync.Update_AchievementDataToServer(true),
            () => ProgressSync.Update_SFX_DataToServer(true), () => ProgressSync.Update_U11_DatatoServer(true),
            () => ProgressSync.Get_HomeClub_DataFromServer(true), ProgressSync.Get_AchievementDataFromServer,
            ProgressSync.Get_SFX_DataFromServer, ProgressSync.Get_U11_DataFromServer, ProgressSync.Sync_U11_DataFromServer,
            () => PlayerDeals.GetPlayerDealsDatas(isPack: true, canShowPopups: true), () => DealOrders.UpdateDealsRvStatustoserver(PlayerDeals.Daily[0]),
            () => DealOrders.UpdatePlayerDealsPurchaseStatustoserver(PlayerDeals.Daily[0]),
            () => OnlineGame.Client.UpdateEditProfileInfotoServer("Anna", "Smith", "ann@mail.org"),
            () => OnlineGame.Client.ForgetPasswordRequest("ann@mail.org"), StoreGoods.GetProducts,
            () => StoreGoods.UpdateStatusToServerForLocalPurchase("coins", "CoinsPack_0"), .. Boards(tables: [0, 1]),
        ];
        foreach (var (ask, place) in questions.Select((ask, place) => (ask, place)))
        {
            Assert.True(game.Await(ask()).IsSuccess, $"question {place}: {Notice.Now}");
        }
        // The 120 posted come back as 12, first in rank. The name is Anna and not ann, because the
        // profile was edited among the questions.
        Assert.Equal(("12", "1", "Anna"), (Mine(game, "game_points"), Mine(game, "rank"), Mine(game, "uname")));
        Assert.Equal("0|0|0|100|0|0|0|0", $"{game.Await(GameChangerDay.GetDailyLeader()).Find("ratio")}");
        // Nobody has played for the women's club or with an eleven of his own.
        Assert.All(Boards(tables: [2, 3]), ask => Assert.Equal("2", game.Await(ask()).Status));
        Assert.False(CONTROLLER.isLoadingpage);
    }

    /// <summary>Otherwise they would lead every table until that day.</summary>
    [Fact]
    public void Points_of_a_clock_that_was_ahead_count_on_their_day()
    {
        using var game = new OnlineGame();
        var now = new DateTime(2027, 6, 5, 9, 30, 0, DateTimeKind.Utc);
        // The clock reads the variable at every call, so assigning to now moves the time for the
        // game.
        TrustedClock.Device = () => now;
        game.SignUp("ann");
        WalletSync.PostLBdatasTEMP(120, 1, 4, showLoading: false);
        game.Run(5);
        game.Await(WalletSync.SyncPointsToServer());

        Assert.Equal("1", Board());
        // A year earlier the points lie in the future and the table answers 2, as one without
        // entries does. Back on their day they count again, so they were held back and not
        // deleted.
        now = now.AddYears(-1);
        Assert.Equal("2", Board());
        now = now.AddYears(1);
        Assert.Equal("1", Board());

        string Board() => game.Await(LB_Datas.GetLBdatasFromServer(0, 2)).Status;
    }

    /// <summary>
    /// Reads table 1 in period 2. It throws if the answer has no details of the player, so he must
    /// have points there.
    /// </summary>
    private static string Mine(OnlineGame game, string name) =>
        Request.Find(game.Await(LB_Datas.GetLBdatasFromServer(1, 2)).Find("mydetails")!.Value, name).ToString() ?? "";

    /// <summary>
    /// Three periods for every table, so two tables give six questions.
    /// </summary>
    private static IEnumerable<Func<Request>> Boards(int[] tables) =>
        from table in tables from period in Enumerable.Range(0, 3) select new Func<Request>(() => LB_Datas.GetLBdatasFromServer(table, period));
}
