/*
 * Enters the asked match, runs the host step by step while Choosing answers what the game asks,
 * and hands over to the window once the bowler is shown or the steps run out.
 */
using Engine;
using Game;

namespace Tools.Matches;

/// <summary>Opens the window on a match at its first ball: no menus, no toss, the openers are named.</summary>
internal sealed class PlayCommand : Command
{
    private const int LongestWay = 6000;

    public override string Usage => $"play [--overs 2|5|10|20] {AskedMatch.Options}     opens the window on a match at its first ball";

    public override int? Run(string[] words)
    {
        // The match is entered by the index of its length, not by its overs; an unlisted length
        // gives -1.
        var length = Array.IndexOf(SoakCommand.Lengths, Number(words, "--overs", 2));
        if (length < 0)
        {
            return null;
        }
        AskedMatch.Enter(words, length);
        using var host = new Host("", seed: null, window: true, [("Start", () => new SoundFirst()), .. GameScenes.All]);
        // One step comes first because the loop reads GroundPlay.Live at once.
        host.RunSteps(1);
        for (var step = 0; step < LongestWay && GroundPlay.Live!.action != GroundAction.ZoomToBowler; step++)
        {
            host.RunSteps(1);
            Choosing.Answer(GroundPlay.Live!.GameModelScript);
        }
        host.Play();
        return 0;
    }
}
