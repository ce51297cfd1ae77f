/*
 * Keeps four balances, each as an amount held with totals earned and spent, in static fields of
 * CONTROLLER, and stores them through EncryptedPrefs. The public Revise methods lead to one
 * private Revise, which changes the held amount and one total and then saves all the counts.
 * Loading has to come before the first revision, or that save writes the unloaded fields over the
 * stored ones.
 */
namespace Game;

/// <summary>The player's wallet. Only it changes his balances, so that they agree with what came and went.</summary>
public sealed class PHPManager
{
    private const string Key = "ENCX";

    private static readonly Balance
        coins = new("C", () => ref CONTROLLER.Coins, () => ref CONTROLLER.earnedCoins, () => ref CONTROLLER.spendCoins),
        gold = new("G", () => ref CONTROLLER.Gold, () => ref CONTROLLER.earnedGold, () => ref CONTROLLER.spendGold),
        specialDeliveries = new(
            "spdelivery", () => ref CONTROLLER.SpecialDeliveryCount, () => ref CONTROLLER.Earned_SpecialDeliveryCount, () => ref CONTROLLER.Spent_SpecialDeliveryCount),
        powerHits = new("powerhit", () => ref CONTROLLER.PowerHitCount, () => ref CONTROLLER.Earned_PowerHitCount, () => ref CONTROLLER.Spent_PowerHitCount);

    /// <summary>
    /// It returns a reference to the field itself, so a call can stand on the left of an
    /// assignment, as in count() = value, and one routine serves all balances.
    /// </summary>
    private delegate ref int Count();

    public static PHPManager Instance { get; } = new();

    /// <param name="type">0 earns, 1 spends. Nobody can owe anything.</param>
    public void Revise_Coins(int type, int amount) => Revise(coins, type, amount);

    public void Revise_Gold(int type, int amount) => Revise(gold, type, amount);

    public void Revise_Boosters_PowerHit(int type, int amount) => Revise(powerHits, type, amount);

    public void Revise_Boosters_SpDelivery(int type, int amount) => Revise(specialDeliveries, type, amount);

    public void LoadCoinGoldDatasFromPlayerprefs()
    {
        foreach (var (key, count) in Stored())
        {
            count() = EncryptedPrefs.GetInt(key);
        }
    }

    /// <summary>On the disk at once: what has been earned or paid stays so.</summary>
    public void SaveCoinGoldDatasToPlayerprefs()
    {
        foreach (var (key, count) in Stored())
        {
            EncryptedPrefs.SetInt(key, count());
        }
        Preferences.Flush();
    }

    private void Revise(Balance balance, int type, int amount)
    {
        if (type == 0)
        {
            balance.Held() += amount;
            balance.Earned() += amount;
        }
        else if (type == 1)
        {
            // Spending stops at zero: 30 held less 50 leaves 0. No refusal is reported, so a
            // caller that must not overspend has to look first.
            balance.Held() = Math.Max(0, balance.Held() - amount);
            balance.Spent() += amount;
        }
        SaveCoinGoldDatasToPlayerprefs();
    }

    /// <summary>
    /// Three keys for each balance: coins lie under ENCXC, ENCXEC and ENCXSC. Loading and saving
    /// share this list, so a changed name loses touch with what is already stored.
    /// </summary>
    private static IEnumerable<(string Key, Count Count)> Stored() =>
        new[] { coins, gold, specialDeliveries, powerHits }.SelectMany(each => new[]
        {
            (Key + each.Name, each.Held), (Key + "E" + each.Name, each.Earned), (Key + "S" + each.Name, each.Spent),
        });

    private sealed record Balance(string Name, Count Held, Count Earned, Count Spent);
}
