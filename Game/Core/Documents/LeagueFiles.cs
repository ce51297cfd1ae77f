namespace Game;

/// <summary>Where the clubs of a league and their players stand: as shipped, and as the player has changed them.</summary>
internal static class LeagueFiles
{
    private static bool IsOwnElevens => MatchMode.Now.HasOwnEleven;

    public static string Folder => Sides.AreMen ? "JSON/Men/" : "JSON/Women/";

    public static string Catalogue => $"{Folder}{(IsOwnElevens ? "U11" : "")}{Letter(Sides.AreMen)}TarvoTeam";

    /// <summary>The clubs in the order of the last table; only leagues have one.</summary>
    public static string Ranks => RanksOf(CONTROLLER.gameMode, Sides.AreMen);

    /// <summary>Where the player's squad is saved; the passing modes save none.</summary>
    public static string SavedSquad(string club) => !MatchMode.Now.KeepsSquad ? ""
        : IsOwnElevens ? $".U11{Letter(Sides.AreMen)}Tarvo_squad.dat"
        : Squad(Sides.AreMen, club);

    public static string Squad(string club) => Squad(Sides.AreMen, club);

    public static string Squad(bool isMen, string club) => $".{Letter(isMen)}Tarvo_{club}.dat";

    public static string RanksOf(CONTROLLER.GameMode mode, bool isMen) => mode switch
    {
        CONTROLLER.GameMode.Tournament => $".{Letter(isMen)}TarvoTeam.dat",
        CONTROLLER.GameMode.Zezodadu11 => $".U11{Letter(isMen)}TarvoTeam.dat",
        _ => "",
    };

    private static string Letter(bool isMen) => isMen ? "" : "W";
}
