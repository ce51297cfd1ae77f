namespace Game;

/// <summary>What follows a ball: the next one, the cards between overs, the end of an innings.</summary>
public abstract partial class MatchPlay
{
    /// <summary>Of 101 draws, so many let a boundary's batsman be shown.</summary>
    private const int BoundaryScenes = 39;

    public void proceedToNextBall() => CheckForOverComplete();

    /// <summary>The ball and all that belongs to it are over.</summary>
    public void CheckForOverComplete()
    {
        if (MatchMode.Now.HasLevels)
        {
            CheckForSuperOverChallangeComplete();
            return;
        }
        inningsCompleted = CheckForInningsComplete();
        if (inningsCompleted)
        {
            EndInnings();
            Ground.SetDefaultDigitalDisplayContent(true);
        }
        else if (MatchMode.Now.HasRoom)
        {
            // The contest itself calls for its balls.
            if (IsOverComplete)
            {
                NewOver();
            }
        }
        else if (IsOverComplete)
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
        action = isGamePaused ? action : MatchAction.BattingCard;
        PauseGameScreenScript.HideMe();
        CanPauseGame = false;
        if (!isGamePaused)
        {
            BattingControlsScript.HideMe();
        }
        BattingScoreCardScript.ShowMe();
    }

    /// <summary>The player's own side needs a bowler; the other side's figures are only shown.</summary>
    public void ShowBowlingScoreCard()
    {
        action = isGamePaused ? action : MatchAction.BowlingCard;
        if (CONTROLLER.BatTeamIndex == 0 || isGamePaused || inningsCompleted)
        {
            BowlingScoreCardScript.ShowMe();
        }
        else
        {
            BowlerSelectionScript.ShowMe();
        }
    }

    /// <summary>The cards are closed: play goes on.</summary>
    public void ShowScoreCard()
    {
        action = MatchAction.None;
        if (inningsCompleted)
        {
            LeaveInnings();
            return;
        }
        SetFielders();
        CanPauseGame = true;
        isGamePaused = false;
        Ground.GameIsPaused(false);
        TellBowlingCard(card => card.SetBowlerIndex(), chooser => chooser.SetBowlerIndex());
        ScoreBoardScript.UpdateScoreCard();
        BowlNextBall();
        if (MatchMode.Now.HasRoom)
        {
            ScoreBoardScript.HidePause(true);
            ScoreBoardScript.HideMe();
            BattingControlsScript.HideBattingMeter();
            RoomContest?.Hide(false);
        }
    }

    /// <summary>The next ball, after a look at the batsman who has just hit a boundary, now and then.</summary>
    public void BowlNextBall()
    {
        Ground.activateCutSceneGO(true);
        var wasBoundary = transferRunScore == 4 || (transferRunScore == 6 && !checkForCelebration(6, CONTROLLER.StrikerIndex));
        if (Dice.ForShow.UpTo(0, 100) <= BoundaryScenes && wasBoundary && currentBall is >= 0 and <= 3 && CONTROLLER.CurrentBall >= 2)
        {
            CutScenesScript.ShowBatsmanFourSixCutscene();
        }
        else
        {
            Ground.showAnimation();
        }
    }

    /// <summary>Whatever ran between two balls is over.</summary>
    public void afterCutScene()
    {
        Ground.activateCutSceneGO(false);
        action = MatchAction.NextBall;
        ForgetSwipe();
        NewBall();
        SetGameDatas();
        KeepMatch();
        var (batting, bowling) = Sides.UserBats ? ("user", "computer") : ("computer", "user");
        Ground.BowlNextBall(batting, bowling);
    }

    private void EndOver()
    {
        CanPauseGame = false;
        switch (ChooseChart())
        {
            case OverChart.WagonWheel:
                Ground.switchOffLedLights();
                WagonWheelClicked();
                break;
            case OverChart.Simulation:
                Ground.switchOffLedLights();
                CutScenesScript.askedForReview = false;
                BowlingSimulationClicked();
                break;
            case OverChart.Bars: generateBarChart(); break;
            default: NewOver(); break;
        }
    }

    private void EndInnings()
    {
        if (MatchMode.Now.HasBuckets)
        {
            EndChallenge();
            return;
        }
        CanPauseGame = false;
        Ground.resetNoBallVairables();
        SetFieldForMinimalOvers();
        ScoreBoardScript.HideMe();
        PreviewScreenScript.HideMe();
        TellBowlingCard(card => card.InningsCompleted(), chooser => chooser.InningsCompleted());
        Sides.Bowling.inningsPlayed = "yes";
        if (CONTROLLER.currentInnings == 0)
        {
            ShowBattingScoreCard();
        }
        else if (IsTied && CONTROLLER.isSuperOver && !CONTROLLER.isSuperOverStarted && MatchMode.Now.SettlesTies)
        {
            StartSuperOver();
        }
        else
        {
            showMatchEndCelebration();
        }
    }

    private void LeaveInnings()
    {
        CanPauseGame = false;
        ScoreBoardScript.HidePause(true);
        HideAll();
        if (CONTROLLER.currentInnings == 1)
        {
            CONTROLLER.gameCompleted = true;
            showMatchEndCelebration();
        }
        else
        {
            action = MatchAction.Target;
            MatchRecordScript.showTargetScreen();
        }
    }

    private void NewBall()
    {
        if (!IsWicketBall)
        {
            CONTROLLER.HattrickBall = false;
            Sides.CurrentBowler.WicketsInBallCount %= 3;
        }
        (batsmanOutIndex, IsWicketBall, CanPauseGame) = (-1, false, true);
        ScoreBoardScript.ShowMe();
        PreviewScreenScript.ShowMe();
    }

    /// <summary>Hands and kind of bowling, as the ground needs them.</summary>
    private void SetGameDatas()
    {
        SetStrikerHand();
        var bowler = Sides.CurrentBowler;
        CONTROLLER.BowlerHand = HandOf(bowler.BowlingHand, CONTROLLER.BowlerHand);
        CONTROLLER.BowlerType = bowler.bowlType ?? 0;
    }

    private static void SetStrikerHand() => CONTROLLER.StrikerHand = HandOf(Sides.Striker.BattingHand, CONTROLLER.StrikerHand);

    private static string HandOf(string letter, string before) => letter switch { "L" => "left", "R" => "right", _ => before };

    /// <summary>Strip, preview and controls leave the picture.</summary>
    public void HideAll()
    {
        ScoreBoardScript.HideMe();
        PreviewScreenScript.HideMe();
        BowlingControlsScript.HideMe();
        BattingControlsScript.HideMe();
    }
}
