namespace Game;

/// <summary>What the player owns.</summary>
public static partial class CONTROLLER
{
    public static class STORE_TAB_TYPES
    {
        public const int None = -1;
        public const int Coin = 0;
        public const int Boosters = 2;
        public const int SpecialFX = 3;
        public const int DailyDeals = 5;
        public const int ComboDeals = 6;
    }

    /// <summary>One of <see cref="STORE_TAB_TYPES"/>.</summary>
    public static int currentStoreTab = STORE_TAB_TYPES.None;

    /// <summary>
    /// Each balance, and what came and went since the service last took note. Only the wallet's ledger changes them, so that the three
    /// agree.
    /// </summary>
    public static int Coins, earnedCoins, spendCoins, Gold, earnedGold, spendGold, XPs, earnedXPs, spentXps;
    public static int Tickets = 1, earnedTickets, spendTickets;
    public static int SpecialDeliveryCount, Earned_SpecialDeliveryCount, Spent_SpecialDeliveryCount;
    public static int PowerHitCount, Earned_PowerHitCount, Spent_PowerHitCount;

    /// <summary>The service's day and month when it last took note.</summary>
    public static string LeaderBoardSyncDate = "", LeaderBoardThisMonth = "";
}
