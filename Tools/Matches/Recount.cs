/*
 * Keeps a second set of books for one innings, fed only by the balls, and holds it against the
 * match's own. Add must get each ball in order; it checks striker and free hit, books the ball,
 * and moves the batsmen through Replace and Cross. Faults then compares the totals, the players'
 * figures and the over text. Batsmen and bowlers are known by their index from 0 to 10, and a new
 * innings needs a new object.
 */
using Game;

namespace Tools.Matches;

/// <summary>Counts an innings again from its balls alone and compares it with the match's own books.</summary>
public sealed class Recount
{
    private readonly int[] runs = new int[11], balls = new int[11], fours = new int[11], sixes = new int[11];
    private readonly int[] given = new int[11], bowled = new int[11], wickets = new int[11], maidens = new int[11];
    private readonly List<string> overs = [""];
    /// <summary>
    /// Runs that the wagon wheel should hold for each batsman, which can be fewer than he made.
    /// </summary>
    private readonly int[] drawn = new int[11];
    /// <summary>
    /// The openers are 0 and 1, so the first newcomer is 2.
    /// </summary>
    private int atStrikersEnd, atBowlersEnd = 1, lastIn = 1, legal, total, totalBeforeOver, extras, down;
    private bool isFreeHit;

    public int Total => total;

    /// <summary>Notes a ball and what was wrong before it.</summary>
    /// <returns>A fault, or null.</returns>
    public string? Add(PlayedBall ball, int striker, int bowler)
    {
        // Compared before anything is booked, while CONTROLLER must still hold the flag for this
        // ball. A wrong striker hides a wrong free hit, as one fault is returned.
        var fault = striker != atStrikersEnd ? $"ball {legal + 1} is faced by {striker} instead of {atStrikersEnd}"
            : isFreeHit != CONTROLLER.isFreeHitBall ? $"ball {legal + 1} is {(isFreeHit ? "no" : "a")} free hit"
            : null;
        // A free hit outlasts balls that are not legal: after a no-ball and a wide the next ball
        // is still free, and a legal one ends it.
        isFreeHit = ball.IsNoBall || (isFreeHit && !ball.IsLegal);
        (total, extras, legal) = (total + ball.Total, extras + ball.Extras, legal + (ball.IsLegal ? 1 : 0));
        runs[striker] += ball.Runs;
        // A legal ball with 5 runs, or more than 6, adds nothing to the wheel; a no-ball with 5
        // adds all 5.
        drawn[striker] += ball.IsLegal && ball.Runs is 5 or > 6 ? 0 : ball.Runs;
        balls[striker] += ball.IsFaced ? 1 : 0;
        // Two run and four overthrown make 6 with a direct hit, which counts as a four.
        if (ball.IsBoundary)
        {
            (ball is { Runs: 6, HasDirectHit: false } ? sixes : fours)[striker]++;
        }
        given[bowler] += ball.Total;
        bowled[bowler] += ball.IsLegal ? 1 : 0;
        overs[^1] += Note(ball);
        // With a wicket, Replace alone settles the ends; odd runs do not cross them again. A
        // run-out is not credited to the bowler.
        if (ball.IsWicket)
        {
            wickets[bowler] += ball.Wicket == WicketType.RunOut ? 0 : 1;
            Replace(ball);
        }
        else if (ball.Runs % 2 == 1 || (ball.IsMissedByKeeper && (ball.Extras - (ball.IsLegal ? 0 : 1)) % 2 == 1))
        {
            Cross();
        }
        // Without the test for a legal ball, a wide just after the sixth would end the over twice.
        if (ball.IsLegal && legal % 6 == 0)
        {
            // Byes and wides spoil a maiden too, as the whole total must stand still.
            maidens[bowler] += total == totalBeforeOver ? 1 : 0;
            totalBeforeOver = total;
            Cross();
            overs.Add("");
        }
        return fault;
    }

