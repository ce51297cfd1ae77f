using Engine;
using Game;

namespace Tools.Matches;

/// <summary>
/// Proves that a change left play as it was: then two traces of the same seeds are the same to the letter. Where only time
/// passes otherwise, they are without their first seven columns.
/// </summary>
internal sealed class TraceCommand : Command
{
    public override string Usage => "trace FILE [--seed S] [--matches N]     writes every change of score, players, pages, coins and steps of random matches";

    public override int? Run(string[] words)
    {
        if (words is not [var name, ..] || name.StartsWith('-'))
        {
            return null;
        }
        using var file = new StreamWriter(name) { NewLine = "\n" };
        var first = Number(words, "--seed", 1);
        for (var seed = first; seed < first + Number(words, "--matches", 4); seed++)
        {
            file.WriteLine($"match {seed} on paper");
            PlayOnPaper(seed, file);
            file.WriteLine($"match {seed} by chance, with every scene and replay");
            PlayOnGround(seed, file, new RandomPlayer { HasReviews = true }, replays: true);
            file.WriteLine($"match {seed} by mouse");
            PlayOnGround(seed, file, new MousePlayer(), replays: false);
        }
        return 0;
    }

    private static void PlayOnPaper(int seed, TextWriter file)
    {
        using var match = MatchTrial.AtRandom(seed);
        new SceneObject("Tracer").Add(new Tracer(file));
        match.PlayUntil();
        match.Faults.ForEach(file.WriteLine);
    }

    private static void PlayOnGround(int seed, TextWriter file, Component player, bool replays)
    {
        var match = SoakMatch.Play(seed, overs: 0, replays, player, scene: () => new TracedScene(file));
        file.WriteLine(match.Fault ?? "over");
    }

    private sealed class TracedScene(TextWriter file) : GroundScene
    {
        public override void Build()
        {
            base.Build();
            new SceneObject("Tracer", Root).Add(new Tracer(file));
        }
    }
}
