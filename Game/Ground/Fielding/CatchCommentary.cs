/*
 * Grades a catch by its reach and clip first; being in the slips then only replaces praise already
 * earned.
 */
namespace Game;

/// <summary>Which of the commentator's remarks praises a catch, counted as he has them.</summary>
public static class CatchCommentary
{
    private const int Ordinary = 0;
    private const int AtFullStretch = 2;
    private const int ByReflex = 3;
    private const int InTheSlips = 9;

    public static int Choose(Take take, bool inTheSlips)
    {
        var praise = Praise(take);
        // A plain catch in the slips stays 0, while a 2 or 3 there becomes 9.
        return inTheSlips && praise != Ordinary ? InTheSlips : praise;
    }

    /// <summary>
    /// The reach is tested before any clip, so LeapForIt with IsReachAside gives 2, not 3.
    /// </summary>
    private static int Praise(Take take) => take.Clip switch
    {
        _ when take.IsReachAside => AtFullStretch,
        TakeClip.DiveLeft or TakeClip.DiveRight or TakeClip.DiveAcross1 => AtFullStretch,
        TakeClip.DiveAheadLow or TakeClip.DiveAheadHigh or TakeClip.DiveBeforeItBounces => AtFullStretch,
        TakeClip.StretchLow or TakeClip.StretchHigh => AtFullStretch,
        TakeClip.LeapForIt or TakeClip.LeapAtFullStretch or TakeClip.SnatchInFront or TakeClip.JuggleAtRope => ByReflex,
        _ => Ordinary,
    };
}
