namespace Game;

public static partial class CONTROLLER
{
    /// <summary>The next ball is bowled for a player who has fallen asleep.</summary>
    public static bool AutoBall;
}
