namespace Game;

/// <summary>How fast a fielder's clip goes on once he has the ball.</summary>
public static class GatherPace
{
    /// <param name="hurry">The striker is out of his ground.</param>
    public static float Fielded(string kind, int id, bool hurry) => (kind, id) switch
    {
        (TakeKind.Quick, < 55) => hurry ? 1.5f : 1.2f,
        (TakeKind.Quick, <= 62) => hurry ? 2 : 1.6f,
        (TakeKind.Dive, 71 or 72) when !hurry => 1.3f,
        (_, 87 or >= 104 and <= 111 or 402) => 1,
        _ => hurry ? 1.5f : 1.2f,
    };

    public static float Caught(string kind, int id) => kind switch
    {
        TakeKind.Dive => 1.3f,
        TakeKind.Quick => id is >= 55 and <= 62 ? 1.6f : 1.1f,
        TakeKind.Normal when id == 43 => 2,
        _ => 1,
    };
}
