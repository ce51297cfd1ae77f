namespace Game;

/// <summary>The motion that shows a stroke where its own does not fit the ball.</summary>
public static class StrokeMotion
{
    /// <summary>A run down the track that has to be quicker than this is no run any more.</summary>
    private const float QuickestAdvance = 1.1f;

    /// <summary>So far above its usual height a stroke still reaches the ball.</summary>
    private const float HighestReach = .55f;

    /// <summary>So far below its usual height he would have to squat for it.</summary>
    private const float LowestStoop = .45f;

    private const float ChestHeight = 1.2f;

    private static readonly string[] helpless = ["BouncerNew", "YorkerBall", "Bowled_Expression"];

    /// <summary>Strokes for which the striker runs at the ball, and how he plays them from the crease.</summary>
    private static readonly Dictionary<string, string> fromTheCrease = new()
    {
        ["DownTheTrackDefensiveShot"] = "FrontFootDefense",
        ["DownTheTrackHittingLegSide"] = "MidOnSlog",
        ["DownTheTrackMidOff"] = "MidOffDrive",
        ["DownTheTrackMidOn"] = "OnDrive",
        ["DownTheTrackOffSideLoft"] = "LoftedOffDrive",
        ["DownTheTrackSpin_LongOn"] = "MidOnSlog",
        ["DownTheTrackSpin_StraightDrive"] = "StraightDrive",
        ["DownTheTrackStraightSlog"] = "StraightSlog",
        ["Signature2_TrackLift"] = "StraightSlog",
    };

    /// <summary>False where he ducks, or where the ball is too good for him.</summary>
    public static bool SwingsAtTheBall(string stroke) =>
        !Array.Exists(helpless, kind => stroke.StartsWith(kind, StringComparison.Ordinal));

    /// <param name="seconds">Until bat and ball meet.</param>
    /// <param name="height">Of the ball then.</param>
    /// <param name="usual">Height at which the stroke meets the ball that it is made for.</param>
    /// <param name="side">Direction of the stroke, from -5 to 5.</param>
    public static string For(Stroke stroke, float seconds, float height, float usual, int side)
    {
        if (stroke.Seconds > seconds * QuickestAdvance && fromTheCrease.TryGetValue(stroke.Clip, out var standing))
        {
            return standing;
        }
        if (height < usual - LowestStoop && SwingsAtTheBall(stroke.Clip))
        {
            return side < 0 ? "OnSideSlog" : usual > ChestHeight ? "SquareCut" : "Spin_CoverPoint";
        }
        if (height < usual + HighestReach || !SwingsAtTheBall(stroke.Clip) || StrokeOutcome.IsDefence(stroke.Clip))
        {
            return stroke.Clip;
        }
        // Nobody drives a ball at his chest: he stands up to it, hits it flat past the bowler, or swings across it.
        return side <= -3 ? "HookShot" : height < ChestHeight ? "BackFootDrive" : side < 3 ? "BackfootPush" : "UpperCut";
    }
}
