namespace Game;

/// <summary>What follows a ball: the next one, the cards between overs, the end of an innings.</summary>
public abstract partial class MatchPlay
{
    /// <summary>Of 101 draws, so many let a boundary's batsman be shown.</summary>
    private const int BoundaryScenes = 39;

    public void proceedToNextBall() => CheckForOverComplete();

    /// <summary>The ball and all that belongs to it are over.</summary>
    public virtual void CheckForOverComplete()
    {
        inningsCompleted = CheckForInningsComplete();
        if (inningsCompleted)
        {
            EndInnings();
            Play?.Dressing.SetDefaultDigitalDisplayContent(true);
        }
        else if (Scorer.IsOverComplete)
        {
            EndOver();
        }
        else
        {
            BowlNextBall();
        }
    }

    public void ShowBattingScoreCard()
    {
        action = Pause.isGamePaused ? action : MatchAction.BattingCard;
        PauseGameScreenScript.HideMe();
        if (!Pause.isGamePaused)
        {
            BattingControlsScript.HideMe();
        }
        BattingScoreCardScript.ShowMe();
    }

    /// <summary>Between overs a bowler is needed; otherwise the card only shows the figures.</summary>
    public void ShowBowlingScoreCard()
    {
        action = Pause.isGamePaused ? action : MatchAction.BowlingCard;
        if (Pause.isGamePaused || inningsCompleted)
        {
            BowlingScoreCardScript.ShowMe();
        }
        else
        {
            AskForBowler();
        }
    }

    /// <summary>Shows no card: the cards have been closed, and the next ball is called, or the innings left.</summary>
    public void ShowScoreCard()
    {
        action = MatchAction.None;
        if (inningsCompleted)
        {
            LeaveInnings();
            return;
        }
        Wickets.SetFielders();
        Pause.End();
        BowlingTurns.SetBowlerIndex();
        ScoreBoardScript.UpdateScoreCard();
        // The choice of the bowler is saved too, in case the program ends before his first ball.
        KeepMatch();
        BowlNextBall();
    }

    /// <summary>Calls the next ball. Now and then the batsman who has just hit a boundary is shown before it.</summary>
    public virtual void BowlNextBall()
    {
        Play?.Formations.activateCutSceneGO(true);
        if (Dice.ForShow.UpTo(0, 100) <= BoundaryScenes && Scorer.hasHitBoundary && Scorer.currentBall is >= 0 and <= 3 && CONTROLLER.CurrentBall >= 2)
        {
            CutScenesScript.ShowBatsmanFourSixCutscene();
        }
        else
        {
            Ground.showAnimation();
        }
    }

    /// <summary>Everybody stands ready for the ball that the match has called for.</summary>
    public virtual void OnBallCalled()
    {
    }

    /// <summary>Whatever ran between two balls is over.</summary>
    public void afterCutScene()
    {
        Play?.Formations.activateCutSceneGO(false);
        action = MatchAction.NextBall;
        Photo.KeepFew();
        Wickets.BeginBall();
        ScoreBoardScript.ShowMe();
        ScoreBoardScript.BowlerToBatsman();
        SetGameDatas();
        KeepMatch();
        var (batting, bowling) = Sides.UserBats ? ("user", "computer") : ("computer", "user");
        Ground.BowlNextBall(batting, bowling);
        // Controls that were changed in a pause count from this ball on, and the map goes with them.
        PreviewScreenScript.ShowMe();
    }

    /// <summary>An over is complete, and the innings goes on.</summary>
    protected virtual void EndOver() => NewOver();

    protected virtual void EndInnings()
    {
        CONTROLLER.isFreeHitBall = false;
        Play?.resetNoBallVairables();
        SetFieldForMinimalOvers();
        HideAll();
        BowlingTurns.InningsCompleted();
        if (CONTROLLER.currentInnings == 0)
        {
            OpenBreak();
        }
        else
        {
            EndMatch();
        }
    }

    /// <summary>The cards lead from the first innings to the target.</summary>
    protected virtual void OpenBreak()
    {
        FaceOff.Prepare();
        ShowBattingScoreCard();
    }

    /// <summary>Both innings are over.</summary>
    protected virtual void EndMatch() => showMatchEndCelebration();

    protected void LeaveInnings()
    {
        ScoreBoardScript.HidePause(true);
        HideAll();
        if (CONTROLLER.currentInnings == 1)
        {
            CONTROLLER.gameCompleted = true;
            showMatchEndCelebration();
        }
        else
        {
            SetTarget();
        }
    }

    /// <summary>Shows the target until the second innings begins.</summary>
    public void SetTarget()
    {
        AutoSave.SaveOnce();
        CONTROLLER.TargetToChase = Sides.BattingClub.currentMatchScores + 1;
        LoadCharacterAssetScript.PrepareFielders(CONTROLLER.BatTeamIndex);
        action = MatchAction.Target;
        MatchRecordScript.showTargetScreen();
    }

    /// <summary>Hands and kind of bowling, as the ground needs them.</summary>
    private void SetGameDatas()
    {
        SetStrikerHand();
        var bowler = Sides.CurrentBowler;
        CONTROLLER.BowlerHand = HandOf(bowler.BowlingHand, CONTROLLER.BowlerHand);
        CONTROLLER.BowlerType = bowler.bowlType ?? 0;
    }

    protected static void SetStrikerHand() => CONTROLLER.StrikerHand = HandOf(Sides.Striker.BattingHand, CONTROLLER.StrikerHand);

    private static string HandOf(string letter, string before) => letter switch { "L" => "left", "R" => "right", _ => before };
}
