/*
 * Writes the match in the global state as text: a line for each club, one for each player, then
 * the over data. MatchKillTrial compares this text of a resumed match with that of an undisturbed
 * one.
 */
using System.Globalization;
using Game;

namespace Tools.Saves;

/// <summary>Both innings in full, to tell whether two matches went alike.</summary>
public static class MatchCard
{
    public static string Write() => string.Join('\n', new[] { Sides.UserClub, Sides.OpponentClub }
        .Select(club => Line(club.currentMatchScores, club.currentMatchWickets, club.currentMatchBalls, club.currentMatchExtras))
        .Concat(CONTROLLER.PlayingTeamList.SelectMany(side => side.PlayerList).Select(player => player.PlayerName + ": " + Line(
            player.BatsmanList.Status, player.BatsmanList.Status1, player.BatsmanList.RunsScored, player.BatsmanList.BallsPlayed,
            player.BatsmanList.Fours, player.BatsmanList.Sixes, player.BatsmanList.FOW, player.BowlerList.BallsBowled,
            player.BowlerList.Maiden, player.BowlerList.RunsGiven, player.BowlerList.Wicket)))
        .Append(CONTROLLER.overData));

    /// <summary>
    /// The invariant culture keeps numbers alike on every machine; a null becomes an empty text.
    /// </summary>
    private static string Line(params object[] values) =>
        string.Join(' ', values.Select(value => Convert.ToString(value, CultureInfo.InvariantCulture)));
}
