namespace Game;

/// <summary>While the picture goes with the ball, a small one shows the batsmen run, until it comes back to them with the throw.</summary>
internal sealed class RunningView(IFilmedPlay play, Camera lens)
{
    /// <summary>Seconds for which it stays when they have come home.</summary>
    private const float SecondsAtHome = .7f;

    /// <summary>Seconds after the hit from which on its corner is free: the timing meter has gone.</summary>
    private const float SecondsOfTimingMeter = .8f;

    private float ranAt;

    /// <param name="areOutside">The batsmen are not in the large picture.</param>
    public Inset? Picture(bool areOutside)
    {
        ranAt = play.IsAnybodyRunning ? Clock.Now : MathF.Min(ranAt, Clock.Now);
        var isSeen = areOutside && Clock.Now > play.HitAt + SecondsOfTimingMeter && Clock.Now < ranAt + SecondsAtHome;
        return isSeen ? new Inset(lens, LiveDirector.RunningBox) : null;
    }
}
