namespace Game;

/// <summary>Buys players' cards. A purchase whose answer was lost is asked about again until it is known how it went.</summary>
public static class DealOrders
{
    private const string Purchase = "dealwaits";

    /// <summary>Whoever hears that an order was refused sees what is on sale instead.</summary>
    private static readonly Dictionary<string, string> dealProblems = new() { ["2"] = "Already Purchased" };

    /// <summary>The last order, which may still be under way.</summary>
    private static Request ordering = Request.Ended;

    /// <summary>Purchases in this run.</summary>
    public static int Bought { get; private set; }

    /// <summary>Nobody knows yet how the last purchase went.</summary>
    public static bool IsWaiting => EncryptedPrefs.GetString(Purchase).Length > 0;

    /// <summary>Gold goes and the players come, both or neither.</summary>
    public static Request UpdatePlayerDealsPurchaseStatustoserver(PlayerDeal deal)
    {
        var order = string.Join('|', deal.IsPack ? "2" : "1", PlainNumber.Write(deal.OriginalCost), PlainNumber.Write(deal.Cost), deal.InfoJson);
        var before = EncryptedPrefs.GetString(Purchase);
        if (before.Length > 0 && before != order)
        {
            // The other one comes first: only one can wait.
            return Order(before, isAgain: true, isSilent: false);
        }
        EncryptedPrefs.SetString(Purchase, order);
        Preferences.Flush();
        return Order(order, isAgain: before == order, isSilent: false);
    }

    /// <summary>A film was watched for a lower price.</summary>
    public static Request UpdateDealsRvStatustoserver(PlayerDeal deal)
    {
        (string, string)[] card = deal.IsPack ? [] :
        [
            ("ismale", deal.Players[0].IsMale ? "true" : "false"),
            ("pid", PlainNumber.Write(deal.Players[0].Pid)), ("mid", PlainNumber.Write(deal.Players[0].Mid)),
        ];
        return ServiceLink.Ask(
            new("lucky_videos", "luckyvideo", [Endpoint.Uid, ("purchase_type", deal.IsPack ? "2" : "1"), ("rvcount", PlainNumber.Write(deal.RV)), .. card])
            {
                Message = "Checking... Please wait...",
                Problems = new Dictionary<string, string> { ["0"] = "Something went wrong. Please try again later." },
            });
    }

    /// <summary>Asked about while it is under way, a purchase could be made by the question, and the order would hear that the card is sold.</summary>
    public static Request FinishPurchase() =>
        !ordering.IsDone ? ordering
        : EncryptedPrefs.GetString(Purchase) is { Length: > 0 } order ? Order(order, isAgain: true, isSilent: true) : Request.Ended;

    /// <param name="isAgain">The service may have sold it already without our hearing of it.</param>
    private static Request Order(string order, bool isAgain, bool isSilent)
    {
        var parts = order.Split('|', 4);
        return ordering = ServiceLink.Ask(
            new("players_purchase", "gamepurchase", Endpoint.Uid, ("purchase_type", parts[0]), ("players", parts[3]), ("ocost", parts[1]), ("pcost", parts[2]),
                ("deviceid", CONTROLLER.DeviceID))
            {
                Message = isSilent ? null : "Checking your purchase... Please wait...",
                Problems = isSilent || isAgain ? null : dealProblems,
            },
            reply =>
            {
                if (reply.Status is "0" or "1" or "2" && EncryptedPrefs.GetString(Purchase) == order)
                {
                    if (reply.Status == "0")
                    {
                        // It may be another day by now, with other players.
                        PlayerDeals.ResetDealsinfo();
                    }
                    // What was bought on another machine meanwhile is paid there.
                    var isOther = reply.Text("deviceid") is { Length: > 0 } buyer && buyer != CONTROLLER.DeviceID;
                    Settle(parts, isBought: reply.IsSuccess || (isAgain && reply.Status == "2" && !isOther));
                }
            });
    }

    private static void Settle(string[] order, bool isBought) => Preferences.Together(() =>
    {
        EncryptedPrefs.DeleteKey(Purchase);
        if (isBought)
        {
            Bought++;
            // What he has spent meanwhile must not be taken from what he earns next.
            Wallet.Revise_Gold(Wallet.Spend, Math.Min(CONTROLLER.Gold, PlainNumber.ReadInt(order[2]) ?? 0));
            using var cards = System.Text.Json.JsonDocument.Parse(order[3]);
            foreach (var player in cards.RootElement.EnumerateArray().Select(DealPlayer.Read).OfType<DealPlayer>())
            {
                CONTROLLER.totalUserData.UnlockPlayerAndRemoveFromLocked(player.Mid, player.IsMale ? 1 : 2);
            }
            UserDataSynchronizer.instance?.SaveUserData();
        }
    });
}
