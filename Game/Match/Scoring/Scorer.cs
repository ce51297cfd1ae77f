namespace Game;

/// <summary>Counts every ball, once: for the sides, for the players and for the over in progress.</summary>
public sealed class Scorer(MatchDay match, PlayerSkills playerSkills)
{
    /// <summary>Legal balls of a long match in which only two men may stand in the deep.</summary>
    private const int PowerPlayBalls = 6 * RunRate.BallsOfAnOver;

    /// <summary>A ball counts, and its runs do not yet.</summary>
    public event Action<ScoredBall>? BallIsCounted;

    public event Action<ScoredBall>? WicketHasFallen;

    /// <summary>The last legal ball of the over, from 0; -1 before the first.</summary>
    public int currentBall = -1;

    public int runsScoredInOver { get; private set; }

    /// <summary>Without run-outs.</summary>
    public int WicketsInOver { get; private set; }

    /// <summary>Boundaries of this over.</summary>
    public int continousBoundaryCount;

    /// <summary>Runs of the last ball, without its extras.</summary>
    public int transferRunScore { get; private set; }

    /// <summary>The last ball was hit to the rope or over it.</summary>
    public bool hasHitBoundary { get; private set; }

    /// <summary>The last ball was the third wicket in a row.</summary>
    public bool IsHatTrick { get; private set; }

    /// <summary>Score and overs as the strip and the cards show them, wickets first.</summary>
    public string ScoreStr = "", ExtraStr = "", OversStr = "";

    /// <summary>For a free hit the field stays as it was, unless another striker faces it.</summary>
    public bool IsFieldHeld => match.Ground.getLineFreeHitBall() && CONTROLLER.noBallFacedBatsmanId == CONTROLLER.StrikerIndex;

    public bool IsOverComplete => currentBall == RunRate.BallsOfAnOver - 1;

    public void ResetPlayerScores()
    {
        foreach (var club in new[] { Sides.UserClub, Sides.OpponentClub })
        {
            club.currentMatchScores = club.currentMatchBalls = club.currentMatchWickets = club.currentMatchExtras = 0;
        }
        foreach (var side in CONTROLLER.PlayingTeamList)
        {
            side.inningsPlayed = "no";
        }
        foreach (var player in CONTROLLER.PlayingTeamList.SelectMany(side => side.PlayerList))
        {
            var (batting, bowling) = (player.BatsmanList, player.BowlerList);
            batting.Status = batting.Status1 = "";
            batting.RunsScored = batting.BallsPlayed = batting.Fours = batting.Sixes = batting.FOW = batting.centuryIndex = 0;
            bowling.RunsGiven = bowling.BallsBowled = bowling.Maiden = bowling.Wicket = 0;
            bowling.maxBallInMatch = bowling.WicketsInBallCount = 0;
        }
    }

    public void BeginInnings()
    {
        (CONTROLLER.overData, CONTROLLER.RunRate) = ("", 0);
        DeliveryRecords.NewInnings();
        ForgetOver();
        WriteScore();
    }

    /// <summary>The computer has answered them with another field.</summary>
    public void OnFieldChanged() => continousBoundaryCount = 0;

    public void BeginOver()
    {
        CONTROLLER.overData = OverRecord.EndOver(CONTROLLER.overData);
        continousBoundaryCount = 0;
        ForgetOver();
    }

    private void ForgetOver()
    {
        (currentBall, runsScoredInOver, WicketsInOver) = (-1, 0, 0);
        CONTROLLER.RunsInAOver = CONTROLLER.WideInAOver = CONTROLLER.DotInAOver = 0;
    }

    /// <summary>Hands the over to the saved match.</summary>
    public void Keep()
    {
        (AutoSave.currentBall, AutoSave.runsScoredInOver, AutoSave.WicketsInOver) = (currentBall, runsScoredInOver, WicketsInOver);
        AutoSave.ballUpdate = string.Join('$', Sides.BattingClub.ballByBallUpdate);
        (CONTROLLER.strikerPartnershipRuns, CONTROLLER.strikerPartnershipBall) =
            (Sides.Striker.currPatnerShipRuns, Sides.Striker.currPatnerShipBalls);
        (CONTROLLER.NonstrikerPartnershipRuns, CONTROLLER.NonstrikerPartnershipBall) =
            (Sides.NonStriker.currPatnerShipRuns, Sides.NonStriker.currPatnerShipBalls);
    }

