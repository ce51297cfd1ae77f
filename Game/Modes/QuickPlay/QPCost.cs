namespace Game;

/// <summary>What the single match costs that is set up or played, and what a win brings; all in coins.</summary>
public sealed class QPCost
{
    public int c_base => CONTROLLER.QPGift.GetQPFee();

    public int c_stadium => GroundRent.Now;

    public int cr_reward => CONTROLLER.QPGift.RewardCoins();

    public int TotalCoins() => c_base + c_stadium;
}
