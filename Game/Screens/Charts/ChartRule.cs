namespace Game;

/// <summary>After which overs of the player's innings its wagon wheel is shown, and how the runs of its overs are scaled.</summary>
public static class ChartRule
{
    private static readonly (int Overs, int WheelAfter)[] rows =
        [(1, 1), (2, 1), (3, 2), (4, 2), (5, 3), (10, 5), (20, 8), (30, 10), (50, 25)];

    /// <param name="overs">Of the match.</param>
    /// <param name="balls">Of the innings so far.</param>
    public static bool IsWheelDue(int overs, int balls) =>
        rows.Contains((overs, balls / RunRate.BallsOfAnOver)) && balls % RunRate.BallsOfAnOver == 0;

    /// <summary>The highest value beside the bars, and the number of equal steps to it.</summary>
    /// <param name="most">Runs of the best over.</param>
    public static (int Top, int Steps) Axis(int most)
    {
        if (most <= 9)
        {
            return (Math.Max(most, 1), Math.Max(most, 1));
        }
        var step = (int)MathF.Round(most / 5f, MidpointRounding.ToEven);
        var steps = step < most / 5f ? 6 : 5;
        return (step * steps, steps);
    }
}
