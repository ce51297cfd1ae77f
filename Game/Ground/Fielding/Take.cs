namespace Game;

/// <summary>How a fielder takes the ball.</summary>
/// <param name="IsMirrored">Left and right are changed.</param>
public readonly record struct Take(TakeClip Clip, bool IsMirrored = false)
{
    /// <summary>He threw himself at the ball.</summary>
    public bool IsFullLength => Clip is TakeClip.DiveToStopLeft or TakeClip.DiveToStopRight
        or TakeClip.DiveAheadLow or TakeClip.DiveAheadHigh or TakeClip.DiveBeforeItBounces;

    /// <summary>He has to get up again before he throws.</summary>
    public bool IsDive => IsFullLength || Clip is TakeClip.SlideLeft or TakeClip.SlideRight or TakeClip.SlideAtHardBall
        or TakeClip.DiveLeft or TakeClip.DiveRight or TakeClip.DiveAtChestHeight or TakeClip.DiveAtHeadHeight
        or TakeClip.DiveAsideToStop1 or TakeClip.DiveAsideToStop2 or TakeClip.DiveAcross1 or TakeClip.DiveAcross2;

    /// <summary>The ball escapes him, or has touched the ground.</summary>
    public bool IsNoCatch => Clip is TakeClip.FumbleLeft or TakeClip.FumbleRight or TakeClip.HalfVolleyLeft or TakeClip.HalfVolleyRight;

    /// <summary>He gets to a ball beside him without leaving his feet, or with a leap.</summary>
    public bool IsReachAside => Clip is TakeClip.ReachLeft or TakeClip.ReachRight or TakeClip.LungeLeft or TakeClip.LungeRight
        or TakeClip.LungeHighLeft or TakeClip.LungeHighRight or TakeClip.LeapLeft or TakeClip.LeapRight;

    public static Take OneOf(params ReadOnlySpan<TakeClip> clips) => new(Dice.OneOf(clips));
}
