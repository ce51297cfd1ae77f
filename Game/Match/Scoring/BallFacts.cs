namespace Game;

/// <summary>What the ground knows of a ball beyond its runs.</summary>
public readonly record struct BallFacts
{
    public bool IsMissedByKeeper { get; init; }

    /// <summary>A legal ball that brought byes.</summary>
    public bool HasByes { get; init; }

    public bool IsBeaten { get; init; }

    public bool WentToSlips { get; init; }

    /// <summary>A fielder threw at the stumps.</summary>
    public bool HasDirectHit { get; init; }

    /// <summary>The throw broke the wicket and ran a batsman out.</summary>
    public bool DirectHitRanOut { get; init; }

    /// <summary>The name on the shirt of the fielder who caught or threw the ball, also of the bowler; empty where the keeper did all alone.</summary>
    public string Fielder { get; init; }

    public bool IsThrownToKeeper { get; init; }

    public bool IsRightHanded { get; init; }

    /// <summary>What the timing meter says, such as "EARLY".</summary>
    public string Timing { get; init; }
}
