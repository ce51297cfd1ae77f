namespace Game;

/// <summary>Where a camera looks and how much it takes in, in degrees; the view is the height of the picture.</summary>
public readonly record struct Framing(float Pitch, float Yaw, float View)
{
    private const float Narrowest = 5, Widest = 38;

    /// <summary>Degrees left free beside whoever is shown with the ball, as a share of the picture.</summary>
    private const float Room = 1.5f;

    public static Framing Now(Camera lens) => new(Upright(lens.Owner.Angles.X), lens.Owner.Angles.Y, lens.FieldOfView);

    /// <summary>The ball, and somebody beside it if both go into one picture.</summary>
    /// <param name="metres">What the picture shows at least from top to bottom where the ball is.</param>
    /// <param name="shape">Its width for its height.</param>
    public static Framing Of(Vector3 eye, Vector3 ball, Vector3? beside, float metres, float shape)
    {
        var angles = Aim.Angles(eye, ball);
        var view = Math.Clamp(2 * MathF.Atan(metres / 2 / Vector3.Distance(eye, ball)) * 180 / MathF.PI, Narrowest, Widest);
        if (beside is not { } other)
        {
            return new Framing(angles.X, angles.Y, view);
        }
        var apart = Aim.Angles(eye, other) - angles;
        apart.Y = MathF.IEEERemainder(apart.Y, 360);
        var needed = MathF.Max(MathF.Abs(apart.X), MathF.Abs(apart.Y) / shape) * Room;
        var widest = MathF.Min(Widest, view * 2);
        // Whoever is too far away comes in little by little.
        var part = Math.Clamp(2 - needed / widest, 0, 1);
        var wide = float.Lerp(view, Math.Clamp(needed, view, widest), part);
        return new Framing(angles.X + apart.X * part / 2, angles.Y + apart.Y * part / 2, wide);
    }

    private static float Upright(float pitch) => MathF.IEEERemainder(pitch, 360);
}
