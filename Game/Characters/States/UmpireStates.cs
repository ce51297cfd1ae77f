/*
 * Lists the clips an umpire can play, with the moments in them at which a call is made. Signal
 * builds nearly all of the signalling ones: it makes one clip per name from a single motion, puts
 * the calls at fixed times and lets the counting loop follow. The loops for bending, awaiting and
 * counting are not in the list themselves and are reached from here only as what comes after
 * another clip.
 */
using static Game.StateClip;

namespace Game;

/// <summary>What umpires do. A mark is the moment of a call.</summary>
internal static class UmpireStates
{
    /// <summary>
    /// Seconds into a signal at which its first, second and third call fall. They have to lie
    /// inside the clip: the shortest signal with one call lasts 2 seconds, with two calls 4, with
    /// three 6.
    /// </summary>
    private const float First = .6f, Second = 2.3f, Third = 3.9f;

    /// <summary>
    /// These must stand above All, because static fields are set from top to bottom and the clips
    /// there take them as Afterwards; below it they would still be unset. Single throws during that
    /// setup unless the loop yields exactly one clip.
    /// </summary>
    private static readonly StateClip
        bending = Loop("umpire_bend", "Umpire_Bent").Single(), awaiting = Loop("umpire_await", "Umpire_Awaits").Single(),
        counting = Loop("umpire_count", "Umpire_Counts").Single() with { Answers = true };

    /// <summary>
    /// The two apologies bypass Signal, since their calls come at 3.1 and 2.6 seconds instead of
    /// .6; so they are not given the counting loop either.
    /// </summary>
    public static readonly StateClip[] All =
    [
        .. Loop("umpire_wait", "Idle"), .. Once("toss_umpire", "Tarvo_TossUmpire"),
        .. Loop("talk", "Talk11"), .. Loop("umpire_listen", "Talk13"), .. Loop("clap", "MoS_Official"), .. Once("shake_hands", "MoM_Official"),
        .. Once("umpire_watch", "Umpire_WatchesRight", "Umpire_WatchesLeft").Select(watch => watch with { Afterwards = awaiting }),
        .. Once("umpire_ready", "Umpire_Ready"), .. Once("lean", 3, "Umpire_Idle_left", "Umpire_Idle_right", "Umpire_SpinLeft", "Umpire_SpinRight"),

        new StateClip("MoveAway", "step_aside", 1.5f, Travel: new Vector3(0, 0, -1.5f)),
        new StateClip("MoveInPlace", "step_back", 1.8f, Travel: new Vector3(0, 0, 1.5f)).At(1.7f, "BackToIdleCurve"),
        .. InTurn(["umpire_peer"], "PeerLeft", "PeerRight"),
        // Play turns him the way that he runs.
        .. InTurn(["umpire_run"], "UmpireRunLeft", "UmpireRunRight").Select(run => run with { Afterwards = bending }),

        .. Signal("signal_out", 3, ["Out", "Out2", "RunOut", "DRS_Out"], "OutCurve"),
        .. Signal("signal_out", 3, ["Out3"]),
        .. Signal("signal_not_out", 2.6f, ["NotOut", "RunNotOut", "DRS_NotOut"], "NotOutCurve"),
        .. Signal("not_out_free_hit", 4.6f, ["NotOutFreeHit"], "NotOutCurve", "FreeHitCurve"),
        new StateClip("DRS_SorryNotOut", "sorry_not_out", 4.5f).At(3.1f, "NotOutCurve"),
        new StateClip("DRS_SorryOut", "sorry_out", 4.6f).At(2.6f, "OutCurve"),
        .. Signal("signal_four", 3, ["Four"], "FourCurve").Select(static signal => signal.Or("signal_four_broad")),
        .. Signal("signal_six", 3, ["Six"], "SixCurve").Select(static signal => signal.Or("signal_six_broad")),
        .. Signal("signal_bye", 2, ["Bye's", "Bye's_New"], "ByeCurve"),
        .. Signal("signal_bye_four", 5, ["Byes&Four", "ByesFour_New"], "ByeCurve", "FourCurve"),
        .. Signal("signal_wide", 2.4f, ["WideBall"], "WideCurve"),
        .. Signal("signal_wide_four", 4, ["Wide&Four"], "WideCurve", "FourCurve"),
        .. Signal("signal_no_ball", 4, ["NoBall", "NoBall0", "NoBall_0", "NoBall_New", "OutNoBallFreeHit"], "NoBallCurve"),
        .. Signal("signal_no_ball_free_hit", 5, ["NoBallFreeHit", "NoBallFreeHit_1", "NoBallFreeHit_New"], "NoBallCurve", "FreeHitCurve"),
        .. Signal("signal_four_no_ball", 5, ["FourNoBall", "FourNoBall_New"], "FourCurve", "NoBallCurve"),
        .. Signal("signal_four_no_ball_free_hit", 6, ["FourNoBallFreeHit"], "FourCurve", "NoBallCurve", "FreeHitCurve"),
        .. Signal("signal_six_no_ball", 5, ["SixNoBall", "SixNoBall_New"], "SixCurve", "NoBallCurve"),
        .. Signal("signal_six_no_ball_free_hit", 6, ["SixNoBallFreeHit"], "SixCurve", "NoBallCurve", "FreeHitCurve"),
        // The next two only tell how long they take. The picture leaves him some two seconds earlier: he has to have signalled the free hit too.
        .. Signal("signal_four_no_ball_free_hit", 6.75f, ["FourNoBallFreeHit_New"]),
        .. Signal("signal_six_no_ball_free_hit", 7.15f, ["SixNoBallFreeHit_New"]),
        .. Signal("signal_tv", 2.6f, ["3rd Umpire", "Drs_3rdUmpire"]),
        .. Signal("signal_warn", 2.7f, ["Bouncer2_New", "Bouncer3_New"]),
    ];

    /// <summary>
    /// Six names with one call give six clips that differ in name only. FourNoBallFreeHit gets
    /// FourCurve at .6, NoBallCurve at 2.3 and FreeHitCurve at 3.9 seconds, so the order of the
    /// calls is the order in which he shows them.
    /// </summary>
    private static IEnumerable<StateClip> Signal(string motion, float seconds, string[] names, params string[] calls) => names.Select(name =>
    {
        var signal = new StateClip(name, motion, seconds) { Afterwards = counting };
        // Zip ends with the shorter list: without calls no mark is set, and a fourth call would be
        // dropped silently.
        foreach (var (call, moment) in calls.Zip([First, Second, Third]))
        {
            // The result is not kept, so this relies on At adding the mark to the clip itself.
            signal.At(moment, call);
        }
        return signal;
    });
}
