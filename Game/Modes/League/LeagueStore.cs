namespace Game;

/// <summary>What is kept of a league, in the order of its row of <see cref="CONTROLLER.tournamentPrefKeys"/>.</summary>
public enum LeagueKey
{
    Fixtures, FixturesPlayed, Progress, Table, Settings, SavedMatch, Rivals, RivalsTimer, IsRivalsMatch, EntryPaid, MatchPaid, Field,
}

/// <summary>Keeps the league that is being played. A key that is there tells something by itself, so what has ended is deleted.</summary>
public static class LeagueStore
{
    private const string BesideTable = "_Rounds", AfterLeague = "_Season";

    private static readonly string[] types = ["Tarvo", "WTarvo", "U11Tarvo", "U11WTarvo"];

    /// <summary>How the table came about.</summary>
    public static string Rounds
    {
        get => Beside(BesideTable);
        set => SetBeside(BesideTable, value);
    }

    /// <summary>How the last league has ended, until the player has seen it. It is written when the league itself is forgotten.</summary>
    public static string Season
    {
        get => Beside(AfterLeague);
        set => SetBeside(AfterLeague, value);
    }

    public static bool Has(LeagueKey key) => Find(key) is { } name && EncryptedPrefs.HasKey(name);

    public static string Text(LeagueKey key) => Find(key) is { } name ? EncryptedPrefs.GetString(name) : "";

    public static int Number(LeagueKey key) => Find(key) is { } name ? EncryptedPrefs.GetInt(name) : 0;

    /// <summary>Outside the four leagues nothing is kept.</summary>
    public static void Set(LeagueKey key, string value)
    {
        if (Find(key) is { } name)
        {
            EncryptedPrefs.SetString(name, value);
        }
    }

    public static void Set(LeagueKey key, int value) => Set(key, PlainNumber.Write(value));

    public static void Delete(LeagueKey key)
    {
        if (Find(key) is { } name)
        {
            EncryptedPrefs.DeleteKey(name);
        }
    }

    /// <summary>Forgets a league with its unfinished match.</summary>
    public static void DeleteAll(CONTROLLER.GameMode mode, CONTROLLER.GenderState gender)
    {
        var league = (mode == CONTROLLER.GameMode.Zezodadu11 ? 2 : 0) + (gender == CONTROLLER.GenderState.Men ? 0 : 1);
        var keys = Enum.GetValues<LeagueKey>().Select(key => CONTROLLER.tournamentPrefKeys[league, (int)key]);
        var match = CONTROLLER.tournamentPrefKeys[league, (int)LeagueKey.SavedMatch];
        var table = CONTROLLER.tournamentPrefKeys[league, (int)LeagueKey.Table];
        foreach (var key in keys.Append(match + "_SuperOver").Append(match + "HInGame").Append(table + BesideTable).Append(table + AfterLeague))
        {
            EncryptedPrefs.DeleteKey(key);
        }
    }

    /// <summary>The key's name in the preferences; null outside the four leagues.</summary>
    public static string? Find(LeagueKey key) =>
        Array.IndexOf(types, CONTROLLER.tournamentType) is >= 0 and var league ? CONTROLLER.tournamentPrefKeys[league, (int)key] : null;

    private static string Beside(string what) => Find(LeagueKey.Table) is { } table ? EncryptedPrefs.GetString(table + what) : "";

    private static void SetBeside(string what, string value)
    {
        if (Find(LeagueKey.Table) is { } table)
        {
            EncryptedPrefs.SetString(table + what, value);
        }
    }
}
