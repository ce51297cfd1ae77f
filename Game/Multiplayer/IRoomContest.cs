namespace Game;

/// <summary>The contest of two players in an online room, as the match reports to it.</summary>
public interface IRoomContest
{
    void Hide(bool hide);

    void UpdateScoreCard();

    /// <summary>Tells the other player how the side stands, and the runs of its last ball.</summary>
    void SendMatchScore(int score, int wickets, int runs);
}
