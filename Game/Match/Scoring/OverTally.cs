/*
 * Reduces the ball codes of one over to counts that describe how it has gone. Of counts each
 * figure separately over the same codes, and reads the streaks backwards from the newest ball, so
 * the first other code ends them.
 */
namespace Game;

/// <summary>The over so far, counted from the signs of its balls.</summary>
public readonly record struct OverTally(int Dots, int Wickets)
{
    public int NoBalls { get; init; }

    public int Wides { get; init; }

    public int Fours { get; init; }

    /// <summary>Up to the last ball.</summary>
    public int FoursInARow { get; init; }

    public int Sixes { get; init; }

    public int SixesInARow { get; init; }

    /// <summary>
    /// A wide between the dots does not spoil it, as only codes of exactly "0" are counted.
    /// </summary>
    public bool IsAllDots => Dots == RunRate.BallsOfAnOver;

    public static OverTally Of(IReadOnlyCollection<string> codes) => new(codes.Count(code => code == "0"), codes.Count(IsWicket))
    {
        NoBalls = codes.Count(code => code.StartsWith("Nb", StringComparison.Ordinal)),
        Wides = codes.Count(IsWide),
        Fours = codes.Count(BallCode.IsFour),
        FoursInARow = codes.Reverse().TakeWhile(BallCode.IsFour).Count(),
        Sixes = codes.Count(BallCode.IsSix),
        SixesInARow = codes.Reverse().TakeWhile(BallCode.IsSix).Count(),
    };

    private static bool IsWide(string code) => code.StartsWith("Wd", StringComparison.Ordinal);

    /// <summary>
    /// Codes of wides begin with "W" too, so "Wd" has to be ruled out here.
    /// </summary>
    private static bool IsWicket(string code) => code.StartsWith('W') && !IsWide(code);
}
