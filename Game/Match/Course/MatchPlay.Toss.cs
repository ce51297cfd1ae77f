namespace Game;

/// <summary>The captains toss, the fielders walk out, and the openers come in to bat.</summary>
public abstract partial class MatchPlay
{
    /// <summary>What the player called.</summary>
    public string coinResult = "";

    /// <summary>How the toss went; see <see cref="TossResult"/>.</summary>
    public string tossResultStr = "";

    private TossStage? toss;

    private TossStage Toss => toss ??= new TossStage();

    /// <summary>The ground has been shown: now the toss, where there is one.</summary>
    public void groundIntroCompleted()
    {
        SetShadowDistance(20);
        if (CONTROLLER.isSuperOver)
        {
            SuperOverIntro();
            return;
        }
        if (CONTROLLER.skipToss || !MatchMode.Now.HasOpening)
        {
            Ground.DestroyFielder11();
            afterTossScreen();
            return;
        }
        action = MatchAction.Toss;
        if (CONTROLLER.currentInnings == 1)
        {
            afterTossScreen();
            return;
        }
        (CONTROLLER.meFirstBatting, CONTROLLER.BatTeamIndex, CONTROLLER.BowlTeamIndex) = (1, 0, 1);
        Toss.Gather();
        LoadCharacterAssetScript.loadCaptainsAppearance();
        After(.01f, tossTheCoin);
    }

    public void tossTheCoin()
    {
        TossPanelBanner.ShowMe();
        Say(new Cue(CueEvent.Toss, 0, .01f));
        Toss.Play();
        After(.75f, coinUp);
    }

    public void coinUp()
    {
        playAndPause(0);
        PreTossScript.ShowMe();
    }

    /// <summary>The player has called.</summary>
    public void playerLookAtCoin()
    {
        playAndPause(1);
        After(1.85f, showCommentaryUI);
        After(4.5f, showTossResult);
    }

    public void showCommentaryUI() => commentaryUIScript.ShowMe();

    public void showTossResult()
    {
        playAndPause(0);
        PostTossScript.ShowMe();
    }

    /// <summary>It is decided who bats.</summary>
    public void playerCongratsEachOther()
    {
        After(1, Ground.startLogoTransition);
        After(1.5f, afterTossScreen);
        PostTossScript.HideMe();
        playAndPause(1);
        Toss.HideCoin();
    }

    public void playAndPause(float speed) => Toss.SetSpeed(speed);

    public void afterTossScreen()
    {
        SetTeamIndex();
        LoadCharacterAssetScript.loadFieldersAppearance(CONTROLLER.BowlTeamIndex);
        DressOpeners();
        if (CONTROLLER.currentInnings == 1)
        {
            IntroScript.skipIntro2();
        }
        else
        {
            toss?.Leave();
            Ground.DestroyFielder11();
            Ground.resetUmpirePosAfterToss();
            WalkOut();
        }
        SetFieldForMinimalOvers();
    }

    public void cutsceneFielderEntry() => Ground.activateCutSceneGO(true);

    /// <summary>The first look at the ground is over.</summary>
    public void playReverseMatchInfo()
    {
        if (CONTROLLER.currentInnings == 0)
        {
            squadScript.HideMe();
            afterEffect();
        }
    }

    /// <summary>The fielders are in their places.</summary>
    public void showMatchDetails()
    {
        TossPanelBanner.HideMe();
        if (CONTROLLER.currentInnings == 0)
        {
            BowlingScoreCardScript.setBowlerAction();
            BowlerSelectionScript.setBowlerAction();
            NewGame();
        }
        action = MatchAction.None;
        (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex) = (0, 1);
        Next(groundIntroOver);
    }

    public void groundIntroOver()
    {
        if (Sides.UserBats)
        {
            toss?.EndView();
            BatsmanSelectionScript.ShowMe();
        }
        else
        {
            setBatsmanIntro();
        }
        Ground.showPlayers(true);
        Ground.hideBatsmen();
    }

    /// <summary>The openers walk in.</summary>
    public void setBatsmanIntro()
    {
        action = MatchAction.OpenersWalk;
        PlayNewInningsCommentary();
        DressOpeners();
        Ground.HideBowlingSpot();
        IntroScript.setOpenersAnimation();
    }

    /// <summary>Also some time before they walk in: their bodies take a while to make.</summary>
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
    }

    /// <summary>Both openers have been introduced.</summary>
    public void introCompleted()
    {
        action = MatchAction.None;
        IntroScript.destroyGO();
        NewBatsmanIndex = CONTROLLER.NonStrikerIndex;
        Sides.Striker.Status = Sides.NonStriker.Status = "NOT OUT";
        TellBowlingCard(
            card =>
            {
                card.ResetBowlingCard();
                card.OverCompleted();
            },
            chooser =>
            {
                chooser.resetPanel();
                chooser.OverCompleted();
            });
        ScoreBoardScript.NewOver();
        Next(IntroOver);
    }

    /// <summary>Everybody stands ready; the first card of the innings opens.</summary>
    public void IntroOver()
    {
        toss?.EndView();
        SetShadowDistance(120);
        LoadCharacterAssetScript.loadStrikerAppearance(CONTROLLER.StrikerIndex);
        LoadCharacterAssetScript.loadNonStrikerAppearance(CONTROLLER.NonStrikerIndex);
        Ground.hideBatsmenAndUmpires(true);
        CutScenesScript.ResetBatsmenPosition();
        BatsmanRecordScript.HideMe();
        CONTROLLER.firstTimeInTheGame = 0;
        if (CONTROLLER.BatTeamIndex == 1)
        {
            ShowBattingScoreCard();
        }
        else
        {
            ShowBowlingScoreCard();
        }
        Next(HideFadeView);
    }

    public void HideFadeView() => Ground.introCompleted();

    /// <summary>The fielders walk out, except where play cannot wait for them.</summary>
    private void WalkOut()
    {
        if (!MatchMode.Now.HasOpening)
        {
            CutScenesScript.fieldersEntryNextScene();
            return;
        }
        Run(CutScenesScript.placeFielders());
        Run(CutScenesScript.FieldersEntry());
        cutsceneFielderEntry();
    }

    // The director of scenes tells that one runs, so that a tap can end it.

    public void setActionForCutscene() => action = MatchAction.CutScene;

    public void resetActionFromCutScene() => action = MatchAction.GroundPreview;

    public void manualFieldAction() => action = MatchAction.ManualField;

    public void BatsmanGenericFourSix() => action = MatchAction.GenericBoundary;

    public void BatsmanHumanoidFourSix() => action = MatchAction.FullBodyBoundary;

    public void resetActionAfterManualFieldCutscenes() => action = MatchAction.Bowling;

    public void afterManualFieldCutScene() => (action, CanPauseGame) = (MatchAction.Bowling, true);
}
