namespace Game;

/// <summary>The ladder of single overs: the player's way up, what an attempt costs and what a goal brings.</summary>
public static class Ladder
{
    public const int SuperOverChargeCoin = 90, SuperOverRewardCoin = 220;

    private static string RecordKey => Sides.AreMen ? "SuperOverDetailedDataMen" : "SuperOverDetailedDataWomen";

    /// <summary>Holds the level that was left while its last wicket could still be won back.</summary>
    private static string ForceQuitKey => Sides.AreMen ? "SuperForceQuitMen" : "SuperForceQuitWomen";

    /// <summary>A level gives one wicket back at most.</summary>
    public static bool HasUsedFilm
    {
        get => Preferences.Get("SuperVideoWatch", "") == "Watched";
        set => Preferences.Set("SuperVideoWatch", value ? "Watched" : "");
    }

    /// <summary>A film has paid for an attempt that has not begun yet.</summary>
    public static bool HasFreeAttempt
    {
        get => Preferences.Get("SuperFreeAttempt", 0) == 1;
        set => Preferences.Set("SuperFreeAttempt", value ? 1 : 0);
    }

    /// <summary>A record that makes no sense gives way to a new one.</summary>
    public static SuperOverDetailedData GetDataBasedOnMenOrWomenCustom()
    {
        var record = new SuperOverDetailedData();
        if (EncryptedPrefs.HasKey(RecordKey) && !record.DeserialiseCustom(EncryptedPrefs.GetString(RecordKey)))
        {
            Log.Write($"The ladder {RecordKey} is damaged and begins anew.");
        }
        return record;
    }

    /// <summary>Notes how a level has ended.</summary>
    /// <param name="senAnalytics">False where only a program that was left in the middle is put right.</param>
    public static void LevelOnComplete(int levelIndex, SuperOverLevelStatus levelStatus, bool senAnalytics)
    {
        var (record, isMet) = (GetDataBasedOnMenOrWomenCustom(), levelStatus == SuperOverLevelStatus.levelUnlockedCompleted);
        if (isMet)
        {
            record.Complete(levelIndex);
        }
        else
        {
            record.Fail(levelIndex);
        }
        EncryptedPrefs.SetString(RecordKey, record.Serializecustom());
        if (senAnalytics)
        {
            Tell(levelIndex, isMet ? "Won" : "Lost");
        }
    }

    /// <summary>How a level comes to be played that the player chooses, as the statistics hear it.</summary>
    public static string HowToStart(int level) => GetDataBasedOnMenOrWomenCustom().allData[level] switch
    {
        SuperOverLevelStatus.levelUnlockedCompleted => "Replay",
        SuperOverLevelStatus.levelUnlockedIncompleted => "Retry",
        _ => "Start",
    };

    /// <summary>Tells the statistics of a level's start or end.</summary>
    public static void Tell(int level, string what)
    {
        var action = $"{(Sides.AreMen ? "Tarvo" : "WTarvo")}_{level}_{what}";
        AnalyticsController.Instance.LogEvent("SuperOver", action);
        AnalyticsController.Instance.logEvent("SuperOver", ["SuperOver_Actions", action]);
        AnalyticsController.Instance.LogFBEvents("SuperOver", action);
    }

    /// <summary>Any club of the league but the player's own.</summary>
    public static int DrawOpponent()
    {
        var drawn = Dice.Below(0, Sides.Clubs - 1);
        return drawn < CONTROLLER.myTeamIndex ? drawn : drawn + 1;
    }

    public static void KeepForceQuit() => Preferences.Set(ForceQuitKey, PlainNumber.Write(CONTROLLER.LevelId));

    public static void ForgetForceQuit() => Preferences.Delete(ForceQuitKey);

    /// <summary>Whoever closed the game instead of winning his wicket back has failed.</summary>
    public static void checkPrevForceQuit()
    {
        if (!Preferences.Has(ForceQuitKey))
        {
            return;
        }
        Preferences.Together(() =>
        {
            if (PlainNumber.ReadInt(Preferences.Get(ForceQuitKey, "")) is >= 0 and < SuperOverDetailedData.Levels and var level)
            {
                LevelOnComplete(level, SuperOverLevelStatus.levelUnlockedIncompleted, senAnalytics: false);
            }
            ForgetForceQuit();
            AutoSave.DeleteFile();
        });
    }

    /// <summary>Says so where the player has too little for an attempt.</summary>
    public static bool DoHaveEnoughCoinsToPlay()
    {
        if (CONTROLLER.Coins >= SuperOverChargeCoin)
        {
            return true;
        }
        PopupHandler.instance!.singleActionPopup.Show("You don't have enough coins to play this challenge.", "OK");
        return false;
    }

    public static void ChargeCoin() => Wallet.Revise_Coins(Wallet.Spend, SuperOverChargeCoin);

    /// <summary>The reward counts for the ranks too.</summary>
    public static void RewardCoins()
    {
        Wallet.Revise_Coins(Wallet.Earn, SuperOverRewardCoin);
        WalletSync.PostLBdatasTEMP(SuperOverRewardCoin, Sides.AreMen ? 1 : 2, CONTROLLER.myTeamIndex + 1, showLoading: false);
    }
}
