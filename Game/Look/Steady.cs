namespace Game;

/// <summary>Shows what play may change from step to step: what comes or goes within a blink would only flash.</summary>
public struct Steady<T>
    where T : class
{
    /// <summary>Seconds for which anything shows at least, and for which nothing does.</summary>
    public const float Least = .15f;

    private float changedAt, wantedAt;

    public T? Shown { get; private set; }

    /// <summary>One step.</summary>
    public T? Follow(T? wanted)
    {
        var isGone = wanted is null && Clock.Real >= wantedAt + Least;
        if (wanted != Shown && Clock.Real >= changedAt + Least && (wanted is not null || isGone))
        {
            (Shown, changedAt) = (wanted, Clock.Real);
        }
        wantedAt = wanted is null ? wantedAt : Clock.Real;
        return Shown;
    }
}
