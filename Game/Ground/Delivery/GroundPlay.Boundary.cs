namespace Game;

/// <summary>The rope, and the boards behind it.</summary>
public abstract partial class GroundPlay
{
    private const float BoardsRadius = 70.2f, BoardsHeight = 1.4f;

    /// <summary>Seconds from the umpire's signal to the report.</summary>
    private const float AfterFour = .85f, AfterSix = .25f;

    private const int RuefulWays = 3;

    /// <summary>Seconds in which the bowler turns away from the batsmen.</summary>
    private const float TurnsAway = .7f;

    public bool ballOverTheFence;

    private Routine? boundarySequence;

    /// <summary>True while a boundary is being signalled.</summary>
    public bool boundaryActionStatus() => boundarySequence is { Running: true };

    private void ScanForBoundaryOrSix()
    {
        ball2GroundMidDistance = GroundDistance(ballTransform.Position, groundCenterPointTransform.Position);
        if (ball2GroundMidDistance > groundRadius && !ballOnboundaryLine && ballStatus != BallStatus.Bowled && !IsCatchOnTheRope())
        {
            CrossTheRope();
        }
        if (ball2GroundMidDistance > BoardsRadius && !ballBoundaryReflection && !ballOverTheFence)
        {
            if (ballTransform.Position.Y > BoardsHeight)
            {
                ballOverTheFence = true;
            }
            else
            {
                BallRebouncesFromBoundary();
            }
        }
        // A six is caught, or hits a seat.
        if (ballOverTheFence && IsAmongSpectators(ballTransform.Position))
        {
            Ball.Hold();
        }
    }

    private void CrossTheRope()
    {
        ballOnboundaryLine = isDead = true;
        canTakeRun = ballBoundaryReflection = false;
        CheckForRopeLineBallPhysics();
        disableRunCancelBtn();
        ParticleRendererManager.StopRenderingAll();
        // What was run before a throw at the stumps went wide counts besides the four that it gives away.
        var before = isDirectHitMissed ? currentBallNoOfRuns : 0;
        if (ballHitTheBall)
        {
            currentBallNoOfRuns = isDirectHitMissed ? 4 : canBe4or6;
            if (!isDirectHitMissed)
            {
                MeasureSix();
                PlayBoundaryCues();
                ReactToBoundary();
            }
            runsBeforeTheRope = before;
            boundarySequence = Run(SignalBoundary(currentBallNoOfRuns + before));
        }
        else
        {
            currentBallNoOfRuns = 4 + before;
            boundarySequence = Run(SignalExtras());
        }
    }

    /// <summary>The batsmen enjoy it; the bowler goes back to his mark, and the keeper will get no throw any more.</summary>
    private void ReactToBoundary()
    {
        strikerScript.Rejoice(currentBallNoOfRuns == 6 ? "JoyOfSix" : "JoyOfFour", stump2Spot);
        runnerScript.Rejoice("JoyForPartner", batsmanTransform);
        if (!bowlerCanField)
        {
            fielder10Action = BowlerAction.Finish;
            var bowler = BowlerInField;
            React(bowler, $"RuesBoundary{1 + BattingTeam.currentMatchBalls % RuefulWays}");
            bowler.TurnTo(bowler.Place + new Vector3(MathF.Sign(bowler.Place.X - batsmanTransform.Position.X), 0, -.7f), TurnsAway);
        }
        if (WicketKeeperReachedToStump)
        {
            wicketKeeperAnimation.crossFadeCatch("Keeper_PreBowlingIdle02", .1f);
        }
    }

    /// <summary>The strip tells how far a big one went.</summary>
    private void MeasureSix()
    {
        if (currentBallNoOfRuns == 6)
        {
            CONTROLLER.SixDistance = (int)ballTimingFirstBounceDistance;
            GameModelScript.ScoreBoardScript.UpdateStripText(0);
        }
    }

    /// <summary>The bat has sent the ball over the rope.</summary>
    protected virtual IEnumerator<Wait> SignalBoundary(int runs)
    {
        if (overStepBall)
        {
            yield return .5f;
            showUmpireBoundaryAction();
            yield return 2.25f;
            yield return Run(SignalBall());
            ReportBall(BallReport.NoBall(runs) with { IsBoundary = true });
            yield break;
        }
        yield return lineFreeHit ? 1.5f : 2;
        showUmpireBoundaryAction();
        yield return currentBallNoOfRuns == 6 ? AfterSix : AfterFour;
        ReportBall(new BallReport(Runs: runs, IsBoundary: true));
    }

    /// <summary>Nobody hit the ball: four byes, or four more wides.</summary>
    private IEnumerator<Wait> SignalExtras()
    {
        yield return .3f;
        yield return Run(SignalBall());
        if (overStepBall)
        {
            ReportAfterReplay(BallReport.Wide(runs: 4));
        }
        else
        {
            ReportBall(BallAsItStands);
        }
    }

    private void CheckForRopeLineBallPhysics()
    {
        if (ballNoOfBounce <= RollsAfter || ballTransform.Position.Y >= .1f)
        {
            return;
        }
        var (height, length) = FieldBounce.OffTheRope(horizontalSpeed);
        var speed = horizontalSpeed * .4f;
        Ball.Hop(Ball.Flight with { Speed = speed, Height = height, PhaseRate = 180 * speed / length });
    }

    private void BallRebouncesFromBoundary()
    {
        Ball.Bend(Ball.Flight with
        {
            Angle = (ballAngle + 180 + Dice.Below(-20, 20)) % 360,
            Speed = action == GroundAction.BeforeContact ? 0 : horizontalSpeed * .2f,
            PhaseRate = ballProjectileAnglePerSecond * 1.5f,
        });
        Sound?.PlayNoise(FieldNoise.Boards);
        canApplyFriction = applyBallFriction = ballBoundaryReflection = true;
    }
}
