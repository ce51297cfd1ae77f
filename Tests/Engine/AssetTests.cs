/*
 * Checks how Assets makes what a scene needs, keeps it and lets it go. Assets.Make registers a
 * maker for a prefix, a Room names paths below it as its needs, and Scene.Load brings that room
 * in. One test counts the Crests made and compares them by identity; the other holds a maker back
 * and sees whether steps still run.
 */
namespace Tests;

public sealed class AssetTests
{
    private static int made;

    [Fact]
    public void A_scene_finds_its_needs_made_and_keeps_them_to_its_end()
    {
        // The counter is static and the other test raises it too.
        made = 0;
        Assets.Make("Crests/", path => path.EndsWith("none", StringComparison.Ordinal) ? null : new Crest(path));
        using var host = new Host("", seed: 1, window: false, ("A", () => new Room()), ("B", () => new Room("Crests/1", "Crests/2", "Crests/none")));
        Scene.Load("B");
        host.RunSteps(1);
        Assert.Equal(2, made);
        var crest = Assets.Read<Crest>("Crests/1");
        Assert.Same(crest, Assets.Read<Crest>("Crests/1"));
        Assert.Equal(2, made);
        Assert.Null(Assets.Read<Crest>("Crests/none"));
        Assert.Null(Assets.Read<string>("Crests/1"));
        Assert.Equal(2, Log.Lines.Count);

        Scene.Load("B");
        host.RunSteps(1);
        // B needs the crest again, so it outlives the change of scene. A does not need it, and
        // after A has come the old one is gone.
        Assert.Same(crest, Assets.Read<Crest>("Crests/1"));
        Scene.Load("A");
        host.RunSteps(1);
        Assert.NotSame(crest, Assets.Read<Crest>("Crests/1"));
    }

    [WindowFact]
    public void Play_goes_on_while_the_next_scene_is_made()
    {
        App.HideWindow();
        using var ready = new ManualResetEventSlim();
        Assets.Make("Slow/", path =>
        {
            // Blocks until the tenth step sets the event. If this ran on the thread that plays, no
            // step would follow and the event would never be set.
            ready.Wait();
            return new Crest(path);
        });
        var steps = 0;
        using var host =
            new Host("", seed: 1, window: true, ("A", () => new Room(() => new Hurry(Count))), ("B", () => new Room(() => new Hurry(App.Quit), "Slow/1")));
        host.Play();
        Assert.True(steps >= 10);

        void Count()
        {
            Scene.Load("B");
            if (++steps == 10)
            {
                Assert.Equal(0, Scene.Progress);
                ready.Set();
                // Once B is made it can replace A, and its Hurry quits the app, which ends Play.
                SpinWait.SpinUntil(() => Scene.Progress == 1);
            }
        }
    }

    private sealed class Crest
    {
        public Crest(string path)
        {
            // Makers may run beside the playing thread, so a plain increment could lose a count.
            Interlocked.Increment(ref made);
            Path = path;
        }

        public string Path { get; }
    }

    private sealed class Room(Func<Component>? make, params string[] needs) : Scene
    {
        public Room(params string[] needs)
            : this(null, needs)
        {
        }

        public override IEnumerable<string> Needs => needs;

        public override void Build()
        {
            if (make is not null)
            {
                new SceneObject("clock", Root).Add(make());
            }
        }
    }

    private sealed class Hurry(Action act) : Component
    {
        protected override void Step() => act();
    }
}
