namespace Game;

/// <summary>How a dismissed batsman is seen as he walks off.</summary>
/// <param name="Place">Where he starts.</param>
/// <param name="Yaw">The way that he goes.</param>
/// <param name="Cuts">The pictures, one after the other.</param>
public sealed record ExitShot(Vector3 Place, float Yaw, params ExitShot.Cut[] Cuts)
{
    /// <summary>Those who have a picture of their own; all others are filmed in any of the usual ways.</summary>
    private static readonly Dictionary<string, ExitShot> own = new()
    {
        ["Exit_DynamicBat_01"] = new(new(-30, 0, 0), 270, new Cut(2.25f, new(-1.15f, .02f, .1f), new(-38, .9f, -3.4f)) { View = 27, LooksAt = new(0, 1.15f, 0) }) { Pace = 0 },
        ["Exit_DynamicBat_02"] = new(new(-25.05f, 0, -2), 270, new Cut(1.75f, new(-1.5f, -.03f, 0), new(-30.2f, 1.9f, 1.1f)) { View = 30, LooksAt = new(0, 1.15f, 0) }),
        ["BatsmanExit_03"] = new(new(-25.05f, 0, -2), 270, new Cut(1.35f, new(-1.1f, 0, 0), new(-26.4f, 1.5f, -6.6f)) { View = 32, LooksAt = new(0, 1.15f, 0) }) { Pace = 0 },
    };

    /// <summary>By their number, from 1.</summary>
    private static readonly ExitShot[] all =
    [
        new(new(-31.1f, 0, .12f), 270, new Cut(2, new(-1.25f, .005f, 0), new(-39.1f, 1.4f, -1.58f), new(2.2f, 75.39f, 2))),
        new(new(-27.31f, 0, 5.5f), 270, new Cut(2, new(-1.2f, .12f, .025f), new(-34.42f, .91f, 7.86f), new(1.9f, 115, -3.92f))),
        new(new(-28.74f, 0, 1.3f), 270, new Cut(2, new(-1.6f, .005f, .05f), new(-31.5f, 1.38f, 2.706f), new(2.62f, 120, 4.8f))),
        new(
            new(-31.79f, 0, -7.43f), 270,
            new Cut(.9f, new(0, 0, -.5f), new(-25, 5.5f, 30), new(5.8f, 148.6f, 0)) { ShowsFielders = true, View = 11 },
            new Cut(1.5f, default, new(-37.08f, 1.03f, -.76f), new(2, 142.52f, 2)) { LooksAt = new(-1.25f, 1.1f, .5f) },
            new Cut(3, new(-1.25f, .005f, .05f))),
        new(
            new(-30.24f, 0, -6.38f), 270,
            new Cut(.9f, new(-.75f, 0, -.25f), new(-26.8f, 1.5f, -1.9f), new(.2f, 96, 1.1f)) { ShowsFielders = true, View = 11 },
            new Cut(1.5f, default, new(-39.515f, 1.3f, -9.809f), new(2, 52.68f, 2)) { LooksAt = new(1.2f, 1.1f, .8f) },
            new Cut(3, new(-1.6f, 0, 0))),
        new(new(-1.32f, 0, -21), 183, new Cut(2, new(0, .0005f, -1.75f), new(-3.718f, .797f, -27.603f), new(-1.05f, 25.2f, 4.47f))),
    ];

    public static int Count => all.Length;

    /// <summary>Metres a second that the scene moves him; 0 where he walks by himself.</summary>
    public float Pace { get; init; } = 1.5f;

    /// <summary>Units of the scene's clock.</summary>
    public float Length => Cuts[^1].Until;

    public static ExitShot Of(int number) => all[number - 1];

    /// <summary>Another figure stands in for whoever leaves in this way.</summary>
    public static ExitShot? Own(string clip) => own.GetValueOrDefault(clip);

    /// <summary>The picture that a scene has come to.</summary>
    public Cut At(float units) => Array.Find(Cuts, cut => units <= cut.Until) ?? Cuts[^1];

    /// <param name="Until">Units of the scene's clock.</param>
    /// <param name="Way">How the camera moves, metres a second.</param>
    /// <param name="Place">Where it starts; nothing where it goes on from the picture before.</param>
    public sealed record Cut(float Until, Vector3 Way, Vector3? Place = null, Vector3 Angles = default)
    {
        /// <summary>Height of the picture in degrees.</summary>
        public float View { get; init; } = 25;

        /// <summary>The side that got him out celebrates: his card would only be in the way.</summary>
        public bool ShowsFielders { get; init; }

        /// <summary>What the camera turns to, from where he is.</summary>
        public Vector3? LooksAt { get; init; }
    }
}
