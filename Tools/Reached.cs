using System.Collections.Concurrent;
using System.Globalization;

namespace Tools;

/// <summary>
/// Counts how often a trial comes where it claims to go. The program prints it at its end, the rarest first: what stands
/// at 0 is seen by nobody, and there the next fault hides.
/// </summary>
public static class Reached
{
    private const string Word = "reached";

    private static readonly ConcurrentDictionary<string, int> times = [];

    /// <summary>Names what a trial should reach, so that it stands there even if it never happens.</summary>
    public static void Claim(params IEnumerable<string> places)
    {
        foreach (var place in places)
        {
            Count(place, 0);
        }
    }

    /// <summary>To be called where something has succeeded, not where it was tried.</summary>
    public static void Count(string place, int more = 1) => times.AddOrUpdate(place, more, (_, before) => before + more);

    public static void Print()
    {
        foreach (var (place, count) in times.OrderBy(static each => each.Value).ThenBy(static each => each.Key, StringComparer.Ordinal))
        {
            Console.WriteLine($"{Word} {count,6}  {place}");
        }
    }

    /// <summary>Adds what another process of a trial has printed.</summary>
    /// <returns>False for any other line.</returns>
    public static bool Take(string line)
    {
        if (line.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries) is not [Word, var count, var place])
        {
            return false;
        }
        Count(place, int.Parse(count, CultureInfo.InvariantCulture));
        return true;
    }
}
