namespace Game;

/// <summary>Every state in which a fielder may throw the ball.</summary>
internal static class ThrowStates
{
    public static readonly StateClip[] All =
    [
        Throw("Throw1", "throw", .35f), Throw("Throw2", "throw", .45f), Throw("Throw3", "throw", .45f), Throw("Throw4", "underarm", .3f),
        Throw("Throw11", "throw", .5f), Throw("Throw12", "throw", .45f),
        Throw("Throw23", "throw", .6f), Throw("Throw24", "throw", .6f), Throw("Throw25", "throw", .55f),
        Throw("Throw30", "throw", .65f), Throw("Throw31", "throw", .6f), Throw("Throw32", "throw", .55f),
        Throw("Throw33", "throw_flat", .4f), Throw("Throw34", "throw_flat", .4f), Throw("Throw35", "throw_flat", .35f),
        Throw("Throw36", "throw_flat", .35f),
        TakeAndThrow("LowCollectAndThrow1", "gather"), TakeAndThrow("LowCollectAndThrow2", "gather"),
        TakeAndThrow("DiveAndThrowRight", "dive"), TakeAndThrow("DiveAndThrowLeft", "dive"),
        TakeAndThrow("DorvelCatch", "catch"),
        TakeAndThrow("BallCollectThrow2", "pickup"), TakeAndThrow("BallCollectThrow3", "pickup"), TakeAndThrow("BallCollectThrow4", "gather"),
        TakeAndThrow("BallCollectThrow6", "slide"), TakeAndThrow("BallCollectThrow7", "slide"), TakeAndThrow("BallCollectThrow8", "pickup"),
        TakeAndThrow("BallCollectThrow9", "gather"), TakeAndThrow("BallCollectThrow10", "slide"),
        TakeAndThrow("BallCollectMissFieldThrow_Left", "fumble"), TakeAndThrow("BallCollectMissFieldThrow_Right", "fumble"),
        TakeAndThrow("LeftQuickCollectAndThrowAcross", "side_take"), TakeAndThrow("RightQuickCollectAndThrowAcross", "side_take"),
    ];

    public static readonly HashSet<string> Names = [.. All.Select(state => state.Name)];

    private static StateClip Throw(string name, string motion, float release) =>
        new StateClip(name, motion, release + .9f, Travel: new Vector3(0, 0, .8f)).At(release, "throwCurve");

    private static StateClip TakeAndThrow(string name, string motion) =>
        new StateClip(name, motion, 2).At(.48f, "pickCurve").At(1.1f, "throwCurve");
}
