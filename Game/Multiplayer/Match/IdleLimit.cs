namespace Game;

/// <summary>The balls that the game bowled for a player whose time was over. With one more than two he has lost; before that he is warned.</summary>
public sealed class IdleLimit
{
    /// <summary>How he bowls in time.</summary>
    public const string Advice = "S or a click sets the speed, another one swing or spin";

    private const int Most = 2;
    private const float SecondsToRead = 6;

    private int count;
    private float addedAt = float.NegativeInfinity;

    public bool IsBroken => count > Most;

    /// <summary>What he is told in the last seconds of his time; empty while he can afford to let it pass.</summary>
    public string Warning => count < Most ? "" : "Bowl now, or you lose the match";

    /// <summary>What he reads when his bowler has set off without him.</summary>
    public string Notice => Clock.Real > addedAt + SecondsToRead ? "" : "Your time was up: the game bowled for you";

    public void Add()
    {
        addedAt = Clock.Real;
        count++;
    }
}
