namespace Game;

/// <summary>A ball is shown again, or referred to the third umpire, and play finds its way back.</summary>
public abstract partial class MatchPlay
{
    private const string ThirdUmpire = "3rd Umpire Replay";

    /// <summary>Seconds before a replay can be skipped: a tap right at its start was meant for what came before.</summary>
    private const float LeastOfAReplay = .5f;

    private float replayBegan;

    /// <summary>The match itself asked for the step that is ending; only then does it go on from there.</summary>
    private bool ReplayCompletedCalledFromMe;

    /// <summary>A boundary or wicket has had its moment.</summary>
    public void AnimationCompleted()
    {
        ReplayCompletedCalledFromMe = true;
        if (!Rules.HasReplaysOfMoments)
        {
            ReplayIsNotShown();
            return;
        }
        var scenes = CutScenesScript;
        if (HasReplays && !scenes.askedForReview)
        {
            callForReplay();
        }
        else if (!HasReplays && scenes.drsAppealBy == "battingTeam")
        {
            callForReplay();
            scenes.drsAppealTeam = scenes.drsAppealBy = "";
        }
        else
        {
            ReplayIsNotShown();
        }
    }

    public void callForReplay()
    {
        GameIsOnReplay();
        Ground.ShowReplay();
    }

    public void GameIsOnReplay()
    {
        action = MatchAction.Replay;
        ShowOnlyReplay("ACTION REPLAY", SkipStatus.Replay);
    }

    /// <summary>Takes the way of a replay that is skipped at once.</summary>
    public void ReplayIsNotShown()
    {
        skipStatus = SkipStatus.Replay;
        CutScenesScript.askedForReview = false;
        CONTROLLER.ReplayShowing = true;
        SkipReplay();
        BattingControlsScript.HideMe();
    }

    /// <summary>Ends whatever is to be skipped.</summary>
    public void SkipReplay()
    {
        var skipped = skipStatus;
        Skip(skipped);
        if (skipped != SkipStatus.RunOutReplay && CONTROLLER.ActionReplayToggle == 1 && CutScenesScript.noReviewSkip != -1)
        {
            CONTROLLER.sndController?.SkipCommentary();
        }
    }

    /// <param name="status">See <see cref="SkipStatus"/>.</param>
    protected virtual void Skip(string status)
    {
        switch (status)
        {
            case SkipStatus.Replay when !CutScenesScript.askedForReview: Ground.SkipReplay(); break;
            case SkipStatus.StumpingReplay: Ground.SkipStumpingReplay(); break;
            case SkipStatus.RunOutReplay: Ground.SkipThirdUmpireRunoutReplay(); break;
        }
    }

    public void setReplayCompletedVariable() => ReplayCompletedCalledFromMe = true;

    /// <summary>The ground has taken the replay off the screen.</summary>
    public void ReplayCompleted()
    {
        if (!CONTROLLER.ReplayShowing)
        {
            return;
        }
        CONTROLLER.ReplayShowing = false;
        ClearSkip();
        if (Ground.transitionStart && !Ground.stopTransition)
        {
            ScoreBoardScript.HideMe();
            PreviewScreenScript.HideMe();
            Next(proceedToNextScreen, Ground.transitionTime);
        }
        else
        {
            // Strip and map come back with the next ball.
            proceedToNextScreen();
        }
    }

    public void proceedToNextScreen()
    {
        Ground.resetReplayValues();
        var isOurs = ReplayCompletedCalledFromMe;
        ReplayCompletedCalledFromMe = false;
        GoOnAfterReplay(isOurs);
    }

    /// <param name="isOurs">The match itself asked for the replay that has ended.</param>
    protected virtual void GoOnAfterReplay(bool isOurs)
    {
        if (IsWicketBall)
        {
            InitBatsmanInfo();
        }
        else if (isOurs)
        {
            Next(CheckForOverComplete);
        }
    }

    /// <summary>Where replays are switched off, the third umpire's board comes at once.</summary>
    public void GameIsOnStumpingReplay()
    {
        CanPauseGame = false;
        if (!HasReplays)
        {
            return;
        }
        ScoreBoardScript.HideMe();
        PreviewScreenScript.HideMe();
        Caption.Show(ThirdUmpire);
        (skipStatus, replayBegan) = (SkipStatus.StumpingReplay, Clock.Real);
    }

    public void GameIsOnThirdUmpireRunoutReplay()
    {
        CanPauseGame = false;
        if (HasReplays)
        {
            ShowOnlyReplay(ThirdUmpire, SkipStatus.RunOutReplay);
        }
    }

    /// <summary>The third umpire's board takes over the screen.</summary>
    public void GameIsNotOnStumpingReplay()
    {
        ClearSkip();
        HideAll();
        PauseGameScreenScript.HideMe();
    }

    public void drsReplayCompleted()
    {
        action = MatchAction.ReviewOver;
        CONTROLLER.ReplayShowing = false;
        ClearSkip();
    }

    private void ShowOnlyReplay(string caption, string skip)
    {
        CONTROLLER.ReplayShowing = true;
        HideAll();
        PauseGameScreenScript.HideMe();
        Caption.Show(caption);
        (skipStatus, replayBegan) = (skip, Clock.Real);
    }

    private void ClearSkip()
    {
        skipStatus = SkipStatus.Nothing;
        Caption.Clear();
    }

    /// <summary>The interface of play is back, and nothing is left to skip.</summary>
    protected void SpaceTextValue()
    {
        HideUIMenu(false);
        ClearSkip();
    }

    /// <summary>Tells that a tap goes on, wherever it does.</summary>
    private void ShowCaptions()
    {
        var isScene = action is MatchAction.StrikerIntro or MatchAction.OpenersWalk or MatchAction.BatsmanRecord or MatchAction.BatsmanInfo
            or MatchAction.BetweenBalls or MatchAction.CutScene or MatchAction.Replay or MatchAction.WicketCelebration
            or MatchAction.CreaseMark or MatchAction.Celebration or MatchAction.ManualField or MatchAction.GenericBoundary or MatchAction.FullBodyBoundary;
        var isGathering = action == MatchAction.GroundPreview && CONTROLLER.currentInnings == 1;
        var canSkip = skipStatus is not (SkipStatus.Nothing or SkipStatus.DrawingBarChart);
        var isReplay = action == MatchAction.None && CONTROLLER.ReplayShowing;
        // While the picture is wiped, a tap has nothing left to skip.
        Caption.CanContinue = (isScene || isGathering || canSkip || isReplay) && !CutScenesScript.askedForReview && !Ground.transitionStart;
    }
}
