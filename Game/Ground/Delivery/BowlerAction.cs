namespace Game;

/// <summary>What the bowler is doing once he has bowled.</summary>
public static class BowlerAction
{
    public const string None = "";
    public const string Idle = "idle";

    /// <summary>He runs to a ball that lies near him.</summary>
    public const string Run = "run";
    public const string PickupAttempt = "pickupAttempt";
    public const string PickedUp = "pickedup";

    /// <summary>He stands at the stumps of his end.</summary>
    public const string ReachedStumps = "reachedNonStickerStump";
    public const string WaitForBall = "waitForBall";
    public const string WaitToCollect = "waitToCollect";
    public const string CollectTheThrow = "collectTheThrow";
    public const string CollectTheThrowAndStump = "collectTheThrowAndStump";
    public const string RunOutAppeal = "runOutAppeal";
    public const string LbwAppeal = "lbwAppeal";
    public const string Finish = "finish";
    public const string End = "end";
}
