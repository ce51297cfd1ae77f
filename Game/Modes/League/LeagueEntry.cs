namespace Game;

/// <summary>What a league costs: once for all, and for each match on a ground that is not the player's.</summary>
public static class TournamnetCost
{
    public static int GetEntryFee() => CONTROLLER.TournamentGift.GetEntryFee(CONTROLLER.oversSelectedIndex);

    /// <summary>For the next match, less what was paid for it before.</summary>
    public static int TotalCoins() => Math.Max(0, GroundRent.Now - LeagueStore.Number(LeagueKey.MatchPaid));
}

/// <summary>The choices for a league. Once its entry is paid, difficulty and overs stay.</summary>
public static class LeagueEntry
{
    public static bool IsPaid => LeagueStore.Has(LeagueKey.EntryPaid);

    /// <summary>The ground of the player's club, also for the eleven that he has drafted from all clubs.</summary>
    public static int HomeGround => MatchMode.Now.HasOwnEleven ? HomeClub : CONTROLLER.myTeamIndex;

    /// <summary>As the player reads it.</summary>
    public static string LeagueName => MatchMode.Now.HasOwnEleven ? $"Zezodadu 11, {(Sides.AreMen ? "men" : "women")}" : Sides.AreMen ? "Men's league" : "Women's league";

    private static int HomeClub => CONTROLLER.totalUserData.userData.League.Hid;

    /// <summary>Chooses the league of the mode, and for whom the player takes part.</summary>
    public static void SetGameModeParameters()
    {
        CONTROLLER.tournamentType = MatchMode.Now.LeagueOf(Sides.AreMen);
        CONTROLLER.myTeamIndex = MatchMode.Now.HasOwnEleven ? Sides.OwnEleven : Math.Max(0, HomeClub);
        CONTROLLER.totalWickets = 10;
        CONTROLLER.ResetOvers();
    }

    /// <summary>Takes the choices of a league that is paid, or the usual ones.</summary>
    public static void SetGroundParameters()
    {
        (CONTROLLER.difficultyMode, CONTROLLER.oversSelectedIndex, CONTROLLER.selectedGround) = ("medium", 1, PlainNumber.Write(Math.Max(0, HomeGround)));
        (CONTROLLER.pitchType, CONTROLLER.weatherCondition) = ("dead", "sunny");
        if (IsPaid && LeagueStore.Text(LeagueKey.Settings).Split('-') is [("easy" or "medium" or "hard") and var difficulty, var overs, var ground]
            && PlainNumber.ReadInt(overs) is { } length and >= 0 and <= 3)
        {
            (CONTROLLER.difficultyMode, CONTROLLER.oversSelectedIndex, CONTROLLER.selectedGround) = (difficulty, length, ground);
        }
    }

    public static void KeepSettings() =>
        LeagueStore.Set(LeagueKey.Settings, $"{CONTROLLER.difficultyMode}-{CONTROLLER.oversSelectedIndex}-{CONTROLLER.selectedGround}");

    /// <summary>The payment and its mark reach the disk together.</summary>
    public static void Pay() => Preferences.Together(() =>
    {
        LeagueStore.Set(LeagueKey.EntryPaid, 1);
        KeepSettings();
        Wallet.Revise_Coins(Wallet.Spend, TournamnetCost.GetEntryFee());
    });

    /// <summary>Pays for a match, once: one that was closed before its first ball is paid already.</summary>
    public static void PayMatch() => Preferences.Together(() =>
    {
        var coins = TournamnetCost.TotalCoins();
        Wallet.Revise_Coins(Wallet.Spend, coins);
        LeagueStore.Set(LeagueKey.MatchPaid, LeagueStore.Number(LeagueKey.MatchPaid) + coins);
        Rivals.Begin();
    });
}
