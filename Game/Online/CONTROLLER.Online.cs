namespace Game;

/// <summary>What the service says: who plays, and what things cost and bring.</summary>
public static partial class CONTROLLER
{
    public static string ud_uID = "", ud_UserName = "", ud_FirstName = "", ud_LastName = "", ud_email = "", ud_ProfileImgURL = "";

    /// <summary>Who played before, as <see cref="LoginBy"/> tells it.</summary>
    public static int Prev_LoginBy = -1;

    public static int SignInBonusCoinValue = 15000, SignInBonusGoldValue = 10, InstallBonusCoinValue = 20000, InstallBonusGoldValue = 5;
    public static int ChangeHomeClubGoldAmount = 25, tryAnotherClubCost = 5;

    /// <summary>Most rewarded videos of each offer.</summary>
    public static int FreeCoinMaxRvCount = 5, FreeGoldMaxRvCount = 5;

    /// <summary>Overs after which a ground belongs to the player without payment.</summary>
    public static int oversUnlockCount = 3000;
}
