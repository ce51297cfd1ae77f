using static Game.TakeClip;

namespace Game;

/// <summary>Which motion shows each way to take a ball.</summary>
internal static class GatherStates
{
    /// <summary>Frames of 1/30 s from the clip's start until the ball is in the hand: how early play begins it.</summary>
    private const float Usual = .48f, Quick = .33f, Dived = .5f, Waited = .67f;

    /// <summary>The motions lead to the left; to the right they are mirrored. Who goes sideways goes forwards a little too.</summary>
    private const float Lean = .1f;

    /// <summary>Takes of a rolling ball that have a second state, for who comes in on the run.</summary>
    private static readonly TakeClip[] forRunners =
        [Gather, PickUpAfterChase, PickUpToLobIt, GatherToLobIt, GatherAtEase, LongBarrier1, LongBarrier2, PickUpOneHanded, GatherCalmly];

    /// <summary>So much later stands the second state of a take.</summary>
    private const int OnTheRun = 1000;

    public static readonly StateClip[] All =
    [
        .. forRunners.Select(static take => Take(take + OnTheRun, "gather_run", Dived, .63f).Or("gather_swoop")),
        .. Takes("gather", Gather, GatherCalmly, GatherAtEase, GatherToLobIt), .. Takes("gather_one", PickUpAfterChase, PickUpToLobIt),
        .. Takes("gather_knee", LongBarrier1, LongBarrier2), Take(PickUpOneHanded, "gather_one", .37f, ahead: .5f),
        .. Takes("catch_low", CatchAtKnees1, CatchAtKnees2, CatchSkier), .. Takes("catch", CatchAtHips, CatchAtRibs),
        .. Takes("catch_chest", CatchAtChest, CatchAtThroat, CatchAtChin, CatchTopEdgeAtChest),
        .. Takes("catch_high", CatchBesideHead, CatchOverhead1, CatchOverhead2, CatchOverhead3, CatchTopEdgeOverhead),
        .. Takes("leap", JumpForIt, LeapForIt),

        Take(StoopLeft, "side_take", Quick, .6f, right: -.4f).Low(), Take(StoopRight, "side_take", Quick, .6f, right: .4f).Low(),
        Take(DiveLeft, "dive", Quick, 1.4f, right: -1.2f).At(.9f, "swapTheBall"), Take(DiveRight, "dive", Quick, 1.4f, right: 1.2f),
        Take(ReachLeft, "side_take", Quick, .6f, right: -.5f), Take(ReachRight, "side_take", Quick, .6f, right: .5f),
        Take(LungeLeft, "side_take", Quick, .6f, right: -1), Take(LungeRight, "side_take", Quick, .6f, right: 1),
        Take(LungeHighLeft, "side_take", Quick, .6f, right: -1), Take(LungeHighRight, "side_take", Quick, .6f, right: 1),
        Take(LeapLeft, "leap", Quick, .6f, right: -.5f), Take(LeapRight, "leap", Quick, .6f, right: .5f),
        Take(StretchHigh, "side_take", Quick, .6f, right: .5f), Take(StretchLow, "side_take", Quick, .6f, right: .7f),
        Take(LeapAtFullStretch, "leap", Quick, .6f, right: .4f), Take(SnatchInFront, "catch", Quick, .6f),
        Take(HalfVolleyLeft, "side_take", Quick, .7f, right: -.3f).Turns(.6f), Take(HalfVolleyRight, "side_take", Quick, .7f, right: .3f).Turns(.6f),
        Take(DiveAtHeadHeight, "dive", Quick, 1.4f, right: -1.2f), Take(DiveAtChestHeight, "dive", Quick, 1.4f, right: -1.2f),

        // On the run he goes on the way that he runs.
        Dive(DiveAheadLow, 4.2f).Turns(1.5f), Dive(DiveAheadHigh, 4.2f).Turns(1.5f), Dive(DiveAcross1, 3.5f, isMirrored: true),
        Dive(DiveAcross2, 3.5f, isMirrored: true), Dive(DiveBeforeItBounces, 5, isMirrored: true),
        Dive(DiveToStopRight, 4.8f, isMirrored: true), Dive(DiveToStopLeft, 4.8f),
        .. new[] { CatchOnTheRun1, CatchOnTheRun2, CatchOnTheRun3 }
            .Select(static take => Take(take, "catch_run", Dived, 1.4f, ahead: 2) with { GoesUnderBall = true }),
        Take(SlideLeft, "slide", Dived, .7f, ahead: 1.5f).Turns(1),
        Take(SlideRight, "slide", Dived, .7f, ahead: 1.5f).Turns(1) with { Mirrored = true },
        Take(SlideAtHardBall, "slide", Dived, .7f, ahead: 2.5f).Turns(1) with { Mirrored = true },
        Take(StoopFromBehind, "gather_one", Dived, ahead: .5f), Take(PickUpInStride, "pickup", Dived, .6f),

        // He steps or dives aside from where he waits.
        Take(DiveAsideToStop1, "dive_stop", Waited, 1.5f, right: 2.7f).At(1.3f, "swapTheBall").Turns(1.6f),
        Take(DiveAsideToStop2, "dive_stop", Waited, 1.5f, right: 2.7f),
        Take(StoopAside, "side_take", Waited, .8f, right: -.8f).Turns(1.1f).Low(),

        Fumble(FumbleLeft, "fumble", Quick, .5f, 1.5f, 2, right: -.7f), Fumble(FumbleRight, "fumble", Quick, .5f, 1.5f, 2, right: .7f),
        Fumble(JuggleAtRope, "rope_catch", Usual, 1, 2.5f, 3.1f),
    ];

