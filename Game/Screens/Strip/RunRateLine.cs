using System.Globalization;

namespace Game;

/// <summary>The line above the strip: how fast the runs come, or how many are needed. It changes from ball to ball.</summary>
/// <param name="Balls">Legal balls of the innings so far.</param>
/// <param name="BallsLeft">In the chase.</param>
public sealed record RunRateLine(bool IsChase, int Runs, int Balls, int Needed, int BallsLeft)
{
    public const int Draws = 20;

    private const float LostCause = 36;

    private static readonly CultureInfo plain = CultureInfo.InvariantCulture;

    private string Current => string.Create(plain, $"CURRENT RUN RATE {(Runs == 0 || Balls == 0 ? 0 : Runs / (Balls / 6f)):F2}");

    /// <summary>The text, or null for no line.</summary>
    /// <param name="draw">0 to 19.</param>
    public string? Text(int draw)
    {
        if (!IsChase)
        {
            return draw < 6 || Runs < 1 ? null : Current;
        }
        if (draw >= 16 && Runs >= 1)
        {
            return Current;
        }
        if (BallsLeft < 1 || Needed < 1)
        {
            return null;
        }
        var rate = (float)Needed / BallsLeft * 6;
        return draw <= 10 ? $"REQ {Needed}{RunsWord}IN {BallsLeft}{BallsWord}"
            : rate < LostCause ? string.Create(plain, $"REQ RUN RATE {rate:F2}")
            : $"REQ {Needed}{RunsWord} IN {BallsLeft}{BallsWord}";
    }

    private string RunsWord => Needed < 2 ? " RUN " : " RUNS ";

    private string BallsWord => BallsLeft < 2 ? " BALL " : " BALLS ";
}
