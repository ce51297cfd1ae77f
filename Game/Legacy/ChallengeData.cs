namespace Game;

/// <summary>A match to which a friend challenged the player.</summary>
public sealed record ChallengeData
{
    public string MatchID { get; init; } = "";

    /// <summary>"lost", "won" or "tie" once it is over.</summary>
    public string Result { get; init; } = "";
    public int ChallengeType { get; init; }
    public int ChallengeOvers { get; init; }
    public string ChallengerName { get; init; } = "";
    public string ChallengerUserID { get; init; } = "";
    public float ChallengeDate { get; init; }
    public int ChallengerScore { get; init; }
    public int ChallengeDifficulty { get; init; }
    public int WagerValue { get; init; }
    public int ChallengeStatus { get; init; }
    public int turn { get; init; }
    public string challengerCountry { get; init; } = "";
    public int IAPWagerValue { get; init; }

    /// <summary>As it came, with its quotes.</summary>
    public string matchStatus { get; init; } = "";
    public string highlightsMatchId { get; init; } = "";
}
