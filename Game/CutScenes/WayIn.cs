namespace Game;

/// <summary>How a new batsman walks in, and how he is seen.</summary>
/// <param name="Pace">Metres a second that the scene moves him; 0 where he walks by himself.</param>
public sealed record WayIn(string Clip, float Pace, Shot Shot)
{
    /// <summary>The way that he comes.</summary>
    public const float Yaw = 270;

    /// <summary>Units of the scene's clock.</summary>
    public const float Length = 1.5f;

    public static readonly WayIn[] All =
    [
        new("BatsmanIntro03", 0, new(new(45.5f, .8f, -12.6f), default, 20) { Moves = new(-.45f, .1f, .25f), LooksAt = new(0, 1.25f, 0) }),
        new("Intro4", 1.65f, new(new(46.6f, 1.3f, -13.2f), default, 20) { Moves = new(-1.45f, 0, 0), LooksAt = new(0, 1.25f, 0) }),
        new("NewIntro", 1.8f, new(new(46.5f, .7f, -8.2f), default, 23) { Moves = new(-.5f, .1f, 0), LooksAt = new(0, 1.25f, 0) }),
        new("BatsmanIntro04", 0, new(new(50.2f, 1.7f, -6.8f), default, 18) { Moves = new(-2.1f, 0, -.35f), LooksAt = new(0, 1.25f, 0) }),
        new("BatsmanIntro05", 0, new(new(51.6f, 1, -15), default, 21) { Moves = new(-1.25f, .1f, .1f), LooksAt = new(0, 1.25f, 0) }),
    ];

    private static readonly WayOut.Cut behind = new(Length, Shot.Behind(Yaw)) { IsBehind = true };

    private readonly WayOut.Cut ahead = new(Length / 2, Shot);

    /// <summary>Another figure stands in for him.</summary>
    public bool HasStandIn => Pace == 0;

    /// <summary>Where he starts.</summary>
    public Vector3 Place => HasStandIn ? new Vector3(53.66f, 0, -10.39f) : new Vector3(52.2f, 0, -11.9f);

    /// <summary>The picture that a scene has come to: his face first, then the ground that awaits him.</summary>
    public WayOut.Cut At(float units) => units <= ahead.Until ? ahead : behind;
}
