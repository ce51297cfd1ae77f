/*
 * Checks how the client bears replies that are cut, malformed, silent, endless or redirected. A
 * test listens on a loopback port and starts Serve in the background, which answers one connection
 * with the exact bytes it is given; then it awaits a request of the game and looks at what has
 * changed. Serve has to be started first, because game.Await holds the test's thread until the
 * request ends. The constructor points the service link at the listener and names a player
 * directly, without a sign-in.
 */
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tests;

/// <summary>The client speaks to a server beyond a real socket, which answers as servers do on bad days.</summary>
public sealed class SocketTests : IDisposable
{
    private readonly OnlineGame game = new();
    private readonly TcpListener server = new(IPAddress.Loopback, 0);

    public SocketTests()
    {
        server.Start();
        // Only after Start has the listener a real port in place of the 0, and Root reads it for
        // the address.
        Connect(patience: 10);
        (CONTROLLER.ud_uID, CONTROLLER.LoginBy) = ("someone", PHPManager.MailAccount);
    }

    private string Root => $"http://127.0.0.1:{((IPEndPoint)server.LocalEndpoint).Port}/";

    public void Dispose()
    {
        server.Dispose();
        game.Dispose();
    }

    /// <summary>
    /// The replies range from silence through a broken status to cut or unfit bodies; null means
    /// that nobody listens at all.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("HTTP/1.1 500 Broken\r\nContent-Length: 0\r\n\r\n")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\n<htm>")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 500\r\n\r\n{\"sync_points\":{\"status\":\"1\"")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\n[]")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 32\r\n\r\n{\"sync_points\":{\"status\":\"1\"}   }")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Type: application/json; charset=utf8\r\nContent-Length: 2\r\n\r\n{}")]
    [InlineData(null)]
    public void A_bad_answer_ends_the_request_and_changes_nothing(string? answer)
    {
        Wallet.Revise_Coins(Wallet.Earn, 50);
        // Silence is waited out to the end, so one second is enough there; the other replies get
        // time for a busy machine.
        Connect(answer == "" ? 1 : 10);
        if (answer is null)
        {
            server.Stop();
        }
        else
        {
            _ = Task.Run(() => Serve(answer));
        }
        var asked = game.Await(WalletSync.SyncPointsToServer());

        // The 50 coins are still held and still count as earned but untold, so a later report can
        // carry them.
        Assert.Equal((50, 50, false), (CONTROLLER.Coins, CONTROLLER.earnedCoins, asked.IsAnswered && asked.Text("ecoin").Length > 0));
        Assert.False(CONTROLLER.isLoadingpage);
    }

    /// <summary>That is how a service may write it, and without an answer nothing would be told any more.</summary>
    [Fact]
    public void A_balance_without_digits_is_0()
    {
        Wallet.Revise_Gold(Wallet.Earn, 5);
        // Only the coins get a number, encrypted with the same 7 that goes along as its key; every
        // other balance is an empty text.
        var balances = string.Concat(WalletWire.All.Select(static wire =>
            $",\"{wire.Balance}\":\"{(wire.Name == "coins" ? Encryption.encryptPointsSystem(40, 7) : "")}\",\"{wire.Balance}key\":\"7\""));
        _ = Task.Run(() => Serve(Whole("{\"sync_points\":{\"status\":\"1\"" + balances + "}}")));
        game.Await(WalletSync.SyncPointsToServer());
        // The 5 gold give way to the service's empty balance, which reads as 0, and count as told.
        Assert.Equal((40, 0, 0), (CONTROLLER.Coins, CONTROLLER.Gold, CONTROLLER.earnedGold));
    }

    /// <summary>No match could be set up any more with a club beyond the league.</summary>
    [Theory]
    [InlineData("4", 4)]
    [InlineData("8", -1)]
    public void A_home_club_is_one_of_the_league(string told, int club)
    {
        var answer = """{"get_home_club":{"status":"1","tarvo":"CLUB|0-0|0-0","wtarvo":"2|0-0|0-0"}}""".Replace("CLUB", told, StringComparison.Ordinal);
        _ = Task.Run(() => Serve($"HTTP/1.1 200 OK\r\nContent-Length: {answer.Length}\r\n\r\n{answer}"));
        game.Await(ProgressSync.Get_HomeClub_DataFromServer(canShowPopups: false));
        // A club of 8 is not taken, and Hid is then -1.
        Assert.Equal(club, CONTROLLER.totalUserData.userData.Tarvo.Hid);
    }

