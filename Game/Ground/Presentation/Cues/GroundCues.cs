namespace Game;

/// <summary>What commentators and crowd hear about play.</summary>
public sealed partial class GroundCues(FieldOfPlay play, BallInPlay ballInPlay, Batting batting)
{
    private const float RingRadius = 45;
    public const float FreeHitDelay = 2.8f;

    /// <summary>Whoever is so far from the bat will hardly stop the ball.</summary>
    public const float OutOfReach = 58;

    /// <summary>Nothing has been said yet of the stroke.</summary>
    private bool playShotCommentary;

    /// <summary>The stroke has been called a poor one.</summary>
    private bool hasBlamedStroke;

    private bool catchItSoundAttempted;

    /// <summary>The crowd has cheered before this ball's wicket is scored: it does not groan over it then.</summary>
    private bool hasCheeredWicket;

    public LoftReach Loft => LoftReach.Of(batting.shotSelectedSide);

    /// <summary>A moment after the hit it can be seen what became of it.</summary>
    /// <param name="pickupDistance">Metres from the bat to where somebody will have the ball.</param>
    public void CommentaryForShotMade(float pickupDistance)
    {
        var isTold = play.edgeCatch || batting.slipShot || play.overStepBall || play.fielderAppealForRunOut;
        if (!playShotCommentary || !play.ballHitTheBall || isTold || Clock.Now <= batting.shotExecutionTime + 1)
        {
            return;
        }
        playShotCommentary = false;
        if (!batting.powerShot && StrokeOutcome.IsDefence(batting.shotPlayed))
        {
            Say(StrokeRemark.OfDefence(batting.shotPlayed));
        }
        else if (play.ballStatus == BallStatus.Hit && FindRemark(pickupDistance) is { } remark)
        {
            if (remark.IsCheered)
            {
                Cheer();
            }
            Sound?.SwitchToCrowdAmbience(remark.Mood, .03f);
            hasBlamedStroke = remark.Cue is { Event: CueEvent.PoorLoft };
            Say(remark.Cue);
        }
    }

    private StrokeRemark? FindRemark(float pickupDistance)
    {
        var isMistimed = MatchCues.IsMistimed(batting.TimingWord);
        if (batting.powerShot)
        {
            return StrokeRemark.OfLoft(batting.shotPlayed, ballInPlay.ballTimingFirstBounceDistance, Loft, isMistimed);
        }
        var isHard = play.horizontalSpeed >= 20 || ballInPlay.ballTimingFirstBounceDistance >= 10;
        return isHard && pickupDistance > 35
            ? StrokeRemark.OfGroundStroke(batting.shotPlayed, batting.shotSelectedSide == -3,
                ballInPlay.ball2GroundMidDistance > RingRadius, isMistimed)
            : null;
    }

    /// <summary>A drive was cut off inside the ring, and nobody ran.</summary>
    public void PlayDriveShotCommentary(float angle, SceneObject? taker)
    {
        var fielder = play.OutFielders.FirstOrDefault(fielder => fielder.Body == taker);
        if (Sound is { fieldThrowNoRun: false } && fielder is not null && play.ballHitTheBall && !play.takingRun
            && GroundPlan.FromCentre(fielder.Place) < RingRadius)
        {
            Say(DriveCue.Of(angle, play.IsRightHander));
        }
    }

    /// <param name="runs">Of the last ball, which is not in the score yet.</param>
    public void PlayEndOfOverCommentary(int runs, bool areTold)
    {
        var total = play.GameModelScript.Scorer.runsScoredInOver + runs;
        if (total < 1)
        {
            Cheer();
        }
        var isLastOver = Sides.BattingClub.currentMatchBalls / RunRate.BallsOfAnOver >= CONTROLLER.totalOvers;
        var isNearlyWon = CONTROLLER.currentInnings == 1 && Sides.BattingClub.currentMatchScores >= CONTROLLER.TargetToChase - 8;
        if (!isLastOver && !isNearlyWon && CONTROLLER.currentInnings is 0 or 1)
        {
            Say(EndOfOverCue.Of(total, runs, areTold, ThisOver.Wickets));
        }
    }

    /// <summary>The player's side has lost.</summary>
    public void CheckLostScenario() => Say(LossCue.Of(Sides.UserBats, Sides.UserBats ? CalculateBattingLossPercentage() : CalculateBowlingLossPercentage()));

