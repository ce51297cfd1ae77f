namespace Game;

/// <summary>How the player stands with a level of the ladder. The numbers are stored.</summary>
public enum SuperOverLevelStatus
{
    levelUnlocked,

    /// <summary>Once reached it stays.</summary>
    levelUnlockedCompleted,
    levelUnlockedIncompleted,
    levelLocked,

    /// <summary>Locked for coins, open for a film.</summary>
    levelLockedView_PLay,
}

/// <summary>The player's way up the ladder of one league.</summary>
public sealed class SuperOverDetailedData
{
    public const int Levels = 18;

    public int totalLevel = Levels;

    /// <summary>Where the player stands.</summary>
    public int lastUnlockedLevel;

    public SuperOverLevelStatus[] allData = new SuperOverLevelStatus[Levels];

    public SuperOverDetailedData()
    {
        Array.Fill(allData, SuperOverLevelStatus.levelLocked);
        (allData[0], allData[1]) = (SuperOverLevelStatus.levelUnlocked, SuperOverLevelStatus.levelLockedView_PLay);
    }

    /// <summary>Numbers by R, those of the levels by J.</summary>
    public string Serializecustom() => $"{totalLevel}R{lastUnlockedLevel}R{string.Join('J', allData.Select(status => (int)status))}";

    /// <summary>A text that makes no sense changes nothing.</summary>
    public bool DeserialiseCustom(string data)
    {
        if (data.Split('R') is not [_, var last, var levels] || PlainNumber.ReadInt(last) is not (>= 0 and < Levels and var unlocked)
            || levels.Split('J').Select(PlainNumber.ReadInt).ToArray() is not { Length: Levels } states || !states.All(state => state is >= 0 and <= 4))
        {
            return false;
        }
        (lastUnlockedLevel, allData) = (unlocked, Array.ConvertAll(states, state => (SuperOverLevelStatus)state!.Value));
        return true;
    }

    /// <summary>A level has been reached: the next one opens, and the one after it for a film.</summary>
    public void Complete(int level)
    {
        allData[level] = SuperOverLevelStatus.levelUnlockedCompleted;
        if (IsLocked(level + 1))
        {
            allData[level + 1] = SuperOverLevelStatus.levelUnlocked;
            lastUnlockedLevel = level + 1;
        }
        if (level + 2 < Levels && allData[level + 2] == SuperOverLevelStatus.levelLocked)
        {
            allData[level + 2] = SuperOverLevelStatus.levelLockedView_PLay;
        }
    }

    /// <summary>What was reached before stays, and a level that a film has opened does not open for coins.</summary>
    public void Fail(int level)
    {
        if (allData[level] == SuperOverLevelStatus.levelUnlocked)
        {
            allData[level] = SuperOverLevelStatus.levelUnlockedIncompleted;
        }
    }

    private bool IsLocked(int level) =>
        level < Levels && allData[level] is SuperOverLevelStatus.levelLocked or SuperOverLevelStatus.levelLockedView_PLay;
}
