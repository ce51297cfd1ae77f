namespace Game;

/// <summary>The player's side chooses who bats next.</summary>
public sealed class BatsmanSelection : MatchPage
{
    /// <summary>Takes the order of the side as it is.</summary>
    public override void ShowMe()
    {
        AutoSave.SaveOnce();
        After(0, NavigateToNextPage);
    }

    public void resetPanel()
    {
    }

    private void NavigateToNextPage()
    {
        if (Sides.BattingClub.currentMatchWickets > 0)
        {
            GameModelScript.InitBatsmanRecord();
        }
        else
        {
            GameModelScript.setBatsmanIntro();
        }
    }
}
