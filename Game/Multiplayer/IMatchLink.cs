namespace Game;

/// <summary>How two machines that play one match hear of each other's decisions.</summary>
public interface IMatchLink
{
    /// <summary>The side on which the coin falls; both know it before the toss.</summary>
    string Coin { get; }

    /// <summary>This machine's player calls the toss.</summary>
    bool Calls { get; }

    void Tell<T>(MatchTopic topic, T decided);

    /// <summary>Hands over the other player's decision between two steps, as soon as it is there.</summary>
    void Await<T>(MatchTopic topic, Action<T> take);

    void Close();
}

/// <summary>What one player decides and the other one hears of.</summary>
public enum MatchTopic
{
    Call,
    FirstInnings,
    Openers,
    Batsman,
    Bowler,
    Delivery,
    Result,
    End,
}
