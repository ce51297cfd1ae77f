namespace Engine;

/// <summary>Without a graphics card the world is drawn a little smaller for as long as pictures take too long.</summary>
internal sealed class Pace
{
    /// <summary>Too small to be seen.</summary>
    private const float Step = .05f;

    private const float Smallest = .8f;

    /// <summary>Milliseconds that drawing may take, and the share of them below which there is room for a larger picture.</summary>
    private const double Most = 15, Spare = .75;

    /// <summary>Pictures between two steps down, and up.</summary>
    private const int Soon = 5, Late = 90;

    /// <summary>How much each picture counts.</summary>
    private const double Weight = .12;

    private double usual = Most * .9;
    private int since;

    /// <summary>Size of the picture for that which the quality asks for.</summary>
    public float Scale { get; private set; } = 1;

    public void Count(double milliseconds)
    {
        // One long picture tells nothing.
        usual += Weight * (Math.Min(milliseconds, usual * 2) - usual);
        since++;
        var step = usual > Most && since > Soon ? -Step : usual < Most * Spare && since > Late ? Step : 0;
        var next = Math.Clamp(Scale + step, Smallest, 1);
        if (next != Scale)
        {
            (Scale, since) = (next > 1 - Step / 2 ? 1 : next, 0);
        }
    }
}
