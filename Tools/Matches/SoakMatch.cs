using Engine;
using Game;

namespace Tools.Matches;

/// <summary>A whole match on the real ground, played by chance for the player and by the computer for itself.</summary>
public sealed class SoakMatch
{
    /// <summary>Game seconds within which a ball has come and gone, with all that is shown between two.</summary>
    private const float LongestBall = 150;

    /// <summary>Each ball's report in its order.</summary>
    public List<BallReport> Balls { get; } = [];

    /// <summary>What went wrong; null for a match that came to its end.</summary>
    public string? Fault { get; private set; }

    /// <param name="overs">Place of the match's length among 2, 5, 10 and 20 overs.</param>
    /// <param name="replays">Replays are shown and take their time.</param>
    /// <param name="player">Who plays for the player; without one chance does.</param>
    /// <param name="scene">Makes another ground than that of a match against the computer.</param>
    public static SoakMatch Play(int seed, int overs, bool replays, Component? player = null, string level = "easy", Func<Scene>? scene = null)
    {
        var soak = new SoakMatch();
        QuickMatch.Enter(overs);
        CONTROLLER.difficultyMode = level;
        CONTROLLER.ActionReplayToggle = replays ? 1 : 0;
        using var host = new Host("", seed, window: false, ("Ground", scene ?? (() => new GroundScene())));
        new SceneObject("RandomPlayer").Add(player ?? new RandomPlayer());
        try
        {
            soak.PlayOn(host);
            soak.Fault ??= Log.Lines is [var line, ..] ? line : null;
        }
        catch (Exception fault)
        {
            soak.Fault = fault.ToString();
        }
        return soak;
    }

    private void PlayOn(Host host)
    {
        var ground = Scene.Current.Find("GroundController")!.Get<GroundPlay>()!;
        var match = ground.GameModelScript;
        var (last, since) = (ground.report, Clock.Now);
        while (match.action is not (MatchAction.Earnings or MatchAction.MatchOver) && Fault is null)
        {
            host.RunSteps(1);
            if (ground.report is { } report && report != last)
            {
                Balls.Add(report);
                since = Clock.Now;
            }
            last = ground.report;
            if (!float.IsFinite(ground.ballTransform.Position.LengthSquared()))
            {
                Fault = "the ball is nowhere";
            }
            else if (Clock.Now > since + LongestBall)
            {
                Fault = $"nothing happens: match {match.action}, ground {ground.action}, ball \"{ground.ballStatus}\"";
            }
        }
    }
}
