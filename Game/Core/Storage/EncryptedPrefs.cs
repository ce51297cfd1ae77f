namespace Game;

/// <summary>Preferences that a player cannot change by hand. One that he has changed counts as missing, and the log says so.</summary>
public static class EncryptedPrefs
{
    /// <summary>Also true for what is damaged beyond help: whoever wants it can then say so.</summary>
    public static bool HasKey(string key) => Preferences.Has(key) || Preferences.IsLost(key);

    public static void DeleteKey(string key) => Preferences.Delete(key);

    public static string GetString(string key, string fallback = "") => Read<string?>(key, text => text) ?? fallback;

    public static int GetInt(string key, int fallback = 0) => Read(key, PlainNumber.ReadInt) ?? fallback;

    public static float GetFloat(string key, float fallback = 0) => Read(key, PlainNumber.ReadFloat) ?? fallback;

    public static void SetString(string key, string value) => Preferences.Set(key, SealedText.Seal(value));

    public static void SetInt(string key, int value) => SetString(key, PlainNumber.Write(value));

    public static void SetFloat(string key, float value) => SetString(key, PlainNumber.Write(value));

    /// <summary>Seals a value that an earlier version kept in the clear.</summary>
    public static void SetEncryptedString(string key) => SealInPlace<string>(key, SetString);

    public static void SetEncryptedInt(string key) => SealInPlace<int>(key, SetInt);

    private static void SealInPlace<T>(string key, Action<string, T> set)
    {
        if (Preferences.Has(key) && Preferences.Get<object>(key, "") is T value && (value is not string text || SealedText.Open(text) is null))
        {
            set(key, value);
        }
    }

    private static T? Read<T>(string key, Func<string, T?> parse)
    {
        if (!HasKey(key))
        {
            return default;
        }
        var value = SealedText.Open(Preferences.Get(key, "")) is { } text ? parse(text) : default;
        if (value is null)
        {
            Log.Write($"The preference {key} is damaged; its default counts.");
        }
        return value;
    }
}
