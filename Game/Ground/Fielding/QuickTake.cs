namespace Game;

/// <summary>The ball as a close catcher meets it.</summary>
/// <param name="Aside">How far it passes him.</param>
/// <param name="Height">Its height there.</param>
/// <param name="Right">It passes on his right.</param>
/// <param name="BeyondBounce">How much farther from the bat he stands than its first bounce.</param>
/// <param name="BehindKeeper">The keeper let it through.</param>
public readonly record struct QuickTake(float Aside, float Height, bool Right, float BeyondBounce, bool BehindKeeper)
{
    // Metres above the ground.
    public const float HighestTake = 2.3f;
    public const float HighestTry = 4; // he jumps for it in vain

    // Metres beside him.
    public const float NearestReach = .5f;
    public const float WidestReach = 2.3f;
    private const float WideBall = 1.8f; // farther aside he must throw himself at it early

    /// <summary>Metres beyond its first bounce: there a ball comes up at him.</summary>
    private const float RoomToRise = 3;

    public bool Wide => Aside is > WideBall and < WidestReach && Height is >= 1 and <= 1.8f;

    /// <summary>The clip, if he can do anything about it.</summary>
    public Take? Choose() => Height switch
    {
        _ when Wide => new Take(Height <= 1.5f ? TakeClip.DiveAtChestHeight : TakeClip.DiveAtHeadHeight, IsMirrored: Right),
        < .4f => Low(),
        < .9f => Aside is >= 1.45f and <= 1.6f && Height >= .48f
            ? new Take(TakeClip.StretchLow, IsMirrored: !Right)
            : Side(TakeClip.ReachLeft, TakeClip.ReachRight),
        < 1.4f => Chest(),
        < 1.6f when Aside is > 1 and <= 1.55f => new Take(TakeClip.StretchHigh, IsMirrored: !Right),
        < 1.6f when Aside is > WideBall and <= WidestReach => new Take(TakeClip.DiveAtHeadHeight, IsMirrored: Right),
        < 1.6f => new Take(TakeClip.SnatchInFront, IsMirrored: Right),
        <= HighestTry => Aside is >= 1.1f and <= 1.35f && Height >= 2.25f
            ? new Take(TakeClip.LeapAtFullStretch, IsMirrored: !Right)
            : Side(TakeClip.LeapLeft, TakeClip.LeapRight),
        _ => null,
    };

    private Take Low() => Aside switch
    {
        >= NearestReach and <= 1 => Side(TakeClip.StoopLeft, TakeClip.StoopRight),
        > 1 and <= WidestReach => Side(TakeClip.DiveLeft, TakeClip.DiveRight),
        _ => new Take(TakeClip.Gather),
    };

    private Take Chest()
    {
        if (!BehindKeeper && Height >= 1.2f && Aside is >= 1.4f and <= WideBall)
        {
            return Side(TakeClip.FumbleLeft, TakeClip.FumbleRight);
        }
        if (!BehindKeeper && Height < 1.2f && Aside is >= .8f and <= 1.2f && BeyondBounce > RoomToRise)
        {
            return Side(TakeClip.HalfVolleyLeft, TakeClip.HalfVolleyRight);
        }
        return Aside <= 1 ? new Take(TakeClip.SnatchInFront, IsMirrored: Right)
            : Height <= 1 ? Side(TakeClip.LungeLeft, TakeClip.LungeRight)
            : Side(TakeClip.LungeHighLeft, TakeClip.LungeHighRight);
    }

    private Take Side(TakeClip left, TakeClip right) => new(Right ? right : left);
}
