namespace Game;

/// <summary>How a throw flies.</summary>
/// <param name="Length">Metres over the ground to where it first lands.</param>
/// <param name="Skid">How far its hops carry after that.</param>
/// <param name="Top">Height of the arc.</param>
public readonly record struct ThrowPlan(float Speed, float Length, float Skid, float Top)
{
    // Metres a second.
    private const float Gravity = 9.81f; // in each second
    private const float SlowestThrow = 17;
    private const float HardestThrow = 30;
    private const float SoftThrow = 15;

    // Metres.
    private const float FarOut = 42; // from here on he gives all he has
    private const float LongestOnTheFull = 50; // a longer throw bounces once
    private const float ShortestSkid = 8; // after the bounce
    private const float ChestHeight = 1.1f; // where who waits takes the ball
    private const float LongestStraightAtStumps = 15; // a longer throw at them bounces before them

    /// <summary>To a man at the stumps: straight into his hands, or with one bounce from very far.</summary>
    /// <param name="hand">Height at which the ball is let go.</param>
    public static ThrowPlan ToHands(float distance, float hand)
    {
        var speed = Pace(distance);
        if (distance > LongestOnTheFull)
        {
            var skid = Math.Max(distance - LongestOnTheFull, ShortestSkid);
            return new(speed, distance - skid, skid, Rise(distance - skid, speed, hand));
        }
        var top = Math.Max(Rise(distance, speed, hand), ChestHeight * 1.2f);
        var (arc, left) = (MathF.PI - MathF.Asin(hand / Math.Max(top, hand)), MathF.Asin(ChestHeight / top));
        return new(speed, distance * arc / (arc - left), ShortestSkid, top);
    }

    /// <summary>At the stumps themselves.</summary>
    /// <param name="soft">Under-arm, or by the bowler from close by.</param>
    public static ThrowPlan AtStumps(float distance, float hand, bool underArm, bool soft)
    {
        var length = distance > LongestStraightAtStumps && !underArm ? distance - Dice.Real(2, 4) : distance;
        var speed = soft ? SoftThrow : Pace(distance);
        return new(speed, length, Dice.Real(5, 10), Rise(length, speed, hand));
    }

    private static float Pace(float distance) => float.Lerp(SlowestThrow, HardestThrow, Math.Min(distance / FarOut, 1));

    /// <summary>How high a ball must rise to stay in the air so far.</summary>
    private static float Rise(float length, float speed, float hand)
    {
        var up = Gravity * length / speed / 2 - hand * speed / length;
        return hand + MathF.Pow(Math.Max(up, 0), 2) / (2 * Gravity);
    }
}
