using static Game.CueEvent;

namespace Game;

/// <summary>What is said of a drive that a fielder cuts off inside the ring, by the direction in which it went.</summary>
public static class DriveCue
{
    /// <summary>Up to which angle, the remark for a right-handed and for a left-handed batsman.</summary>
    private static readonly (float Below, CueEvent Right, CueEvent Left)[] rows =
    [
        (20, DriveToSquareLeg, DriveToPoint), (45, DriveRoundTheCorner, DriveToBackwardPoint),
        (60, DriveRoundTheCorner, DriveToOffSide), (90, DriveToLegSide, DriveToOffSide),
        (110, DriveToOffSide, DriveToLegSide), (125, DriveToOffSide, DriveRoundTheCorner),
        (150, DriveToBackwardPoint, DriveRoundTheCorner), (180, DriveToPoint, DriveToSquareLeg),
        (220, DriveToCovers, DriveToMidWicket), (260, DriveToExtraCover, DriveToMidOn),
        (270, DriveToOffSide, DriveToLegSide), (280, DriveToLegSide, DriveToOffSide),
        (300, DriveToMidOn, DriveToExtraCover), (330, DriveToMidWicket, DriveToCovers),
        (359, DriveToSquareLeg, DriveToPoint), (360, DriveToLegSide, DriveToOffSide),
    ];

    /// <summary>The two that name no place are made half the time.</summary>
    public static Cue? Of(float angle, bool isRightHanded)
    {
        var row = Array.Find(rows, row => angle < row.Below);
        var told = isRightHanded ? row.Right : row.Left;
        return told is DriveToLegSide or DriveToOffSide && Dice.ForShow.Below(0, 2) == 0 ? null : new Cue(told);
    }
}
