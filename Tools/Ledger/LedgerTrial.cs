/*
 * Tests the game's wallet by giving random orders to it and keeping a book of what each player
 * must own. Run opens a session, signs in the first player, then draws one order after another:
 * the order acts on the game and returns the change it must have made, Deliver adds the card
 * purchases settled by then, and the book must equal the wallet. Start replaces the session, its
 * folder and the line, while the machine and the players' books live on. A mismatch becomes a
 * fault, and the run ends after the order that brought it.
 */
using Engine;
using Game;
using Tools.Saves;

namespace Tools.Ledger;

/// <summary>
/// Players who buy, claim, wait, set their clock, kill the game and give the machine to another one, in any order, while
/// answers of the service get lost.
/// </summary>
public sealed partial class LedgerTrial : IDisposable
{
    private const int Hour = 3600, Day = 24 * Hour, Trophy = 500;

    private static readonly int[] bonuses = [2000, 2250, 2500, 2750, 3000, 3250, 3500];
    /// <summary>
    /// Units that fill a level of an achievement, and the gold paid when that level is saved.
    /// </summary>
    private static readonly (int Units, int Gold)[] levels = [(25, 25), (50, 50), (100, 100)];
    private static readonly Holdings nothing = new(0, 0, 0, 0);

    private const string
        LastBonus = "the bonus of the seventh day", Pack = "a pack of players that came", Card = "a player who came",
        Late = "a purchase that was settled only later", Refused = "a purchase that came to nothing", Spent = "a purchase whose gold was spent before it came",
        Return = "a player who came back to what he owns";

    /// <summary>
    /// Outcomes that are counted apart from the orders, since an order can succeed without bringing
    /// them about.
    /// </summary>
    private static readonly string[] rare = [LastBonus, Pack, Card, Late, Refused, Spent, Return];

    private string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly TrialMachine machine = new();
    private readonly List<string> faults = [];
    /// <summary>
    /// Each order acts on the game and returns what the book must gain. Null means that it did not
    /// come about, and Run then neither books nor counts it.
    /// </summary>
    private readonly (string Name, Func<Holdings?> Do)[] orders;
    /// <summary>
    /// Handed to each new LosingWay, so its draws go on after a restart instead of beginning again.
    /// </summary>
    private readonly Draws luck;
    private OnlineSession? session;
    private LosingWay line = null!;
    /// <summary>
    /// Welcome puts another player here. The orders read the field only when they run, so they meet
    /// whoever is signed in then.
    /// </summary>
    private LedgerPlayer me = new("");

