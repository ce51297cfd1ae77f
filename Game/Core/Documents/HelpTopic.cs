/*
 * Turns the help document, XML with one element per topic, into a list of records, which is empty
 * when the text does not parse.
 */
using System.Xml;
using System.Xml.Linq;

namespace Game;

/// <summary>A topic of the help pages.</summary>
public sealed record HelpTopic(string Name, string Text)
{
    public static IReadOnlyList<HelpTopic> ReadAll()
    {
        try
        {
            // A missing document becomes an empty root and so gives no topics; a topic's
            // statements are joined with nothing between them.
            return
            [
                .. XDocument.Parse(Assets.Read<string>("Texts/Help") ?? "<helpcontent/>").Root!.Elements("helptopic").Select(
                    topic => new HelpTopic(topic.Attribute("name")?.Value ?? "", string.Concat(topic.Elements("statement").Select(each => each.Value)))),
            ];
        }
        catch (XmlException problem)
        {
            Log.Write($"The help pages make no sense: {problem.Message}");
            return [];
        }
    }
}
