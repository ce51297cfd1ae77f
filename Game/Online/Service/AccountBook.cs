using System.Text;
using System.Text.Json;

namespace Game;

/// <summary>Everybody who plays on this machine, a file for each, and beside it the one before.</summary>
internal sealed class AccountBook
{
    private const string Folder = "service", Newest = ".json", Older = ".before";

    private readonly Dictionary<string, Account> accounts = Files.In(Folder)
        .Select(name => Path.GetFileNameWithoutExtension(name)).Distinct().Select(Read).OfType<Account>().ToDictionary(account => account.Id);

    private readonly Dictionary<string, string> stored = [];

    public IReadOnlyCollection<Account> All => accounts.Values;

    /// <summary>The day by which boards, votes and deals change: it ends at the player's midnight. Stored days are marked as this one is.</summary>
    public static DateTime Today => DateTime.SpecifyKind(TrustedClock.Device().ToLocalTime().Date, DateTimeKind.Utc);

    /// <summary>Two days of the year have another length. Midnight itself may come twice then, or not at all: a second before it all is clear.</summary>
    public static TimeSpan UntilMidnight =>
        DateTime.SpecifyKind(Today.AddDays(1).AddSeconds(-1), DateTimeKind.Local).ToUniversalTime().AddSeconds(1) - TrustedClock.Device();

    public Account? Find(string id) => accounts.GetValueOrDefault(id);

    public Account? FindByMail(string mail) =>
        mail.Length == 0 ? null : accounts.Values.FirstOrDefault(account => string.Equals(account.Email, mail, StringComparison.OrdinalIgnoreCase));

    /// <summary>A machine has one guest.</summary>
    public Account? FindGuest(string device) => accounts.Values.FirstOrDefault(account => account.IsGuest && account.Device == device);

    /// <returns>False where the disk does not take it: then it is as if nobody had asked.</returns>
    public bool Save(Account account)
    {
        var text = JsonSerializer.Serialize(account, JSONReader.jsonSerializerSettings);
        if (stored.GetValueOrDefault(account.Id) == text || Files.Write(FileOf(account.Id, Newest), Encoding.UTF8.GetBytes(text), FileOf(account.Id, Older)))
        {
            (accounts[account.Id], stored[account.Id]) = (account, text);
            return true;
        }
        if (Read(account.Id) is { } before)
        {
            accounts[account.Id] = before;
        }
        return false;
    }

    private static string FileOf(string id, string ending) => $"{Folder}/{id}{ending}";

    /// <summary>What is damaged comes from the older file. A copy under another name is nobody's.</summary>
    private static Account? Read(string id)
    {
        var (newest, older) = (FileOf(id, Newest), FileOf(id, Older));
        if (Open(newest) is { } account)
        {
            return account;
        }
        if (Open(older) is not { } before)
        {
            return null;
        }
        if (Files.Has(newest))
        {
            Files.SetAside(newest, "it holds no account");
        }
        Files.Write(newest, Files.Read(older)!);
        return before;

        Account? Open(string file) => JSONReader.Read<Account>(Files.Read(file), file) is { } found && found.Id == id ? found : null;
    }
}
