using System.Text.RegularExpressions;
using Game;

namespace Tools.Saves;

/// <summary>What the player owns and has reached in ladder and league, in one line.</summary>
internal static partial class Belongings
{
    private static readonly string[] keys = ["SuperOverDetailedDataMen", "MyTarvoData", "TarvoPointsTable_Season"];

    public static string Now => string.Join(
        " ; ",
        [$"{CONTROLLER.Coins} coins, {CONTROLLER.Gold} gold", .. keys.Select(key => EncryptedPrefs.GetString(key)), Left("SO_Tarvo"), Left("Tour_Tarvo")]);

    /// <summary>How an unfinished match stands.</summary>
    private static string Left(string key) => string.Join(' ', Totals().Matches(EncryptedPrefs.GetString(key)).Select(total => total.Groups[1].Value));

    [GeneratedRegex("<mcm[sbw]>([0-9]+)")]
    private static partial Regex Totals();
}
