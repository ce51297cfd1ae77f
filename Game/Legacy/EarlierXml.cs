using System.Xml;
using System.Xml.Linq;

namespace Game;

/// <summary>Documents in which earlier versions kept clubs and players. One that is damaged anywhere is not read at all.</summary>
internal static class EarlierXml
{
    /// <summary>Makes something of a document's root; null where the text or a part of it makes no sense.</summary>
    public static T? Read<T>(string text, Func<XElement, T?> read)
        where T : class
    {
        try
        {
            return XDocument.Parse(text).Root is { Name.LocalName: "cricket" } root ? read(root) : null;
        }
        catch (XmlException problem)
        {
            Log.Write($"An earlier document makes no sense: {problem.Message}");
            return null;
        }
    }

    public static string? Text(this XElement element, string attribute) => element.Attribute(attribute)?.Value;

    /// <summary>All of them, or null where one of them is missing or there is none.</summary>
    public static T[]? Whole<T>(this IEnumerable<T?> parts)
        where T : class
    {
        var all = parts.ToArray();
        var whole = all.OfType<T>().ToArray();
        return whole.Length > 0 && whole.Length == all.Length ? whole : null;
    }
}
