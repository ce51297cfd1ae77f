namespace Game;

/// <summary>While the picture goes with the ball, a small one shows the batsmen run, until it comes back to them with the throw.</summary>
internal sealed class RunningView(IFilmedPlay play, Camera lens)
{
    /// <summary>Seconds for which it stays when they have come home.</summary>
    private const float SecondsAtHome = .7f;

    /// <summary>Seconds after the hit from which on its corner is free: the timing meter has gone.</summary>
    private const float SecondsOfTimingMeter = .8f;

    /// <summary>A throw may send it away as it comes: it would only flash.</summary>
    private const float LeastSeconds = .3f;

    private float ranAt, shownAt = float.PositiveInfinity;

    /// <param name="areOutside">The batsmen are not in the large picture.</param>
    public Inset? Picture(bool areOutside)
    {
        ranAt = play.IsAnybodyRunning ? Clock.Now : MathF.Min(ranAt, Clock.Now);
        var isSeen = areOutside && Clock.Now > play.HitAt + SecondsOfTimingMeter && Clock.Now < ranAt + SecondsAtHome;
        shownAt = isSeen ? MathF.Min(shownAt, Clock.Now) : Clock.Now < shownAt + LeastSeconds ? shownAt : float.PositiveInfinity;
        return float.IsFinite(shownAt) ? new Inset(lens, LiveDirector.RunningBox) : null;
    }
}
