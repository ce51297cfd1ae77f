namespace Game;

/// <summary>Another match against the same club, for a price.</summary>
public partial class GameModel
{
    public static (int Coins, int Gold) PriceOfRestart => (QuickPlayManager.qpCost.TotalCoins(), ClubFee);

    /// <summary>In gold, for a match with another club than one's own.</summary>
    private static int ClubFee
    {
        get
        {
            var record = CONTROLLER.totalUserData.userData;
            var home = (Sides.AreMen ? record.Tarvo : record.WTarvo).Hid;
            return home < 0 || home == CONTROLLER.myTeamIndex ? 0 : CONTROLLER.tryAnotherClubCost;
        }
    }

    public void ChargeAndRestartGame()
    {
        Preferences.Together(static () =>
        {
            QuickPlayManager.qpCost.Pay();
            Wallet.Revise_Gold(Wallet.Spend, ClubFee);
        });
        AfterRVRestartTheGame();
    }

    /// <summary>The same match once more, for nothing.</summary>
    public void AfterRVRestartTheGame()
    {
        NewMatch.AsChosen.Settle();
        JSONReader.GetMyTeamList();
        JSONReader.GetOppTeamList();
        Play?.Dressing.DestroyStadium();
        CONTROLLER.sndController?.DestroyCommentaryAB();
        ForgetMatch();
        MatchEarningsScript.HideMe();
        LoadGameData.RestartGroundScene();
    }
}
