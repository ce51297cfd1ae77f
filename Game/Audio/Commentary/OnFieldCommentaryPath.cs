using System.Globalization;

namespace Game;

/// <summary>
/// The lines of each situation, by the names of their clips. What they say stands in Tools/Sound/Lines. Situations that
/// no match of today brings about have names but no recordings: nothing is said of them.
/// </summary>
public sealed partial class OnFieldCommentaryPath
{
    /// <param name="format">Of the name, with its number.</param>
    private static string[] Clips(string format, int count, int from = 1) =>
        [.. Enumerable.Range(from, count).Select(number => string.Format(CultureInfo.InvariantCulture, format, number))];

    private static string[] Each(string start, params string[] ends) => [.. ends.Select(end => start + end)];
}
