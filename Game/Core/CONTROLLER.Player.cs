using SkiaSharp;

namespace Game;

/// <summary>The player's account, balances and achievements, and what things cost.</summary>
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

    /// <summary>-1 not signed in, 0 by the platform, 1 by a social network, 2 by the game's own account, 3 a guest.</summary>
    public static int LoginBy = -1, Prev_LoginBy = -1;
    public static string ud_uID = "", ud_SignInPlatform = "";
    public static string ud_UserName = "", ud_FirstName = "", ud_LastName = "", ud_email = "", ud_ProfileImgURL = "";
    public static SKImage? ud_ProfilePicture;
    public static string MultiplayerCountryCode = "";
    public static TotalUserData totalUserData = new();
    public static Bios allTeamBiosMen = new(), allTeamBiosWomen = new();

    /// <summary>
    /// Each balance, and what came and went since the service last took note. Only the web client's ledger changes them,
    /// so that the three agree.
    /// </summary>
    public static int Coins, earnedCoins, spendCoins, Gold, earnedGold, spendGold, XPs, earnedXPs, spentXps;
    public static int Tickets = 1, earnedTickets, spendTickets;
    public static int SpecialDeliveryCount, Earned_SpecialDeliveryCount, Spent_SpecialDeliveryCount;
    public static int PowerHitCount, Earned_PowerHitCount, Spent_PowerHitCount;
    public static bool isTicketUsed;
    public static string LeaderBoardSyncDate = "", LeaderBoardThisMonth = "";
    public static int coinsWon, goldWon, quickplayCount;

    /// <summary>Overs after which a ground belongs to the player without payment.</summary>
    public static int oversUnlockCount = 3000;

    /// <summary>By ground; a club's home ground has the club's team index.</summary>
    public static bool[] stadiumsOwned = new bool[Sides.Clubs];
    public static int[] oversPlayed = new int[Sides.Clubs];
    public static int SignInBonusCoinValue = 15000, SignInBonusGoldValue = 10, InstallBonusCoinValue = 20000, InstallBonusGoldValue = 5;
    public static int ChangeHomeClubGoldAmount = 25, tryAnotherClubCost = 5;

    /// <summary>Most rewarded videos of each offer.</summary>
    public static int FreeCoinMaxRvCount = 5, FreeGoldMaxRvCount = 5;
    public static int payperuseForOvers, payperuseForStadium;

    /// <summary>One of <see cref="STORE_TAB_TYPES"/>.</summary>
    public static int currentStoreTab = STORE_TAB_TYPES.None;

    public static TarvoAchievementsDataFile achievementsDataFile = new();
    public static Action? saveAchievementAction;
    public static int AchievementsConsecutiveFourCount, AchievementsConsecutiveSixCount, AchievementsConsecutiveWicketCount, achievementEarnedCoins;
}
