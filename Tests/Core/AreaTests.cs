using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Tests;

/// <summary>Keeps the order of the game's areas: whoever changes one need not think of those above it.</summary>
public sealed class AreaTests
{
    /// <summary>
    /// An area may name those of its own row and of the rows above. Those of the long row still know each other; whatever
    /// gets out of it has a row of its own. What an area tells in <c>CONTROLLER</c> is for all.
    /// </summary>
    private static readonly string[][] rows =
    [
        ["Core"],
        ["Legacy"],
        ["Saves"],
        ["Audio"],
        ["Characters"],
        ["Look"],
        ["Economy", "Ground", "Match", "Modes", "Online", "Screens", "Shell"],
        ["CutScenes"],
        ["Multiplayer"],
        ["Scenes"],
    ];

    /// <summary>Classes whose names are also those of members elsewhere.</summary>
    private static readonly string[] ambiguous = ["Batting", "Bowling", "Marks", "PlayerList", "Stage"];

    private static readonly Regex
        words = new("""//.*|"(?:[^"\\\n]|\\.)*["]"""),
        declared = new(@"^(?:public|internal) [\w ]*\b(?:class|struct|record|interface|enum) (\w+)", RegexOptions.Multiline),
        named = new(@"(?:new |<|is |as |typeof\()([A-Z]\w*)|(?:^public .* : )([A-Z]\w*)|(?<![\w.])([A-Z]\w*)(?:\.\w|[?\[\]]* \w+ ?[;=,){])",
            RegexOptions.Multiline);

    [Fact]
    public void An_area_names_none_of_a_lower_row()
    {
        var game = Path.Combine(Here(), "../../Game");
        Assert.Equal(rows.SelectMany(static row => row).Order(), Directory.GetDirectories(game).Select(Path.GetFileName).Except(["bin", "obj"]).Order());

        var files = rows.SelectMany((areas, row) => areas
            .SelectMany(area => Directory.GetFiles(Path.Combine(game, area), "*.cs", SearchOption.AllDirectories))
            .Select(file => (Row: row, Name: Path.GetFileName(file), Text: words.Replace(File.ReadAllText(file), "")))).ToArray();
        var homes = files.SelectMany(file => declared.Matches(file.Text).Select(match => (Name: match.Groups[1].Value, file.Row)))
            .ToLookup(static type => type.Name, static type => type.Row);

        Assert.Empty(files.SelectMany(file => named.Matches(file.Text)
            .Select(static match => match.Groups.Values.Last(static group => group.Success).Value)
            .Distinct().Except(ambiguous)
            .Where(name => homes[name].DefaultIfEmpty().Min() > file.Row)
            .Select(name => $"{file.Name} names {name}")));
    }

    private static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
