/*
 * Reads the clubs of a competition from XML into CONTROLLER.TeamList. The public readers differ
 * only in whether groups are read and where fixtures are found; ReadTeams does the work and calls
 * ReadTeam for each club. The draws in this class work on that list, so a reader must run before
 * them.
 */
using System.Xml.Linq;

namespace Game;

/// <summary>Clubs of earlier competitions. Each reader returns what it has read, and makes it the league's clubs.</summary>
public static partial class XMLReader
{
    private enum Fixtures
    {
        None,

        /// <summary>Each club names its own.</summary>
        OfClub,

        /// <summary>All clubs have the same.</summary>
        OfAll,
    }

    public static TeamInfo[]? ParseExhibitionTeams(string text) => ReadTeams(text, hasGroups: true, Fixtures.None);

    public static TeamInfo[]? ParseWorldCupTeams(string text) => ReadTeams(text, hasGroups: true, Fixtures.OfClub);

    public static TeamInfo[]? ParseBlitzTeams(string text) => ReadTeams(text, hasGroups: false, Fixtures.OfAll);

    public static TeamInfo[]? ParseTarvoTeams(string text) => ReadTeams(text, hasGroups: false, Fixtures.OfClub);

    public static TeamInfo[]? ParseWorldTourTeams(string text) => ReadTeams(text, hasGroups: false, Fixtures.None);

    private static TeamInfo[]? ReadTeams(string text, bool hasGroups, Fixtures fixtures)
    {
        var teams = EarlierXml.Read(text, root => root.Elements("team").Select(team => ReadTeam(team, hasGroups, fixtures switch
        {
            Fixtures.OfClub => team,
            Fixtures.OfAll => root,
            _ => null,
        })).Whole());
        // A refused document gives null to the caller but leaves the former clubs in place.
        CONTROLLER.TeamList = teams ?? CONTROLLER.TeamList;
        return teams;
    }

    /// <param name="fixtures">What holds the club's fixtures; null where it has none.</param>
    private static TeamInfo? ReadTeam(XElement team, bool hasGroups, XElement? fixtures)
    {
        // A missing id counts as 0, while one that is present but unreadable refuses the whole
        // document.
        var id = PlainNumber.ReadInt(team.Text("id") ?? "0");
        // No fixtures wanted gives an empty list; wanted but absent or unreadable gives null,
        // which refuses the club below.
        var matches =
            fixtures is null ? [] : fixtures.Elements("match")
                .Select(static match => PlainNumber.ReadInt(match.Value) is { } other ? new MatchInfo { teamID = other } : null).Whole();
        return team.Text("name") is not { } name || id is null || matches is null ? null : new()
        {
            teamName = CONTROLLER.FirstLetterCaps(name),
            teamGroup = hasGroups ? team.Text("group") ?? "" : "",
            abbrevation = team.Text("abbr") ?? "",
            rank = team.Text("ranking") ?? "",
            teamId = id.Value,
            MatchList = matches,
        };
    }
}
