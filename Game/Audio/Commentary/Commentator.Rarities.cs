/*
 * Builds the pickers for pitch and weather, field changes, power plays, breaks, awards, rain and
 * streaks. Several of them begin with one event and take their lines by position, so the order of
 * the lines has to match the order of the events. When decides whether a picker may speak, and
 * First changes state on the controller or the sound. IsJustResumed serves the power play alone
 * and changes a flag as it answers.
 */
using static Game.CueEvent;
using static Game.LineChoice;

namespace Game;

/// <summary>The best of a match; and weather, series and matches of several days, which no match of today asks for.</summary>
public sealed partial class Commentator
{
    /// <summary>
    /// FieldByHand is refused while CurrentBallNumberManual equals all the balls of the overs: 120
    /// for 20 overs of six. PowerPlay asks IsFree first, so a busy commentary does not use up the
    /// flag that IsJustResumed clears. Breaks do not wait for silence; they skip the running
    /// commentary instead. Select(Only) gives each stadium and second-innings clip a place of its
    /// own, so reordering those arrays changes which event says what.
    /// </summary>
    private LinePicker[] Rarities() =>
    [
        new(Pitch, Any(clips.PitchDead), Any(clips.PitchDusty), Any(clips.PitchGreen)),
        new(Skies, Any(clips.WeatherClear), Any(clips.WeatherCloudy), Any(clips.WeatherOverCast), Any(clips.WeatherNight)),
        new(FieldByHand, Bag(clips.manualField), Any(clips.powerPlayOnChange))
        {
            When = () => CurrentBallNumberManual != CONTROLLER.totalOvers * RunRate.BallsOfAnOver,
            First = () => CurrentBallNumberManual = CONTROLLER.TotalMatchBalls,
        },
        new(Declaration, Bag(clips.declare), Bag(clips.followOn), Any(clips.followOnCancel)) { How = RemarkTurn.Apart },
        new(PowerPlay, Bag(clips.powerPlayStarted), Bag(clips.powerPlayEnded)) { When = () => IsFree() && !IsJustResumed() },
        new(Break, Any(clips.lunchBreak), Any(clips.teaBreak), Any(clips.dayBreak), Any(clips.postDinner))
        {
            When = () => !CONTROLLER.isLoadingpage,
            First = sound.SkipCommentary,
            How = RemarkTurn.Apart,
        },
        new(SecondInningsOfDays, clips.testSecondIntro.Select(Only)),
        new(Stadium, clips.stadiumIntro.Select(Only)),
        new()
        {
            [BestAllRounder] = Any(clips.momAllRounder),
            [BestBatter] = Any(clips.momBatsman),
            [BestBowler] = Any(clips.momBowler),
            [BestPlayer] = Any(clips.momGeneral),
            [BestAllRounderOfSeries] = Any(clips.mosAllRounder),
            [BestBatterOfSeries] = Any(clips.mosBatsman),
            [BestBowlerOfSeries] = Any(clips.mosBowler),
            [BestPlayerOfSeries] = Any(clips.mosGeneral),
        },
        new(
            Rain,
            Bag(clips.rainMatchInterrupt),
            Bag(clips.rainMatchInterrupt_Cover),
            Bag(clips.rainMatchResumewithoutdls),
            Bag(clips.rainAfterDLSnolostoversin1stinnings),
            Bag(clips.rainAfterDLSnolostoversin2ndinnings),
            Bag(clips.rainAfterDLSoversreducedin2ndinnings),
            Bag(clips.rainAfterDLSoversreducedandtargetLOW),
            Bag(clips.rainAfterDLSoversreducedandtargetMEDIUM),
            Bag(clips.rainAfterDLSoversreducedandtargetHIGH))
        {
            When = IsFree,
        },
        new(WicketsInARow, Bag(clips.consecutiveWicket)),
        new(MissedHatTrick, Any(clips.missedHatTrick)) { When = IsFree },
        new(FoursInARow, Only(clips.hatTrickFours[0]), Any(clips.hatTrickFours)) { When = IsFree },
    ];

    /// <summary>A match that was taken up again keeps its power play to itself once.</summary>
    private bool IsJustResumed()
    {
        // Read before the flag is cleared below; the other way round, a match from an automatic
        // save would no longer be noticed.
        var isResumed = CONTROLLER.isLoadingpage || sound.isFromAutoSave;
        // Cleared on each call, even if the loading page alone made the answer true. The next call
        // then depends on the loading page, unless the flag has been set again.
        sound.isFromAutoSave = false;
        return isResumed;
    }
}
