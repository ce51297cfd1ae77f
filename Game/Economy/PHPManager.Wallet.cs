namespace Game;

/// <summary>The player's wallet. Only it changes his balances, so that they agree with what came and went.</summary>
public sealed partial class PHPManager
{
    private const string SyncDate = "LbCurDate", SyncMonth = "LbCurMonth";

    /// <summary>Balances have changed: pages that show them do so anew.</summary>
    public event Action? WalletChanged;

    public static PHPManager Instance { get; } = new();

    /// <param name="type">0 earns, 1 spends.</param>
    public void Revise_Coins(int type, int amount) => Revise(WalletItem.Coins, type, amount);

    public void Revise_Gold(int type, int amount) => Revise(WalletItem.Gold, type, amount);

    public void Revise_Points(int type, int amount) => Revise(WalletItem.Points, type, amount);

    public void Revise_Tickets(int type, int amount) => Revise(WalletItem.Tickets, type, amount);

    public void Revise_Boosters_SpDelivery(int type, int amount) => Revise(WalletItem.SpecialDeliveries, type, amount);

    public void Revise_Boosters_PowerHit(int type, int amount) => Revise(WalletItem.PowerHits, type, amount);

    /// <summary>On the disk at once: what has been earned or paid stays so.</summary>
    public void SaveCoinGoldDatasToPlayerprefs()
    {
        Save(boosters: false);
        Preferences.Set(SyncDate, CONTROLLER.LeaderBoardSyncDate);
        Preferences.Set(SyncMonth, CONTROLLER.LeaderBoardThisMonth);
        Preferences.Flush();
        UpdateCoinGoldinAllUI();
    }

    /// <summary>The first start stores what everybody begins with.</summary>
    public void LoadCoinGoldDatasFromPlayerprefs()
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

    /// <summary>They are spent as a match is played: no picture waits for the disk.</summary>
    public void SetBoostersData()
    {
        Save(boosters: true);
        Preferences.FlushBeside();
        updateBoosterUI();
    }

    public void LoadBoostersStatus()
    {
        Load(boosters: true);
        updateBoosterUI();
    }

    public void UpdateCoinGoldinAllUI() => WalletChanged?.Invoke();

    public void updateBoosterUI() => WalletChanged?.Invoke();

    private static void Save(bool boosters) => Each(boosters, item => item.Save());

    private static void Load(bool boosters) => Each(boosters, item => item.Load());

    private static void Each(bool boosters, Action<WalletItem> work)
    {
        foreach (var item in WalletItem.All.Where(item => item.IsBooster == boosters))
        {
            work(item);
        }
    }

    private void Revise(WalletItem item, int type, int amount)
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
