namespace Game;

/// <summary>
/// A match between two clubs of the computer, decided by a few draws. Clubs with a low id bat better: the gap between the
/// ids tells how many runs come.
/// </summary>
public sealed record PaperMatch(int First, int FirstRuns, int Second, int SecondRuns, float SecondOvers, int SecondWickets)
{
    /// <summary>Whatever the player has chosen for his own matches.</summary>
    public const int Overs = 20;

    /// <summary>Runs an over of the side that bats first: a whole number, and a fraction that is added or taken away.</summary>
    private static readonly (int MostGap, int Least, int Most, float From, float To)[] rates =
    [
        (-10, 6, 7, .8f, 1),
        (-6, 5, 6, .5f, 1),
        (0, 5, 6, .3f, .8f),
        (2, 5, 6, -.8f, -.3f),
        (4, 5, 7, -.8f, -.3f),
        (8, 4, 6, -1, -.5f),
        (int.MaxValue, 4, 5, -1, -.8f),
    ];

    /// <summary>How much the other side's rate may differ, by the id of the club that decides it: up to 2, up to 6, above.</summary>
    private static readonly (float From, float To)[]
        evenAnswers = [(-.3f, .8f), (-.5f, 1.2f), (-1, .3f)],
        weakAnswers = [(-.2f, .5f), (-.3f, .25f), (-.2f, .3f)];

    /// <summary>The club ahead, or -1 where both have as many runs.</summary>
    public int Winner => FirstRuns > SecondRuns ? First : SecondRuns > FirstRuns ? Second : -1;

    public static PaperMatch Play(int first, int second)
    {
        var gap = CONTROLLER.TeamList[first].teamId - CONTROLLER.TeamList[second].teamId;
        var runs = Runs(FirstRate(gap));
        var answer = Runs((float)runs / Overs + Difference(-gap, CONTROLLER.TeamList[second].teamId, CONTROLLER.TeamList[first].teamId));
        // Who is level at the end has not won in fewer overs either.
        return answer <= runs
            ? new(first, runs, second, answer, Overs, Dice.UpTo(0, 49) % 12 == 0 ? 10 : Dice.UpTo(6, 9))
            : new(first, runs, second, answer, Dice.UpTo(96, 120) / 6f, Dice.UpTo(2, 9));
    }

    private static float FirstRate(int gap)
    {
        var rate = Array.Find(rates, each => gap <= each.MostGap);
        return Dice.UpTo(rate.Least, rate.Most) + Dice.Real(rate.From, rate.To);
    }

    private static float Difference(int gap, int battingId, int bowlingId)
    {
        var (answers, id) = gap <= 4 ? (evenAnswers, bowlingId) : (weakAnswers, battingId);
        var (from, to) = answers[id <= 2 ? 0 : id <= 6 ? 1 : 2];
        return Dice.Real(from, to);
    }

    private static int Runs(float rate) => (int)MathF.Round(rate * Overs);
}