    /// <summary>Who owns no women has his men all the same.</summary>
    [Theory]
    [InlineData("\"\"")]
    [InlineData("\"{}\"")]
    [InlineData("{}")]
    public void An_empty_list_of_players_is_nobody(string women)
    {
        // The inline values are raw JSON: an empty text, a text of two braces, and an empty
        // object. The men's list names two players, parted by a p.
        var answer = """{"unlocked_players":{"status":"1","m_ul":"101p102","w_ul":WOMEN}}""".Replace("WOMEN", women, StringComparison.Ordinal);
        _ = Task.Run(() => Serve(Whole(answer)));
        game.Await(ProgressSync.Sync_U11_DataFromServer());
        Assert.Equal([101, 102], CONTROLLER.totalUserData.userData.Tarvo.UnlockedPlayers);
    }

    /// <summary>No reply is agreed on: the player read that his vote did not count, and voted again.</summary>
    [Theory]
    [InlineData("{}", true)]
    [InlineData("Thank you", true)]
    [InlineData("", false)]
    public void A_vote_counts_whatever_the_service_answers_to_it(string answer, bool counts)
    {
        // Any body that comes with status 200 counts, even one that is no JSON; only the failed
        // request does not.
        _ = Task.Run(() => Serve(counts ? Whole(answer) : "HTTP/1.1 500 Broken\r\nContent-Length: 0\r\n\r\n"));
        Assert.Equal(counts, game.Await(GameChangerDay.Vote(3)).IsAnswered);
    }

    [Fact]
    public void An_answer_without_end_is_not_kept_in_memory()
    {
        // The spaces alone fill the client's limit, so the text around them goes beyond it. No
        // length is announced, and the client can notice only as it reads.
        var products = new string(' ', ServiceClient.MostBytes);
        _ = Task.Run(() => Serve($"HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n{{\"gp_list\":{{\"status\":\"1\"{products}}}}}"));

        Assert.False(game.Await(StoreGoods.GetProducts()).IsAnswered);
    }

    [Theory]
    [InlineData("1")]
    [InlineData("""{"price":"\ud83d","gain":"\ude00"}""")]
    public void A_product_that_makes_no_sense_ends_the_request(string product)
    {
        // ROW becomes the only product: a bare number, or an object whose texts are halves of an
        // emoji. Neither may make the whole list fail.
        _ = Task.Run(() => Serve(Whole("""{"gp_list":{"status":"1","products":{"coins":[ROW]}}}""".Replace("ROW", product, StringComparison.Ordinal))));

        Assert.True(game.Await(StoreGoods.GetProducts()).IsSuccess);
    }

    /// <summary>Only the first question after it is waited for; the name is cut, with half an emoji at its end.</summary>
    [Fact]
    public void A_service_that_falls_silent_after_a_sign_in_lets_the_player_go()
    {
        Connect(patience: 3);
        _ = Task.Run(() => Serve(Whole($$$"""{"getuid":{"status":"1","userid":"other","usertype":"0","uname":"{{{new string('W', 16_000)}}}\ud83d"}}""")));

        Assert.True(game.Await(OnlineGame.Client.SignIn("ann@mail.org", "secret1")).IsSuccess);

        var questions = 0;
        // Serve took the sign-in alone, so what waits at the listener now are later questions. A
        // single one shows that the client stopped asking after the first silence and did not wait
        // 3 seconds for each.
        for (; server.Pending(); questions++)
        {
            server.AcceptTcpClient().Dispose();
        }
        Assert.Equal((1, false), (questions, CONTROLLER.isLoadingpage));
        Assert.InRange(CONTROLLER.ud_UserName.Length, 1, 200);
    }

    /// <summary>A service need not repeat to a new player what he has typed, nor that he is new.</summary>
    [Fact]
    public void Who_signs_up_bears_the_name_that_he_has_typed_and_keeps_what_he_has_played()
    {
        Connect(patience: 3);
        CONTROLLER.LoginBy = PHPManager.Guest;
        // Earned as a guest; the 50 must go over to the new account although the answer does not
        // call him new.
        Wallet.Revise_Coins(Wallet.Earn, 50);
        _ = Task.Run(() => Serve(Whole("""{"createuid":{"status":"1","userid":"other","firstname":"Ann","lastname":"Smith","email":"ann@mail.org"}}""")));

        Assert.True(game.Await(OnlineGame.Client.SignUp("Ann", "Smith", "ann@mail.org", "secret1", avatar: 2)).IsSuccess);

        // The picture is the 2 given to SignUp, since the answer names none.
        Assert.Equal(("Ann", "2", 50, true), (CONTROLLER.ud_UserName, CONTROLLER.ud_ProfileImgURL, CONTROLLER.Coins, Preferences.Has(PHPManager.BonusWaits)));
    }

