/*
 * Shows the cards on sale today in one of three states: a request to sign in, the service's answer
 * where nothing is on sale yet, or the offers themselves. ShowPurchaseTab picks the state and runs
 * again after an order or a film, so the shelf is drawn anew from PlayerDeals instead of being
 * patched. PlayerDeals is shared, and its offers vanish when the day changes, which sends the
 * shelf back to the service. A purchase goes from the buy delegate to DealOrders and then
 * ShowPurchase; a film goes from AdIntegrate to DealOrders and then LuckyButtonSuccessEvent.
 */
namespace Game;

/// <summary>Cards of players for the own eleven: one by one, or a pack for one price.</summary>
internal sealed class DealShelf : Widget
{
    private const string Wrong = "Something went wrong. Please try again later.";

    private readonly bool isPack;
    private readonly Purchase buy;
    private readonly Action signIn;

    /// <param name="buy">Asks the player whether he wants to pay.</param>
    public DealShelf(bool isPack, Purchase buy, Action signIn)
    {
        (this.isPack, this.buy, this.signIn) = (isPack, buy, signIn);
        ShowPurchaseTab();
    }

    /// <param name="wish">What cannot be had where the gold does not reach.</param>
    public delegate void Purchase(int price, string question, string wish, Action pay);

    /// <summary>
    /// Worked out anew at each use, so it can turn empty between two calls when the day ends. The
    /// pack becomes a list of one, which lets both kinds share the same checks.
    /// </summary>
    private IReadOnlyList<PlayerDeal> Deals => !isPack ? PlayerDeals.Daily : PlayerDeals.Combo is { } pack ? [pack] : [];

    /// <param name="refused">What the service did not sell.</param>
    private void ShowPurchaseTab(PlayerDeal? refused = null)
    {
        if (!PHPManager.IsSignedIn)
        {
            Say("Please sign in to access this feature.", new Button("Sign in", signIn, main: true, height: 60));
        }
        else if (Deals.Count == 0)
        {
            Fill();
            var asked = PlayerDeals.GetPlayerDealsDatas(isPack, canShowPopups: true);
            asked.Then(this, () =>
            {
                // The status counts only where Deals is still empty after the request; otherwise
                // the offers are drawn whatever it says.
                ShowAnswer(asked.Status);
                Explain(refused);
            });
        }
        else
        {
            ShowDeals();
        }
    }

    /// <summary>It may be another day by now, with other players.</summary>
    private void Explain(PlayerDeal? refused)
    {
        // The refused deal is an object from before the request, so its players are compared by
        // value, which works because DealPlayer is a record. The same players on sale again mean
        // that the day has not changed and the order failed; other players mean a new day. Without
        // a refused deal neither message appears.
        if (Deals.Any(deal => refused?.Players.SequenceEqual(deal.Players) == true))
        {
            PopupHandler.instance!.singleActionPopup.Show(Wrong, "OK");
        }
        else if (refused is not null && Deals.Count > 0)
        {
            Toast.Show("A new day: these players are on sale now.");
        }
    }

    private void ShowAnswer(string status)
    {
        if (Deals.Count > 0)
        {
            ShowDeals();
        }
        else
        {
            // Status "2" has its own words for a pack only; for single cards it ends in the
            // general message.
            Say(
                status == "3"
                    ? "Thank you for purchasing all the players"
                    : status == "2" && isPack ? "No Combo deal available." : Wrong);
        }
    }

    /// <summary>
    /// Needs at least one deal, as the pack is read from Deals[0]. A single card carries its own
    /// price and film button, while a pack has one of each for all its cards.
    /// </summary>
    private void ShowDeals() => Fill(isPack
        ? new Column(14, new Row(8, [.. Deals[0].Players.Select(player => new DealCard(player))]).Packed(Side.Stretch).Grow(), Pack(Deals[0]))
        : new Row(20, [.. Deals.Select(deal => new DealCard(deal.Players[0], Price(deal, "").Grow(), Lucky(deal, $"{deal.Percent}% off").Grow()))]).Packed(Side.Stretch));

    private void Say(string text, params ReadOnlySpan<Widget> more) =>
        Fill(new Column(24, [new Text(text, TextStyle.Heading, Tone.Text2, Side.Middle), .. more]).Size(620).At(.5f, .4f));

