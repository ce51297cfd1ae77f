using System.Text.Json;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Documents that strangers have written.</summary>
public static partial class JsonText
{
    /// <summary>Half of what writes one sign, as where a name was cut within an emoji. A text that holds it cannot be read.</summary>
    [GeneratedRegex(@"\\u[dD][89abAB]..(?!\\u[dD][c-fC-F])|(?<!\\u[dD][89abAB]..)\\u[dD][c-fC-F]..")]
    private static partial Regex HalfSign { get; }

    /// <exception cref="JsonException">It makes no sense.</exception>
    public static JsonElement Parse(string text)
    {
        using var document = JsonDocument.Parse(HalfSign.Replace(text, @"\uFFFD"));
        return document.RootElement.Clone();
    }
}
