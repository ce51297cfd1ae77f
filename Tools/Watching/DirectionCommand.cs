/*
 * Runs whole matches step by step with a scripted player and lets two sorts of observers look
 * after each step. The viewer is new for each match and tells its result when that match ends. The
 * watches live through all matches and tell their sums once at the end.
 */
using Engine;
using Game;
using Tools.Matches;

namespace Tools.Watching;

/// <summary>Plays matches without a window and tells what their pictures show, and what would trouble a viewer.</summary>
internal sealed class DirectionCommand : Command
{
    private const int Longest = 200000;

    public override string Usage => "direction [--matches N] [--camera 0|1] [--seed S] [--women yes] [--replays yes] [--faults yes] [--film STEP --to DIR]     tells how much of live play shows lawn alone, or nobody, and what else would trouble a viewer, ball by ball if asked";

    public override int? Run(string[] words)
    {
        IWatch[] watches = [new PhaseWatch(), new PairWatch(), new ShotWatch(), new ReplayWatch(), new FlashWatch(), new WicketWatch(), new BodyWatch()];
        _ = StepFilm.IsAsked(words);
        var seed = Number(words, "--seed", 1);
        // The match number is also the seed: --seed 5 with --matches 3 plays 5, 6 and 7. By its
        // parity the side that bats first changes from match to match.
        for (var match = seed; match < seed + Number(words, "--matches", 3); match++)
        {
            AskedMatch.Enter(words);
            (CONTROLLER.ActionReplayToggle, CONTROLLER.meFirstBatting) = (Option(words, "--replays") is null ? 0 : 1, (match + 1) % 2);
            using var host = StepFilm.Open(match, ("Ground", () => new GroundScene()), ("W_Ground", () => new GroundScene()));
            new SceneObject("Player").Add(new ScriptedPlayer(misses: 25) { ReadingSeconds = 2.5f });
            var viewer = new Viewer();
            Watch(host, viewer, watches);
            viewer.Tell(match);
        }
        Array.ForEach(watches, watch => watch.Tell(everyOne: Option(words, "--faults") is not null));
        return 0;
    }

    private static void Watch(Host host, Viewer viewer, IWatch[] watches)
    {
        var ground = GroundPlay.Live!;
        // The limit ends a match that never gets to its own end.
        for (var step = 0; step < Longest && !AskedMatch.IsOver; step++)
        {
            host.RunSteps(1);
            viewer.Look();
            StepFilm.Asked?.Look(host);
            Array.ForEach(watches, watch => watch.Look(ground));
        }
    }
}
