using System.Security.Cryptography;

namespace Game;

/// <summary>Keeps the player's record encrypted and bound to this data folder.</summary>
public sealed class EncryptionService : SingletonScript<EncryptionService>
{
    private const string IdFile = "device.txt";
    private const int IdLength = 32;

    public void SaveToPlayerPrefs(string key)
    {
        CONTROLLER.totalUserData.DeviceID = CONTROLLER.DeviceID;
        Preferences.Set(key, ProgressSeal.Seal(CONTROLLER.totalUserData));
    }

    /// <summary>Takes over the stored record. One that is damaged or comes from elsewhere changes nothing; a copy of it is kept.</summary>
    public bool LoadFromPlayerPrefs(string key)
    {
        if (!Preferences.Has(key))
        {
            return false;
        }
        var text = Preferences.Get(key, "");
        var record = ProgressSeal.Open(text);
        if (record?.DeviceID == CONTROLLER.DeviceID)
        {
            CONTROLLER.totalUserData = record;
            return true;
        }
        Log.Write(record is null ? "Not Secure, loading failed" : "File Replaced");
        Preferences.Set(key + ".damaged", text);
        return false;
    }

    protected override void Arrived() => CONTROLLER.DeviceID = Files.Read(IdFile) is { Length: IdLength } id ? id : MakeId();

    /// <summary>The id of a new folder. Where only the file with the id was lost, the record still tells it.</summary>
    private static string MakeId()
    {
        var record = Preferences.Has(CONTROLLER.userDataPrefKey) ? ProgressSeal.Open(Preferences.Get(CONTROLLER.userDataPrefKey, "")) : null;
        var id = record?.DeviceID is { Length: IdLength } known
            ? known
            : RandomNumberGenerator.GetHexString(IdLength);
        Files.Write(IdFile, id);
        return id;
    }
}
