namespace Game;

/// <summary>The last page before a match: who plays, and who keeps wicket.</summary>
public sealed partial class SquadManager : Panel
{
    /// <summary>What the match costs; whoever opens this page sets it.</summary>
    public int entryFee;

    private readonly KeeperSelectionPanel keeperSelectionPanel;

    /// <summary>The page from which the match is started; a contest in a room has none.</summary>
    private IMatchSetUp? setUp;
    private Action? backInSetUp;

    public SquadDraft Draft { get; private set; } = null!;

    /// <summary>The match is paid for from here.</summary>
    public bool HasFee => setUp is not null && entryFee > 0;

    protected override Action? Back => GoBack;

    public override void Initialise() => keeperSelectionPanel.AssignGameController(gameController);

    public override void Show()
    {
        (setUp, backInSetUp) = (gameController.currentPanel as IMatchSetUp, OLNavigationCn.GetCurrentBackAction());
        Draft = new SquadDraft(CONTROLLER.TotalSquadList[0]);
        base.Show();
        (filters.Chosen, scrollRect.Part) = (0, 0);
        Refresh();
    }

    /// <summary>Takes a player in or out.</summary>
    public void PllClick(int place)
    {
        if (Draft.Turn(place) is { } problem)
        {
            PopupHandler.instance!.singleActionPopup.Show(problem, "OK", null);
        }
        Refresh();
    }

    public void ProfileClick(int place)
    {
        var card = gameController.playerCard;
        (card.mid, card.tid, card.genderState) = (Draft.Players[place].BatsmanList.mid, CONTROLLER.myTeamIndex, CONTROLLER.genderState);
        card.Show();
    }

    public void StartMatch()
    {
        if (Draft.Problem is { } problem)
        {
            PopupHandler.instance!.singleActionPopup.Show(problem, "OK", null);
        }
        else if (Draft.Keepers is [var only])
        {
            NextFromCaptainSelection(only);
        }
        else
        {
            keeperSelectionPanel.Show();
        }
    }

    public void GoBack()
    {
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

    /// <summary>Enters the match. Who cannot pay keeps his squad as it was; the set-up tells him.</summary>
    /// <param name="keeper">His place in the squad.</param>
    public void NextFromCaptainSelection(int keeper)
    {
        if (CONTROLLER.isLoadingpage)
        {
            return;
        }
        if (setUp is null || CONTROLLER.Coins >= entryFee)
        {
            Draft.Keep(keeper, CONTROLLER.PlayingTeamList[0]);
            Draft = new SquadDraft(CONTROLLER.TotalSquadList[0]);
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
