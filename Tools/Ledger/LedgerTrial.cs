using Engine;
using Game;

namespace Tools.Ledger;

/// <summary>A player who buys, claims, waits, sets his clock and kills the game, in any order.</summary>
public sealed class LedgerTrial
{
    private const int Hour = 3600, Day = 24 * Hour;

    private static readonly int[] bonuses = [2000, 2250, 2500, 2750, 3000, 3250, 3500];
    private static readonly (int Units, int Gold)[] levels = [(25, 25), (50, 50), (100, 100)];
    private static readonly Account nothing = new(0, 0, 0, 0);

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly TrialMachine machine = new();
    private readonly TrialService service = new();
    private readonly (int Units, int Level)[] feats = new (int Units, int Level)[16];
    private readonly List<string> faults = [];
    private readonly (string Name, Func<Account> Do)[] orders;
    private Account book = nothing;
    private DateTime? lastBonus, lastCoins, lastGold;
    private int bonusDay;

    private LedgerTrial()
    {
        orders =
        [
            ("a coin pack", () => Buy(StoreGoods.CoinStoreDatasList, [(500, 15), (3500, 95), (30_000, 790), (150_000, 3900)], coins => new(coins, 0, 0, 0))),
            ("special deliveries", () => Buy([StoreGoods.BoostersDatasList[0]], [(100, 50)], balls => new(0, 0, balls, 0))),
            ("power hits", () => Buy([StoreGoods.BoostersDatasList[1]], [(100, 50)], shots => new(0, 0, 0, shots))),
            ("a trail", () => BuyEffect(StoreGoods.SplFX_Ball_DatasList, group: 0)),
            ("an impact", () => BuyEffect(StoreGoods.SplFX_Impact_DatasList, group: 1)),
            ("the daily bonus", ClaimBonus),
            ("free coins", () => Claim(FreeReward.Coins, ref lastCoins, 6 * Hour, new(400, 0, 0, 0))),
            ("free gold", () => Claim(FreeReward.Gold, ref lastGold, Day, new(0, 2, 0, 0))),
            ("a level", () => Attempt(CONTROLLER.Coins >= 90, Ladder.ChargeCoin, new(-90, 0, 0, 0))),
            ("a level's goal", () => Attempt(true, () => Ladder.RewardCoins(), new(220, 0, 0, 0))),
            ("a feat", Achieve),
            ("a new level of an achievement", SaveAchievements),
            ("a sync", () => Attempt(true, service.Sync, nothing)),
            ("a waiting hour", () => Attempt(true, () => machine.Pass(Dice.UpTo(1, 2 * Hour)), nothing)),
            ("a night", () => Attempt(true, () => machine.Pass(Dice.UpTo(6 * Hour, 30 * Hour)), nothing)),
            ("a wrong clock", () => Attempt(true, () => machine.SetClock(Dice.UpTo(-100, 100)), nothing)),
            ("a list of nonsense", () => Attempt(true, ReadNonsense, nothing)),
            ("a kill", () => Attempt(true, Start, nothing)),
            ("a new day", () => Attempt(true, RestartMachine, nothing)),
        ];
    }

    /// <returns>All faults, in the order in which they were found.</returns>
    public static IReadOnlyList<string> Run(int seed, int count)
    {
        var trial = new LedgerTrial();
        _ = new Host("", seed, window: false);
        trial.Start();
        PHPManager.Instance.Revise_Gold(0, 5000);
        trial.book = Account.OfWallet;
        for (var order = 1; order <= count && trial.faults.Count == 0; order++)
        {
            var (name, act) = trial.orders[Dice.Below(0, trial.orders.Length)];
            trial.book += act();
            trial.Expect(Account.OfWallet == trial.book, $"order {order}, {name}: the wallet holds {Account.OfWallet} instead of {trial.book}");
        }
        Directory.Delete(trial.folder, recursive: true);
        return trial.faults;
    }

    /// <summary>The program anew. What was not on the disk is gone.</summary>
    private void Start()
    {
        _ = new Host(folder, Dice.Below(0, int.MaxValue), window: false, ("First", () => new Saves.SavingScene()));
        CONTROLLER.BuildType = CONTROLLER.BUILDTYPES.HOME_REGION;
        CONTROLLER.totalUserData = new();
        UserDataSynchronizer.instance!.GetUserData();
        Economy.Open();
    }

    private void RestartMachine()
    {
        machine.Restart();
        Start();
    }

