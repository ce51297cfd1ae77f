using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>What the compiler allows, though a match would suffer from it: the code itself is read.</summary>
public sealed partial class TopicTests
{
    private static readonly string game = Path.Combine(Here(), "../../Game");

    /// <summary>Who was given another class calls it by its name in small letters.</summary>
    [Theory]
    [InlineData(typeof(GroundPlay), "Ground", "fielding")]
    [InlineData(typeof(MatchPlay), "Match", "scorer")]
    public void Who_was_given_a_class_of_ground_or_match_changes_nothing_in_it(Type maker, string folder, string known)
    {
        var given = maker.GetProperties().Where(static part => part.Name == part.PropertyType.Name)
            .Select(static part => char.ToLowerInvariant(part.Name[0]) + part.Name[1..]).ToArray();
        Assert.Contains(known, given);

        var changed = new Regex($@"\b(?:{string.Join('|', given)})\.\w+(?: [-+*/|&?]*= |\+\+|--|[^()]*\) = )");
        Assert.DoesNotContain(Lines(folder), line => changed.IsMatch(line.Text));
    }

    /// <summary>
    /// Between two machines a step may be decided by the other one, so whoever needs it asks <c>play</c>. A class that asked itself
    /// would play another ball than the friend sees.
    /// </summary>
    [Fact]
    public void What_another_ground_may_decide_is_asked_of_the_ground()
    {
        var choices = Choice().Matches(File.ReadAllText(Path.Combine(game, "Ground/GroundPlay.Choices.cs"))).Select(static match => match.Groups[1].Value).ToArray();
        Assert.Contains("ChooseContact", choices);

        var asked = new Regex($@"(?<!play\.)\b(?:{string.Join('|', choices)})\b");
        Assert.DoesNotContain(Lines("Ground").Where(IsOfTopic), line => !line.Text.StartsWith("public ", StringComparison.Ordinal) && asked.IsMatch(line.Text));
    }

    /// <summary>Others tell it what has happened.</summary>
    [Fact]
    public void What_a_class_remembers_is_changed_by_itself_alone()
    {
        var parts = typeof(GroundPlay).GetProperties().Concat(typeof(MatchPlay).GetProperties())
            .Where(static part => part.Name == part.PropertyType.Name).Select(static part => part.Name).ToArray();
        Assert.Contains("Batting", parts);

        var changed = Change($@"(?<!Sides\.)\b(?:{string.Join('|', parts)})\.\w+");
        Assert.DoesNotContain(Lines("").Where(IsOfTopic), line => changed.IsMatch(line.Text));
    }

    /// <summary>
    /// Whoever reads a shared field sees by its file who changes it. What several areas change stands in <c>Core</c>, and a saved match may
    /// bring back all that it has kept.
    /// </summary>
    [Fact]
    public void A_shared_field_is_changed_only_in_the_folder_that_declares_it()
    {
        var fields = typeof(CONTROLLER).GetFields().Select(static field => field.Name).ToHashSet();
        var lines = Lines("").Where(static line => !IsIn("Saves", line)).ToArray();
        var declared = lines.Where(static line => Path.GetFileName(line.File).StartsWith("CONTROLLER.", StringComparison.Ordinal))
            .ToLookup(static line => Path.GetDirectoryName(line.File)!, static line => Regex.Split(line.Text, @"\W+"));
        Assert.Contains("Match", declared.Select(static folder => folder.Key));

        foreach (var folder in declared.Where(static folder => folder.Key != "Core"))
        {
            var changed = Change($@"\bCONTROLLER\.(?:{string.Join('|', folder.SelectMany(static words => words).Where(fields.Contains))})\b");
            Assert.DoesNotContain(lines, line => !IsIn(folder.Key, line) && changed.IsMatch(line.Text));
        }
    }

    /// <summary>Alone, among others, or through a reference.</summary>
    private static Regex Change(string name) =>
        new($@"{name}(?:\[[^]]*\])?(?: [-+*/|&?]*=(?![=>])|\+\+|--)|(?:\+\+|--|\bref ){name}|\((?:[^()]*\W)?{name}[^()]*\) =(?![=>])");

    /// <summary>The ground knows them all, and the match joins their events where it makes them.</summary>
    private static bool IsOfTopic((string File, string Text) line) =>
        Path.GetFileName(line.File) is { } name && name != "MatchPlay.cs" && !name.StartsWith("GroundPlay.", StringComparison.Ordinal);

    private static bool IsIn(string folder, (string File, string Text) line) => line.File.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    /// <summary>Without comments.</summary>
    private static IEnumerable<(string File, string Text)> Lines(string folder) =>
        from file in Directory.EnumerateFiles(Path.Combine(game, folder), "*.cs", SearchOption.AllDirectories)
        from line in File.ReadLines(file)
        let text = line.Trim()
        where !text.StartsWith("//", StringComparison.Ordinal)
        select (Path.GetRelativePath(game, file), text);

    [GeneratedRegex(@"=> \w+\.(\w+)(?:\(.*\))?;")]
    private static partial Regex Choice();

    private static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
