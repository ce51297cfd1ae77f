using System.Text.Encodings.Web;
using System.Text.Json;
using SkiaSharp;

namespace Game;

/// <summary>Makes clubs, sides and biographies of their documents. A saved one that is damaged gives way to the shipped one.</summary>
public static partial class JSONReader
{
    private const int Eleven = 11;

    /// <summary>Documents hold fields; what one gives replaces what a constructor made.</summary>
    public static readonly JsonSerializerOptions jsonSerializerSettings = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <summary>Of the league that is played.</summary>
    public static Bios Biographies => Sides.AreMen ? CONTROLLER.allTeamBiosMen : CONTROLLER.allTeamBiosWomen;

    /// <summary>Reads the clubs of the present mode's league.</summary>
    public static void GetTarvoTeams()
    {
        var ranks = LeagueFiles.Ranks;
        if ((ranks.Length > 0 ? Read<Tournament>(SealedText.Read(ranks), ranks) : null) is { } saved && IsWhole(saved))
        {
            TakeTeams(saved);
        }
        else if (Assets.Read<string>(LeagueFiles.Catalogue) is { } text)
        {
            ParseTeams(text);
        }
    }

    public static void ParseTeams(string text)
    {
        if (Read<Tournament>(text, "the list of clubs") is { } league)
        {
            TakeTeams(league);
        }
    }

    /// <summary>Reads the player's side: his own eleven, or his club as he has changed it.</summary>
    public static void GetMyTeamList()
    {
        if (MatchMode.Now.HasOwnEleven)
        {
            ParseU11Details();
            return;
        }
        var club = CONTROLLER.TeamList[CONTROLLER.myTeamIndex].abbrevation;
        var file = LeagueFiles.Squad(club);
        if (Read<TeamDetails>(SealedText.Read(file), file) is { } saved && IsWhole(saved, CONTROLLER.myTeamIndex))
        {
            TakeSquad(saved, slot: 0, CONTROLLER.myTeamIndex);
        }
        else
        {
            GetShippedSide(slot: 0, CONTROLLER.myTeamIndex);
        }
    }

    public static void GetOppTeamList()
    {
        var club = CONTROLLER.opponentTeamIndex;
        if (MatchMode.Now.HasOwnEleven && Assets.Read<string>(LeagueFiles.Folder + CONTROLLER.TeamList[club].abbrevation) is { } text)
        {
            ParseU11OppPlayers(text, slot: 1, club);
            return;
        }
        GetShippedSide(slot: 1, club);
    }

    /// <summary>Reads a club's side without what the player has changed in it.</summary>
    public static void GetShippedSide(int slot, int club)
    {
        if (Shipped(CONTROLLER.TeamList[club].abbrevation) is { } squad)
        {
            TakeSquad(squad, slot, club);
        }
    }

    public static void ParsePlayerDetails(string text, int slot, int club)
    {
        if (Read<TeamDetails>(text, "a squad") is { } squad)
        {
            TakeSquad(squad, slot, club);
        }
    }

    public static void LoadAllBios()
    {
        CONTROLLER.allTeamBiosMen = Read<Bios>(Assets.Read<string>("JSON/Men/Tarvo_Bios"), "the men's biographies") ?? new();
        CONTROLLER.allTeamBiosWomen = Read<Bios>(Assets.Read<string>("JSON/Women/WTarvo_Bios"), "the women's biographies") ?? new();
    }

    /// <summary>A document, or null where there is none or it makes no sense.</summary>
    public static T? Read<T>(string? text, string name)
        where T : class
    {
        try
        {
            return text is null ? null : JsonSerializer.Deserialize<T>(text, jsonSerializerSettings);
        }
        catch (JsonException problem)
        {
            Log.Write($"{name} makes no sense: {problem.Message}");
            return null;
        }
    }

    private static TeamDetails? Shipped(string club) => Read<TeamDetails>(Assets.Read<string>(LeagueFiles.Folder + club), club);

    private static void TakeTeams(Tournament league) => CONTROLLER.TeamList = Array.ConvertAll(league.Teams, team => new TeamInfo
    {
        teamName = CONTROLLER.FirstLetterCaps(team.Name),
        abbrevation = team.Abbr,
        rank = team.Ranking,
        teamId = team.Id,
    });

    /// <summary>Red, green and blue joined by "|".</summary>
    internal static SKColor? ReadColour(string text) =>
        text.Split('|') is [var red, var green, var blue] && byte.TryParse(red, out var r) && byte.TryParse(green, out var g) && byte.TryParse(blue, out var b)
            ? new SKColor(r, g, b)
            : null;
}
