namespace Game;

/// <summary>What the chosen ground costs for one match: nothing at home and on grounds that the player owns.</summary>
public static class GroundRent
{
    /// <summary>For one match, in coins.</summary>
    public const int stadiumRentCost = 50;

    /// <summary>For ever, in gold.</summary>
    public const int stadiumOwnCost = 90;

    public static int Now => IsFree(Chosen) ? 0 : stadiumRentCost;

    /// <summary>The ground that was chosen, by its club.</summary>
    public static int Chosen => PlainNumber.ReadInt(CONTROLLER.selectedGround) ?? 0;

    public static bool IsFree(int ground) => ground == LeagueEntry.HomeGround || IsOwned(ground);

    public static bool IsOwned(int ground) => CONTROLLER.stadiumsOwned.ElementAtOrDefault(ground);
}
