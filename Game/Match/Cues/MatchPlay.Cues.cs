/*
 * Turns the events of a match into commentary cues and crowd noise: the start and end of an
 * innings, each ball, milestones, partnerships, wickets and the winning hit. Most methods read the
 * score from CONTROLLER and Sides, choose a Cue and hand it to Say; some remarks are played by
 * Ground instead. For a ball, RemarkOnStroke comes first, then RemarkOnRuns, and RemarkOnWin needs
 * the runs in the score as well. AnnounceFinalOver raises matchFinalOver, which is read for later
 * balls and wickets.
 */
namespace Game;

/// <summary>What the commentators and the crowd are told of each ball.</summary>
public abstract partial class MatchPlay
{
    /// <summary>The ball before was a dot that mattered.</summary>
    public bool prevBallDot;

    /// <summary>Whole overs at the last remark on two runs: one for each over.</summary>
    private int HasPlayTwoRuns = -1;

    public void PlayNewInningsCommentary()
    {
        Cheer(3);
        if (CONTROLLER.currentInnings == 0)
        {
            Say(ChooseWelcome());
            return;
        }
        Say(EstimateTargetDifficulty() switch
        {
            ChaseDifficulty.Easy => new Cue(CueEvent.Chase, 0, .1f),
            ChaseDifficulty.Moderate => new Cue(CueEvent.Chase, 1, .1f),
            ChaseDifficulty.Tough => new Cue(CueEvent.Chase, CONTROLLER.totalOvers >= 20 ? 3 : 2, .1f),
            _ => null,
        });
    }

    /// <summary>The first words of a match.</summary>
    protected virtual Cue? ChooseWelcome() => null;

    public string EstimateTargetDifficulty() => ChaseDifficulty.Of(CONTROLLER.totalOvers, CONTROLLER.TargetToChase);

    public void PlayMatchConclusionCommentary()
    {
        var club = Sides.BattingClub;
        Say(ConclusionCue.Of(
            CONTROLLER.totalOvers, club.currentMatchScores, CONTROLLER.TargetToChase, GroundPlay.RemainingBallsLeftSession()));
    }

    /// <summary>The last over of a chase that can still go either way.</summary>
    private void AnnounceFinalOver()
    {
        var club = Sides.BattingClub;
        // With six-ball overs, 114 to 119 balls of a 20-over innings give 19 + 1 = 20. The test
        // holds all through that over, so each call in it can say the cue.
        if (CONTROLLER.currentInnings == 1 && CONTROLLER.totalOvers == club.currentMatchBalls / RunRate.BallsOfAnOver + 1
            && CONTROLLER.TargetToChase - club.currentMatchScores <= 36 && CONTROLLER.ReqRunRate >= 3)
        {
            matchFinalOver = true;
            Say(new Cue(CueEvent.FinalOver, 0, .01f));
        }
    }

    /// <summary>Before the ball is counted.</summary>
    private void RemarkOnStroke(ScoredBall ball)
    {
        if (ball is { IsLegal: true, WicketType: WicketType.Bowled } && CONTROLLER.weatherCondition == "night")
        {
            Say(new Cue(CueEvent.StumpLights, 0));
        }
        var (facts, angle) = (ball.Facts, Ground.ReturnAngle());
        // The bounds are exclusive and differ by hand: 60 degrees counts for a right-hander only,
        // 120 for a left-hander only.
        var behindSquare = facts.IsRightHanded ? angle is > 45 and < 110 : angle is > 75 and < 135;
        if (ball is { IsLegal: true, Runs: 4 } && behindSquare && IsMistimed(facts.Timing))
        {
            // Skipping has to come before Say, or it could cut off the new remark as well.
            CONTROLLER.sndController?.SkipCommentary();
            Say(new Cue(CueEvent.GoodShot, 11));
        }
        // Balls that are not legal count here too, and a mistimed four can get this cue on top of
        // the one above.
        if (ball is { Runs: >= 4, HasDirectHit: true })
        {
            Say(new Cue(CueEvent.DirectHit, 1, .1f));
        }
        if (ball is { IsLegal: true, IsFaced: true, IsWicket: false })
        {
            RemarkOnRunning(ball);
        }
        if (CONTROLLER.sndController is { } sound)
        {
            sound.mybowlerSideChange = Ground.bowlerSide;
        }
    }

    private void RemarkOnRunning(ScoredBall ball)
    {
        // This ball is not counted yet: with six-ball overs, 13 balls bowled give 2. A two then
        // stores 2, and further twos stay silent until 18 balls are counted. The starting value of
        // -1 lets over 0 have its remark.
        var overs = Sides.BattingClub.currentMatchBalls / RunRate.BallsOfAnOver;
        switch (ball.Runs)
        {
            case 0:
                Ground.PlayDriveShotCommentary(Ground.ReturnAngle());
                break;
            // The pattern also matches when there is no sound controller; only a single marked as
            // completed keeps this quiet.
            case 1 when CONTROLLER.sndController is not { isSingleRunCompleted: true }:
                Say(new Cue(CueEvent.RunStatus, 0));
                break;
            case 2 when HasPlayTwoRuns != overs:
                HasPlayTwoRuns = overs;
                Say(new Cue(CueEvent.RunStatus, 3));
                break;
        }
    }

