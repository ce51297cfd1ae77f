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
    public static void Prepare() => Settle(Ladder.DrawOpponent());

    /// <summary>A level that cannot be read any more gives way to a new one.</summary>
    public void ContinueGame()
    {
        AutoSave.GetPlayingTeamIndexes();
        Settle(CONTROLLER.opponentTeamIndex);
        CONTROLLER.GameStartsFromSave = AutoSave.LoadGame();
        if (CONTROLLER.GameStartsFromSave)
        {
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

    private static void Settle(int opponent)
    {
        new NewMatch
        {
            Own = CONTROLLER.myTeamIndex,
            Opponent = opponent,
            Overs = 1,
            Wickets = 2,
            Difficulty = "easy",
            Ground = "32",
            Weather = "sunny",
            HasToss = false,
            Camera = 1,
            Controls = null,
        }.Settle();
        JSONReader.GetMyTeamList();
        JSONReader.GetOppTeamList();
    }
}
