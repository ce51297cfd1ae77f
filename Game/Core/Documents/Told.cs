using System.Text.Json;

namespace Game;

/// <summary>A part of what a server tells. A number may come as a text; what is missing is empty.</summary>
public readonly record struct Told(JsonElement Value)
{
    public Told this[string name] => new(Value.ValueKind == JsonValueKind.Object && Value.TryGetProperty(name, out var part) ? part : default);

    public string Text => Value.ValueKind is JsonValueKind.String or JsonValueKind.Number ? Value.ToString() : "";

    /// <summary>A whole number within its limits, or null.</summary>
    public int? Number(int from = int.MinValue, int to = int.MaxValue) =>
        PlainNumber.ReadInt(Text) is { } number && number >= from && number <= to ? number : null;

    /// <summary>All parts of a list; none where it is no list.</summary>
    public IEnumerable<Told> Parts() => Value.ValueKind == JsonValueKind.Array ? Value.EnumerateArray().Select(static part => new Told(part)) : [];

    /// <summary>Makes something of the first parts of a list; null where it has fewer, or one of them makes no sense.</summary>
    public T[]? Read<T>(int count, Func<Told, T?> read)
    {
        var made = Parts().Take(count).Select(read).OfType<T>().ToArray();
        return made.Length == count ? made : null;
    }
}
