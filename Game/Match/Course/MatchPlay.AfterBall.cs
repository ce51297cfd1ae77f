namespace Game;

/// <summary>From a ball's result to the next ball: the over's end, a batsman's milestone, the replay.</summary>
public abstract partial class MatchPlay
{
    /// <summary>A boundary waits so long for its batsman to be celebrated.</summary>
    protected const float SecondsBeforeCelebration = 2.5f;

    /// <summary>The score after an innings' last ball can be read before a page covers it.</summary>
    private const float SecondsAfterLastBall = 1.5f;

    /// <summary>Scores a ball. The ground reports each ball once, when nothing can change its outcome any more.</summary>
    /// <param name="validBall">1 for a legal ball.</param>
    /// <param name="canCountBall">1 for a ball that the batsman faced, which only a wide is not.</param>
    /// <param name="catcherID">The catcher's slot; after a run-out <see cref="NewcomersEnd"/>.</param>
    public void UpdateCurrentBall(
        int validBall, int canCountBall, int runsScored, int extraRun, int batsmanID, int isWicket, int wicketType, int bowlerID,
        int catcherID, int batsmanOut, bool isBoundary)
    {
        if (CONTROLLER.currentBallUpdateToDateBase || !IsPlayed)
        {
            return;
        }
        TakeResult(new ScoredBall(
            validBall == 1, canCountBall == 1, runsScored, extraRun, batsmanID, isWicket == 1, wicketType, bowlerID,
            catcherID, batsmanOut, isBoundary)
        {
            IsOverStepped = Ground.getOverStepBall(),
            StrikerWhenCaught = Ground.GetStrikerZPos(),
            Facts = Ground.Facts,
        });
    }

    /// <summary>What has come of a ball is settled. It counts, once.</summary>
    public void TakeResult(ScoredBall ball)
    {
        if (CONTROLLER.currentBallUpdateToDateBase)
        {
            return;
        }
        CONTROLLER.currentBallUpdateToDateBase = true;
        CONTROLLER.isWicketBall = false;
        OnResult(ball);
        Replays.OnResult(ball);
        MatchCues.RemarkOnStroke(ball);
        if (!gameQuit)
        {
            action = MatchAction.None;
            Play?.Calls.EnableRun(false);
            Scorer.Score(ball);
            MatchRewards.CountForUser(ball);
            GoOnAfter(ball);
        }
    }

    /// <summary>The result of a ball is settled, and nothing has been counted yet.</summary>
    protected virtual void OnResult(ScoredBall ball)
    {
    }

    private void GoOnAfter(ScoredBall ball)
    {
        var hasMoment = ball.IsWicket || ball.IsBoundary;
        var milestones = !ball.IsWicket && checkForCelebration(ball.Runs, ball.Batsman) ? TakeMilestones() : [];
        if (milestones.Length > 0)
        {
            Run(waitForBatsmanCelebration(ball, milestones, hasMoment ? SecondsBeforeCelebration : 0));
        }
        else if (!hasMoment)
        {
            GoToNextBall(ChooseInningsEnd() ? SecondsAfterLastBall : 0);
        }
        else if (ball.IsOverStepped)
        {
            Replays.ShowBallAgain();
        }
        else
        {
            Replays.InitAnimation(Scorer.IsHatTrick && Rules.HasMilestones ? AnimationScreen.HatTrick : -1);
        }
        // The match goes on even if something of this fails, as saving might.
        OnScored(ball);
        CurrentBallUpdate();
        MatchCues.RemarkOnWin(ball);
        OnBallOver(ball);
    }

    /// <summary>A ball is counted, and nothing has been decided by it yet.</summary>
    protected virtual void OnScored(ScoredBall ball)
    {
    }

    /// <summary>A ball is counted, and it is known whether the over or the innings has ended with it.</summary>
    protected virtual void OnBallOver(ScoredBall ball)
    {
    }

