namespace Game;

/// <summary>How a throw flies.</summary>
/// <param name="Length">Metres over the ground to where it first lands.</param>
/// <param name="Skid">How far its hops carry after that.</param>
/// <param name="Top">Height of the arc.</param>
public readonly record struct ThrowPlan(float Speed, float Length, float Skid, float Top)
{
    private const float ShortSkid = 3;

    /// <summary>To a man at the stumps.</summary>
    /// <param name="place">How he stands there, which tells how he wants the ball.</param>
    /// <param name="near">The ball was fielded within 30 m of him.</param>
    public static ThrowPlan ToHands(float distance, int place, bool near, bool hard)
    {
        var skid = place switch
        {
            12 when near => 0,
            11 or 12 or 14 or 16 => 8,
            13 => 4,
            15 => 5,
            _ => 0,
        };
        var length = Math.Max(distance - skid + (place == 10 ? ShortSkid : 0), distance / 2);
        return new(hard ? 30 : 22.5f, length, Math.Max(skid, ShortSkid), length / 6);
    }

    /// <summary>At the stumps themselves.</summary>
    /// <param name="soft">Under-arm, or by the bowler from close by.</param>
    public static ThrowPlan AtStumps(float distance, bool underArm, bool soft, bool behindKeeper)
    {
        var length = distance > 15 && !underArm ? distance - Dice.Real(2, 4) : distance;
        var top = length <= 10 ? .8f : behindKeeper ? length / 6 : underArm ? 1.2f : 1.8f;
        return soft
            ? new(15, length, Dice.Real(5, 10), length <= 10 ? .6f : 1.8f)
            : new(21, length, Dice.Real(5, 10), top);
    }
}
