/*
 * Runs the page of daily coins and free rewards, and also looks after the gold of the day on the
 * main menu. While the panel is on, Step refreshes labels and buttons from DailyBonus and
 * FreeReward, which keep the timers and counts themselves. A press leads to the reward's own
 * Claim, and coins fly only when that has paid something. Initialise starts the separate look for
 * the daily gold, which repeats until the player is at home.
 */
namespace Game;

/// <summary>What the house gives: coins each day, and free coins and gold every few hours.</summary>
public sealed class FreeCoinsController : PanelAbove
{
    private const string
        FilmNote = "* Free Coins and Free Gold will be rewarded after watching the video.",
        HomeNote = "*Free Coins will be rewarded every 6 hours and Free Gold will be rewarded once a day.";

    private const float UntilNextLook = 1;

    private readonly CoinAnimation burst = new();
    private readonly Text dayCount = new("", TextStyle.Hero.At(72)), next = new("", TextStyle.Label);
    /// <summary>
    /// Coins lie at 0 and gold at 1; Layout picks its cards by these places.
    /// </summary>
    private readonly (FreeReward Reward, Text Note, Button Claim)[] offers;
    private readonly Button claimDay;
    /// <summary>
    /// Set while Layout builds the header. The claims hand it to the animation, so none may run
    /// before the page is laid out.
    /// </summary>
    private Row wallet = null!;

    public FreeCoinsController()
    {
        claimDay = new Button("Claim", ClaimDailyBonus, main: true, height: 48);
        offers = [Offer(FreeReward.Coins, isGold: false), Offer(FreeReward.Gold, isGold: true)];
    }

    public override void Initialise()
    {
        new SceneObject("CoinAnimation", panel) { On = false }.Add(burst);
        After(UntilNextLook, setSubscriptionGold);
    }

    /// <summary>Gold is not sold. Who lacks it is led here while some waits, and otherwise hears where it comes from.</summary>
    /// <param name="wish">What he wanted to do.</param>
    public static void AskForGold(string wish, Action yes)
    {
        var popups = PopupHandler.instance!;
        if (FreeReward.Gold.CanClaim)
        {
            popups.twoActionPopup.Show($"Not Enough Gold to {wish}.\nDo you want to get some?", "YES", "NO", yes, null);
        }
        else
        {
            popups.singleActionPopup.Show($"Not Enough Gold to {wish}.\nLeagues and achievements bring gold.", "OK");
        }
    }

    /// <summary>The gold of the day waits on the main menu until the player sees nothing else.</summary>
    private void setSubscriptionGold()
    {
        // The pattern tests the offer and names it in one reading. DailyGold keeps the amount it
        // has drawn, so looking again each time does not roll new dice.
        if (DailyGold.Offer is not (> 0 and var gold))
        {
            return;
        }
        if (gameController.IsHome)
        {
            // Restart goes along as the callback; until it runs, the same gold stays on offer.
            gameController.mainMenuManager.ShowDailyGoldBonus(gold, DailyGold.Restart);
        }
        else
        {
            After(UntilNextLook, setSubscriptionGold);
        }
    }

    protected override void Step()
    {
        base.Step();
        if (panel.On)
        {
            Refresh();
        }
    }

    protected override Widget Layout() => new Layers(
        Page.Of(
            PageBackdrop.Dim(),
            Page.Header("On the house", "Free rewards", Disable, wallet = Page.Wallet()),
            new Column(-6, dayCount, next).Packed(Side.Start),
            new Row(0, new Layers(new DayStacks().Size(930, 280).At(0, 1, 0, -46), claimDay.Size(146)).Size(930), new Space()).Packed(Side.Stretch).Grow(),
            new Row(18, Card(0, "Free coins", isGold: false), Card(1, "Free gold", isGold: true), new Text().Size(220)),
            Page.Foot(new Row(0, new Text(FreeReward.NeedsFilm ? FilmNote : HomeNote, TextStyle.Small, Tone.Text2), new Space(250)), ("ESC", "Back"))),
        new PhotoFigure("Photos/Clap", 310).At(1, 1, -125, 130));

