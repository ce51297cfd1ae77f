using Engine;
using Game;

namespace Tools.Matches;

/// <summary>The match that a command films or measures, by the options that all of them share.</summary>
internal static class AskedMatch
{
    public const string Options = "[--side bat|bowl] [--camera 0|1] [--ground 0] [--light sunny] [--women yes]";

    /// <summary>Whoever has played it sees nothing but its result. To be asked after each step: a tie leads on to a super over, which nobody plays.</summary>
    public static bool IsOver => GroundPlay.Live!.GameModelScript.action is MatchAction.Earnings or MatchAction.MatchOver;

    /// <summary>Enters it without a toss; the ground begins it.</summary>
    /// <param name="overs">See <see cref="QuickMatch.Enter"/>.</param>
    public static void Enter(string[] words, int overs = 0)
    {
        QuickMatch.Enter(overs, Command.Option(words, "--women") is null ? CONTROLLER.GenderState.Men : CONTROLLER.GenderState.Women);
        (CONTROLLER.selectedGround, CONTROLLER.weatherCondition) = (Command.Option(words, "--ground") ?? "0", Command.Option(words, "--light") ?? "sunny");
        CONTROLLER.cameraType = Command.Number(words, "--camera", 0);
        (CONTROLLER.skipToss, CONTROLLER.meFirstBatting) = (true, Command.Option(words, "--side") == "bowl" ? 0 : 1);
    }

    /// <summary>Plays on to a moment, or for the most steps that it may take.</summary>
    public static void PlayUntil(Host host, Func<bool> done, int most)
    {
        for (var step = 0; step < most && !done(); step++)
        {
            host.RunSteps(1);
        }
    }
}
