namespace Game;

/// <summary>
/// What a fielder's body does to take the ball; <see cref="GatherStates"/> says which motion shows it. Those that only differ by the
/// number at the end look alike so far.
/// </summary>
public enum TakeClip
{
    None,

    // The ball comes along the ground to where he stands.
    Gather,
    GatherCalmly,
    GatherAtEase,
    GatherToLobIt,
    PickUpToLobIt,
    PickUpOneHanded,
    PickUpAfterChase,
    LongBarrier1,
    LongBarrier2,

    // The ball comes through the air to where he stands, at this height.
    CatchAtKnees1,
    CatchAtKnees2,
    CatchAtHips,
    CatchAtRibs,
    CatchAtChest,
    CatchAtThroat,
    CatchAtChin,
    CatchBesideHead,
    CatchOverhead1,
    CatchOverhead2,
    CatchOverhead3,
    JumpForIt,
    LeapForIt,

    // It comes down steeply, or off the top edge.
    CatchSkier,
    CatchTopEdgeAtChest,
    CatchTopEdgeOverhead,

    /// <summary>He tosses it up as he steps over the rope, and catches it again inside.</summary>
    JuggleAtRope,

    // It flies past a man close to the bat.
    SnatchInFront,
    StoopLeft,
    StoopRight,
    ReachLeft,
    ReachRight,
    LungeLeft,
    LungeRight,
    LungeHighLeft,
    LungeHighRight,
    LeapLeft,
    LeapRight,
    LeapAtFullStretch,
    StretchLow,
    StretchHigh,
    DiveLeft,
    DiveRight,
    DiveAtChestHeight,
    DiveAtHeadHeight,
    HalfVolleyLeft,
    HalfVolleyRight,
    FumbleLeft,
    FumbleRight,

    // It passes beside a man who waits for it.
    StoopAside,
    DiveAsideToStop1,
    DiveAsideToStop2,

    // He takes it on the run.
    PickUpInStride,
    StoopFromBehind,
    SlideLeft,
    SlideRight,
    SlideAtHardBall,
    DiveToStopLeft,
    DiveToStopRight,
    DiveAheadLow,
    DiveAheadHigh,
    DiveAcross1,
    DiveAcross2,
    DiveBeforeItBounces,
    CatchOnTheRun1,
    CatchOnTheRun2,
    CatchOnTheRun3,
}
