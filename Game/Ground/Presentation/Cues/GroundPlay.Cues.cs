/*
 * Turns strokes, wickets, extras and decisions into cues handed to Say, and into crowd sounds sent
 * through Sound, which may be null. CommentaryForShotMade and CheckForCatchItSound may be called
 * repeatedly during a ball: each has a flag that stops a repeat, and ResetCues clears both.
 * FindRemark judges a stroke by carry, speed and pickup distance, and its remark then decides
 * cheer, crowd mood and cue. The other methods answer single events, such as a wicket or the end
 * of an over.
 */
namespace Game;

/// <summary>What commentators and crowd hear about play.</summary>
public abstract partial class GroundPlay
{
    private const float RingRadius = 45;
    private const float FreeHitDelay = 2.8f;

    /// <summary>Whoever is so far from the bat will hardly stop the ball.</summary>
    private const float OutOfReach = 58;

    /// <summary>A stroke was played, and nothing has been said of it.</summary>
    private bool playShotCommentary;

    private bool catchItSoundAttempted;

    private LoftReach Loft => LoftReach.Of(shotSelectedSide);

    /// <summary>A moment after the hit it can be seen what became of it.</summary>
    private void CommentaryForShotMade()
    {
        var isTold = edgeCatch || slipShot || overStepBall || fielderAppealForRunOut;
        // At exactly one second it still waits. A ball that is told of otherwise returns here
        // without spending playShotCommentary.
        if (!playShotCommentary || isTold || Clock.Now <= shotExecutionTime + 1)
        {
            return;
        }
        // Spent before a remark is sought, so a stroke for which FindRemark gives null is not
        // looked at again.
        playShotCommentary = false;
        if (!powerShot && StrokeOutcome.IsDefence(shotPlayed))
        {
            Say(Dice.ForShow.OneOf(new Cue(CueEvent.Shot, 2), new Cue(CueEvent.Defence, 0)));
        }
        else if (ballStatus == BallStatus.Hit && FindRemark() is { } remark)
        {
            if (remark.IsCheered)
            {
                Cheer();
            }
            Sound?.SwitchToCrowdAmbience(remark.Mood, .03f);
            Say(remark.Cue);
        }
    }

    private StrokeRemark? FindRemark()
    {
        if (powerShot)
        {
            var runsToRope = shortestBallPickupDistance > OutOfReach;
            return StrokeRemark.OfLoft(shotPlayed, ballTimingFirstBounceDistance, Loft, runsToRope);
        }
        // Either measure is enough: speed 12 with a carry of 14 is hard. If the ball is picked up
        // at 35 or nearer the result is still null, and then the crowd's mood is left alone too.
        var isHard = horizontalSpeed >= 20 || ballTimingFirstBounceDistance >= 10;
        return isHard && shortestBallPickupDistance > 35
            ? StrokeRemark.OfGroundStroke(shotPlayed, shotSelectedSide == (IsRightHander ? -3 : 3), ball2GroundMidDistance > RingRadius)
            : null;
    }

    /// <summary>A drive was cut off inside the ring.</summary>
    public void PlayDriveShotCommentary(float angle)
    {
        var fielder = OutFielders.FirstOrDefault(fielder => fielder.Body == CutSceneFielder);
        if (Sound is { fieldThrowNoRun: false } && fielder is not null && ballStatus == BallStatus.Hit && GroundPlan.FromCentre(fielder.Place) < RingRadius)
        {
            Say(DriveCue.Of(angle, IsRightHander));
        }
    }

    /// <param name="runs">Of the last ball, which is not in the score yet.</param>
    public void PlayEndOfOverCommentary(int runs)
    {
        var total = GameModelScript.runsScoredInOver + runs;
        if (total < 1)
        {
            Cheer();
        }
        var isLastOver = BattingTeam.currentMatchBalls / RunRate.BallsOfAnOver >= CONTROLLER.totalOvers;
        // With a target of 150 this holds from 142 on, counted without the last ball's runs.
        var isNearlyWon = CONTROLLER.currentInnings == 1 && BattingTeam.currentMatchScores >= CONTROLLER.TargetToChase - 8;
        if (!isLastOver && !isNearlyWon && CONTROLLER.currentInnings is 0 or 1)
        {
            Say(EndOfOverCue.Of(total, runs, ThisOver.Wickets));
        }
    }

    /// <summary>A wicket has fallen.</summary>
    public void CrowdAmbienceOutScenarios(int runs)
    {
        if (Sound is not { } sound || report is not { } ball)
        {
            return;
        }
        var balls = BattingTeam.currentMatchBalls;
        var batsman = Sides.Batter(ball.Out);
        var cheer = CrowdAfterWicket.Cheer(batsman.RunsScored, balls, runs == 0 && balls == 1, sound.hatTrick);
        // Cleared only after Cheer has been given it, so that it does not count for the next
        // wicket as well.
        sound.hatTrick = false;
        // The sign chooses cheer or groan and the size is kept as the weight: -2 stores 2 and
        // groans, 0 stores 0 and starts nothing.
        sound.weightageValue = Math.Abs(cheer);
        if (cheer != 0)
        {
            sound.Run(cheer > 0 ? sound.PlayCheerSoundAmbience : sound.PlayDisappointmentAmbience);
        }
    }

    /// <summary>Somebody stands under a high ball: the others call to him.</summary>
    private void CheckForCatchItSound()
    {
        // The limits themselves are shut out: a middle distance of 16 with a carry of 30 passes,
        // 15 or 20 does not. Failing here leaves the attempt unspent, so a later call may still
        // pass.
        if (catchItSoundAttempted || lineFreeHit || !powerShot || ball2GroundMidDistance is <= 15 or >= 20 || ballTimingFirstBounceDistance is <= 25 or >= 80)
        {
            return;
        }
        // Spent even if nobody turns out to be within 15 of the spot.
        catchItSoundAttempted = true;
        if (activeFielderNumber.Any(slot => GroundDistance(fielderTransform[slot].Position, ballCatchingSpotTransform.Position) < 15))
        {
            Sound?.PlayInGroundSounds("CatchIt");
        }
    }

    private void CueWide()
    {
        var over = ThisOver;
        Say(overStepBall ? null : new Cue(CueEvent.Extras, over.Wides >= 2 || (over.Wides == 1 && over.NoBalls >= 1) ? 5 : 3));
    }

    private void CueFreeHit()
    {
        Say(new Cue(CueEvent.Extras, 6));
        Sound?.SwitchToCrowdAmbience(2, .03f);
    }

    /// <summary>
    /// Type 1 gives 1 and type 2 gives 0; for other types null is passed.
    /// </summary>
    private void CueRunOut() => Say(runOutType is 1 or 2 ? new Cue(CueEvent.RunOut, 2 - runOutType, .1f) : null);

    private static void CueDecision(bool isOut, float delay = 0) => Say(new Cue(CueEvent.Decision, isOut ? 0 : 1, delay));

    /// <summary>The umpire decides himself. Of clear cases enough has been said.</summary>
    private void CueUmpiresRunOut()
    {
        Sound?.SwitchToCrowdAmbience(2, .03f);
        // Type 2 is answered either way, type 3 only when he is not out.
        if (runOutType == 2 || (runOutType == 3 && !isRunOut))
        {
            CueDecision(isRunOut, isRunOut ? 0 : 1.1f);
        }
    }

    /// <summary>With each ball the crowd settles a little.</summary>
    private void ResetCues()
    {
        playShotCommentary = catchItSoundAttempted = false;
        Sound?.LowerCrowdAmbienceByOneLevel();
    }
}
