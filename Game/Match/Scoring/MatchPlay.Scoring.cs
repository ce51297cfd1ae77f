namespace Game;

/// <summary>Every ball is scored once, in one go.</summary>
public abstract partial class MatchPlay
{
    /// <summary>Runs of the last ball, without its extras.</summary>
    public int transferRunScore;

    /// <summary>The last ball was hit to the rope or over it.</summary>
    private bool hasHitBoundary;

    /// <summary>Scores a ball. The ground reports each ball once, when nothing can change its outcome any more.</summary>
    /// <param name="validBall">1 for a legal ball.</param>
    /// <param name="canCountBall">1 for a ball that the batsman faced, which only a wide is not.</param>
    /// <param name="catcherID">The catcher's slot; after a run-out 1 where the new batsman goes to the bowler's end.</param>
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
        BeginScoring(ball);
        if (!gameQuit)
        {
            Score(ball);
            GoOnAfter(ball);
        }
    }

    /// <summary>The result of a ball is settled, and nothing has been counted yet.</summary>
    protected virtual void OnResult(ScoredBall ball)
    {
    }

    private void BeginScoring(ScoredBall ball)
    {
        CONTROLLER.isWicketBall = MatchCues.prevBallDot = false;
        OnResult(ball);
        Replays.savedWicketType = ball.WicketType;
        (transferRunScore, hasHitBoundary) = (ball.Runs, ball is { IsBoundary: true, HasDirectHit: false });
        MatchCues.RemarkOnStroke(ball);
    }

    private void Score(ScoredBall ball)
    {
        var (club, batsman, bowler) = (Sides.BattingClub, Sides.Batter(ball.Batsman), Sides.Bowler(ball.Bowler));
        CONTROLLER.CurrentBall++;
        BattingInput.EnableRun(false);
        if (ball.IsLegal)
        {
            currentBall++;
            club.currentMatchBalls++;
            CONTROLLER.FullAdCounter++;
            bowler.BallsBowled++;
        }
        if (BallCode.Of(ball) is { Length: > 0 } code)
        {
            club.ballByBallUpdate.Add(code);
        }
        RecordWay(ball);
        batsman.BallsPlayed += ball.IsFaced ? 1 : 0;
        if (ball.IsLegal && club.currentMatchBalls % 24 == 0)
        {
            CutScenesScript.fielderFrustrationCutSceneShown = Ground.oneBounceCommentaryPlayed = false;
        }
        MatchCues.RemarkOnRuns(ball);

        CountRuns(ball, club, batsman, bowler);
        WriteScore();
        PlayerSkills.Change(ball, batsman, bowler);
        CountOutcome(ball, batsman);
        MatchRewards.CountForUser(ball, bowler);
        if (bowler.WicketsInBallCount is > 0 and var row && row % 3 == 0)
        {
            bowler.WicketsInBallCount = 0;
        }
        ScoreBoardScript.UpdateCurrentBallInfo();
        // A wide does not use up a free hit.
        CONTROLLER.isFreeHitBall = ball.IsOverStepped || (CONTROLLER.isFreeHitBall && !ball.IsLegal);
        if (ball.IsOverStepped)
        {
            CONTROLLER.noBallFacedBatsmanId = ball.Batsman;
        }
    }

    /// <summary>Every run counts for the club and against the bowler, byes too.</summary>
    private void CountRuns(ScoredBall ball, TeamInfo club, BatsmenInfo batsman, BowlerInfo bowler)
    {
        club.currentMatchScores += ball.Total;
        club.currentMatchExtras += ball.Extras;
        bowler.RunsGiven += ball.Total;
        batsman.RunsScored += ball.Runs;
        if (ball.IsLegal || ball.IsOverStepped)
        {
            batsman.currPatnerShipRuns += ball.Runs;
            batsman.currPatnerShipBalls++;
        }
        runsScoredInOver += ball.Total;
        CONTROLLER.DotInAOver += ball.IsDot ? 1 : 0;
        CONTROLLER.WideInAOver += ball is { IsFaced: false, Extras: > 0 } ? 1 : 0;
    }

    /// <summary>Keeps the ball's way for the charts between overs.</summary>
    private void RecordWay(ScoredBall ball)
    {
        var trace = Ground.Trace;
        if (ball.IsLegal)
        {
            trace.MendFlight(currentBallOriginPos);
            DeliveryRecords.AddFlight(currentBall + 1, currentBallOriginPos, trace);
            trace.ForgetFlight();
        }
        else if (!ball.IsOverStepped)
        {
            return;
        }
        CONTROLLER.TotalMatchBalls++;
        CONTROLLER.WagonWheelRuns += ball.Runs;
        trace.MendBounces(ball);
        if (Sides.UserBats)
        {
            DeliveryRecords.AddShot(ball.Batsman, ball.IsLegal && ball.Runs is 5 or > 6 ? 0 : ball.Runs, trace);
        }
    }

    private void CountOutcome(ScoredBall ball, BatsmenInfo batsman)
    {
        if (ball.IsWicket)
        {
            CONTROLLER.isWicketBall = true;
            PlayerSkills.ChangeOfDismissed(Sides.Batter(ball.WicketType == WicketType.RunOut ? ball.Out : ball.Batsman));
            WicketBall(ball);
            Ground.CrowdAmbienceOutScenarios(ball.Runs);
        }
        else
        {
            Sides.Bowler(ball.Bowler).WicketsInBallCount = 0;
            if (ball.IsBoundary)
            {
                CountBoundary(ball, batsman);
            }
            ChangeStrike(ball);
        }
        CONTROLLER.isBatsmanOut = CONTROLLER.isWicketBall;
        CONTROLLER.overData += OverRecord.Of(ball);
        ScoreBoardScript.UpdateScoreCard();
    }

    private void CountBoundary(ScoredBall ball, BatsmenInfo batsman)
    {
        batsman.Fours += ball.IsFour ? 1 : 0;
        batsman.Sixes += ball.IsSix ? 1 : 0;
        continousBoundaryCount++;
        if (!ball.IsOverStepped && !checkForCelebration(ball.Runs, ball.Batsman))
        {
            Replays.InitAnimation(-1);
        }
    }

    /// <summary>Odd runs change the ends, also with the four of an overthrow; so do odd byes after the keeper's miss.</summary>
    private static void ChangeStrike(ScoredBall ball)
    {
        if (ball.Runs % 2 == 1)
        {
            Sides.ChangeEnds();
        }
        if (ball.IsMissedByKeeper && (ball.Facts.HasByes ? ball.Extras : ball.Extras - 1) % 2 == 1)
        {
            Sides.ChangeEnds();
        }
    }
}
