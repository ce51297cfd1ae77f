namespace Game;

/// <summary>What is said of a drive that a fielder cuts off inside the ring, by the direction in which it went.</summary>
public static class DriveCue
{
    // Remarks, counted as the commentator has them.
    private const int Straight = 9;
    private const int Square = 4;

    /// <summary>Up to which angle, the remark for a right-handed and for a left-handed batsman. The last two are made half the time.</summary>
    private static readonly (float Below, int Right, int Left)[] rows =
    [
        (20, 5, 1), (45, 8, 0), (60, 8, Square), (90, Straight, Square), (110, Square, Straight), (125, Square, 8), (150, 0, 8),
        (180, 1, 5), (220, 2, 6), (260, 3, 7), (270, Square, Straight), (280, Straight, Square), (300, 7, 3), (330, 6, 2),
        (359, 5, 1), (360, Straight, Square),
    ];

    public static Cue? Of(float angle, bool isRightHanded)
    {
        var row = Array.Find(rows, row => angle < row.Below);
        var subType = isRightHanded ? row.Right : row.Left;
        return subType is Straight or Square && Dice.ForShow.Below(0, 2) == 0 ? null : new Cue(CueEvent.Drive, subType);
    }
}
