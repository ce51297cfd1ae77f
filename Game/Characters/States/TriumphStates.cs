using static Game.StateClip;

namespace Game;

/// <summary>What winners do before the cameras. Who pumps a fist has the other arm for the man beside him.</summary>
internal static class TriumphStates
{
    public const string Row = "TriumphRow", RightFist = "TriumphRight", LeftFist = "TriumphLeft", Arms = "TriumphArms";

    public static readonly StateClip[] All =
    [
        .. Loop("triumph_row", Row), .. Loop("triumph_arms", Arms),
        .. Loop("triumph_fist", RightFist), .. Loop("triumph_fist", LeftFist).Select(static fist => fist with { Mirrored = true }),
    ];
}
