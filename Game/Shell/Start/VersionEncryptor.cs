namespace Game;

/// <summary>
/// Takes over what an earlier version kept in the clear. Each step runs until it has succeeded once; an old file goes only
/// when its content is on the disk in the new form.
/// </summary>
public sealed class VersionEncryptor : Component
{
    private const string UserData = ".userData.dat", Achievements = "TarvoAchievementsData.dat";

    private static readonly string[] superOverKeys =
    [
        "SOCF_Tarvo", "SOCF_WTarvo", "SO_Tarvo", "SO_WTarvo", "SO_TarvoHInGame", "SO_WTarvoHInGame",
        "SuperOverDetailedDataMen", "SuperOverDetailedDataWomen",
    ];

    protected override void Begin()
    {
        JSONReader.LoadAllBios();
        Once("E_UDV01", EncryptUserData);
        Once("E_KitesV01", RenameKites);
        Once("E_SquadV01", EncryptSquadData);
        Once("E_CMNV01", EncryprCommonData);
        Once("E_TDV01", EncryptTournamentData);
        Once("E_QPV01", EncryptQuickPlayData);
        Once("E_SOV01", EncryptSuperOverData);
        Once("E_AchV01", EncryptAchievments);
        Preferences.Flush();
    }

    private static void Once(string marker, Func<bool> step)
    {
        if (!EncryptedPrefs.HasKey(marker) && step())
        {
            EncryptedPrefs.SetString(marker, "True");
        }
    }

    private static bool EncryptUserData()
    {
        if (!Files.Has(UserData))
        {
            return true;
        }
        if (JSONReader.Read<TotalUserData>(Files.Read(UserData), UserData) is not { } record || UserDataSynchronizer.instance is not { } keeper)
        {
            return false;
        }
        (record.userData.Tarvo.PlayingXI, record.userData.WTarvo.PlayingXI) = (new(), new());
        CONTROLLER.totalUserData = record;
        keeper.GenerateLockedList();
        keeper.SaveUserData();
        DeleteOnceStored(CONTROLLER.userDataPrefKey, UserData);
        return EncryptionService.instance!.LoadFromPlayerPrefs(CONTROLLER.userDataPrefKey);
    }

    private static bool EncryptSquadData()
    {
        var clubs = CONTROLLER.LeagueCodes;
        string[] files =
        [
            .. clubs.Select(club => LeagueFiles.Squad(isMen: true, club)), .. clubs.Select(club => LeagueFiles.Squad(isMen: false, club)),
            LeagueFiles.RanksOf(CONTROLLER.GameMode.Tournament, isMen: true), LeagueFiles.RanksOf(CONTROLLER.GameMode.Tournament, isMen: false),
        ];
        return files.All(file => Files.Read(file) is not { } text || SealedText.Open(text) is not null
            || SealedText.Write(file, text.ReplaceLineEndings("")));
    }

    /// <summary>The squads of Windover bore another short name. They are moved as they are, in the clear or sealed.</summary>
    private static bool RenameKites() => MoveSquad(isMen: true) && MoveSquad(isMen: false);

    private static bool MoveSquad(bool isMen)
    {
        var before = LeagueFiles.Squad(isMen, "WIN");
        if (Files.Read(before) is { } squad && !Files.Write(LeagueFiles.Squad(isMen, "WND"), squad))
        {
            return false;
        }
        Files.Delete(before);
        return true;
    }

    private static bool EncryprCommonData()
    {
        EncryptedPrefs.SetEncryptedInt("unlockTournament");
        return true;
    }

    private static bool EncryptTournamentData()
    {
        int[] texts = [0, 2, 3, 4, 5, 6, 7], numbers = [1, 8, 9, 10];
        for (var league = 0; league < CONTROLLER.tournamentPrefKeys.GetLength(0); league++)
        {
            Array.ForEach(texts, column => EncryptedPrefs.SetEncryptedString(CONTROLLER.tournamentPrefKeys[league, column]));
            Array.ForEach(numbers, column => EncryptedPrefs.SetEncryptedInt(CONTROLLER.tournamentPrefKeys[league, column]));
            EncryptedPrefs.SetEncryptedString(CONTROLLER.tournamentPrefKeys[league, 5] + "_SuperOver");
        }
        return true;
    }

    private static bool EncryptQuickPlayData()
    {
        for (var league = 0; league < CONTROLLER.qpPrefKeys.GetLength(0); league++)
        {
            EncryptedPrefs.SetEncryptedString(CONTROLLER.qpPrefKeys[league, 0]);
            EncryptedPrefs.SetEncryptedString(CONTROLLER.qpPrefKeys[league, 1]);
            EncryptedPrefs.SetEncryptedString(CONTROLLER.qpPrefKeys[league, 1] + "_SuperOver");
            EncryptedPrefs.SetEncryptedInt(CONTROLLER.qpPrefKeys[league, 2]);
        }
        return true;
    }

    private static bool EncryptSuperOverData()
    {
        Array.ForEach(superOverKeys, EncryptedPrefs.SetEncryptedString);
        return true;
    }

    private static bool EncryptAchievments()
    {
        if (!Files.Has(Achievements))
        {
            return true;
        }
        if (OLDataSaver.ReadFromBinaryFile<TarvoAchievementsDataFile>(Achievements) is not { } achievements)
        {
            return false;
        }
        EncryptedPrefs.SetString("TarvoAchievementsData", JSONWriter.Write(achievements));
        EncryptedPrefs.SetEncryptedInt("achievementEarnedCoins");
        DeleteOnceStored("TarvoAchievementsData", Achievements);
        return true;
    }

    /// <summary>
    /// On a full disk the old file is all that the player has. What was read of it reaches the disk together with the mark of
    /// its step, so that no later start takes it for newer than what he has reached since.
    /// </summary>
    private static void DeleteOnceStored(string key, string file)
    {
        if (Preferences.IsStored(key))
        {
            Files.Delete(file);
        }
    }
}
