namespace Game;

/// <summary>What the commentators and the crowd are told of each ball.</summary>
public sealed class MatchCues(MatchDay match, MatchRewards matchRewards, Scorer scorer)
{
    /// <summary>The last ball was a dot that ended an over or came late in an open chase; after any other dot this is false.</summary>
    public bool prevBallDot { get; private set; }

    /// <summary>The chase can still go either way in its last over.</summary>
    public bool matchFinalOver;

    /// <summary>Wickets of the over that has just ended.</summary>
    private int prevOverWickets;

    /// <summary>Whole overs at the last remark on two runs: one for each over.</summary>
    private int HasPlayTwoRuns = -1;

    /// <summary>The runs of this ball have been told: the end of its over does not tell them again.</summary>
    private bool areRunsTold;

    public void BeginInnings() => matchFinalOver = false;

    /// <param name="welcome">The first words of the match.</param>
    public static void PlayNewInningsCommentary(Cue? welcome)
    {
        Cheer(3);
        if (CONTROLLER.currentInnings == 0)
        {
            Say(welcome);
            return;
        }
        Say(EstimateTargetDifficulty() switch
        {
            ChaseDifficulty.Easy => new Cue(CueEvent.EasyChase, .1f),
            ChaseDifficulty.Moderate => new Cue(CueEvent.FairChase, .1f),
            ChaseDifficulty.Tough => new Cue(CueEvent.ToughChase, .1f),
            _ => null,
        });
    }

    private static string EstimateTargetDifficulty() => ChaseDifficulty.Of(CONTROLLER.totalOvers, CONTROLLER.TargetToChase);

    public static void PlayMatchConclusionCommentary()
    {
        var club = Sides.BattingClub;
        Say(ConclusionCue.Of(
            CONTROLLER.totalOvers, club.currentMatchScores, CONTROLLER.TargetToChase, GroundPlay.RemainingBallsLeftSession()));
    }

    /// <summary>Also asked when a match goes on in the middle of an over. A match of one over has no last one to speak of.</summary>
    public void CheckFinalOver()
    {
        var club = Sides.BattingClub;
        var overs = club.currentMatchBalls / RunRate.BallsOfAnOver;
        matchFinalOver = CONTROLLER.currentInnings == 1 && overs > 0 && CONTROLLER.totalOvers == overs + 1
            && CONTROLLER.TargetToChase - club.currentMatchScores <= 36 && CONTROLLER.ReqRunRate >= 3;
    }

    /// <summary>Once the cards are closed, which ends what was being said.</summary>
    public void AnnounceFinalOver() => Say(matchFinalOver ? new Cue(CueEvent.FinalOver, .01f) : null);

    /// <summary>Before the ball is counted.</summary>
    public void RemarkOnStroke(ScoredBall ball)
    {
        prevBallDot = areRunsTold = false;
        if (ball is { IsLegal: true, WicketType: WicketType.Bowled } && CONTROLLER.weatherCondition == "night")
        {
            Say(new Cue(CueEvent.StumpLights));
        }
        var (facts, angle) = (ball.Facts, match.Ground.ReturnAngle());
        var behindSquare = facts.IsRightHanded ? angle is > 45 and < 110 : angle is > 75 and < 135;
        if (ball is { IsLegal: true, IsFour: true, HasDirectHit: false } && behindSquare && IsMistimed(facts.Timing)
            && match.Play is not { GroundCues.HasToldFour: true })
        {
            CONTROLLER.sndController?.SkipCommentary();
            Say(new Cue(CueEvent.EdgeForFour));
        }
        if (ball is { IsBoundary: true, HasDirectHit: true })
        {
            Say(new Cue(CueEvent.DirectHitForFour, .1f));
        }
        if (ball is { IsLegal: true, IsFaced: true, IsWicket: false })
        {
            RemarkOnRunning(ball);
        }
        if (CONTROLLER.sndController is { } sound)
        {
            sound.mybowlerSideChange = match.Ground.bowlerSide;
        }
    }

