namespace Game;

/// <summary>How far the player has come with all achievements: levels go up and bring their rewards when the book is saved.</summary>
public static class AchievementBook
{
    private const string Key = "TarvoAchievementsData", CoinsKey = "achievementEarnedCoins";

    /// <summary>For each level: gold, and the least and most coins.</summary>
    private static readonly (int Gold, int Least, int Most)[] levelRewards = [(25, 1000, 1500), (50, 2000, 3000), (100, 4000, 6000)];

    private static List<TarvoAchievementDataSaver> All => CONTROLLER.achievementsDataFile.allAchievements;

    /// <summary>False in the modes of single overs and sixes, which earn none.</summary>
    public static bool Counts => MatchMode.Now is { HasAchievements: true, HasBuckets: false };

    /// <summary>Opens the stored book. What it does not know, such as an achievement that is newer than it, begins anew.</summary>
    public static void InitTrophy()
    {
        InitialiseData();
        if (EncryptedPrefs.HasKey(Key) && JSONReader.Read<TarvoAchievementsDataFile>(EncryptedPrefs.GetString(Key), "the achievements") is { } stored)
        {
            foreach (var record in stored.allAchievements.Where(record => record.achievementId >= 0 && record.achievementId < All.Count))
            {
                All[record.achievementId] = record;
            }
            CONTROLLER.achievementEarnedCoins = EncryptedPrefs.GetInt(CoinsKey);
            SortByState();
        }
        CONTROLLER.saveAchievementAction = SaveChain;
    }

    public static void InitialiseData()
    {
        CONTROLLER.achievementEarnedCoins = 0;
        CONTROLLER.achievementsDataFile =
            new() { allAchievements = [.. Enumerable.Range(0, TarvoAchievementData.All.Count).Select(TarvoAchievementData.Begin)] };
        SortByState();
    }

    /// <summary>A unit of an achievement is earned: the toast and a small reward come at once, the level when the book is saved.</summary>
    /// <param name="figure">What was reached, where the text ends with it.</param>
    public static void Earn(int id, string figure = "")
    {
        var record = All[id];
        record.currentUnitCount = Math.Min(record.currentUnitCount + 1, record.maxUnitCount);
        Announce(record, figure);
        Preferences.Together(() =>
        {
            Pay(1, Dice.UpTo(10, 20));
            SaveMe();
        });
    }

    /// <summary>What was earned once in the last match can be earned again.</summary>
    public static void ResetAchievementBeforeEveryMatch()
    {
        All.ForEach(record => Array.Clear(record.completedOnceInCurrentMatch));
        SaveMe();
    }

    internal static void Announce(TarvoAchievementDataSaver record, string figure = "")
    {
        var data = TarvoAchievementData.All[record.achievementId];
        var text = data.achievementcompletenotification + (figure.Length > 0 ? $" {figure}!" : "");
        AchievementNews.AddPopUpAction(record.level, data.Achievement, text, "");
    }

    internal static void RewardsCoinOnAchievementSetComplete(int level)
    {
        var (gold, least, most) = levelRewards[level];
        Pay(gold, Dice.UpTo(least, most));
    }

    /// <summary>Levels, rewards and the book itself reach the disk together.</summary>
    private static void SaveChain() => Preferences.Together(() =>
    {
        CoinAchievements.Count(All);
        if (Counts)
        {
            CoinAchievements.GoUp(All);
            All.FindAll(record => record.achievementId < TarvoAchievementData.FirstOfCoins).ForEach(GoUp);
        }
        CompleteLast(All[TarvoAchievementData.Last]);
        SaveMe();
    });

    private static void GoUp(TarvoAchievementDataSaver record)
    {
        if (record.completed || record.currentUnitCount < record.maxUnitCount)
        {
            return;
        }
        RewardsCoinOnAchievementSetComplete(record.level);
        if (record.level == levelRewards.Length - 1)
        {
            record.completed = true;
            return;
        }
        record.level++;
        (record.currentUnitCount, record.maxUnitCount) = (0, record.AllLevelsCount[record.level]);
    }

    private static void CompleteLast(TarvoAchievementDataSaver last)
    {
        if (!last.completed)
        {
            last.currentUnitCount = All.Count(record => record.completed);
            if (last.currentUnitCount >= last.maxUnitCount)
            {
                last.completed = true;
                Announce(last);
                RewardsCoinOnAchievementSetComplete(last.level);
            }
        }
    }

    public static void SaveMe()
    {
        SortByState();
        CONTROLLER.achievementsDataFile.dataUpdated = true;
        EncryptedPrefs.SetString(Key, JSONWriter.Write(CONTROLLER.achievementsDataFile));
        EncryptedPrefs.SetInt(CoinsKey, CONTROLLER.achievementEarnedCoins);
    }

    private static void SortByState()
    {
        CONTROLLER.achievementsDataFile.activeAchievements = All.FindAll(record => !record.completed);
        CONTROLLER.achievementsDataFile.completedAchievements = All.FindAll(record => record.completed);
    }

    private static void Pay(int gold, int coins)
    {
        Wallet.Revise_Gold(Wallet.Earn, gold);
        Wallet.Revise_Coins(Wallet.Earn, coins);
    }
}
