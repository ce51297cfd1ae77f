namespace Game;

/// <summary>Every ball of a level is held against its goal. What it decides is on the disk before anything is shown of it.</summary>
public sealed partial class LadderMatch
{
    /// <summary>What the last ball has decided; null while the level goes on.</summary>
    private LevelOutcome? outcome;

    /// <summary>The match as it was kept before the ball that took the last wicket.</summary>
    private string beforeBall = "";

    private enum LevelOutcome
    {
        Passed,
        Failed,

        /// <summary>The last wicket has fallen and may be won back.</summary>
        Offered,
    }

    public SuperVideoPopUp SuperVideo => Page<SuperVideoPopUp>();

    public override void CheckForOverComplete() => CheckForSuperOverChallangeComplete();

    /// <summary>The last ball has had its moment: on to the next one, or to what it has decided.</summary>
    public void CheckForSuperOverChallangeComplete()
    {
        switch (outcome)
        {
            case null: BowlNextBall(); break;
            case LevelOutcome.Offered: WaitForVideoClickTimeOut(); break;
            default: ShowOutcome(); break;
        }
    }

    /// <summary>The film was seen to its end: the dismissed batsman faces the ball again.</summary>
    public void FaceTheBallAgainAsRewardInSuperOver()
    {
        Preferences.Together(() =>
        {
            Ladder.HasUsedFilm = true;
            Ladder.ForgetForceQuit();
            SuperRegainWicket();
        });
        Clock.Scale = 1;
    }

    /// <summary>No film, or not to its end.</summary>
    public void OnFailRV()
    {
        Clock.Scale = 1;
        Preferences.Together(() => EndLevel(LevelOutcome.Failed));
        ShowOutcome();
    }

    /// <summary>The innings goes on from where it stood before the wicket, with whoever was out on strike.</summary>
    public void SuperRegainWicket()
    {
        var dismissed = Wickets.batsmanOutIndex;
        outcome = null;
        AutoSave.ParseSavedMatch(beforeBall);
        if (CONTROLLER.StrikerIndex != dismissed)
        {
            Sides.ChangeEnds();
        }
        GoOnAsSaved();
        KeepMatch();
    }

    /// <summary>A level that is decided is no longer kept.</summary>
    protected override void KeepMatch()
    {
        if (outcome is null)
        {
            base.KeepMatch();
        }
    }

    protected override void OnScored(ScoredBall ball)
    {
        base.OnScored(ball);
        DecideLevel(ball);
    }

    private void DecideLevel(ScoredBall ball)
    {
        var club = Sides.BattingClub;
        var goal = LadderGoal.Of(CONTROLLER.LevelId);
        var isAllOut = club.currentMatchWickets >= CONTROLLER.totalWickets;
        if (goal.IsMet(club))
        {
            Preferences.Together(() => EndLevel(LevelOutcome.Passed));
        }
        else if (isAllOut && AdIntegrate.instance is not null && !Ladder.HasUsedFilm && goal.WasInReach(club, ball))
        {
            Preferences.Together(() => EndLevel(LevelOutcome.Offered));
        }
        else if (isAllOut || club.currentMatchBalls >= club.actualOvers * RunRate.BallsOfAnOver)
        {
            Preferences.Together(() => EndLevel(LevelOutcome.Failed));
        }
    }

    /// <summary>The unfinished level makes room for its result. An offer that is never answered counts as a failure.</summary>
    private void EndLevel(LevelOutcome decided)
    {
        (outcome, beforeBall) = (decided, AutoSave.ReadFile());
        AutoSave.DeleteFile();
        if (decided == LevelOutcome.Offered)
        {
            Ladder.KeepForceQuit();
            return;
        }
        Ladder.ForgetForceQuit();
        if (decided == LevelOutcome.Passed)
        {
            Ladder.RewardCoins();
        }
        Ladder.LevelOnComplete(
            CONTROLLER.LevelId,
            decided == LevelOutcome.Passed ? SuperOverLevelStatus.levelUnlockedCompleted : SuperOverLevelStatus.levelUnlockedIncompleted,
            senAnalytics: true);
    }

    private void ShowOutcome()
    {
        action = MatchAction.None;
        HideAll();
        Sides.Bowling.inningsPlayed = "yes";
        CONTROLLER.sndController?.SwitchToCrowdAmbience(outcome == LevelOutcome.Passed ? 2 : 0, .03f);
        _SuperOverResult.ShowSuperOverResultScreen(outcome == LevelOutcome.Passed);
    }

    private void WaitForVideoClickTimeOut()
    {
        HideAll();
        SuperVideo.StartVideoCountDown(StartShowingVideoToGetReward, OnFailRV);
    }

    private void StartShowingVideoToGetReward() =>
        AdIntegrate.instance!.showRewardedVideo("RevivePlayer", FaceTheBallAgainAsRewardInSuperOver, OnFailRV, spot: "RevivePlayer");
}