    /// <summary>
    /// PlayerDeals takes at most three cards but accepts fewer, so the words "All three" depend on
    /// the count.
    /// </summary>
    private Plate Pack(PlayerDeal deal) => new Plate(new Skin(Tone.Chalk, Radius: 8, Shadow: 10), (26, 0), new Row(
        18,
        new Text(deal.Players.Count == 3 ? "All three, one price" : "Together, one price", TextStyle.Heading.At(32), Tone.Ink).Grow(),
        Lucky(deal, $"Get lucky, {deal.Percent}% off").Size(260),
        Price(deal, "Buy the pack"))).Size(height: 78);

    /// <summary>
    /// A deal also counts as purchased when its players are all owned by another way, and then
    /// there is no button to pay again. Both forms are 52 high, so the row keeps its height.
    /// </summary>
    private Widget Price(PlayerDeal deal, string word) => deal.IsPurchased
        ? new Row(8, Icon.Check.Sized(22, Tone.Good, 2.6f), new Text("Purchased", TextStyle.Strong, Tone.Good)).Size(height: 52)
        : Page.Price(word, deal.Cost, isGold: true, () => BUYButtonClickedEvent(deal), 52).Named(deal.IsPack ? "BuyPack" : $"Buy{deal.Players[0].Mid}");

    /// <summary>
    /// The button is usable while films are left and the price is above zero. With the preset limit
    /// of three films, it stops after the third.
    /// </summary>
    private Button Lucky(PlayerDeal deal, string text) => new Button(() => LuckyButtonClickedEvent(deal), new Row(
        9, Icon.Film.Sized(20, Tone.Text), new Text(text, TextStyle.Label)).At(.5f, .5f))
    {
        On = !deal.IsPurchased,
        Usable = deal.CanGetLucky,
        Surface = new Skin(Tone.Slate6, Tone.Slate7, 4, Tone.Text.Fade(.16f), Outline.Slant, 6),
        Padding = 18,
    }.Size(height: 52).Named("Lucky");

    /// <summary>
    /// The price is read at the click and handed over with the question; the order is sent only
    /// when the delegate calls the last argument.
    /// </summary>
    private void BUYButtonClickedEvent(PlayerDeal deal) => buy(
        deal.Cost, deal.IsPack ? "Buy the combo pack?" : $"Do you want to buy {deal.Players[0].Bio.Name}?", "buy player cards", () =>
        {
            var order = DealOrders.UpdatePlayerDealsPurchaseStatustoserver(deal);
            order.Then(this, () => ShowPurchase(deal, order));
        });

    private void ShowPurchase(PlayerDeal deal, Request order)
    {
        // Success is judged by the deal itself, not by the order's status, so the deal must count
        // as purchased before this runs.
        if (deal.IsPurchased)
        {
            PopupHandler.instance!.singleActionPopup.Show("Purchase Successful", "OK");
            StoreGoods.Report(deal.IsPack ? "ComboDeals_Bought" : $"DailyDeals_{Deals.ToList().IndexOf(deal)}_Bought");
            PHPManager.Instance.SyncDatas(isInitialSync: false);
        }
        else if (!order.IsAnswered && NetworkCheck.instance!.IsNetworkConnected)
        {
            PopupHandler.instance!.singleActionPopup.Show(Wrong, "OK");
        }
        // Redraws after success and failure alike. The refused deal is used only if Deals is empty
        // by now and the service is asked again.
        ShowPurchaseTab(refused: order.Status == "0" ? deal : null);
    }

    private void LuckyButtonClickedEvent(PlayerDeal deal) => AdIntegrate.instance!.showRewardedVideo("luckybutton", () =>
    {
        // Counted before the report, so DealOrders gets the deal with the new number. At 5 percent
        // and a price of 1000, the second film makes the cost 1000 - 100 = 900.
        deal.RV++;
        var report = DealOrders.UpdateDealsRvStatustoserver(deal);
        report.Then(this, () => LuckyButtonSuccessEvent(deal, report.IsSuccess));
    });

    private void LuckyButtonSuccessEvent(PlayerDeal deal, bool isTold)
    {
        // The shelf is redrawn even if the report failed, because RV has already changed the price
        // and perhaps the button.
        ShowPurchaseTab();
        if (isTold)
        {
            PopupHandler.instance!.singleActionPopup.Show($"Lucky Discount: {deal.Percent}% OFF!", "OK");
            AnalyticsController.Instance.logEvent(deal.IsPack ? "Combo_Deal_Watched_RV" : "Daily_Deal_Watched_RV");
        }
    }
}
