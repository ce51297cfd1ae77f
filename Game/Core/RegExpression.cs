/*
 * Tests whether a text has the shape of an email address, its host a domain name or four numbers.
 */
using System.Text.RegularExpressions;

namespace Game;

/// <summary>Checks what players type into forms.</summary>
public static partial class RegExpression
{
    /// <summary>
    /// 0 to 255; leading zeros pass.
    /// </summary>
    private const string Byte = "([0-1]?[0-9]{1,2}|25[0-5]|2[0-4][0-9])";

    public static bool isValidEmail(string? text) => text is not null && Email().IsMatch(text);

    [GeneratedRegex(@"^(([\w-]+\.)+[\w-]+|[a-zA-Z]|[\w-]{2,})@(" + Byte + @"(\." + Byte + @"){3}|([a-zA-Z]+[\w-]+\.)+[a-zA-Z]{2,4})$")]
    private static partial Regex Email();
}
