using System.Globalization;

namespace Game;

/// <summary>
/// The time for rewards. As long as the machine runs, setting its clock changes nothing: time is counted on from when it
/// was first asked for. A machine that does not tell since when it runs is taken at its word.
/// </summary>
public static class TrustedClock
{
    /// <summary>The bits of a stamp that count time, and from where on no wait can be added to it.</summary>
    private const long Ticks = (1L << 62) - 1, LastTicks = 3_150_000_000_000_000_000;

    private const string Key = "trustedtime";

    /// <summary>The clock that the player can set; a test has its own.</summary>
    public static Func<DateTime> Device { get; set; } = () => DateTime.UtcNow;

    /// <summary>A name for this run of the machine, empty where it has none, and the seconds since its start, sleep included.</summary>
    public static Func<(string Start, long Seconds)> Machine { get; set; } = Uptime.Ask;

    public static DateTime Now
    {
        get
        {
            var (start, seconds) = Machine();
            if (start.Length == 0)
            {
                return Device();
            }
            if (Preferences.Get(Key, "").Split('|') is [var known, var since, var then] && known == start
                && ReadLong(since) is { } ticks && IsMoment(ticks) && ReadLong(then) is >= 0 and var before && before <= seconds)
            {
                return new DateTime(ticks, DateTimeKind.Utc).AddSeconds(seconds - before);
            }
            var now = Device();
            Preferences.Set(Key, string.Create(CultureInfo.InvariantCulture, $"{start}|{now.Ticks}|{seconds}"));
            Preferences.Flush();
            return now;
        }
    }

    /// <summary>Notes the time before the player can think of setting it.</summary>
    internal static void Begin() => _ = Now;

    /// <summary>A moment as it is stored: local time in its binary form, so that another time zone reads the same one.</summary>
    internal static string Write(DateTime moment) => moment.ToLocalTime().ToBinary().ToString(CultureInfo.InvariantCulture);

    internal static DateTime? Read(string text) =>
        ReadLong(text) is { } stamp and not 0 && IsMoment(stamp & Ticks) ? DateTime.FromBinary(stamp).ToUniversalTime() : null;

    /// <summary>A damaged number may lie beyond all days.</summary>
    private static bool IsMoment(long ticks) => ticks is >= 0 and < LastTicks;

    private static long? ReadLong(string text) =>
        long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value : null;
}