    /// <summary>What the chase lacked of its target.</summary>
    public static float CalculateBattingLossPercentage() => 100 - 100f * Sides.BattingClub.currentMatchScores / CONTROLLER.TargetToChase;

    /// <summary>What the chase had left of its overs.</summary>
    public static float CalculateBowlingLossPercentage() =>
        100 - 100f * Sides.BattingClub.currentMatchBalls / (CONTROLLER.totalOvers * RunRate.BallsOfAnOver);

    /// <summary>A wicket has fallen. At a lost life the crowd has groaned already, and nobody is out.</summary>
    public void CrowdAmbienceOutScenarios(int runs)
    {
        if (Sound is not { } sound || play.report is not { IsLife: false } ball)
        {
            return;
        }
        var balls = Sides.BattingClub.currentMatchBalls;
        var batsman = Sides.Batter(ball.Out);
        var cheer = CrowdAfterWicket.Cheer(batsman.RunsScored, balls, runs == 0 && balls == 1, sound.hatTrick);
        sound.hatTrick = false;
        cheer = hasCheeredWicket ? Math.Max(0, cheer) : cheer;
        sound.weightageValue = Math.Abs(cheer);
        if (cheer != 0)
        {
            sound.Run(cheer > 0 ? sound.PlayCheerSoundAmbience : sound.PlayDisappointmentAmbience);
        }
    }

    /// <summary>Somebody stands under a high ball: the others call to him.</summary>
    public void CheckForCatchItSound(IEnumerable<Fielder> chasers)
    {
        if (catchItSoundAttempted || play.lineFreeHit || !batting.powerShot || ballInPlay.ball2GroundMidDistance is <= 15 or >= 20
            || ballInPlay.ballTimingFirstBounceDistance is <= 25 or >= 80)
        {
            return;
        }
        catchItSoundAttempted = true;
        if (chasers.Any(fielder => GroundPlan.Distance(fielder.Place, play.ballCatchingSpotTransform.Position) < 15))
        {
            Sound?.PlayInGroundSounds("CatchIt");
        }
    }

    public void CueWide()
    {
        var over = ThisOver;
        Say(play.overStepBall || !play.wideBall ? null : new Cue(over.Wides >= 2 || (over.Wides == 1 && over.NoBalls >= 1) ? CueEvent.ManyWides : CueEvent.Wide));
    }

    /// <summary>Said once in an over, and not after a boundary, of which there is more to say.</summary>
    public void CueFreeHit()
    {
        Say(new Cue(CueEvent.FreeHit));
        Sound?.SwitchToCrowdAmbience(2, .03f);
    }

    /// <param name="type">See <see cref="Appeals.runOutType"/>.</param>
    public static void CueRunOut(int type) => Say(type is 1 or 2 ? new Cue(type == 1 ? CueEvent.RunOut : CueEvent.RunOutAppeal, .1f) : null);

    /// <summary>Of a stumping or a run-out, as the answer is given.</summary>
    public void CueDecision(bool isOut, float delay = 0) => Say(new Cue(
        play.isStumpingAppeal ? isOut ? CueEvent.Stumped : CueEvent.NotStumped : isOut ? CueEvent.GivenOut : CueEvent.GivenNotOut, delay));

    /// <summary>The umpire decides himself. Of clear cases enough has been said.</summary>
    public void CueUmpiresRunOut(int type)
    {
        Sound?.SwitchToCrowdAmbience(2, .03f);
        if (type == 2 || (type == 3 && !play.isRunOut))
        {
            CueDecision(play.isRunOut, play.isRunOut ? 0 : 1.1f);
        }
    }

    /// <summary>In one that is gone on with, nobody knows how long they have waited for a boundary.</summary>
    public void NewInnings()
    {
        prevBoundary = prevSix = Sides.BattingClub.currentMatchBalls;
        Sound?.ForgetInnings();
    }

    /// <summary>With each ball the crowd settles a little.</summary>
    public void ResetCues()
    {
        playShotCommentary = true;
        catchItSoundAttempted = batsmanMilestoneCommentaryPlayed = hasCheeredWicket = HasToldFour = hasBlamedStroke = false;
        Sound?.LowerCrowdAmbienceByOneLevel();
    }
}
