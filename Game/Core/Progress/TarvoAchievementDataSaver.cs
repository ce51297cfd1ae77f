namespace Game;

/// <summary>How far the player has come with one achievement.</summary>
public sealed class TarvoAchievementDataSaver
{
    public int achievementId, level, currentUnitCount, maxUnitCount;
    public bool completed;
    public string heading = "", gameNotification = "", achievementcompletenotification = "";
    public bool[] completedOnceInCurrentMatch = new bool[2];

    /// <summary>What each level asks for.</summary>
    public int[] AllLevelsCount = new int[3];
    public List<int> playerIndexsWhoAlreadyAchievedOnceInCurrentMatch = [], playerIndexsWhoNearToAchieveTask = [];
    public bool[] achievementsCompletedOnceForAUser = new bool[5], achievementsCompletedOnceForAUser17_18_19 = new bool[3];
}