    /// <summary>Once the ball is counted, before its runs are.</summary>
    private void RemarkOnRuns(ScoredBall ball)
    {
        if (CONTROLLER.sndController is not { } sound || ball.IsWicket || ball.Facts.WentToSlips)
        {
            return;
        }
        // The runs still needed include those of this ball: at 146 with a target of 150, a four is
        // judged with 4 to get.
        var (club, batsman) = (Sides.BattingClub, Sides.Batter(ball.Batsman));
        var moment = new BallMoment(
            ball, currentBall, batsman.BallsPlayed, batsman.RunsScored, CONTROLLER.currentInnings == 1, CONTROLLER.totalOvers,
            club.currentMatchBalls, CONTROLLER.TargetToChase - club.currentMatchScores, CONTROLLER.ReqRunRate, matchFinalOver,
            OverTally.Of(club.ballByBallUpdate));
        SoundController.dotBallCount = moment.Over.Dots;
        if (ball.IsDot && CONTROLLER.isFreeHitBall)
        {
            sound.weightageValue = 3;
            sound.Run(sound.PlayDisAppointAmb);
        }
        // The end-of-over words replace all remarks below, so the dot has to be recorded here
        // before returning.
        if (moment.EndsLiveOver)
        {
            Ground.PlayEndOfOverCommentary(ball.Runs);
            prevBallDot = ball.IsDot;
            return;
        }
        Say(moment.OffTheMark());
        Say(moment.Running());
        if (ball.IsDot)
        {
            (var first, var then, prevBallDot) = moment.Dot();
            Say(first);
            Say(then);
        }
    }

    /// <summary>
    /// The marks fit a count of fifties: 2 is 100, 3 is 150, 4 is 200 and 6 is 300. Marks 1 and 5
    /// get no words here, and any other number falls to the generic remark.
    /// </summary>
    private void RemarkOnMilestone(int mark, int player)
    {
        Action<int>? remark = mark switch
        {
            1 or 5 => null,
            2 => Ground.PlayCenturyCommentary,
            3 => Ground.PlayHundredFiftyCommentary,
            4 => Ground.PlayTwoHundredCommentary,
            6 => Ground.PlayTripleHundredCommentary,
            _ => Ground.PlayGenericCenturyCommentary,
        };
        remark?.Invoke(player);
    }

    private void RemarkOnWin(ScoredBall ball)
    {
        // The target must be passed, not equalled: with TargetToChase at 150, the cue comes at
        // 151. A ball with no runs of its own gets none.
        if (CONTROLLER.currentInnings == 1 && Sides.BattingClub.currentMatchScores > CONTROLLER.TargetToChase && ball.Runs > 0)
        {
            Say(new Cue(CueEvent.WinningShot, ball.Runs switch { 4 => 0, 6 => 1, _ => 2 }, .1f));
        }
    }

    /// <summary>
    /// One wicket can bring up to four cues, said in this order: leg before, final over, hat-trick,
    /// and the wicket itself.
    /// </summary>
    private void DetermineFollowUpCommentary(ScoredBall ball)
    {
        if (ball.WicketType == WicketType.Lbw)
        {
            Say(new Cue(CueEvent.Decision, 5));
        }
        if (matchFinalOver)
        {
            Say(new Cue(CueEvent.LastOver, 1));
        }
        var (club, dismissed, bowler) = (Sides.BattingClub, Sides.Batter(ball.Out), Sides.CurrentBowler);
        if (IsHatTrick(bowler))
        {
            if (CONTROLLER.sndController is { } sound)
            {
                sound.hatTrick = true;
            }
            Cheer(5);
            Say(new Cue(CueEvent.FallOfWicket, 0));
        }
        // The tallies must include this wicket already, since WicketMoment tests for exactly 1
        // down or 5 to the bowler. Its first matching case wins: a batsman out for 47 gives
        // MissedFifty even if he is the bowler's fifth.
        Say(new WicketMoment(
            dismissed.RunsScored, dismissed.BallsPlayed, ball.WicketType == WicketType.RunOut, CONTROLLER.currentInnings == 0,
            club.currentMatchWickets, CONTROLLER.totalOvers, CONTROLLER.RunRate, bowler.Wicket, bowler.WicketsInBallCount,
            OverTally.Of(club.ballByBallUpdate).Wickets, currentBall).Cue());
    }

    private void CalculatePartnershipForCommentary()
    {
        var told = new PartnershipCues(
            CONTROLLER.PartnershipCommentaryIndex, CONTROLLER.Partnership50CommentaryIndex, CONTROLLER.Partnership100CommentaryIndex);
        // Next raises at most one count, and writing it back stops a repeat. At 62 runs with one
        // thirty told, 62 / 30 = 2 gives a cue and stores 2; a second call at 62 finds no new
        // thirty.
        var (now, cue) = told.Next(currentPartnership, GroundPlay.RemainingBallsLeftSession() < RunRate.BallsOfAnOver);
        (CONTROLLER.PartnershipCommentaryIndex, CONTROLLER.Partnership50CommentaryIndex, CONTROLLER.Partnership100CommentaryIndex) =
            (now.Thirties, now.Fifties, now.Hundreds);
        Say(cue);
    }

    /// <summary>
    /// The search is case-sensitive and finds the word anywhere in the text; a null timing is not
    /// mistimed.
    /// </summary>
    private static bool IsMistimed(string? timing) =>
        timing is not null && (timing.Contains("EARLY", StringComparison.Ordinal) || timing.Contains("LATE", StringComparison.Ordinal));

    /// <summary>
    /// Does nothing without a sound controller. The loudness is set before the sound is run, in a
    /// field that RemarkOnRuns also writes.
    /// </summary>
    private static void Cheer(int loudness)
    {
        if (CONTROLLER.sndController is { } sound)
        {
            sound.weightageValue = loudness;
            sound.Run(sound.PlayCheerSoundAmbience);
        }
    }
}
