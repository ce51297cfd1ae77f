/*
 * Turns a list of stroke names, grouped by the motion that shows them, into the batsman's states.
 * All walks through Strokes, lets State fit each motion to the moment at which play expects the
 * ball, and then adds what he does afterwards. State brings two clocks together: the clip's own
 * time, and the time of play from ShotVariables where the stroke is listed there. All is worked
 * out anew each time it is walked through, so every pass makes new states.
 */
using static Game.StateClip;

namespace Game;

/// <summary>The motion of every stroke. When and where each meets the ball stands in <see cref="ShotVariables"/>.</summary>
internal static class StrokeStates
{
    /// <summary>He has lifted the bat before the ball is bowled.</summary>
    private const float LiftingTheBat = .2f;

    /// <summary>Seconds after the ball at which the bat comes down again: nobody holds the end of his stroke.</summary>
    private const float SwingsOn = .42f;

    /// <summary>The same after a blow that takes him off his balance: he catches himself, and looks where it lands.</summary>
    private const float CatchesHimself = .85f;

    /// <summary>The ball has taken pace out of the bat, and its weight pulls the shoulders round more slowly than it came.</summary>
    private const float Weight = 1.2f;

    /// <summary>
    /// Both lists hold names of motions, not of strokes. The first picks the mark that State looks
    /// for in the clip, the second gives more time to recover and a fixed look after the ball. A
    /// motion in neither counts as an ordinary stroke with the bat.
    /// </summary>
    private static readonly string[] withoutBat = ["leave", "bat_duck", "beaten"], blows = ["advance", "helicopter", "lofted_drive", "pull", "slog"];

    /// <summary>
    /// He stands side-on with the bowler on his left, so a negative step to the right takes him 1.1
    /// m towards the bowler.
    /// </summary>
    private static readonly Vector3 downTheTrack = new(-1.1f, 0, 0);

    /// <summary>After his stroke the batsman lowers the bat and looks after the ball, or at what it did on the pitch.</summary>
    private static readonly StateClip[] afterwards =
        [.. Loop("bat_watch", "AfterStroke1").Concat(Loop("bat_garden", "AfterStroke2")).Select(static state => state with { SideOn = true })];

    /// <summary>
    /// Neither All nor the Afterwards of any stroke here contains this state, not even for the
    /// "beaten" motions, so it has to be asked for by itself.
    /// </summary>
    public static readonly StateClip AfterMiss = Loop("bat_missed", "AfterMiss").Single() with { SideOn = true };

    /// <summary>
    /// Blows go over into watching the ball; the others take the two endings in turn by their place
    /// in the whole list. "FrontFootDefense" at 0 watches, "FrontFootDefense01" at 1 gardens. A
    /// stroke put in further up therefore swaps the endings of the ordinary ones after it.
    /// </summary>
    public static IEnumerable<StateClip> All =>
        Strokes.Select((stroke, index) =>
            State(stroke.Name, stroke.Motion) with { Afterwards = afterwards[blows.Contains(stroke.Motion) ? 0 : index % afterwards.Length] });

