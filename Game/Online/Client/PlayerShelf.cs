namespace Game;

/// <summary>
/// Everybody who plays on this machine has his own clubs, matches and coins. Who signs in or out finds his own again; those
/// of the player before wait on the shelf.
/// </summary>
public static class PlayerShelf
{
    /// <summary>Belongs to whoever plays without an account.</summary>
    private const string Nobody = "nobody";

    /// <summary>Names who plays as long as the squads on the disk may still be another one's.</summary>
    private const string Unfinished = "machinessquads";

    /// <summary>What belongs to the machine and not to a player, by how the key begins.</summary>
    private static readonly string[] machines =
    [
        "E_", "ENCX!", "cb!", "Welcome_", "Gdpr_", "firstInstall", "trustedtime", "QS_",
        "Settings!", "AU_", "Server", "servermaint", "homeclubchange", "tryanother",
        "bannerad", "intertialad", "free", "u11rplayer", "adsfa", "bsfdg", "vasg2", "liefn", "setdeviceid", "delall",
        "machines",
    ];

    /// <summary>A player's squads and the places of the clubs, by how the files begin.</summary>
    private static readonly string[] squadFiles = [".Tarvo", ".WTarvo", ".U11"];

    /// <summary>Puts the present player's things aside and brings another one's; who has none begins anew.</summary>
    /// <param name="begin">Notes who plays now; it reaches the disk together with his things.</param>
    /// <returns>False where the disk does not take them: then nothing has changed.</returns>
    public static bool Change(string from, string to, Action begin)
    {
        var before = Preferences.Export(IsPlayers);
        var squads = Files.In("").Where(IsSquad).ToDictionary(file => file, file => Files.Read(file) ?? "");
        if (!SealedText.Write(FileOf(from), JSONWriter.Write(new Things { Values = before, Squads = squads })))
        {
            return false;
        }
        Preferences.Together(() =>
        {
            Replace(ThingsOf(to).Values);
            begin();
            Preferences.Set(Unfinished, to);
        });
        if (!Preferences.Flush())
        {
            Replace(before);
            Preferences.Delete(Unfinished);
            return false;
        }
        Finish();
        return true;
    }

    /// <summary>The squads follow the other things. A program that ended in between does it when it starts again.</summary>
    public static void Finish()
    {
        if (!Preferences.Has(Unfinished))
        {
            return;
        }
        var squads = ThingsOf(Preferences.Get(Unfinished, "")).Squads;
        foreach (var file in Files.In("").Where(IsSquad).Except(squads.Keys))
        {
            Files.Delete(file);
        }
        if (squads.All(squad => Files.Write(squad.Key, squad.Value)))
        {
            Preferences.Delete(Unfinished);
            Preferences.Flush();
        }
    }

    /// <summary>What waits there can be brought back.</summary>
    public static bool Has(string player) => player.Length > 0 && Read(player) is not null;

    /// <summary>What waits there is old: its owner plays.</summary>
    public static void Forget(string player)
    {
        if (Files.Has(FileOf(player)))
        {
            Files.Delete(FileOf(player));
        }
    }

    private static Things ThingsOf(string player) => Read(player) ?? new();

    private static Things? Read(string player) => JSONReader.Read<Things>(SealedText.Read(FileOf(player)), "a player's things");

    private static void Replace(string values)
    {
        Preferences.DeleteAll(IsPlayers);
        Preferences.Import(values);
    }

    /// <summary>The service names the players: a name of any letters stands for a file here, never for a way.</summary>
    private static string FileOf(string player) => $"players/{(player.Length > 0 ? Uri.EscapeDataString(player) : Nobody)}.dat";

    private static bool IsPlayers(string key) =>
        !Array.Exists(machines, begin => begin[^1] == '!' ? key == begin[..^1] : key.StartsWith(begin, StringComparison.Ordinal));

    private static bool IsSquad(string file) => Array.Exists(squadFiles, begin => file.StartsWith(begin, StringComparison.Ordinal));

    private sealed class Things
    {
        public string Values = "{}";
        public Dictionary<string, string> Squads = [];
    }
}
