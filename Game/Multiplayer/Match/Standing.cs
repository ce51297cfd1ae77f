using System.Globalization;

namespace Game;

/// <summary>How a match stands, alike on both machines.</summary>
public static class Standing
{
    /// <summary>The score, who is in, and every player's figures in the order of his side; the club that comes first in the list stands first.</summary>
    public static string Card
    {
        get
        {
            var club = Sides.BattingClub;
            var slots = CONTROLLER.myTeamIndex < CONTROLLER.opponentTeamIndex ? new[] { 0, 1 } : [1, 0];
            return $"{CONTROLLER.BattingTeamIndex} {club.currentMatchWickets}-{club.currentMatchScores} {club.currentMatchBalls} {club.currentMatchExtras} {CONTROLLER.StrikerIndex} {CONTROLLER.NonStrikerIndex} "
                + string.Join(' ', slots.SelectMany(slot => CONTROLLER.PlayingTeamList[slot].PlayerList).Select(FiguresOf));
        }
    }

    /// <summary>Short enough for every question.</summary>
    public static string Sum => Card.Aggregate(17UL, static (sum, letter) => unchecked(sum * 1000003 + letter)).ToString("x", CultureInfo.InvariantCulture);

    private static string FiguresOf(PlayerInfo player)
    {
        var (bat, ball) = (player.BatsmanList, player.BowlerList);
        return $"{player.ScoreboardName}:{bat.RunsScored}({bat.BallsPlayed}){bat.Fours}/{bat.Sixes}{bat.Status}{bat.Status1};{ball.BallsBowled}-{ball.RunsGiven}-{ball.Wicket}";
    }
}
