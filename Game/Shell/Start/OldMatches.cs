/*
 * Deletes squad files, super over files and the stored keys of unfinished matches, then tells the
 * player. PreloadPage calls it when the version noted at the last start is lower than the present
 * one. The popup handler must exist by then.
 */
namespace Game;

/// <summary>The rosters have changed since an older version: matches and squads that it has left can't go on.</summary>
public static class OldMatches
{
    private const string superOverSavedDataPathMen = "SuperOverDetailedDataMen.dat";
    private const string superOverSavedDataPathWomen = "SuperOverDetailedDataWomen.dat";

    public static void Reset()
    {
        foreach (var club in CONTROLLER.LeagueCodes)
        {
            Files.Delete(LeagueFiles.Squad(isMen: true, club));
            Files.Delete(LeagueFiles.Squad(isMen: false, club));
        }
        string[] files = [superOverSavedDataPathMen, superOverSavedDataPathWomen, ".U11Tarvo_squad.dat", ".U11WTarvo_squad.dat"];
        Array.ForEach(files, Files.Delete);
        AutoSave.DeleteSuperOverInGameFiles();
        Forget(CONTROLLER.tournamentPrefKeys, column: 5);
        Forget(CONTROLLER.qpPrefKeys, column: 1);
        PopupHandler.instance!.singleActionPopup.Show(
            "Thanks for updating Tarvo Cricket. Please note that due to the additions and changes in team player rosters, all unfinished matches have been reset.", "OK");
    }

    /// <summary>
    /// From each row only the key in the given column goes, with its two variants: a key K takes
    /// K_SuperOver and KHInGame along. The other columns stay.
    /// </summary>
    private static void Forget(string[,] keys, int column)
    {
        for (var row = 0; row < keys.GetLength(0); row++)
        {
            EncryptedPrefs.DeleteKey(keys[row, column]);
            EncryptedPrefs.DeleteKey(keys[row, column] + "_SuperOver");
            EncryptedPrefs.DeleteKey(keys[row, column] + "HInGame");
        }
    }
}
