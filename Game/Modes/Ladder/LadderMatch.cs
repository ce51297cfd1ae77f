namespace Game;

/// <summary>A level of the ladder: it begins behind a countdown, and the next one needs no other scene.</summary>
public sealed partial class LadderMatch : GameModel
{
    private static readonly MatchRules rules = new() { HasReplaysOfMoments = false, HasHints = false, HasBoosters = false };

    /// <summary>The first ball of the level is still to be counted down.</summary>
    private bool superMatchStart;

    public SOLevelSelectionPage _SOLevelSelectionPage => Page<SOLevelSelectionPage>();

    public SuperOverLevelInfo _SuperOverLevelInfo => Page<SuperOverLevelInfo>();

    public SuperOverPause superoverPause => Page<SuperOverPause>();

    public SuperOverInstructions _modelInstructionObj => Page<SuperOverInstructions>();

    public override MatchRules Rules => rules;

    public override MatchPage PausePage => superoverPause;

    public override bool IsCountedDown => base.IsCountedDown || superOverStartPlayScript.Owner.On;

    public SuperOverResult _SuperOverResult => Page<SuperOverResult>();

    public SuperOverStartPlay superOverStartPlayScript => Page<SuperOverStartPlay>();

    public override Screen[] MakePages() => MatchPages.With(
        base.MakePages(), new SuperOverScoreboard(), new SuperOverStartPlay(), new SOLevelSelectionPage(), new SuperOverLevelInfo(), new SuperOverPause(),
        new SuperOverResult(), new SuperOverInstructions(), new SuperVideoPopUp());

    protected override Wickets MakeWickets() => new LevelWickets(this);

    /// <summary>The goal asks for a kind of bowling.</summary>
    public override void ResetBowlingCard() => BowlingTurns.GetSuperOverBowlersInTeam(CONTROLLER.BowlTeamIndex);

    /// <summary>Sets the present level up, from the draw of its opponent to the call for the first ball.</summary>
    public void SuperOverInitGame()
    {
        ResetAllInGroundScene();
        CONTROLLER.opponentTeamIndex = Ladder.DrawOpponent();
        JSONReader.GetOppTeamList();
        Scorer.ResetPlayerScores();
        NewGame();
        SetTeamIndex();
        Play?.Formations.DestroyFielder11();
        LoadCharacterAssetScript.loadFieldersAppearance(CONTROLLER.BowlTeamIndex);
        Play?.Formations.resetUmpirePosAfterToss();
        Play?.Formations.setFieldersAfterEntry();
        SetFieldForMinimalOvers();
        setBowlerAction();
        SuperOverStartPlay();
    }

    public override void OnBallCalled() => SuperOverStartCountdown();

    /// <summary>The first ball of a level waits until it has been counted down.</summary>
    public void SuperOverStartCountdown()
    {
        if (superMatchStart)
        {
            superMatchStart = false;
            superOverStartPlayScript.StartCountDown();
        }
    }

    /// <summary>Whatever was going on in the level before is over.</summary>
    public void ResetAllInGroundScene()
    {
        CancelAll();
        outcome = null;
        HideAll();
        CONTROLLER.sndController?.SkipCommentary();
        Pause.End();
        ForgetFreeHit();
        Play?.ResetAll();
        MatchRewards.ResetUserProfile();
        Scorer.ResetPlayerScores();
    }

    /// <summary>The cover stays until the new opponents are dressed, and their bowler has taken his hat off.</summary>
    public IEnumerator<Wait> WaitUntilLoadIsCompleted()
    {
        const float most = 10;
        var latest = Clock.Real + most;
        yield return new Wait(Until: () => LoadCharacterAssetScript.IsPrepared || Clock.Real > latest);
        LoadCharacterAssetScript.FollowPlay();
        LoadingScreen.HideMe();
    }

    /// <summary>A level that was left goes on; otherwise one is chosen.</summary>
    protected override void Introduce()
    {
        if (!CONTROLLER.GameStartsFromSave)
        {
            _SOLevelSelectionPage.ShowMe();
        }
    }

    protected override void CountIn() => SuperOverAutoLoadGame();

    /// <summary>A level that is gone on with stands as it stood, behind a countdown of its own.</summary>
    private void SuperOverAutoLoadGame() => superOverStartPlayScript.StartCountDown();

    private void SuperOverStartPlay()
    {
        (superMatchStart, action) = (true, MatchAction.None);
        IntroScript.destroyGO();
        TakeGuard();
        SetShadowDistance(160);
        LoadCharacterAssetScript.loadStrikerAppearance(CONTROLLER.StrikerIndex);
        LoadCharacterAssetScript.loadNonStrikerAppearance(CONTROLLER.NonStrikerIndex);
        Play?.Formations.hideBatsmenAndUmpires(true);
        CutScenesScript.ResetBatsmenPosition();
        HideFadeView();
        CONTROLLER.firstTimeInTheGame = 0;
        CONTROLLER.sndController?.SwitchToCrowdAmbience(0, .03f);
        AnalyticsController.Instance.logEvent($"SO_{MatchMode.Now.InLeague("{0}")}_Start");
        callAfterDroneCameraAnim();
    }

    private sealed class LevelWickets(LadderMatch match) : Wickets(match, match.MatchCues, match.MatchRewards)
    {
        private readonly LadderMatch match = match;

        protected override bool ChooseNobody() => match.outcome is not null || base.ChooseNobody();

        /// <summary>The next one stands there already as the first ball is counted down.</summary>
        public override bool IsChoiceOpen => false;

        protected override void AskForBatsman() => SendInNext();

        /// <summary>Nobody waits for him to walk in.</summary>
        public override void ShowBatsmanRecord() => batsmanEntryStopped();
    }
}
