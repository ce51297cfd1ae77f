namespace Game;

/// <summary>The move of the replay camera beside the pitch, from the bowler's run-up to the batsman.</summary>
/// <param name="SwitchZ">Once the camera has passed this z, it leaves the move and follows the ball.</param>
public readonly record struct ReplayOpening(float Delay, float Seconds, float TargetZ, int SwitchZ)
{
    /// <summary>The side positions of presets 1 to 4: metres aside, height, and how far ahead of the bowler.</summary>
    private static readonly Vector3[] starts = [new(15, 4, -6), new(15, 5, -12.5f), new(14, 4, 4.5f), new(12, 4, -10.5f)];

    /// <summary>Where the camera waits for a live ball that may be replayed.</summary>
    public static Vector3 Start(int preset, bool bowlerOnRight, bool rightHander, float bowlerZ)
    {
        var (place, right) = preset == 5 ? (new Vector3(10, 4.5f, 15.5f), rightHander) : (starts[preset - 1], bowlerOnRight);
        return new Vector3(right ? place.X : -place.X, place.Y, bowlerZ + place.Z);
    }

    /// <summary>Paces the move by the run-up; null where the camera stands still.</summary>
    /// <param name="offSpin">The spinner bowls off spin, not leg spin.</param>
    public static ReplayOpening? For(string bowler, int runUp, bool offSpin, int preset, float bowlerZ) => (bowler, preset) switch
    {
        (_, < 1 or > 4) => null,
        ("spin", _) => Spin(runUp, offSpin, preset, bowlerZ),
        ("fast", 3) => new(2 * bowlerZ / -29.6f, 1 + 5 * bowlerZ / -30, 8, 4),
        ("fast", _) => new((preset == 1 ? 1 : 1.5f) * bowlerZ / -29.6f, .5f + 7 * bowlerZ / -30, 8, preset == 1 ? 4 : 5),
        ("medium", _) => Medium(runUp, preset, bowlerZ),
        _ => null,
    };

    private static ReplayOpening Spin(int runUp, bool offSpin, int preset, float z)
    {
        var lead = (offSpin, runUp) switch
        {
            (true, 0) => 2,
            (true, 1 or 2) => 3.5f,
            (false, 0 or 1) => .5f,
            (false, 2) => 3,
            _ => 0,
        };
        var (wait, way) = preset == 3 ? (4, 3) : (3, 7);
        int[] switches = [-3, -2, 8, -5];
        return new(wait * z / (z - 2.25f * lead), way * z / (z - 1.5f * lead) + .5f, 15, switches[preset - 1]);
    }

    private static ReplayOpening Medium(int runUp, int preset, float z)
    {
        var lead = runUp switch { 0 => .5f, 1 => 6, _ => 4.5f };
        var (way, more) = preset switch { 3 => (5, 1), 4 => (8, .5f), _ => (7, .5f) };
        int[] switches = [-4, -5, 4, -9];
        return new((preset == 3 ? 3.5f : 3) * z / (z - 2.5f * lead), way * z / (z - lead) + more, 8, switches[preset - 1]);
    }
}
