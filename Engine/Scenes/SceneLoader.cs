namespace Engine;

/// <summary>Loads the scenes of a game, one after the other, and tells everybody in them.</summary>
internal sealed class SceneLoader((string Name, Func<Scene> Make)[] scenes)
{
    private (string Name, Scene Scene, Task<Action> Needs)? next;

    /// <summary>The scene that was asked for and has not begun.</summary>
    public static string? Wanted { get; set; }

    /// <summary>The scene that will be asked for soon.</summary>
    public static string? Expected { get; set; }

    public static float Progress { get; private set; } = 1;

    /// <summary>Goes on with a change of scenes, if one is wanted.</summary>
    /// <param name="waits">True where the step lasts until the next scene has all it needs, so that no run differs from another.</param>
    public void Change(bool waits)
    {
        if ((Wanted ?? Expected) is not { } name)
        {
            return;
        }
        if (next?.Name != name && !Prepare(name))
        {
            Wanted = Expected = null;
            return;
        }
        if (Wanted is not null && next is { } ready && (waits || ready.Needs.IsCompleted))
        {
            (next, Wanted, Expected) = (null, null, null);
            Leave(withKept: false);
            try
            {
                ready.Needs.GetAwaiter().GetResult()();
                Enter(ready.Name, ready.Scene);
                Progress = 1;
            }
            catch (Exception fault) when (ready.Scene.Refuge is not null && Log.Survives(fault))
            {
                World.Building = false;
                Leave(withKept: false);
                Wanted = ready.Scene.Refuge;
                Change(waits: true);
            }
        }
    }

    /// <summary>Ends the game: all objects leave, also those that outlive a scene.</summary>
    public static void Close()
    {
        Leave(withKept: true);
        World.Clear();
        Wanted = Expected = null;
    }

    private bool Prepare(string name)
    {
        var found = Array.Find(scenes, each => each.Name == name);
        if (found.Make is null)
        {
            Log.Fault($"There is no scene \"{name}\".");
            return false;
        }
        var scene = found.Make();
        next = (name, scene, Gather(scene));
        return true;
    }

    /// <summary>A fault waits until the scene is wanted.</summary>
    private static async Task<Action> Gather(Scene scene)
    {
        Progress = 0;
        var needs = scene.Needs.ToArray();
        return await Task.Run(() => Assets.Prepare(needs, done => Progress = done));
    }

    /// <summary>The last scene may have been left while its time stood still.</summary>
    private void Enter(string name, Scene scene)
    {
        Clock.Scale = 1;
        Clock.CountAnew();
        (World.Building, World.Entering) = (true, true);
        (World.Scene, scene.Name) = (scene, name);
        scene.Build();
        World.Building = false;

        World.Tell(Wiring.Check);
        World.Tell(static each => each.Settle());
        World.Entering = false;
        World.Tell(static each => each.Notice(each.Owner.Visible));
        var index = Array.FindIndex(scenes, each => each.Name == name);
        World.Tell(each => each.Enter(name, index));
    }

    /// <summary>Hides all before any is removed, so that one that saves something as it leaves still finds the others.</summary>
    private static void Leave(bool withKept)
    {
        World.Entering = true;
        World.Tell(each =>
        {
            if (withKept || !each.Owner.Kept)
            {
                each.Notice(false);
            }
        });
        Preferences.Flush();
        World.Scene?.Root.Vanish();
        foreach (var top in withKept ? World.Kept : [])
        {
            top.Vanish();
        }
        World.HasGone = true;
        World.Sweep();
        World.Entering = false;
        World.Scene = null;
    }
}
