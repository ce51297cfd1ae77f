namespace Game;

/// <summary>The contest of two players in an online room, as the match reports to it.</summary>
public interface IRoomContest
{
    void Hide(bool hide);

    /// <summary>Shows the new score and sends it to the other player.</summary>
    void Report(ScoredBall ball);
}
