namespace Game;

/// <summary>Where a camera stands and how it looks.</summary>
public readonly record struct Viewpoint(float X, float Y, float Z, float Pitch, float Yaw)
{
    public Vector3 Place => new(X, Y, Z);

    public Vector3 Angles => new(Pitch, Yaw, 0);

    /// <summary>Seen from the other side of the pitch.</summary>
    public Viewpoint Mirrored => this with { X = -X, Yaw = -Yaw };

    /// <summary>Cuts a camera to this view.</summary>
    public void Take(SceneObject camera)
    {
        camera.StopTweens();
        (camera.Position, camera.Angles) = (Place, Angles);
    }
}
