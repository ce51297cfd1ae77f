using Engine;
using Game;
using Tools.Saves;

namespace Tools.Ledger;

/// <summary>Orders that need the service.</summary>
public sealed partial class LedgerTrial
{
    /// <summary>More requests in a row than ever get lost.</summary>
    private const int MostTries = 20;

    private readonly Dictionary<string, TrialPlayer> players = [];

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
            return;
        }
        me = players[name] = new(name);
        PHPManager.Instance.Revise_Gold(0, 5000);
        me.Book = Account.OfWallet;
        Expect(me.Book == new Account(0, 5000, 0, 0), $"{name} begins with {me.Book}");
    }

    /// <summary>Where the sign-out fails, nothing has changed.</summary>
    private Account ChangePlayer()
    {
        session!.Await(PHPManager.Instance.OnLogOutButtonClick());
        if (OnlineSession.Name.Length == 0)
        {
            Expect(Account.OfWallet == nothing, $"after {me.Name} there were {Account.OfWallet}");
            Welcome(Dice.OneOf(["ann", "bob", "cid"]));
        }
        return nothing;
    }

    /// <summary>Until the service has answered, neither the gold nor the player has moved.</summary>
    private Account BuyCard()
    {
        session!.Await(PHPManager.Instance.GetPlayerDealsDatas(isPack: false, canShowPopups: false));
        if (PlayerDeals.Daily.FirstOrDefault(each => !each.IsPurchased) is not { } deal || me.Book.Gold < deal.Cost)
        {
            return nothing;
        }
        for (var attempt = 0; attempt < MostTries && !deal.IsPurchased; attempt++)
        {
            Expect(CONTROLLER.Gold == me.Book.Gold, $"a card that did not come cost {me.Book.Gold - CONTROLLER.Gold}");
            session!.Await(PHPManager.Instance.UpdatePlayerDealsPurchaseStatustoserver(deal));
        }
        // One that the service offers no longer cannot be had.
        return deal.IsPurchased ? new(0, -deal.Cost, 0, 0) : nothing;
    }
}
