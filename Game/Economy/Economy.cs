namespace Game;

/// <summary>What the player owns, may buy and has achieved, as the program finds it when it starts.</summary>
public static class Economy
{
    public static void Open()
    {
        TrustedClock.Begin();
        Wallet.LoadCoinGoldDatasFromPlayerprefs();
        Wallet.LoadBoostersStatus();
        AchievementBook.InitTrophy();
        StoreGoods.Initialise();
    }
}
