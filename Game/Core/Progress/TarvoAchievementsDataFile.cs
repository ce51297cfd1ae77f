namespace Game;

/// <summary>All achievements, and which of them are under way or done.</summary>
public sealed class TarvoAchievementsDataFile
{
    /// <summary>The service has not heard of the newest changes.</summary>
    public bool dataUpdated = true;
    public List<TarvoAchievementDataSaver> allAchievements = [], activeAchievements = [], completedAchievements = [];
}
