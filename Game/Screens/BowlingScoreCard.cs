namespace Game;

/// <summary>The bowling card between overs.</summary>
public sealed class BowlingScoreCard : MatchPage
{
    public override void ShowMe()
    {
        AutoSave.SaveOnce();
        After(0, NavigateToNextPage);
    }

    public void NavigateToNextPage()
    {
        CONTROLLER.CurrentBowlerIndex = Sides.NextBowler();
        GameModelScript.ShowScoreCard();
    }

    public void RestartGame()
    {
    }

    public void ResetBowlingCard()
    {
    }

    public void setBowlerAction() => RunUps.Give(CONTROLLER.PlayingTeamList[1]);

    public void SetBowlerIndex()
    {
    }

    public void OverCompleted()
    {
    }

    public void InningsCompleted()
    {
    }

    public void UpdateScoreCard()
    {
    }
}
