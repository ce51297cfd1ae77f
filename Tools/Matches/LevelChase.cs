using Engine;
using Game;

namespace Tools.Matches;

/// <summary>Before the last ball of a chase both sides have as many runs, what was lacking as extras: a dot brings a super over.</summary>
internal sealed class LevelChase : Component
{
    protected override void Step()
    {
        var club = Sides.BattingClub;
        if (CONTROLLER.currentInnings == 0 || CONTROLLER.isSuperOver || club.currentMatchBalls != club.actualOvers * RunRate.BallsOfAnOver - 1
            || GroundPlay.Live is not { action: >= GroundAction.BatsmanWaiting and <= GroundAction.RunUp })
        {
            return;
        }
        var lacking = Math.Max(0, CONTROLLER.TargetToChase - 1 - club.currentMatchScores);
        club.currentMatchScores += lacking;
        club.currentMatchExtras += lacking;
        Sides.CurrentBowler.RunsGiven += lacking;
    }
}
