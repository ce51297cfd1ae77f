namespace Game;

/// <summary>An over of the contest in an online room.</summary>
public sealed record MultiplayerOver
{
    /// <summary>"fast", or another word for medium pace.</summary>
    public string bowlerType = "fast";

    /// <summary>"left" or "right": the side from which the bowler runs in, and his arm.</summary>
    public string bowlerSide = "left", bowlerHand = "right";

    /// <summary>Where each ball pitches, for a right-hander and for a left-hander.</summary>
    public Vector3[] bowlingSpotR = [], bowlingSpotL = [];

    /// <summary>0 fast, 3 medium-fast.</summary>
    public int BowlerType => bowlerType == "fast" ? 0 : 3;

    /// <param name="ball">Legal balls of the innings before this one.</param>
    public Vector3? SpotOf(int ball, string batsmanHand) =>
        (batsmanHand == "right" ? bowlingSpotR : bowlingSpotL) is { Length: > 0 } spots ? spots[ball % spots.Length] : null;
}
