namespace Engine;

/// <summary>The world is drawn a little smaller for as long as pictures take too long.</summary>
/// <param name="smallest">For the size that the quality asks for.</param>
/// <param name="most">What drawing may take; the usual one are milliseconds without a graphics card.</param>
/// <param name="spare">Below this share of it there is room for a larger picture.</param>
/// <param name="late">Pictures after which a larger one is tried all the same, and twice as many each time that it took too long.</param>
internal sealed class Pace(float smallest = .8f, double most = 15, double spare = .75, int late = 3600)
{
    /// <summary>Too small to be seen.</summary>
    private const float Step = .05f;

    /// <summary>Pictures between two steps down, and between two up where there is room.</summary>
    private const int Soon = 5, Later = 90;

    /// <summary>How much each picture counts.</summary>
    private const double Weight = .12;

    private double usual = most * .9;
    private int since, wait = late;
    private bool isTrial;

    /// <summary>Size of the picture for that which the quality asks for.</summary>
    public float Scale { get; private set; } = 1;

    /// <param name="largest">It was drawn no larger than that.</param>
    public void Count(double time, float largest = 1)
    {
        // One long picture tells nothing.
        usual += Weight * (Math.Min(time, usual * 2) - usual);
        since++;
        var hasRoom = usual < most * spare;
        var step = usual > most && since > Soon ? -Step : since > (hasRoom ? Later : wait) && Scale < largest ? Step : 0;
        var drawn = Math.Min(Scale, largest);
        var next = Math.Clamp(drawn + step, smallest, 1);
        if (next != drawn)
        {
            // What has lasted longer than that was not in vain.
            wait *= isTrial && next < drawn && since < wait ? 2 : 1;
            (isTrial, Scale, since) = (next > drawn && !hasRoom, next > 1 - Step / 2 ? 1 : next, 0);
        }
    }
}
