namespace Game;

/// <summary>What the wicket-keeper is doing.</summary>
public static class KeeperStatus
{
    public const string None = "";

    /// <summary>A ball that passes the bat is on its way to his gloves.</summary>
    public const string CatchAttempt = "catchAttempt";

    /// <summary>He has it.</summary>
    public const string CatchEnd = "catchEnd";

    /// <summary>It went past him: others chase it.</summary>
    public const string CatchMissed = "catchMissed";

    public const string BowledEnd = "bowledEnd";

    /// <summary>He has the ball and goes for the stumps, out of which the striker has stepped.</summary>
    public const string StumpingAttempt = "stumpingAttempt";

    /// <summary>A throw comes to him at the stumps.</summary>
    public const string WaitToCollect = "waitToCollect";

    public const string CollectTheThrow = "collectTheThrow";
    public const string CollectTheThrowAndStump = "collectTheThrowAndStump";

    /// <summary>In front of the stumps, with the ball, which he flicks back on to them.</summary>
    public const string StandAtFront = "standAtFront";

    /// <summary>The wicket is broken at his end.</summary>
    public const string RunOutAppeal = "runOutAppeal";

    /// <summary>The ball is dead, with him or with a fielder who keeps it.</summary>
    public const string End = "end";

    /// <summary>He has nothing more to do with this ball.</summary>
    public const string LoopEnd = "loopEnd";
}
