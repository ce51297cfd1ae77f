namespace Game;

/// <summary>The contest of an online room, as each of its members knows it.</summary>
public static class Multiplayer
{
    /// <summary>The bowling that all members face, over by over.</summary>
    public static List<MultiplayerOver> oversData = [];

    /// <summary>The running over; null after the last.</summary>
    public static MultiplayerOver? CurrentOver => oversData.ElementAtOrDefault(Sides.BattingClub.currentMatchBalls / RunRate.BallsOfAnOver);
}
