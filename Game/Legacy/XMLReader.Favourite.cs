using System.Security;
using System.Xml.Linq;

namespace Game;

/// <summary>A player's favourite country: one club with its players, written anew as a document of its own.</summary>
public static partial class XMLReader
{
    private static readonly string[]
        clubs = ["name", "abbr", "ranking", "ucol", "pcol", "scol", "hcol", "ncol", "ptype "],
        needed = ["name", "batHand", "batAvg"],
        players =
        [
            "name", "pid", "batHand", "batAvg", "isBowler", "bowlAvg", "bowlHand", "bowlStyle", "bowlType", "bowlOrder", "id", "pe", "isKeeper", "isCaptain",
            "hd", "hr", "hrc", "bm", "bmc", "ibro", "ibroc", "ib", "sk", "cap", "sg", "tt", "jno", "ht",
        ];

    /// <summary>With the eleven alone.</summary>
    public static string? ParseMyFavCountryPXI(string text) => WriteFavourite(text, static players =>
        Array.TrueForAll(players, static player => player.Text("pe") is not null) ? Array.FindAll(players, static player => player.Text("pe") == "1") : null);

    /// <summary>With the whole squad.</summary>
    public static string? ParseMyFavCountryTotalSquad(string text) => WriteFavourite(text, static players => players);

    private static string? WriteFavourite(string text, Func<XElement[], XElement[]?> choose) => EarlierXml.Read(text, root =>
        root.Element("team") is { } team && team.Element("PlayerDetails")?.Elements("player").Whole() is { } squad && choose(squad) is { } chosen
            && Array.TrueForAll(clubs, name => team.Text(name.Trim()) is not null)
            && Array.TrueForAll(squad, static player => Array.TrueForAll(needed, name => player.Text(name) is not null))
            ? $"<cricket><team{Write(team, clubs)}><PlayerDetails>{string.Concat(chosen.Select(static player => $"<player{Write(player, players)}/>"))}</PlayerDetails></team></cricket>"
            : null);

    /// <summary>What is there, in the order of the names. Whoever is marked at all keeps wicket or leads.</summary>
    private static string Write(XElement element, string[] names) => string.Concat(names.Select(name => (name, element.Text(name.Trim())) switch
    {
        (_, null) or ("bowlOrder", "") => "",
        ("isKeeper" or "isCaptain", _) => $" {name}=\"1\"",
        var (_, value) => $" {name}=\"{SecurityElement.Escape(value)}\"",
    }));
}
