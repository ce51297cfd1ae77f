namespace Game;

/// <summary>A level of the ladder: it begins behind a countdown, and the next one needs no other scene.</summary>
public abstract partial class MatchPlay
{
    /// <summary>The first ball of the level is still to be counted down.</summary>
    private bool superMatchStart;

    public SOLevelSelectionPage _SOLevelSelectionPage => Page<SOLevelSelectionPage>();

    public SuperOverLevelInfo _SuperOverLevelInfo => Page<SuperOverLevelInfo>();

    public SuperOverPause superoverPause => Page<SuperOverPause>();

    public SuperOverInstructions _modelInstructionObj => Page<SuperOverInstructions>();

    /// <summary>What shows while the match stands still.</summary>
    public MatchPage PausePage => MatchMode.Now.HasLevels ? superoverPause : MatchMode.Now.HasBuckets ? CrispGamePauseScript : PauseGameScreenScript;

    public SuperOverResult _SuperOverResult => Page<SuperOverResult>();

    public SuperOverScoreboard SuperScoreBoardScript => Page<SuperOverScoreboard>();

    public SuperOverStartPlay superOverStartPlayScript => Page<SuperOverStartPlay>();

    /// <summary>Sets the present level up, from the draw of its opponent to the call for the first ball.</summary>
    public void SuperOverInitGame()
    {
        ResetAllInGroundScene();
        CONTROLLER.opponentTeamIndex = Ladder.DrawOpponent();
        JSONReader.GetOppTeamList();
        ResetPlayerScores();
        NewGame();
        SetTeamIndex();
        Ground.DestroyFielder11();
        LoadCharacterAssetScript.loadFieldersAppearance(CONTROLLER.BowlTeamIndex);
        Ground.resetUmpirePosAfterToss();
        Ground.setFieldersAfterEntry();
        SetFieldForMinimalOvers();
        BowlingScoreCardScript.setBowlerAction();
        BowlerSelectionScript.setBowlerAction();
        SuperOverStartPlay();
    }

    /// <summary>Behind every ball that is called for: the first one of a level waits until it has been counted down.</summary>
    public void SuperOverStartCountdown()
    {
        if (MatchMode.Now.HasLevels && superMatchStart)
        {
            superMatchStart = false;
            superOverStartPlayScript.StartCountDown();
        }
    }

    /// <summary>Whatever was going on in the level before is over.</summary>
    public void ResetAllInGroundScene()
    {
        CancelAll();
        (outcome, isGamePaused, PauseButtonPressed) = (null, false, false);
        HideAll();
        Ground.GameIsPaused(false);
        Ground.ResetAll();
        ResetUserProfile();
        ResetPlayerScores();
    }

    /// <summary>The cover stays until the new opponents are dressed.</summary>
    public IEnumerator<Wait> WaitUntilLoadIsCompleted()
    {
        const float most = 3;
        var latest = Clock.Real + most;
        yield return new Wait(Until: () => LoadCharacterAssetScript.IsDressed || Clock.Real > latest);
        LoadingScreen.HideMeWithDelay();
    }

    private void SuperOverStartPlay()
    {
        (superMatchStart, action) = (true, MatchAction.None);
        IntroScript.destroyGO();
        NewBatsmanIndex = CONTROLLER.NonStrikerIndex;
        Sides.Striker.Status = Sides.NonStriker.Status = "NOT OUT";
        BowlingScoreCardScript.ResetBowlingCard();
        BowlingScoreCardScript.OverCompleted();
        ScoreBoardScript.NewOver();
        AutoSave.ballUpdate = "";
        SetShadowDistance(120);
        LoadCharacterAssetScript.loadStrikerAppearance(CONTROLLER.StrikerIndex);
        LoadCharacterAssetScript.loadNonStrikerAppearance(CONTROLLER.NonStrikerIndex);
        Ground.hideBatsmenAndUmpires(true);
        CutScenesScript.ResetBatsmenPosition();
        HideFadeView();
        CONTROLLER.firstTimeInTheGame = 0;
        CONTROLLER.sndController?.SwitchToCrowdAmbience(0, .03f);
        AnalyticsController.Instance.logEvent($"SO_{MatchMode.Now.InLeague("{0}")}_Start");
        BowlingScoreCardScript.callAfterDroneCameraAnim();
    }

    /// <summary>A level that was left goes on as it stood, behind a countdown of its own.</summary>
    private void SuperOverAutoLoadGame()
    {
        OLNavigationCn.AddBackCallBack(KeyBoardInput);
        superOverStartPlayScript.StartCountDown();
    }
}
