namespace Game;

/// <summary>The player forms an eleven of all clubs here, puts it into its batting order and leads it into its own league.</summary>
public sealed partial class UltimateTeamManeger : Panel
{
    private UltimateSquadManeger squad = new(new OwnEleven(isMen: true), Tell);
    private U11TutCn tutCn = null!;

    /// <summary>Whom he owned when the lists were filled: the store and the service may add somebody at any time.</summary>
    private (List<int>, int) shownOwned;

    protected override Action? Back => GoBack;

    public override void Initialise()
    {
        tutCn = new SceneObject("U11Tutorial", Scene.Current.Root).Add(new U11TutCn());
        tutCn.AssignGameController(gameController);
    }

    public override void Show()
    {
        CONTROLLER.gameMode = CONTROLLER.GameMode.Zezodadu11;
        squad = new UltimateSquadManeger(new OwnEleven(GenderSelectionPanel.GetPreviousGenderState()), Tell);
        squad.Eleven.Mend();
        JSONReader.GetTarvoTeams();
        base.Show();
        Refresh();
        if (CONTROLLER.ud_uID.Length > 0)
        {
            ProgressSync.Sync_U11_DataFromServer();
        }
        if (!U11TutCn.IsSeen)
        {
            tutCn.ShowTutorial();
        }
    }

    /// <summary>Leads a whole eleven to its league, or tells what it lacks.</summary>
    public void Next()
    {
        if (squad.Eleven.Problem is { } problem)
        {
            Tell(problem);
            return;
        }
        ProgressSync.TellNewElevens();
        Disable();
        gameController.tournamentManager.Show();
    }

    public void BackToGenderSelection()
    {
        ProgressSync.TellNewElevens();
        gameController.genderSelectionPanel.Show();
        Disable();
    }

    public void OpenStore(int tab) => gameController.storeTarvo.InstantStore(tab);

    protected override void Step()
    {
        if (panel.On && shownOwned != squad.Eleven.Owned)
        {
            Refresh();
        }
    }

    private static void Tell(string problem) => PopupHandler.instance!.singleActionPopup.Show(problem, "OK");

    private void GoBack()
    {
        if (squad.GoBack())
        {
            Refresh();
        }
        else
        {
            BackToGenderSelection();
        }
    }

    private void ShowInfo(BioData player) =>
        gameController.playerCard.ShowForU11(player.Mid, player.Tid, Sides.AreMen ? CONTROLLER.GenderState.Men : CONTROLLER.GenderState.Women);
}
