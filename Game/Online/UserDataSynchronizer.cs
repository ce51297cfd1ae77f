namespace Game;

/// <summary>Decides when the player's record is made, loaded and saved.</summary>
public sealed class UserDataSynchronizer : SingletonScript<UserDataSynchronizer>
{
    public bool DoesUserDataExist() => Preferences.Has(CONTROLLER.userDataPrefKey);

    /// <summary>Begins anew. Whoever has played before gets back what the service knows of him.</summary>
    public void GenerateUserData() => CONTROLLER.totalUserData = new();

    /// <summary>Loads the stored record; without one the present record stays, and a damaged one gives way to a fresh one.</summary>
    public void GetUserData()
    {
        if (DoesUserDataExist() && !EncryptionService.instance!.LoadFromPlayerPrefs(CONTROLLER.userDataPrefKey))
        {
            GenerateUserData();
        }
    }

    public void SaveUserData()
    {
        EncryptionService.instance!.SaveToPlayerPrefs(CONTROLLER.userDataPrefKey);
        Preferences.Flush();
    }

    /// <summary>Locks every player of both leagues.</summary>
    public void GenerateLockedList()
    {
        var record = CONTROLLER.totalUserData;
        record.TarvoLockedList = [.. CONTROLLER.allTeamBiosMen.BioData.Select(bio => bio.Mid)];
        record.WTarvoLockedList = [.. CONTROLLER.allTeamBiosWomen.BioData.Select(bio => bio.Mid)];
    }

    /// <summary>Locks every player but those whom the player has unlocked.</summary>
    public void UpdateLockedList()
    {
        GenerateLockedList();
        var record = CONTROLLER.totalUserData;
        record.TarvoLockedList = [.. record.TarvoLockedList.Except(record.userData.Tarvo.UnlockedPlayers)];
        record.WTarvoLockedList = [.. record.WTarvoLockedList.Except(record.userData.WTarvo.UnlockedPlayers)];
    }
}
