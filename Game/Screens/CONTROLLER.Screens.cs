namespace Game;

public static partial class CONTROLLER
{
    /// <summary>1 once the player has read how to play a stroke.</summary>
    public static int perfectShotFreezeCount;
}
