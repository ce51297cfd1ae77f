namespace Game;

/// <summary>What the single match costs that is set up or played, and what a win brings; all in coins.</summary>
public sealed class QPCost
{
    public int c_base => Math.Max(0, TotalCoins() - c_stadium);

    public int c_stadium => GroundRent.Now;

    public int cr_reward => CONTROLLER.QPGift.RewardCoins();

    private static string PaidKey => CONTROLLER.qpPrefKeys[Sides.AreMen ? 0 : 1, 2];

    /// <summary>A match that was closed before its first ball is paid already.</summary>
    public int TotalCoins() => Math.Max(0, CONTROLLER.QPGift.GetQPFee() + c_stadium - EncryptedPrefs.GetInt(PaidKey));

    public void Pay()
    {
        var coins = TotalCoins();
        Wallet.Revise_Coins(Wallet.Spend, coins);
        EncryptedPrefs.SetInt(PaidKey, EncryptedPrefs.GetInt(PaidKey) + coins);
    }

    /// <summary>The match has ended or was given up: the next one is another.</summary>
    public static void Forget() => EncryptedPrefs.DeleteKey(PaidKey);
}