    private LedgerTrial(int seed)
    {
        luck = new(seed);
        orders =
        [
            ("a coin pack", () => Buy(StoreGoods.CoinStoreDatasList, [(500, 15), (3500, 95), (30_000, 790), (150_000, 3900)], coins => new(coins, 0, 0, 0))),
            ("special deliveries", () => Buy([StoreGoods.BoostersDatasList[0]], [(100, 50)], balls => new(0, 0, balls, 0))),
            ("power hits", () => Buy([StoreGoods.BoostersDatasList[1]], [(100, 50)], shots => new(0, 0, 0, shots))),
            ("a trail", () => BuyEffect(StoreGoods.SplFX_Ball_DatasList, group: 0)),
            ("an impact", () => BuyEffect(StoreGoods.SplFX_Impact_DatasList, group: 1)),
            ("the daily bonus", ClaimBonus),
            ("a week of bonuses", ClaimAllWeek),
            ("free coins", () => Claim(FreeReward.Coins, ref me.LastCoins, 6 * Hour, new(400, 0, 0, 0))),
            ("free gold", () => Claim(FreeReward.Gold, ref me.LastGold, Day, new(0, 2, 0, 0))),
            ("a level", () => Attempt(CONTROLLER.Coins >= 90, Ladder.ChargeCoin, new(-90, 0, 0, 0))),
            ("a level's goal", () => Attempt(true, () => Ladder.RewardCoins(), new(220, 0, 0, 0))),
            ("a trophy", () => Attempt(true, () => Wallet.Revise_Gold(Wallet.Earn, Trophy), new(0, Trophy, 0, 0))),
            ("a feat", Achieve),
            ("a new level of an achievement", SaveAchievements),
            ("a sync", () => session!.Await(WalletSync.SyncPointsToServer()) ? nothing : null),
            ("a start of the menu", () => Attempt(true, SyncAll, nothing)),
            ("a player's card", BuyCard),
            ("another player", ChangePlayer),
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
        using var trial = new LedgerTrial(seed);
        new Host("", seed, window: false).Dispose();
        // Welcome signs in through the session, so Start has to open one first.
        trial.Start();
        trial.Welcome("ann");
        Reached.Claim(trial.orders.Select(static order => order.Name).Concat(rare));
        for (var order = 1; order <= count && trial.faults.Count == 0; order++)
        {
            var (name, act) = trial.orders[Dice.Below(0, trial.orders.Length)];
            if (act() is { } change)
            {
                // Read after the order has run: if the player has changed, this is the new one's
                // book.
                trial.me.Book += change;
                Reached.Count(name);
            }
            // Settles cards even after an order that came to nothing. The old Book is read before
            // Deliver runs, so a change that Deliver made to Book itself would be lost here.
            trial.me.Book += trial.Deliver();
            trial.Expect(Holdings.OfWallet == trial.me.Book,
                $"order {order}, {name}: the wallet of {trial.me.Name} holds {Holdings.OfWallet} instead of {trial.me.Book}");
        }
        return trial.faults;
    }

    public void Dispose()
    {
        // The session works in the folder, so it ends before the folder goes.
        session?.Dispose();
        DataFolder.Remove(folder);
    }

    /// <summary>The program anew. It finds what was on the disk at that moment; what the old one does when it ends comes too late.</summary>
    private void Start()
    {
        // The copy has to come before Dispose: whatever the old session still writes then lands in
        // the folder that is removed, as if the program had been killed.
        var left = DataFolder.Copy(folder);
        session?.Dispose();
        DataFolder.Remove(folder);
        folder = left;
        session = new OnlineSession(folder, Dice.Below(0, int.MaxValue));
        CONTROLLER.BuildType = CONTROLLER.BUILDTYPES.HOME_REGION;
        ServiceLink.instance!.Connect("", way: line = new(luck));
    }

    private void RestartMachine()
    {
        machine.Restart();
        Start();
    }

    /// <summary>
    /// Negative and wordy prices, an empty entry and a number in place of a list. The order expects
    /// no change of the wallet, and later purchases are still checked against the prices in the
    /// constructor.
    /// </summary>
    private static void ReadNonsense() => StoreGoods.Update(System.Text.Json.JsonDocument.Parse(
        """{"coins":[{"price":"-5","gain":"900"},{"price":"free","gain":"1"},{}],"boosters":[{"price":"1","gain":"-7"}],"sfx_ball_trails":7}""").RootElement);

    private static Holdings? Attempt(bool mayHappen, Action act, Holdings change)
    {
        if (mayHappen)
        {
            act();
        }
        return mayHappen ? change : null;
    }

    /// <summary>
    /// The prices stand in the order of the shelf, as one place picks from both. The purchase is
    /// tried even without enough gold, because the refusal is checked too. Gold for cards on order
    /// is not held back; Deliver later takes at most what is left.
    /// </summary>
    private Holdings? Buy(IReadOnlyList<STOREDATAS> shelf, (int Amount, int Price)[] prices, Func<int, Holdings> goods)
    {
        var place = Dice.Below(0, prices.Length);
        var (amount, price) = prices[place];
        var isRich = me.Book.Gold >= price;
        Expect(StoreGoods.Buy(shelf[place]) == isRich, $"{shelf[place].Name} can {(isRich ? "not " : "")}be bought with {me.Book.Gold} gold");
        return isRich ? goods(amount) + new Holdings(0, -price, 0, 0) : null;
    }

    private Holdings? BuyEffect(IReadOnlyList<STOREDATAS> shelf, int group)
    {
        int[] prices = [200, 200, 600, 600, 600, 800];
        var place = Dice.Below(0, prices.Length);
        // Gold is checked first, so an effect he can't pay for is not noted as owned. Add returns
        // false for one he already has, and then the shop must refuse it.
        var isOpen = me.Book.Gold >= prices[place] && me.Effects.Add((group, place));
        Expect(StoreGoods.Buy(shelf[place]) == isOpen, $"the effect {shelf[place].Name} was {(isOpen ? "not " : "")}sold");
        return isOpen ? new(0, -prices[place], 0, 0) : null;
    }

    private Holdings? ClaimBonus()
    {
        // Null before the first bonus; the comparison below is then false, and the claim goes
        // ahead.
        var since = machine.Truth - me.LastBonus;
        if (since?.TotalSeconds < Day)
        {
            Expect(DailyBonus.Claim() == 0, $"a bonus came after {since}");
            return null;
        }
        // From one day up to two the next bonus is due, later the first again. After 2250, a claim
        // 30 hours later brings 2500, one 48 hours later 2000; after the seventh the row starts
        // over.
        me.BonusDay = since is null || since.Value.TotalSeconds >= 2 * Day ? 0 : (me.BonusDay + 1) % bonuses.Length;
        me.LastBonus = machine.Truth;
        Expect(DailyBonus.Claim() == bonuses[me.BonusDay], $"the bonus of day {me.BonusDay + 1} was another one after {since}");
        if (me.BonusDay == bonuses.Length - 1)
        {
            Reached.Count(LastBonus);
        }
        return new(bonuses[me.BonusDay], 0, 0, 0);
    }

    /// <summary>Only who comes every day gets the last ones.</summary>
    private Holdings ClaimAllWeek()
    {
        var sum = nothing;
        // Eight rounds for seven bonuses, since the first claim may come less than a day after the
        // last one. The waits stay under two days, so the row does not break between rounds.
        for (var day = 0; day <= bonuses.Length; day++)
        {
            sum += ClaimBonus() ?? nothing;
            machine.Pass(Dice.Below(Day, 2 * Day));
        }
        return sum;
    }

    /// <summary>
    /// The wait is in seconds. The time of the last reward is the player's own field, passed by
    /// reference, and moves only when a reward was due; a refused claim does not prolong the wait.
    /// </summary>
    private Holdings? Claim(FreeReward reward, ref DateTime? last, int wait, Holdings change)
    {
        var isDue = last is null || (machine.Truth - last.Value).TotalSeconds >= wait;
        Expect(reward.Claim() > 0 == isDue, $"a free reward came {(isDue ? "not " : "")}after {machine.Truth - last}");
        last = isDue ? machine.Truth : last;
        return isDue ? change : null;
    }

    private Holdings Achieve()
    {
        var (id, times, before) = (Dice.Below(0, me.Feats.Length), Dice.UpTo(1, 40), Holdings.OfWallet);
        // Units stop at what the level needs: 20 of 25 and 10 more make 25, not 30. Beyond the
        // last level its limit goes on counting.
        me.Feats[id].Units = Math.Min(me.Feats[id].Units + times, levels[Math.Min(me.Feats[id].Level, 2)].Units);
        for (var time = 0; time < times; time++)
        {
            AchievementBook.Earn(id);
        }
        var (coins, gold) = (CONTROLLER.Coins - before.Coins, CONTROLLER.Gold - before.Gold);
        Expect(coins >= 10 * times && coins <= 20 * times && gold == times, $"{times} me.Feats brought {coins} coins and {gold} gold");
        // The coins for a feat vary from 10 to 20, so once the range is checked the book takes
        // over what the wallet gained.
        return new(coins, gold, 0, 0);
    }

    private Holdings? SaveAchievements()
    {
        var (before, due) = (Holdings.OfWallet, 0);
        for (var id = 0; id < me.Feats.Length; id++)
        {
            // Equality is enough because Achieve never lets the units pass the limit. A feat rises
            // one level at most in a save and starts again from zero units.
            if (me.Feats[id].Level < levels.Length && me.Feats[id].Units == levels[me.Feats[id].Level].Units)
            {
                due += levels[me.Feats[id].Level].Gold;
                me.Feats[id] = (0, me.Feats[id].Level + 1);
            }
        }
        CONTROLLER.gameMode = CONTROLLER.GameMode.QuickPlay;
        CONTROLLER.TriggerSaveAchievementAction();
        var (coins, gold) = (CONTROLLER.Coins - before.Coins, CONTROLLER.Gold - before.Gold);
        // Each gold piece comes with 40 to 60 coins: 25 gold allow 1000 to 1500. With nothing due,
        // both must be zero.
        Expect(gold == due && coins >= due * 40 && coins <= due * 60, $"new levels brought {coins} coins and {gold} gold instead of {due}");
        return due > 0 ? new(coins, gold, 0, 0) : null;
    }

    /// <summary>
    /// Only notes the fault; the order runs to its end, and Run stops before the next one.
    /// </summary>
    private void Expect(bool holds, string fault)
    {
        if (!holds)
        {
            faults.Add(fault);
        }
    }
}
