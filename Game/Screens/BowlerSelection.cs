namespace Game;

/// <summary>The player's side chooses who bowls next.</summary>
public sealed class BowlerSelection : MatchPage
{
    public int prevOverWickets;

    /// <summary>Anybody bowls but the last bowler.</summary>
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

    public void resetPanel()
    {
    }

    public void RestartGame()
    {
    }

    public void setBowlerAction() => RunUps.Give(CONTROLLER.PlayingTeamList[0]);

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
