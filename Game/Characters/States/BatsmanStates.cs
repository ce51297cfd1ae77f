using static Game.StateClip;

namespace Game;

/// <summary>What the batsmen do besides their strokes.</summary>
internal static class BatsmanStates
{
    private static readonly StateClip leaning = Loop("back_wait", "Runner_Leaning").Single(), poised = Loop("back_poise", "Runner_Poised").Single(),
        home = Loop("home_swing", "Runner_Home").Single();

    public static readonly StateClip[] All =
    [
        .. Style(1, "bat_idle", "bat_ready"),
        .. Style(2, "bat_idle_upright", "bat_ready_upright"),
        .. Style(3, "bat_idle_low", "bat_ready_low"),
        .. Style(4, "bat_idle_swing", "bat_ready_high"),
        .. AtTheCrease("bat_idle", "TappingIdle"), .. AtTheCrease("bat_ready", "FocusTapping", "PreIdleV2"),
        .. AtTheCrease("bat_fidget", "1_IdleLoopVariation", "2_IdleLoopVariation", "3_IdleLoopVariation", "4_IdleLoopVariation"),
        .. Answering("home_breath", "BatsmanIdle_PostShot01"),
        .. Answering("home_swing", "BatsmanIdle_PostShot02"), .. Answering("home_tap", "BatsmanIdle_PostShot03"),
        .. Answering("bat_linger", "LingerAtCrease"),
        .. new[] { "home_swing", "wait_bat", "home_tap" }
            .Select(static (rest, index) => Once("bat_ease", $"EasesAtCrease{index + 1}").Single() with { Afterwards = Loop(rest, rest).Single() }),
        .. Once("bat_trigger", "SeesTheBall").Select(static trigger => trigger with { SideOn = true }),
        .. AtTheCrease("crease_step", "Forward"), .. AtTheCrease("crease_step_back", "Backward"),
        .. Loop("wait_bat", "Idle", "Idle5", "Idle7", "Standing", "StandingV2"),

        .. EitherHand("wait_bat", 2.4f, loops: true, "Runner1_Idle", "Runner2_Idle"),
        .. EitherHand("bat_fidget", 2.4f, loops: true, "Runner1_Idle1", "Runner1_Idle2", "Runner1_Idle3", "Runner2_Idle1", "Runner2_Idle2", "Runner2_Idle3"),
        .. EitherHand("back_ready", 1, loops: false, "Runner1_GetReady", "Runner2_GetReady").Select(ready => ready with { Afterwards = leaning }),
        .. EitherHand("back_up", 1.6f, loops: false, "Runner1_GettingReady", "Runner2_GettingReady")
            .Select(up => up with { Travel = new Vector3(0, 0, .9f), Afterwards = poised }),
        .. EitherHand("back_home", 1.6f, loops: false, "Runner1_BacktoIdle", "Runner2_BacktoIdle")
            .Select(back => back with { Travel = new Vector3(0, 0, -.9f), Afterwards = home, Recovers = 1.25f }),

        // Clips of runs are played faster than they were made.
        new StateClip("WalkAndRun", "run_bat", .7f, Loops: true, Travel: new Vector3(0, 0, .85f), Pace: "Speed"),
        new StateClip("PlantNTurn180", "run_turn", .9f, Travel: new Vector3(0, 0, .8f)).At(.8f, "cancelRunEndCurve"),
        .. EitherHand("reach_crease", 1.85f, loops: false, "ReachCrease_New")
            .Select(reach => reach with { Travel = new Vector3(0, 0, 5.5f), Seen = ["reach_crease_slide", "reach_crease_turn", "reach_crease_tap"] }),
        new StateClip("ReturnToStump", "return_crease", 1, Travel: new Vector3(0, 0, 1.2f)),
        new StateClip("BatsmanDive", "bat_dive", 2.1f, Travel: new Vector3(0, 0, 3.6f)),
        new StateClip("BatsmanDiveLeft", "bat_dive", 2.1f, Travel: new Vector3(0, 0, 3.6f)),

        Joy("JoyOfSix", "bat_joy_roar").Or("bat_joy_leap"),
        Joy("JoyOfFour", "bat_joy_nod").Or("bat_joy_point", "bat_joy_punch"), Joy("JoyForPartner", "bat_joy_partner"),
        .. Once("bat_dismay", 3, "BowledDisappointed").Concat(Once("bat_caught", "Caught")).Select(static dismissed => dismissed with { SideOn = true }),
        .. Once("hurt", 2.6f, "HeadInjury1", "HeadInjury2", "StomachInjury").Select(static hurt => hurt with { Mirrored = false, SideOn = true }),

        .. Meeting("touch_gloves_raise", "BatsmanFourSix", "BatsmanFourOrSix"), .. Meeting("touch_gloves_fist", "RunnerFourSix", "RunnerFourOrSix"),
        .. Meeting("touch_gloves", "BatsmanBetweenOvers"), .. Meeting("touch_gloves_nod", "RunnerBetweenOvers"),
        .. Touching("bat_talk", 5, 4.2f, "Fistbump", 4.8f, "Stop", "Speaking1"), .. Touching("bat_listen", 5, 4.2f, "Fistbump", 4.8f, "Stop", "Speaking2"),
        .. Once("bat_raise", 5, "Batsman_Celebration01", "Batsman_Celebration02", "Batsman_Celebration05")
            .Select(static raise => raise with { Mirrored = false }),
        .. Once("bat_raise", 5, "RaisesBatOnLeft").Select(static raise => raise with { Mirrored = true }),
        .. Once("take_guard", 6, "BatsmanCreaseMark"),
        .. Once("take_guard", 4, "BatsmanIdle", "BatsmanIdle_CreaseAnimation", "BatsmanIdle_CreaseAni_Left")
            .Select(static guard => guard with { Mirrored = false }),
        .. Once("bat_warm", 6, "BatsmanWarmUp", "BatsmanWarmUp_Left"), .. Once("bat_stretch", 6, "BatsmanStretch"), .. Loop("bat_stretch", "BatsmanWarmUpNew"),
        .. Once("bat_fidget", 4, "RunnerIdle_CutScene", "ExtraAnimations"),
        .. Once("wait_bat", 4, "strikerDRS_Idle", "NonStriker_DRS_Idle", "nonStrikerDRSIdle", "BatsmanIntro_Idle"),
        .. Once("bat_review", 2.5f, "Batsman1_DRSAppeal"),
        .. Once("bat_talk", 5, "Striker"), .. Once("bat_listen", 5, "nonStriker"),
        .. Touching("bat_shake", 3, FielderStates.Grasps, "Handshake", 2.1f, "StopHandshake", "TS_Batsman01", "TS_02_Batsman01", "TS_02_Batsman02"),
        .. Touching("joy_bat_meet", 3, .65f, "Fistbump", 1.12f, "Stop", "BatsmenWin")
            .Concat(Touching("joy_bat_meet_low", 3, .65f, "Fistbump", 1.12f, "Stop", "WinsWithBatLow"))
            .Select(static state => (state with { Travel = WayOf(state.Motion) }).At(1.42f, "Hug")),

        // Some walk where the scene moves them, some by themselves.
        .. Loop("bat_walk", "Run2", "Walk", "Intro4", "NewIntro"),
        .. Once("walk_off", "BatsmanNewExit01", "BatsmanNewExit_02", "ExitWalk", "Exit_DynamicBat_02", "Batsman01_Lose")
            .Select(static walk => walk with { Mirrored = false }),
        .. InTurn(["walk_off"], "WalksOff"),
        .. Once("walk_off", "Batsman02_Lose").Select(static walk => walk with { From = .3f, Seconds = walk.Seconds * .7f }),
        .. Walk(8, 6.5f, "BatsmanIntro03", "BatsmanIntro04", "BatsmanIntro05", "Intro2", "Intro5", "Intro_DynamicBat01", "Intro_DynamicBat02"),
        .. Walk(9, 6.5f, "StrikerEntry", "nonStrikerEntry", "Exit_DynamicBat_01", "entryWalkHand", "entryWalkHip"),
        .. Walk(5, 4.2f, "BatsmanExit_03"),

        .. StrokeStates.All,
    ];

