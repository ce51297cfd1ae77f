using System.Text.Json;

namespace Game;

/// <summary>Prices, gifts and switches that the service sets for all players. The last ones count until it names others.</summary>
public static class GameSettings
{
    /// <summary>How the document calls the players whom nobody can have any more.</summary>
    private const string Withdrawn = "removedplayers_v4";

    /// <summary>Under which they are kept.</summary>
    private const string WithdrawnKey = "u11rplayer";

    /// <summary>Films that take something off the price of a player or a pack, and how many percent each does.</summary>
    public static int DailydealRvCount = 3, DailydealRvPercent = 5, combodealRvCount = 3, combodealRvPercent = 5;

    public static string U11RemovePlayers = "";

    /// <summary>The game shows no advertisements, so these only keep what the service sends.</summary>
    public static int CanShowBannerAd = 1, CanShowIntertialAd = 1, fullScreenAdDisplayOver = 6;
    public static string CanShowAdInGame = "1", canShowAdMobBannerInGame = "0";

    /// <summary>How the document calls each number, and the key under which it is kept; an empty one is asked for anew each time.</summary>
    private static readonly (string Name, string Key, WalletItem.Count Number)[]
        always =
        [
            ("fulladbetweenovers", "", () => ref fullScreenAdDisplayOver),
            ("SigninBonus", "", () => ref CONTROLLER.SignInBonusCoinValue),
            ("SigninBonusgold", "", () => ref CONTROLLER.SignInBonusGoldValue),
            ("homeclubchangecost", "homeclubchangecost", () => ref CONTROLLER.ChangeHomeClubGoldAmount),
            ("tryanotherclubcost", "tryanotherclubcost", () => ref CONTROLLER.tryAnotherClubCost),
            ("bannerad", "bannerad", () => ref CanShowBannerAd),
            ("intertialad", "intertialad", () => ref CanShowIntertialAd),
            ("freecoinRvcount", "freecoinRvcount", () => ref CONTROLLER.FreeCoinMaxRvCount),
            ("freegoldRvcount", "freegoldRvcount", () => ref CONTROLLER.FreeGoldMaxRvCount),
        ],
        ofDeals =
        [
            ("comborvpercent", "vasg2346asdgrdg8ss", () => ref combodealRvPercent),
            ("comborvlimit", "adsfa35agha64", () => ref combodealRvCount),
            ("dailyrvlimit", "bsfdg4523sfhge3ae", () => ref DailydealRvCount),
            ("dailyrvpercent", "liefn3onav432serwe4", () => ref DailydealRvPercent),
        ];

    /// <summary>Takes over a whole document. One that lacks a number, or names a price below nothing, changes nothing.</summary>
    public static bool Read(JsonElement document)
    {
        var update = Request.Find(document, "AppUpdate-Android") ?? default;
        var rows = Text(document, ofDeals[0].Name).Length > 0 ? [.. always, .. ofDeals] : always;
        int?[] numbers = [.. rows.Select(row => PlainNumber.ReadInt(Text(document, row.Name)))];
        if (PlainNumber.ReadInt(Text(update, "Version")) is not { } version || numbers.Any(number => number is null or < 0))
        {
            Log.Write("The service's settings are not whole: the last ones count.");
            return false;
        }
        foreach (var (row, number) in rows.Zip(numbers))
        {
            row.Number() = number!.Value;
        }
        (CanShowAdInGame, canShowAdMobBannerInGame) = (Text(document, "adshowingame"), Text(document, "admobbanner"));
        (ServerStatus.IsMaintenance, ServerStatus.content) =
            (IsSet(document, "MultiplayerServerMaintenance"), Text(document, "MultiplayerServerMaintenanceContent"));
        U11RemovePlayers = Request.Find(document, Withdrawn) is null ? U11RemovePlayers : Text(document, Withdrawn);
        AppUpdate.Read(
            version, IsSet(update, "CanUserPlay"), Text(update, "MultiplayerUpdateContent"),
            IsSet(update, "ForceUpdate"), Text(update, "ForceUpdateContent"));
        Save();
        return true;
    }

    public static void Load()
    {
        foreach (var (_, key, number) in always.Concat(ofDeals).Where(row => row.Key.Length > 0))
        {
            number() = Preferences.Get(key, number());
        }
        (ServerStatus.IsMaintenance, ServerStatus.content) =
            (Preferences.Get("ServerStatus", 0) == 1, Preferences.Get("servermaintencecontent", ServerStatus.content));
        U11RemovePlayers = Preferences.Get(WithdrawnKey, U11RemovePlayers);
    }

    private static void Save() => Preferences.Together(() =>
    {
        foreach (var (_, key, number) in always.Concat(ofDeals).Where(row => row.Key.Length > 0))
        {
            Preferences.Set(key, number());
        }
        Preferences.Set("ServerStatus", ServerStatus.IsMaintenance ? 1 : 0);
        Preferences.Set("servermaintencecontent", ServerStatus.content);
        Preferences.Set(WithdrawnKey, U11RemovePlayers);
        AppUpdate.Save();
    });

    private static string Text(JsonElement document, string name) => Request.Find(document, name)?.ToString() ?? "";

    /// <summary>With or without quotes.</summary>
    private static bool IsSet(JsonElement document, string name) =>
        Request.Find(document, name) is { ValueKind: JsonValueKind.True } || Text(document, name) == "true";
}

/// <summary>Whether matches against others can be played at present.</summary>
public static class ServerStatus
{
    public static bool IsMaintenance;
    public static string content = "Server under maintenance, come back later!";
}
