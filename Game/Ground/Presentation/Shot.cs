namespace Game;

/// <summary>How a camera films: where it starts, and how it goes on by itself.</summary>
/// <param name="Place">Nothing where it goes on from the picture before.</param>
/// <param name="View">Height of the picture in degrees.</param>
public readonly record struct Shot(Vector3? Place, Vector3 Angles, float View)
{
    /// <summary>Metres and degrees by which it moves in a second.</summary>
    public Vector3 Moves { get; init; }

    public Vector3 Turns { get; init; }

    /// <summary>What it keeps in the middle, from where whoever it shows stands.</summary>
    public Vector3? LooksAt { get; init; }

    /// <summary>Seen from the other side of the pitch.</summary>
    public Shot Mirrored => this with { Place = Place * new Vector3(-1, 1, 1), Angles = Angles with { Y = -Angles.Y } };

    /// <summary>Somebody walks away from the camera, which follows more slowly. Its place counts from where he is.</summary>
    /// <param name="yaw">The way that he goes.</param>
    public static Shot Behind(float yaw)
    {
        var ahead = GroundPlan.Direction(90 - yaw);
        return new(new Vector3(ahead.Z * 1.7f, 1, -ahead.X * 1.7f) - ahead * 4, default, 26) { Moves = ahead * .8f, LooksAt = new(0, 1.05f, 0) };
    }

    /// <summary>Cuts a camera to this picture.</summary>
    /// <param name="from">What its place counts from.</param>
    public void Take(Camera camera, Vector3 from = default)
    {
        camera.Owner.StopTweens();
        camera.FieldOfView = View;
        if (Place is { } place)
        {
            (camera.Owner.Position, camera.Owner.Angles) = (from + place, Angles);
        }
    }

    /// <summary>One step on the way of the camera.</summary>
    public void Go(Camera camera, SceneObject? shown = null)
    {
        camera.Owner.Position += Moves * Clock.Delta;
        camera.Owner.Angles += Turns * Clock.Delta;
        if (LooksAt is { } point && shown is not null)
        {
            camera.Owner.LookAt(shown.Position + point);
        }
    }
}
