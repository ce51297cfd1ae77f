namespace Game;

/// <summary>The motion that shows a stroke where its own does not fit the ball.</summary>
public static class StrokeMotion
{
    /// <summary>A run down the track that has to be quicker than this is no run any more.</summary>
    private const float QuickestAdvance = 1.1f;

    /// <summary>So far above its usual height a stroke still reaches the ball.</summary>
    private const float HighestReach = .55f;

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

    /// <param name="seconds">Until bat and ball meet.</param>
    /// <param name="rise">How far above its usual height the ball is met.</param>
    /// <param name="side">Direction of the stroke, from -5 to 5.</param>
    public static string For(Stroke stroke, float seconds, float rise, int side)
    {
        if (stroke.Seconds > seconds * QuickestAdvance && fromTheCrease.TryGetValue(stroke.Clip, out var standing))
        {
            return standing;
        }
        // Nobody drives a ball at his head: he swings across it.
        return rise > HighestReach && !StrokeOutcome.IsDefence(stroke.Clip) ? side >= 3 ? "UpperCut" : "HookShot" : stroke.Clip;
    }
}
