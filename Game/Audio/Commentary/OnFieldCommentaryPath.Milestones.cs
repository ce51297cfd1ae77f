/*
 * Builds the clip names for batting and partnership milestones, and for scores that just miss one.
 * Clips numbers each format from 1 up to its count when the object is created, and CommentaryQueue
 * later drops a name that has no recording, so a count set too high costs silence now and then.
 */
namespace Game;

/// <summary>Runs that deserve a mention of their own.</summary>
public sealed partial class OnFieldCommentaryPath
{
    /// <summary>
    /// {0:00} pads the number and {0} does not: FiftyRuns_01 to FiftyRuns_04, but partnership_1 to
    /// partnership_7. The format must match the recordings' names.
    /// </summary>
    public readonly string[]
        fiftyRuns = Clips("FiftyRuns_{0:00}", 4),
        SixFifty = Clips("SixFifty_{0:00}", 4),
        QuickFifty = Clips("QuickFifty_{0:00}", 4),
        hundredRuns = Clips("HundredRuns_{0:00}", 3),
        BoundaryHundred = Clips("BoundaryHundred_{0:00}", 3),
        QuickHundred = Clips("QuickHundred_{0:00}", 4),
        hundredFiftyRuns = Clips("HundredFifty_{0:00}", 4),
        QuickhundredFifty = Clips("QuickHundredFifty_{0:00}", 4),
        twoHundredRuns = Clips("TwoHundred_{0:00}", 4),
        tripleHundred = Clips("TripleHundred_{0:00}", 3),
        aboveTripleHundred = Clips("AboveTripleHundred_{0:00}", 4),
        partnershipCommentary = Clips("partnership_{0}", 7),
        partnershipFifty = Clips("partnership_fifty_{0}", 3),
        partnershipCentury = Clips("partnership_century_{0}", 3),
        partnershipDoubleCentury = Clips("partnership_double_century_{0}", 4),
        partnershipTripleCentury = Clips("partnership_triple_century_{0}", 4),
        partnershipQuadaCentury = Clips("partnership_quada_century_{0}", 4),
        partnershipPentaCentury = Clips("partnership_penta_century_{0}", 4),
        missed50 = Clips("MissedFifty_{0:00}", 4),
        missed100 = Clips("MissedHundred_{0:00}", 4),
        missed200 = Clips("MissedTwoHundred_{0:00}", 4);
}
