namespace Game;

/// <summary>What the player owns, may buy and has achieved, as the program finds it when it starts.</summary>
public static class Economy
{
    public static void Open()
    {
        TrustedClock.Begin();
        PHPManager.Instance.LoadCoinGoldDatasFromPlayerprefs();
        PHPManager.Instance.LoadBoostersStatus();
        AchievementBook.InitTrophy();
        StoreGoods.Initialise();
    }
}
