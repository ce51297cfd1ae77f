/*
 * Keeps two deals in each account, Daily and Combo, and lets the game list them, buy from them and
 * report the videos watched for them. The two list answers go through Today, which draws new cards
 * for both deals when the day has changed. Buy and Discount work on the deals as they were last
 * drawn. None of them saves: Answer.For finds the account beforehand and saves it afterwards.
 */
using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>Offers each player some cards a day: three one by one, and three others together for less.</summary>
internal static class DealDesk
{
    /// <summary>
    /// Cards is the size of one deal, so a day needs 2 * 3 = 6 players. A full pack costs 300
    /// instead of 3 * 120 = 360.
    /// </summary>
    private const int Cards = 3, CardPrice = 120, PackPrice = 300;

    /// <summary>
    /// Today has to stay in an argument before the description: arguments are evaluated from left
    /// to right, and Describe reads the deals that Today may just have replaced.
    /// </summary>
    public static readonly Answer[] Answers =
    [
        Answer.For("dailylist", "daily_list", (account, _) => Offer(account, Today(account).Daily, "daily_deals", Answer.Of(
            ("players", Answer.Of(("dailydate", $"{account.Daily.Day:yyyy-MM-dd}"), ("randomPlayers", Describe(account.Daily))))))),
        Answer.For("combolist", "combo_list", (account, _) => Offer(account, Today(account).Combo, "combo_deals", Answer.Of(
            ("price", PlainNumber.Write(PackPrice)), ("product_id", "combo"), ("players", Answer.Of(
                ("combopurchased", account.Combo.IsBought ? "1" : "0"), ("combodate", $"{account.Combo.Day:yyyy-MM-dd}"),
                ("comborvcount", PlainNumber.Write(account.Combo.Videos)), ("randomPlayers", Describe(account.Combo))))))),
        Answer.For("players_purchase", "gamepurchase", Buy),
        Answer.For("lucky_videos", "luckyvideo", Discount),
    ];

    /// <summary>
    /// Only the day of Daily is compared, so both deals must be replaced together. The first
    /// players are given before the draw; otherwise a new account could be offered cards that it is
    /// about to get for nothing.
    /// </summary>
    private static Account Today(Account account)
    {
        if (account.Daily.Day != AccountBook.Today)
        {
            FirstPlayers.Give(account);
            var cards = Draw(account);
            account.Daily = new() { Day = AccountBook.Today, Cards = [.. cards.Take(Cards)] };
            account.Combo = new() { Day = AccountBook.Today, Cards = [.. cards.Skip(Cards)] };
        }
        return account;
    }

    /// <summary>Players whom he does not own yet, in any order.</summary>
    private static Account.Card[] Draw(Account account)
    {
        var players = CONTROLLER.allTeamBiosMen.BioData.Where(bio => !account.Men.Contains(bio.Mid)).Select(bio => Card(bio, isMale: true))
            .Concat(CONTROLLER.allTeamBiosWomen.BioData.Where(bio => !account.Women.Contains(bio.Mid)).Select(bio => Card(bio, isMale: false))).ToArray();
        RandomNumberGenerator.Shuffle(players.AsSpan());
        // Fewer than six may be left. Daily is filled first: of two players both go there, and
        // Combo stays empty.
        return players[..Math.Min(players.Length, 2 * Cards)];

        static Account.Card Card(BioData bio, bool isMale) => new() { Mid = bio.Mid, Pid = bio.Pid, Cost = CardPrice, IsMale = isMale };
    }

    /// <summary>Who owns everybody is offered nobody. The last few are sold one by one, and then there is no pack.</summary>
    private static JsonObject Offer(Account account, Account.Deal deal, string name, JsonObject offer) =>
        deal.Cards.Count > 0 ? Answer.Success(("products", Answer.Of((name, offer)))) : Answer.Status(account.Daily.Cards.Count > 0 ? "2" : "3");

