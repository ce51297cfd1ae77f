namespace Game;

/// <summary>The player's wallet. Only it changes his balances, so that they agree with what came and went.</summary>
public static class Wallet
{
    /// <summary>What a revision may do to a balance.</summary>
    public const int Earn = 0, Spend = 1;

    private const string SyncDate = "LbCurDate", SyncMonth = "LbCurMonth";

    /// <param name="type"><see cref="Earn"/> or <see cref="Spend"/>.</param>
    public static void Revise_Coins(int type, int amount) => Revise(WalletItem.Coins, type, amount);

    public static void Revise_Gold(int type, int amount) => Revise(WalletItem.Gold, type, amount);

    public static void Revise_Points(int type, int amount) => Revise(WalletItem.Points, type, amount);

    public static void Revise_Tickets(int type, int amount) => Revise(WalletItem.Tickets, type, amount);

    public static void Revise_Boosters_SpDelivery(int type, int amount) => Revise(WalletItem.SpecialDeliveries, type, amount);

    public static void Revise_Boosters_PowerHit(int type, int amount) => Revise(WalletItem.PowerHits, type, amount);

    /// <summary>On the disk at once: what has been earned or paid stays so.</summary>
    public static void SaveCoinGoldDatasToPlayerprefs()
    {
        Save(boosters: false);
        Preferences.Set(SyncDate, CONTROLLER.LeaderBoardSyncDate);
        Preferences.Set(SyncMonth, CONTROLLER.LeaderBoardThisMonth);
        Preferences.Flush();
    }

    /// <summary>The first start stores what everybody begins with.</summary>
    public static void LoadCoinGoldDatasFromPlayerprefs()
    {
        if (!Preferences.Has("ENCXG"))
        {
            // Somebody else may have played before in this program.
            Each(boosters: false, static item => item.Begin());
            SaveCoinGoldDatasToPlayerprefs();
        }
        Load(boosters: false);
        (CONTROLLER.LeaderBoardSyncDate, CONTROLLER.LeaderBoardThisMonth) = (Preferences.Get(SyncDate, ""), Preferences.Get(SyncMonth, ""));
    }

    /// <summary>Boosters are spent as a match is played: no picture waits for the disk.</summary>
    public static void SetBoostersData()
    {
        Save(boosters: true);
        Preferences.FlushBeside();
    }

    public static void LoadBoostersStatus() => Load(boosters: true);

    /// <summary>Pages read the balances whenever they are drawn, so there is nothing to refresh.</summary>
    public static void UpdateCoinGoldinAllUI()
    {
    }

    public static void updateBoosterUI()
    {
    }

    private static void Save(bool boosters) => Each(boosters, item => item.Save());

    private static void Load(bool boosters) => Each(boosters, item => item.Load());

    private static void Each(bool boosters, Action<WalletItem> work)
    {
        foreach (var item in WalletItem.All.Where(item => item.IsBooster == boosters))
        {
            work(item);
        }
    }

    private static void Revise(WalletItem item, int type, int amount)
    {
        item.Revise(type, amount);
        if (item.IsBooster)
        {
            SetBoostersData();
        }
        else
        {
            SaveCoinGoldDatasToPlayerprefs();
        }
    }
}
