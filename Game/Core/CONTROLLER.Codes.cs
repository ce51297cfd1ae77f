namespace Game;

/// <summary>Codes of all clubs. A code's place chooses the club's tile in pictures of kits and logos.</summary>
public static partial class CONTROLLER
{
    public static string[] teamAbbr =
        ["AFG", "AUS", "BAN", "CAN", "ENG", "IND", "IRE", "KEN", "NED", "NEP", "NZ", "PAK", "SCO", "SL", "RSA", "UAE", "WI", "ZIM"];

    /// <summary>Nations, then the clubs of four leagues; after those of the second stands that league's own code.</summary>
    public static string[] teamAbbrList =
    [
        .. teamAbbr,
        "ASH", "BRA", "COR", "DEL", "ELM", "FAR", "GRE", "HOL", "ISL", "JUN",
        "SAL", "IRO", "DUS", "WND", "GOL", "CRI", "THO", "FRO", "TAR",
        "KEL", "LOM", "MAR", "NOR", "OAK", "PEN", "QUA",
        "RED", "SIL", "TOR", "ULM", "VAL",
    ];

    /// <summary>The clubs of the game's own league, in the order of their team indexes.</summary>
    public static IReadOnlyList<string> LeagueCodes => teamAbbrList[28..36];
}
