/*
 * Builds the table of states that the wicket-keeper can be in: waiting and crouching, moving,
 * taking the ball, breaking the wicket, and what he does once the ball is dead. The table is
 * filled once, when the class is first used, and reads the lengths of many clips through Motions,
 * so those clips must be there by then. Plain states come straight from the factories of
 * StateClip. Catches go through Take, which sets the moment of the ball and what follows, and
 * BothSides calls it twice to make a left and a right one. JoyStates and TriumphStates add their
 * own states.
 */
using static Game.StateClip;

namespace Game;

/// <summary>What the wicket-keeper does.</summary>
internal static class KeeperStates
{
    /// <summary>When the ball is in his gloves: how early play begins the clip.</summary>
    private const float Taken = .33f, Returned = .2f;

    /// <summary>
    /// These two must stand above All. Static fields are filled from top to bottom, and All copies
    /// both into Afterwards while it is being built; further down they would still be null then,
    /// and a tap or a catch would lose what it leads into. Each is the only name in its loop, so it
    /// begins at the start of its motion. "Praise" is no entry of All and is reached through the
    /// catches.
    /// </summary>
    private static readonly StateClip crouching = Loop("keep_ready", "GetReady").Single(), praising = Loop("keep_praise", "Praise").Single();

    /// <summary>
    /// The order of names within a call counts, because the factories work by index. Loop spreads
    /// the starts: the nine "keep_ready_low" states begin at 0, 1/9, 2/9 and so on. Once mirrors
    /// every second name, which the returns undo with Mirrored = false before Or copies them into
    /// their other motions, and which "listen" overrides for both. InTurn mirrors its second round,
    /// so "jumping", fourth name for three motions, shows "celebrate" mirrored. Of the nine
    /// stumpings, those at index 2, 4, 6 and 8 are mirrored. There the ball arrives at .2 s and
    /// "StumpingCurve" follows at .45 s.
    /// </summary>
    public static readonly StateClip[] All =
    [
        .. Loop("keep_wait", "Idle"), .. Loop("await_throw", "AwaitThrow"),
        .. Answering("meet_throw", "MeetThrow"), .. Loop("stand", "Keeper_PreBowlingIdle01"),
        .. Loop("look_round", "Keeper_PreBowlingIdle02", "Keeper_PreBowlingIdle06", "CheckGroundView", "CheckingFieldSet"),
        .. Loop("stretch", "Keeper_PreBowlingIdle03"), .. Loop("stretch_legs", "Keeper_PreBowlingIdle05", "RelaxingHandsLegs"),
        .. Loop("stretch_shoulder", "shoulder_rubbing"),
        .. Loop("clap", "Keeper_PreBowlingIdle04", "Clapping"),
        .. Loop("keep_ready", "GetReady", "GetReady01", "GetReady02", "GetReady04", "GetReady05", "GetReady07", "GetReady08"),
        .. Once("keep_ready_tap", "GetReady03", "GetReady06").Select(tap => tap with { Afterwards = crouching }),
        .. Loop("keep_ready_low", "GetReady_Spin", "GetReady_Spin1", "GetReady_Spin2", "GetReady_Spin3", "GetReady_Spin4", "GetReady_Spin5",
            "GetReady_Spin6", "GetReady_Spin7", "GetReady_Spin8"),
        .. Loop("keep_shuffle", "ShuffleRight"), .. Loop("keep_shuffle", "ShuffleLeft").Select(step => step with { Mirrored = true }),
        .. Loop("keep_up", "Rise"), .. Loop("keep_up_tall", "RiseHigh"),
        new StateClip("Run", "run", 1, Loops: true, Pace: WicketKeeper.GroundPace), .. Loop("trot", "WicketKeeperJogFwd"),
        .. JoyStates.At(WicketKeeper.GroundPace), .. Loop("crowd_in", "WicketFallCelebration1"),
        .. Once("walk", 6, "walking_collect 0", "Talk_Walk"),

        Take("LowCatch", "keep_take_low"), Take("KneeCatch", "keep_take_knee"), Take("HipCatch", "keep_take"),
        Take("ChestCatch1", "keep_take_chest"), Take("ChestCatch2", "keep_take_chest"), Take("ChestCatch3", "keep_take_chest"),
        Take("CatchAtFace", "keep_take_chest"), Take("CatchAboveHead", "keep_take_high"),
        .. BothSides("keep_take_low", "LeftLowCatch", "RightLowCatch"),
        .. BothSides("keep_take_knee", "LeftCatch_Spin", "RightCatch_Spin"),
        .. BothSides("keep_take_low", "SlipLeftLowCatch", "SlipRightLowCatch", aside: .1f),
        .. BothSides("keep_take_side", "LeftCatch_High", "RightCatch_High"),
        .. BothSides("keep_take_side", "LeftCatch2", "RightCatch2", aside: .3f),
        .. BothSides("keep_take_side", "ChestCatchLeft", "ChestCatchRight"),
        .. BothSides("keep_take_side", "ForwardLeftChestCatch", "ForwardRightChestCatch"),
        .. BothSides("keep_take_side", "ChestCatch2Left", "ChestCatch2Right"),
        .. BothSides("keep_take_high", "AboveHeadLeft", "AboveHeadRight"),
        .. BothSides("leap", "AboveHeadLeft2", "AboveHeadRight2"),
        .. BothSides("leap", "AboveHeadSideLeft", "AboveHeadSideRight", aside: .2f),
        .. BothSides("keep_dive", "DiveLeft", "DiveRight", aside: .7f, seconds: 1.8f),
        .. BothSides("keep_dive", "SlipLeftHighDiveCatch", "SlipRightHighDiveCatch", aside: .6f, seconds: 1.8f),
        .. BothSides("keep_dive", "SlipLeftHighDiveCatchStand", "SlipRightHighDiveCatchStand", aside: .7f, seconds: 1.8f),
        .. BothSides("keep_dive", "SlipLeftMedDiveCatch", "SlipRightMedDiveCatch", aside: .9f, seconds: 1.8f),
        .. BothSides("keep_dive", "SlipLeftLowDiveCatch", "SlipRightLowDiveCatch", aside: .7f, seconds: 1.8f),
        .. BothSides("keep_dive", "extremeLeftDive", "extremeRightDive", aside: 1, seconds: 1.9f),
        .. BothSides("keep_dive", "extremeLeftJump", "extremeRightJump2", aside: 1, seconds: 1.9f),

        .. Once("keep_return", "KneeCatch2", "StumpingCollectNew0", "StumpingCollectNew1",
            "StumpingCollectNew2", "StumpingCollectNew3", "StumpingCollectNew4", "StumpingCollectNew5")
            .Select(static take => (take with { Mirrored = false }).Or("keep_return_praise", "keep_return_calm", "keep_return_low")),
        .. new[] { "Stumping", "Stumping1", "Stumping2", "StumpingNew0", "StumpingNew1", "StumpingNew2", "StumpingNew3", "StumpingNew4", "StumpingNew5" }
            .Select((name, index) => new StateClip(name, "keep_stumping", 1.2f) { Mirrored = index % 2 == 0 && index > 0 }
                .At(Returned, "pickCurve").At(.45f, "StumpingCurve")),
        new StateClip("DiveForward", "keep_dive_stumping", 1.8f, Travel: new Vector3(0, 0, 1.5f)).At(Returned, "pickCurve").At(.6f, "StumpingCurve"),
        .. new[] { "Stumping5", "Stumping6" }.Select(name =>
            new StateClip(name, "keep_flick", 1.2f).At(Returned, "pickCurve").At(.5f, "ThrowCurve")),

        .. InTurn(["appeal", "appeal_finger", "appeal_crouch"], "FielderAppeal1", "FielderAppeal3", "FielderAppeal5"),
        .. InTurn(["celebrate", "celebrate_fists", "celebrate_point"], "Cheer3", "KeeperCeleb", "SpinnerBowledCelebration", "jumping"),
        .. InTurn(["celebrate", "celebrate_fists", "celebrate_wide", "celebrate_point"],
            "FielderCelebration_3", "FielderCelebration_5", "FielderCelebration_6", "FielderCelebration_7"),
        .. InTurn(["celebrate_run"], "KeeperCeleb1"),
        .. Once("clap", 2.4f, "DirectHit_Reaction02"),
        .. InTurn(["dismay", "dismay_arms"], "Disappointed3", "DirectHit_MissReaction"),
        .. TriumphStates.All, .. Loop("hug", "KeeperTeamCelebration"), .. Once("hug", 6, "TH_Keeper"),
        .. Once("look_round", "KeeperFieldChanges"), .. Once("ask_review", "DRS_CaptainAppeal"), .. Once("stand", 4, "DRS_KeeperIdle"),
        .. Once("talk", 6, "DRS_CaptainDiscuss"),
        .. Once("listen", 6, "DRS_KeeperDiscuss", "WK_Capt_Bowler").Select(static listen => listen with { Mirrored = true }),
    ];

    /// <summary>
    /// Whatever the height or length of the catch, the ball is in the gloves at .33 s, so a longer
    /// one only gets more time afterwards: a dive of 1.8 s leaves 1.47 s to land and get up, a
    /// plain take of 1.3 s leaves .97 s. A negative aside leads to his left. At the end he goes
    /// over into praising.
    /// </summary>
    private static StateClip Take(string name, string motion, float aside = 0, float seconds = 1.3f) =>
        new StateClip(name, motion, seconds, Travel: new Vector3(aside, 0, 0)) { Afterwards = praising }.At(Taken, "pickCurve");

    /// <summary>
    /// The motion is used as it is for the left and mirrored for the right, so the order of the two
    /// names matters. Give aside as a positive distance: .7 for "DiveLeft" and "DiveRight" moves
    /// the first by -.7 m and the second by .7 m. With 0 both stay on the spot and differ only in
    /// the mirroring.
    /// </summary>
    private static IEnumerable<StateClip> BothSides(string motion, string left, string right, float aside = 0, float seconds = 1.3f) =>
        [Take(left, motion, -aside, seconds), Take(right, motion, aside, seconds) with { Mirrored = true }];
}
