namespace Game;

/// <summary>The player's achievements, also as the text that the service keeps: a field for each, then the coins earned with them.</summary>
public static partial class CONTROLLER
{
    // Achievements that note by five flags what was shown.
    private const int FirstWithFlags = 16;
    private const int LastWithFlags = 18;

    /// <summary>The last one of all has a single level.</summary>
    private const int SingleLevel = 19;

    public static TarvoAchievementsDataFile achievementsDataFile = new();
    public static Action? saveAchievementAction;

    /// <summary>In a row, in this match.</summary>
    public static int AchievementsConsecutiveFourCount, AchievementsConsecutiveSixCount, AchievementsConsecutiveWicketCount;
    public static int achievementEarnedCoins;

    public static string AchievementDataToUpdateAtServer => string.Join('|', achievementsDataFile.allAchievements
        .Select((each, place) => $"{each.level}-{each.currentUnitCount}-{Digit(each.completed)}" +
            (place is >= FirstWithFlags and <= LastWithFlags ? "R" + string.Join('J', each.achievementsCompletedOnceForAUser.Select(Digit)) : ""))
        .Append(PlainNumber.Write(achievementEarnedCoins)));

    /// <summary>Takes over what the service has kept, up to the first field that makes no sense. Who has come further here stays there.</summary>
    public static void DownloadedAchievementDataFromServer(string[] fields)
    {
        var achievements = achievementsDataFile.allAchievements;
        for (var place = 0; place < fields.Length; place++)
        {
            var isSound = place < achievements.Count ? TakeAchievement(achievements[place], fields[place], place) : TakeEarnedCoins(fields[place]);
            if (!isSound)
            {
                Log.Write($"Achievement {place} of the service makes no sense: {fields[place]}");
                return;
            }
        }
        achievementsDataFile.completedAchievements = achievements.FindAll(each => each.completed);
        achievementsDataFile.activeAchievements = achievements.FindAll(each => !each.completed);
    }

    public static void TriggerSaveAchievementAction()
    {
        if (MatchMode.Now.HasAchievements)
        {
            saveAchievementAction?.Invoke();
        }
    }

    private static bool TakeEarnedCoins(string field)
    {
        achievementEarnedCoins = Math.Max(achievementEarnedCoins, PlainNumber.ReadInt(field) ?? 0);
        return PlainNumber.ReadInt(field) is not null;
    }

    private static bool TakeAchievement(TarvoAchievementDataSaver achievement, string field, int place)
    {
        if (field.Split('-', 'R', 'J').Select(PlainNumber.ReadInt).ToArray() is not [{ } level and >= 0 and <= 2, { } units, { } done, .. var flags])
        {
            return false;
        }
        var hasFlags = place is >= FirstWithFlags and <= LastWithFlags;
        if (flags.Length != (hasFlags ? achievement.achievementsCompletedOnceForAUser.Length : 0) || flags.Contains(null))
        {
            return false;
        }
        if ((achievement.completed, achievement.level, achievement.currentUnitCount).CompareTo((done != 0, level, units)) > 0)
        {
            return true;
        }
        (achievement.level, achievement.currentUnitCount, achievement.completed) = (level, units, done != 0);
        achievement.maxUnitCount = achievement.AllLevelsCount[place == SingleLevel ? 0 : level];
        if (hasFlags)
        {
            achievement.achievementsCompletedOnceForAUser = [.. achievement.achievementsCompletedOnceForAUser.Zip(flags, (here, there) => here || there != 0)];
            // The levels behind him were paid where he has reached them.
            achievement.achievementsCompletedOnceForAUser17_18_19 = [.. achievement.AllLevelsCount.Select((_, each) => done != 0 || each < level)];
        }
        return true;
    }

    private static int Digit(bool flag) => flag ? 1 : 0;
}
