namespace Engine;

/// <summary>The world is drawn a little smaller for as long as pictures take too long.</summary>
/// <param name="smallest">For the size that the quality asks for.</param>
/// <param name="most">What drawing may take; the usual one are milliseconds without a graphics card.</param>
/// <param name="late">Pictures after which a larger one may be tried.</param>
/// <param name="patience">By how much that number grows each time that the larger one took too long.</param>
internal sealed class Pace(float smallest = .8f, double most = 15, int late = 90, int patience = 1)
{
    /// <summary>Too small to be seen.</summary>
    private const float Step = .05f;

    /// <summary>Below this share of what drawing may take there is room for a larger picture.</summary>
    private const double Spare = .75;

    /// <summary>Pictures between two steps down.</summary>
    private const int Soon = 5;

    /// <summary>How much each picture counts.</summary>
    private const double Weight = .12;

    private double usual = most * .9;
    private int since, wait = late;
    private bool hasGrown;

    /// <summary>Size of the picture for that which the quality asks for.</summary>
    public float Scale { get; private set; } = 1;

    /// <param name="largest">It was drawn no larger than that.</param>
    public void Count(double time, float largest = 1)
    {
        // One long picture tells nothing.
        usual += Weight * (Math.Min(time, usual * 2) - usual);
        since++;
        var step = usual > most && since > Soon ? -Step : usual < most * Spare && since > wait && Scale < largest ? Step : 0;
        var drawn = Math.Min(Scale, largest);
        var next = Math.Clamp(drawn + step, smallest, 1);
        if (next != drawn)
        {
            // What has lasted longer than that was not in vain.
            wait *= hasGrown && next < drawn && since < wait ? patience : 1;
            (hasGrown, Scale, since) = (next > drawn, next > 1 - Step / 2 ? 1 : next, 0);
        }
    }
}
