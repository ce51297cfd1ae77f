/*
 * Covers game time, real time and what depends on them: scale, delays, waits, quiet threads and,
 * at the end, random draws. Time passes only through RunSteps, 60 steps to a second, so the tests
 * can name the exact step at which something must happen.
 */
namespace Tests;

public sealed class TimeTests
{
    [Theory]
    [InlineData(1, 10)]
    [InlineData(.2f, 2)]
    [InlineData(0, 0)]
    public void Scale_slows_game_time_but_never_real_time(float scale, float seconds)
    {
        using var host = TestScene.Play();
        Clock.Scale = scale;
        host.RunSteps(600);
        Assert.Equal(seconds, Clock.Now, .001f);
        Assert.Equal(10, Clock.Real, .001f);
    }

    /// <summary>A busy machine may hold up those who give way for minutes.</summary>
    [Fact]
    public async Task What_play_waits_for_is_done_though_those_who_give_way_get_no_turn()
    {
        var (threads, turn) = (new QuietThreads(1), new TaskCompletionSource());
        // Blocks the only thread until the end. The second task can then run only because
        // AreAwaited is set; otherwise WaitAsync gives up after 30 seconds.
        _ = Task.Factory.StartNew(turn.Task.Wait, CancellationToken.None, TaskCreationOptions.None, threads);
        QuietThreads.AreAwaited = true;
        try
        {
            await Task.Factory.StartNew(static () => { }, CancellationToken.None, TaskCreationOptions.None, threads).WaitAsync(TimeSpan.FromSeconds(30));
        }
        finally
        {
            QuietThreads.AreAwaited = false;
            turn.SetResult();
        }
    }

    [Fact]
    public void A_step_keeps_its_length_when_it_changes_the_scale()
    {
        using var host = TestScene.Play<Brake>(out var brake);
        host.RunSteps(2);
        // Brake sets the scale to 0 before it reads Delta. The first step still has its full
        // length, and only the second has none.
        Assert.Equal([Clock.Step, 0], brake.Lengths);
    }

    [Fact]
    public void A_pause_holds_delays_but_not_those_of_no_time_and_ends_real_waits()
    {
        using var host = TestScene.Play<Diary>(out var diary);
        Clock.Scale = 0;
        host.RunSteps(1);
        diary.After(0, diary.Note);
        diary.After(.01f, diary.Note);
        diary.Run(diary.RealSecond);
        Assert.Empty(diary.Lines);
        host.RunSteps(1);
        Assert.Equal(["note"], diary.Lines);
        // With the step before and the one after, these make 60, the real second that RealSecond
        // waits for although the scale is 0.
        host.RunSteps(58);
        Assert.Equal(["note"], diary.Lines);
        host.RunSteps(1);
        Assert.Equal(["note", "a second"], diary.Lines);
        Clock.Scale = 1;
        host.RunSteps(2);
        Assert.Equal(["note", "a second", "note"], diary.Lines);
    }

    [Fact]
    public void After_a_month_the_next_scene_still_tells_one_step_from_another()
    {
        // At 2,592,000 seconds neighbouring floats lie .25 apart, so a step of a sixtieth would
        // vanish. The scale adds a second month of game time within 60 steps.
        const float month = 30 * 86_400;
        using var host = TestScene.Play();
        Clock.Skip(month);
        Clock.Scale = month;
        host.RunSteps(60);
        Scene.Load("Second");
        host.RunSteps(2);
        var (now, real) = (Clock.Now, Clock.Real);
        host.RunSteps(1);
        // Exact equality holds only if both clocks are small again and the scale is no longer a
        // month.
        Assert.Equal((Clock.Step, Clock.Step), (Clock.Now - now, Clock.Real - real));
    }

    [Fact]
    public void Draws_stay_in_their_bounds()
    {
        using var host = TestScene.Play();
        // Below leaves out its upper bound and UpTo includes it. With bounds the wrong way round
        // Below gives the first, while Real draws between the two.
        Assert.Equal(-1, Dice.Below(-1, -2));
        Assert.Equal([1, 2, 3], Enumerable.Range(0, 100).Select(_ => Dice.UpTo(1, 3)).Distinct().Order());
        Assert.Equal([1, 2], Enumerable.Range(0, 100).Select(_ => Dice.Below(1, 3)).Distinct().Order());
        Assert.All(Enumerable.Range(0, 100), _ => Assert.InRange(Dice.Real(2, -1), -1, 2));
    }

    private sealed class Brake : Component
    {
        public List<float> Lengths { get; } = [];

        protected override void Step()
        {
            Clock.Scale = 0;
            Lengths.Add(Clock.Delta);
        }
    }
}
