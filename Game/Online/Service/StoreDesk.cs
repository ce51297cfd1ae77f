namespace Game;

/// <summary>The prices of this service are those that the game ships with, and what is bought is the player's own affair.</summary>
internal static class StoreDesk
{
    public static readonly Answer[] Answers =
    [
        new("productlist", "gp_list", (_, _) => Answer.Success(("products", Answer.Of()))),
        new("productpurchase", "productpurchase", (_, _) => Answer.Status("1")),
    ];
}
