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

    /// <summary>Degrees a second that feet can add or take away in one step.</summary>
    private const float Feet = 60;

    private Vector3? stood, pace;
    private Vector3 drift;
    private float turning, spin;

    /// <summary>Where play had him, and how he faced.</summary>
    public Vector3 Place => stood ?? default;

    public float Facing { get; private set; }

    /// <summary>From where play has him to where he is seen.</summary>
    public Vector3 Way { get; private set; }

    /// <summary>Degrees by which he still faces farther right than play has him.</summary>
    public float Turn { get; private set; }

    public void Forget()
    {
        stood = null;
        pace = null;
        drift = default;
        Way = default;
        turning = 0;
        spin = 0;
        Turn = 0;
    }

    /// <summary>A change of motion turns his body by and by as it is; that needs no more weight.</summary>
    public void LeaveOut(float degrees) => Facing += degrees;

    /// <summary>Where he will be seen in so many seconds, from where play has him then.</summary>
    public Vector3 After(float seconds) => (Way + (drift + Way * ComesBack) * seconds) * MathF.Exp(-ComesBack * seconds);

    /// <summary>Lets one step pass.</summary>
    public void Advance(Vector3 place, float facing, float seconds)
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
            var turned = MathF.IEEERemainder(facing - Facing, 360) / seconds;
            var more = turned - turning;
            turning = turned;
            spin -= more - Math.Clamp(more, -Feet, Feet);
            spin -= (spin * 2 * ComesBack + Turn * ComesBack * ComesBack) * seconds;
            Turn += spin * seconds;
        }
        (stood, Facing) = (place, facing);
    }
}
