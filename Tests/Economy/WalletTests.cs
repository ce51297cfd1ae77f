/*
 * Checks that what the wallet holds, has earned and has spent survives storing, reading and
 * reporting. The tests change static balances through Wallet's methods, then either read them back
 * with Load or hand them to WalletReport and settle its answer. Each test has a Host of its own.
 */
namespace Tests;

public sealed class WalletTests : IDisposable
{
    private readonly Host host = new("", seed: 1, window: false);

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(0, 30, 130, 30, 0)]
    [InlineData(1, 30, 70, 0, 30)]
    [InlineData(1, 130, 0, 0, 130)]
    [InlineData(2, 30, 100, 0, 0)]
    [InlineData(0, -30, 100, 0, 0)]
    [InlineData(1, -30, 100, 0, 0)]
    [InlineData(0, int.MaxValue, int.MaxValue, int.MaxValue, 0)]
    public void Balances_agree_with_what_came_and_went_and_are_stored(int type, int amount, int left, int earned, int spent)
    {
        // In the order of WalletItem.All, because Zip pairs them by place.
        Action<int, int>[] revisions =
        [
            Wallet.Revise_Gold, Wallet.Revise_Coins, Wallet.Revise_Points,
            Wallet.Revise_Boosters_SpDelivery, Wallet.Revise_Boosters_PowerHit, Wallet.Revise_Tickets,
        ];
        foreach (var (item, revise) in WalletItem.All.Zip(revisions))
        {
            item.Held() = 100;
            // Type 0 earns, 1 spends and 2 changes nothing. Spending 130 of 100 leaves 0 but
            // counts 130, and earning beyond int.MaxValue stops there.
            revise(type, amount);
        }
        foreach (var item in WalletItem.All)
        {
            // Wrong everywhere in memory, so that only stored values can make the check succeed.
            item.Held() = item.Earned() = item.Spent() = -1;
        }

        Load();

        Assert.All(WalletItem.All, item => Assert.Equal((left, earned, spent), (item.Held(), item.Earned(), item.Spent())));
    }

    [Fact]
    public void A_wallet_of_earlier_versions_is_read_and_a_damaged_value_counts_as_none()
    {
        EncryptedPrefs.SetInt("ENCXG", 1234);
        EncryptedPrefs.SetInt("ENCXC", 70250);
        Preferences.Set("ENCXX", "no number");

        Load();

        Assert.Equal((1234, 70250, 0), (CONTROLLER.Gold, CONTROLLER.Coins, CONTROLLER.XPs));
    }

    [Fact]
    public void What_changes_during_a_request_is_neither_lost_nor_told_twice()
    {
        CONTROLLER.Coins = 1000;
        Wallet.Revise_Coins(Wallet.Earn, 50);
        var sent = WalletReport.Next();
        Wallet.Revise_Coins(Wallet.Earn, 7);
        Wallet.Revise_Coins(Wallet.Spend, 20);

        // The answer is lost on its way: the next try tells the service nothing else.
        var repeated = WalletReport.Next();
        Assert.Equal(sent.Number, repeated.Number);
        Assert.Equal(sent.Counts, repeated.Counts);
        // The service knows of 1000 + 50 coins. Settling must keep the 7 earned and the 20 spent
        // since the report, which gives 1037, and leave just those two for the next one.
        int?[] balances = [0, 1050, 0, 0, 0, 1];
        repeated.Settle(balances);

        Assert.Equal((1037, 7, 20), (CONTROLLER.Coins, CONTROLLER.earnedCoins, CONTROLLER.spendCoins));
        Assert.Equal((7, 20), WalletReport.Next().Counts[1]);
    }

    private static void Load()
    {
        Wallet.LoadCoinGoldDatasFromPlayerprefs();
        Wallet.LoadBoostersStatus();
    }
}
