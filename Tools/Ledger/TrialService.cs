/*
 * Stands in for the service that settles the wallet, adding up the reports it gets and answering
 * only some of them.
 */
using Engine;
using Game;

namespace Tools.Ledger;

/// <summary>A service that keeps the balances too. Its answers get lost now and then.</summary>
internal sealed class TrialService
{
    private readonly HashSet<string> counted = [];
    private readonly int[] balances = new int[WalletItem.All.Count];

    public void Sync()
    {
        var report = WalletReport.Next();
        // A report whose number was counted before adds nothing, though it is still answered with
        // the balances.
        for (var place = 0; place < balances.Length && !counted.Contains(report.Number); place++)
        {
            balances[place] += report.Counts[place].Earned - report.Counts[place].Spent;
        }
        counted.Add(report.Number);
        // On a 0 the answer is lost: the balances here have changed, but the wallet hears nothing.
        if (Dice.Below(0, 3) > 0)
        {
            Preferences.Together(() =>
            {
                report.Settle([.. balances]);
                PHPManager.Instance.SaveCoinGoldDatasToPlayerprefs();
                PHPManager.Instance.SetBoostersData();
            });
        }
    }
}