    private (FreeReward Reward, Text Note, Button Claim) Offer(FreeReward reward, bool isGold) =>
        (reward, new Text("", TextStyle.Label.At(15), Tone.Text2), new Button("Claim", () => Ask(reward, isGold), height: 46));

    /// <summary>
    /// The amount is read once, as the card is built; Refresh renews only the note and the button.
    /// </summary>
    private Plate Card(int place, string name, bool isGold) => new Plate(Skin.Card, (20, 14), new Row(
        18,
        isGold ? Money.GoldBar(52) : Money.Coin(52),
        new Column(-2, new Text(name, TextStyle.Strong), offers[place].Note).Grow(),
        new Text(PlainNumber.Write(offers[place].Reward.Amount), TextStyle.Big.At(38), isGold ? Tone.Gold : Tone.Coin),
        offers[place].Claim.Size(126))).Grow();

    private void Refresh()
    {
        // A claim moves the day on at once, so while the player waits this is already the day to
        // come.
        var (day, waits) = (DailyBonus.Day, DailyBonus.Wait.Runs);
        dayCount.Value = $"Day {day + 1}";
        // The remainder leads from the last award back to the first: on day 7 the text names the
        // 2000 of day 1.
        next.Value = waits ? $"Ready in {DailyBonus.Wait.Countdown}" : $"Come back tomorrow for {CONTROLLER.NumberSystem(DailyBonus.Awards[(day + 1) % DailyBonus.Awards.Count])} more";
        claimDay.Usable = !waits;
        // The share is the middle of today's stack, as DayStacks reckons it. The shift makes up
        // for the button's width: about -62.6 on the first day, 0 on the fourth, 62.6 on the
        // seventh. The 146 has to match the size given in Layout.
        claimDay.At((day + .5f) / DailyBonus.Awards.Count, 1, ((day + .5f) / DailyBonus.Awards.Count - .5f) * 146);
        foreach (var (reward, note, claim) in offers)
        {
            claim.Usable = reward.CanClaim;
            claim.Value = FreeReward.NeedsFilm ? "Watch" : "Claim";
            note.Value = !reward.CanClaim ? $"Again in {reward.Window.Countdown}" : FreeReward.NeedsFilm ? "For a short film" : "Yours to take";
        }
    }

    private void ClaimDailyBonus()
    {
        // Claim pays nothing and returns 0 while the wait runs, so a press that comes too early
        // shows no coins and is not logged.
        if (DailyBonus.Claim() > 0)
        {
            burst.CoinAnim(1, claimDay, wallet);
            AnalyticsController.Instance.logEvent("FreeCoins_DailyBonusClaimed");
        }
    }

    /// <summary>Where a film has to be watched for it, that comes first.</summary>
    private void Ask(FreeReward reward, bool isGold)
    {
        if (FreeReward.NeedsFilm)
        {
            var kind = isGold ? "FreeGold" : "FreeCoins";
            // No action for failure is given, so leaving the film changes nothing here and the
            // reward can still be claimed.
            AdIntegrate.instance?.showRewardedVideo(kind, () => Claim(reward, isGold), spot: kind);
        }
        else
        {
            Claim(reward, isGold);
        }
    }

    private void Claim(FreeReward reward, bool isGold)
    {
        // The wallet is paid here, before the popup opens; the flight of coins after OK is only
        // for show. The reward checks its limit again, so a film that ends after the last one was
        // taken brings 0 and no popup.
        var amount = reward.Claim();
        if (amount > 0)
        {
            // The coins spring from the button of this reward, even when the claim comes from the
            // end of a film rather than from the press itself.
            var pressed = Array.Find(offers, each => each.Reward == reward).Claim;
            PopupHandler.instance!.singleActionPopup.Show(
                $"Congratulations on earning {amount} {(isGold ? "gold" : "coins")}.", "OK", () => burst.CoinAnim(isGold ? 2 : 1, pressed, wallet));
            AnalyticsController.Instance.logEvent($"FreeCoins_Free{(isGold ? "Gold" : "Coins")}Claimed");
        }
    }
}