    /// <summary>
    /// Names must match the keys of the shot table to the letter, spaces included: one that is not
    /// found there raises no error but quietly gets the timing of its motion.
    /// </summary>
    private static IEnumerable<(string Name, string Motion)> Strokes =>
    [
        .. Of("forward_defence", "FrontFootDefense", "FrontFootDefense01", "FrontFootDefense02",
            "FrontFootDefense03", "FrontFootDefense04", "FrontFootDefense05"),
        .. Of("backward_defence", "BackFootDefense", "BackFootDefense01", "BackFootDefense02", "BackFootDefense03"),
        .. Of("straight_drive", "StraightDrive", "StraightDrive_Pace", "OnDrive", "OnDrive2"),
        .. Of("cover_drive", "CoverDrive2", "ExtraCoverDrive", "MidOffDrive", "OffDrive", "OffDrive3"),
        .. Of("square_drive", "Spin_BackwardPoint", "Spin_CoverPoint", "SquareCut11", "SquareCut12", "SquareCut_New", "WideSquareCut"),
        .. Of("checked_drive", "SquarePush"),
        .. Of("back_drive", "BackFootDrive", "BackFootPush", "BackFootStraightDrive", "BackfootPunch", "LoftedDeepCoverShot", "MidOnStrike", "Spin_CutShot"),
        .. Of("flat_drive", "BackfootPush"),
        .. Of("advance", "DownTheTrackDefensiveShot", "DownTheTrackHittingLegSide", "DownTheTrackMidOff",
            "DownTheTrackMidOn", "DownTheTrackOffSideLoft", "DownTheTrackSpin_LongOn",
            "DownTheTrackSpin_StraightDrive", "DownTheTrackStraightSlog", "Signature2_TrackLift"),
        .. Of("lofted_drive", "CoverSlog", "LoftedCoverDrive", "LoftedOffDrive", "LoftedOnDrive", "LoftedStraightDrive", "MidOnSlog", "ShortPitch_ LongOnSlog",
            "Signature1_LiftStraight", "Spin_DeepExtraCover", "StepOutOffSlog", "StraightSlog"),
        .. Of("helicopter", "HelicoptorShot", "VarroHeliCopter_New"),
        .. Of("slog", "LoftedMidWicket", "MidWicketSlog", "OnSideSlog", "Signature8_WristSlog", "UnOrthodoxShot1", "UnOrthodoxShot2"),
        .. Of("square_cut", "LoftedSquareCut", "LoftedSquareCut2", "PointSlog", "PointSlogHip", "SquareCut", "SquareCut2", "SquareSlog", "WideHitLow"),
        .. Of("late_cut", "3rdManGlance", "LateCut", "LateCut2", "LateCut3", "LateCut4"),
        .. Of("upper_cut", "Lofted3rdManGlance", "ThirdManFlick", "Thirdman_UpperCut", "UpperCut", "UpperCut2"),
        .. Of("pull", "DeepMidWicket", "DeepMidWicketShot", "HookShot", "HookShot2", "LoftedPullShot",
            "PullShot", "PullShotChest", "PullShotChest01", "PullShotHip", "PullShotHip01",
            "ShortPitch_LongOnPullShot", "Signature6_FrontHook", "Signature6_ShortArmPull",
            "Signature7_FallingHook", "Signature9_OneLegPull", "Spin_DeepMidWicket"),
        .. Of("glance", "BackPush", "Brenlow_FineLegFlick", "LegGlance", "LegGlance_Frontfoot",
            "Signature5_FineFlick", "Spin_LegGlance_01", "Spin_LegGlance_02"),
        .. Of("flick", "DeepSquareLeg_Flick", "FrontFootPush", "MidWicketPush", "MidWicketPush2", "OnSidePush", "Signature4_PadWhip", "Spin_MidwicketPush"),
        .. Of("sweep", "LoftedSweepShot", "PaddleSweep", "SweepShot", "SweepShot2", "SweepShotSpin"),
        .. Of("reverse_sweep", "LoftedReverseSweep", "LoftedReverseSweep2", "Orrick_Switch_Hit",
            "ReverseSweep2", "ReverseSweepSpin", "Signature3_ReverseLine", "Signature3_ReverseWide",
            "SwitchHit_To_Sweep"),
        .. Of("scoop", "PellamScoop", "ScoopShot", "Tessin_UnorthodoxShot", "Unorthodox_ThirdmanFlick"),
        .. Of("beaten", "Bowled_Expression01", "Bowled_Expression02", "Bowled_Expression03", "Bowled_Expression04", "YorkerBall1", "YorkerBall2"),
        .. Of("leave", "WellLeft", "WellLeftNormalHeight", "Well_Left_Pace01", "Well_Left_Pace02",
            "Well_Left_Pace03", "Well_Left_Pace04", "Well_Left_Pace05", "Well_Left_Pace06",
            "Well_Left_Spin01", "Well_Left_Spin02", "Well_Left_Spin03", "Well_Left_Spin04"),
        .. Of("bat_duck", "BouncerNew_01", "BouncerNew_02", "LeaveTheBallBouncer"),
    ];

    /// <summary>From the ball on, the motion has its own pace.</summary>
    private static StateClip State(string name, string motion)
    {
        // Length and marks of the clip are in its own time, before it is fitted to play.
        var clip = Motions.Of(motion);
        var mark = withoutBat.Contains(motion) ? "passes" : "contact";
        // Throws if the clip lacks the mark, so a new motion needs "contact", or "passes" if it is
        // listed in withoutBat.
        var own = clip.Marks.First(known => known.Name == mark).Seconds;
        // Without an entry in the table the motion keeps its own timing, less the .2 s that From
        // cuts off its start: a ball met at .7 s in the clip is met at .5 s in the state.
        var contact = ShotVariables.optimalShotTable.TryGetValue(name, out var timing) ? timing.InGoodTime : own - LiftingTheBat;
        // What follows the ball takes 1.2 times as long as in the clip. With a clip of 1.6 s, the
        // ball at .7 s in it and at .5 s in play, the state lasts .5 + .9 × 1.2 = 1.58 s. He
        // recovers at .92 s, or at 1.35 s after a blow, and From is .2 / 1.6 = .125. Defences meet
        // the ball but do not count as swings. The mark goes in under the clip's own name for it,
        // so that the two fall together.
        return new StateClip(name, motion, contact + (clip.Length - own) * Weight, Travel: motion == "advance" ? downTheTrack : default)
        {
            Recovers = contact + (blows.Contains(motion) ? CatchesHimself : SwingsOn),
            SideOn = true,
            Swings = mark == "contact" && !motion.EndsWith("defence", StringComparison.Ordinal),
            From = LiftingTheBat / clip.Length,
        }.At(contact, mark);
    }

    /// <summary>
    /// The motion comes first here but second in each pair. List a name under one motion only, or
    /// All yields two states of that name.
    /// </summary>
    private static IEnumerable<(string Name, string Motion)> Of(string motion, params string[] names) => names.Select(name => (name, motion));
}
