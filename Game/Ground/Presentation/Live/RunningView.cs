namespace Game;

/// <summary>While the picture goes with the ball, a small one shows the batsmen run, until it comes back to them with the throw.</summary>
internal sealed class RunningView(FilmedPlay play, Camera lens)
{
    /// <summary>Seconds for which it stays when they have come home.</summary>
    private const float SecondsAtHome = .7f;

    /// <summary>Seconds after the hit from which on its corner is free: the timing meter has gone.</summary>
    private const float SecondsOfTimingMeter = .8f;

    /// <summary>A throw may send it away as it comes, and another run bring it back as it goes: it would only flash.</summary>
    private const float LeastSeconds = .3f;

    private float ranAt, changedAt;
    private bool isShown;

    /// <param name="areOutside">The batsmen are not in the large picture.</param>
    public Inset? Picture(bool areOutside)
    {
        ranAt = play.IsAnybodyRunning ? Clock.Now : MathF.Min(ranAt, Clock.Now);
        var isSeen = areOutside && Clock.Now > play.HitAt + SecondsOfTimingMeter && Clock.Now < ranAt + SecondsAtHome;
        if (isSeen != isShown && Clock.Now >= changedAt + LeastSeconds)
        {
            (isShown, changedAt) = (isSeen, Clock.Now);
        }
        return isShown ? new Inset(lens, LiveDirector.RunningBox) : null;
    }
}
