namespace Game;

/// <summary>Chooses whether a fielder throws the ball in, and how he swings his arm.</summary>
public static class ThrowClip
{
    /// <summary>Metres from the middle: who picks the ball up so near brings it back himself.</summary>
    private const float MetresToCarryIt = 13;

    /// <param name="distance">From the middle of the ground.</param>
    /// <param name="behindKeeper">The keeper let the ball through.</param>
    /// <param name="runOutOn">A batsman would be run out now.</param>
    public static bool IsNeeded(float distance, bool bounced, bool batsmenRun, bool behindKeeper, bool runOutOn) =>
        !(distance < MetresToCarryIt && bounced && !batsmenRun || behindKeeper && !runOutOn && distance < 40);

    /// <summary>The number of the clip "Throw1", "Throw2" and so on.</summary>
    /// <param name="take">How he took the ball.</param>
    /// <param name="crowded">Somebody stands in the way of a wide swing.</param>
    public static int Choose(float distance, TakeClip take, bool crowded)
    {
        var number = distance switch
        {
            > 52 => OneOf((2, 3), (11, 12), (30, 32)),
            > 45 => OneOf((2, 3), (11, 12), Dice.Below(0, 2) == 0 ? (23, 25) : (30, 32)),
            > 40 => OneOf((33, 34), (35, 36), (33, 36)),
            > 30 => OneOf((33, 34), (35, 36), (33, 35)),
            < 12 when take is TakeClip.Gather or TakeClip.GatherAtEase or TakeClip.LongBarrier1 or TakeClip.LongBarrier2 => 4,
            <= 30 when take is TakeClip.PickUpAfterChase or TakeClip.PickUpToLobIt or TakeClip.GatherToLobIt or TakeClip.PickUpOneHanded => 5,
            _ => 1,
        };
        return crowded && number is 2 or 4 or 11 ? 1 : number;
    }

    private static int OneOf(params ReadOnlySpan<(int First, int Last)> groups)
    {
        var (first, last) = Dice.OneOf(groups);
        return Dice.UpTo(first, last);
    }
}
