namespace Game;

/// <summary>
/// Places the main camera for each ball: behind the bowler's end, or behind the striker while the player bats in the
/// batting view.
/// </summary>
public sealed class CameraSystem(Camera lens)
{
    private const float SwingTime = .6f;

    private static readonly Dictionary<string, float> tilts = new() { ["fast"] = 9, ["medium"] = 9.7f, ["spin"] = 10.3f };

    private readonly SceneObject eye = lens.Owner;
    private Spring turn, distance, height;

    /// <summary>Pitch of the view from the bowler's end; a bowler of no known type keeps the last one.</summary>
    public float Tilt { get; private set; } = 9;

    /// <summary>The view in which a ball begins.</summary>
    /// <param name="start">Where the bowler wants to be seen from.</param>
    /// <param name="mirrored">He bowls from the left and the player bats.</param>
    public void ResetMainCam(bool battingView, bool rightHander, string bowlerType, Vector3 start, bool mirrored)
    {
        eye.StopTweens();
        turn = distance = height = default;
        Tilt = tilts.GetValueOrDefault(bowlerType, Tilt);
        if (battingView)
        {
            var side = rightHander ? 1 : -1;
            lens.FieldOfView = 45;
            (eye.Position, eye.Angles) = (new Vector3(-side, 1.5f, 12.55f), new Vector3(8, 180 - 10 * side, 0));
            return;
        }
        lens.FieldOfView = 8;
        (eye.Position, eye.Angles) = (mirrored ? start with { X = -start.X } : start, new Vector3(Tilt, 0, 0));
    }

    /// <summary>Once the ball has passed the bat the batting view swings round the middle, never across it.</summary>
    public void SlerpTheMainCam(Vector3 to)
    {
        var from = eye.Position;
        var bearing = MathF.Atan2(from.Z, from.X);
        var around = MathF.IEEERemainder(MathF.Atan2(to.Z, to.X) - bearing, MathF.Tau);
        var (sine, cosine) = MathF.SinCos(turn.Follow(bearing, bearing + around, SwingTime));
        var away = distance.Follow(new Vector2(from.X, from.Z).Length(), new Vector2(to.X, to.Z).Length(), SwingTime);
        eye.Position = new Vector3(away * cosine, height.Follow(from.Y, to.Y, SwingTime), away * sine);
    }

    /// <summary>A place 20 m from the middle, on the far side of a stroke.</summary>
    public static Vector3 CalculatePositionOfCam(float angle)
    {
        var (sine, cosine) = MathF.SinCos((angle + 180) * MathF.PI / 180);
        return new Vector3(20 * cosine, 5, 20 * sine);
    }
}
