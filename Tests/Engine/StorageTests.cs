/*
 * What the game stores has to survive restarts, damage, blocked disks and other programs. Each
 * test works in a temporary folder of its own, where opening a Host, disposing it and opening the
 * next stands for a restart. Between two hosts the tests spoil, lock or inspect what lies on disk,
 * then read it back through Preferences and Files. These are static and belong to the host that is
 * open, so hosts must not overlap.
 */
using System.Globalization;

namespace Tests;

public sealed class StorageTests : IDisposable
{
    /// <summary>
    /// Only a name at first; the folder itself comes into being with the first host, or by hand
    /// where a test needs it earlier. xUnit makes a new instance for each test, so none shares it.
    /// </summary>
    private readonly string folder = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Preferences_return_exactly_after_a_restart_in_any_locale()
    {
        var culture = CultureInfo.CurrentCulture;
        // With these signs, numbers formatted by the current culture would be written as
        // "~16777217" and "0,1".
        CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NegativeSign = "~" } };
        try
        {
            using (Open())
            {
                // One beyond 2 to the power of 24, where float no longer holds every whole number:
                // a detour through float would return -16777216.
                Preferences.Set("whole", -16777217);
                Preferences.Set("part", .1f);
                Preferences.Set("text", "a \"b\"\n| 1.5 ü");
                Preferences.Set("empty", "");
            }
            using (Open())
            {
                Assert.Equal(-16777217, Preferences.Get("whole", 0));
                Assert.Equal(.1f, Preferences.Get("part", 0f));
                Assert.Equal("a \"b\"\n| 1.5 ü", Preferences.Get("text", ""));
                Assert.True(Preferences.Has("empty"));
                // Asking for a text as a whole number gives the fallback, not an error.
                Assert.Equal(7, Preferences.Get("text", 7));
                Preferences.Delete("empty");
            }
            using (Open())
            {
                Assert.False(Preferences.Has("empty"));
            }
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
    }

    /// <summary>
    /// In the first case only the entry "bad" is lost. In the second the JSON breaks off, so
    /// nothing of it counts, not even the complete "coins". The last two are no JSON object at all.
    /// </summary>
    [Theory]
    [InlineData("{\"coins\": \"int 500\", \"bad\": \"int 5x\"}", 500)]
    [InlineData("{\"coins\": \"int 500\", \"ba", 0)]
    [InlineData("", 0)]
    [InlineData("[1]", 0)]
    public void Damaged_preferences_keep_what_is_whole_and_a_copy(string damaged, int coins)
    {
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "preferences.json"), damaged);
        using (Open())
        {
            Assert.Equal(coins, Preferences.Get("coins", 0));
            Assert.Single(Log.Lines, line => line.Contains("preferences.json", StringComparison.Ordinal));
            // Makes the host store anew, so the copy checked below must have been put aside before
            // that.
            Preferences.Set("coins", 1);
        }
        Assert.Equal(damaged, File.ReadAllText(Path.Combine(folder, "preferences.json.damaged")));
        Assert.Contains("preferences.json", File.ReadAllText(Path.Combine(folder, "log.txt")), StringComparison.Ordinal);
    }

    /// <summary>
    /// Unreadable or empty preferences are replaced as a whole by the earlier ones. In the third
    /// case only "coins" is unreadable and comes back as 500, while "gold" keeps its newer 3. In
    /// the fourth "coins" is merely absent from sound preferences, which counts as not set, so it
    /// stays 0.
    /// </summary>
    [Theory]
    [InlineData("nonsense", 500, 2)]
    [InlineData("{}", 500, 2)]
    [InlineData("{\"coins\": \"int 5x\", \"gold\": \"int 3\"}", 500, 3)]
    [InlineData("{\"gold\": \"int 3\"}", 0, 3)]
    public void Damaged_preferences_are_made_good_from_the_last_whole_start(string damaged, int coins, int gold)
    {
        // The second start finds what the first has stored, so there is a whole start to go back
        // to.
        for (var start = 0; start < 2; start++)
        {
            using var host = Open();
            Preferences.Set("coins", 500);
            Preferences.Set("gold", 2);
        }
        File.WriteAllText(Path.Combine(folder, "preferences.json"), damaged);

        using var next = Open();

        Assert.Equal((coins, gold), (Preferences.Get("coins", 0), Preferences.Get("gold", 0)));
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("{}", "nonsense")]
    [InlineData("{\"coins\": \"int 5x\"}", "{\"coins\": \"int 5x\"}")]
    public void With_both_files_damaged_the_last_whole_start_counts(string newest, string older)
    {
        for (var start = 0; start < 2; start++)
        {
            using var host = Open();
            Preferences.Set("coins", 500);
        }
        File.WriteAllText(Path.Combine(folder, "preferences.json"), newest);
        File.WriteAllText(Path.Combine(folder, "preferences-before.json"), older);
        // The second round shows that the rescue lasts: the first must not have replaced the good
        // values with damaged ones.
        for (var start = 0; start < 2; start++)
        {
            using var next = Open();
            Assert.Equal(500, Preferences.Get("coins", 0));
        }
    }

    [Fact]
    public void One_changed_character_anywhere_costs_one_write_at_most()
    {
        using (Open())
        {
            Preferences.Set("coins", 500);
            Preferences.Set("match", "after ball 1");
            // Forces a write of its own, so that "ball 1" and "ball 2" reach the disk one after
            // the other.
            Preferences.Flush();
            Preferences.Set("match", "after ball 2");
        }
        var file = Path.Combine(folder, "preferences.json");
        var whole = File.ReadAllText(file);
        for (var place = 0; place < whole.Length; place++)
        {
            // Puts a 7 in each place in turn, or an 8 where a 7 stands already, so the text
            // differs every time.
            File.WriteAllText(file, $"{whole[..place]}{(whole[place] == '7' ? '8' : '7')}{whole[(place + 1)..]}");
            using var host = Open();
            Assert.Equal(500, Preferences.Get("coins", 0));
            // The number is left open, as losing the newest write may bring back "ball 1". The
            // coins were in both writes and must be exact.
            Assert.StartsWith("after ball", Preferences.Get("match", ""), StringComparison.Ordinal);
        }
    }

    [Fact]
    public void A_disk_that_takes_nothing_is_noticed_and_gets_everything_later()
    {
        using (Open())
        {
            // A folder with the name of the temporary file keeps that file from being created, so
            // the write fails on any system.
            var obstacle = Directory.CreateDirectory(Path.Combine(folder, "preferences.json.new"));
            Preferences.Set("coins", 500);
            Assert.False(Preferences.IsStored("coins"));
            Assert.False(Files.TakesWrites);
            // A small write that succeeds must not hide that the preferences are still waiting.
            Assert.True(Files.Write("small.txt", "a"));
            Assert.False(Files.TakesWrites);

            obstacle.Delete();
            // No new Set is needed: the value that could not be written has been kept and is
            // stored once the way is free.
            Assert.True(Preferences.IsStored("coins"));
            Assert.True(Files.TakesWrites);
        }
        // A file where the data folder should be leaves no place to write at all, yet the host
        // still starts. It lies beside the test's folder, so Dispose would not remove it.
        File.WriteAllText(folder + "-file", "");
        using (new Host(folder + "-file", seed: 1, window: false))
        {
            Assert.False(Files.TakesWrites);
        }
        File.Delete(folder + "-file");
    }

    [Fact]
    public void A_second_copy_of_the_game_finds_the_folder_taken_and_changes_nothing()
    {
        using (Open())
        {
            Preferences.Set("coins", 500);
        }
        // Holds the lock as a running copy would. FileMode.Open also requires that .lock outlives
        // the host that made it.
        using (new FileStream(Path.Combine(folder, ".lock"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Assert.Throws<FolderInUseException>(Open);
        }
        using var next = Open();
        Assert.Equal(500, Preferences.Get("coins", 0));
    }

    [Fact]
    public async Task A_file_that_another_program_reads_at_the_start_is_waited_for()
    {
        using (Open())
        {
            // Two writes with different values: falling back to an older one instead of waiting
            // would give 400.
            Preferences.Set("coins", 400);
            Preferences.Flush();
            Preferences.Set("coins", 500);
        }
        var scanner = new FileStream(Path.Combine(folder, "preferences.json"), FileMode.Open, FileAccess.Read, FileShare.None);
        var leaving = Task.Delay(150).ContinueWith(_ => scanner.Dispose(), TaskScheduler.Default);
        using (Open())
        {
            Assert.Equal(500, Preferences.Get("coins", 0));
        }
        // The reader has to be gone before Dispose deletes the folder.
        await leaving;
    }

    [Fact]
    public void Only_its_user_may_look_into_the_data_folder()
    {
        if (OperatingSystem.IsWindows())
        {
            return;
        }
        const UnixFileMode own = UnixFileMode.UserRead | UnixFileMode.UserWrite, everybody = (UnixFileMode)0b111_111_111;
        using (Open())
        {
            Files.Write("service/ann.json", "");
            Assert.Equal(own, File.GetUnixFileMode(Path.Combine(folder, "service/ann.json")));
        }
        // With .lock present the next start narrows the rights to the owner; the right to execute
        // is what lets a folder be entered. Once .lock is deleted, the same wide rights are left
        // as they are.
        File.SetUnixFileMode(folder, everybody);
        using (Open())
        {
            Assert.Equal(own | UnixFileMode.UserExecute, File.GetUnixFileMode(folder));
        }
        File.Delete(Path.Combine(folder, ".lock"));
        File.SetUnixFileMode(folder, everybody);
        using (Open())
        {
            Assert.Equal(everybody, File.GetUnixFileMode(folder));
        }
    }

    [Fact]
    public void A_write_that_breaks_off_leaves_the_old_file()
    {
        using var host = Open();
        Files.Write("save/match.txt", "old");
        // Imitates a write that stopped halfway. The leftover is neither read nor listed, and the
        // next write gets past it.
        File.WriteAllText(Path.Combine(folder, "save", "match.txt.new"), "ne");
        Assert.Equal("old", Files.Read("save/match.txt"));
        Assert.Equal(["match.txt"], Files.In("save"));

        // A leading slash counts from the data folder, and a full path is taken too if it leads
        // inside.
        Files.Write("/save/match.txt", "new");
        Assert.Equal("new", Files.Read(Path.Combine(Files.Folder, "save/match.txt")));
    }

    [Fact]
    public void Files_stay_inside_the_data_folder()
    {
        using var host = Open();
        Files.Write("a/b.txt", "");
        Assert.Null(Files.Read("none"));
        foreach (var name in new[] { "../x", "a/../../x", "/../x" })
        {
            Assert.Throws<ArgumentException>(() => Files.Write(name, ""));
        }
        // Each of these names means the data folder itself, so deleting it would take everything
        // along.
        foreach (var name in new[] { "", "/", ".", "a/..", Files.Folder, Files.Folder + "/" })
        {
            Assert.Throws<ArgumentException>(() => Files.Delete(name));
        }
        Files.Delete("a");
        Assert.Empty(Files.In("a"));
    }

    private Host Open() => new(folder, seed: 1, window: false, ("First", () => new TestScene()));
}
