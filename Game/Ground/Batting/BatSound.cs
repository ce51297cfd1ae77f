/*
 * Turns a stroke into the number of the sound that Batting has played as bat meets ball. How the
 * ball came off the bat is asked first: an edge, then a block, then a loft that falls short. Only
 * a stroke that is none of these is looked up by its clip's name in a table built once from lists
 * of names.
 */
namespace Game;

/// <summary>Which sound a stroke makes.</summary>
public static class BatSound
{
    /// <summary>
    /// For a clip that no row lists. It has to be given at the lookup, since the default of 0 is
    /// itself a row's code.
    /// </summary>
    private const int Other = 10;

    /// <summary>
    /// Names must match the clip exactly, capitals included; a misspelt one silently gets the code
    /// for unlisted clips.
    /// </summary>
    private static readonly Dictionary<string, int> codes = Table(
        (0, """
            3rdManGlance BackfootPunch Orrick_Switch_Hit DownTheTrackOffSideLoft DownTheTrackSpin_StraightDrive
            LegGlance_Frontfoot Lofted3rdManGlance LoftedDeepCoverShot Tessin_UnorthodoxShot MidOnSlog MidWicketSlog
            OnSideSlog PointSlog Spin_BackwardPoint Spin_CoverPoint Spin_CutShot Spin_DeepExtraCover Spin_DeepMidWicket
            Spin_LegGlance_01 Spin_LegGlance_02 Spin_MidwicketPush SquareCut_New SquareSlog StraightDrive_Pace
            SwitchHit_To_Sweep ThirdManFlick Unorthodox_ThirdmanFlick
            """),
        (1, """
            BackFootDrive BackFootPush BackFootStraightDrive CoverDrive2 CoverSlog DownTheTrackMidOff DownTheTrackMidOn
            ExtraCoverDrive LoftedCoverDrive LoftedOffDrive LoftedOnDrive OffDrive3 OnDrive OnDrive2 SquarePush
            StepOutOffSlog
            """),
        (2, "DownTheTrackStraightSlog LoftedStraightDrive StraightDrive StraightSlog"),
        (3, "LoftedPullShot PullShot PullShotChest PullShotChest01 PullShotHip PullShotHip01"),
        (4, "DeepMidWicketShot DownTheTrackHittingLegSide HookShot HookShot2 LoftedMidWicket"),
        (5, """
            BackPush FrontFootPush LegGlance MidWicketPush MidWicketPush2 OnSidePush UnOrthodoxShot1 UnOrthodoxShot2
            """),
        (6, "LoftedSweepShot PaddleSweep SweepShot SweepShotSpin"),
        (7, "LoftedReverseSweep LoftedReverseSweep2 ReverseSweep2 ReverseSweepSpin"),
        (8, """
            LateCut LateCut2 LateCut3 LateCut4 LoftedSquareCut LoftedSquareCut2 PointSlogHip SquareCut SquareCut11
            SquareCut12 SquareCut2 WideSquareCut
            """),
        (9, "PellamScoop SweepShot2 UpperCut UpperCut2 WideHitLow"));

    /// <summary>Strokes that are meant to carry no further.</summary>
    private static readonly HashSet<string> shortStrokes = [.. Words("""
        LateCut LateCut2 LateCut3 LateCut4 SquareCut SquareCut2 LoftedSquareCut LoftedSquareCut2 FrontFootPush LegGlance
        MidWicketPush MidWicketPush2 OnSidePush PellamScoop SweepShot2 UpperCut WideHitLow LoftedSweepShot SweepShot
        LoftedReverseSweep ReverseSweep2 LoftedReverseSweep2
        """)];

    /// <param name="fallsShort">A lofted hit that will not carry as far as it should.</param>
    public static int CodeFor(string clip, bool edged, bool fallsShort, bool spin)
    {
        // An edge outranks the clip, so even an edged block sounds as an edge.
        if (edged)
        {
            return spin ? 15 : 14;
        }
        if (StrokeOutcome.IsDefence(clip))
        {
            return spin ? 12 : 11;
        }
        // A lofted PullShot that falls short gives 13, but a LateCut keeps its 8 because it is
        // among the short strokes.
        return fallsShort && !shortStrokes.Contains(clip) ? 13 : codes.GetValueOrDefault(clip, Other);
    }

    /// <summary>
    /// A null separator splits at any white space, line breaks included; the cast settles which
    /// overload is meant.
    /// </summary>
    private static string[] Words(string text) =>
        text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The table is made with the first hit, when a query would take longer to compile than to run.</summary>
    private static Dictionary<string, int> Table(params ReadOnlySpan<(int Code, string Clips)> rows)
    {
        var table = new Dictionary<string, int>();
        foreach (var (code, clips) in rows)
        {
            foreach (var clip in Words(clips))
            {
                // Add throws on a name listed twice, so a clip may stand in one row only, or the
                // class fails to initialise.
                table.Add(clip, code);
            }
        }
        return table;
    }
}
