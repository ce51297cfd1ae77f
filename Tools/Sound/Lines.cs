/*
 * Loads the tab-separated tables embedded under Lines/ into one dictionary at first use, and looks
 * up a clip's text there, giving "?" for an unknown clip.
 */
namespace Tools.Sound;

/// <summary>What each of the commentators' clips says.</summary>
internal static class Lines
{
    private static readonly Dictionary<string, string> texts = typeof(Lines).Assembly.GetManifestResourceNames()
        .Where(name => name.StartsWith("Lines/", StringComparison.Ordinal)).SelectMany(Read).ToDictionary();

    public static string Of(string clip) => texts.GetValueOrDefault(clip, "?");

    private static IEnumerable<(string Clip, string Text)> Read(string table)
    {
        using var reader = new StreamReader(typeof(Lines).Assembly.GetManifestResourceStream(table)!);
        while (reader.ReadLine() is { } line)
        {
            // Rows without exactly three fields are skipped; a clip listed twice makes
            // ToDictionary throw.
            if (line.Split('\t') is [_, var clip, var text])
            {
                yield return (clip, text);
            }
        }
    }
}
