namespace Game;

/// <summary>What the computer's side has learned of the player in an innings: it stays with a match that he leaves.</summary>
/// <param name="Lofts">The share of perfect lofts among his last strokes.</param>
/// <param name="Ways">Where his last strokes went, in degrees.</param>
/// <param name="Balls">The last that he has bowled.</param>
public sealed record Learned(float Lofts, Queue<float> Ways, Queue<Vector3> Balls)
{
    /// <summary>So much is remembered.</summary>
    public const int MostWays = 10, MostBalls = 6;

    /// <summary>Degrees or steps that no ball comes near.</summary>
    private const float Most = 1000;

    /// <summary>Null where a damaged text tells what no innings can have taught.</summary>
    public static Learned? Read(string text) => JSONReader.Read<Learned>(text, "What the computer has learned") is { Lofts: >= 0 and <= 1 } learned
        && learned.Ways.Count <= MostWays && learned.Ways.All(static way => Math.Abs(way) < Most)
        && learned.Balls.Count <= MostBalls && learned.Balls.All(static ball => ball.Length() < Most)
            ? learned
            : null;
}
