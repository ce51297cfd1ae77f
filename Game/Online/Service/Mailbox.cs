using System.Collections.Concurrent;

namespace Game;

/// <summary>Letters to players. This service has no mail: each is shown on the screen once and never lies on the disk.</summary>
internal static class Mailbox
{
    private static readonly ConcurrentDictionary<string, string> letters = new(StringComparer.OrdinalIgnoreCase);

    public static void Put(string mail, string letter) => letters[mail] = letter;

    /// <summary>Null where another service has sent it by mail.</summary>
    public static string? Take(string mail) => letters.TryRemove(mail, out var letter) ? letter : null;
}
