using Engine;
using Game;

namespace Tools.Matches;

/// <summary>Tells what a match is doing, in words that can name a file.</summary>
internal static class MatchMoment
{
    /// <summary>A scene, a replay, or how far a ball has come; nothing where no match is played.</summary>
    public static string Now => GroundPlay.Live is not { } ground ? ""
        : Staged is { Length: > 0 } scene ? scene
        : string.Join('-',
            new[] { ground.replayModeValue ? "replay" : Stage(ground.action), ground.ballStatus,
                ground.ballResult }.Where(static word => !string.IsNullOrEmpty(word)));

    /// <summary>The scene that shows between balls; nothing during them.</summary>
    public static string Staged => Scene.Current.Find("CutScenes")?.Get<ScenePlay>() switch
    {
        { Stage.Running: { } staging } => staging.Name,
        { action: SceneAction.WalkOut } => "walk-out",
        { action: SceneAction.BatsmanExit } => "exit",
        { action: SceneAction.BatsmanEntry } => "entry",
        _ => "",
    };

    private static string Stage(int action) => action switch
    {
        GroundAction.BatsmanWaiting or GroundAction.BowlerWaiting => "waiting",
        GroundAction.RunUp => "run-up",
        GroundAction.BeforeContact => "delivery",
        GroundAction.AfterContact => "played",
        _ => "between-balls",
    };
}
