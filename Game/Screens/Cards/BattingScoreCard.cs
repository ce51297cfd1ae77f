namespace Game;

/// <summary>The batting card between overs.</summary>
public sealed class BattingScoreCard : MatchPage
{
    public override void ShowMe()
    {
        AutoSave.SaveOnce();
        After(0, GameModelScript.ShowBowlingScoreCard);
    }

    public void NavigateToNextPage()
    {
    }

    public void RestartGame()
    {
    }

    public void ResetBattingCard()
    {
    }

    public void UpdateScoreCard()
    {
    }

    public void UpdateWicket(int player)
    {
    }
}
