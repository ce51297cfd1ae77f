namespace Game;

/// <summary>The ball is over the rope: what it counts, how everybody takes it, and the umpire's signal.</summary>
public sealed class OverTheRope(
    FieldOfPlay play, BallEnd ballEnd, BallInPlay ballInPlay, BowlerAtStumps bowlerAtStumps, GroundCues groundCues,
    KeeperAtStumps keeperAtStumps, Running running, Umpiring umpiring)
{
    /// <summary>Seconds from the umpire's signal to the report.</summary>
    private const float SecondsAfterFour = .85f;
    private const float SecondsAfterSix = .25f;

    private Routine? boundarySequence;

    /// <summary>True while a boundary is being signalled.</summary>
    public bool boundaryActionStatus() => boundarySequence is { Running: true };

    public void OnCrossed()
    {
        running.StopRunning();
        ParticleRendererManager.StopRenderingAll();
        var (isHit, isThrown) = (play.ballHitTheBall, play.isDirectHitMissed);
        if (isThrown)
        {
            // A throw that is taken counts the run of a batsman who dived home; this one is not.
            running.CountDivedRun();
        }
        // What was run before a throw at the stumps went wide counts besides the four that it gives away.
        play.currentBallNoOfRuns = ballInPlay.canBe4or6 + (isThrown ? play.currentBallNoOfRuns : 0);
        if (isHit && !isThrown)
        {
            MeasureSix();
            play.ReactToBoundary();
        }
        else if (!isThrown)
        {
            GroundCues.CueByes(ballEnd.BallAsItStands.IsLegal);
        }
        boundarySequence = play.Run(isHit ? play.SignalBoundary() : SignalExtras());
    }

    /// <summary>A boundary is told, the batsmen enjoy it, the bowler does not, and the keeper will get no throw any more.</summary>
    public void ReactToBoundary()
    {
        groundCues.PlayBoundaryCues();
        play.strikerScript.Rejoice(ballInPlay.IsSix ? "JoyOfSix" : "JoyOfFour", play.stump2Spot);
        play.runnerScript.Rejoice("JoyForPartner", play.batsmanTransform);
        bowlerAtStumps.RueBoundary();
        if (keeperAtStumps.WicketKeeperReachedToStump)
        {
            play.wicketKeeperAnimation.crossFadeCatch("Keeper_PreBowlingIdle02", .1f);
        }
    }

    /// <summary>The strip tells how far a big one went.</summary>
    private void MeasureSix()
    {
        if (ballInPlay.IsSix)
        {
            CONTROLLER.SixDistance = (int)ballInPlay.ballTimingFirstBounceDistance;
            play.GameModelScript.ScoreBoardScript.UpdateStripText(0);
        }
    }

    /// <summary>The ball was hit, and is over the rope.</summary>
    public IEnumerator<Wait> SignalBoundary()
    {
        yield return play.lineFreeHit ? 1.5f : 2;
        umpiring.showUmpireBoundaryAction();
        yield return play.overStepBall ? umpiring.noBallActionWaitTime : ballInPlay.IsSix ? SecondsAfterSix : SecondsAfterFour;
        ballEnd.ReportBall(ballEnd.BallAsItStands);
    }

    /// <summary>Nobody hit the ball: four byes, or four more wides.</summary>
    private IEnumerator<Wait> SignalExtras()
    {
        yield return .3f;
        yield return play.Run(umpiring.SignalBall());
        if (play.overStepBall)
        {
            ballEnd.ReportAfterReplay(ballEnd.BallAsItStands);
        }
        else
        {
            ballEnd.ReportBall(ballEnd.BallAsItStands);
        }
    }

    public void Reset() => boundarySequence?.Halt();
}
