/*
 * Plays several starts of the game on one random temporary folder and checks what of the player's
 * record survives. Save runs a whole session that changes the record, stores it and ends; Start
 * then opens a new one on the same folder. Between the two, tests delete, overwrite or alter the
 * stored files. The record lives in static state, so Start replaces it before loading.
 */
namespace Tests;

/// <summary>The player's record over several starts of the game, on a whole folder and on damaged ones.</summary>
public sealed class ProgressTests : IDisposable
{
    private readonly string folder = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());

    private static TotalUserData Record => CONTROLLER.totalUserData;

    /// <summary>
    /// Deleting a folder that does not exist throws, so a test has to start the game at least once.
    /// Its sessions have ended by the time this runs.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_new_player_has_every_player_locked_until_he_unlocks_one()
    {
        using var game = Start();
        JSONReader.LoadAllBios();
        Record.userData.Tarvo.UnlockPlayer(103);

        UserDataSynchronizer.instance!.UpdateLockedList();

        Assert.Equal((119, 112), (Record.TarvoLockedList.Count, Record.WTarvoLockedList.Count));
        Record.UnlockPlayerAndRemoveFromLocked(104, gender: 1);
        // The repeated call must not enter the player twice.
        Record.UnlockPlayerAndRemoveFromLocked(104, gender: 1);
        Assert.Equal([104, 103], Record.userData.Tarvo.UnlockedPlayers);
        // Player 103 is missing here because he was unlocked on the team's data alone, which
        // leaves this list as it was.
        Assert.Equal([104], Record.actualTarvoUnLockedList);
        Assert.DoesNotContain(104, Record.TarvoLockedList);
    }

    [Fact]
    public void Everything_earned_is_there_after_a_restart()
    {
        Save(homeClub: 4);
        var stored = File.ReadAllText(Path.Combine(folder, "preferences.json"));

        using var game = Start();

        Assert.Equal((4, 104), (Record.userData.Tarvo.Hid, Assert.Single(Record.actualTarvoUnLockedList)));
        UserDataSynchronizer.instance!.SaveUserData();
        // Read while the game still runs, so the save has to reach the disk without waiting for
        // the end of the session.
        Assert.NotEqual(stored, File.ReadAllText(Path.Combine(folder, "preferences.json")));
        Assert.DoesNotContain("Tarvo", Preferences.Get("ud", ""));
    }

    /// <summary>
    /// A missing or unreadable device file still leaves the home club 4 readable. A well-formed
    /// identifier that is not the one saved with does not, and the club falls back to -1, as it
    /// does when the preferences are lost or hold the wrong kind of value.
    /// </summary>
    [Theory]
    [InlineData("device.txt", null, 4)]
    [InlineData("device.txt", "nonsense", 4)]
    [InlineData("device.txt", "0123456789ABCDEF0123456789ABCDEF", -1)]
    [InlineData("preferences.json", null, -1)]
    [InlineData("preferences.json", "{\"ud\": \"text {\"}", -1)]
    [InlineData("preferences.json", "{\"ud\": \"int 7\"}", -1)]
    [InlineData("preferences.json", "nonsense", -1)]
    public void A_damaged_folder_costs_no_more_than_what_was_damaged(string file, string? content, int homeClub)
    {
        Save(homeClub: 4);
        File.Delete(Path.Combine(folder, file));
        if (content is not null)
        {
            File.WriteAllText(Path.Combine(folder, file), content);
        }

        using var game = Start();

        Assert.Equal(homeClub, Record.userData.Tarvo.Hid);
        Assert.Equal("0-0-0-0-0-0-0-0", Record.userData.Stadiums);
    }

    [Fact]
    public void A_changed_record_is_refused_but_kept_beside()
    {
        Save(homeClub: 4);
        var changed = "";
        using (Start())
        {
            var record = Preferences.Get("ud", "");
            // Exchanges the character at index 20 for one that surely differs: a 1 becomes a 2,
            // anything else a 1. The length stays the same.
            changed = record[..20] + (record[20] == '1' ? '2' : '1') + record[21..];
            Preferences.Set("ud", changed);
        }

        using var game = Start();

        Assert.Equal(-1, Record.userData.Tarvo.Hid);
        Assert.Equal(changed, Preferences.Get("ud.damaged", ""));
    }

    private void Save(int homeClub)
    {
        using var game = Start();
        Record.userData.Tarvo.ChangeHomeTeam(homeClub);
        Record.actualTarvoUnLockedList.Add(104);
        UserDataSynchronizer.instance!.SaveUserData();
    }

    /// <summary>Starts the game on the folder and loads what it keeps.</summary>
    private Host Start()
    {
        // Without a new record, values left over from the session before would pass for loaded
        // ones.
        CONTROLLER.totalUserData = new();
        var host = new Host(folder, seed: 1, window: false, ("First", () => new FirstScene()));
        // The instance is there only once the host has been made. The caller owns the returned
        // host and has to dispose of it.
        UserDataSynchronizer.instance!.GetUserData();
        return host;
    }
}
