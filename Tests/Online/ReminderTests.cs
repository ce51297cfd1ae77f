namespace Tests;

public sealed class ReminderTests
{
    [Fact]
    public void An_unfinished_match_and_a_tournament_take_turns_before_the_tips()
    {
        using var host = new Host("", seed: 1, window: false);
        var both = Enumerable.Range(0, 3).Select(_ => Reminders.Schedule(("Quick Play", "3-45"), ("Semi final", "Tarvo League"), 3)).ToList();

        Assert.Equal(["3-45", "Tarvo League", "3-45"], both.Select(notes => notes[0].Title));
        Assert.Equal(["1", "1010", "1011", "1012", "1001"], both[0].Select(note => note.Id));
        Assert.Equal([3, 2, 4, 6, 1], both[0].Select(note => (int)note.Delay.TotalDays));
        Assert.Equal("Tarvo League", Reminders.Schedule(null, ("Semi final", "Tarvo League"), 0)[0].Title);
        Assert.Single(Reminders.Schedule(null, null, 0));
    }
}
