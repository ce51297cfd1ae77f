using System.Globalization;

namespace Game;

/// <summary>The line above the strip: how fast the runs come, or how many are needed. It changes from ball to ball.</summary>
/// <param name="Balls">Legal balls of the innings so far.</param>
/// <param name="BallsLeft">In the chase.</param>
public sealed record RunRateLine(bool IsChase, int Runs, int Balls, int Needed, int BallsLeft)
{
    public const int Draws = 20;

    private const float LostCause = 36;

    /// <summary>Up to this draw a chase tells what is needed, whatever its rate.</summary>
    private const int LastOfNeed = 10;

    private static readonly CultureInfo plain = CultureInfo.InvariantCulture;

    private string Current => string.Create(plain, $"CURRENT RUN RATE {(Runs == 0 || Balls == 0 ? 0 : Runs / (Balls / 6f)):F2}");

    /// <summary>The text, or null for no line.</summary>
    /// <param name="draw">0 to 19.</param>
    public string? Text(int draw)
    {
        if (TellsNeed(draw))
        {
            return $"REQ {Needed}{RunsWord}{(draw <= LastOfNeed ? "" : " ")}IN {BallsLeft}{BallsWord}";
        }
        if (!IsChase)
        {
            return draw < 6 || Runs < 1 ? null : Current;
        }
        return TellsCurrent(draw) ? Current : IsOpen ? string.Create(plain, $"REQ RUN RATE {Required:F2}") : null;
    }

    /// <summary>Runs and balls that are left stand in the line.</summary>
    public bool TellsNeed(int draw) => IsOpen && !TellsCurrent(draw) && (draw <= LastOfNeed || Required >= LostCause);

    private bool TellsCurrent(int draw) => draw >= 16 && Runs >= 1;

    /// <summary>There is something to chase, and balls for it.</summary>
    public bool IsOpen => IsChase && BallsLeft >= 1 && Needed >= 1;

    private float Required => (float)Needed / BallsLeft * 6;

    private string RunsWord => Needed < 2 ? " RUN " : " RUNS ";

    private string BallsWord => BallsLeft < 2 ? " BALL " : " BALLS ";
}