    /// <summary>What the match has written down otherwise.</summary>
    public IEnumerable<string> Faults()
    {
        // An entry is empty where both agree, so the caller has to skip those. The books are read
        // during enumeration, so the same side must still be batting.
        var club = Sides.BattingClub;
        yield return Compare("runs", total, club.currentMatchScores);
        yield return Compare("balls", legal, club.currentMatchBalls);
        yield return Compare("wickets", down, club.currentMatchWickets);
        yield return Compare("extras", extras, club.currentMatchExtras);
        for (var player = 0; player < runs.Length; player++)
        {
            var (batsman, bowler) = (Sides.Batter(player), Sides.Bowler(player));
            yield return Compare($"runs of batsman {player}", runs[player], batsman.RunsScored);
            yield return Compare($"balls of batsman {player}", balls[player], batsman.BallsPlayed);
            yield return Compare($"fours of batsman {player}", fours[player], batsman.Fours);
            yield return Compare($"sixes of batsman {player}", sixes[player], batsman.Sixes);
            // The wheel is expected to stay empty unless the user bats.
            yield return Compare($"runs of batsman {player} in the wagon wheel", Sides.UserBats ? drawn[player] : 0, Wheel(player));
            yield return Compare($"runs off bowler {player}", given[player], bowler.RunsGiven);
            yield return Compare($"balls of bowler {player}", bowled[player], bowler.BallsBowled);
            yield return Compare($"wickets of bowler {player}", wickets[player], bowler.Wicket);
            yield return Compare($"maidens of bowler {player}", maidens[player], bowler.Maiden);
        }
        var bars = InningsText.Overs(CONTROLLER.overData);
        yield return Compare("runs and wickets in the bars", (total, down), (bars.Sum(over => over.Runs), bars.Sum(over => over.Wickets.Count)));
        // A finished over opens an empty one, which leaves a bar at the end; both sides are
        // trimmed so that it does not count.
        yield return Compare("over data", string.Join('|', overs).TrimEnd('|'), CONTROLLER.overData.TrimEnd('|'));
    }

    private static int Wheel(int batsman) =>
        CONTROLLER.Wagon_RunScored.Zip(CONTROLLER.Wagon_PlayedBy).Where(shot => shot.Second == batsman).Sum(shot => shot.First);

    /// <summary>The dismissed man's place is taken by the next in the order, unless all are out.</summary>
    private void Replace(PlayedBall ball)
    {
        // With the last wicket nobody comes in and the ends stay as they are.
        if (++down >= CONTROLLER.totalWickets)
        {
            return;
        }
        var newcomer = ++lastIn;
        if (ball.Wicket == WicketType.RunOut)
        {
            // If 0 faces and is run out, 1 stays: crossed, 1 faces and 2 is at the bowler's end;
            // otherwise 2 faces.
            var stays = ball.IsNonStrikerOut ? atStrikersEnd : atBowlersEnd;
            (atStrikersEnd, atBowlersEnd) = ball.Crossed ? (stays, newcomer) : (newcomer, stays);
        }
        else
        {
            atStrikersEnd = newcomer;
            if (ball is { Wicket: WicketType.Caught, Crossed: true })
            {
                Cross();
            }
        }
    }

    private void Cross() => (atStrikersEnd, atBowlersEnd) = (atBowlersEnd, atStrikersEnd);

    /// <summary>
    /// A wicket goes before the legal test, so a stumping off a wide is written with W. A no-ball
    /// hit for four gives E#1#4$, two byes give 2$.
    /// </summary>
    private static string Note(PlayedBall ball) => ball.IsWicket ? $"W#{ball.Wicket}#{ball.Total}$"
        : ball.IsLegal ? $"{ball.Total}$"
        : $"E#{ball.Extras}#{ball.Runs}$";

    private static string Compare<T>(string what, T expected, T found) =>
        EqualityComparer<T>.Default.Equals(expected, found) ? "" : $"{what}: {found} instead of {expected}";
}
