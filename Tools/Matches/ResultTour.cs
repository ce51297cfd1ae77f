using System.Globalization;
using Engine;
using Game;

namespace Tools.Matches;

/// <summary>
/// Goes through the pages of a finished match with the mouse and adds up what they say, from the result to the menu.
/// </summary>
internal sealed class ResultTour(Host host)
{
    private const int LongestWait = 600;

    /// <summary>So long after a click its page may still stand, and another click at its place counts as the same.</summary>
    private const int StepsOfClick = 24;

    private static MatchPlay Match => MatchPlay.Live!;

    /// <param name="coins">What the player had before the match was paid.</param>
    /// <returns>What does not fit; null where all is well.</returns>
    public string? Walk(int coins)
    {
        var (match, shown) = (Match, Number(Match.MatchEarningsScript.coinsCount.Value));
        var faults = new List<string> { CONTROLLER.Coins == coins + shown ? "" : $"{CONTROLLER.Coins - coins} coins were paid and {shown} shown" };
        Press("Summary", 0);
        for (var innings = 0; innings < 2; innings++)
        {
            Press("Batting card", innings);
            var total = Total(match.BattingScoreCardScript);
            faults.Add(FaultOfBatting(match.BattingScoreCardScript, total));
            Press("Back", 0);
            Press("Bowling card", innings);
            faults.Add(Total(match.BowlingScoreCardScript) == total ? FaultOfBowling(match.BowlingScoreCardScript, total) : "the cards of an innings differ");
            Press("Back", 0);
        }
        Press("Back", 0);
        Press("Main menu", 0);
        Wait(() => MatchPlay.Live is null, "the menu");
        faults.Add(CONTROLLER.Coins == coins + shown ? "" : "the match was paid again");
        return faults.Find(fault => fault.Length > 0);
    }

    private static Innings Total(ScoreCard card)
    {
        var score = card.ScoreText.Value.Split('-');
        return new(Number(score[1]), Number(score[0]), Number(card.ExtrasText.Value), Balls(card.OversText.Value.Split('(')[0]));
    }

    private static string FaultOfBatting(ScoreCard card, Innings total)
    {
        var rows = Rows(card).Where(row => row[3].Length > 0).ToArray();
        var (runs, atCrease) = (rows.Sum(row => Number(row[3])), rows.Count(row => row[1] == "NOT OUT"));
        return runs + total.Extras != total.Runs ? $"the batsmen have made {runs} of {total}"
            : rows.Length - atCrease != total.Wickets ? $"{rows.Length - atCrease} batsmen are out of {total}"
            : atCrease is not (1 or 2) || (total.Wickets == 10 && atCrease == 2) ? $"{atCrease} batsmen are not out of {total}"
            : "";
    }

    private static string FaultOfBowling(ScoreCard card, Innings total)
    {
        var rows = Rows(card).ToArray();
        var (balls, runs, wickets) = (rows.Sum(row => Balls(row[2])), rows.Sum(row => Number(row[4])), rows.Sum(row => Number(row[5])));
        return balls != total.Balls || runs != total.Runs || wickets > total.Wickets
            ? $"the bowlers have {balls} balls, {runs} runs and {wickets} wickets of {total}"
            : "";
    }

    private static IEnumerable<string[]> Rows(ScoreCard card) => card.rows.Where(row => row.On).Select(row => row.Values.ToArray());

    private static int Balls(string overs) => overs.Split('.') is [var whole, var rest] ? Number(whole) * 6 + Number(rest) : 0;

    private static int Number(string text) => int.Parse(text, NumberStyles.Integer | NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    /// <summary>Clicks a button as soon as it can be reached.</summary>
    /// <param name="place">Which of those that are called so.</param>
    private void Press(string name, int place)
    {
        Wait(() => Offered().Length > place, name);
        var (_, x, y) = Offered()[place];
        new InputScript([string.Create(CultureInfo.InvariantCulture, $"1 click {x} {y}")]).Play(1, host);
        host.RunSteps(StepsOfClick);

        (Control Control, float X, float Y)[] Offered() =>
            [.. InputScript.Offered.Where(each => each.Control.Name == name || (each.Control as Button)?.Value == name)];
    }

    private void Wait(Func<bool> comes, string what)
    {
        for (var step = 0; !comes(); step++)
        {
            host.RunSteps(1);
            if (step > LongestWait)
            {
                throw new TimeoutException($"{what} does not come");
            }
        }
    }

    private sealed record Innings(int Runs, int Wickets, int Extras, int Balls);
}
