namespace Game;

/// <summary>A match goes on where it was left.</summary>
public partial class GameModel
{
    public void ContinueGame()
    {
        SetShadowDistance(160);
        Play?.Formations.DestroyFielder11();
        if (AutoSave.LoadGame())
        {
            GoOnAsSaved();
            LoadCharacterAssetScript.loadFieldersAppearance(CONTROLLER.BowlTeamIndex);
        }
        else
        {
            CONTROLLER.GameStartsFromSave = false;
        }
    }

    /// <summary>The records of the match have just been read.</summary>
    protected void GoOnAsSaved()
    {
        DisplayName.FormatNames();
        RestartGame();
        LoadCharacterAssetScript.init();
        LoadCharacterAssetScript.loadStrikerAppearance(CONTROLLER.StrikerIndex);
        LoadCharacterAssetScript.loadNonStrikerAppearance(CONTROLLER.NonStrikerIndex);
    }

    /// <summary>Puts the over in progress back together and plays on.</summary>
    public void RestartGame()
    {
        SetTeamIndex();
        Scorer.GoOn();
        MatchRewards.GoOn();
        Wickets.GoOn();
        if (Scorer.currentBall <= 3)
        {
            CutScenesScript.cutSceneBall = Dice.ForShow.UpTo(Scorer.currentBall + 1, 4);
        }
        Play?.Umpiring.setUmpireTexture();
        RestartCards();
        ScoreBoardScript.setBatsmanndex();
        getManualFieldData();
        ScoreBoardScript.UpdateScoreCard();
        ScoreBoardScript.InCompleteMatchBallInfo();
        Ground.NewInnings();
        Ground.Learned = AutoSave.learned;
        Play?.Placement.ResetFielders();
        Play?.Bowling.RestartBowlerSide(CONTROLLER.BowlerSide);
        Ground.lineFreeHit = CONTROLLER.isFreeHitBall;
        PreviewScreenScript.SplitWagonWheelStrings();
        PreviewScreenScript.SplitBallSimulationStrings();
        PlayOn();
    }

    public void getManualFieldData()
    {
        var field = AutoSave.LoadCustomFieldData();
        if (field[1] != default)
        {
            Ground.manualFieldPosition = field;
        }
        else
        {
            AutoSave.isManualField = 0;
            Ground.manualFieldPosition = null;
        }
    }

    private void PlayOn()
    {
        inningsCompleted = CheckForInningsComplete();
        if (inningsCompleted)
        {
            if (IsSuperOverDue)
            {
                // The record keeps who batted last, so that it can begin the super over again.
                AutoSave.SaveNow();
                StartSuperOver();
            }
            else
            {
                InningsCompleteFn();
            }
        }
        else if (Wickets.IsChoiceOpen)
        {
            // The page waits for the player: nothing is counted down behind it.
            ScoreBoardScript.HidePause(true);
            Wickets.stoppedExitView();
        }
        else if (Scorer.IsOverComplete)
        {
            NewOver();
        }
        else
        {
            MatchCues.CheckFinalOver();
            BowlNextBall();
        }
    }

    /// <summary>A resumed match turns out to stand at the end of an innings.</summary>
    public void InningsCompleteFn()
    {
        // The last man may have been run out off a no-ball.
        ForgetFreeHit();
        CONTROLLER.fielderChangeIndex = CONTROLLER.computerFielderChangeIndex = 1;
        SetFieldForMinimalOvers();
        ScoreBoardScript.HideMe();
        PreviewScreenScript.HideMe();
        BowlingTurns.InningsCompleted();
        if (CONTROLLER.currentInnings == 1)
        {
            isCelebFromAutoSave = true;
            showMatchEndCelebration();
        }
        else
        {
            SetTarget();
        }
    }

    protected void ForgetFreeHit() => Ground.lineFreeHit = CONTROLLER.isFreeHitBall = false;

    private void RestartCards()
    {
        ResetBowlingCard();
        BowlingTurns.RestartGame();
        BatsmanSelectionScript.resetPanel();
        PreviewScreenScript.SetFieldPreview();
    }

    protected override void KeepMatch()
    {
        KeepOverState();
        AutoSave.SaveInGameMatch();
        AutoSave.NewSaveInGameMatch();
    }

    protected override void KeepInnings()
    {
        KeepOverState();
        AutoSave.SaveOnce();
    }

    /// <summary>Hands the over's state to the saved match.</summary>
    protected void KeepOverState()
    {
        Scorer.Keep();
        MatchRewards.Keep();
        AutoSave.learned = Ground.Learned;
        AutoSave.isManualField = Ground.manualFieldPosition is null ? 0 : 1;
    }
}
