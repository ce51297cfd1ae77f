namespace Game;

/// <summary>The openers are chosen and come in to bat.</summary>
public abstract partial class MatchPlay
{
    /// <summary>The fielders are in their places.</summary>
    public void showMatchDetails()
    {
        TossPanelBanner.HideMe();
        if (CONTROLLER.currentInnings == 0)
        {
            setBowlerAction();
            NewGame();
        }
        action = MatchAction.None;
        (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex) = (0, 1);
        Next(groundIntroOver);
    }

    public void groundIntroOver()
    {
        AskForOpeners();
        Play?.Formations.showPlayers(true);
        if (Rules.HasOpening)
        {
            Play?.Formations.hideBatsmen();
        }
    }

    /// <summary>Lets the player choose; the computer's openers are the first two of its order.</summary>
    protected virtual void AskForOpeners()
    {
        if (Sides.UserBats)
        {
            Play?.LiveView.ShowPitch();
            BatsmanSelectionScript.ShowMe();
        }
        else
        {
            setBatsmanIntro();
        }
    }

    /// <summary>The openers are chosen, by their places in the side; they go to the top of its order.</summary>
    public virtual void TakeOpeners(int striker, int partner)
    {
        Sides.Batting.PlayerList = BattingOrder.Open(Sides.Batting.PlayerList, striker, partner);
        (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex) = (0, 1);
        setBatsmanIntro();
        if (Rules.HasOpening)
        {
            new Cue(CueEvent.Openers, .1f).Say();
        }
    }

    /// <summary>The openers walk in.</summary>
    public void setBatsmanIntro()
    {
        if (Rules.HasOpening)
        {
            MatchCues.PlayNewInningsCommentary(ChooseWelcome());
        }
        DressOpeners();
        Play?.HideBowlingSpot();
        SendOpeners();
    }

    /// <summary>On a slow machine they come as soon as they are dressed. Their scene shows the stands until then.</summary>
    private void SendOpeners()
    {
        if (Rules.HasOpening || LoadCharacterAssetScript.IsDressed)
        {
            ShowOpeners();
        }
        else
        {
            Next(SendOpeners);
        }
    }

    /// <summary>First one sees both walk in, and then each of them make ready.</summary>
    protected virtual void ShowOpeners()
    {
        action = MatchAction.OpenersWalk;
        IntroScript.setOpenersAnimation();
    }

    /// <summary>The openers are dressed some time before they walk in, too: their bodies take a while to make.</summary>
    public void DressOpeners()
    {
        LoadCharacterAssetScript.loadCutSceneBatsmanAppearance(CONTROLLER.StrikerIndex);
        LoadCharacterAssetScript.loadCutSceneRunnerAppearance(CONTROLLER.NonStrikerIndex);
    }

    public void showOpenersRecord()
    {
        action = MatchAction.StrikerIntro;
        ABDScript?.enabledBlackBoard(true);
        IntroScript.showStriker();
        LoadCharacterAssets.PrepareBowlers();
    }

    /// <summary>Both openers have been introduced.</summary>
    public void introCompleted()
    {
        action = MatchAction.None;
        CutScenesScript.StopStaging();
        TakeGuard();
        Next(IntroOver);
    }

    /// <summary>Both openers are in, and somebody is named for the first over.</summary>
    protected void TakeGuard()
    {
        Sides.Striker.Status = Sides.NonStriker.Status = "NOT OUT";
        ResetBowlingCard();
        OverCompleted();
        ForgetLastOver();
    }

    /// <summary>Everybody stands ready for the first over of the innings.</summary>
    public void IntroOver()
    {
        IntroScript.destroyGO();
        SetShadowDistance(160);
        LoadCharacterAssetScript.loadStrikerAppearance(CONTROLLER.StrikerIndex);
        LoadCharacterAssetScript.loadNonStrikerAppearance(CONTROLLER.NonStrikerIndex);
        Play?.Formations.hideBatsmenAndUmpires(true);
        CutScenesScript.ResetBatsmenPosition();
        BatsmanRecordScript.HideMe();
        CONTROLLER.firstTimeInTheGame = 0;
        HideFadeView();
        OpenFirstOver();
    }

    /// <summary>The cards are still empty, so the player names his bowler at once, or bats against the one whom the computer has named.</summary>
    protected virtual void OpenFirstOver()
    {
        if (CONTROLLER.BatTeamIndex == 1)
        {
            ShowBowlingScoreCard();
        }
        else
        {
            TakeBowler(BowlingTurns.currentBowler);
        }
    }

    public void HideFadeView() => Play?.introCompleted();

    /// <summary>Everybody bowls in his own way, all match long.</summary>
    protected static void setBowlerAction()
    {
        RunUps.Give(CONTROLLER.PlayingTeamList[1]);
        RunUps.Give(CONTROLLER.PlayingTeamList[0]);
    }
}
