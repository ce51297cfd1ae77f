namespace Game;

/// <summary>
/// What came and went, as the service is told of it. Until it has answered, the same report is sent again and nothing is
/// added to it: by its number the service knows what it has counted already.
/// </summary>
/// <param name="Club">League and number of the club for which its points were made; empty where it has none.</param>
public sealed record WalletReport(string Number, IReadOnlyList<(int Earned, int Spent)> Counts, string Club)
{
    private const string Key = "ENCXsent";

    /// <summary>The one that waits for an answer.</summary>
    public static WalletReport? Waiting => Read(EncryptedPrefs.GetString(Key));

    /// <summary>
    /// The one that waits for an answer, or a new one, which is on the disk before anybody sends it. It brings points for one
    /// club; those for the others come with the next ones.
    /// </summary>
    /// <param name="earned">Tells what came of this alone; null tells of all.</param>
    public static WalletReport Next(WalletItem? earned = null)
    {
        if (Waiting is { } waiting)
        {
            return waiting;
        }
        var clubs = ClubPoints.Waiting;
        var later = clubs.Skip(1).Sum(each => each.Points);
        var report = new WalletReport(Guid.NewGuid().ToString("N"), [.. WalletItem.All.Select(Count)], clubs.Count > 0 ? clubs[0].Club : "");
        Preferences.Together(() =>
        {
            EncryptedPrefs.SetString(Key, report.Write());
            ClubPoints.Waiting = [.. clubs.Skip(1)];
        });
        return report;

        (int, int) Count(WalletItem item) =>
            earned is not null && earned != item ? (0, 0)
            : item == WalletItem.Points && later > 0 ? (Math.Max(0, item.Earned() - later), 0)
            : (item.Earned(), earned is null ? item.Spent() : 0);
    }

    /// <summary>The service has counted it and names the balances, in the order of the items; null for one that it was not told of.</summary>
    public void Settle(IReadOnlyList<int?> balances)
    {
        for (var place = 0; place < WalletItem.All.Count; place++)
        {
            if (balances[place] is { } balance)
            {
                WalletItem.All[place].Settle(balance, Counts[place]);
            }
        }
        EncryptedPrefs.DeleteKey(Key);
    }

    private static WalletReport? Read(string text)
    {
        var parts = text.Split('|');
        var counts = 2 * WalletItem.All.Count;
        var numbers = parts.Skip(1).Take(counts).Select(PlainNumber.ReadInt).OfType<int>().ToArray();
        return numbers.Length == counts
            ? new(parts[0], [.. numbers.Chunk(2).Select(pair => (pair[0], pair[1]))], string.Join('|', parts.Skip(1 + counts))) : null;
    }

    private string Write() => string.Join('|', [Number, .. Counts.SelectMany(each => new[] { each.Earned, each.Spent }).Select(PlainNumber.Write), Club]);
}
