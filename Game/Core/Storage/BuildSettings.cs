using System.Text.Json;

namespace Game;

/// <summary>What a build is told beside its code: keys, and later addresses. Data written under other keys cannot be read.</summary>
public sealed record BuildSettings
{
    private static readonly Lazy<BuildSettings> current =
        new(() => JsonSerializer.Deserialize<BuildSettings>(Assets.Read<string>("Settings/build") ?? "{}") ?? new());

    public static BuildSettings Current => current.Value;

    /// <summary>Seals single values and files; its first 16 characters count.</summary>
    public string SavedTextKey { get; init; } = "";

    /// <summary>Together they make the key of the player's record, filled up to 16 characters.</summary>
    public string RecordProduct { get; init; } = "";
    public string RecordCompany { get; init; } = "";
    public char RecordFiller { get; init; } = '0';

    /// <summary>Ten alphabets for the digits and the minus sign of scrambled numbers, and what is scattered between them.</summary>
    public string[] WireDigits { get; init; } = [];
    public string[] WireFillers { get; init; } = ["", ""];

    /// <summary>Pages, mailboxes and servers by their names; a build without a service gives none.</summary>
    public Dictionary<string, string> Addresses { get; init; } = [];
}
