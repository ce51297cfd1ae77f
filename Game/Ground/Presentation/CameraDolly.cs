namespace Game;

/// <summary>Takes a camera on wires after a ball, high over the lawn, up to whoever it comes to: he grows in the picture before nothing but grass.</summary>
public sealed class CameraDolly(SceneObject eye)
{
    /// <summary>Metres that stay between the camera and him, and between it and the ball until he has it.</summary>
    private const float BeforeHim = 38, BehindTheBall = 38;

    /// <summary>So much more for each metre that it flies high: it stays in the picture with the lawn.</summary>
    private const float BelowIt = 2;

    /// <summary>Seconds by which the camera lags behind, and by which it rises late.</summary>
    private const float Lag = .7f, Rising = 1;

    private Spring along, across, up;
    private Vector3 start;
    private float height;

    /// <summary>It sets out from where it is.</summary>
    /// <param name="to">How high it rises.</param>
    public void Begin(float to)
    {
        height = to;
        eye.StopTweens();
        (along, across, up, start) = (default, default, default, eye.Position);
    }

    /// <summary>One step after the ball.</summary>
    /// <param name="goal">Who gets it, or where it ends.</param>
    public void Follow(Vector3 ball, Vector3 goal)
    {
        var way = (goal - start) with { Y = 0 };
        var ahead = Vector3.Normalize(way);
        var all = MathF.Max(1, way.Length() - BeforeHim);
        var far = Math.Clamp(Vector3.Dot(ball - start, ahead) - BehindTheBall - ball.Y * BelowIt, 0, all);
        var (now, to) = (eye.Position, start + ahead * far);
        eye.Position = new Vector3(across.Follow(now.X, to.X, Lag), up.Follow(now.Y, height, Rising), along.Follow(now.Z, to.Z, Lag));
    }
}
