using static Game.StateClip;

namespace Game;

/// <summary>What winners do before the cameras. Who pumps a fist has the other arm for the man beside him.</summary>
internal static class TriumphStates
{
    public const string Row = "TriumphRow", RightFist = "TriumphRight", LeftFist = "TriumphLeft", Arms = "TriumphArms", LaughsLeft = "TriumphLaughLeft", LaughsRight = "TriumphLaughRight";

    public static readonly StateClip[] All =
    [
        .. Loop("triumph_row", Row), .. Loop("triumph_arms", Arms),
        .. Loop("triumph_laugh", LaughsLeft), .. Loop("triumph_laugh", LaughsRight).Select(static laugh => laugh with { Mirrored = true }),
        .. Loop("triumph_fist", RightFist), .. Loop("triumph_fist", LeftFist).Select(static fist => fist with { Mirrored = true }),
    ];
}
