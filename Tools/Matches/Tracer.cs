/*
 * Logs a match as text for a trial. Each LateStep counts one step and, while a match is live, runs
 * the readers of a fixed table in turn, writing a line for each text that differs from the one
 * last written. Those last texts sit in an array that runs parallel to the table by index, so the
 * table's order is also the order of lines within a step.
 */
using System.Globalization;
using Engine;
using Game;

namespace Tools.Matches;

/// <summary>Writes a line whenever something of a match has changed, with the step in which it did.</summary>
internal sealed class Tracer(TextWriter file) : Component
{
    /// <summary>
    /// The reader for "over" keeps just the piece behind the last '|', so "a|b|c" is told as "c".
    /// </summary>
    private static readonly (string Name, Func<MatchPlay, string> Read)[] values =
    [
        ("step", static match => $"{match.action} {match.Replays.skipStatus}"),
        ("ground", static _ => GroundPlay.Live is { } ground ? $"{ground.action} {ground.ballStatus} {ground.ballResult}" : ""),
        ("scene", static _ => MatchMoment.Staged),
        ("ball", static _ => $"{GroundPlay.Live?.report}"),
        ("score", static _ => string.Join(" : ", new[] { Sides.UserClub, Sides.OpponentClub }.Select(
            static club => $"{club.currentMatchWickets}-{club.currentMatchScores} in {club.currentMatchBalls}, {club.currentMatchExtras} extras"))),
        ("innings", static _ => $"{CONTROLLER.currentInnings} target {CONTROLLER.TargetToChase} super over {CONTROLLER.isSuperOver}"),
        ("over", static _ => CONTROLLER.overData.Split('|')[^1]),
        ("striker", static _ => Batsman(CONTROLLER.StrikerIndex)),
        ("partner", static _ => Batsman(CONTROLLER.NonStrikerIndex)),
        ("bowler", static _ => Bowler(CONTROLLER.CurrentBowlerIndex)),
        ("pages", static match => string.Join(' ', match.GameUIGO.Children.Concat(Scene.Current.Root.Children)
            .Where(static each => each.Visible && each.Get<Screen>() is not null).Select(static each => each.Name))),
        ("coins", static _ => $"{CONTROLLER.Coins}"),
    ];

    /// <summary>
    /// Starts as nulls, which differ even from an empty text, so each value is written once in the
    /// first step with a live match.
    /// </summary>
    private readonly string[] told = new string[values.Length];
    private int step;

    protected override void LateStep()
    {
        // Counted before the check for a match, so the numbers also run on through steps without
        // one.
        step++;
        if (MatchPlay.Live is not { } match)
        {
            return;
        }
        for (var place = 0; place < values.Length; place++)
        {
            var now = values[place].Read(match);
            if (now != told[place])
            {
                file.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{step,6} {values[place].Name} {now}"));
                told[place] = now;
            }
        }
    }

    private static string Batsman(int player)
    {
        var batsman = Sides.Batter(player);
        return $"{player} {batsman.RunsScored} ({batsman.BallsPlayed}) {batsman.Status}";
    }

    private static string Bowler(int player)
    {
        var bowler = Sides.Bowler(player);
        return $"{player} {bowler.Wicket}-{bowler.RunsGiven} ({bowler.BallsBowled})";
    }
}
