/*
 * Lays old unsealed files and preferences into a temporary folder, starts the game's data keeping
 * on it and looks at what was taken over. Start does that the same way each time: it makes a host
 * with FirstScene, lets it build and asks for the user data. Disposing a host and calling Start
 * again on the same folder stands for a restart. The tests cover a clean takeover, damaged files,
 * a disk that refuses to write, and progress made while the old data could not be given up.
 */
namespace Tests;

/// <summary>What an earlier version kept in the clear is taken over once, and only given up when it is safe.</summary>
public sealed class MigrationTests : IDisposable
{
    private const string Squad = ".WTarvo_DUS.dat", Achievements = "TarvoAchievementsData.dat";

    private static readonly string[] leagues = ["Tarvo", "WTarvo", "U11Tarvo", "U11WTarvo"], singles = ["Tarvo", "WTarvo"];

    /// <summary>
    /// Keys of old preferences that hold text; the first eight patterns are repeated for each of
    /// the four leagues.
    /// </summary>
    private static readonly string[] texts =
    [
        .. leagues.SelectMany(static league => new[]
        {
            $"{league}Matches", $"My{league}Data", $"{league}PointsTable", $"{league}Diff", $"Tour_{league}", $"Tour_{league}_SuperOver",
            $"Rivals_{league}", $"GC_{league}Timer",
        }),
        .. singles.SelectMany(static league => new[] { $"QPSave_{league}", $"Exhi_{league}", $"Exhi_{league}_SuperOver" }),
        "SOCF_Tarvo", "SOCF_WTarvo", "SO_Tarvo", "SO_WTarvo", "SO_TarvoHInGame", "SO_WTarvoHInGame", "SuperOverDetailedDataMen",
        "SuperOverDetailedDataWomen",
    ];

    private static readonly string[] numbers =
    [
        "unlockTournament", "achievementEarnedCoins", .. singles.Select(static league => $"QPEntry_{league}"),
        .. leagues.SelectMany(static league => new[] { $"{league}LeagueMatchIndex", $"isRivals_{league}", $"Entry_{league}", $"m_Entry_{league}" }),
    ];

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Old_data_are_sealed_once_and_left_alone_after_that()
    {
        // The 5 in P11Mid is expected back as -1, while Hid keeps its 6.
        File.WriteAllText(Path.Combine(folder, ".userData.dat"), "{\"userData\":{\"WTarvo\":{\"Hid\":6,\n\"PlayingXI\":{\"P11Mid\":[5]}}}}");
        // The last one bears a club's earlier short name.
        foreach (var squad in new[] { Squad, ".TarvoTeam.dat", ".WTarvoTeam.dat", ".WTarvo_WIN.dat" })
        {
            // The line breaks are there to be lost: the sealed text is expected as "twolines".
            File.WriteAllText(Path.Combine(folder, squad), "two\nlines\n");
        }
        // This host has no scene, so PlayerData isn't placed and the old data can be written
        // without being taken over at once.
        using (new Host(folder, seed: 1, window: false))
        {
            OLDataSaver.WriteToBinaryFile(Achievements, new TarvoAchievementsDataFile { allAchievements = [new() { heading = "Fifty" }] });
            // Each text names its own key, so a value that lands under a wrong key is noticed. The
            // numbers use the key's length in the same way, such as 11 for Entry_Tarvo.
            Array.ForEach(texts, static key => Preferences.Set(key, $"kept in {key}"));
            Array.ForEach(numbers, static key => Preferences.Set(key, key.Length));
        }

        // The second round starts on what the first has left: the old files are gone, and the
        // values must neither change nor vanish.
        for (var start = 0; start < 2; start++)
        {
            using var host = Start();
            Assert.Equal((6, -1), (CONTROLLER.totalUserData.userData.WTarvo.Hid, CONTROLLER.totalUserData.userData.WTarvo.PlayingXI.P11Mid[0]));
            Assert.Equal(120, CONTROLLER.totalUserData.TarvoLockedList.Count);
            Assert.All([Squad, ".TarvoTeam.dat", ".WTarvoTeam.dat", ".WTarvo_WND.dat"], static file => Assert.Equal("twolines", SealedText.Read(file)));
            Assert.All(texts, static key => Assert.Equal($"kept in {key}", EncryptedPrefs.GetString(key)));
            Assert.All(numbers, static key => Assert.Equal(key.Length, EncryptedPrefs.GetInt(key)));
            Assert.Contains("Fifty", EncryptedPrefs.GetString("TarvoAchievementsData"));
            Assert.False(Files.Has(".userData.dat") || Files.Has(Achievements));
            Assert.Empty(Log.Lines);
        }
    }

