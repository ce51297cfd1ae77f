namespace Game;

/// <summary>What a kind of match leaves out, or takes its time for. A new kind begins with what sets it apart from a plain match.</summary>
public sealed record MatchRules
{
    public static MatchRules Plain { get; } = new();

    /// <summary>The captains toss, the fielders walk out and the batsmen walk in; otherwise everybody is in his place already.</summary>
    public bool HasOpening { get; init; } = true;

    /// <summary>From the last word of the toss until the fielders walk out.</summary>
    public float SecondsToWalkOut { get; init; } = 1.5f;

    /// <summary>For which each opener is seen making ready, above his card.</summary>
    public float SecondsOfAnOpener { get; init; } = 5.5f;

    /// <summary>In long matches only two men may stand in the deep at first.</summary>
    public bool HasPowerPlay { get; init; } = true;

    /// <summary>The computer's bowlers may overstep.</summary>
    public bool MayOverstep { get; init; } = true;

    public bool MayPause { get; init; } = true;

    /// <summary>Something may pass the time before a new over, and both sides take leave of each other after the last ball.</summary>
    public bool HasInterludes { get; init; } = true;

    /// <summary>Fifties, hundreds and hat-tricks are celebrated.</summary>
    public bool HasMilestones { get; init; } = true;

    /// <summary>Boundaries and wickets are looked at for a while before play goes on.</summary>
    public bool HasMoments { get; init; } = true;

    /// <summary>Balls are shown again, if the player wants to see them.</summary>
    public bool HasReplays { get; init; } = true;

    /// <summary>Boundaries, wickets and run-outs are among them.</summary>
    public bool HasReplaysOfMoments { get; init; } = true;

    /// <summary>Decisions may be looked at again, and close run-outs are.</summary>
    public bool HasReviews { get; init; } = true;

    /// <summary>Stumpings may be looked at again, too; otherwise the umpire at square leg gives them at once.</summary>
    public bool HasReviewsOfStumpings { get; init; } = true;

    public bool HasWides { get; init; } = true;

    /// <summary>The player may call for runs.</summary>
    public bool HasRunning { get; init; } = true;

    public bool HasHints { get; init; } = true;

    public bool HasBoosters { get; init; } = true;
}