    private static IEnumerable<StateClip> AtTheCrease(string motion, params string[] names) =>
        Loop(motion, names).Select(state => state with { SideOn = true });

    /// <summary>How one kind of batsman waits for the ball.</summary>
    private static IEnumerable<StateClip> Style(int number, string waiting, string ready) =>
        [.. AtTheCrease(waiting, $"{number}_IdleLoop", $"{number}_TappingIdle", $"{number}_PreIdle"), .. AtTheCrease(ready, $"{number}_FocusTapping")];

    /// <summary>Left-handers have names of their own for the same motion.</summary>
    private static IEnumerable<StateClip> EitherHand(string motion, float seconds, bool loops, params string[] names) =>
        from name in names
        from known in new[] { name, $"{name}_Left" }
        select new StateClip(known, motion, seconds, loops);

    /// <summary>The batsmen's hands call for others between two moments. None is a mirror image: the free hand does it.</summary>
    private static IEnumerable<StateClip> Touching(string motion, float seconds, float from, string cue, float to, string end, params string[] names) =>
        names.Select(name => new StateClip(name, motion, seconds).At(from, cue).At(to, end));

    private static IEnumerable<StateClip> Meeting(string motion, params string[] names) =>
        Touching(motion, 4.5f, 1.2f, "Fistbump", 1.75f, "Stop", names).Select(state => state with { Travel = WayOf(motion) });

    /// <summary>On the way to his partner.</summary>
    private static StateClip Joy(string name, string motion) => Once(motion, name).Single() with { Travel = WayOf(motion) };

    private static IEnumerable<StateClip> Walk(float metres, float seconds, params string[] names) =>
        names.Select(name => new StateClip(name, "bat_walk", seconds, Travel: new Vector3(0, 0, metres)));
}
