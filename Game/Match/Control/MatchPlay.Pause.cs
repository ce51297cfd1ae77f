namespace Game;

/// <summary>The match stands still, goes on, or is left.</summary>
public abstract partial class MatchPlay
{
    protected const string ToMenu = "Returning to Main-menu... Please wait...";

    /// <summary>Nobody plays: the window is minimised, or another one has the focus.</summary>
    private bool isAway;
    private bool hadFocus = true;

    /// <summary>Real seconds, for a hint may hold game time.</summary>
    private const float SecondsToStop = .5f;
    private float secondsAway;

    /// <summary>The batting controls were there when they had to go; with them comes the call for a run.</summary>
    private bool showsBatting;

    /// <summary>What shows while the match stands still.</summary>
    public virtual MatchPage PausePage => PauseGameScreenScript;

    /// <summary>What is told on the way out.</summary>
    protected virtual string WayOut => CONTROLLER.CurrentPage is "mainmenu" or "settingspage" ? ToMenu : "Loading... Please wait...";

    /// <summary>It does not wait for its stroke either.</summary>
    private bool IsBallOnItsWay => Ground.ballReleased && !classicControllerTutorialScript.IsBallHeld;

    /// <summary>The page from which play is resumed may be left.</summary>
    public bool CanResumeGame { get; private set; }

    /// <summary>Stops the match, or counts it down to play.</summary>
    public void GamePaused(bool pause)
    {
        if (!Rules.MayPause || gameQuit)
        {
            return;
        }
        CanPauseGame = !pause;
        if (!pause)
        {
            PausePage.HideMe();
            ResumeGameScript.ShowMe();
            return;
        }
        CanResumeGame = true;
        StandStill();
        PausePage.ShowMe();
    }

    /// <summary>A match that is gone on with is counted down to play as after a pause, once it can be seen.</summary>
    protected virtual void CountIn()
    {
        if (Rules.MayPause && CanPauseGame)
        {
            CanPauseGame = false;
            StandStill();
            Run(CountOnceSeen);
        }
    }

    private IEnumerator<Wait> CountOnceSeen()
    {
        yield return new Wait(Until: () => !CONTROLLER.isLoadingpage);
        GamePaused(false);
    }

    /// <summary>A page lies over play for a while. With <see cref="resumeGame"/> all is back.</summary>
    public void HideForPage()
    {
        showsBatting |= BattingControlsScript.Owner.On;
        HideAll();
    }

    private void StandStill()
    {
        isGamePaused = true;
        HideForPage();
        ScoreBoardScript.HidePause(true);
        Ground.GameIsPaused(true);
    }

    /// <summary>The countdown to play is over.</summary>
    public void HideResumeGamePopup(bool pause)
    {
        isGamePaused = PauseButtonPressed = pause;
        Ground.GameIsPaused(pause);
        if (!pause && !gameQuit)
        {
            resumeGame();
        }
    }

    /// <summary>Brings back the controls of the step in which the match was stopped.</summary>
    public void resumeGame()
    {
        if (!Ground.isUmpireInAction)
        {
            CanPauseGame = true;
            ScoreBoardScript.ShowMe();
            ScoreBoardScript.HidePause(IsBallOnItsWay);
            PreviewScreenScript.ShowMe();
        }
        if (action == MatchAction.Bowling && Sides.UserBowls)
        {
            BowlingControlsScript.ShowMe();
        }
        if (showsBatting)
        {
            showsBatting = false;
            BattingControlsScript.ShowMe(false, true);
        }
    }

    public void GamePauseMenuSelected() => CanResumeGame = false;

    public void AgainToGamePauseScreen() => CanResumeGame = true;

    public void PauseAfterDelay()
    {
        ResumeGameScript.StopCoroutineNow();
        GamePaused(true);
        PauseButtonPressed = true;
    }

    /// <summary>Asked before the match is left, with what becomes of it.</summary>
    public static string QuitQuestion => "Are you sure you want to quit the match?"
        + (CONTROLLER.gameCompleted ? " It is over, and nothing is lost." : AutoSave.HasMatch ? " It is saved, and you can resume it later." : "");

    /// <summary>Leaves the match for the menu; it can be gone on with later.</summary>
    public void GameQuitted()
    {
        CONTROLLER.TriggerSaveAchievementAction();
        AutoSave.SaveOnce();
        Ground.DestroyStadium();
        CONTROLLER.sndController?.DestroyCommentaryAB();
        gameQuit = CONTROLLER.isQuit = true;
        Ground.fieldRestriction = true;
        CONTROLLER.SixDistance = CONTROLLER.TargetToChase = 0;
        CONTROLLER.fielderChangeIndex = CONTROLLER.computerFielderChangeIndex = 1;
        SetFieldForMinimalOvers();
        CONTROLLER.skipToss = false;
        OnQuit();
        LoadingScreen.ShowSceneLoading("General", WayOut, "MainMenu");
    }

    /// <summary>The match is left, for whatever reason.</summary>
    protected virtual void OnQuit()
    {
    }

    public void HideUIMenu(bool hide) => GameUIGO.On = !hide;

    public void cutScenePreview() => PreviewScreenScript.HideMe();

    public void UpdateAction(int pageID) => action = pageID;

    protected override void AppPaused(bool paused)
    {
        isAway = paused;
        StopWhileAway();
    }

    /// <summary>Stops the match for a player who is away, as soon as no ball is on its way and no scene runs.</summary>
    private void StopWhileAway()
    {
        if (App.HasFocus != hadFocus)
        {
            hadFocus = App.HasFocus;
            isAway = !hadFocus;
        }
        var mayStop = CanPauseGame && !inningsCompleted && !CONTROLLER.isLoadingpage && !CONTROLLER.SceneIsLoading && !CONTROLLER.ReplayShowing
            && !IsBallOnItsWay && !FreeHitValidationScript.Owner.Visible && Rules.MayPause;
        if (!isAway || !mayStop)
        {
            secondsAway = 0;
            return;
        }
        secondsAway += Clock.Step;
        if (secondsAway >= SecondsToStop)
        {
            isAway = false;
            PauseAfterDelay();
        }
    }
}
