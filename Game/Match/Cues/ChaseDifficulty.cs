namespace Game;

/// <summary>How hard a target is, by the overs of the match.</summary>
public static class ChaseDifficulty
{
    public const string Easy = "Easy", Moderate = "Moderate", Tough = "Tough", Unknown = "Error";

    /// <summary>Sixes from all balls that are left would not even bring a tie.</summary>
    public static bool IsLost(int needed, int ballsLeft) => needed - 1 > 6 * ballsLeft;

    public static string Of(int overs, int target)
    {
        (int Easy, int Moderate)? most = overs switch
        {
            2 => (16, 26),
            5 => (36, 60),
            10 => (72, 110),
            20 => (110, 160),
            30 => (170, 220),
            50 => (260, 310),
            _ => null,
        };
        return most is not { } limits ? Unknown
            : target <= limits.Easy ? Easy
            : target <= limits.Moderate ? Moderate
            : Tough;
    }
}
