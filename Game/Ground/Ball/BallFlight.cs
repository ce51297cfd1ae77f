namespace Game;

/// <summary>The ball's way until it lands or meets something.</summary>
/// <param name="Angle">Direction over the ground in degrees: 90 behind the striker, 270 back past the bowler.</param>
/// <param name="Speed">Metres a second over the ground.</param>
/// <param name="Distance">Metres over the ground from where it was hit or thrown to the first bounce.</param>
/// <param name="Height">Height of the arc's top.</param>
/// <param name="Phase">Where on the arc it starts: 180 is its foot, 270 its top, 360 the landing.</param>
/// <param name="PhaseRate">Degrees of the arc a second.</param>
public readonly record struct BallFlight(
    float Angle, float Speed, float Distance, float Height, float Phase, float PhaseRate)
{
    /// <summary>Up from the bat and over the top; the top is never below the bat.</summary>
    public static BallFlight Arc(float angle, float speed, float distance, float height, float contactHeight)
    {
        height = Math.Max(height, contactHeight);
        var start = float.RadiansToDegrees(MathF.Asin(contactHeight / height));
        return new(angle, speed, distance, height, 180 + start, (180 - start) / distance * speed);
    }

    /// <summary>Straight down from the bat to the ground.</summary>
    public static BallFlight Down(float angle, float speed, float distance, float contactHeight) =>
        new(angle, speed, distance, contactHeight, 270, 90 / distance * speed);
}
