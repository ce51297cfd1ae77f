using System.Numerics;
using Engine;
using Game;
using Tools.Matches;
using Tools.Views.Demo;

namespace Tools.Views;

/// <summary>Something to look at: a scene some steps after its start.</summary>
/// <param name="Play">What begins when the scene stands.</param>
internal sealed record View(string Name, Func<Scene> Scene, int Steps, Action? Play = null)
{
    /// <summary>Steps between two pictures, and pictures, in which all bodies of a scene are made.</summary>
    private const int StepsAtOnce = 30, PicturesAtFirst = 10;

    private const int PauseInMilliseconds = 50;

    /// <summary>Steps in which a match comes to any moment.</summary>
    private const int LongestPlay = 90000;

    /// <summary>Everybody on the ground wears what he shall, if there is anybody.</summary>
    public static bool IsDressed => Engine.Scene.Current.Find("LoadCharacterAssets")?.Get<LoadCharacterAssets>() is not { IsDressed: false };

    public static IReadOnlyList<View> All { get; } =
    [
        .. MatchViews.Play,
        new("over", () => new GroundScene(), 600, () =>
        {
            QuickMatch.Enter();
            CONTROLLER.ActionReplayToggle = 1;
            new SceneObject("RandomPlayer").Add(new RandomPlayer());
        }),
        new("broadcast", () => new DemoScene(new(-1, 7.1f, -35), new(-.1f, 0, .5f), 12.5f), 60),
        new("wicket", () => new DemoScene(new(2.2f, 1, 7.5f), new(0, .5f, 10.4f), 40), 15,
            () => Engine.Scene.Current.Find("Stump1")!.Get<Motion>()!.Play("fastMidStump")),
        new("sparks", () => new DemoScene(new(5, 1.6f, 4.5f), new(0, 1.2f, 8.8f), 30), 40, Throw),
        new("high", () => new DemoScene(new(-20, 38f, -70), new(5, 0, 10f), 45), 2),
        new("batsman", () => new DemoScene(new(5, 1.6f, 4.5f), new(0, 1, 8.8f), 24), 60),
        .. MatchViews.Pages,
        .. MenuViews.All,
        .. MatchViews.Charts,
        .. LadderViews.All,
        .. LeagueViews.All,
        .. OnlineViews.All,
        .. LobbyViews.All,
        .. ContestViews.All,
    ];

    /// <summary>The view is of a match in play, at the first moment of this kind.</summary>
    public Func<GroundPlay, bool>? Moment { get; init; }

    /// <summary>A ball with a tail flies through a shower of sparks.</summary>
    private static void Throw()
    {
        var ball = new SceneObject("Ball") { Position = new Vector3(-3, 1, 4) };
        ball.Add(new Trail(.5f, .12f, new Vector4(.3f, .8f, 1, .9f), glows: true));
        ball.MoveTo(new Vector3(1, 2, 10), 1);
        new SceneObject("Sparks") { Position = new Vector3(1, 1, 9) }.Add(new Particles(new ParticleLook
        {
            Burst = 120,
            Rate = 100,
            Speed = 4,
            Spread = 60,
            Size = .06f,
            EndSize = .02f,
            Colour = new Vector4(1, .7f, .2f, 1),
            EndColour = new Vector4(1, .2f, 0, 0),
            Glows = true,
        }));
    }

    /// <summary>Besides those of the list, "fielder:Throw1,Throw2" and the like show figures in any of their states.</summary>
    public static View? Find(string name) => name.Split(':') is [var who, var states] && StateScene.Knows(who)
        ? new View(name, () => new StateScene(who, states.Split(',')), 1)
        : All.FirstOrDefault(view => view.Name == name) ?? GroundViews.Find(name);

    /// <summary>Opens the view at its first step; the same each time, and without a trace on the disk.</summary>
    /// <param name="level">Of graphics.</param>
    public Host Open(int level = 2)
    {
        QuickMatch.FillSides();
        (CONTROLLER.graphicsSetting, CONTROLLER.weatherCondition) = (level, "sunny");
        var host = new Host("", seed: 1, window: true, ("Ground", Scene));
        if (Moment is not null)
        {
            new SceneObject("Player").Add(new ScriptedPlayer(misses: 0));
            RunSlowly(host, StepsAtOnce * PicturesAtFirst);
            for (var step = 0; step < LongestPlay && !Moment(GroundPlay.Live!); step++)
            {
                host.RunSteps(1);
            }
        }
        Play?.Invoke();
        RunSlowly(host, 0);
        return host;
    }

    /// <summary>
    /// Bodies are made beside play and need a moment of real time: few steps go by until everybody wears his. Pages ask for
    /// portraits while they are drawn. Faces, which play has ready before it comes near, are awaited.
    /// </summary>
    public static void RunSlowly(Host host, int steps)
    {
        FineHeads.AreAwaited = Texture.AreAwaited = true;
        while (steps > 0 || !IsDressed)
        {
            var next = IsDressed ? Math.Min(steps, StepsAtOnce) : 1;
            host.RunSteps(next);
            host.Show();
            Task.Delay(PauseInMilliseconds).Wait();
            steps -= next;
        }
    }
}
