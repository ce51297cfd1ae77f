namespace Game;

/// <summary>The player's balances.</summary>
public sealed class PHPManager
{
    public static PHPManager Instance { get; } = new();

    /// <param name="type">0 earns, 1 spends.</param>
    public void Revise_Boosters_PowerHit(int type, int amount) => CONTROLLER.PowerHitCount = Revise(CONTROLLER.PowerHitCount, type, amount);

    public void Revise_Boosters_SpDelivery(int type, int amount) =>
        CONTROLLER.SpecialDeliveryCount = Revise(CONTROLLER.SpecialDeliveryCount, type, amount);

    private static int Revise(int balance, int type, int amount) => Math.Max(0, type == 0 ? balance + amount : balance - amount);
}
