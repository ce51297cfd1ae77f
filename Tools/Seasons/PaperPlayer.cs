using Engine;
using Game;

namespace Tools.Seasons;

/// <summary>The player's match without its balls: only what the books of the league see of it.</summary>
internal static class PaperPlayer
{
    /// <param name="strength">From 0, who loses most of his matches, to 4, who wins most.</param>
    public static (string Result, int Winner) Play(int strength)
    {
        var (mine, other) = (CONTROLLER.TeamList[CONTROLLER.myTeamIndex], CONTROLLER.TeamList[CONTROLLER.opponentTeamIndex]);
        var balls = CONTROLLER.ChosenOvers * 6;
        other.currentMatchScores = Dice.UpTo(0, balls * 2);
        mine.currentMatchScores = Dice.Below(0, 8) == 0 ? other.currentMatchScores : Math.Max(0, other.currentMatchScores + Dice.UpTo(-5, strength * 2 + 1));
        foreach (var side in new[] { mine, other })
        {
            (side.currentMatchWickets, side.currentMatchBalls) = (Dice.UpTo(0, 10), Dice.UpTo(0, balls));
        }
        var margin = mine.currentMatchScores - other.currentMatchScores;
        return margin switch
        {
            0 when CONTROLLER.tournamentStage == 0 => ("", -1),
            0 => (" WON VIA SUPER OVER", Dice.Below(0, 2) == 0 ? CONTROLLER.myTeamIndex : CONTROLLER.opponentTeamIndex),
            > 0 => ($" WON BY {margin} RUNS", CONTROLLER.myTeamIndex),
            _ => (" WON BY 3 WICKETS", CONTROLLER.opponentTeamIndex),
        };
    }
}
