namespace Game;

/// <summary>Tells the service what came and went, one report after the other.</summary>
public static class WalletSync
{
    /// <summary>Key of the player's gamer id among the preferences.</summary>
    public const string TARVO_GAMER_ID = "LACBZEKDCD026HJGD5L75";

    private static readonly (WalletItem Item, string Name)[] reported =
    [
        (WalletItem.Coins, "VirtualCoins"), (WalletItem.Gold, "Gold"), (WalletItem.Tickets, "Tickets"),
    ];

    /// <summary>The last report, which may still be under way.</summary>
    private static Request telling = Request.Ended;

    /// <summary>A report is under way: it speaks of who plays now.</summary>
    public static bool IsTelling => !telling.IsDone;

    /// <summary>The service has heard of everything. A report that was under way or had to be sent again holds nothing of what has changed since.</summary>
    public static bool IsTold => WalletReport.Waiting is null && IsAllTold;

    private static bool IsAllTold => WalletItem.All.All(item => item.IsTold);

    /// <summary>
    /// The service's balances, with all that has changed since the report, are the player's. Points that could not be told
    /// after their match go along, those for several clubs with one report each.
    /// </summary>
    public static Request SyncPointsToServer()
    {
        if (!telling.IsDone)
        {
            return telling;
        }
        var report = WalletReport.Next();
        var counts = WalletWire.All.Zip(WalletItem.All, report.Counts).SelectMany(each => each.Second.IsBooster
            ? each.First.Write("earned", each.Third.Earned).Concat(each.First.Write("spent", each.Third.Spent))
            : each.First.Write("spent", each.Third.Spent).Concat(each.First.Write("earned", each.Third.Earned)));
        return telling = ServiceLink.Ask(
            new("sync_points", "sync_points", [
                ("action", "Sync_Points_With_Ticket"), CONTROLLER.ud_uID.Length > 0 ? Endpoint.Uid : ("did", CONTROLLER.DeviceID),
                .. counts, .. ClubOf(report), ("report", report.Number)]),
            reply => TakeBalances(reply, report));
    }

    /// <summary>A match has brought coins, and with them points for the tables of the club.</summary>
    public static void PostLBdatasTEMP(int coinsEarned, int leagueId, int clubId, bool showLoading)
    {
        Preferences.Together(() =>
        {
            Wallet.Revise_Points(Wallet.Earn, coinsEarned / 10);
            ClubPoints.Add(leagueId, clubId, coinsEarned / 10);
        });
        if (PHPManager.IsSignedIn && ServiceLink.instance is { } link)
        {
            link.Run(LB_Post(showLoading));
        }
    }

    private static (string, string)[] ClubOf(WalletReport report) =>
        PHPManager.IsSignedIn && report.Club.Split('|') is [var league, var club] ? [("club", league), ("team", club)] : [];

    /// <summary>Until the service has heard of everything, or does not answer.</summary>
    public static IEnumerator<Wait> TellWallet()
    {
        do
        {
            yield return SyncPointsToServer();
        }
        while (WalletReport.Waiting is null && !IsAllTold);
    }

    private static IEnumerator<Wait> LB_Post(bool canShowPopups)
    {
        // A report that waits is told first: the same points shall not go out twice.
        if (!telling.IsDone || WalletReport.Waiting is not null)
        {
            yield return SyncPointsToServer();
        }
        while (WalletReport.Waiting is null && WalletItem.Points.Earned() > 0)
        {
            yield return telling = TellPoints(WalletReport.Next(WalletItem.Points), canShowPopups);
        }
    }

    private static Request TellPoints(WalletReport report, bool canShowPopups)
    {
        var (points, key) = (report.Counts[PlaceOfPoints].Earned, Dice.ForShow.UpTo(1, 9));
        return ServiceLink.Ask(
            new(
                "leaderboard_sync", "leaderboard", [
                    ("action", "leaderboard_sync"), Endpoint.Uid, ("gpoints", PlainNumber.Write(points)),
                    ("egpoints", Encryption.encryptPointsSystem(points, key)), ("kgpoints", PlainNumber.Write(key)), .. ClubOf(report),
                    ("currentdate", CONTROLLER.LeaderBoardSyncDate), ("report", report.Number)])
            {
                Message = canShowPopups ? "Saving your leaderboard points... Please wait..." : null,
            },
            reply => TakePoints(reply, report));
    }

    private static int PlaceOfPoints => WalletItem.All.ToList().IndexOf(WalletItem.Points);

    private static void TakePoints(Request reply, WalletReport report)
    {
        if (reply.Status is "1" or "2" && PlainNumber.ReadInt(reply.Text("game_point")) is >= 0 and var points)
        {
            Settle(report, [.. WalletItem.All.Select(item => item == WalletItem.Points ? points : (int?)null)]);
        }
    }

    private static void TakeBalances(Request reply, WalletReport report)
    {
        int?[] balances = [.. WalletWire.All.Select(wire => Encryption.Read(reply.Text(wire.Balance), reply.Text(wire.Balance + "key")))];
        if (!reply.IsSuccess || balances.Any(balance => balance is null or < 0))
        {
            return;
        }
        (CONTROLLER.LeaderBoardSyncDate, CONTROLLER.LeaderBoardThisMonth) = (reply.Text("currentdate"), reply.Text("monthyear"));
        Preferences.Set(TARVO_GAMER_ID, reply.Text("tarvo_id"));
        if (reply.Text("tarvo_id").Length == 0)
        {
            Preferences.Delete(TARVO_GAMER_ID);
        }
        SendAnalyticEvents(report);
        Settle(report, balances);
    }

    private static void Settle(WalletReport report, int?[] balances) => Preferences.Together(() =>
    {
        report.Settle(balances);
        Wallet.SaveCoinGoldDatasToPlayerprefs();
        Wallet.SetBoostersData();
    });

    private static void SendAnalyticEvents(WalletReport report)
    {
        foreach (var (item, name) in reported)
        {
            var (earned, spent) = report.Counts[WalletItem.All.ToList().IndexOf(item)];
            foreach (var (way, count) in new[] { ("Earned", earned), ("Spent", spent) }.Where(each => each.Item2 > 0))
            {
                AnalyticsController.Instance.LogEvent($"{way}_{name}", PlainNumber.Write(count));
                AnalyticsController.Instance.logEvent($"{way}_{name}", [$"{way}_{name}_Actions", PlainNumber.Write(count)]);
            }
        }
    }
}
