using static Game.LineChoice;

namespace Game;

/// <summary>The best of a match; and weather, series and matches of several days, which no match of today asks for.</summary>
public sealed partial class Commentator
{
    private Dictionary<int, LinePicker> Rarities() => new()
    {
        [CueEvent.Pitch] = new(Any(clips.PitchDead), Any(clips.PitchDusty), Any(clips.PitchGreen)),
        [CueEvent.Weather] = new(Any(clips.WeatherClear), Any(clips.WeatherCloudy), Any(clips.WeatherOverCast), Any(clips.WeatherNight)),
        [CueEvent.FieldByHand] = new(Bag(clips.manualField), Any(clips.powerPlayOnChange))
        {
            When = () => CurrentBallNumberManual != CONTROLLER.totalOvers * RunRate.BallsOfAnOver,
            First = () => CurrentBallNumberManual = CONTROLLER.TotalMatchBalls,
        },
        [CueEvent.Declaration] = new(Bag(clips.declare), Bag(clips.followOn), Any(clips.followOnCancel)) { How = Delivery.Apart },
        [CueEvent.PowerPlay] = new(Bag(clips.powerPlayStarted), Bag(clips.powerPlayEnded)) { When = () => IsFree() && !IsJustResumed() },
        [CueEvent.Break] = new(Any(clips.lunchBreak), Any(clips.teaBreak), Any(clips.dayBreak), Any(clips.postDinner))
        {
            When = () => !CONTROLLER.isLoadingpage,
            First = sound.SkipCommentary,
            How = Delivery.Apart,
        },
        [CueEvent.SecondInningsOfDays] = new(clips.testSecondIntro.Select(Only)),
        [CueEvent.Stadium] = new(clips.stadiumIntro.Select(Only)),
        [CueEvent.Award] = new(
            Any(clips.momAllRounder),
            Any(clips.momBatsman),
            Any(clips.momBowler),
            Any(clips.momGeneral),
            Any(clips.mosAllRounder),
            Any(clips.mosBatsman),
            Any(clips.mosBowler),
            Any(clips.mosGeneral)),
        [CueEvent.Rain] = new(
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
    };

    /// <summary>A match that was taken up again keeps its power play to itself once.</summary>
    private bool IsJustResumed()
    {
        var isResumed = CONTROLLER.isLoadingpage || sound.isFromAutoSave;
        sound.isFromAutoSave = false;
        return isResumed;
    }
}
