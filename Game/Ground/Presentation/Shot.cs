namespace Game;

/// <summary>How a camera films: where it starts, and how it goes on by itself.</summary>
/// <param name="View">Height of the picture in degrees.</param>
public readonly record struct Shot(Vector3 Place, Vector3 Angles, float View)
{
    /// <summary>Metres and degrees by which it moves in a second.</summary>
    public Vector3 Moves { get; init; }

    public Vector3 Turns { get; init; }

    /// <summary>Seen from the other side of the pitch.</summary>
    public Shot Mirrored => this with { Place = Place * new Vector3(-1, 1, 1), Angles = Angles with { Y = -Angles.Y } };

    /// <summary>Cuts a camera to this picture.</summary>
    public void Take(Camera camera)
    {
        camera.Owner.StopTweens();
        (camera.FieldOfView, camera.Owner.Position, camera.Owner.Angles) = (View, Place, Angles);
    }

    /// <summary>Where it has got to after so many seconds.</summary>
    public Shot After(float seconds) => this with { Place = Place + Moves * seconds, Angles = Angles + Turns * seconds };
}
