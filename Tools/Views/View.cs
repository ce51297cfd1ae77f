using Engine;
using Game;
using Tools.Matches;
using Tools.Views.Demo;

namespace Tools.Views;

/// <summary>Something to look at: a scene some steps after its start.</summary>
/// <param name="Play">What begins when the scene stands.</param>
internal sealed record View(string Name, Func<Scene> Scene, int Steps, Action? Play = null)
{
    public static IReadOnlyList<View> All { get; } =
    [
        new("ball", () => new GroundScene(), 270, () => GroundController.instance!.StartBowling()),
        new("bowling", () => new GroundScene(), 90, () =>
        {
            (CONTROLLER.BattingTeamIndex, CONTROLLER.BowlingTeamIndex) = (1, 0);
            GroundController.instance!.GameModelScript.BowlNextBall();
        }),
        new("over", () => new GroundScene(), 600, () =>
        {
            QuickMatch.Enter();
            CONTROLLER.ActionReplayToggle = 1;
            new SceneObject("RandomPlayer").Add(new RandomPlayer());
        }),
        new("broadcast", () => new DemoScene(new(-1, 7.1f, -35), new(-.1f, 0, .5f), 12.5f), 60),
        new("high", () => new DemoScene(new(-20, 38f, -70), new(5, 0, 10f), 45), 2),
        new("batsman", () => new DemoScene(new(5, 1.6f, 4.5f), new(0, 1, 8.8f), 24), 60),
        .. MatchViews.All,
    ];

    public static View? Find(string name) => All.FirstOrDefault(view => view.Name == name);

    /// <summary>Opens the view at its first step; the same each time, and without a trace on the disk.</summary>
    public Host Open()
    {
        QuickMatch.FillSides();
        var host = new Host("", seed: 1, window: true, (Name, Scene));
        Play?.Invoke();
        return host;
    }
}
