namespace Game;

/// <summary>
/// The weight of a body that play starts, stops and turns at once: it is seen to go on for a moment, and comes back to
/// where play has it.
/// </summary>
internal sealed class Momentum
{
    /// <summary>Metres a second that legs can add or take away in one step.</summary>
    private const float Legs = .6f;

    /// <summary>How fast it comes back, in radians a second, without overshoot.</summary>
    private const float ComesBack = 7;

    /// <summary>Who gets so many metres further in one step has been put somewhere else.</summary>
    private const float Elsewhere = .8f;

    private Vector3? stood, pace;
    private Vector3 drift;

    /// <summary>From where play has him to where he is seen.</summary>
    public Vector3 Way { get; private set; }

    public void Forget() => (stood, pace, drift, Way) = (null, null, default, default);

    /// <summary>Lets one step pass.</summary>
    public void Advance(Vector3 place, float seconds)
    {
        var way = place - (stood ?? place);
        if (stood is null || way.Length() > Elsewhere)
        {
            Forget();
        }
        else if (seconds > 0)
        {
            var change = way / seconds - (pace ?? way / seconds);
            pace = way / seconds;
            drift -= change * Math.Max(0, 1 - Legs / Math.Max(change.Length(), Legs));
            drift -= (drift * 2 * ComesBack + Way * ComesBack * ComesBack) * seconds;
            Way += drift * seconds;
        }
        stood = place;
    }
}