    /// <summary>The over may have ended with this ball, or the innings. The match is saved with all that the ball has changed.</summary>
    private void CurrentBallUpdate()
    {
        inningsCompleted = CheckForInningsComplete();
        if (inningsCompleted)
        {
            MatchRewards.UpdateOverCompleteResult();
            MatchRewards.UpdateInningsCompleteResult();
        }
        else if (Scorer.IsOverComplete)
        {
            MatchRewards.UpdateOverCompleteResult();
            Sides.ChangeEnds();
        }
        KeepMatch();
        MatchCues.CalculatePartnershipForCommentary();
    }

    /// <summary>True when a batsman has just passed a multiple of 50 that has not been celebrated.</summary>
    public bool checkForCelebration(int runs, int playerID) => Rules.HasMilestones && HasMilestone(Sides.Batter(playerID));

    private IEnumerator<Wait> waitForBatsmanCelebration(ScoredBall ball, Milestone[] milestones, float seconds)
    {
        yield return seconds + (IsWiped ? PictureWipe.CoveredAfter : 0);

        var lasts = 3.15f;
        foreach (var milestone in milestones)
        {
            lasts = Celebrate(milestone);
        }
        yield return lasts;

        Play?.Milestones.destroyCelebrationBatsman();
        BattingControlsScript.CheckBattingMeterState();
        BatsmanCelebrationScript.HideMe();
        if (!ball.IsBoundary)
        {
            GoToNextBall();
        }
        else if (ball.IsOverStepped)
        {
            Replays.ShowBallAgain();
        }
        else
        {
            Replays.AnimationCompleted();
        }
    }

    /// <summary>Whoever has passed one.</summary>
    private static Milestone[] TakeMilestones() =>
    [
        .. new[] { CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex }.Where(player => HasMilestone(Sides.Batter(player)))
            .Select(player => new Milestone(player, ++Sides.Batter(player).centuryIndex)),
    ];

    /// <returns>How many seconds it takes.</returns>
    private float Celebrate(Milestone milestone)
    {
        var (player, mark) = milestone;
        if (CONTROLLER.sndController is { } sound)
        {
            sound.weightageValue = mark switch { <= 3 => 3, 4 => 4, _ => 5 };
            sound.Run(sound.PlayCheerAmb);
        }
        Play?.Milestones.batsmanCelebration(mark == 1 ? "halfcentury" : "century", player);
        MatchCues.RemarkOnMilestone(mark, player);
        BatsmanCelebrationScript.ShowMe(CONTROLLER.BattingTeamIndex, player);
        ScoreBoardScript.HideMe();
        PreviewScreenScript.HideMe();
        BattingControlsScript.HideBattingMeter();
        return Play?.Milestones.setcelebration_time() ?? 0;
    }

    private static bool HasMilestone(BatsmenInfo batsman) => batsman.RunsScored / 50 == batsman.centuryIndex + 1;

    /// <param name="Mark">1 for 50 runs, 2 for 100.</param>
    private sealed record Milestone(int Player, int Mark);

    /// <param name="isOurs">The match itself asked for the replay that has ended.</param>
    public virtual void GoOnAfterReplay(bool isOurs)
    {
        if (Wickets.IsWicketBall)
        {
            Wickets.InitBatsmanInfo();
        }
        else if (isOurs)
        {
            Next(CheckForOverComplete);
        }
    }

    /// <summary>Lets the picture finish its wipe, then goes on. The ground's report ends before the next ball begins.</summary>
    /// <param name="wait">Seconds in which the score can be read.</param>
    protected void GoToNextBall(float wait = 0)
    {
        var wipes = 0f;
        if (IsWiped)
        {
            ScoreBoardScript.HideMe();
            PreviewScreenScript.HideMe();
            Replays.SpaceTextValue();
            wipes = PictureWipe.CoveredAfter;
        }
        if (wait > 0)
        {
            After(wipes, ShowScoreAgain);
        }
        Next(proceedToNextBall, wipes + wait);
    }

    /// <summary>Brings back the strip where the umpire's signal or a replay has hidden it.</summary>
    private void ShowScoreAgain()
    {
        if (!ScoreBoardScript.Owner.On)
        {
            ScoreBoardScript.ShowMe();
            ScoreBoardScript.HidePause(true);
        }
    }
}