    private static void ReadNonsense() => StoreGoods.Update(System.Text.Json.JsonDocument.Parse(
        """{"coins":[{"price":"-5","gain":"900"},{"price":"free","gain":"1"},{}],"boosters":[{"price":"1","gain":"-7"}],"sfx_ball_trails":7}""").RootElement);

    private static Account Attempt(bool mayHappen, Action act, Account change)
    {
        if (mayHappen)
        {
            act();
        }
        return mayHappen ? change : nothing;
    }

    private Account Buy(IReadOnlyList<STOREDATAS> shelf, (int Amount, int Price)[] prices, Func<int, Account> goods)
    {
        var place = Dice.Below(0, prices.Length);
        var (amount, price) = prices[place];
        var isRich = book.Gold >= price;
        Expect(StoreGoods.Buy(shelf[place]) == isRich, $"{shelf[place].Name} can {(isRich ? "not " : "")}be bought with {book.Gold} gold");
        return isRich ? goods(amount) + new Account(0, -price, 0, 0) : nothing;
    }

    private Account BuyEffect(IReadOnlyList<STOREDATAS> shelf, int group)
    {
        int[] prices = [200, 200, 600, 600, 600, 800];
        var place = Dice.Below(0, prices.Length);
        var isOpen = CONTROLLER.totalUserData.userData.SfxData.Split('|')[group].Split('-')[place] == "0" && book.Gold >= prices[place];
        Expect(StoreGoods.Buy(shelf[place]) == isOpen, $"the effect {shelf[place].Name} was {(isOpen ? "not " : "")}sold");
        return isOpen ? new(0, -prices[place], 0, 0) : nothing;
    }

    private Account ClaimBonus()
    {
        var since = machine.Truth - lastBonus;
        if (since?.TotalSeconds < Day)
        {
            Expect(DailyBonus.Claim() == 0, $"a bonus came after {since}");
            return nothing;
        }
        bonusDay = since is null || since.Value.TotalSeconds >= 2 * Day ? 0 : (bonusDay + 1) % bonuses.Length;
        lastBonus = machine.Truth;
        Expect(DailyBonus.Claim() == bonuses[bonusDay], $"the bonus of day {bonusDay + 1} was another one after {since}");
        return new(bonuses[bonusDay], 0, 0, 0);
    }

    private Account Claim(FreeReward reward, ref DateTime? last, int wait, Account change)
    {
        var isDue = last is null || (machine.Truth - last.Value).TotalSeconds >= wait;
        Expect(reward.Claim() > 0 == isDue, $"a free reward came {(isDue ? "not " : "")}after {machine.Truth - last}");
        last = isDue ? machine.Truth : last;
        return isDue ? change : nothing;
    }

    private Account Achieve()
    {
        var (id, times, before) = (Dice.Below(0, feats.Length), Dice.UpTo(1, 40), Account.OfWallet);
        feats[id].Units = Math.Min(feats[id].Units + times, levels[Math.Min(feats[id].Level, 2)].Units);
        for (var time = 0; time < times; time++)
        {
            AchievementBook.Earn(id);
        }
        var (coins, gold) = (CONTROLLER.Coins - before.Coins, CONTROLLER.Gold - before.Gold);
        Expect(coins >= 10 * times && coins <= 20 * times && gold == times, $"{times} feats brought {coins} coins and {gold} gold");
        return new(coins, gold, 0, 0);
    }

    private Account SaveAchievements()
    {
        var (before, due) = (Account.OfWallet, 0);
        for (var id = 0; id < feats.Length; id++)
        {
            if (feats[id].Level < levels.Length && feats[id].Units == levels[feats[id].Level].Units)
            {
                due += levels[feats[id].Level].Gold;
                feats[id] = (0, feats[id].Level + 1);
            }
        }
        CONTROLLER.gameMode = CONTROLLER.GameMode.QuickPlay;
        CONTROLLER.TriggerSaveAchievementAction();
        var (coins, gold) = (CONTROLLER.Coins - before.Coins, CONTROLLER.Gold - before.Gold);
        Expect(gold == due && coins >= due * 40 && coins <= due * 60, $"new levels brought {coins} coins and {gold} gold instead of {due}");
        return new(coins, gold, 0, 0);
    }

    private void Expect(bool holds, string fault)
    {
        if (!holds)
        {
            faults.Add(fault);
        }
    }
}
