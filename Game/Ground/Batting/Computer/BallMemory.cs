namespace Game;

/// <summary>What the computer's batsmen remember of the bowling: the same ball again and again is no riddle any more.</summary>
public sealed class BallMemory
{
    private const int Balls = 8;

    /// <summary>
    /// Balls that differ by so much have nothing in common: metres along the pitch and across the crease, and metres a second.
    /// </summary>
    private const float Length = 1.5f, Line = .5f, Speed = 6;

    private readonly Queue<Vector3> seen = [];

    /// <summary>Takes note of a ball, and tells how well they knew it: from 0 to 1, when all the last ones were the same.</summary>
    /// <param name="length">Where it pitches.</param>
    /// <param name="line">Where it passes the crease.</param>
    public float Meet(float length, float line, float speed)
    {
        var ball = new Vector3(length / Length, line / Line, speed / Speed);
        var known = seen.Sum(other => Math.Max(0, 1 - Vector3.Distance(ball, other))) / Balls;
        if (seen.Count == Balls)
        {
            seen.Dequeue();
        }
        seen.Enqueue(ball);
        return known;
    }
}
