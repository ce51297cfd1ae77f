using Engine;
using Game;
using Tools.Saves;

namespace Tools.Ledger;

/// <summary>Orders that need the service.</summary>
public sealed partial class LedgerTrial
{
    /// <summary>More requests in a row than ever get lost.</summary>
    private const int MostTries = 20;

    private readonly Dictionary<string, LedgerPlayer> players = [];

    /// <summary>Who comes for the first time begins with gold and nothing else.</summary>
    private void Welcome(string name)
    {
        var isIn = false;
        for (var attempt = 0; attempt < MostTries && !isIn; attempt++)
        {
            isIn = session!.TrySignIn(name);
        }
        Expect(isIn, $"{name} cannot sign in");
        if (players.TryGetValue(name, out var known))
        {
            me = known;
            Reached.Count(Return);
            return;
        }
        me = players[name] = new(name);
        Wallet.Revise_Gold(Wallet.Earn, 5000);
        me.Book = Holdings.OfWallet;
        Expect(me.Book == new Holdings(0, 5000, 0, 0), $"{name} begins with {me.Book}");
    }

    /// <summary>Where the sign-out fails, nothing has changed.</summary>
    private Holdings? ChangePlayer()
    {
        session!.Await(PHPManager.Instance.OnLogOutButtonClick());
        if (OnlineSession.Name.Length > 0)
        {
            return null;
        }
        Expect(Holdings.OfWallet == nothing, $"after {me.Name} there were {Holdings.OfWallet}");
        Welcome(Dice.OneOf(["ann", "bob", "cid"]));
        return nothing;
    }

    /// <summary>One card or a pack. He may give up before he knows whether he has bought it.</summary>
    private Holdings? BuyCard()
    {
        var isPack = Dice.Below(0, 3) == 0;
        session!.Await(PlayerDeals.GetPlayerDealsDatas(isPack, canShowPopups: false));
        var deal = isPack ? PlayerDeals.Combo : PlayerDeals.Daily.FirstOrDefault(static each => !each.IsPurchased);
        if (deal is not { IsPurchased: false } || me.Book.Gold < deal.Cost + me.Ordered.Values.Sum(static each => each.Cost))
        {
            return null;
        }
        me.Ordered[deal.InfoJson] = deal;
        line.IsCut = Dice.Below(0, 3) == 0;
        for (var attempt = Dice.UpTo(1, 3); attempt > 0 && !deal.IsPurchased; attempt--)
        {
            var order = DealOrders.UpdatePlayerDealsPurchaseStatustoserver(deal);
            if (Dice.Below(0, 2) == 0)
            {
                // The menu opens anew meanwhile.
                PHPManager.Instance.SyncDatas(isInitialSync: true);
            }
            session!.Await(order);
        }
        line.IsCut = false;
        return deal.IsPurchased ? nothing : null;
    }

    /// <summary>Once the fate of a purchase is known, the gold has gone and the players have come, or neither. Nobody leaves again.</summary>
    private Holdings Deliver()
    {
        Expect(me.Cards.All(static each => each.IsOwned), $"{me.Cards.Count(static each => !each.IsOwned)} players have left {me.Name}");
        var waits = EncryptedPrefs.GetString("dealwaits");
        var settled = me.Ordered.Values.Where(each => !waits.EndsWith(each.InfoJson, StringComparison.Ordinal)).ToList();
        settled.ForEach(each => me.Ordered.Remove(each.InfoJson));
        var come = settled.FindAll(static each => each.IsPurchased);
        me.Cards.UnionWith(come.SelectMany(static each => each.Players));
        var cost = come.Sum(static each => each.Cost);
        Reached.Count(Pack, come.Count(static each => each.Players.Count > 1));
        Reached.Count(Card, come.Count(static each => each.Players.Count == 1));
        Reached.Count(Refused, settled.Count - come.Count);
        Reached.Count(Late, settled.Count(me.Open.Contains));
        Reached.Count(Spent, cost > me.Book.Gold ? 1 : 0);
        me.Open = [.. me.Ordered.Values];
        // Whoever has spent his gold meanwhile owes nothing.
        return new(0, -Math.Min(me.Book.Gold, cost), 0, 0);
    }

    /// <summary>What the menu does at every start.</summary>
    private void SyncAll()
    {
        PHPManager.Instance.SyncDatas(isInitialSync: true);
        session!.Await(ProgressSync.Sync_U11_DataFromServer());
    }
}
