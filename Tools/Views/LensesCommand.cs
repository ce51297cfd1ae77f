using System.Globalization;
using Engine;
using Game;
using Tools.Watching;

namespace Tools.Views;

/// <summary>No camera of a scene may stand inside somebody, right behind him, or among the spectators.</summary>
internal sealed class LensesCommand : Command
{
    private const int LongestSeconds = 40;

    /// <summary>Metres round a lens in which nobody has room, and metres before it in which one man hides the others.</summary>
    private const float Inside = .6f, Behind = 2, Shoulders = .3f, Tall = 2.1f;

    /// <summary>Figures that play in scenes alone.</summary>
    private static readonly string[] others = [Who.StandIn, Who.SecondStandIn, Who.Guest];

    public override string Usage =>
        "lenses [NAME...]     plays every scene on all eight grounds and tells whose camera stands inside somebody, right behind him, or in a stand";

    public override int? Run(string[] words)
    {
        var (faults, scenes) = (0, StagedScene.All.Where(scene => words.Length == 0 || words.Contains(scene.Name)).ToArray());
        for (var place = 0; place < StadiumPlans.All.Length; place++)
        {
            QuickMatch.Enter();
            using var host = StagedScene.Open($"{place}", window: false);
            foreach (var (scene, way) in scenes.SelectMany(static scene => Enumerable.Range(0, scene.Ways).Select(way => (scene, way))))
            {
                foreach (var (fault, seconds) in Watch(host, scene, way))
                {
                    faults++;
                    Console.WriteLine(
                        string.Create(CultureInfo.InvariantCulture, $"{StadiumPlans.All[place].Name}, {scene.Name} {way}: {fault} for {seconds:0.0} s"));
                }
            }
        }
        Console.WriteLine($"{scenes.Length} scenes on {StadiumPlans.All.Length} grounds, {faults} faults.");
        return faults == 0 ? 0 : 1;
    }

    private static Dictionary<string, float> Watch(Host host, StagedScene scene, int way)
    {
        var (director, seen) = ((StagedScenes)Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!, new Dictionary<string, float>());
        director.Way = way;
        scene.Begin(host, director);
        host.RunSteps(1);
        for (var step = 0; scene.IsOn(director) && step < LongestSeconds * 60; step++)
        {
            host.RunSteps(1);
            if (Fault(GroundPlay.Live!, Camera.Current!.Owner) is { } fault)
            {
                seen[fault] = seen.GetValueOrDefault(fault) + Clock.Step;
            }
        }
        return seen;
    }

    private static string? Fault(GroundPlay ground, SceneObject eye)
    {
        var near = LivePicture.Anybody(ground).Concat(others.Select(Scene.Current.Find).OfType<SceneObject>())
            .Where(static person => person.Visible && person.Get<Visual>() is not { Enabled: false })
            .Where(person => eye.Position.Y < Tall && GroundPlan.Distance(person.Position, eye.Position) < Behind)
            .Select(person => (person.Name, Place: eye.ToLocal(person.Position with { Y = eye.Position.Y }))).ToArray();
        return Array.Find(near, static each => each.Place.Length() < Inside) is { Name: not null } inside ? $"inside {inside.Name}"
            : Array.Find(near, static each => each.Place.Z > 0 && MathF.Abs(each.Place.X) < Shoulders) is { Name: not null } before
                ? $"right behind {before.Name}"
            : StadiumPlans.Now.IsAmongSpectators(ground.Dressing.StadiumAssetScript!.Owner.ToLocal(eye.Position))
                ? "in a stand"
            : null;
    }
}
