namespace Game;

/// <summary>The camera of replays: each of its pictures begins with a cut.</summary>
internal sealed class ReplayCamera(Camera lens)
{
    private const float Nearest = .5f;

    public Camera Lens => lens;

    /// <summary>Turns and zooms it.</summary>
    public CameraHand Hand { get; } = new(lens);

    public void Cut(Shot picture)
    {
        picture.Take(lens);
        (lens.Near, lens.Without, lens.Focus) = (Nearest, [], null);
    }

    /// <summary>The same picture, as much wider as it takes to show the ball too.</summary>
    public void TakeIn(Vector3 ball)
    {
        var picture = Framing.Now(lens).Including(Aim.Angles(lens.Owner.Position, ball), App.Size.X / App.Size.Y);
        (lens.Owner.Angles, lens.FieldOfView) = (new Vector3(picture.Pitch, picture.Yaw, 0), picture.View);
    }
}
