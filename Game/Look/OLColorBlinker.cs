namespace Game;

/// <summary>Lets a text or a picture of the interface go pale by half and come back, again and again.</summary>
public sealed class OLColorBlinker : Component
{
    private const float Palest = .5f, Rounding = .0001f;

    /// <summary>By how much it changes in a step.</summary>
    public float blinkRate = .05f;

    private bool increaseAlpha;

    protected override void Step()
    {
        var part = (Widget)Owner;
        part.Alpha = Math.Clamp(part.Alpha + (increaseAlpha ? blinkRate : -blinkRate), 0, 1);
        increaseAlpha = increaseAlpha ? part.Alpha < 1 - Rounding : part.Alpha <= Palest + Rounding;
    }
}
