namespace Game;

/// <summary>How fast a fielder's clip goes on once he has the ball.</summary>
public static class GatherPace
{
    /// <param name="hurry">The striker is out of his ground.</param>
    public static float Fielded(string kind, Take take, bool hurry) => (kind, take.Clip) switch
    {
        (TakeKind.Quick, _) when take.IsReachAside => hurry ? 2 : 1.6f,
        (TakeKind.Dive, TakeClip.DiveAheadLow or TakeClip.DiveAheadHigh) when !hurry => 1.3f,
        (_, TakeClip.DiveAcross1 or TakeClip.SlideAtHardBall or TakeClip.StoopFromBehind or TakeClip.PickUpInStride) => 1,
        (_, TakeClip.PickUpOneHanded or TakeClip.GatherCalmly) => 1,
        (_, TakeClip.StoopAside or TakeClip.DiveAsideToStop1 or TakeClip.DiveAsideToStop2) => 1,
        _ => hurry ? 1.5f : 1.2f,
    };

    public static float Caught(string kind, Take take) => kind switch
    {
        TakeKind.Dive => 1.3f,
        TakeKind.Quick => take.IsReachAside ? 1.6f : 1.1f,
        TakeKind.Normal when take.Clip == TakeClip.CatchOverhead3 => 2,
        _ => 1,
    };
}
