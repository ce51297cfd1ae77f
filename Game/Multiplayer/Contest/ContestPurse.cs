namespace Game;

/// <summary>
/// What a contest costs and brings. The fee is noted until the contest has ended for the player: then a prize follows, or he
/// has given up. Where a contest was broken off it comes back.
/// </summary>
public static class ContestPurse
{
    private const string Key = "contestfee";

    private const int multiplayerEntryCoin = 200;

    /// <summary>By place: the winner's is the first.</summary>
    private static readonly int[] multiplayerRewardCoins = [450, 400, 350, 300, 250];

    public static int Fee => (int)(multiplayerEntryCoin * .9);

    public static bool CanPay => CONTROLLER.Coins >= Fee;

    /// <param name="rank">From 1 on.</param>
    public static int PrizeOf(int rank) => (int)(multiplayerRewardCoins[rank - 1] * 1.1);

    public static void Pay() => Preferences.Together(static () =>
    {
        EncryptedPrefs.SetInt(Key, Fee);
        Wallet.Revise_Coins(Wallet.Spend, Fee);
    });

    /// <summary>Nobody wins who has not paid, or who has won already.</summary>
    /// <returns>The coins that come into the wallet.</returns>
    public static int Win(int rank)
    {
        var coins = Close(PrizeOf(rank));
        if (coins > 0)
        {
            WalletSync.PostLBdatasTEMP(coins, Sides.AreWomen ? 2 : 1,
                CONTROLLER.myTeamIndex + 1, showLoading: false);
        }
        return coins;
    }

    public static int GiveBack() => Close(EncryptedPrefs.GetInt(Key));

    public static void GiveUp() => Close(0);

    private static int Close(int coins)
    {
        if (!EncryptedPrefs.HasKey(Key))
        {
            return 0;
        }
        Preferences.Together(() =>
        {
            EncryptedPrefs.DeleteKey(Key);
            Wallet.Revise_Coins(Wallet.Earn, coins);
        });
        return coins;
    }
}
