using System.Text.Json;

namespace Game;

/// <summary>What the service offers the player today. Nothing is known until it has been asked.</summary>
public static class PlayerDeals
{
    private const int Most = 3;

    /// <summary>The day on which it was asked.</summary>
    private static DateTime day;

    /// <summary>Cards one by one.</summary>
    public static IReadOnlyList<PlayerDeal> Daily { get => day == AccountBook.Today ? field : []; private set; } = [];

    /// <summary>Cards that are sold together.</summary>
    public static PlayerDeal? Combo { get => day == AccountBook.Today ? field : null; private set; }

    /// <summary>Somebody else may play now, or it is another day.</summary>
    public static void ResetDealsinfo() => (Daily, Combo) = ([], null);

    /// <summary>Asks what is on sale today.</summary>
    public static Request GetPlayerDealsDatas(bool isPack, bool canShowPopups) => ServiceLink.Ask(
        new(isPack ? "combolist" : "dailylist", isPack ? "combo_list" : "daily_list", Endpoint.Uid)
        {
            Message = canShowPopups ? "Loading the player deals... Please wait..." : null,
        },
        reply => ParsePlayerDealsData(reply, isPack));

    /// <summary>Takes over an offer as a whole; what makes no sense changes nothing.</summary>
    private static void ParsePlayerDealsData(Request reply, bool isPack)
    {
        if (!reply.IsSuccess || Find(reply.Find("products"), isPack ? "combo_deals" : "daily_deals") is not { } offer
            || Find(offer, "players") is not { } described || Find(described, "randomPlayers") is not { ValueKind: JsonValueKind.Array } list)
        {
            return;
        }
        var cards = list.EnumerateArray().Take(Most).Select(card => (Card: card, Player: DealPlayer.Read(card))).ToList();
        if (cards.Count == 0 || cards.Exists(each => each.Player is null))
        {
            return;
        }
        if (day != AccountBook.Today)
        {
            ResetDealsinfo();
            day = AccountBook.Today;
        }
        if (!isPack)
        {
            List<PlayerDeal?> deals =
            [
                .. cards.Select(each =>
                    Read(each.Card, [each.Player!], $"[{each.Card.GetRawText()}]", "playercost", "dailyrvcount", "dailypurchased", each.Card, isPack)),
            ];
            Daily = deals.Contains(null) ? Daily : [.. deals.OfType<PlayerDeal>()];
        }
        else if (Read(described, [.. cards.Select(each => each.Player!)], list.GetRawText(),
            "price", "comborvcount", "combopurchased", offer, isPack) is { } pack)
        {
            Combo = pack;
        }
    }

    private static PlayerDeal? Read(JsonElement of, IReadOnlyList<DealPlayer> players,
        string json, string price, string films, string bought, JsonElement priced, bool isPack) =>
        PlainNumber.ReadInt(DealPlayer.Text(priced, price)) is >= 0 and var cost && PlainNumber.ReadInt(DealPlayer.Text(of, films)) is >= 0 and var watched
            ? new PlayerDeal(isPack, players, cost, json, DealPlayer.Text(of, bought) != "0") { RV = watched } : null;

    private static JsonElement? Find(JsonElement? within, string name) => Request.Find(within ?? default, name);
}