    /// <summary>Goes on with the over of the saved match.</summary>
    public void GoOn()
    {
        (currentBall, runsScoredInOver, WicketsInOver) = (AutoSave.currentBall, AutoSave.runsScoredInOver, AutoSave.WicketsInOver);
        (Sides.Striker.currPatnerShipRuns, Sides.Striker.currPatnerShipBalls) =
            (CONTROLLER.strikerPartnershipRuns, CONTROLLER.strikerPartnershipBall);
        (Sides.NonStriker.currPatnerShipRuns, Sides.NonStriker.currPatnerShipBalls) =
            (CONTROLLER.NonstrikerPartnershipRuns, CONTROLLER.NonstrikerPartnershipBall);
        var codes = AutoSave.ballUpdate.Split('$');
        if (codes[0].Length > 0)
        {
            Sides.BattingClub.ballByBallUpdate = [.. codes];
        }
        WriteScore();
    }

    public void Score(ScoredBall ball)
    {
        var (club, batsman, bowler) = (Sides.BattingClub, Sides.Batter(ball.Batsman), Sides.Bowler(ball.Bowler));
        (transferRunScore, hasHitBoundary) = (ball.Runs, ball is { IsBoundary: true, HasDirectHit: false });
        CONTROLLER.CurrentBall++;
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
            match.CutScenesScript.Occasions.fielderFrustrationCutSceneShown = false;
            match.Play?.GroundCues.ForgetOneBounce();
        }
        BallIsCounted?.Invoke(ball);

        CountRuns(ball, club, batsman, bowler);
        WriteScore();
        playerSkills.Change(ball, batsman, bowler);
        CountOutcome(ball, batsman);
        IsHatTrick = bowler.HasHatTrick;
        if (IsHatTrick)
        {
            bowler.WicketsInBallCount = 0;
        }
        match.ScoreBoardScript.UpdateCurrentBallInfo();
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
        var trace = match.Ground.Trace;
        if (ball.IsLegal)
        {
            trace.MendFlight();
            DeliveryRecords.AddFlight(currentBall + 1, trace);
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
            WicketsInOver += ball.WicketType == WicketType.RunOut ? 0 : 1;
            WicketHasFallen?.Invoke(ball);
            WriteScore();
            match.Play?.GroundCues.CrowdAmbienceOutScenarios(ball.Runs);
        }
        else
        {
            Sides.Bowler(ball.Bowler).WicketsInBallCount = 0;
            batsman.Fours += ball.IsFour ? 1 : 0;
            batsman.Sixes += ball.IsSix ? 1 : 0;
            continousBoundaryCount += ball.IsBoundary ? 1 : 0;
            ChangeStrike(ball);
        }
        CONTROLLER.isBatsmanOut = CONTROLLER.isWicketBall;
        CONTROLLER.overData += OverRecord.Of(ball);
        match.ScoreBoardScript.UpdateScoreCard();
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

    /// <summary>Runs for a hundred balls; 0 before the first ball.</summary>
    public static int GetStrikeRate(int playerID)
    {
        var batsman = Sides.Batter(playerID);
        return batsman.BallsPlayed < 1 ? 0 : (int)((float)batsman.RunsScored / batsman.BallsPlayed * 100);
    }

    /// <summary>The overs of the batting side; the power play and the rates follow them.</summary>
    public string GetOverStr()
    {
        var club = Sides.BattingClub;
        var (runs, balls) = (club.currentMatchScores, club.currentMatchBalls);
        CONTROLLER.PowerPlay = match.Rules.HasPowerPlay && MatchDay.IsLongMatch && balls < PowerPlayBalls;
        if (balls > 0)
        {
            CONTROLLER.RunRate = RunRate.Of(runs, balls);
        }
        var left = club.actualOvers * RunRate.BallsOfAnOver - balls;
        if (CONTROLLER.currentInnings == 1 && left > 0)
        {
            CONTROLLER.ReqRunRate = RunRate.Of(CONTROLLER.TargetToChase - runs, left);
        }
        return RunRate.Overs(balls);
    }

    /// <summary>The texts of the strip and the cards.</summary>
    private void WriteScore()
    {
        var club = Sides.BattingClub;
        ScoreStr = club.Score;
        ExtraStr = $"{club.currentMatchExtras}";
        OversStr = $"{GetOverStr()}({club.actualOvers})";
    }
}
