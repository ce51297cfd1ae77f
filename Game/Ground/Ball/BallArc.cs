namespace Game;

/// <summary>
/// The height of any ball between two landings: half a sine whose phase runs from 180 to 360 degrees. A delivery
/// begins at the top, at 270.
/// </summary>
public static class BallArc
{
    /// <summary>Metres.</summary>
    public const float BallRadius = .05f;

    // Degrees of the phase.
    public const float Leaving = 180;
    public const float Top = 270;
    public const float Landing = 360;

    /// <summary>Height of the ball's middle.</summary>
    public static float Height(float hop, float phase) => BallRadius - hop * MathF.Sin(float.DegreesToRadians(phase));

    /// <summary>Degrees a second after which a ball lands, a quarter of the sine later, at a distance.</summary>
    public static float RateFromTop(float speed, float distance) => 90 * speed / distance;

    /// <summary>Metres between two landings.</summary>
    public static float Length(float speed, float degreesPerSecond) => 180 * speed / degreesPerSecond;

    /// <summary>The share of a step that a ball flies until it lands, 1 where it stays in the air.</summary>
    public static float ShareBeforeLanding(float phase, float turned) =>
        phase + turned < Landing ? 1 : (Landing - phase) / turned;
}
