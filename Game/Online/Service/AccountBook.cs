using System.Text.Json;

namespace Game;

/// <summary>Everybody who plays on this machine, a file for each.</summary>
internal sealed class AccountBook
{
    private const string Folder = "service";

    private readonly Dictionary<string, Account> accounts = Files.In(Folder)
        .Where(name => name.EndsWith(".json", StringComparison.Ordinal))
        .Select(name => JSONReader.Read<Account>(Files.Read($"{Folder}/{name}"), name)).OfType<Account>().ToDictionary(account => account.Id);

    private readonly Dictionary<string, string> stored = [];

    public IReadOnlyCollection<Account> All => accounts.Values;

    /// <summary>The day by which boards and deals change.</summary>
    public static DateTime Today => TrustedClock.Device().Date;

    public Account? Find(string id) => accounts.GetValueOrDefault(id);

    public Account? FindByMail(string mail) => mail.Length == 0 ? null : accounts.Values.FirstOrDefault(account => string.Equals(account.Email, mail, StringComparison.OrdinalIgnoreCase));

    /// <summary>A machine has one guest.</summary>
    public Account? FindGuest(string device) => accounts.Values.FirstOrDefault(account => account.IsGuest && account.Device == device);

    /// <returns>False where the disk does not take it: then it is as if nobody had asked.</returns>
    public bool Save(Account account)
    {
        var (file, text) = ($"{Folder}/{account.Id}.json", JsonSerializer.Serialize(account, JSONReader.jsonSerializerSettings));
        if (stored.GetValueOrDefault(account.Id) == text || Files.Write(file, text))
        {
            (accounts[account.Id], stored[account.Id]) = (account, text);
            return true;
        }
        if (JSONReader.Read<Account>(Files.Read(file), file) is { } before)
        {
            accounts[account.Id] = before;
        }
        return false;
    }
}
