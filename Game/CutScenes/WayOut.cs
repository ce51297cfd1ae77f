namespace Game;

/// <summary>How a dismissed batsman walks off.</summary>
public static class WayOut
{
    /// <summary>Clips that have a way of their own; with all others a batsman leaves in any of the usual ways.</summary>
    private static readonly Dictionary<string, Walk> own = new()
    {
        ["Exit_DynamicBat_01"] = new(new(-30, 0, 0), 0, 23, .9f),
        ["Exit_DynamicBat_02"] = new(new(-25.05f, 0, -2), 1.5f, -31, .9f),
        ["BatsmanExit_03"] = new(new(-25.05f, 0, -2), 0, 38, 1.5f),
    };

    /// <summary>By their number, from 1.</summary>
    private static readonly Walk[] all =
    [
        new(new(-31.1f, 0, .12f), 1.5f, 12, 1.4f),
        new(new(-27.31f, 0, 5.5f), 1.5f, -18, .9f),
        new(new(-28.74f, 0, 1.3f), 1.5f, -27, 1.4f),
        new(new(-31.79f, 0, -7.43f), 1.5f, -38, 1),
        new(new(-30.24f, 0, -6.38f), 1.5f, 20, 1.3f),
        new(new(-1.32f, 0, -21), 1.5f, -17, .8f) { Yaw = 183 },
    ];

    public static int Count => all.Length;

    public static Walk Of(int number) => all[number - 1];

    /// <summary>Another figure stands in for whoever leaves in this way.</summary>
    public static Walk? Own(string clip) => own.GetValueOrDefault(clip);
}
