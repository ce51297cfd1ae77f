namespace Game;

/// <summary>How far the player has come.</summary>
public static partial class CONTROLLER
{
    /// <summary>0 the league, 1 the semi-finals, 2 the final.</summary>
    public static int tournamentStage;

    /// <summary>The level of the ladder that is played, from 0.</summary>
    public static int LevelId;
}
