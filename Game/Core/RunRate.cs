namespace Game;

/// <summary>Runs for each over, cut to two decimals.</summary>
public static class RunRate
{
    public const int BallsOfAnOver = 6;

    /// <summary>Of runs in so many balls, which must be more than none.</summary>
    public static float Of(int runs, int balls) => (int)((float)runs / balls * BallsOfAnOver * 100) / 100f;

    /// <summary>Whole overs and the balls of the unfinished one, such as 3.4.</summary>
    public static string Overs(int balls) => $"{balls / BallsOfAnOver}.{balls % BallsOfAnOver}";
}
