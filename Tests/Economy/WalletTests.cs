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
    public void Balances_agree_with_what_came_and_went_and_are_stored(int type, int amount, int left, int earned, int spent)
    {
        (CONTROLLER.Gold, CONTROLLER.earnedGold, CONTROLLER.spendGold) = (100, 0, 0);

        PHPManager.Instance.Revise_Gold(type, amount);
        CONTROLLER.Gold = CONTROLLER.earnedGold = CONTROLLER.spendGold = -1;
        PHPManager.Instance.LoadCoinGoldDatasFromPlayerprefs();

        Assert.Equal((left, earned, spent), (CONTROLLER.Gold, CONTROLLER.earnedGold, CONTROLLER.spendGold));
    }
}
