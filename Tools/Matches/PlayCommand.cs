using Engine;
using Game;

namespace Tools.Matches;

/// <summary>Opens the window on a match at its first ball: no menus, no toss, the openers are named.</summary>
internal sealed class PlayCommand : Command
{
    private const int LongestWay = 6000;

    public override string Usage => "play [--overs 2|5|10|20] [--side bat|bowl]     opens the window on a match at its first ball";

    public override int? Run(string[] words)
    {
        QuickMatch.Enter();
        var length = Array.IndexOf(CONTROLLER.Overs, Number(words, "--overs", 2));
        if (length < 0)
        {
            return null;
        }
        QuickMatch.Enter(length);
        (CONTROLLER.skipToss, CONTROLLER.meFirstBatting) = (true, Option(words, "--side") == "bowl" ? 0 : 1);
        using var host = new Host("", seed: null, window: true, [("Start", () => new SoundFirst()), .. GameScenes.All]);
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
