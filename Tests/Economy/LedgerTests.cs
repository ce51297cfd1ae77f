using Tools.Ledger;

namespace Tests;

public sealed class LedgerTests
{
    /// <summary>Whatever is bought, claimed, earned, synced, waited for, killed or set to another time.</summary>
    [Theory]
    [InlineData(11)]
    [InlineData(12)]
    public void The_wallet_agrees_with_an_independent_account_book(int seed) => Faults.AssertNone(LedgerTrial.Run(seed, 1500));
}
