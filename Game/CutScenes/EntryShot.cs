namespace Game;

/// <summary>How a new batsman is seen as he walks in.</summary>
/// <param name="Pace">Metres a second that he walks.</param>
/// <param name="Camera">Where the camera starts.</param>
/// <param name="Way">How it moves, metres a second.</param>
/// <param name="LooksAt">What it keeps in the middle, from where he is.</param>
public sealed record EntryShot(string Clip, float Pace, float View, Vector3 Camera, Vector3 Way, Vector3 LooksAt)
{
    /// <summary>The way that he comes.</summary>
    public const float Yaw = 270;

    /// <summary>Units of the scene's clock.</summary>
    public const float Length = 2;

    private static readonly EntryShot[] all =
    [
        new("Intro4", 1.65f, 30, new(46.6f, 1.3f, -13.2f), new(-1.45f, 0, 0), new(0, 1.2f, 0)),
        new("NewIntro", 1.8f, 34, new(46.5f, .7f, -8.2f), new(-.5f, .1f, 0), new(0, 1.1f, 0)),
    ];

    public static readonly Vector3 Place = new(52.2f, 0, -11.9f);

    public static int Count => all.Length;

    public static EntryShot Of(int number) => all[number - 1];
}
