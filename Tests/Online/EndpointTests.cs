namespace Tests;

public sealed class EndpointTests
{
    /// <summary>Each question that the game can ask, after a first match has brought points for a club.</summary>
    [Fact]
    public void The_service_of_the_game_answers_everything_that_its_client_asks()
    {
        using var game = new OnlineGame();
        game.SignUp("ann");
        var (client, record) = (OnlineGame.Client, CONTROLLER.totalUserData.userData);
        (record.Tarvo.Hid, record.WTarvo.Hid) = (3, 2);
        client.PostLBdatasTEMP(120, 1, 4, showLoading: false);
        game.Run(5);
        game.Await(client.SyncPointsToServer());
        game.Await(client.GetPlayerDealsDatas(isPack: false, canShowPopups: true));
        Func<Request>[] questions =
        [
            client.SyncPointsToServer, () => client.Update_HomeClub_DatatoServer(true), () => client.Update_AchievementDataToServer(true),
            () => client.Update_SFX_DataToServer(true), () => client.Update_U11_DatatoServer(true), () => client.Get_HomeClub_DataFromServer(true),
            client.Get_AchievementDataFromServer, client.Get_SFX_DataFromServer, client.Get_U11_DataFromServer, client.Sync_U11_DataFromServer,
            () => client.GetPlayerDealsDatas(isPack: true, canShowPopups: true), () => client.UpdateDealsRvStatustoserver(PlayerDeals.Daily[0]),
            () => client.UpdatePlayerDealsPurchaseStatustoserver(PlayerDeals.Daily[0]),
            () => client.UpdateEditProfileInfotoServer("Anna", "Smith", "ann@mail.org"),
            () => client.ForgetPasswordRequest("ann@mail.org"), client.GetProducts,
            () => client.UpdateStatusToServerForLocalPurchase("coins", "CoinsPack_0"), .. Boards(client, tables: [0, 1]),
        ];
        foreach (var (ask, place) in questions.Select((ask, place) => (ask, place)))
        {
            Assert.True(game.Await(ask()).IsSuccess, $"question {place}: {Notice.Now}");
        }
        Assert.Equal(("12", "1", "Anna"), (Mine(game, "game_points"), Mine(game, "rank"), Mine(game, "uname")));
        Assert.Equal("0|0|0|100|0|0|0|0", $"{game.Await(client.GetDailyLeader()).Find("ratio")}");
        // Nobody has played for the women's club or with an eleven of his own.
        Assert.All(Boards(client, tables: [2, 3]), ask => Assert.Equal("2", game.Await(ask()).Status));
        Assert.False(CONTROLLER.isLoadingpage);
    }

    /// <summary>Otherwise they would lead every table until that day.</summary>
    [Fact]
    public void Points_of_a_clock_that_was_ahead_count_on_their_day()
    {
        using var game = new OnlineGame();
        var now = new DateTime(2027, 6, 5, 9, 30, 0, DateTimeKind.Utc);
        TrustedClock.Device = () => now;
        game.SignUp("ann");
        OnlineGame.Client.PostLBdatasTEMP(120, 1, 4, showLoading: false);
        game.Run(5);
        game.Await(OnlineGame.Client.SyncPointsToServer());

        Assert.Equal("1", Board());
        now = now.AddYears(-1);
        Assert.Equal("2", Board());
        now = now.AddYears(1);
        Assert.Equal("1", Board());

        string Board() => game.Await(OnlineGame.Client.GetLBdatasFromServer(0, 2)).Status;
    }

    private static string Mine(OnlineGame game, string name) =>
        Request.Find(game.Await(OnlineGame.Client.GetLBdatasFromServer(1, 2)).Find("mydetails")!.Value, name).ToString() ?? "";

    private static IEnumerable<Func<Request>> Boards(PHPManager client, int[] tables) =>
        from table in tables from period in Enumerable.Range(0, 3) select new Func<Request>(() => client.GetLBdatasFromServer(table, period));
}
