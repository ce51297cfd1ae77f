namespace Game;

/// <summary>From a ball's score to the next ball: the over's end, a batsman's milestone, the replay.</summary>
public abstract partial class MatchPlay
{
    /// <summary>A boundary waits so long for its batsman to be celebrated.</summary>
    private const float BeforeCelebration = 2.5f;

    /// <summary>The score after an innings' last ball can be read before a page covers it.</summary>
    private const float AfterLastBall = 1.5f;

    private void GoOnAfter(ScoredBall ball)
    {
        GoToSuperOver();
        var hasMoment = MatchMode.Now.HasMoments && (ball.IsWicket || (ball.IsBoundary && (ball.Runs is 4 or 6 || ball.HasDirectHit)));
        var milestones = !ball.IsWicket && checkForCelebration(ball.Runs, ball.Batsman) ? TakeMilestones() : [];
        CurrentBallUpdate(ball);
        if (milestones.Length > 0)
        {
            Run(waitForBatsmanCelebration(ball, milestones, hasMoment ? BeforeCelebration : 0));
        }
        else if (!hasMoment)
        {
            GoToNextBall(inningsCompleted ? AfterLastBall : 0);
        }
        else if (ball.IsOverStepped)
        {
            ShowBallAgain();
        }
        RemarkOnWin(ball);
        if (RoomContest is { } contest)
        {
            Run(UpdateMultiplayerScore(contest, ball));
        }
        UpdateBoosterCount();
        CheckAllAchievementCondition();
    }

    /// <summary>The over may have ended with this ball, or the innings. The match is saved with all that the ball has changed.</summary>
    private void CurrentBallUpdate(ScoredBall ball)
    {
        DecideLevel();
        inningsCompleted = CheckForInningsComplete();
        if (inningsCompleted)
        {
            UpdateOverCompleteResult();
            UpdateInningsCompleteResult();
        }
        else if (IsOverComplete || (currentBall == -1 && ball is { IsFaced: true, Extras: not 1 }))
        {
            UpdateOverCompleteResult();
            Sides.ChangeEnds();
        }
        KeepMatch();
        CalculatePartnershipForCommentary();
    }

    /// <summary>True when a batsman has just passed a multiple of 50 that has not been celebrated.</summary>
    public bool checkForCelebration(int runs, int playerID) =>
        MatchMode.Now.HasMilestones && HasMilestone(Sides.Batter(playerID));

    private IEnumerator<Wait> waitForBatsmanCelebration(ScoredBall ball, Milestone[] milestones, float seconds)
    {
        yield return seconds + (Ground.transitionStart ? Ground.transitionTime : 0);

        var lasts = 3.15f;
        foreach (var milestone in milestones)
        {
            lasts = Celebrate(milestone);
        }
        yield return lasts;

        Ground.destroyCelebrationBatsman();
        BattingControlsScript.CheckBattingMeterState();
        PreviewScreenScript.ShowMe();
        ScoreBoardScript.ShowMe();
        BatsmanCelebrationScript.HideMe();
        if (ball.Runs is not (4 or 6))
        {
            GoToNextBall();
        }
        else if (ball.IsOverStepped)
        {
            ShowBallAgain();
        }
        else
        {
            AnimationCompleted();
        }
    }

    /// <summary>Whoever has passed one, with the end at which he stands now.</summary>
    private static Milestone[] TakeMilestones() =>
    [
        .. new[] { (CONTROLLER.StrikerIndex, 0), (CONTROLLER.NonStrikerIndex, 1) }.Where(each => HasMilestone(Sides.Batter(each.Item1)))
            .Select(each => new Milestone(each.Item1, each.Item2, ++Sides.Batter(each.Item1).centuryIndex)),
    ];

    /// <returns>How many seconds it takes.</returns>
    private float Celebrate(Milestone milestone)
    {
        var (player, end, mark) = milestone;
        if (CONTROLLER.sndController is { } sound)
        {
            sound.weightageValue = mark switch { <= 3 => 3, 4 => 4, _ => 5 };
            sound.Run(sound.PlayCheerAmb);
        }
        Ground.batsmanCelebration(mark == 1 ? "halfcentury" : "century", end);
        RemarkOnMilestone(mark, player);
        BatsmanCelebrationScript.ShowMe(CONTROLLER.BattingTeamIndex, player);
        ScoreBoardScript.HideMe();
        PreviewScreenScript.HideMe();
        BattingControlsScript.HideBattingMeter();
        return Ground.setcelebration_time();
    }

    private static bool HasMilestone(BatsmenInfo batsman) => batsman.RunsScored / 50 == batsman.centuryIndex + 1;

    /// <param name="End">0 is the striker's.</param>
    /// <param name="Mark">1 for 50 runs, 2 for 100.</param>
    private sealed record Milestone(int Player, int End, int Mark);

    /// <summary>A replay of a ball that is already scored, or the step after it where none is wanted.</summary>
    private void ShowBallAgain()
    {
        ReplayCompletedCalledFromMe = true;
        if (CONTROLLER.ActionReplayToggle == 1 && MatchMode.Now.HasReplays)
        {
            callForReplay();
        }
        else
        {
            Next(ReplayIsNotShown);
        }
    }

    /// <summary>Both players of a room see the new score once the ball has had its moment.</summary>
    private IEnumerator<Wait> UpdateMultiplayerScore(IRoomContest contest, ScoredBall ball)
    {
        yield return ball.IsWicket ? SecondsOfWicket(ball.WicketType) : ball.IsBoundary ? BeforeCelebration : 0;

        contest.UpdateScoreCard();
        if (ball.IsWicket)
        {
            LoadCharacterAssetScript.loadStrikerAppearance(CONTROLLER.StrikerIndex);
            LoadCharacterAssetScript.loadNonStrikerAppearance(CONTROLLER.NonStrikerIndex);
        }
        contest.SendMatchScore(Sides.BattingClub.currentMatchScores, Sides.BattingClub.currentMatchWickets, ball.Runs);
    }

    /// <summary>Lets the picture finish its wipe, then goes on. The ground's report ends before the next ball begins.</summary>
    private void GoToNextBall(float wait = 0)
    {
        if (Ground.transitionStart)
        {
            ScoreBoardScript.HideMe();
            PreviewScreenScript.HideMe();
            ClearSkip();
            Next(proceedToNextBall, Ground.transitionTime);
        }
        else
        {
            Next(proceedToNextBall, wait);
        }
    }

    /// <summary>A booster is spent with the ball that it was meant for.</summary>
    private void UpdateBoosterCount()
    {
        if (!Ground.BoosterEnableModeDependency() || !Ground.checkspecialButton())
        {
            return;
        }
        if (Sides.UserBats && CONTROLLER.PowerHitCount > 0)
        {
            PHPManager.Instance.Revise_Boosters_PowerHit(1, 1);
            AnalyticsController.Instance.logEvent("Ingame_BoostAct_SinglePowerHit");
        }
        else if (Sides.UserBowls && CONTROLLER.SpecialDeliveryCount > 0)
        {
            PHPManager.Instance.Revise_Boosters_SpDelivery(1, 1);
            AnalyticsController.Instance.logEvent("Ingame_BoostAct_SingleSpDelivery");
        }
    }
}
