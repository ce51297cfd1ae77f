namespace Game;

/// <summary>What a league costs: once for all, and for each match on a ground that is not the player's.</summary>
public static class TournamnetCost
{
    public static int GetEntryFee() => CONTROLLER.TournamentGift.GetEntryFee(CONTROLLER.oversSelectedIndex);

    /// <summary>For the next match.</summary>
    public static int TotalCoins() => IsStadiumRented() ? CONTROLLER.stadiumRentCost : 0;

    public static bool IsStadiumRented()
    {
        var ground = PlainNumber.ReadInt(CONTROLLER.selectedGround) ?? 0;
        return ground != LeagueEntry.HomeGround && !CONTROLLER.stadiumsOwned.ElementAtOrDefault(ground);
    }
}

/// <summary>The choices for a league. Once its entry is paid, difficulty and overs stay.</summary>
public static class LeagueEntry
{
    public static bool IsPaid => LeagueStore.Has(LeagueKey.EntryPaid);

    public static int HomeGround => CONTROLLER.gameMode == CONTROLLER.GameMode.Zezodadu11
        ? (CONTROLLER.genderState == CONTROLLER.GenderState.Men ? CONTROLLER.totalUserData.userData.Tarvo : CONTROLLER.totalUserData.userData.WTarvo).Hid
        : CONTROLLER.myTeamIndex;

    /// <summary>Takes the choices of a league that is paid, or the usual ones.</summary>
    public static void SetGroundParameters()
    {
        (CONTROLLER.difficultyMode, CONTROLLER.oversSelectedIndex, CONTROLLER.selectedGround) = ("medium", 1, PlainNumber.Write(Math.Max(0, HomeGround)));
        CONTROLLER.weatherCondition = "sunny";
        if (IsPaid && LeagueStore.Text(LeagueKey.Settings).Split('-') is [("easy" or "medium" or "hard") and var difficulty, var overs, var ground]
            && PlainNumber.ReadInt(overs) is { } length and >= 0 and <= 3)
        {
            (CONTROLLER.difficultyMode, CONTROLLER.oversSelectedIndex, CONTROLLER.selectedGround) = (difficulty, length, ground);
        }
    }

    public static void KeepSettings() =>
        LeagueStore.Set(LeagueKey.Settings, $"{CONTROLLER.difficultyMode}-{CONTROLLER.oversSelectedIndex}-{CONTROLLER.selectedGround}");

    /// <summary>The payment and its mark reach the disk together.</summary>
    public static void Pay()
    {
        LeagueStore.Set(LeagueKey.EntryPaid, 1);
        KeepSettings();
        PHPManager.Instance.Revise_Coins(1, TournamnetCost.GetEntryFee());
    }
}
