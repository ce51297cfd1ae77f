using Game;

namespace Tools.Ledger;

/// <summary>What the player owns, as an account book of his own has it.</summary>
internal sealed record Account(int Coins, int Gold, int Deliveries, int Hits)
{
    public static Account OfWallet => new(CONTROLLER.Coins, CONTROLLER.Gold, CONTROLLER.SpecialDeliveryCount, CONTROLLER.PowerHitCount);

    public static Account operator +(Account a, Account b) => new(a.Coins + b.Coins, a.Gold + b.Gold, a.Deliveries + b.Deliveries, a.Hits + b.Hits);
}
