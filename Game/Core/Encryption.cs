using System.Security.Cryptography;

namespace Game;

/// <summary>
/// Scrambles the numbers that are sent to the service beside their plain form: for each character two of no meaning and
/// its letter in the alphabet of the key.
/// </summary>
public static class Encryption
{
    private const string Characters = "0123456789-";

    private static string[] alphabets = [], fillers = [];

    /// <summary>Takes the alphabets, which the service must know too, from the settings of the build.</summary>
    public static void Initialize() => (alphabets, fillers) = (BuildSettings.Current.WireDigits, BuildSettings.Current.WireFillers);

    /// <param name="key">From 1 to 10.</param>
    public static string encryptPointsSystem(long value, int key) => string.Concat(value.ToString(System.Globalization.CultureInfo.InvariantCulture).Select(
        character => $"{Any(fillers[0])}{Any(fillers[1])}{alphabets[key - 1][Characters.IndexOf(character)]}"));

    public static string decryptPointsSystem(string text, int key) =>
        string.Concat(text.Chunk(3).Select(group => Characters[alphabets[key - 1].IndexOf(group[2])]));

    /// <summary>A number from elsewhere, or null where its text or its key makes no sense. An empty text stands for 0.</summary>
    public static int? Read(string text, string key) =>
        PlainNumber.ReadInt(key) is { } alphabet && alphabet > 0 && alphabet <= alphabets.Length && text.Length % 3 == 0
        && text.Chunk(3).All(group => alphabets[alphabet - 1].Contains(group[2]))
            ? text.Length == 0 ? 0 : PlainNumber.ReadInt(decryptPointsSystem(text, alphabet)) : null;

    private static char Any(string filler) => filler[RandomNumberGenerator.GetInt32(filler.Length)];
}
