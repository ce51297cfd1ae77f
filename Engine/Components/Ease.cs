namespace Engine;

/// <summary>Curves for tweens: the share of the way for a share of the time.</summary>
public static class Ease
{
    private const float Overshoot = 1.70158f;

    public static float OutSine(float part) => MathF.Sin(part * MathF.PI / 2);

    public static float InOutSine(float part) => (1 - MathF.Cos(part * MathF.PI)) / 2;

    public static float InQuad(float part) => part * part;

    public static float OutQuad(float part) => part * (2 - part);

    public static float OutCubic(float part) => 1 - MathF.Pow(1 - part, 3);

    public static float InOutCubic(float part) => Both(each => each * each * each, part);

    /// <summary>Draws back before it goes.</summary>
    public static float InBack(float part) => part * part * ((Overshoot + 1) * part - Overshoot);

    /// <summary>Passes the end a little and comes back to it.</summary>
    public static float OutBack(float part) => 1 - InBack(1 - part);

    private static float Both(Func<float, float> start, float part) =>
        part < .5f ? start(2 * part) / 2 : 1 - start(2 - 2 * part) / 2;
}
