namespace Game;

/// <summary>How a new batsman walks in.</summary>
public static class WayIn
{
    /// <summary>A batsman well on his way: the boards are far enough behind him to be out of focus.</summary>
    private static readonly Vector3 byHimself = new(33.66f, 0, -10.39f), moved = new(32.2f, 0, -11.9f);

    public static readonly (string Clip, Walk Walk)[] All =
    [
        ("BatsmanIntro03", new(byHimself, 0, 15, 1.1f)),
        ("Intro4", new(moved, 1.65f, 12, 1.4f)),
        ("NewIntro", new(moved, 1.8f, -26, .9f)),
        ("BatsmanIntro04", new(byHimself, 0, -36, 1.6f)),
        ("BatsmanIntro05", new(byHimself, 0, 38, 1)),
    ];
}