    [Fact]
    public void A_damaged_old_file_stays_and_stops_no_other_step()
    {
        File.WriteAllText(Path.Combine(folder, ".userData.dat"), "nonsense");
        File.WriteAllText(Path.Combine(folder, Achievements), "nonsense");
        File.WriteAllText(Path.Combine(folder, Squad), "squad");

        using var host = Start();

        Assert.True(Files.Has(".userData.dat") && Files.Has(Achievements));
        Assert.Equal("squad", SealedText.Read(Squad));
        // Keys that mark finished steps. Only the two steps whose files can't be read may lack
        // theirs; the squads' step in between must still be done.
        string[] steps = ["E_UDV01", "E_SquadV01", "E_CMNV01", "E_TDV01", "E_QPV01", "E_SOV01", "E_AchV01"];
        Assert.Equal(["E_UDV01", "E_AchV01"], steps.Where(step => !EncryptedPrefs.HasKey(step)));
    }

    [Fact]
    public void A_disk_that_takes_nothing_costs_no_old_data()
    {
        string[] old = [".userData.dat", Achievements, Squad];
        File.WriteAllText(Path.Combine(folder, old[0]), "{\"userData\":{\"WTarvo\":{\"Hid\":6}}}");
        File.WriteAllText(Path.Combine(folder, Squad), "squad");
        using (new Host(folder, seed: 1, window: false))
        {
            OLDataSaver.WriteToBinaryFile(Achievements, new TarvoAchievementsDataFile { allAchievements = [new() { heading = "Fifty" }] });
        }
        // Folders that bear the files' names with .new stand in the way of writing them, which
        // makes saving fail without a full disk.
        var obstacles = new[] { "preferences.json", Squad }.Select(file => Directory.CreateDirectory(Path.Combine(folder, file + ".new"))).ToArray();
        using (Start())
        {
            // As nothing could be sealed, all old files must still be there for the next start.
            Assert.All(old, file => Assert.True(Files.Has(file)));
        }

        // Delete without recursion works on empty folders only, so it would also fail if anything
        // had been put into them.
        Array.ForEach(obstacles, obstacle => obstacle.Delete());
        using var host = Start();

        Assert.Equal(6, CONTROLLER.totalUserData.userData.WTarvo.Hid);
        Assert.Contains("Fifty", EncryptedPrefs.GetString("TarvoAchievementsData"));
        Assert.Equal("squad", SealedText.Read(Squad));
        Assert.False(Files.Has(old[0]) || Files.Has(Achievements));
    }

    [Fact]
    public void Progress_made_after_a_full_disk_is_newer_than_the_old_data()
    {
        File.WriteAllText(Path.Combine(folder, ".userData.dat"), "{\"userData\":{\"WTarvo\":{\"Hid\":6}}}");
        // Only the preferences are blocked here.
        var obstacle = Directory.CreateDirectory(Path.Combine(folder, "preferences.json.new"));
        using (Start())
        {
            // The way is cleared while the game still runs, so the save below succeeds although
            // the start could not write.
            obstacle.Delete();
            CONTROLLER.totalUserData.userData.WTarvo.Hid = 4;
            UserDataSynchronizer.instance!.SaveUserData();
        }
        using var host = Start();

        // A second takeover of the old file would bring back the 6.
        Assert.Equal(4, CONTROLLER.totalUserData.userData.WTarvo.Hid);
    }

    /// <summary>
    /// The steps have to come before GetUserData, since the synchronizer's instance is needed there
    /// and the scene must first be built. The caller disposes the host.
    /// </summary>
    private Host Start()
    {
        var host = new Host(folder, seed: 1, window: false, ("First", () => new FirstScene()));
        host.RunSteps(2);
        UserDataSynchronizer.instance!.GetUserData();
        return host;
    }
}
