using System.Xml.Linq;

namespace Game;

/// <summary>What reminds the player of a match or a league that he has left.</summary>
public static partial class AutoSave
{
    /// <summary>The leagues, each with the name that a reminder gives it.</summary>
    private static readonly (string League, CONTROLLER.GenderState Gender, CONTROLLER.GameMode Mode, string Name)[] leagues =
    [
        ("Tarvo", CONTROLLER.GenderState.Men, CONTROLLER.GameMode.Tournament, "Tarvo League Tournament"),
        ("WTarvo", CONTROLLER.GenderState.Women, CONTROLLER.GameMode.Tournament, "Women's Tarvo League Tournament"),
        ("U11Tarvo", CONTROLLER.GenderState.Men, CONTROLLER.GameMode.Zezodadu11, "Men's Zezodadu 11 Tournament"),
        ("U11WTarvo", CONTROLLER.GenderState.Women, CONTROLLER.GameMode.Zezodadu11, "Women's Zezodadu 11 Tournament"),
    ];

    /// <summary>In the order in which they are told of.</summary>
    private static IEnumerable<string> MatchKeys => ["Exhi_Tarvo", "Exhi_WTarvo", .. leagues.Select(each => $"Tour_{each.League}"), "SO_Tarvo", "SO_WTarvo"];

    /// <summary>The key of the first unfinished match, "@" and its record; empty where there is none.</summary>
    public static string ChekForUnfinishedMatch() =>
        MatchKeys.FirstOrDefault(EncryptedPrefs.HasKey) is { } key && EncryptedPrefs.GetString(key) is { Length: > 0 } saved ? $"{key}@{saved}" : "";

    /// <summary>What a reminder says of an unfinished match.</summary>
    public static string ParseSavedMatchUncheck(string saved, string key) => key switch
    {
        "Exhi_Tarvo" or "Exhi_WTarvo" => Parse(saved) is { } match ? TellOf(match) : "",
        "SO_Tarvo" => "Come back and complete your men's unfinished Superover Challenge!",
        "SO_WTarvo" => "Come back and complete your women's unfinished Superover Challenge!",
        _ => leagues.Where(each => key == $"Tour_{each.League}").Select(each => GetTournamentStatus(each.Gender, each.Mode)).FirstOrDefault(""),
    };

    /// <summary>How a mode's match stands that the player has left, such as "Lynx 1-4, over 1.5", and its league; null where there is none.</summary>
    /// <param name="first">Whose match is told of where one waits in both leagues.</param>
    public static (CONTROLLER.GenderState Gender, string Score, bool IsDecided)? FindLeftMatch(
        CONTROLLER.GameMode mode, CONTROLLER.GenderState first = CONTROLLER.GenderState.Men)
    {
        var second = first == CONTROLLER.GenderState.Women ? CONTROLLER.GenderState.Men : CONTROLLER.GenderState.Women;
        foreach (var league in new[] { first, second })
        {
            if (TellScore(MatchMode.Of(mode), league == CONTROLLER.GenderState.Men) is { } match)
            {
                return (league, match.Score, match.IsDecided);
            }
        }
        return null;
    }

    /// <summary>The player has left a match of this mode and league, and it can still be read.</summary>
    public static bool IsMatchLeft => TellScore(MatchMode.Now, Sides.AreMen) is not null;

    /// <summary>The match was left after its last ball, before its result: only who goes on with it is paid what he has won.</summary>
    public static bool IsMatchDecided => TellScore(MatchMode.Now, Sides.AreMen) is { IsDecided: true };

    private static (string Score, bool IsDecided)? TellScore(MatchMode mode, bool isMen)
    {
        // The player's own eleven stands behind the clubs.
        string[] names = [.. CONTROLLER.TeamList.Select(static club => club.teamName.Split(' ')[^1]), .. mode.HasOwnEleven ? ["Yours"] : Array.Empty<string>()];
        var key = mode.MatchKey.Replace("{0}", mode.LeagueOf(isMen), StringComparison.Ordinal);
        if (Parse(EncryptedPrefs.GetString(CurrentKey(key) ?? key)) is not { } match || !HasClubs(match.Element("controller"), names.Length))
        {
            return null;
        }
        var side = Number(match, "mfb") == 1 == (Number(match, "ci") == 0) ? "m" : "o";
        return (
            $"{names[Number(match, $"{side}ti")]} {Number(match, $"{side}cmw")}-{Number(match, $"{side}cms")}, over {RunRate.Overs(Number(match, $"{side}cmb"))}",
            IsDecided(match));
    }

    /// <summary>Both sides have batted, and no super over is due.</summary>
    private static bool IsDecided(XElement match) =>
        match.Descendants("inngsplayed").All(static side => side.Value == "yes") && Text(match, "so") == Text(match, "sos");

    /// <summary>How far a league has come; empty where none is played.</summary>
    public static string GetTournamentStatus(CONTROLLER.GenderState gender, CONTROLLER.GameMode mode)
    {
        var league = leagues.FirstOrDefault(each => each.Gender == gender && each.Mode == mode).League;
        return league is null ? "" : EncryptedPrefs.GetString($"My{league}Data").Split('|')[0] switch
        {
            "0" => "Show the League that you are the best, Come back and Game on",
            "1" => "You have only 1 more matches to reach the finals!, Game on",
            "2" => "You have only one more match to your Glory!, ",
            _ => "",
        };
    }

    /// <summary>How far the first unfinished league has come, "%" and its name; empty where there is none.</summary>
    public static string checkForUnfinishedTournament()
    {
        var (league, gender, mode, name) = leagues.FirstOrDefault(each => EncryptedPrefs.HasKey($"My{each.League}Data"));
        return league is not null && GetTournamentStatus(gender, mode) is { Length: > 0 } status ? $"{status}%{name}" : "";
    }

    private static string TellOf(XElement match)
    {
        var (mine, other) = (Number(match, "mcms"), Number(match, "ocms"));
        return (Number(match, "mfb") == 1, Number(match, "ci") == 0) switch
        {
            (true, true) => $"You have scored {mine} runs, come back and score more!",
            (true, false) => $"Come back and defend your {mine} runs and, bowl them out!",
            (false, true) => $"They have only scored {other} runs, come back and bowl them out! ",
            (false, false) => $"You need only {Number(match, "ts") - mine} more runs to win!,",
        };
    }

    private static int Number(XElement match, string name) => PlainNumber.ReadInt(Text(match, name)) ?? 0;

    private static string Text(XElement match, string name) => match.Descendants(name).FirstOrDefault()?.Value ?? "";
}
