namespace Game;

/// <summary>What the computer's batsmen remember of the last over: what comes again and again is no riddle any more.</summary>
public sealed class BallMemory
{
    // Two balls that differ by so much have nothing in common there.
    private const float OtherLength = 1.5f; // metres along the pitch
    private const float OtherLine = .3f; // metres across the crease
    private const float OtherPace = 3; // steps

    /// <summary>Length, line and pace of the last ones, each in steps of what makes another ball.</summary>
    public Queue<Vector3> Seen { get; set; } = [];

    /// <summary>
    /// Takes note of a ball, and tells how well they knew it: from 0 to 1, when all the last ones were the same. Length, line
    /// and pace count alike.
    /// </summary>
    /// <param name="length">Where it pitches.</param>
    /// <param name="line">Where it passes the striker, measured towards his leg side.</param>
    /// <param name="pace">How fast it is for this kind of bowler.</param>
    public float Meet(float length, float line, int pace)
    {
        var ball = new Vector3(length / OtherLength, line / OtherLine, pace / OtherPace);
        var known = Seen.Sum(other => Likeness(ball, other)) / Learned.MostBalls;
        if (Seen.Count == Learned.MostBalls)
        {
            Seen.Dequeue();
        }
        Seen.Enqueue(ball);
        return known;
    }

    private static float Likeness(Vector3 one, Vector3 other) =>
        Vector3.Dot(Vector3.Max(Vector3.One - Vector3.Abs(one - other), Vector3.Zero), Vector3.One) / 3;
}
