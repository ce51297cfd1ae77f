namespace Game;

/// <summary>The field that the player has set by hand: nine places, kept for the rest of the innings.</summary>
public static partial class AutoSave
{
    private const int Slots = 10;

    private const string NoPlace = "0 0 0";

    /// <summary>The mode's key, or an empty text for a mode that keeps no field.</summary>
    public static string GenerateCustomFieldFileName() => MatchMode.Now.InLeague(MatchMode.Now.FieldKey);

    /// <param name="places">One for each fielder; slot 0 is nobody's.</param>
    public static void SaveCustomField(Vector3[] places) => WriteCustomFieldData(
        string.Join('|', places.Skip(1).Take(Slots - 1).Select(place => PlainNumber.Write(place)).Prepend(NoPlace)));

    public static void WriteCustomFieldData(string text)
    {
        if (GenerateCustomFieldFileName() is { Length: > 0 } key)
        {
            EncryptedPrefs.SetString(key, text);
        }
    }

    public static string ReadCustomFieldData() =>
        GenerateCustomFieldFileName() is { Length: > 0 } key ? EncryptedPrefs.GetString(key) : "";

    /// <summary>The places; all zero where none are kept, or the text is damaged.</summary>
    public static Vector3[] LoadCustomFieldData()
    {
        var places = ReadCustomFieldData().Split('|').Select(part => PlainNumber.ReadVector(part)).ToArray();
        return places.Length == Slots && !places.Contains(null) ? [.. places.Select(place => place!.Value)] : new Vector3[Slots];
    }

    public static void DeleteCustomFieldData()
    {
        if (GenerateCustomFieldFileName() is { Length: > 0 } key)
        {
            EncryptedPrefs.DeleteKey(key);
        }
    }
}
