namespace Game;

/// <summary>How a catch is praised.</summary>
public static class CatchCommentary
{
    public static CueEvent Choose(Take take, bool inTheSlips) =>
        !IsFine(take) ? CueEvent.Catch : inTheSlips ? CueEvent.SlipCatch : CueEvent.FineCatch;

    private static bool IsFine(Take take) => take.IsReachAside || take.Clip is
        TakeClip.DiveLeft or TakeClip.DiveRight or TakeClip.DiveAcross1
        or TakeClip.DiveAheadLow or TakeClip.DiveAheadHigh or TakeClip.DiveBeforeItBounces
        or TakeClip.StretchLow or TakeClip.StretchHigh
        or TakeClip.LeapForIt or TakeClip.LeapAtFullStretch or TakeClip.SnatchInFront or TakeClip.JuggleAtRope;
}
