using Game;

namespace Tools.Ledger;

/// <summary>What the player owns, as an account book of his own has it.</summary>
internal sealed record Holdings(int Coins, int Gold, int Deliveries, int Hits)
{
    public static Holdings OfWallet => new(CONTROLLER.Coins, CONTROLLER.Gold, CONTROLLER.SpecialDeliveryCount, CONTROLLER.PowerHitCount);

    public static Holdings operator +(Holdings a, Holdings b) => new(a.Coins + b.Coins, a.Gold + b.Gold, a.Deliveries + b.Deliveries, a.Hits + b.Hits);
}