    public static string NameOf(TakeClip state) =>
        state < (TakeClip)OnTheRun ? $"Collect {state}" : $"Collect {state - OnTheRun} on the run";

    public static bool IsForRunners(TakeClip take) => forRunners.Contains(take);

    /// <summary>The state that shows a take.</summary>
    public static TakeClip StateOf(TakeClip take, bool onTheRun) => onTheRun && IsForRunners(take) ? take + OnTheRun : take;

    /// <summary>Takes that look the same.</summary>
    private static IEnumerable<StateClip> Takes(string motion, params TakeClip[] takes) => takes.Select(take => Take(take, motion));

    /// <param name="take">When the ball is in his hand.</param>
    /// <param name="ready">Seconds from then on until he can throw.</param>
    private static StateClip Take(TakeClip state, string motion, float take = Usual, float ready = .5f, float right = 0, float ahead = 0) =>
        new StateClip(NameOf(state), motion, take + ready + .3f,
            Travel: right == 0 && ahead == 0 ? StateClip.WayOf(motion) : new Vector3(right, 0, ahead + Lean * Math.Abs(right)))
        { Mirrored = right > 0 }
            .At(take, "pickCurve")
            .At(take + ready, "clipEndCurve");

    /// <summary>Out of the run he throws himself after the ball.</summary>
    private static StateClip Dive(TakeClip take, float ahead, bool isMirrored = false) =>
        (Take(take, "dive_ahead", Dived, 1.4f, ahead: ahead) with { Mirrored = isMirrored, Alternates = true }).Or("dive_side");

    /// <summary>He lets the ball go and takes it again.</summary>
    private static StateClip Fumble(TakeClip state, string motion, float take, float slip, float again, float end, float right = 0) =>
        new StateClip(NameOf(state), motion, end + .3f, Travel: new Vector3(right, 0, Lean * Math.Abs(right)))
        { Mirrored = right > 0 }
            .At(take, "pickCurve")
            .At(slip, "ballSlipCurve")
            .At(again, "missFieldRepick")
            .At(end, "clipEndCurve");

    /// <summary>The ball passes beside him along the ground, and he is seen to get right down to it.</summary>
    private static StateClip Low(this StateClip take) => take with { Seen = ["side_gather"] };

    /// <summary>From this moment on play may turn him to where he throws.</summary>
    private static StateClip Turns(this StateClip take, float seconds) => take.At(seconds, "throwRotationAdjustmentCurve");
}
