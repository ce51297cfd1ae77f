namespace Game;

/// <summary>An over in short.</summary>
/// <param name="Wickets">The kinds of its wickets, in their order; see <see cref="WicketType"/>.</param>
public sealed record OverSummary(int Runs, IReadOnlyList<int> Wickets);

/// <summary>A ball that counts, with the extras that were bowled around it.</summary>
/// <param name="Wicket">Null for a ball without a wicket.</param>
public readonly record struct CountedBall(int Runs, int? Wicket);

/// <summary>Reads the text of an innings that <see cref="OverRecord"/> writes.</summary>
public static class InningsText
{
    /// <summary>One summary for each over, also for one that has only begun.</summary>
    public static IReadOnlyList<OverSummary> Overs(string innings) => [.. innings.Split('|').Select(over =>
    {
        var balls = Records(over).ToArray();
        return new OverSummary(balls.Sum(ball => ball.Runs), [.. balls.Where(ball => ball.Wicket is not null).Select(ball => ball.Wicket!.Value)]);
    })];

    /// <summary>An extra goes to the ball before it; one that opens an over goes to the ball after it.</summary>
    public static IReadOnlyList<CountedBall> Balls(string innings)
    {
        var balls = new List<CountedBall>();
        var waiting = 0;
        foreach (var over in innings.Split('|'))
        {
            var isFirst = true;
            foreach (var (runs, wicket, isExtra) in Records(over))
            {
                if (!isExtra)
                {
                    balls.Add(new CountedBall(runs + waiting, wicket));
                    waiting = 0;
                }
                else if (isFirst || balls.Count == 0)
                {
                    waiting = isFirst ? runs : waiting + runs;
                }
                else
                {
                    balls[^1] = balls[^1] with { Runs = balls[^1].Runs + runs };
                }
                isFirst = false;
            }
        }
        return balls;
    }

    private static IEnumerable<(int Runs, int? Wicket, bool IsExtra)> Records(string over) => over
        .Split('$', StringSplitOptions.RemoveEmptyEntries)
        .Select(record => record.Split('#'))
        .Select(parts => parts switch
        {
            ["W", var type, var runs] => (Number(runs), Number(type), false),
            ["E", var extras, var runs] => (Number(extras) + Number(runs), null, true),
            _ => (Number(parts[0]), (int?)null, false),
        });

    private static int Number(string text) => PlainNumber.ReadInt(text) ?? 0;
}
