namespace Game;

/// <summary>What a player's card tells: each line by its heading, in order. A line without a value is left out.</summary>
public static class PlayerFigures
{
    /// <summary>Role texts by their code, and whether such a player bowls.</summary>
    private static readonly Dictionary<string, (string Text, bool Bowls)> roles = new()
    {
        ["BOW"] = ("BOWLER", true),
        ["BAT"] = ("BATTER", false),
        ["A-R"] = ("ALLROUNDER", true),
        ["WK"] = ("WICKETKEEPER", false),
        ["WKB"] = ("WICKETKEEPER BATTER", false),
    };

    /// <summary>The code may go on after a "$".</summary>
    public static string GetPlayerRoll(BioData bio) => Role(bio).Text;

    public static bool IsDebut(BioData bio) => bio is { BatInnings: 0, BowlInnings: 0 };

    /// <summary>In a line, what he is chosen for: how he bowls, or how he has batted.</summary>
    public static string Brief(BioData? bio) =>
        bio is null || IsDebut(bio) ? "Yet to debut"
        : Role(bio).Bowls && bio.PStyleBowl.Length > 0 ? bio.PStyleBowl
        : $"Average {PlainNumber.Write((int)MathF.Round(bio.Ave))}, best {bio.Highscore}";

    public static IEnumerable<(string Heading, string Value)> Career(BioData bio) => Told(
        ("Batted/bowled", IsDebut(bio) ? "" : $"{PlainNumber.Write(bio.BatInnings)}/{PlainNumber.Write(bio.BowlInnings)}"),
        ("Runs", bio.Runs == 0 ? " -" : PlainNumber.Write(bio.Runs)),
        ("Best", bio.Highscore == "0" ? "" : bio.Highscore),
        ("Wickets", OfBowler(bio, bio.Wickets)),
        ("Five wickets", OfBowler(bio, bio.FiveWI)));

    public static IEnumerable<(string Heading, string Value)> Person(BioData bio) => Told(
        ("Born", bio.DOB),
        ("Bowls", bio.PStyleBowl),
        ("Bats", bio.PStyleBat == "R" ? "RIGHT HAND" : "LEFT HAND"),
        ("Local club", bio.LocalClub),
        ("From", bio.Country));

    private static (string Text, bool Bowls) Role(BioData bio) => roles.GetValueOrDefault(bio.PRoll.Split('$')[0], ("", false));

    private static string OfBowler(BioData bio, int count) => count > 0 || Role(bio).Bowls ? PlainNumber.Write(count) : "";

    private static IEnumerable<(string Heading, string Value)> Told(params (string Heading, string Value)[] lines) =>
        lines.Where(line => line.Value.Length > 0);
}
