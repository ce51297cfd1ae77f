namespace Game;

/// <summary>The ways to take a ball, known by their numbers.</summary>
internal static class GatherStates
{
    /// <summary>Frames of 1/30 s from the clip's start until the ball is in the hand: how early play begins it.</summary>
    private const float Usual = .48f, Quick = .33f, Dived = .5f, Waited = .67f;

    /// <summary>The motions lead to the left; to the right they are mirrored. Who goes sideways goes forwards a little too.</summary>
    private const float Lean = .1f;

    /// <summary>Takes of a rolling ball that have a second state, for who comes in on the run.</summary>
    private static readonly int[] forRunners = [1, 2, 4, 5, 6, 7, 8, 108, 402];

    private const int Running = 1000;

    public static readonly StateClip[] All =
    [
        .. forRunners.Select(id => Take(id + Running, "gather_run", Dived, .63f).Or("gather_swoop")),
        Take(1, "gather"), Take(2, "gather_one"), Take(4, "gather_one"), Take(5, "gather"), Take(6, "gather"), Take(7, "gather_knee"), Take(8, "gather_knee"),
        Take(35, "catch_low"), Take(402, "gather"), Take(108, "gather_one", .37f, ahead: .5f),
        Take(11, "catch_low"), Take(12, "catch_low"), Take(21, "catch"), Take(22, "catch"), Take(34, "catch_chest"), Take(31, "catch_chest"),
        Take(33, "catch_chest"), Take(37, "catch_chest"), Take(85, "catch_high"),
        Take(41, "catch_high"), Take(42, "catch_high"), Take(43, "catch_high"), Take(44, "leap"), Take(45, "catch_high"),
        Take(82, "catch_high"), Take(401, "leap"),

        Take(51, "side_take", Quick, .6f, right: -.4f).Low(), Take(52, "side_take", Quick, .6f, right: .4f).Low(),
        Take(53, "dive", Quick, 1.4f, right: -1.2f).At(.9f, "swapTheBall"), Take(54, "dive", Quick, 1.4f, right: 1.2f),
        Take(55, "side_take", Quick, .6f, right: -.5f), Take(56, "side_take", Quick, .6f, right: .5f),
        Take(57, "side_take", Quick, .6f, right: -1), Take(58, "side_take", Quick, .6f, right: 1),
        Take(59, "side_take", Quick, .6f, right: -1), Take(60, "side_take", Quick, .6f, right: 1),
        Take(61, "leap", Quick, .6f, right: -.5f), Take(62, "leap", Quick, .6f, right: .5f),
        Take(81, "side_take", Quick, .6f, right: .5f), Take(83, "side_take", Quick, .6f, right: .7f), Take(84, "leap", Quick, .6f, right: .4f),
        Take(86, "catch", Quick, .6f),
        Take(303, "side_take", Quick, .7f, right: -.3f).Turns(.6f), Take(304, "side_take", Quick, .7f, right: .3f).Turns(.6f),
        Take(403, "dive", Quick, 1.4f, right: -1.2f), Take(404, "dive", Quick, 1.4f, right: -1.2f),

        // On the run he goes on the way that he runs.
        Dive(71, 4.2f).Turns(1.5f), Dive(72, 4.2f).Turns(1.5f), Dive(87, 3.5f, isMirrored: true),
        Dive(410, 3.5f, isMirrored: true), Dive(103, 5, isMirrored: true),
        Dive(9, 4.8f, isMirrored: true), Dive(10, 4.8f),
        .. new[] { 405, 408, 409 }.Select(id => Take(id, "catch_run", Dived, 1.4f, ahead: 2) with { GoesUnderBall = true }),
        Take(101, "slide", Dived, .7f, ahead: 1.5f).Turns(1) with { Mirrored = true }, Take(102, "slide", Dived, .7f, ahead: 1.5f).Turns(1), Take(104, "slide"),
        Take(105, "slide", Dived, .7f, ahead: 2.5f).Turns(1) with { Mirrored = true },
        Take(106, "gather_one", Dived, ahead: .5f), Take(107, "pickup", Dived, .6f),

        // He steps or dives aside from where he waits.
        Take(109, "dive_stop", Waited, 1.5f, right: 2.7f).At(1.3f, "swapTheBall").Turns(1.6f), Take(110, "dive_stop", Waited, 1.5f, right: 2.7f),
        Take(111, "side_take", Waited, .8f, right: -.8f).Turns(1.1f).Low(),

        Fumble(301, "fumble", Quick, .5f, 1.5f, 2, right: -.7f), Fumble(302, "fumble", Quick, .5f, 1.5f, 2, right: .7f),
        Fumble(305, "rope_catch", Usual, 1, 2.5f, 3.1f), Fumble(306, "rope_catch", Usual, 1, 2.5f, 3.1f),
    ];

    public static string NameOf(int id) => $"Collect {id}";

    public static bool IsForRunners(int id) => forRunners.Contains(id);

    /// <summary>The number of the state that shows a take.</summary>
    public static int IdOf(int take, bool onTheRun) => onTheRun && IsForRunners(take) ? take + Running : take;

    /// <param name="take">When the ball is in his hand.</param>
    /// <param name="ready">Seconds from then on until he can throw.</param>
    private static StateClip Take(int id, string motion, float take = Usual, float ready = .5f, float right = 0, float ahead = 0) =>
        new StateClip(NameOf(id), motion, take + ready + .3f,
            Travel: right == 0 && ahead == 0 ? StateClip.WayOf(motion) : new Vector3(right, 0, ahead + Lean * Math.Abs(right)))
        { Mirrored = right > 0 }
            .At(take, "pickCurve")
            .At(take + ready, "clipEndCurve");

    /// <summary>Out of the run he throws himself after the ball.</summary>
    private static StateClip Dive(int id, float ahead, bool isMirrored = false) =>
        (Take(id, "dive_ahead", Dived, 1.4f, ahead: ahead) with { Mirrored = isMirrored, Alternates = true }).Or("dive_side");

    /// <summary>He lets the ball go and takes it again.</summary>
    private static StateClip Fumble(int id, string motion, float take, float slip, float again, float end, float right = 0) =>
        new StateClip(NameOf(id), motion, end + .3f, Travel: new Vector3(right, 0, Lean * Math.Abs(right)))
        { Mirrored = right > 0 }
            .At(take, "pickCurve")
            .At(slip, "ballSlipCurve")
            .At(again, "missFieldRepick")
            .At(end, "clipEndCurve");

    /// <summary>The ball passes beside him along the ground, and he is seen to get right down to it.</summary>
    private static StateClip Low(this StateClip take) => take with { Seen = "side_gather" };

    /// <summary>From this moment on play may turn him to where he throws.</summary>
    private static StateClip Turns(this StateClip take, float seconds) => take.At(seconds, "throwRotationAdjustmentCurve");
}
