namespace Game;

/// <summary>
/// Where the ball is seen. Play goes on as soon as the bat has the ball within reach; to the eye it still comes the rest of
/// the way, meets the blade, and is soon where play has it.
/// </summary>
/// <param name="seen">Under the ball, with everything that shows it.</param>
/// <param name="bat">The middle of the blade.</param>
/// <param name="toe">Its end.</param>
public sealed class SeenBall(SceneObject ball, SceneObject seen, SceneObject bat, SceneObject toe)
{
    /// <summary>Steps after the hit.</summary>
    private const int Meets = 2, HasCaughtUp = 8;

    /// <summary>A ball that went off the bat farther from its middle is not drawn over to it.</summary>
    private const float Farthest = .45f;

    private int steps = HasCaughtUp;
    private Vector3 from, met;

    public Vector3 Place => seen.Position;

    /// <summary>It has been hit, but is not yet seen at the bat.</summary>
    public bool IsComing => steps < Meets;

    /// <summary>Now it is seen at the bat.</summary>
    public bool IsHit { get; private set; }

    /// <param name="before">Where it was as the bat came within reach.</param>
    /// <param name="place">Where they meet.</param>
    public void Hit(Vector3 before, Vector3 place) => (steps, from, met) = (-1, before, place);

    public void Step()
    {
        steps = Math.Min(steps + 1, HasCaughtUp);
        IsHit = steps == Meets;
        if (steps <= Meets)
        {
            seen.Position = Vector3.Lerp(from, AtTheBlade(), (float)steps / Meets);
            from = IsHit ? seen.Position : from;
        }
        else if (steps < HasCaughtUp)
        {
            var share = (float)(steps - Meets) / (HasCaughtUp - Meets) * HasCaughtUp / steps;
            seen.Position = Vector3.Lerp(from, ball.Position, share);
        }
        else
        {
            seen.LocalPosition = default;
        }
    }

    private Vector3 AtTheBlade()
    {
        var (middle, half) = (bat.Position, toe.Position - bat.Position);
        var nearest = middle + half * Math.Clamp(Vector3.Dot(met - middle, half) / half.LengthSquared(), -1, 1);
        return Vector3.Lerp(met, nearest, Farthest / Math.Max(Vector3.Distance(met, nearest), Farthest));
    }
}
