namespace Game;

/// <summary>How a dismissed batsman walks off, and how he is seen.</summary>
/// <param name="Place">Where he starts.</param>
/// <param name="Yaw">The way that he goes.</param>
/// <param name="Cuts">The pictures, one after the other.</param>
public sealed record WayOut(Vector3 Place, float Yaw, params WayOut.Cut[] Cuts)
{
    /// <summary>Degrees that most pictures show from top to bottom, and the units of the scene's clock that most ways take.</summary>
    private const float View = 17, Usual = 1.4f;

    /// <summary>Those who have a picture of their own; all others are filmed in any of the usual ways.</summary>
    private static readonly Dictionary<string, WayOut> own = new()
    {
        ["Exit_DynamicBat_01"] = new(new(-30, 0, 0), 270, new Cut(1.6f, new(new(-38, .9f, -3.4f), default, 18) { Moves = new(-1.15f, .02f, .1f), LooksAt = new(0, 1.25f, 0) })) { Pace = 0 },
        ["Exit_DynamicBat_02"] = new(new(-25.05f, 0, -2), 270, new Cut(Usual, new(new(-30.2f, .9f, 1.1f), default, 20) { Moves = new(-1.5f, -.03f, 0), LooksAt = new(0, 1.25f, 0) })),
        ["BatsmanExit_03"] = new(new(-25.05f, 0, -2), 270, new Cut(Usual, new(new(-26.4f, 1.5f, -6.6f), default, 21) { Moves = new(-1.1f, 0, 0), LooksAt = new(0, 1.25f, 0) })) { Pace = 0 },
    };

    /// <summary>By their number, from 1.</summary>
    private static readonly WayOut[] all =
    [
        new(new(-31.1f, 0, .12f), 270, new Cut(Usual, new(new(-39.1f, 1.4f, -1.58f), new(2.2f, 75.39f, 2), View) { Moves = new(-1.25f, .005f, 0), LooksAt = new(0, 1.25f, 0) })),
        new(new(-27.31f, 0, 5.5f), 270, new Cut(Usual, new(new(-34.42f, .91f, 7.86f), new(1.9f, 115, -3.92f), View) { Moves = new(-1.2f, .12f, .025f), LooksAt = new(0, 1.25f, 0) })),
        new(new(-28.74f, 0, 1.3f), 270, new Cut(Usual, new(new(-31.5f, 1.38f, 2.706f), new(2.62f, 120, 4.8f), View) { Moves = new(-1.6f, .005f, .05f), LooksAt = new(0, 1.25f, 0) })),
        new(
            new(-31.79f, 0, -7.43f), 270,
            new Cut(.7f, new(new(-37.08f, 1.03f, -.76f), new(2, 142.52f, 2), View) { LooksAt = new(-1.25f, 1.1f, .5f) }),
            new Cut(Usual, new(null, default, View) { Moves = new(-1.25f, .005f, .05f) })),
        new(
            new(-30.24f, 0, -6.38f), 270,
            new Cut(.7f, new(new(-39.515f, 1.3f, -9.809f), new(2, 52.68f, 2), View) { LooksAt = new(1.2f, 1.1f, .8f) }),
            new Cut(Usual, new(null, default, View) { Moves = new(-1.6f, 0, 0) })),
        new(new(-1.32f, 0, -21), 183, new Cut(Usual, new(new(-3.718f, .797f, -27.603f), new(-1.05f, 25.2f, 4.47f), View) { Moves = new(0, .0005f, -1.75f), LooksAt = new(0, 1.25f, 0) })),
    ];

    public static int Count => all.Length;

    /// <summary>Where there is only one picture, its second half goes to this one.</summary>
    private readonly Cut behind = new(float.MaxValue, Shot.Behind(Yaw)) { IsBehind = true };

    /// <summary>Metres a second that the scene moves him; 0 where he walks by himself.</summary>
    public float Pace { get; init; } = 1.5f;

    /// <summary>Units of the scene's clock.</summary>
    public float Length => Cuts[^1].Until;

    public static WayOut Of(int number) => all[number - 1];

    /// <summary>Another figure stands in for whoever leaves in this way.</summary>
    public static WayOut? Own(string clip) => own.GetValueOrDefault(clip);

    /// <summary>The picture that a scene has come to.</summary>
    public Cut At(float units) => Cuts is [var only] && units > only.Until / 2 ? behind : Array.Find(Cuts, cut => units <= cut.Until) ?? Cuts[^1];

    /// <param name="Until">Units of the scene's clock.</param>
    public sealed record Cut(float Until, Shot Shot)
    {
        /// <summary>See <see cref="Shot.Behind"/>.</summary>
        public bool IsBehind { get; init; }
    }
}
