namespace Game;

/// <summary>The match stands still and goes on: for a player who asks for it, who is away, or who looks at a page over play.</summary>
public sealed class Pause(MatchDay match)
{
    /// <summary>Real seconds, for a hint may hold game time.</summary>
    private const float SecondsToStop = .5f;
    private float secondsAway;

    private bool hadFocus = true;

    /// <summary>The batting controls were there when they had to go; with them comes the call for a run.</summary>
    private bool showsBatting;

    /// <summary>Nobody plays: the window is minimised, or another one has the focus.</summary>
    private bool IsAway { get; set; }

    public bool isGamePaused { get; private set; }

    /// <summary>The pause button is allowed: the strip is there, and no ball is on its way.</summary>
    public bool CanPauseGame => match.Rules.MayPause && !match.inningsCompleted && match.ScoreBoardScript.isPauseBtnActive();

    /// <summary>The player asked for the pause, or the window was minimised.</summary>
    public bool PauseButtonPressed { get; private set; }

    /// <summary>The ball has been let go, and no hint holds it for its stroke.</summary>
    private bool IsBallOnItsWay => match.Ground.ballReleased && !match.classicControllerTutorialScript.IsBallHeld;

    /// <summary>The page from which play is resumed may be left.</summary>
    public bool CanResumeGame { get; private set; }

    public void OnAway(bool isAway) => IsAway = isAway;

    /// <summary>Stops the match, or counts it down to play.</summary>
    public void GamePaused(bool pause)
    {
        if (!match.Rules.MayPause || match.gameQuit)
        {
            return;
        }
        if (!pause)
        {
            match.PausePage.HideMe();
            match.ResumeGameScript.ShowMe();
            return;
        }
        CanResumeGame = PauseButtonPressed = true;
        StandStill();
        match.PausePage.ShowMe();
    }

    /// <summary>A match that is gone on with is counted down to play as after a pause, once it can be seen.</summary>
    public void CountIn()
    {
        if (CanPauseGame)
        {
            StandStill();
            match.Run(CountOnceSeen);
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
        showsBatting |= match.BattingControlsScript.Owner.On;
        match.HideAll();
    }

    private void StandStill()
    {
        isGamePaused = true;
        HideForPage();
        match.ScoreBoardScript.HidePause(true);
        match.Ground.GameIsPaused(true);
    }

    /// <summary>The countdown to play is over.</summary>
    public void HideResumeGamePopup(bool pause)
    {
        isGamePaused = PauseButtonPressed = pause;
        match.Ground.GameIsPaused(pause);
        if (!pause && !match.gameQuit)
        {
            resumeGame();
        }
    }

    /// <summary>Brings back the controls of the step in which the match was stopped.</summary>
    public void resumeGame()
    {
        if (!match.Ground.isUmpireInAction)
        {
            match.ScoreBoardScript.ShowMe();
            match.ScoreBoardScript.HidePause(IsBallOnItsWay);
            match.PreviewScreenScript.ShowMe();
        }
        if (match.action == MatchAction.Bowling && Sides.UserBowls)
        {
            match.BowlingControlsScript.ShowMe();
        }
        if (showsBatting)
        {
            showsBatting = false;
            match.BattingControlsScript.ShowMe(false, true);
        }
    }

    /// <summary>Whatever was halted goes on, and no controls come back.</summary>
    public void End()
    {
        isGamePaused = PauseButtonPressed = false;
        match.Ground.GameIsPaused(false);
    }

    public void GamePauseMenuSelected() => CanResumeGame = false;

    public void AgainToGamePauseScreen() => CanResumeGame = true;

    public void PauseAfterDelay()
    {
        match.ResumeGameScript.StopCoroutineNow();
        GamePaused(true);
    }

    /// <summary>Stops the match for a player who is away, as soon as he could do so himself, or while it is counted down to play.</summary>
    public void StopWhileAway()
    {
        if (App.HasFocus != hadFocus)
        {
            hadFocus = App.HasFocus;
            IsAway = !hadFocus;
        }
        var mayStop = (CanPauseGame || match.IsCountedDown) && !IsBallOnItsWay && !CONTROLLER.isLoadingpage && !match.FreeHitValidationScript.Owner.Visible;
        if (!IsAway || !mayStop)
        {
            secondsAway = 0;
            return;
        }
        secondsAway += Clock.Step;
        if (secondsAway >= SecondsToStop)
        {
            IsAway = false;
            PauseAfterDelay();
        }
    }
}
