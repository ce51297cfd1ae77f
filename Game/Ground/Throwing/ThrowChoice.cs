using static Game.ThrowClip;

namespace Game;

/// <summary>Chooses whether a fielder throws the ball in, and how he swings his arm.</summary>
public static class ThrowChoice
{
    // Metres from the middle.
    private const float FarthestToCarry = 13; // who picks the ball up so near brings it back himself
    private const float FarthestBehindKeeper = 40; // the same for a ball that the keeper let through
    private const float FarthestUnderarm = 12;
    private const float InnerRing = 30;
    private const float OuterRing = 40;
    private const float Deep = 45;
    private const float NearRope = 52;

    /// <param name="distance">From the middle of the ground.</param>
    /// <param name="behindKeeper">The keeper let the ball through.</param>
    /// <param name="runOutOn">A batsman would be run out now.</param>
    public static bool IsNeeded(float distance, bool bounced, bool batsmenRun, bool behindKeeper, bool runOutOn) =>
        !(distance < FarthestToCarry && bounced && !batsmenRun || behindKeeper && !runOutOn && distance < FarthestBehindKeeper);

    /// <param name="take">How he took the ball.</param>
    /// <param name="crowded">Somebody stands in the way of a wide swing.</param>
    public static ThrowClip Choose(float distance, TakeClip take, bool crowded)
    {
        var clip = distance switch
        {
            > NearRope => OneOf([QuickAndWide, Long1], [LongAndWide, Long2], [Long6, Long7, Long8]),
            > Deep => OneOf([QuickAndWide, Long1], [LongAndWide, Long2], Dice.Below(0, 2) == 0 ? [Long3, Long4, Long5] : [Long6, Long7, Long8]),
            > OuterRing => OneOf([Flat1, Quick2], [Flat2, Quick3], [Flat1, Quick2, Flat2, Quick3]),
            > InnerRing => OneOf([Flat1, Quick2], [Flat2, Quick3], [Flat1, Quick2, Flat2]),
            < FarthestUnderarm when take is TakeClip.Gather or TakeClip.GatherAtEase or TakeClip.LongBarrier1 or TakeClip.LongBarrier2 => Underarm,
            <= InnerRing when take is TakeClip.PickUpAfterChase or TakeClip.PickUpToLobIt or TakeClip.GatherToLobIt or TakeClip.PickUpOneHanded => RoundArm,
            _ => Quick1,
        };
        return crowded && clip is QuickAndWide or Underarm or LongAndWide ? Quick1 : clip;
    }

    private static ThrowClip OneOf(params ReadOnlySpan<ThrowClip[]> groups) => Dice.OneOf(Dice.OneOf(groups));
}
