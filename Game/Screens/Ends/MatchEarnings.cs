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

    public override void ShowMe()
    {
        (BackKeyEnable, pageFrom) = (true, CONTROLLER.CurrentPage);
        GameModelScript.UpdateAction(MatchAction.Earnings);
        (restartobj.On, nextObj.On) = (MatchMode.Now.HasStakes, CONTROLLER.CurrentPage is "tournamentpanel" or "u11panel");
        quitObj.Main = !nextObj.On;
        base.ShowMe();
    }

    public override void HideMe()
    {
        BackKeyEnable = false;
        base.HideMe();
        CONTROLLER.CurrentPage = pageFrom;
    }

    /// <summary>Shows what was earned and pays it. Whoever asks later finds nothing left to be paid.</summary>
    public void SetMatchEarnings()
    {
        (coinsCount.Value, goldCount.Value) = (CONTROLLER.NumberSystem(CONTROLLER.coinsWon), CONTROLLER.NumberSystem(CONTROLLER.goldWon));
        GoldGO.On = CONTROLLER.goldWon > 0;
        if (CONTROLLER.coinsWon > 0)
        {
            Wallet.Revise_Coins(Wallet.Earn, CONTROLLER.coinsWon);
        }
        if (CONTROLLER.goldWon > 0)
        {
            Wallet.Revise_Gold(Wallet.Earn, CONTROLLER.goldWon);
        }
        CONTROLLER.coinsWon = CONTROLLER.goldWon = 0;
    }

    public void RestartGame()
    {
        var (coins, gold) = (QuickPlayManager.qpCost.TotalCoins(), ClubFee());
        // Less than nothing is what is missing.
        var (availableCoins, availableGold) = (CONTROLLER.Coins - coins, CONTROLLER.Gold - gold);
        if (availableCoins >= 0 && availableGold >= 0)
        {
            PopupHandler.instance!.chargePopup.Show(
                "Playing this match again costs", "PAY", "CANCEL", ChargeAndRestartGame, null, coins, gold);
            return;
        }
        string[] missing = [.. Missing(availableCoins, "COINS"), .. Missing(availableGold, "GOLD")];
        PopupHandler.instance!.singleActionPopup.Show($"You are out of {string.Join(" and ", missing)} to restart the match", "OK");

        static string[] Missing(int left, string what) => left < 0 ? [$"{-left} {what}"] : [];
    }

    public void ChargeAndRestartGame()
    {
        Preferences.Together(() =>
        {
            QuickPlayManager.qpCost.Pay();
            Wallet.Revise_Gold(Wallet.Spend, ClubFee());
        });
        AfterRVRestartTheGame();
    }

    /// <summary>The same match once more, for nothing.</summary>
    public void AfterRVRestartTheGame()
    {
        NewMatch.AsChosen.Settle();
        JSONReader.GetMyTeamList();
        JSONReader.GetOppTeamList();
        GameModelScript.Play?.Dressing.DestroyStadium();
        CONTROLLER.sndController?.DestroyCommentaryAB();
        MatchPlay.ForgetMatch();
        HideMe();
        LoadGameData.RestartGroundScene();
    }

    public void GameQuit(bool resetCurrentPage)
    {
        if (GameModelScript.gameQuit || GameModelScript.SeasonEndScript.Opens(() => GameQuit(resetCurrentPage)))
        {
            return;
        }
        if (resetCurrentPage)
        {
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

    /// <summary>In gold, for a match with another club than one's own.</summary>
    private static int ClubFee()
    {
        var record = CONTROLLER.totalUserData.userData;
        var home = (Sides.AreMen ? record.Tarvo : record.WTarvo).Hid;
        return home < 0 || home == CONTROLLER.myTeamIndex ? 0 : CONTROLLER.tryAnotherClubCost;
    }
}
