using System.Diagnostics;
using System.Globalization;
using Game;
using Tools.Watching;

namespace Tools.Matches;

internal sealed class SoakCommand : Command
{
    /// <summary>Overs a side that the game offers.</summary>
    public static readonly int[] Lengths = [2, 5, 10, 20];

    /// <summary>In place of a camera.</summary>
    public const int ByChance = -1;

    public override string Usage => "soak [--matches N] [--overs K] [--seed S] [--camera 0|1] [--clicks no] [--film STEP --to DIR]     plays whole matches by mouse and keys, from the toss to the menu, with whatever a player may have chosen, and tells what flashes, leaps or is not seen in their picture, or draws it; or with every scene, replay and review to its end";

    public override int? Run(string[] words)
    {
        var (matches, seed) = (Number(words, "--matches", 8), Number(words, "--seed", 1));
        var overs = Array.IndexOf(Lengths, Number(words, "--overs", 2));
        if (overs < 0)
        {
            return null;
        }
        return SharedMatches.IsPart(words) || StepFilm.IsAsked(words)
            ? PlayAlone(matches, overs, seed, Option(words, "--clicks") != "no", Number(words, "--camera", ByChance))
            : PlayInParts(words, matches, seed);
    }

    private static int PlayInParts(string[] words, int matches, int seed)
    {
        var watch = Stopwatch.StartNew();
        var (balls, runs, wickets, faults) = (0, 0, 0, 0);
        var broken = SharedMatches.Play("soak", words, matches, seed, line =>
        {
            if (line.Split(' ') is ["played", var b, var r, var w, var f])
            {
                (balls, runs) = (balls + Int(b), runs + Int(r));
                (wickets, faults) = (wickets + Int(w), faults + Int(f));
            }
            else
            {
                Console.WriteLine(line);
            }
        });
        faults += broken;
        Console.WriteLine(
            $"{matches} matches, {balls} balls, {runs} runs, {wickets} wickets, {faults} faults, {watch.Elapsed.TotalSeconds:0} s.");
        return faults == 0 ? 0 : 1;

        static int Int(string word) => int.Parse(word, CultureInfo.InvariantCulture);
    }

    private static int PlayAlone(int matches, int overs, int seed, bool clicks, int camera)
    {
        var (played, faults) = (new List<SoakMatch>(), 0);
        Reached.Claim([.. BallKind.All, .. ChosenMatch.All, "a booster"]);
        Reached.Claim(clicks ? ["a super over"] : Stagings.All.Select(static scene => SceneOf(scene.Name)));
        for (var match = seed; match < seed + matches; match++)
        {
            CONTROLLER.cameraType = camera;
            var (patient, viewer) = (new RandomPlayer { HasReviews = true }, new Viewer());
            played.Add(clicks ? SoakMatch.PlayByMouse(match, overs, viewer, isCurious: true) : SoakMatch.Play(match, overs, replays: true, patient, hasChosen: true));
            viewer.Tell(match);
            faults += viewer.Faults.Count;
            foreach (var (scene, times) in patient.Scenes)
            {
                Reached.Count(SceneOf(scene), times);
            }
            played[^1].Balls.ForEach(static ball => Reached.Count(BallKind.Of(ball)));
            Reached.Count("a super over", played[^1].HasSuperOver ? 1 : 0);
            Reached.Count("a booster", played[^1].Boosts);
            if (played[^1].Fault is { } fault)
            {
                faults++;
                Console.WriteLine($"seed {match}, ball {played[^1].Balls.Count}: {fault}");
            }
        }
        var balls = played.SelectMany(match => match.Balls).ToArray();
        Console.WriteLine($"played {balls.Length} {balls.Sum(ball => ball.Runs + ball.Extras)} {balls.Count(ball => ball.Wicket > 0)} {faults}");
        return 0;
    }

    private static string SceneOf(string name) => $"scene {name}";
}
