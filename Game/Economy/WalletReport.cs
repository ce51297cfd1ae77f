namespace Game;

/// <summary>
/// What came and went, as the service is told of it. Until it has answered, the same report is sent again and nothing is
/// added to it: by its number the service knows what it has counted already.
/// </summary>
public sealed record WalletReport(string Number, IReadOnlyList<(int Earned, int Spent)> Counts)
{
    private const string Key = "ENCXsent";

    /// <summary>The one that waits for an answer.</summary>
    public static WalletReport? Waiting => Read(EncryptedPrefs.GetString(Key));

    /// <summary>The one that waits for an answer, or a new one, which is on the disk before anybody sends it.</summary>
    /// <param name="earned">Tells what came of this alone; null tells of all.</param>
    public static WalletReport Next(WalletItem? earned = null)
    {
        if (Waiting is { } waiting)
        {
            return waiting;
        }
        var report = new WalletReport(
            Guid.NewGuid().ToString("N"),
            [.. WalletItem.All.Select(item => (earned is null || earned == item ? item.Earned() : 0, earned is null ? item.Spent() : 0))]);
        EncryptedPrefs.SetString(Key, report.Write());
        Preferences.Flush();
        return report;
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
        var numbers = parts.Skip(1).Select(PlainNumber.ReadInt).OfType<int>().ToArray();
        return numbers.Length == 2 * WalletItem.All.Count ? new(parts[0], [.. numbers.Chunk(2).Select(pair => (pair[0], pair[1]))]) : null;
    }

    private string Write() => string.Join('|', [Number, .. Counts.SelectMany(each => new[] { each.Earned, each.Spent }).Select(PlainNumber.Write)]);
}
