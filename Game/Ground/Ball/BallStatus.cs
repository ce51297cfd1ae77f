namespace Game;

/// <summary>What the ball in play has met, or who sent it on its way.</summary>
public static class BallStatus
{
    /// <summary>Nobody has bowled it yet.</summary>
    public const string None = "";
    public const string Bowling = "bowling";

    /// <summary>It has broken the striker's wicket.</summary>
    public const string Bowled = "bowled";
    public const string OnPads = "onPads";

    /// <summary>It comes off the bat.</summary>
    public const string Hit = "shotSuccess";
    public const string Throw = "throw";
    public const string KeepersThrow = "WKThrow";

    /// <summary>A throw has hit the wicket.</summary>
    public const string OffTheStumps = "AfterHitStumps";
}