    /// <summary>Whoever became nobody would find an empty purse.</summary>
    [Theory]
    [InlineData("""{"getuid":{"status":"1","usertype":"0","uname":"ann"}}""")]
    [InlineData("""{"getuid":{"status":"1","userid":null,"usertype":"1"}}""")]
    public void A_sign_in_that_names_nobody_has_failed(string answer)
    {
        Wallet.Revise_Coins(Wallet.Earn, 50);
        _ = Task.Run(() => Serve(Whole(answer)));

        Assert.False(game.Await(OnlineGame.Client.SignIn("ann@mail.org", "secret1")).IsSuccess);
        // The player from before stays whole: his id, his kind of account and his coins.
        Assert.Equal(("someone", PHPManager.MailAccount, 50), (CONTROLLER.ud_uID, CONTROLLER.LoginBy, CONTROLLER.Coins));
        Assert.StartsWith("Server busy!", Notice.Now, StringComparison.Ordinal);
    }

    [Fact]
    public void A_password_is_not_sent_on_to_where_an_answer_points()
    {
        _ = Task.Run(async () =>
        {
            // A 307 asks for the same request, body included, at the new address. The second Serve
            // stands ready there with a proper answer, so a client that followed would count as
            // answered and fail the test.
            await Serve($"HTTP/1.1 307 Elsewhere\r\nConnection: close\r\nLocation: {Root}other\r\nContent-Length: 0\r\n\r\n");
            await Serve(Whole("""{"getuid":{"status":"2"}}"""));
        });

        Assert.False(game.Await(OnlineGame.Client.SignIn("ann@mail.org", "secret1")).IsAnswered);
    }

    /// <summary>It would hear the password in the clear, and look for the service on its own machine.</summary>
    [Fact]
    public void A_proxy_for_the_web_hears_nothing_that_is_meant_for_this_machine()
    {
        var before = HttpClient.DefaultProxy;
        HttpClient.DefaultProxy = new WebProxy("127.0.0.1", 9);
        try
        {
            // Connects anew while the proxy is set, so that the link is made under it. Nothing in
            // the test answers at the proxy's port, so a question sent there would stay
            // unanswered.
            Connect(patience: 10);
            _ = Task.Run(() => Serve(Whole("""{"getuid":{"status":"2"}}""")));
            Assert.True(game.Await(OnlineGame.Client.SignIn("ann@mail.org", "secret1")).IsAnswered);
        }
        finally
        {
            // The default proxy holds for the whole process and would otherwise reach into other
            // tests.
            HttpClient.DefaultProxy = before;
        }
    }

    [Fact]
    public async Task A_report_whose_answer_was_cut_is_sent_again_unchanged()
    {
        const string cut = "HTTP/1.1 200 OK\r\nContent-Length: 500\r\n\r\n{";
        Wallet.Revise_Coins(Wallet.Earn, 50);
        var first = Task.Run(() => Serve(cut));
        game.Await(WalletSync.SyncPointsToServer());
        // Earned between the two tries. It must wait for a later report: 57 in the second would
        // not be the report that the service may already have booked.
        Wallet.Revise_Coins(Wallet.Earn, 7);
        var second = Task.Run(() => Serve(cut));
        game.Await(WalletSync.SyncPointsToServer());

        // The & ends the number, so that 500 would not pass for 50.
        Assert.Contains("earned_coins=50&", await first, StringComparison.Ordinal);
        Assert.Contains("earned_coins=50&", await second, StringComparison.Ordinal);
        // Equal report fields let the service know the second try for the first.
        Assert.Equal(Report(await first), Report(await second));
    }

    [Fact]
    public void A_purchase_whose_answer_was_cut_is_paid_when_the_service_says_that_it_was_made()
    {
        Wallet.Revise_Gold(Wallet.Earn, 300);
        var deal = new PlayerDeal(false, [new(true, 101, 1)], 250, """[{"ismale":"true","mid":"101","pid":"1"}]""", false);
        _ = Task.Run(() => Serve("HTTP/1.1 200 OK\r\nContent-Length: 500\r\n\r\n{"));
        game.Await(DealOrders.UpdatePlayerDealsPurchaseStatustoserver(deal));
        // A cut answer leaves open whether the order was booked, so nothing is paid yet.
        Assert.Equal((300, false), (CONTROLLER.Gold, deal.IsPurchased));

        _ = Task.Run(() => Serve("HTTP/1.1 200 OK\r\nContent-Length: 31\r\n\r\n{\"gamepurchase\":{\"status\":\"2\"}}"));
        // Status 2 to the repeated order settles it: 300 - 250 leaves 50, and the deal counts as
        // purchased.
        game.Await(DealOrders.UpdatePlayerDealsPurchaseStatustoserver(deal));
        Assert.Equal((50, true), (CONTROLLER.Gold, deal.IsPurchased));
    }

    [Theory]
    [InlineData("http://service.example.org/public/v4/", false)]
    [InlineData("https://service.example.org/public/v4/", true)]
    [InlineData("http://127.0.0.1:8080/", true)]
    [InlineData("no address", false)]
    public void Only_an_encrypted_address_or_this_machine_is_spoken_to(string address, bool isTaken) =>
        Assert.Equal(isTaken, ServiceClient.HomeOf(address) is not null);

