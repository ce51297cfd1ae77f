using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>What the compiler allows, though a match would suffer from it: the code itself is read.</summary>
public sealed partial class TopicTests
{
    private static readonly string game = Path.Combine(Here(), "../../Game");

    /// <summary>Who was given another class of the ground calls it by its name in small letters.</summary>
    [Fact]
    public void Who_was_given_a_class_of_the_ground_changes_nothing_in_it()
    {
        var given = typeof(GroundPlay).GetProperties().Where(static part => part.Name == part.PropertyType.Name)
            .Select(static part => char.ToLowerInvariant(part.Name[0]) + part.Name[1..]).ToArray();
        Assert.Contains("fielding", given);

        var changed = new Regex($@"\b(?:{string.Join('|', given)})\.\w+(?: [-+*/|&?]*= |\+\+|--|[^()]*\) = )");
        Assert.DoesNotContain(Lines("Ground"), line => changed.IsMatch(line.Text));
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
        Assert.DoesNotContain(Lines("Ground"), line => !line.Text.StartsWith("public ", StringComparison.Ordinal) && asked.IsMatch(line.Text));
    }

    /// <summary>Others tell it what has happened.</summary>
    [Fact]
    public void What_a_class_remembers_is_changed_by_itself_alone()
    {
        var parts = typeof(GroundPlay).GetProperties().Concat(typeof(MatchPlay).GetProperties())
            .Where(static part => part.Name == part.PropertyType.Name).Select(static part => part.Name).ToArray();
        Assert.Contains("Batting", parts);

        var remembered = $@"(?<!Sides\.)\b(?:{string.Join('|', parts)})\.\w+";
        var changed = new Regex($@"{remembered}(?: [-+*/|&?]*= |\+\+|--)|^\((?:[^()]*\W)?{remembered}[^()]*\) = ");
        Assert.DoesNotContain(Lines(""), line => changed.IsMatch(line.Text));
    }

    /// <summary>Without comments, and without the ground that knows them all.</summary>
    private static IEnumerable<(string File, string Text)> Lines(string folder) =>
        from file in Directory.EnumerateFiles(Path.Combine(game, folder), "*.cs", SearchOption.AllDirectories)
        let name = Path.GetFileName(file)
        where !name.StartsWith("GroundPlay.", StringComparison.Ordinal)
        from line in File.ReadLines(file)
        let text = line.Trim()
        where !text.StartsWith("//", StringComparison.Ordinal)
        select (name, text);

    [GeneratedRegex(@"=> \w+\.(\w+)(?:\(.*\))?;")]
    private static partial Regex Choice();

    private static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
