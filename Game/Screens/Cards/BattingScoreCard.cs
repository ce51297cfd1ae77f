namespace Game;

/// <summary>The batting card between overs.</summary>
public abstract class BattingScoreCardBase : MatchPage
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

/// <summary>In a match against the computer.</summary>
public sealed class BattingScoreCard : BattingScoreCardBase;
