using SkiaSharp;

namespace Game;

/// <summary>What gold buys: coins, boosters and effects. It opens over any page and leaves that page as it was.</summary>
public sealed class StoreTarvo : PanelAbove
{
    /// <summary>In the order of the tabs on the page.</summary>
    private static readonly int[] kinds =
    [
        CONTROLLER.STORE_TAB_TYPES.Coin, CONTROLLER.STORE_TAB_TYPES.Boosters, CONTROLLER.STORE_TAB_TYPES.SpecialFX,
        CONTROLLER.STORE_TAB_TYPES.DailyDeals, CONTROLLER.STORE_TAB_TYPES.ComboDeals,
    ];

    private readonly Layers shelf = new(), backdrop = new();
    private Tabs tabs = null!;

    private static PopupHandler Popups => PopupHandler.instance!;

    /// <summary>The tab that was asked for, or chosen last.</summary>
    private static int Chosen => Math.Max(0, Array.IndexOf(kinds, CONTROLLER.currentStoreTab));

    /// <summary>Opens on the tab that was chosen before.</summary>
    public void ShowMe() => Show();

    /// <summary>Somebody lacks something that the store sells.</summary>
    public void InstantStore(int tab)
    {
        CONTROLLER.currentStoreTab = tab;
        Show();
    }

    public override void Show()
    {
        base.Show();
        if (tabs.Chosen == Chosen)
        {
            Open(Chosen);
        }
        else
        {
            tabs.Chosen = Chosen;
        }
    }

    public override void Disable()
    {
        base.Disable();
        ParticlePreviewManager.instance?.StopShowingPreview();
        gameController.mainMenuManager.LoadDailyDealsOnLandingPage();
    }

    public void ShowPurchaseTab(STOREDATAS? bought = null)
    {
        ParticlePreviewManager.instance?.StopShowingPreview();
        var showsSky = CONTROLLER.currentStoreTab == CONTROLLER.STORE_TAB_TYPES.SpecialFX;
        backdrop.Fill(PageBackdrop.Dim(showsSky ? .16f : .72f), new Drawing(0, 0, ShadeEnds).Shown(showsSky));
        shelf.Fill(CONTROLLER.currentStoreTab switch
        {
            CONTROLLER.STORE_TAB_TYPES.Coin => new Grid(3, 18, [.. StoreGoods.CoinStoreDatasList.Select((pack, place) => ProductCard.Coins(pack, place, Buy))]),
            CONTROLLER.STORE_TAB_TYPES.Boosters => new Row(
                24,
                ProductCard.Booster(StoreGoods.BoostersDatasList[0], "balls", () => CONTROLLER.SpecialDeliveryCount, "Bowler", ClubColours.Of(2).Main, Buy),
                ProductCard.Booster(StoreGoods.BoostersDatasList[1], "shots", () => CONTROLLER.PowerHitCount, "Batter", ClubColours.Of(1).Main, Buy))
                .Packed(Side.Stretch),
            CONTROLLER.STORE_TAB_TYPES.SpecialFX => new EffectShelf(Buy, bought),
            var deals => new DealShelf(isPack: deals == CONTROLLER.STORE_TAB_TYPES.ComboDeals, Ask, SignIn),
        });
    }

    /// <summary>Letters on clouds are hard to read.</summary>
    private static void ShadeEnds(SKCanvas canvas, SKRect box)
    {
        PageBackdrop.Shade(canvas, box with { Bottom = box.Top + 190 }, Tone.Ink.Fade(.8f), Tone.Ink.Fade(0));
        PageBackdrop.Shade(canvas, box with { Top = box.Bottom - 130 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.8f));
    }

    protected override void Step()
    {
        base.Step();
        ParticlePreviewManager.instance?.IsSeen = panel.On && !Later.Any();
    }

    protected override Widget Layout()
    {
        tabs = new Tabs(0, Open, "Coins", "Boosters", "Special FX", "Daily deals", "Combo deals");
        return Page.Of(
            backdrop,
            Page.Header("Spend gold", "Store", Disable, Page.Wallet()),
            new Row(0, tabs),
            shelf.Grow(),
            Page.Foot(new Button(ShowTerms, new Text("Terms and conditions", TextStyle.Label, Tone.Text2)).Named("Terms"), ("ESC", "Back")));
    }

    /// <summary>The first tab also tells that it is chosen while the page is being made: nobody has pressed it.</summary>
    private void Open(int tab)
    {
        if (panel.On)
        {
            CONTROLLER.currentStoreTab = kinds[tab];
            ShowPurchaseTab();
        }
    }

    /// <summary>The service may name other prices while the player reads the question: then he is asked again.</summary>
    private void Buy(STOREDATAS item)
    {
        var (price, question) = (item.Price, item.Question);
        Ask(price, question, item.Wish, () =>
        {
            if ((item.Price, item.Question) == (price, question))
            {
                Complete(item);
            }
            else
            {
                Buy(item);
            }
        });
    }

    private void Ask(int price, string question, string wish, Action pay)
    {
        if (CONTROLLER.Gold >= price)
        {
            Popups.twoActionPopup.Show(question, "YES", "CANCEL", pay, null, costs: true);
        }
        else
        {
            FreeCoinsController.AskForGold(wish, ShowFreeGold);
        }
    }

    private void SignIn()
    {
        Disable();
        gameController.userAccountHandler.Show();
        gameController.userAccountHandler.ShowPanels(UserAccountHandler.SignIn);
    }

    private void Complete(STOREDATAS item)
    {
        if (StoreGoods.Buy(item))
        {
            Popups.singleActionPopup.Show("Purchase Successful", "OK");
            ShowPurchaseTab(item);
        }
    }

    /// <summary>The way back leads to what the player wanted to buy.</summary>
    private void ShowFreeGold() => gameController.freeCoinsController.Show();

    private static void ShowTerms() => Popups.singleActionPopup.Show(
        "Everything here is paid with gold that you win in the game. No real money is asked for, and what you buy is yours at once and for good.", "OK");
}
