/*
 * Shows the coins and gold of a finished match and leads on to the menu, the summary, the next
 * match or a paid restart. Tell fills in the amounts, while ShowMe decides which buttons fit the
 * mode and the page the match was started from. Both ways out run through GameQuit and differ only
 * in whether CurrentPage is reset first.
 */
namespace Game;

/// <summary>What the match has brought in, and another one against the same club for a price.</summary>
public sealed class MatchEarnings : MatchPage
{
    public readonly Text coinsCount = new("", TextStyle.Number.At(38)), goldCount = new("", TextStyle.Number.At(38));
    private readonly Row GoldGO;
    private readonly Button quitObj, summaryObj, nextObj, restartobj;
    private string pageFrom = "";

    public MatchEarnings()
    {
        GoldGO = Money.Gold(goldCount);
        quitObj = new Button("Main menu", () => GameQuit(resetCurrentPage: true), height: 60);
        summaryObj = new Button("Summary", () => GameModelScript.GameOverScreenScript.ShowMatchSummary(), height: 60);
        nextObj = new Button("Next", () => GameQuit(resetCurrentPage: false), main: true, height: 60);
        restartobj = new Button("Restart", RestartGame, height: 60);
    }

    public override int Order => PageLayer.Top;

    public override bool TakesKeys => true;

    /// <summary>
    /// CurrentPage is read before UpdateAction is called, so HideMe can put back the name that held
    /// when the page opened.
    /// </summary>
    public override void ShowMe()
    {
        (BackKeyEnable, pageFrom) = (true, CONTROLLER.CurrentPage);
        GameModelScript.UpdateAction(MatchAction.Earnings);
        (restartobj.On, nextObj.On) = (MatchMode.Now.HasStakes, CONTROLLER.CurrentPage is "tournamentpanel" or "u11panel");
        // One of the two ways out is the main button: Next where it is offered, else the main
        // menu.
        quitObj.Main = !nextObj.On;
        base.ShowMe();
    }

    public override void HideMe()
    {
        BackKeyEnable = false;
        base.HideMe();
        CONTROLLER.CurrentPage = pageFrom;
    }

    public void Tell(int coins, int gold)
    {
        (coinsCount.Value, goldCount.Value) = (CONTROLLER.NumberSystem(coins), CONTROLLER.NumberSystem(gold));
        // A match without gold shows coins alone.
        GoldGO.On = gold > 0;
    }

    public void RestartGame()
    {
        var (coins, gold) = GameModel.PriceOfRestart;
        // Less than nothing is what is missing.
        var (availableCoins, availableGold) = (CONTROLLER.Coins - coins, CONTROLLER.Gold - gold);
        // Both prices must be covered, and having exactly the price is enough, since nothing left
        // is not less than nothing.
        if (availableCoins >= 0 && availableGold >= 0)
        {
            PopupHandler.instance!.chargePopup.Show(
                "Playing this match again costs", "PAY", "CANCEL", ((GameModel)GameModelScript).ChargeAndRestartGame, null, coins, gold);
            return;
        }
        // With 500 coins against a price of 800 the rest is -300, which becomes "300 COINS"; a
        // currency that suffices adds no entry.
        string[] missing = [.. Missing(availableCoins, "COINS"), .. Missing(availableGold, "GOLD")];
        PopupHandler.instance!.singleActionPopup.Show($"You are out of {string.Join(" and ", missing)} to restart the match", "OK");

        static string[] Missing(int left, string what) => left < 0 ? [$"{-left} {what}"] : [];
    }

    public void GameQuit(bool resetCurrentPage)
    {
        // A match already quit is not quit twice. Where the season's end opens, this call stops
        // and the same call, with the same choice, has been handed over as its callback.
        if (GameModelScript.gameQuit || GameModelScript.SeasonEndScript.Opens(() => GameQuit(resetCurrentPage)))
        {
            return;
        }
        if (resetCurrentPage)
        {
            // Set before GameQuitted is called, so the new page name already holds when the match
            // is left.
            CONTROLLER.CurrentPage = "mainmenu";
        }
        GameModelScript.UpdateAction(MatchAction.None);
        GameModelScript.GameQuitted();
    }

    protected override Widget Layout() => new Layers(new Column(
        16,
        new Plate(
            new Skin(Tone.Coin.Fade(.16f), Radius: 12, Edge: Tone.Coin.Fade(.6f)),
            (26, 16),
            new Row(28, new Text("Match earnings", TextStyle.Strong).Grow(), Money.Coins(coinsCount), GoldGO)),
        new Row(12, quitObj.Grow(), summaryObj.Grow(), nextObj.Grow(), restartobj.Grow()))
        .Size(580).At(1, .5f, -56, 172));
}
