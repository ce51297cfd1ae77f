namespace Game;

/// <summary>Single matches against a club of the league.</summary>
public sealed class QuickPlayManager
{
    public static QPCost qpCost { get; } = new();
}

/// <summary>What a single match costs.</summary>
public sealed class QPCost
{
    public int TotalCoins() => CONTROLLER.QPGift.GetQPFee();
}