    /// <summary>
    /// The words for ismale must stay as they are, since CardName compares them with "true" when a
    /// card is named in a purchase.
    /// </summary>
    private static JsonArray Describe(Account.Deal deal) => new([.. deal.Cards.Select(card => Answer.Of(
        ("ismale", card.IsMale ? "true" : "false"), ("mid", PlainNumber.Write(card.Mid)),
        ("id", PlainNumber.Write(card.Mid)), ("pid", PlainNumber.Write(card.Pid)),
        ("cid", card.IsMale ? "1" : "2"), ("playercost", PlainNumber.Write(card.Cost)), ("dailyrvcount", PlainNumber.Write(card.Videos)),
        ("dailypurchased", card.IsBought ? "1" : "0")))]);

    /// <summary>
    /// The game names the cards that it has shown: those of yesterday are sold no longer. Whoever has not heard that he has
    /// bought them may ask again on any day.
    /// </summary>
    private static JsonObject Buy(Account account, ServiceForm form)
    {
        var isPack = form["purchase_type"] == "2";
        var wanted = (JSONReader.Read<CardName[]>(form["players"], "the cards that are bought") ?? []).ToList();
        // A pack is taken whole, whatever cards are named; of the daily cards only the named ones
        // are taken.
        var cards = (isPack ? account.Combo : account.Daily).Cards.FindAll(card => isPack || wanted.Exists(name => name.Fits(card)));
        // Comes before the test of ownership, because a card bought from this deal is owned as
        // well, and only this reply tells which device bought it.
        if (cards.Find(card => card.IsBought && wanted.Exists(name => name.Fits(card))) is { } sold)
        {
            return Answer.Of(("status", "2"), ("deviceid", sold.Buyer));
        }
        // Catches a repeated purchase of cards that are no longer in the deal: they are found
        // among the owned players instead.
        if (wanted.Count > 0 && wanted.TrueForAll(name => name.IsOwnedBy(account)))
        {
            return Answer.Status("2");
        }
        // One named card that is not offered refuses the whole purchase, so nothing is sold in
        // part.
        if (wanted.Count == 0 || cards.Count == 0 || !wanted.TrueForAll(name => cards.Exists(name.Fits)))
        {
            return Answer.Status("0");
        }
        account.Combo.IsBought |= isPack;
        foreach (var card in cards)
        {
            (card.IsBought, card.Buyer) = (true, form["deviceid"]);
            var owned = card.IsMale ? account.Men : account.Women;
            // Removing first keeps each player in the list once, even if he was owned already.
            owned.Remove(card.Mid);
            owned.Add(card.Mid);
        }
        return Answer.Status("1");
    }

    private static JsonObject Discount(Account account, ServiceForm form)
    {
        // The count replaces the old one and is not added to it, so sending the same report twice
        // does no harm. Zero is allowed.
        if (form.Number("rvcount") is not { } videos || videos < 0)
        {
            return Answer.Status("0");
        }
        if (form["purchase_type"] == "2")
        {
            account.Combo.Videos = videos;
        }
        else if (account.Daily.Cards.Find(card => card.Mid == form.Number("mid") && card.IsMale == (form["ismale"] == "true")) is { } card)
        {
            card.Videos = videos;
        }
        else
        {
            return Answer.Status("0");
        }
        return Answer.Status("1");
    }

    /// <summary>
    /// A card as the game names it. Both parts are needed, as men and women are owned in separate
    /// lists. The number is compared as text and must be spelled as PlainNumber.Write spells it;
    /// any ismale but "true" means a woman.
    /// </summary>
    private sealed class CardName
    {
        public string mid = "", ismale = "";

        public bool IsOwnedBy(Account account) => (ismale == "true" ? account.Men : account.Women).Exists(owned => PlainNumber.Write(owned) == mid);

        public bool Fits(Account.Card card) => PlainNumber.Write(card.Mid) == mid && (ismale == "true") == card.IsMale;
    }
}
