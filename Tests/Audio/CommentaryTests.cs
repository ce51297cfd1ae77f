/*
 * Tests when commentary is heard, in what order and how loud. Speaking builds a Hearing whose
 * commentator is a Script, which hands out the given lines one by one as remarks are asked for.
 * Tests then enqueue cues, let time pass with Listen, and judge by the loudness it returns and by
 * the starts in News. Both cover only the time since they were last read, so the order of these
 * calls matters.
 */
namespace Tests;

public sealed class CommentaryTests
{
    private const string Clips = "Commentary/EnglishTarvo/";

    /// <summary>
    /// Each clip lasts one second, 8000 samples at a rate of 8000, and its samples are all equal,
    /// so that a change in loudness can only come from the volume.
    /// </summary>
    public CommentaryTests() => Assets.Make("Sounds/" + Clips + "Test", _ => new Sound([.. Enumerable.Repeat((short)9000, 8000)], channels: 1, rate: 8000));

    /// <summary>
    /// The cases show the rule for delays: 0 stands for the usual half second, a negative one for
    /// no wait at all, and others are taken as they are.
    /// </summary>
    [Theory]
    [InlineData(0, .5f)]
    [InlineData(.1f, .1f)]
    [InlineData(2, 2)]
    [InlineData(-1, 0)]
    public void A_line_waits_as_long_as_it_was_asked_to(float delay, float expected)
    {
        using var hearing = Speaking("TestA");
        var asked = Clock.Real;
        hearing.Sound.EnqueueCommentary(1, 0, delay);
        hearing.Listen(3);
        Assert.Equal(expected, Assert.Single(hearing.News).Time - asked, .04f);
    }

    [Theory]
    [InlineData("Ground", true)]
    [InlineData("MP_Ground", false)]
    public void Two_friends_hear_each_other_and_no_commentator(string ground, bool isCommented)
    {
        using var hearing = Speaking("TestA");
        hearing.Enter(ground);
        // Also clears what was heard before, so that only this scene's sounds count.
        hearing.BeginMatch();
        hearing.Sound.EnqueueCommentary(1, 0, 0);
        hearing.Listen(1);
        Assert.Equal(isCommented, hearing.News.Any(static each => each.Sound == Clips + "TestA"));
    }

    [Fact]
    public void Lines_follow_each_other_whatever_the_pace_of_the_game()
    {
        using var hearing = Speaking("TestA", "TestB", "TestC");
        for (var line = 0; line < 3; line++)
        {
            // All three are asked for before any time passes, so two must wait in the queue.
            hearing.Sound.EnqueueCommentary(1, 0, 0);
        }
        Clock.Scale = .25f;
        hearing.Listen(1.5f);
        Clock.Scale = 4;
        hearing.Listen(1.8f);
        Clock.Scale = 1;
        hearing.Listen(2);
        var news = hearing.News;
        Assert.Equal([Clips + "TestA", Clips + "TestB", Clips + "TestC"], news.Select(each => each.Sound));
        // A clip lasts a second, so starts at least that far apart mean that no line talks over
        // another.
        Assert.All(news.Zip(news.Skip(1)), pair => Assert.InRange(pair.Second.Time - pair.First.Time, 1, 3.1f));
        Assert.False(hearing.Sound.commentaryIsPlaying);
    }

    [Fact]
    public void A_pause_holds_the_line_and_lets_it_end()
    {
        using var hearing = Speaking("TestA", "TestB");
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        hearing.Listen(.5f);
        Clock.Scale = 0;
        hearing.Sound.ToggleCommentaryPlayPause(false);
        // Leaves a moment for the sound to stop before silence is demanded.
        hearing.Listen(.1f);
        Assert.Equal(0, hearing.Listen(3));
        Clock.Scale = 1;
        hearing.Sound.ToggleCommentaryPlayPause(true);
        Assert.True(hearing.Listen(.3f) > .1f);
        // Still the first start alone: TestA went on from where it was held and did not begin
        // anew. Reading it clears News, so that TestB stands alone below.
        Assert.Single(hearing.News);
        hearing.Listen(.4f);
        Assert.Equal(Clips + "TestB", Assert.Single(hearing.News).Sound);
    }

