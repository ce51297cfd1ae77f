/*
 * Checks which reminders are scheduled, in what order and after how many days, while a league and
 * then an unfinished match are put into the stored preferences.
 */
namespace Tests;

public sealed class ReminderTests
{
    [Fact]
    public void An_unfinished_match_and_a_league_take_turns_before_the_tips()
    {
        using var host = new Host("", seed: 1, window: false);
        Assert.Single(Reminders.Schedule(0));
        EncryptedPrefs.SetString("MyTarvoData", "1|");
        Assert.Equal("Tarvo League Tournament", Reminders.Schedule(0)[0].Title);
        EncryptedPrefs.SetString("SO_Tarvo", "a level");
        // ToList makes the three schedules once. Left lazy, each assertion below would schedule
        // anew and shift the turns.
        var both = Enumerable.Range(0, 3).Select(_ => Reminders.Schedule(3)).ToList();

        Assert.Equal([true, false, true], both.Select(notes => notes[0].Text.StartsWith("Unfinished Match in", StringComparison.Ordinal)));
        Assert.Equal(["1", "1010", "1011", "1012", "1001"], both[0].Select(note => note.Id));
        Assert.Equal([3, 2, 4, 6, 1], both[0].Select(note => (int)note.Delay.TotalDays));
        CONTROLLER.gameMode = CONTROLLER.GameMode.BattingMultiplayer;
        Assert.Single(Reminders.Schedule(0));
    }
}
