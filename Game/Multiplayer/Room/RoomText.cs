namespace Game;

/// <summary>What one machine tells the other at once: KEY=value pairs joined by "#". All of it counts, or nothing.</summary>
public sealed class RoomText(params RoomChange[] change)
{
    private static readonly (string Plain, string Escaped)[] signs = [("%", "%25"), ("#", "%23"), ("=", "%3D")];

    /// <summary>What the text is about.</summary>
    public RoomProperty First => change[0].Key;

    public bool Has(RoomProperty key) => Find(key) is not null;

    public string? Find(RoomProperty key) => Array.Find(change, each => each.Key == key).Value;

    public override string ToString() =>
        string.Join('#', change.Select(each =>
            $"{each.Key.Key}={signs.Aggregate(each.Value, (text, sign) => text.Replace(sign.Plain, sign.Escaped, StringComparison.Ordinal))}"));

    /// <returns>Nothing if one pair of it is unknown or outside its limits.</returns>
    public static RoomText? Read(string text)
    {
        var pairs = text.Split('#');
        var change = new RoomChange[pairs.Length];
        for (var i = 0; i < pairs.Length; i++)
        {
            var cut = pairs[i].IndexOf('=', StringComparison.Ordinal);
            if (cut < 0 || RoomProperty.Of(pairs[i][..cut]) is not { } key)
            {
                return null;
            }
            var value = signs.Reverse().Aggregate(pairs[i][(cut + 1)..], (text, sign) => text.Replace(sign.Escaped, sign.Plain, StringComparison.Ordinal));
            if (!key.Allows(value))
            {
                return null;
            }
            change[i] = new(key, value);
        }
        return new(change);
    }
}