    /// <summary>The build names the addresses; what a whole document says holds for later starts without a network too.</summary>
    [Theory]
    [InlineData("""{"homeclubchangecost":"40",MORE}""", 40, true)]
    [InlineData("""{"homeclubchangecost":40,MORE,"AppUpdate-Android":{"Version":99,"ForceUpdate":true}}""", 40, true)]
    [InlineData("""{"homeclubchangecost":"-40",MORE}""", 25, false)]
    [InlineData("""{"homeclubchangecost":"40"}""", 25, false)]
    public async Task Settings_come_from_the_address_of_the_build_and_only_as_a_whole(string document, int cost, bool isForced)
    {
        // The other fields of a whole document. The third case has them but a cost of -40, the
        // fourth lacks them; both leave the cost at 25 and no update forced, so nothing is taken
        // in part.
        const string more = """
            "fulladbetweenovers":"6","SigninBonus":"1","SigninBonusgold":"2","tryanotherclubcost":"5","bannerad":"0","intertialad":"0","freecoinRvcount":"5","freegoldRvcount":"5","AppUpdate-Android":{"Version":"99","ForceUpdate":"true"}
            """;
        document = document.Replace("MORE", more, StringComparison.Ordinal);
        var addresses = BuildSettings.Current.Addresses;
        (addresses["LiveHomeService"], addresses["LiveHomeGameSettings"]) = (Root + "public/v4/", Root + "assets/gamesettings.json");
        _ = Task.Run(() => Serve($"HTTP/1.1 200 OK\r\nContent-Length: {document.Length}\r\n\r\n{document}"));
        game.Restart(new StartScene());
        // A busy machine may take longer to bring what is awaited.
        for (var step = 0; step < 200 || (step < 6000 && CONTROLLER.ChangeHomeClubGoldAmount != cost); step++)
        {
            // For refused documents the cost is 25 from the start. The loop runs its 200 steps
            // even so, or a late change would go unseen.
            game.Run(1);
            await Task.Delay(2);
        }
        // Without addresses the next start can have the values only from what this one stored.
        addresses.Clear();
        Assert.Equal((cost, isForced), (CONTROLLER.ChangeHomeClubGoldAmount, AppUpdate.ForceUpdate));
        game.Restart();
        AppUpdate.Load();
        Assert.Equal((cost, isForced), (CONTROLLER.ChangeHomeClubGoldAmount, AppUpdate.ForceUpdate));
    }

    /// <param name="patience">Seconds for which an answer is waited for: few where none comes, or the machine may be too busy to bring it.</param>
    private void Connect(int patience) => ServiceLink.instance!.Connect(Root + "public/v4/", seconds: patience);

    private static string Whole(string answer) => $"HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: {answer.Length}\r\n\r\n{answer}";

    /// <summary>
    /// Cuts out the field up to the next &amp;. A request without it throws, since the index is
    /// then -1.
    /// </summary>
    private static string Report(string request) => request[request.IndexOf("report=", StringComparison.Ordinal)..].Split('&')[0];

    /// <summary>Answers the next request; an empty answer keeps it waiting.</summary>
    /// <returns>What was asked.</returns>
    private async Task<string> Serve(string answer)
    {
        using var client = await server.AcceptTcpClientAsync();
        var (stream, asked, buffer) = (client.GetStream(), new StringBuilder(), new byte[8192]);
        // A request may come in several pieces. Reading goes on until head and body are there, or
        // ends at 0 bytes when the client hangs up.
        while (!IsWhole(asked.ToString()) && await stream.ReadAsync(buffer) is > 0 and var count)
        {
            asked.Append(Encoding.ASCII.GetString(buffer, 0, count));
        }
        if (answer.Length > 0)
        {
            await stream.WriteAsync(Encoding.ASCII.GetBytes(answer));
        }
        else
        {
            // Longer than the patience of 1 second in the silent case, so the client's own limit
            // ends the request and not a closed connection.
            await Task.Delay(1500);
        }
        // Leaving closes the connection. That makes an answer that announces 500 bytes and brings
        // fewer a cut one, not a slow one.
        return asked.ToString();
    }

    private static bool IsWhole(string request)
    {
        var head = request.IndexOf("\r\n\r\n", StringComparison.Ordinal);
        var length = request.Split("Content-Length: ").ElementAtOrDefault(1)?.Split("\r\n")[0];
        // The length is parsed only once the head has ended, so half a number is never read. With
        // the blank line at 200 and a length of 30, 234 characters are needed; without a length
        // the head is enough.
        return head >= 0 && request.Length >= head + 4 + int.Parse(length ?? "0", CultureInfo.InvariantCulture);
    }
}
