/*
 * Holds the goods of the store and carries out their purchase. Initialise builds the shelves with
 * built-in prices, and GetProducts asks the service for its list, from which Update changes the
 * same items in place. Buy checks gold and ownership, swaps gold for goods through the item's own
 * Give, and then tells the statistics and the service. The place on a shelf matters throughout: it
 * forms event names, pairs items with the service's rows and is the number of an effect.
 */
using System.Text.Json;

namespace Game;

/// <summary>Everything that the store sells for gold, shelf by shelf.</summary>
public static class StoreGoods
{
    /// <summary>
    /// Runs after the empty lists below are set and before anyone can read them, so the shelves are
    /// filled at first use.
    /// </summary>
    static StoreGoods() => Initialise();

    public static IReadOnlyList<STOREDATAS> CoinStoreDatasList { get; private set; } = [];

    /// <summary>Special deliveries, then power hits.</summary>
    public static IReadOnlyList<STOREDATAS> BoostersDatasList { get; private set; } = [];

    public static IReadOnlyList<STOREDATAS> SplFX_Ball_DatasList { get; private set; } = [];

    public static IReadOnlyList<STOREDATAS> SplFX_Impact_DatasList { get; private set; } = [];

    /// <param name="kind"><see cref="Effects.Trails"/> or <see cref="Effects.Hits"/>.</param>
    public static IReadOnlyList<STOREDATAS> EffectsOf(int kind) => kind == Effects.Trails ? SplFX_Ball_DatasList : SplFX_Impact_DatasList;

    /// <summary>The shelves with the prices that hold until the service names others.</summary>
    public static void Initialise()
    {
        // Give reads the amount from the item it is handed, not from this table: if the service
        // raises the first pack from 500 to 600, the buyer gets 600. The place ends up in the
        // event, such as CoinsPack_0.
        CoinStoreDatasList = [.. new[] { (500, 15), (3500, 95), (30_000, 790), (150_000, 3900), (600_000, 14_900), (3_500_000, 85_000) }.Select(
            (pack, place) =>
                STOREDATAS.Of("buy Coins", "Coins", "", $"CoinsPack_{place}", pack.Item1, pack.Item2,
                    bought => Wallet.Revise_Coins(Wallet.Earn, bought.ContentAmount)))];
        BoostersDatasList =
        [
            STOREDATAS.Of(
                "buy Special Deliveries", "Special Deliveries", "Better chance of critical wickets and dot balls!", "BoosterPack_0", 100, 50,
                bought => Wallet.Revise_Boosters_SpDelivery(Wallet.Earn, bought.ContentAmount)),
            STOREDATAS.Of(
                "buy Power Hits", "Power Hits", "Adds more power to your shots!", "BoosterPack_1", 100, 50,
                bought => Wallet.Revise_Boosters_PowerHit(Wallet.Earn, bought.ContentAmount)),
        ];
        SplFX_Ball_DatasList = EffectShelf("buy Ball Trails", Effects.Trails, Effects.TrailNames, "Store_Sfx_BT_");
        SplFX_Impact_DatasList = EffectShelf("buy Impact Hits", Effects.Hits, Effects.HitNames, "Store_Sfx_IH_");
    }

    /// <summary>The prices come from the service.</summary>
    public static Request GetProducts() => ServiceLink.Ask(new("productlist", "gp_list", ("action", "getproduct")), reply =>
    {
        // Update needs an object, since TryGetProperty throws on other kinds of JSON. After a
        // failed or odd reply the prices stay as they are.
        if (reply.IsSuccess && reply.Find("products") is { ValueKind: JsonValueKind.Object } products)
        {
            Update(products);
        }
    });

    /// <summary>Takes over prices and amounts; what the list does not name stays.</summary>
    public static void Update(JsonElement products)
    {
        (string List, IReadOnlyList<STOREDATAS> Shelf)[] shelves =
        [
            ("coins", CoinStoreDatasList), ("boosters", BoostersDatasList),
            ("sfx_ball_trails", SplFX_Ball_DatasList), ("sfx_impact_hits", SplFX_Impact_DatasList),
        ];
        foreach (var (list, shelf) in shelves)
        {
            if (products.TryGetProperty(list, out var rows) && rows.ValueKind == JsonValueKind.Array)
            {
                // Rows are matched by order, not by product_id, and Zip ends with the shorter
                // side: four rows for six packs leave the last two unchanged. A new item or
                // another order here must match the service's list.
                foreach (var (item, row) in shelf.Zip(rows.EnumerateArray()))
                {
                    item.Update(row);
                }
            }
        }
    }

    /// <summary>Gold goes and the goods come, both or neither.</summary>
    /// <returns>False where the player has too little gold, or has it already.</returns>
    public static bool Buy(STOREDATAS item)
    {
        // Checked again at the moment of payment, whatever the page has asked before. Price is cut
        // to whole gold, so 15.9 needs and costs 15.
        if (!item.IsAffordable || item.IsOwned())
        {
            return false;
        }
        // Payment and goods share one Together call, so that neither is kept without the other.
        // Reports wait until it is over.
        Preferences.Together(() =>
        {
            Wallet.Revise_Gold(Wallet.Spend, item.Price);
            item.Give(item);
        });
        Report(item.Event + "_Bought");
        // The detail is the effect's code, or for a pack amount and price, such as "500 for 15".
        UpdateStatusToServerForLocalPurchase(item.productID, item.Detail);
        // The purchase is reported with or without a ud_uID, under DeviceID if there is none, but
        // the points are synced only with one. They are sent after the swap, so they include it.
        if (CONTROLLER.ud_uID.Length > 0)
        {
            WalletSync.SyncPointsToServer();
        }
        return true;
    }

    /// <summary>The service hears what was bought for gold.</summary>
    public static Request UpdateStatusToServerForLocalPurchase(string productId, string purchaseDetails) => ServiceLink.Ask(new(
        "productpurchase", "productpurchase", CONTROLLER.ud_uID.Length > 0 ? Endpoint.Uid : ("did", CONTROLLER.DeviceID),
        ("pid", productId), ("pdet", purchaseDetails)));

    /// <summary>The statistics hear of a purchase.</summary>
    public static void Report(string name)
    {
        // One name goes out in three shapes: as an event of its own, under "Store", and as the
        // value of "Store_Actions".
        AnalyticsController.Instance.logEvent(name);
        AnalyticsController.Instance.LogEvent("Store", name);
        AnalyticsController.Instance.logEvent("Store", ["Store_Actions", name]);
    }

    private static IReadOnlyList<STOREDATAS> EffectShelf(string wish, int kind, IReadOnlyList<string> names, string report)
    {
        // One price for each place. A seventh name without a seventh price would throw in
        // Initialise, and so in the static constructor, which makes the whole class unusable.
        int[] prices = [200, 200, 600, 600, 600, 800];
        // The spread makes a real list. A bare Select would create new items at each reading and
        // lose what Update wrote into them. The amount of 0 keeps a number out of the question,
        // and each item remembers its own kind and place: the third trail has the code
        // sfx_Ball_21.
        return [.. names.Select((name, place) => STOREDATAS.Of(wish, name, "", report + place, 0, prices[place], _ => Effects.BuyFX(kind, place)) with
        {
            IsOwned = () => Effects.IsOwned(kind, place),
            EffectCode = $"sfx_{(kind == Effects.Trails ? "Ball" : "Bat")}_{place}1",
        })];
    }
}
