namespace Game;

/// <summary>What the player has reached in one league.</summary>
public sealed class MonoUserData
{
    /// <summary>His home club; -1 before he has chosen one.</summary>
    public int Hid = -1;

    /// <summary>Master ids of the players whom his eleven may use, the newest first.</summary>
    public List<int> UnlockedPlayers = [];
    public PlayingXI PlayingXI = new();

    public void ChangeHomeTeam(int club) => Hid = club;

    public void UnlockPlayer(int mid) => UnlockedPlayers.Insert(0, mid);

    public bool IsUnlocked(int mid) => UnlockedPlayers.Contains(mid);
}
