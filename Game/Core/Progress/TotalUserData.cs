namespace Game;

/// <summary>All of the player's lasting progress: what is kept encrypted and told to the service.</summary>
public sealed class TotalUserData
{
    public UserData userData = new();

    /// <summary>Master ids of the players whom he owns, and of those whom he doesn't, by league.</summary>
    public List<int> actualTarvoUnLockedList = [], actualWTarvoUnLockedList = [], TarvoLockedList = [], WTarvoLockedList = [];

    /// <summary>Where the record was saved; another machine refuses it.</summary>
    public string DeviceID = "";

    /// <param name="gender">1 for the men's league.</param>
    public void UnlockPlayerAndRemoveFromLocked(int mid, int gender)
    {
        var (league, owned, locked) = gender == (int)CONTROLLER.GenderState.Men
            ? (userData.Tarvo, actualTarvoUnLockedList, TarvoLockedList)
            : (userData.WTarvo, actualWTarvoUnLockedList, WTarvoLockedList);
        if (!league.IsUnlocked(mid))
        {
            locked.Remove(mid);
            owned.Add(mid);
            league.UnlockPlayer(mid);
        }
    }
}
