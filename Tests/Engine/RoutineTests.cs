/*
 * These tests pin down when routines and delays of a component run, end or are cut off. Each plays
 * a scene, starts work on a Diary or a variant of it, moves time on only with RunSteps, and reads
 * the order of events from Lines. The small components at the end act from Ready, so that their
 * effect falls into the start of the scene.
 */
namespace Tests;

public sealed class RoutineTests
{
    [Fact]
    public void A_routine_that_restarts_itself_ends_with_its_host_and_delays_outlast_it()
    {
        using var host = TestScene.Play<Diary>(out var diary);
        diary.Run(diary.Blink);
        Assert.Equal(["blink"], diary.Lines);
        host.RunSteps(60);
        Assert.Equal(6, diary.Lines.Count);

        // The delay is asked for before its owner is switched off. Six lines plus "note" make
        // seven, so the delay still came while Blink wrote nothing more.
        diary.After(.5f, diary.Note);
        diary.Owner.On = false;
        host.RunSteps(60);
        Assert.Equal(7, diary.Lines.Count);
        Assert.Equal("note", diary.Lines[^1]);
        Assert.Throws<InvalidOperationException>(() => diary.Run(diary.Blink));
    }

    [Fact]
    public void Who_is_hidden_before_being_shown_runs_nothing()
    {
        // "a" is listed before "b", as Cover looks it up by name in its own Ready. The one "blink"
        // comes from the Run in Ready, which writes its first line at once.
        using var host = TestScene.Play(("a", () => new EagerDiary()), ("b", () => new Cover("a")));
        host.RunSteps(60);
        Assert.Equal(["blink"], Scene.Current.Find("a")!.Get<Diary>()!.Lines);
    }

    [Fact]
    public void A_base_class_stops_what_its_twin_overrides()
    {
        using var host = TestScene.Play<TwinDiary>(out var twin);
        twin.StartBase();
        twin.StopBase();
        host.RunSteps(100);
        Assert.Equal(["twin blink"], twin.Lines);
    }

    [Fact]
    public void Halting_a_method_ends_what_that_method_started()
    {
        using var host = TestScene.Play<TwinDiary>(out var diary);
        diary.Run(diary.Blink);
        diary.Run(diary.Blink);
        // This run gets an enumerator, not the method, so Halt has no method to match it by. Only
        // the third run therefore reaches "twin opens".
        var other = diary.Run(diary.Blink());
        diary.Halt(diary.Blink);
        host.RunSteps(61);
        Assert.Equal(["twin blink", "twin blink", "twin blink", "twin opens"], diary.Lines);
        Assert.False(other.Running);
    }

    [Fact]
    public void Routines_wait_for_each_other_for_tweens_and_for_work_of_other_threads()
    {
        using var host = TestScene.Play<Diary>(out var diary);
        var work = new TaskCompletionSource();
        diary.Run(Wait());
        host.RunSteps(30);
        Assert.Equal(["tween"], diary.Lines);
        // Queued before the task completes, so within the same step "message" has to come before
        // "work".
        NextStep.Do(() => diary.Lines.Add("message"));
        work.SetResult();
        host.RunSteps(1);
        Assert.Equal(["tween", "message", "work"], diary.Lines);
        host.RunSteps(61);
        Assert.Equal(["a second", "routine"], diary.Lines[^2..]);

        IEnumerator<Wait> Wait()
        {
            yield return diary.Owner.Vary(0, 1, .2f, _ => { });
            diary.Lines.Add("tween");
            yield return work.Task;
            diary.Lines.Add("work");
            yield return diary.Run(diary.RealSecond);
            diary.Lines.Add("routine");
        }
    }

    private sealed class EagerDiary : Diary
    {
        protected override void Ready() => Run(Blink);
    }

    private sealed class Cover(string name) : Component
    {
        protected override void Ready() => Scene.Current.Find(name)!.On = false;
    }
}
