using static Game.StateClip;

namespace Game;

/// <summary>Every state in which a fielder may throw the ball.</summary>
internal static class ThrowStates
{
    public static readonly StateClip[] All =
    [
        Throw("Throw1", "throw_quick", .35f), Throw("Throw2", "throw_quick", .45f),
        Throw("Throw3", "throw", .45f), Throw("Throw4", "underarm", .3f), Throw("Throw5", "throw_side", .35f),
        Throw("Throw11", "throw", .5f), Throw("Throw12", "throw", .45f),
        Throw("Throw23", "throw", .6f), Throw("Throw24", "throw", .6f), Throw("Throw25", "throw", .55f),
        Throw("Throw30", "throw", .65f), Throw("Throw31", "throw", .6f), Throw("Throw32", "throw", .55f),
        Throw("Throw33", "throw_flat", .4f), Throw("Throw34", "throw_quick", .4f), Throw("Throw35", "throw_flat", .35f),
        Throw("Throw36", "throw_quick", .35f),
        .. new[]
        {
            "LowCollectAndThrow1", "LowCollectAndThrow2", "DiveAndThrowRight", "DiveAndThrowLeft", "DorvelCatch", "BallCollectThrow2",
            "BallCollectThrow3", "BallCollectThrow4", "BallCollectThrow6", "BallCollectThrow7", "BallCollectThrow8", "BallCollectThrow9",
            "BallCollectThrow10", "BallCollectMissFieldThrow_Left", "BallCollectMissFieldThrow_Right", "LeftQuickCollectAndThrowAcross",
            "RightQuickCollectAndThrowAcross",
        }.Select(name => InHisWay(new StateClip(name, "gather_and_throw", 2.3f)).At(.48f, "pickCurve").At(1.5f, "throwCurve")),
    ];

    public static readonly HashSet<string> Names = [.. All.Select(state => state.Name)];

    private static StateClip Throw(string name, string motion, float release) =>
        InHisWay(new StateClip(name, motion, release + .9f, Travel: WayOf(motion))).At(release, "throwCurve");

    /// <summary>Some throw right over the top, some with a round arm. Who has to be quick or is close has no choice.</summary>
    private static StateClip InHisWay(StateClip state) =>
        state.Motion is "underarm" or "throw_side" ? state : state with { Seen = [state.Motion, $"{state.Motion}_over", $"{state.Motion}_round"] };
}
