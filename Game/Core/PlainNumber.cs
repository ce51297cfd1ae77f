/*
 * Writes and reads numbers with the invariant culture; a text that can't be read gives null
 * instead of an exception.
 */
using System.Globalization;

namespace Game;

/// <summary>Numbers in stored texts: the same in every country. Commas of older texts are read as points.</summary>
public static class PlainNumber
{
    public static string Write(float value) => value.ToString(CultureInfo.InvariantCulture);

    public static string Write(int value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// With the defaults, (1.5, 0, -2) becomes "1.5 0 -2".
    /// </summary>
    public static string Write(Vector3 value, char separator = ' ', string? format = null) => string.Join(
        separator, new[] { value.X, value.Y, value.Z }.Select(part => part.ToString(format, CultureInfo.InvariantCulture)));

    /// <summary>
    /// A comma is never a thousands mark: "1,000" reads as 1, and "1,234.5" as null.
    /// </summary>
    public static float? ReadFloat(string text) =>
        float.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : null;

    /// <summary>
    /// Spaces and decimals give null.
    /// </summary>
    public static int? ReadInt(string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value : null;

    /// <summary>
    /// Parts after the third are ignored; a doubled separator leaves an empty part, hence null.
    /// </summary>
    public static Vector3? ReadVector(string text, char separator = ' ') =>
        text.Split(separator) is [var x, var y, var z, ..] && ReadFloat(x) is { } right && ReadFloat(y) is { } up && ReadFloat(z) is { } ahead
            ? new Vector3(right, up, ahead)
            : null;
}
