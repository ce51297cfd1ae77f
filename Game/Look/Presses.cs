namespace Game;

/// <summary>Where a second press takes back what the first one did, a double click says no more than a click.</summary>
public sealed class Presses
{
    private const float DoubleClickSeconds = .4f;

    private (object? What, float At) last;

    /// <summary>False for the second half of a double click.</summary>
    public bool Counts(object what)
    {
        if (what.Equals(last.What) && Clock.Real <= last.At + DoubleClickSeconds)
        {
            return false;
        }
        last = (what, Clock.Real);
        return true;
    }
}