    private void RemarkOnRunning(ScoredBall ball)
    {
        var overs = Sides.BattingClub.currentMatchBalls / RunRate.BallsOfAnOver;
        switch (ball.Runs)
        {
            case 0:
                match.Play?.GroundCues.PlayDriveShotCommentary(match.Ground.ReturnAngle(), match.Play.Holding.CutSceneFielder);
                break;
            case 1 or 2 when HasFirstRuns(ball):
                break;
            case 1 when CONTROLLER.sndController is not { isSingleRunCompleted: true }:
                areRunsTold = true;
                Say(new Cue(CueEvent.SingleTaken));
                break;
            case 2 when HasPlayTwoRuns != overs:
                (HasPlayTwoRuns, areRunsTold) = (overs, true);
                Say(new Cue(CueEvent.TwoTaken));
                break;
        }
    }

    /// <summary>A batsman's first runs are told as such or not at all. In a contest nobody has seen him come.</summary>
    private bool HasFirstRuns(ScoredBall ball) => match.Rules.HasMilestones && Sides.Batter(ball.Batsman).RunsScored == 0;

    /// <summary>Once the ball is counted, before its runs are.</summary>
    public void RemarkOnRuns(ScoredBall ball)
    {
        if (CONTROLLER.sndController is not { } sound || ball.IsWicket || ball.Facts.WentToSlips)
        {
            return;
        }
        var (club, batsman) = (Sides.BattingClub, Sides.Batter(ball.Batsman));
        var moment = new BallMoment(
            ball, scorer.currentBall, batsman.BallsPlayed, batsman.RunsScored, CONTROLLER.currentInnings == 1, CONTROLLER.totalOvers,
            club.currentMatchBalls, CONTROLLER.TargetToChase - club.currentMatchScores, CONTROLLER.ReqRunRate, matchFinalOver,
            OverTally.Of(club.ballByBallUpdate));
        SoundController.dotBallCount = moment.Over.Dots;
        if (ball.IsDot && CONTROLLER.isFreeHitBall)
        {
            sound.weightageValue = 3;
            sound.Run(sound.PlayDisAppointAmb);
        }
        if (moment.EndsLiveOver)
        {
            match.Play?.GroundCues.PlayEndOfOverCommentary(ball.Runs, areRunsTold);
            prevBallDot = ball.IsDot;
            return;
        }
        Say(HasFirstRuns(ball) ? moment.OffTheMark() : null);
        Say(moment.Running());
        if (ball.IsDot)
        {
            (var first, var then, prevBallDot) = moment.Dot();
            Say(first);
            Say(then);
        }
    }

    public void RemarkOnMilestone(int mark, int player)
    {
        if (match.Play is not { Milestones: var remarks })
        {
            return;
        }
        Action<int>? remark = mark switch
        {
            1 or 5 => null,
            2 => remarks.PlayCenturyCommentary,
            3 => remarks.PlayHundredFiftyCommentary,
            4 => remarks.PlayTwoHundredCommentary,
            6 => remarks.PlayTripleHundredCommentary,
            _ => remarks.PlayGenericCenturyCommentary,
        };
        remark?.Invoke(player);
    }

    public static void RemarkOnWin(ScoredBall ball)
    {
        if (CONTROLLER.currentInnings == 1 && Sides.BattingClub.currentMatchScores >= CONTROLLER.TargetToChase && ball.Runs > 0)
        {
            Say(new Cue(ball.IsSix ? CueEvent.WinningSix : ball.IsFour ? CueEvent.WinningFour : CueEvent.WinningRuns, .1f));
        }
    }

