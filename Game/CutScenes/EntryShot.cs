namespace Game;

/// <summary>How a new batsman is seen as he walks in.</summary>
/// <param name="Pace">Metres a second that the scene moves him; 0 where he walks by himself.</param>
/// <param name="Camera">Where the camera starts.</param>
/// <param name="Way">How it moves, metres a second.</param>
/// <param name="LooksAt">What it keeps in the middle, from where he is.</param>
public sealed record EntryShot(string Clip, float Pace, float View, Vector3 Camera, Vector3 Way, Vector3 LooksAt)
{
    /// <summary>The way that he comes.</summary>
    public const float Yaw = 270;

    /// <summary>Units of the scene's clock.</summary>
    public const float Length = 2;

    public static readonly EntryShot[] All =
    [
        new("BatsmanIntro03", 0, 30, new(45.5f, .8f, -12.6f), new(-.45f, .1f, .25f), new(0, 1.15f, 0)),
        new("Intro4", 1.65f, 30, new(46.6f, 1.3f, -13.2f), new(-1.45f, 0, 0), new(0, 1.2f, 0)),
        new("NewIntro", 1.8f, 34, new(46.5f, .7f, -8.2f), new(-.5f, .1f, 0), new(0, 1.1f, 0)),
        new("BatsmanIntro04", 0, 26, new(50.2f, 1.7f, -6.8f), new(-2.1f, 0, -.35f), new(0, 1.2f, 0)),
        new("BatsmanIntro05", 0, 32, new(51.6f, 1, -15), new(-1.25f, .1f, .1f), new(0, 1.1f, 0)),
    ];

    /// <summary>Another figure stands in for him.</summary>
    public bool HasStandIn => Pace == 0;

    /// <summary>Where he starts.</summary>
    public Vector3 Place => HasStandIn ? new Vector3(53.66f, 0, -10.39f) : new Vector3(52.2f, 0, -11.9f);
}
