namespace Game;

/// <summary>Chooses the opponent of a single match, or for gold another club to play it with.</summary>
public sealed class QPTeamSelectionPanel(QuickPlayManager quickPlayManager) : ClubChooser
{
    protected override int Price => IsForOpponent ? 0 : CONTROLLER.tryAnotherClubCost;

    public override void OnTeamSelected(int teamIndex)
    {
        if (IsForOpponent)
        {
            quickPlayManager.SetOpponentTeam(teamIndex);
        }
        else
        {
            quickPlayManager.SetTeamIndexes(teamIndex, CONTROLLER.opponentTeamIndex);
            PHPManager.Instance.Revise_Gold(1, Price);
        }
        Disable();
    }
}
