using Engine;
using Game;

namespace Tools.Matches;

/// <summary>
/// Of every innings there is only the last ball, so that a whole match takes no longer than its pages and scenes. The chase
/// lacks one run or two: many matches end level, and a super over follows in full.
/// </summary>
internal sealed class LastBalls : Component
{
    /// <summary>Matches are played in full again.</summary>
    public bool IsOff { get; set; }

    protected override void Step()
    {
        if (!IsOff && MatchMode.Now.HasSuperOver && !CONTROLLER.isSuperOver
            && GroundPlay.Live is { action: >= GroundAction.BatsmanWaiting and <= GroundAction.RunUp, GameModelScript: var match }
            && Sides.BattingClub is var club && club.currentMatchBalls < club.actualOvers * RunRate.BallsOfAnOver - 1)
        {
            GoToLastBall(match, club);
        }
    }

    private static void GoToLastBall(MatchPlay match, TeamInfo club)
    {
        club.currentMatchBalls = club.actualOvers * RunRate.BallsOfAnOver - 1;
        match.Scorer.currentBall = AutoSave.currentBall = RunRate.BallsOfAnOver - 2;
        if (CONTROLLER.currentInnings == 1)
        {
            club.currentMatchScores = Math.Max(0, CONTROLLER.TargetToChase - Dice.UpTo(1, 2));
        }
        AutoSave.SaveNow();
    }
}
