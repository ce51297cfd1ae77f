namespace Game;

/// <summary>The ladder of single overs: the player's way up, what an attempt costs and what a goal brings.</summary>
public static class Ladder
{
    public const int SuperOverChargeCoin = 90, SuperOverRewardCoin = 220;

    private static bool IsMen => CONTROLLER.genderState == CONTROLLER.GenderState.Men;

    private static string RecordKey => IsMen ? "SuperOverDetailedDataMen" : "SuperOverDetailedDataWomen";

    public static bool CanPay => CONTROLLER.Coins >= SuperOverChargeCoin;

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

    /// <summary>Tells the statistics of a level's start or end.</summary>
    public static void Tell(int level, string what)
    {
        var action = $"{(IsMen ? "Tarvo" : "WTarvo")}_{level}_{what}";
        AnalyticsController.Instance.LogEvent("SuperOver", action);
        AnalyticsController.Instance.logEvent("SuperOver", ["SuperOver_Actions", action]);
        AnalyticsController.Instance.LogFBEvents("SuperOver", action);
    }

    public static void ChargeCoin() => PHPManager.Instance.Revise_Coins(1, SuperOverChargeCoin);

    public static int RewardCoins()
    {
        PHPManager.Instance.Revise_Coins(0, SuperOverRewardCoin);
        return SuperOverRewardCoin;
    }
}
