/*
 * Plays one match with a scripted player and hands each step to the motion traces, which do the
 * measuring and print the result at the end.
 */
using Engine;
using Game;
using Tools.Matches;

namespace Tools.Watching;

/// <summary>Measures in play how far feet slide while they stand, and how far from bat and hands the ball is when it meets them.</summary>
internal sealed class FeetCommand : Command
{
    private const int Longest = 30000;

    public override string Usage => $"feet {AskedMatch.Options} [--balls N] [--seed S] [--misses 22] [--jolts 8]     how far feet slide on the ground while a match is played, and how far bat, hands and ball are apart as they meet; and which changes of motion jolt most, whose hips shoot up, float or are beside his feet, who stands still in the picture, and who stands inside somebody else";

    public override int? Run(string[] words)
    {
        AskedMatch.Enter(words, overs: 1);
        CONTROLLER.ActionReplayToggle = 0;
        using var host = new Host("", Number(words, "--seed", 1), window: false, ("Ground", () => new GroundScene()));
        new SceneObject("Player").Add(new ScriptedPlayer(misses: Number(words, "--misses", 22)));
        var traces = new MotionTraces(GroundPlay.Live!);
        // Stops at the number of balls asked for, 12 if none is given, or after 30000 steps if
        // play does not get that far. Each measurement follows exactly one step of the host, so
        // none is skipped.
        for (var step = 0; step < Longest && traces.Balls < Number(words, "--balls", 12); step++)
        {
            host.RunSteps(1);
            traces.Step();
        }
        traces.Tell(Number(words, "--jolts", 8));
        return 0;
    }
}
