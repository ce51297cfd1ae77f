namespace Game;

/// <summary>The three achievements that count all coins won in matches.</summary>
public static class CoinAchievements
{
    /// <summary>Between which totals the player hears once that he is near.</summary>
    private static readonly (int From, int Last)[][] toasts =
    [
        [(20_000, 39_999), (40_000, 59_999), (60_000, 79_999), (80_000, 94_999)],
        [(200_000, 249_999), (250_000, 299_999), (300_000, 399_999), (400_000, 449_999)],
        [(600_000, 699_999), (700_000, 799_999), (800_000, 899_999), (950_000, 999_999)],
    ];

    /// <summary>Notes the total, up to what the last level asks for.</summary>
    internal static void Count(List<TarvoAchievementDataSaver> all)
    {
        foreach (var record in Open(all))
        {
            record.currentUnitCount = Math.Min(CONTROLLER.achievementEarnedCoins, record.AllLevelsCount[^1]);
        }
    }

    /// <summary>Pays each level that the total has reached, once, as much as the level brings that the player stood at. He hears of the last one.</summary>
    internal static void GoUp(List<TarvoAchievementDataSaver> all)
    {
        foreach (var record in Open(all))
        {
            var (before, reached) = (record.level, record.AllLevelsCount.Count(level => record.currentUnitCount >= level));
            var paid = record.achievementsCompletedOnceForAUser17_18_19;
            for (var level = 0; level < reached; level++)
            {
                if (!paid[level])
                {
                    AchievementBook.RewardsCoinOnAchievementSetComplete(before);
                    paid[level] = true;
                }
            }
            record.level = Math.Min(reached, record.AllLevelsCount.Length - 1);
            record.maxUnitCount = record.AllLevelsCount[record.level];
            record.completed = record.achievementsCompletedOnceForAUser[^1] = reached == record.AllLevelsCount.Length;
            if (record.completed)
            {
                AchievementBook.Announce(record);
            }
        }
    }

    /// <summary>Tells the player in the menu how his coins grow.</summary>
    public static void CheckAchievementsNGenerateLocalNotification()
    {
        foreach (var record in Open(CONTROLLER.achievementsDataFile.allAchievements))
        {
            var (told, total) = (record.achievementsCompletedOnceForAUser, CONTROLLER.achievementEarnedCoins);
            var step = Array.FindIndex(toasts[record.achievementId - TarvoAchievementData.FirstOfCoins], range => total >= range.From && total <= range.Last);
            if (step >= 0 && !told[step])
            {
                told[step] = true;
                var data = TarvoAchievementData.All[record.achievementId];
                AchievementNews.AddNear(record.level, data.Achievement, data.GameNotification);
            }
        }
    }

    private static IEnumerable<TarvoAchievementDataSaver> Open(List<TarvoAchievementDataSaver> all) =>
        all.Skip(TarvoAchievementData.FirstOfCoins).Take(TarvoAchievementData.OfCoins).Where(record => !record.completed);
}
