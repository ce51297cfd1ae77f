/*
 * Runs a match without a window, one step at a time, and prints figures on the fielding. A pattern
 * on the live play decides in each step whether a hit ball is in the field, and the edges of that
 * condition open and close a ball in one FieldTrace. After the loop the lists of the trace are
 * summed up and its faults told.
 */
using System.Globalization;
using Engine;
using Game;
using Tools.Matches;

namespace Tools.Watching;

/// <summary>Plays matches without a window and tells how the field went for the ball.</summary>
internal sealed class FieldingCommand : Command
{
    private const int Longest = 1000000;

    public override string Usage => $"fielding {AskedMatch.Options} [--balls 200] [--seed 1] [--faults yes]     dives without a ball, men who run into each other or stand beside a passing ball, and slow throws";

    public override int? Run(string[] words)
    {
        AskedMatch.Enter(words, overs: 3);
        CONTROLLER.ActionReplayToggle = 0;
        using var host = new Host("", Number(words, "--seed", 1), window: false, ("Ground", () => new GroundScene()));
        new SceneObject("Player").Add(new ScriptedPlayer(misses: 22));
        var (trace, wasOn) = (new FieldTrace(GroundPlay.Live!), false);
        // Longest ends the run even if neither the wanted number of balls nor the end of the match
        // is reached.
        for (var step = 0; step < Longest && trace.Ball < Number(words, "--balls", 200) && !AskedMatch.IsOver; step++)
        {
            host.RunSteps(1);
            // False too while there is no live play, so a ball that was on is then ended.
            var isOn = GroundPlay.Live is { action: GroundAction.AfterContact, ballHitTheBall: true, Umpiring.isUmpireInAction: false, replayModeValue: false };
            if (isOn && !wasOn)
            {
                trace.Begin();
            }
            else if (wasOn && !isOn)
            {
                trace.End();
            }
            wasOn = isOn;
            if (isOn)
            {
                trace.Step();
            }
        }
        Tell($"{trace.Ball} balls, dives, metres to the ball", trace.Dives);
        Tell("seconds from the hands to the throw", trace.Handlings);
        trace.Faults.Tell(everyOne: Option(words, "--faults") is not null);
        return 0;

        static void Tell(string what, List<float> all)
        {
            // An empty list becomes a single 0, so the indices below hold. Of 20 values the median
            // is sorted[10] and the 90th sorted[18]; of 10 values the 90th is already the
            // greatest.
            var sorted = all.Order().DefaultIfEmpty().ToList();
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{what}: {all.Count}, median {sorted[sorted.Count / 2]:0.00}, 90th {sorted[sorted.Count * 9 / 10]:0.00}, most {sorted[^1]:0.00}"));
        }
    }
}
