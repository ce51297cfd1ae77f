/*
 * Builds a biography from up to three topic phrases and one habit, then fills in the words in
 * braces. The phrases come from Phrases.txt by the player's origin, role and past, and the decks
 * are shared by all calls, so a text returns after the rest of its deck was dealt. Write needs the
 * figures of Career.Fill and the seasons it returned.
 */
using Engine;

namespace Tools.Squads;

/// <summary>Writes a few sentences about each player.</summary>
internal sealed class Biographer(string folder)
{
    /// <summary>
    /// Indexed by seasons, so it must reach 14, the most that Career.Fill returns.
    /// </summary>
    private static readonly (string Count, string Place)[] numbers =
    [
        ("no", "no"), ("one", "first"), ("two", "second"), ("three", "third"), ("four", "fourth"), ("five", "fifth"), ("six", "sixth"), ("seven", "seventh"),
        ("eight", "eighth"), ("nine", "ninth"), ("ten", "tenth"), ("eleven", "eleventh"),
        ("twelve", "twelfth"), ("thirteen", "thirteenth"), ("fourteen", "fourteenth"),
    ];

    private readonly Deck<string> habits = new(File.ReadLines(Path.Combine(folder, "Habits.txt")));
    private readonly Dictionary<string, Deck<string>> phrases = Read(Path.Combine(folder, "Phrases.txt"));

    public string Write(Rookie player, Club club, int seasons)
    {
        var bio = player.Bio;
        // Bowlers have a topic for each kind, such as BOW2; WKB shares the topic WK.
        var style = player.Role switch { "BOW" => $"BOW{player.Kind}", "WKB" => "WK", var role => role };
        // Five-wicket hauls go first; a fifty or hundred is told in two of three cases. A single
        // season without either gives an empty topic.
        var past =
            seasons == 0 ? "debut" : bio.FiveWI > 0 ? "five" : bio.Fifties + bio.Hundreds > 0 && Dice.Below(0, 3) > 0 ? "best" : seasons > 1 ? "steady" : "";
        // Topics missing from the file are left out. The habit is dealt here, but the phrases are
        // dealt in the Join below, after the rival is drawn; changing that order changes what a
        // seed yields.
        var sentences = new[] { "origin", style, past }.Where(phrases.ContainsKey).Select(topic => phrases[topic].Deal()).Append(habits.Deal());
        var others = Club.All.Where(each => each != club).ToArray();
        var rival = others[Dice.Below(0, others.Length)];
        var words = new Dictionary<string, string>
        {
            ["he"] = player.IsMan ? "he" : "she",
            ["his"] = player.IsMan ? "his" : "her",
            ["him"] = player.IsMan ? "him" : "her",
            ["himself"] = player.IsMan ? "himself" : "herself",
            ["town"] = bio.LocalClub,
            ["country"] = bio.Country,
            ["club"] = club.Name,
            ["rival"] = rival.Name,
            ["ground"] = rival.Ground,
            ["best"] = bio.Highscore,
            ["years"] = numbers[seasons].Count,
            ["nth"] = numbers[seasons].Place,
        };
        // Both {he} and {He} are replaced, the second with a capital for the start of a sentence.
        return string.Join(' ', sentences.Select(sentence => words.Aggregate(
            sentence, (text, word) => text.Replace($"{{{word.Key}}}", word.Value).Replace($"{{{Capital(word.Key)}}}", Capital(word.Value)))));
    }

    private static string Capital(string word) => char.ToUpperInvariant(word[0]) + word[1..];

    /// <summary>
    /// A line starting with "# " opens a topic and the lines below it are its phrases, blank ones
    /// included, so the file must begin with a heading.
    /// </summary>
    private static Dictionary<string, Deck<string>> Read(string file)
    {
        var topics = new List<(string Name, List<string> Lines)>();
        foreach (var line in File.ReadLines(file))
        {
            if (line.StartsWith("# ", StringComparison.Ordinal))
            {
                topics.Add((line[2..], []));
            }
            else
            {
                topics[^1].Lines.Add(line);
            }
        }
        return topics.ToDictionary(topic => topic.Name, topic => new Deck<string>(topic.Lines));
    }
}
