using Game;

namespace Tools.Ledger;

/// <summary>One of the players of a machine: what he owns, and when he was last given something.</summary>
internal sealed class LedgerPlayer(string name)
{
    public readonly (int Units, int Level)[] Feats = new (int Units, int Level)[16];

    /// <summary>Trails of the ball, then flashes of the bat. The first of each is everybody's.</summary>
    public readonly HashSet<(int Group, int Place)> Effects = [(0, 0), (1, 0)];

    /// <summary>Cards that he has bought, and those that he has asked for: whether he has them he may hear later, or never.</summary>
    public readonly HashSet<DealPlayer> Cards = [];
    public readonly Dictionary<string, PlayerDeal> Ordered = [];

    /// <summary>Deals whose fate was open after the last order.</summary>
    public HashSet<PlayerDeal> Open = [];

    public Holdings Book = new(0, 0, 0, 0);
    public DateTime? LastBonus, LastCoins, LastGold;
    public int BonusDay;

    public string Name => name;
}