    [Fact]
    public void Who_interrupts_is_heard_after_the_fade_at_full_volume()
    {
        using var hearing = Speaking("TestA", "TestB", "!TestC");
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        var loudness = hearing.Listen(.2f);
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        hearing.Listen(.6f);
        // Listen returns the loudest moment, so this whole stretch lies in the quiet of the fade.
        Assert.True(hearing.Listen(.05f) < loudness / 4);
        hearing.Listen(.1f);
        Assert.Equal(loudness, hearing.Listen(.5f), .01f);
        // TestB was waiting when TestC cut in, and is dropped with the line that was cut.
        Assert.Equal([Clips + "TestA", Clips + "TestC"], hearing.News.Select(each => each.Sound));
    }

    /// <summary>The line before ends by itself, and its fade with it.</summary>
    [Fact]
    public void Who_interrupts_at_the_last_moment_is_heard_to_the_end()
    {
        // TestA lasts one second, so the interruption at .9 falls into its last tenth.
        using var hearing = Speaking("TestA", "!TestB");
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        hearing.Listen(.9f);
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        hearing.Listen(.9f);
        Assert.True(hearing.Listen(.1f) > .1f);
    }

    /// <summary>The next one waits for that, and is heard at full volume from its first word to its last.</summary>
    [Fact]
    public void A_remark_that_is_skipped_dies_away()
    {
        using var hearing = Speaking("TestA", "TestB");
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        var loudness = hearing.Listen(.3f);
        hearing.Sound.SkipCommentary();
        // Counts as over at once, though its sound is still dying away below.
        Assert.False(hearing.Sound.commentaryIsPlaying);
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        Assert.InRange(hearing.Listen(.1f), loudness / 2, loudness);
        hearing.Listen(.1f);
        Assert.InRange(hearing.Listen(.1f), loudness / 20, loudness / 2);
        hearing.Listen(.1f);
        // Nine short looks instead of one long: Listen tells only the loudest moment, so a single
        // look would hide a dip. The tenths before and after leave room for the clip's edges.
        for (var part = 0; part < 9; part++)
        {
            Assert.Equal(loudness, hearing.Listen(.1f), .01f);
        }
        hearing.Listen(.1f);
        Assert.Equal(0, hearing.Listen(1));
    }

    [Fact]
    public void A_remark_that_is_skipped_in_a_pause_is_never_heard_again()
    {
        using var hearing = Speaking("TestA");
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        hearing.Listen(.3f);
        Clock.Scale = 0;
        hearing.Sound.ToggleCommentaryPlayPause(false);
        hearing.Listen(.1f);
        hearing.Sound.SkipCommentary();
        // Silence is asked for twice: here in the pause, and again after going on, when a line
        // merely held would come back.
        Assert.Equal(0, hearing.Listen(.5f));
        Clock.Scale = 1;
        hearing.Sound.ToggleCommentaryPlayPause(true);
        Assert.Equal(0, hearing.Listen(1));
    }

    [Fact]
    public void Nobody_speaks_after_the_match_was_left()
    {
        // One line for each moment: heard before leaving, interrupting just as the match is left,
        // and asked for in the menu. Only the first may begin.
        using var hearing = Speaking("TestA", "!TestB", "TestC");
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        hearing.Listen(.2f);
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        hearing.Enter("MainMenu");
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        hearing.Listen(.4f);
        Assert.Equal(0, hearing.Listen(3));
        Assert.Single(hearing.News);
    }

    [Fact]
    public void Replays_are_not_talked_about()
    {
        using var hearing = Speaking("TestA");
        // Set after the Hearing is built and before the cue, which is asked for while the replay
        // shows.
        CONTROLLER.ReplayShowing = true;
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        hearing.Listen(1);
        Assert.Empty(hearing.News);
    }

    /// <param name="lines">Said one after the other; "!" before one that interrupts.</param>
    private static Hearing Speaking(params string[] lines)
    {
        var hearing = new Hearing();
        hearing.Sound.Commentator = new Script(new(lines));
        return hearing;
    }

    /// <summary>
    /// Each Pick takes one line off the queue and fails on an empty one, so a test must supply a
    /// line for every remark that is picked.
    /// </summary>
    private sealed class Script(Queue<string> lines) : ICommentator
    {
        public Remark? Pick(CueEvent told) => lines.Dequeue() is var line && line.StartsWith('!')
            ? new Remark(line[1..], RemarkTurn.Interrupt)
            : new Remark(line);
    }
}
