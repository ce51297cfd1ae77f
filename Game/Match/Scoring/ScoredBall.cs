namespace Game;

/// <summary>What came of one ball. Players are told by their places in their sides.</summary>
/// <param name="IsLegal">False for a wide and a no-ball, which are bowled again.</param>
/// <param name="IsFaced">False for a wide only.</param>
/// <param name="Runs">Off the bat.</param>
/// <param name="WicketType">See <see cref="Game.WicketType"/>.</param>
/// <param name="Catcher">The catcher's slot in the field; after a run-out <see cref="NewcomersEnd"/>.</param>
public sealed record ScoredBall(
    bool IsLegal, bool IsFaced, int Runs, int Extras, int Batsman, bool IsWicket, int WicketType, int Bowler, int Catcher, int Out, bool IsBoundary)
{
    /// <summary>The bowler's front foot was over the line.</summary>
    public bool IsOverStepped { get; init; }

    /// <summary>Where the striker stood along the pitch when he was caught: at 0 or below the batsmen had crossed.</summary>
    public float StrikerWhenCaught { get; init; }

    /// <summary>What the ground has seen of it.</summary>
    public BallFacts Facts { get; init; }

    /// <summary>The keeper let the ball through and the batsmen ran.</summary>
    public bool IsMissedByKeeper => Facts.IsMissedByKeeper;

    /// <summary>A fielder threw at the stumps.</summary>
    public bool HasDirectHit => Facts.HasDirectHit;

    /// <summary>The ball was hit over the rope. Six runs alone are no six: some may have been run, or given away.</summary>
    public bool IsSix => IsBoundary && Runs == 6 && !HasDirectHit;

    /// <summary>The ball came to the rope otherwise: also by a throw at the stumps, whatever was run before.</summary>
    public bool IsFour => IsBoundary && !IsSix;

    public int Total => Runs + Extras;

    public bool IsDot => Total == 0;
}
