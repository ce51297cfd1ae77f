using SkiaSharp;

namespace Game;

/// <summary>Where a value lies in its owner.</summary>
public delegate ref TValue Place<TOwner, TValue>(TOwner owner);

/// <summary>One value of a saved match: how it is written, and how it is read back.</summary>
/// <param name="Name">Its element or attribute.</param>
/// <param name="Read">What a text sets, or null where it cannot be read.</param>
public sealed record SavedField<T>(string Name, Func<T, string> Write, Func<string, Action<T>?> Read)
{
    /// <summary>Matches saved without it can still be read.</summary>
    public bool IsOptional { get; init; }

    /// <summary>What counts where it is missing; without it the value stays as it is.</summary>
    public string? Missing { get; init; }

    /// <summary>Null for a value that is always written.</summary>
    public Func<T, bool>? IsWritten { get; init; }

    /// <summary>The text of this field where its name stands more than once.</summary>
    public Func<IReadOnlyList<string>, string?> Pick { get; init; } = texts => texts[0];

    /// <summary>A number outside these limits cannot be read.</summary>
    public SavedField<T> Within(float least, float most) => this with
    {
        Read = text => PlainNumber.ReadFloat(text) is { } value && value >= least && value <= most ? Read(text) : null,
    };

    public SavedField<T> Optional(string? missing = null) => this with { IsOptional = true, Missing = missing };
}

/// <summary>Fields by the kind of their value.</summary>
public static class SavedField
{
    public static SavedField<T> Whole<T>(string name, Place<T, int> place) =>
        Make(name, place, PlainNumber.Write, PlainNumber.ReadInt);

    public static SavedField<T> Number<T>(string name, Place<T, float> place) =>
        Make(name, place, PlainNumber.Write, PlainNumber.ReadFloat);

    public static SavedField<T> Flag<T>(string name, Place<T, bool> place) =>
        Make(name, place, value => value ? "True" : "False", text => bool.TryParse(text, out var value) ? value : null);

    public static SavedField<T> Vector<T>(string name, Place<T, Vector3> place) =>
        Make(name, place, value => PlainNumber.Write(value), text => PlainNumber.ReadVector(text));

    public static SavedField<T> Colour<T>(string name, Place<T, SKColor> place) =>
        Make(name, place, value => $"{value.Red}${value.Green}${value.Blue}", ReadColour);

    public static SavedField<T> Text<T>(string name, Place<T, string> place) =>
        new(name, owner => place(owner), text => owner => place(owner) = text);

    /// <summary>A mark that is only there where it holds.</summary>
    public static SavedField<T> Mark<T>(string name, Place<T, bool> place) =>
        new(name, _ => "1", text => owner => place(owner) = text == "1") { IsOptional = true, IsWritten = owner => place(owner) };

    /// <summary>Several whole numbers in one text, none of them below 0.</summary>
    public static SavedField<T> List<T>(string name, params Place<T, int>[] places) => new(
        name,
        owner => string.Join('-', places.Select(place => PlainNumber.Write(place(owner)))),
        text =>
        {
            var values = text.Split('-').Select(PlainNumber.ReadInt).ToArray();
            return values.Length < places.Length || values.Contains(null) ? null : owner =>
            {
                for (var i = 0; i < places.Length; i++)
                {
                    places[i](owner) = values[i]!.Value;
                }
            };
        });

    private static SavedField<T> Make<T, TValue>(string name, Place<T, TValue> place, Func<TValue, string> write, Func<string, TValue?> read)
        where TValue : struct => new(
        name,
        owner => write(place(owner)),
        text => read(text) is { } value ? owner => place(owner) = value : null);

    private static SKColor? ReadColour(string text) =>
        text.Split('$') is [var red, var green, var blue, ..]
        && byte.TryParse(red, out var r) && byte.TryParse(green, out var g) && byte.TryParse(blue, out var b)
            ? new SKColor(r, g, b)
            : null;
}
