namespace Game;

/// <summary>What a level asks for in its one over. Each goal has two levels: one against pace, one against spin.</summary>
/// <param name="What">What is counted, as in "3 SIXES".</param>
/// <param name="Task">The same as a sentence.</param>
/// <param name="Count">How much of it the over has so far, by the score and the signs of its balls.</param>
public sealed record LadderGoal(int Needed, string What, string Task, Func<int, OverTally, int> Count)
{
    private static readonly LadderGoal[] rows =
    [
        new(10, "RUNS", "Any runs count, however you make them.", (score, _) => score),
        new(3, "FOURS", "Three balls must reach the rope.", (_, over) => over.Fours),
        new(3, "FOURS IN A ROW", "Three balls in a row must reach the rope.", (_, over) => over.FoursInARow),
        new(3, "SIXES", "Three balls must clear the rope.", (_, over) => over.Sixes),
        new(5, "FOURS", "Five balls must reach the rope.", (_, over) => over.Fours),
        new(25, "RUNS", "Singles won't do: find the rope again and again.", (score, _) => score),
        new(4, "SIXES IN A ROW", "Four balls in a row must clear the rope.", (_, over) => over.SixesInARow),
        new(6, "FOURS IN A ROW", "Every ball must reach the rope.", (_, over) => over.FoursInARow),
        new(6, "SIXES IN A ROW", "Every ball must clear the rope.", (_, over) => over.SixesInARow),
    ];

    private static readonly string[] words = ["no", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

    public static IReadOnlyList<LadderGoal> All => rows;

    /// <summary>Any runs count, not only those of one kind of ball.</summary>
    public bool IsRuns => What == "RUNS";

    /// <summary>What each ball that counts has brought.</summary>
    public string Runs => What.StartsWith("SIX", StringComparison.Ordinal) ? "6" : "4";

    /// <summary>What helps who has missed it.</summary>
    public string Advice => IsRuns ? "The small map shows the fielders before each ball. Swipe to where nobody stands, and run."
        : Runs == "6" ? "Press A before you swipe, and time it PERFECT: nothing else clears the rope."
        : "The small map shows the fielders before each ball. Swipe into the widest gap.";

    /// <summary>Such as "three sixes".</summary>
    public string Title => $"{InWords(Needed)} {What}";

    public static LadderGoal Of(int level) => rows[level / 2];

    public static bool IsAgainstPace(int level) => level % 2 == 0;

    public static string Bowling(int level) => IsAgainstPace(level) ? "pace" : "spin";

    public static string InWords(int number) => number < words.Length ? words[number] : PlainNumber.Write(number);

    /// <summary>Fast or medium-fast against pace; off-spin or leg-spin.</summary>
    public static int DrawBowlerType(int level) => IsAgainstPace(level) ? 3 * Dice.Below(0, 2) : Dice.UpTo(1, 2);

    /// <summary>How much of the goal a side has reached in its over.</summary>
    public int Reached(TeamInfo club) => Count(club.currentMatchScores, OverTally.Of(club.ballByBallUpdate));

    /// <summary>The most that it had after any ball: a row that was broken later still tells how near it came.</summary>
    public int Most(TeamInfo club) => Enumerable.Range(0, club.ballByBallUpdate.Count + 1)
        .Max(balls => Count(club.currentMatchScores, OverTally.Of([.. club.ballByBallUpdate.Take(balls)])));

    /// <summary>Whoever faces the last ball again may still meet the goal; no-balls and wides aside.</summary>
    public bool WasInReach(TeamInfo club, ScoredBall last)
    {
        var reached = Count(club.currentMatchScores - last.Total, OverTally.Of([.. club.ballByBallUpdate.SkipLast(1)]));
        var balls = club.actualOvers * RunRate.BallsOfAnOver - club.currentMatchBalls + (last.IsLegal ? 1 : 0);
        return Needed - reached <= balls * (IsRuns ? 6 : 1);
    }

    public bool IsMet(TeamInfo club) => Reached(club) >= Needed;

    /// <summary>How it stands with so many balls to come, such as "two more in three balls".</summary>
    public string Missing(int reached, int balls) => (Needed - reached, balls) switch
    {
        ( <= 0, _) => "That's it!",
        (var more, <= 0) => $"{InWords(more)} short",
        (var more, _) => $"{InWords(more)} more in {InWords(balls)} ball{(balls == 1 ? "" : "s")}",
    };
}
