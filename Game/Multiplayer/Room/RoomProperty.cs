using System.Globalization;
using System.Reflection;

namespace Game;

/// <summary>A key of what two machines tell each other: its type and its limits. A text with a value outside them is dropped.</summary>
public abstract partial class RoomProperty(string key)
{
    public string Key => key;

    /// <summary>The row of a key that came over the line; nothing if there is none.</summary>
    public static RoomProperty? Of(string key) => Catalogue.Rows.GetValueOrDefault(key);

    public abstract bool Allows(string text);

    /// <summary>Made when the first text comes, after all rows.</summary>
    private static class Catalogue
    {
        public static readonly Dictionary<string, RoomProperty> Rows = typeof(RoomProperty)
            .GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(static field => (RoomProperty)field.GetValue(null)!).ToDictionary(static row => row.Key);
    }

    private static RoomProperty<int> Whole(string key, int least, int most) => new(
        key, Math.Clamp(0, least, most), static value => value.ToString(CultureInfo.InvariantCulture),
        text => (int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) && value >= least && value <= most, value));

    private static RoomProperty<float> Real(string key, float least, float most) => new(
        key, Math.Clamp(0, least, most), static value => value.ToString("R", CultureInfo.InvariantCulture),
        text => (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && value >= least && value <= most, value));

    private static RoomProperty<bool> Truth(string key) => new(
        key, false, static value => value ? "1" : "0", static text => (text is "0" or "1", text == "1"));

    /// <summary>One of some fixed words.</summary>
    private static RoomProperty<string> Word(string key, params string[] words) => new(
        key, words[0], static value => value, text => (words.Contains(text), text));

    /// <summary>Any words, but not too many.</summary>
    private static RoomProperty<string> Words(string key, int longest) => new(
        key, "", static value => value, text => (text.Length <= longest && !text.Any(char.IsControl), text));

    private static RoomProperty<(int First, int Second)> Pair(string key, int most) => new(
        key, default, static pair => string.Create(CultureInfo.InvariantCulture, $"{pair.First}|{pair.Second}"), text =>
        {
            var parts = text.Split('|', 3);
            var (first, second) = (0, 0);
            return (parts.Length == 2 && IsPlace(parts[0], out first) && IsPlace(parts[1], out second), (first, second));

            bool IsPlace(string part, out int value) => int.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out value) && value <= most;
        });

    private static RoomProperty<Vector3> Place(string key, Vector3 least, Vector3 most) => new(
        key, Vector3.Clamp(default, least, most), static value => string.Create(CultureInfo.InvariantCulture, $"{value.X:R},{value.Y:R},{value.Z:R}"), text =>
        {
            var parts = text.Split(',', 4);
            var value = new float[3];
            var fits = parts.Length == 3;
            for (var i = 0; i < 3 && fits; i++)
            {
                fits = float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out value[i]) && value[i] >= least[i] && value[i] <= most[i];
            }
            return (fits, new(value));
        });
}

/// <param name="usual">What counts where a text does not tell it; as harmless as any other value within the limits.</param>
public sealed class RoomProperty<T>(string key, T usual, Func<T, string> write, Func<string, (bool Fits, T Value)> read) : RoomProperty(key)
{
    public override bool Allows(string text) => read(text).Fits;

    public RoomChange Is(T value) => new(this, write(value));

    public T Of(RoomText text) => text.Find(this) is { } value ? read(value).Value : usual;
}

/// <summary>A key and what it is now.</summary>
public readonly record struct RoomChange(RoomProperty Key, string Value);
