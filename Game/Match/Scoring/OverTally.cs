namespace Game;

/// <summary>The over so far, counted from the signs of its balls.</summary>
public readonly record struct OverTally(int Dots, int Wickets)
{
    public bool IsAllDots => Dots == RunRate.BallsOfAnOver;

    public static OverTally Of(IReadOnlyCollection<string> codes) => new(codes.Count(code => code == "0"), codes.Count(IsWicket));

    private static bool IsWicket(string code) => code.StartsWith('W') && !code.StartsWith("Wd", StringComparison.Ordinal);
}
