/*
 * Names the moment that a match has reached: a finished match is looked for first, then open
 * pages, then the ball in play. The first case that holds wins, and only while a delivery is
 * played does Of leave the choice to OfBall. DuelCommand builds its claims from the texts in
 * OfPlay, so both methods have to return those same words.
 */
using Game;

namespace Tools.Duel;

/// <summary>Where a match between two machines stands, as one of its players sees it.</summary>
internal static class DuelStage
{
    public const string Loading = "while the ground loads", Toss = "as the toss is called", LastBall = "in the last ball", Result = "at the result";

    /// <summary>Somebody may be cut off in each of them, and at the result.</summary>
    public static readonly string[] OfPlay =
    [
        Loading, "before the toss", Toss, "as bat or bowl is chosen", "as openers are chosen", "as a bowler is chosen",
        "as a field is set", "as the pace is set", "as the swing is set", "as a delivery is awaited", "in the run-up", "in the delivery",
        "after the stroke", "on a run", "in a throw", "as the umpire signals", LastBall, "as a batsman is chosen", "between the innings", "in a scene",
    ];

    /// <summary>
    /// The page for batsmen means the openers as long as no wicket has fallen. Bowling controls
    /// count only while their action is below 2, with 0 for the pace; from 2 on, the later cases
    /// decide.
    /// </summary>
    public static string Of(MP_GameModel match, GroundPlay ground) =>
        match.action == MatchAction.MatchOver ? Result
        : match.PreTossScript.Owner.On ? Toss
        : match.PostTossScript.Owner.On ? "as bat or bowl is chosen"
        : match.BatsmanSelectionScript.Owner.On ? Sides.BattingClub.currentMatchWickets == 0 ? "as openers are chosen" : "as a batsman is chosen"
        : match.BowlerSelectionScript.Owner.On ? "as a bowler is chosen"
        : match.FieldSetupScript.Owner.On ? "as a field is set"
        : match.BowlingControlsScript is { Owner.On: true, action: < 2 and var needle } ? needle == 0 ? "as the pace is set" : "as the swing is set"
        : match.action == MatchAction.Target ? "between the innings"
        : match.Toss.tossResultStr.Length == 0 ? "before the toss"
        : ground.action switch
        {
            GroundAction.BatsmanWaiting or GroundAction.BowlerWaiting => "as a delivery is awaited",
            GroundAction.RunUp => "in the run-up",
            GroundAction.BeforeContact or GroundAction.AfterContact => OfBall(ground),
            _ => "in a scene",
        };

    /// <summary>
    /// The last ball of the second innings hides whatever else happens in it: with 2 overs of six
    /// balls, 11 balls bowled give 11 + 1 = 12. A throw is tested before running, so batsmen who
    /// run during a throw are reported as in a throw.
    /// </summary>
    private static string OfBall(GroundPlay ground) =>
        CONTROLLER.currentInnings == 1 && Sides.BattingClub.currentMatchBalls + 1 == CONTROLLER.totalOvers * RunRate.BallsOfAnOver ? LastBall
        : ground.BallEnd.isDead ? "as the umpire signals"
        : ground.ballStatus is BallStatus.Throw or BallStatus.KeepersThrow ? "in a throw"
        : ground.Running.IsAnybodyRunning ? "on a run"
        : ground.action == GroundAction.BeforeContact ? "in the delivery"
        : "after the stroke";
}
