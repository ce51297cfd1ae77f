namespace Game;

/// <summary>Whether the striker can be stumped, and whether he is.</summary>
public static class StumpingRule
{
    /// <summary>So far behind the crease a foot or the bat is safe.</summary>
    private const float Safe = 8.86f;

    /// <summary>A bat above this height is not grounded.</summary>
    private const float Grounded = .08f;

    /// <summary>The stroke in which a batsman always overbalances.</summary>
    private const string Wildest = "StraightSlog";

    /// <summary>Strokes that take him out of his ground.</summary>
    private static readonly HashSet<string> strokes =
    [
        "OnSideSlog", Wildest, "LoftedOffDrive", "DownTheTrackDefensiveShot", "DownTheTrackHittingLegSide", "DownTheTrackOffSideLoft",
        "DownTheTrackStraightSlog", "StepOutOffSlog", "DownTheTrackMidOn", "DownTheTrackMidOff", "DownTheTrackSpin_StraightDrive",
        "Spin_MidwicketPush", "Spin_DeepExtraCover", "MidOnSlog", "LegGlance_Frontfoot",
    ];

    /// <param name="frontFootZ">How far along the pitch his front foot is.</param>
    public static bool Invites(string stroke, float frontFootZ) =>
        strokes.Contains(stroke) && (stroke == Wildest || frontFootZ < GroundPlay.creaseEdge);

    /// <param name="bat">The tip of his bat.</param>
    /// <param name="feetZ">How far along the pitch his feet are.</param>
    public static bool IsOut(Vector3 bat, params ReadOnlySpan<float> feetZ)
    {
        foreach (var foot in feetZ)
        {
            if (foot > Safe)
            {
                return false;
            }
        }
        return bat.Z < Safe || bat.Y > Grounded;
    }
}
