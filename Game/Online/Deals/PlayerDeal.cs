using System.Text.Json;

namespace Game;

/// <summary>A player whose card is on sale.</summary>
public sealed record DealPlayer(bool IsMale, int Mid, int Pid)
{
    public bool IsOwned => (IsMale ? CONTROLLER.totalUserData.userData.Tarvo : CONTROLLER.totalUserData.userData.WTarvo).IsUnlocked(Mid);

    public BioData Bio => (IsMale ? CONTROLLER.allTeamBiosMen : CONTROLLER.allTeamBiosWomen).GetBioData(Mid) ?? new() { Mid = Mid };

    /// <summary>Null where the service's description makes no sense.</summary>
    public static DealPlayer? Read(JsonElement card) =>
        PlainNumber.ReadInt(Text(card, "mid")) is { } mid && PlainNumber.ReadInt(Text(card, "pid")) is { } pid
            ? new(string.Equals(Text(card, "ismale"), "true", StringComparison.OrdinalIgnoreCase), mid, pid) : null;

    internal static string Text(JsonElement card, string name) => Request.Find(card, name)?.ToString() ?? "";
}

/// <summary>One player, or a pack of them, for a price in gold. Films take something off it, a few times.</summary>
/// <param name="infoJson">How the service described the cards; it knows them again by that.</param>
/// <param name="isSold">The player has bought it before.</param>
public sealed class PlayerDeal(bool isPack, IReadOnlyList<DealPlayer> players, int originalCost, string infoJson, bool isSold)
{
    public bool IsPack => isPack;

    public IReadOnlyList<DealPlayer> Players => players;

    public int OriginalCost => originalCost;

    public string InfoJson => infoJson;

    /// <summary>Films that were watched for it.</summary>
    public int RV { get; set; }

    public bool IsPurchased => isSold || players.All(player => player.IsOwned);

    /// <summary>What a film takes off, in percent.</summary>
    public int Percent => isPack ? GameSettings.combodealRvPercent : GameSettings.DailydealRvPercent;

    public int Cost => Math.Max(0, originalCost - (int)MathF.Round(Percent / 100f * Math.Min(RV, MostFilms) * originalCost));

    public bool CanGetLucky => !IsPurchased && RV < MostFilms && Cost > 0;

    private int MostFilms => isPack ? GameSettings.combodealRvCount : GameSettings.DailydealRvCount;
}
