namespace Game;

/// <summary>What a batsman is doing between the wickets.</summary>
public static class BatsmanStatus
{
    public const string Idle = "idle";

    /// <summary>Out of his crease, before the ball is played.</summary>
    public const string GetReady = "getReady";
    public const string BackToCrease = "backToCrease";
    public const string Run = "run";
    public const string CancelRun = "cancelRun";
    public const string ReachTheCrease = "reachTheCrease";
    public const string Dive = "dive";
    public const string ComeToHalt = "comeToHalt";

    /// <summary>He walks to his place.</summary>
    public const string MoveTowards = "moveTowards";
}
