namespace Game;

/// <summary>The clubs at the start of a match, and the target between the innings.</summary>
public sealed class MatchRecord : MatchPage
{
    public void showTargetScreen()
    {
        AutoSave.SaveOnce();
        CONTROLLER.TargetToChase = Sides.BattingClub.currentMatchScores + 1;
        After(0, onContinue);
    }

    public void onContinue()
    {
        CONTROLLER.currentInnings = 1;
        GameModelScript.ResetVariables();
    }
}
