namespace Game;

/// <summary>What the main umpire has to signal when a ball is over.</summary>
public readonly record struct SignalledBall
{
    public int Runs { get; init; }

    /// <summary>The ball crossed the rope.</summary>
    public bool IsBoundary { get; init; }

    /// <summary>The ball was hit over the rope through the air.</summary>
    public bool IsSix { get; init; }

    public bool IsNoBall { get; init; }

    /// <summary>The next ball is a free hit.</summary>
    public bool BringsFreeHit { get; init; }

    public bool IsWide { get; init; }

    /// <summary>How many bouncers this over has seen; 0 where this ball is none.</summary>
    public int Bouncers { get; init; }

    public bool IsRunOut { get; init; }

    /// <summary>Nobody hit the ball.</summary>
    public bool IsExtra { get; init; }
}

/// <summary>A signal of the main umpire.</summary>
/// <param name="Clip">Tells how long the signal takes.</param>
/// <param name="Early">Seconds before the clip's end at which the ball is scored.</param>
public readonly record struct UmpireSignal(string State, string Clip, float Early = 0)
{
    /// <summary>The word that is shown with it; null for the plainest.</summary>
    public string? Banner => State switch
    {
        "WideBall" or "Wide&Four" => SpriteList.WideSprite,
        "Bye's" or "Byes&Four" => SpriteList.ByesSprite,
        "NoBallFreeHit" or "NoBallFreeHit_1" => SpriteList.NoBallSprite,
        "Bouncer2_New" or "Bouncer3_New" => SpriteList.BouncerSprite,
        _ when State.StartsWith("Six", StringComparison.Ordinal) => SpriteList.SixSprite,
        _ when State.StartsWith("Four", StringComparison.Ordinal) => SpriteList.FourSprite,
        _ => null,
    };

    /// <summary>Null where there is nothing to signal.</summary>
    public static UmpireSignal? For(SignalledBall ball) => ball switch
    {
        { IsNoBall: true, IsBoundary: true } => BoundaryOffNoBall(ball.IsSix, ball.BringsFreeHit),
        { IsNoBall: true, IsRunOut: true } => new("NoBallFreeHit_1", "NoBallFreeHit_New"),
        { IsNoBall: true, BringsFreeHit: true } => new("NoBallFreeHit", "NoBallFreeHit_New", .5f),
        { IsNoBall: true } => new("NoBall0", "NoBall_New", .5f),
        { IsWide: true } => Lasting(ball.IsBoundary ? "Wide&Four" : "WideBall"),
        { IsBoundary: true, IsExtra: true } => new("Byes&Four", "ByesFour_New", 1.85f),
        { IsBoundary: true } => Lasting(ball.IsSix ? "Six" : "Four"),
        { Bouncers: > 0 } => Lasting(ball.Bouncers == 1 ? "Bouncer2_New" : "Bouncer3_New"),
        { IsExtra: true, Runs: > 0 } => new("Bye's", "Bye's_New"),
        _ => null,
    };

    private static UmpireSignal BoundaryOffNoBall(bool isSix, bool freeHit) => (isSix, freeHit) switch
    {
        (true, true) => new("SixNoBallFreeHit", "SixNoBallFreeHit_New", 2.25f),
        (true, false) => new("SixNoBall", "SixNoBall_New", 2),
        (false, true) => new("FourNoBallFreeHit", "FourNoBallFreeHit_New", 1.85f),
        (false, false) => new("FourNoBall", "FourNoBall_New", 1.65f),
    };

    private static UmpireSignal Lasting(string state) => new(state, state);
}
