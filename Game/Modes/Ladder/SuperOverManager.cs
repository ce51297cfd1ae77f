namespace Game;

/// <summary>The way from the menu to the ladder: into the level that was left, or to the levels themselves on the ground.</summary>
public sealed class SuperOverManager : Panel
{
    protected override Action? Back => ShowMenu;

    /// <summary>Straight on with the level that was left.</summary>
    public void GoOn()
    {
        Open();
        ContinueGame();
    }

    public override void Show()
    {
        Open();
        if (AutoSave.HasMatch)
        {
            PopupHandler.instance!.threeActionPopup.Show(
                "You're in the middle of a game?", "CONTINUE", "NEW GAME", "CANCEL", ContinueGame, DropGame, ShowMenu);
        }
        else
        {
            StartGame();
        }
    }

    public void StartGame()
    {
        Prepare();
        LoadGameData.LoadGroundScene();
    }

    /// <summary>Settles a match of one over on the first ground, in which the player bats against another club.</summary>
    public static void Prepare()
    {
        CONTROLLER.opponentTeamIndex = Ladder.DrawOpponent();
        (CONTROLLER.PlayModeSelected, CONTROLLER.tournamentType, CONTROLLER.cameraType) = (0, "", 1);
        (CONTROLLER.oversSelectedIndex, CONTROLLER.Overs[0], CONTROLLER.totalWickets) = (0, 1, 2);
        (CONTROLLER.difficultyMode, CONTROLLER.selectedGround) = ("easy", "32");
        (CONTROLLER.BatTeamIndex, CONTROLLER.BowlTeamIndex, CONTROLLER.meFirstBatting) = (0, 1, 1);
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BowlingTeamIndex) = (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex);
        (CONTROLLER.pitchType, CONTROLLER.weatherCondition, CONTROLLER.skipToss) = ("dead", "sunny", true);
        ReadSides();
        CONTROLLER.GameStartsFromSave = CONTROLLER.canAutoSave = false;
    }

    /// <summary>A level that cannot be read any more gives way to a new one.</summary>
    public void ContinueGame()
    {
        AutoSave.GetPlayingTeamIndexes();
        ReadSides();
        CONTROLLER.GameStartsFromSave = AutoSave.LoadGame();
        if (CONTROLLER.GameStartsFromSave)
        {
            CONTROLLER.cameraType = 1;
            LoadGameData.LoadGroundScene();
        }
        else
        {
            StartGame();
        }
    }

    protected override Widget Layout() => PageBackdrop.Dim();

    private void Open()
    {
        base.Show();
        CONTROLLER.isSuperOver = CONTROLLER.isSuperOverStarted = false;
        Ladder.checkPrevForceQuit();
    }

    private void DropGame()
    {
        AutoSave.DeleteFile();
        StartGame();
    }

    private void ShowMenu()
    {
        gameController.mainMenuManager.Show();
        Disable();
    }

    private static void ReadSides()
    {
        JSONReader.GetMyTeamList();
        JSONReader.GetOppTeamList();
    }
}