    public void DetermineFollowUpCommentary(ScoredBall ball)
    {
        if (ball.WicketType == WicketType.None)
        {
            // A life of the challenge is lost, and nobody is out.
            return;
        }
        prevOverWickets = ball.WicketType == WicketType.RunOut ? prevOverWickets : scorer.WicketsInOver;
        if (ball.WicketType == WicketType.Lbw)
        {
            Say(new Cue(CueEvent.LegBefore));
        }
        var (club, dismissed, bowler) = (Sides.BattingClub, Sides.Batter(ball.Out), Sides.CurrentBowler);
        var left = club.currentMatchWickets < CONTROLLER.totalWickets ? GroundPlay.RemainingBallsLeftSession() : 0;
        if (matchFinalOver && left > 0 && !ChaseDifficulty.IsLost(CONTROLLER.TargetToChase - club.currentMatchScores, left))
        {
            Say(new Cue(CueEvent.WicketInFinalOver));
        }
        if (bowler.HasHatTrick)
        {
            if (CONTROLLER.sndController is { } sound)
            {
                sound.hatTrick = true;
            }
            Cheer(5);
            Say(new Cue(CueEvent.HatTrick));
        }
        Say(new WicketMoment(
            dismissed.RunsScored, dismissed.BallsPlayed, ball.WicketType == WicketType.RunOut, CONTROLLER.currentInnings == 0,
            club.currentMatchWickets, CONTROLLER.totalOvers, CONTROLLER.RunRate, bowler.Wicket, bowler.WicketsInBallCount,
            OverTally.Of(club.ballByBallUpdate).Wickets, scorer.currentBall)
        { EndsInnings = left <= 0 }.Cue());
    }

    /// <summary>Nobody speaks of a stand that has ended with the innings, nor of one in a match of one over: it is about to end anyway.</summary>
    public void CalculatePartnershipForCommentary()
    {
        var told = new PartnershipCues(
            CONTROLLER.PartnershipCommentaryIndex, CONTROLLER.Partnership50CommentaryIndex, CONTROLLER.Partnership100CommentaryIndex);
        var (now, cue) = told.Next(matchRewards.currentPartnership, GroundPlay.RemainingBallsLeftSession() < RunRate.BallsOfAnOver);
        (CONTROLLER.PartnershipCommentaryIndex, CONTROLLER.Partnership50CommentaryIndex, CONTROLLER.Partnership100CommentaryIndex) =
            (now.Thirties, now.Fifties, now.Hundreds);
        Say(CONTROLLER.totalOvers > 1 && !match.inningsCompleted ? cue : null);
    }

    public void IntroduceBatsman(BatsmenInfo batsman)
    {
        var club = Sides.BattingClub;
        var left = CONTROLLER.totalOvers * RunRate.BallsOfAnOver - club.currentMatchBalls;
        var newcomer = new NextBatsman(
            club.currentMatchWickets, batsman.battingSkill, left, CONTROLLER.currentInnings == 1 && CONTROLLER.ReqRunRate >= 36);
        if (newcomer.IsCheered)
        {
            // What they have just cried about the wicket goes on.
            Cheer(3, breaksIn: false);
        }
        Say(newcomer.Cue);
    }

    /// <summary>Commentary knows the player's side better than the other one.</summary>
    public void IntroduceBowler(BowlerInfo bowler, BowlerInfo before)
    {
        var next = new NextBowler(bowler, before, CONTROLLER.BowlerType, BowlingTurns.GetCurrentOver(), CONTROLLER.totalOvers);
        if (CONTROLLER.BatTeamIndex == 0)
        {
            Say(next.OfOpponents);
            return;
        }
        Say(next.OfPlayer(hadWickets: prevOverWickets > 0, CONTROLLER.RunRate));
        prevOverWickets = next.IsReward ? 0 : prevOverWickets;
    }

    public static bool IsMistimed(string? timing) =>
        timing is not null && (timing.Contains("EARLY", StringComparison.Ordinal) || timing.Contains("LATE", StringComparison.Ordinal));

    private static void Say(Cue? cue) => cue?.Say();

    private static void Cheer(int loudness, bool breaksIn = true)
    {
        if (CONTROLLER.sndController is { } sound)
        {
            sound.weightageValue = loudness;
            sound.Run(breaksIn ? sound.PlayCheerSoundAmbience : sound.PlayCheerAmb);
        }
    }
}
