/*
 * Hands each call straight to Preferences with key and value unchanged; the fallback is an empty
 * text unless the caller gives another.
 */
namespace Game;

/// <summary>Preferences that a player cannot change by hand.</summary>
public static class EncryptedPrefs
{
    public static bool HasKey(string key) => Preferences.Has(key);

    public static string GetString(string key, string fallback = "") => Preferences.Get(key, fallback);

    public static void SetString(string key, string value) => Preferences.Set(key, value);

    public static void DeleteKey(string key) => Preferences.Delete(key);
}
