using Engine;
using Game;

namespace Tools.Views;

/// <summary>A scene that can be shown by itself.</summary>
/// <param name="Ways">How many ways there are to film it.</param>
internal sealed record StagedScene(string Name, int Ways, Action<StagedScenes> Start, Func<StagedScenes, bool> IsOn)
{
    public static IReadOnlyList<StagedScene> All { get; } =
    [
        Played("four-or-six-fists", Stagings.Fists, director => director.ShowBatsmanFourSixGeneric()),
        Played("four-or-six-gloves", Stagings.Gloves, director => director.ShowBatsmanFourSixHumanoid()),
    ];

    /// <summary>Plays until somebody waits for a ball, and lets nobody bowl it.</summary>
    public static void GoToNextBall(Host host)
    {
        View.RunSlowly(host, 300);
        for (var step = 0; step < 30000 && GroundController.instance!.action != GroundAction.BatsmanWaiting; step++)
        {
            host.RunSteps(1);
        }
    }

    /// <summary>Nobody bowls meanwhile.</summary>
    public void Begin(StagedScenes director)
    {
        director.bowlNextBall();
        GroundController.instance!.action = GroundAction.Parked;
        GroundController.instance.GameModelScript.HideAll();
        Start(director);
    }

    private static StagedScene Played(string name, Staging staging, Action<StagedScenes> start) =>
        new(name, staging.Takes.Length, start, director => director.Running == staging);
}

/// <summary>A ground whose director films in turn instead of by chance.</summary>
internal sealed class StagedGround : GroundScene
{
    protected override ScenePlay MakeDirector() => new StagedScenes();
}

internal sealed class StagedScenes : ScenePlay
{
    /// <summary>Which of several ways a scene takes.</summary>
    public int Way { get; set; }

    protected override Staging.Take ChooseTake(Staging scene) => scene.Takes[Way];

    protected override int ChooseWay(int count) => Way % count;
}
