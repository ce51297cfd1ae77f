using static Game.ThrowClip;

namespace Game;

/// <summary>Every state in which a fielder may throw the ball.</summary>
internal static class ThrowStates
{
    /// <summary>How somebody ends a throw over the shoulder from the deep, and a quicker one.</summary>
    private static readonly string[] far = ["recover_stride", "recover_turn", "recover_hop"], near = ["recover_hop", "recover_knees", "recover_turn"];

    /// <summary>How somebody ends a throw from the hip, and an underarm one.</summary>
    private static readonly string[] slung = ["recover_sling", "recover_flick", "recover_kneel"], underarm = ["recover_flick", "recover_kneel"];

    public static readonly StateClip[] All =
    [
        Throw(Quick1, "throw_quick", .35f), Throw(QuickAndWide, "throw_quick", .45f), Throw(Quick2, "throw_quick", .4f),
        Throw(Quick3, "throw_quick", .35f), Throw(Flat1, "throw_flat", .4f), Throw(Flat2, "throw_flat", .35f),
        Throw(Underarm, "underarm", .3f), Throw(RoundArm, "throw_side", .35f),
        Throw(Long1, "throw", .45f), Throw(LongAndWide, "throw", .5f), Throw(Long2, "throw", .45f), Throw(Long3, "throw", .6f),
        Throw(Long4, "throw", .6f), Throw(Long5, "throw", .55f), Throw(Long6, "throw", .65f), Throw(Long7, "throw", .6f),
        Throw(Long8, "throw", .55f),
        .. new[]
        {
            "LowCollectAndThrow1", "LowCollectAndThrow2", "DiveAndThrowRight", "DiveAndThrowLeft", "DorvelCatch", "BallCollectThrow2",
            "BallCollectThrow3", "BallCollectThrow4", "BallCollectThrow6", "BallCollectThrow7", "BallCollectThrow8", "BallCollectThrow9",
            "BallCollectThrow10", "BallCollectMissFieldThrow_Left", "BallCollectMissFieldThrow_Right", "LeftQuickCollectAndThrowAcross",
            "RightQuickCollectAndThrowAcross",
        }.Select(name => InHisWay(new StateClip(name, "gather_and_throw", 2.3f)).At(.48f, "pickCurve").At(1.5f, "throwCurve")),
    ];

    public static readonly HashSet<string> Names = [.. All.Select(state => state.Name)];

    public static string NameOf(ThrowClip clip) => $"Throw{(int)clip}";

    private static StateClip Throw(ThrowClip clip, string motion, float release) =>
        InHisWay(new StateClip(NameOf(clip), motion, release + .9f, Travel: StateClip.WayOf(motion)) { Recoveries = After(motion) })
            .At(release, "throwCurve");

    private static string[] After(string motion) => motion switch { "throw" => far, "throw_side" => slung, "underarm" => underarm, _ => near };

    /// <summary>Some throw right over the top, some with a round arm. Who has to be quick or is close has no choice.</summary>
    private static StateClip InHisWay(StateClip state) =>
        state.Motion is "underarm" or "throw_side" ? state : state with { Seen = [state.Motion, $"{state.Motion}_over", $"{state.Motion}_round"] };
}
