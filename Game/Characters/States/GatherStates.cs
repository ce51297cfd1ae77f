namespace Game;

/// <summary>The ways to take a ball, known by their numbers.</summary>
internal static class GatherStates
{
    /// <summary>Frames of 1/30 s from the clip's start until the ball is in the hand: how early play begins it.</summary>
    private const float Usual = .48f, Quick = .33f, Dived = .5f, Waited = .67f;

    /// <summary>The motions lead to the left; to the right they are mirrored. Who goes sideways goes forwards a little too.</summary>
    private const float Lean = .1f;

    public static readonly StateClip[] All =
    [
        Low(1, "gather"), Low(2, "pickup"), Low(4, "pickup"), Low(5, "pickup"), Low(6, "gather"), Low(7, "gather"), Low(8, "gather"),
        Low(35, "catch_low"), Low(402, "gather"),
        Take(108, "pickup", .37f, .5f, ahead: .5f),
        Take(11, "catch_low"), Take(12, "catch_low"), Take(21, "catch"), Take(22, "catch"), Take(31, "catch"), Take(33, "catch"), Take(34, "catch"),
        Take(37, "catch"), Take(85, "high_catch"),
        Take(41, "high_catch"), Take(42, "high_catch"), Take(43, "high_catch"), Take(44, "leap"), Take(45, "high_catch"),
        Take(82, "high_catch"), Take(401, "leap"),

        Take(51, "side_take", Quick, .6f, right: -.4f), Take(52, "side_take", Quick, .6f, right: .4f),
        Take(53, "dive", Quick, 1.4f, right: -1.2f).At(.9f, "swapTheBall"), Take(54, "dive", Quick, 1.4f, right: 1.2f),
        Take(55, "side_take", Quick, .6f, right: -.5f), Take(56, "side_take", Quick, .6f, right: .5f),
        Take(57, "side_take", Quick, .6f, right: -1), Take(58, "side_take", Quick, .6f, right: 1),
        Take(59, "side_take", Quick, .6f, right: -1), Take(60, "side_take", Quick, .6f, right: 1),
        Take(61, "leap", Quick, .6f, right: -.5f), Take(62, "leap", Quick, .6f, right: .5f),
        Take(81, "side_take", Quick, .6f, right: .5f), Take(83, "side_take", Quick, .6f, right: .7f), Take(84, "leap", Quick, .6f, right: .4f),
        Take(86, "catch", Quick, .6f),
        Take(303, "side_take", Quick, .7f, right: -.3f).Turns(.6f), Take(304, "side_take", Quick, .7f, right: .3f).Turns(.6f),
        Take(403, "dive", Quick, 1.4f, right: -1.2f), Take(404, "dive", Quick, 1.4f, right: -1.2f),

        Take(71, "dive", Dived, 1.4f, right: -3.5f).Turns(1.5f), Take(72, "dive", Dived, 1.4f, right: -3.5f).Turns(1.5f),
        Take(87, "dive", Dived, 1.4f, right: 2.9f), Take(410, "dive", Dived, 1.4f, right: 2.9f), Take(103, "dive", Dived, 1.4f, right: -4.2f),
        Take(405, "dive", Dived, 1.4f, right: -3.5f), Take(408, "dive", Dived, 1.4f, right: -3.5f), Take(409, "dive", Dived, 1.4f, right: -3.5f),
        Take(9, "dive", Dived, 1.4f, right: 4), Take(10, "dive", Dived, 1.4f, right: -4),
        Take(109, "dive", Waited, 1.5f, right: 2.7f).At(1.3f, "swapTheBall").Turns(1.6f), Take(110, "dive", Waited, 1.5f, right: 2.7f),

        Take(101, "slide", Dived, .9f, right: 1).Turns(1), Take(102, "slide", Dived, .9f, right: -1).Turns(1), Take(104, "slide"),
        Take(105, "slide", Dived, .9f, ahead: 1.7f).Turns(1), Take(106, "slide", Dived, .9f, ahead: .5f), Take(107, "pickup", Dived, .5f, ahead: 1.2f),
        Take(111, "side_take", Waited, .8f, right: -.8f).Turns(1.1f),

        Fumble(301, "fumble", Quick, .5f, 1.5f, 2, right: -.7f), Fumble(302, "fumble", Quick, .5f, 1.5f, 2, right: .7f),
        Fumble(305, "rope_catch", Usual, 1, 2.5f, 3.1f), Fumble(306, "rope_catch", Usual, 1, 2.5f, 3.1f),
    ];

    public static string NameOf(int id) => $"Collect {id}";

    private static StateClip Low(int id, string motion) => Take(id, motion);

    /// <param name="take">When the ball is in his hand.</param>
    /// <param name="ready">Seconds from then on until he can throw.</param>
    private static StateClip Take(int id, string motion, float take = Usual, float ready = .5f, float right = 0, float ahead = 0) =>
        new StateClip(NameOf(id), motion, take + ready + .3f, Travel: new Vector3(right, 0, ahead + Lean * Math.Abs(right)))
        { Mirrored = right > 0 }
            .At(take, "pickCurve")
            .At(take + ready, "clipEndCurve");

    /// <summary>He lets the ball go and takes it again.</summary>
    private static StateClip Fumble(int id, string motion, float take, float slip, float again, float end, float right = 0) =>
        new StateClip(NameOf(id), motion, end + .3f, Travel: new Vector3(right, 0, Lean * Math.Abs(right)))
        { Mirrored = right > 0 }
            .At(take, "pickCurve")
            .At(slip, "ballSlipCurve")
            .At(again, "missFieldRepick")
            .At(end, "clipEndCurve");

    /// <summary>From this moment on play may turn him to where he throws.</summary>
    private static StateClip Turns(this StateClip take, float seconds) => take.At(seconds, "throwRotationAdjustmentCurve");
}
