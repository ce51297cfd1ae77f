namespace Game;

/// <summary>How far a lofted hit should carry before it first bounces, in metres.</summary>
/// <param name="Poor">It falls short.</param>
/// <param name="Good">From here on it may clear the rope.</param>
/// <param name="Huge">Farther than this is a long way over it.</param>
public readonly record struct LoftReach(float Poor, float Good, float Huge)
{
    /// <param name="side">Where the stroke was aimed: 1 for straight to 5 for behind square, on either side.</param>
    public static LoftReach Of(int side) => Math.Abs(side) switch
    {
        5 => new(46, 60, 66),
        4 => new(48, 65, 74),
        3 => new(50, 68, 76),
        2 => new(53, 70, 78),
        _ => new(55, 74, 82),
    };
}
