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
}
