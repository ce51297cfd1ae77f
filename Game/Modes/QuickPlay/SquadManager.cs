namespace Game;

/// <summary>The last page before a match: who plays, and who keeps wicket.</summary>
public sealed partial class SquadManager : Panel
{
    /// <summary>What the match costs; whoever opens this page sets it.</summary>
    public int entryFee;

    private SquadDraft draft = null!;

    /// <summary>The page from which the match is started; a contest in a room has none.</summary>
    private IMatchSetUp? setUp;
    private Action? backInSetUp;

    protected override Action? Back => GoBack;

    public override void Show()
    {
        (setUp, backInSetUp) = (gameController.currentPanel as IMatchSetUp, OLNavigationCn.GetCurrentBackAction());
        draft = new SquadDraft(CONTROLLER.TotalSquadList[0]);
        base.Show();
        keeperSelectionPanel.On = false;
        filters.Chosen = 0;
        Refresh();
    }

    /// <summary>Takes a player in or out.</summary>
    public void PllClick(int place)
    {
        if (draft.Turn(place) is { } problem)
        {
            PopupHandler.instance!.singleActionPopup.Show(problem, "OK", null);
        }
        Refresh();
    }

    public void ProfileClick(int place)
    {
        var card = gameController.playerCard;
        (card.mid, card.tid, card.genderState) = (draft.Players[place].BatsmanList.mid, CONTROLLER.myTeamIndex, CONTROLLER.genderState);
        card.Show();
    }

    public void StartMatch()
    {
        if (draft.Problem is { } problem)
        {
            PopupHandler.instance!.singleActionPopup.Show(problem, "OK", null);
        }
        else if (draft.Keepers is [var only])
        {
            Start(only);
        }
        else
        {
            EnableKeeperSelection();
        }
    }

    public void NextFromCaptainSelection() => Start(choosenKeeperIndex);

    public void GoBack()
    {
        if (keeperSelectionPanel.On)
        {
            keeperSelectionPanel.On = false;
            return;
        }
        if (setUp is Panel page)
        {
            page.ShowAgain();
            OLNavigationCn.AddBackCallBack(backInSetUp!);
        }
        else
        {
            gameController.mainMenuManager.Show();
        }
        Disable();
    }

    /// <summary>Who cannot pay keeps his squad as it was; the set-up tells him.</summary>
    private void Start(int keeper)
    {
        if (CONTROLLER.isLoadingpage)
        {
            return;
        }
        if (setUp is null || CONTROLLER.Coins >= entryFee)
        {
            draft.Keep(keeper, CONTROLLER.PlayingTeamList[0]);
            draft = new SquadDraft(CONTROLLER.TotalSquadList[0]);
        }
        if (setUp is not null)
        {
            setUp.StartGame();
        }
        else
        {
            gameController.multiplayerController.Show();
            Disable();
        }
    }
}
