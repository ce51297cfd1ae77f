namespace Game;

/// <summary>The rope, and the boards behind it.</summary>
public sealed partial class BallInPlay
{
    /// <summary>Metres from the middle, and above the ground.</summary>
    private const float BoardsRadius = 70.2f;
    private const float BoardsHeight = 1.4f;

    /// <summary>Seconds from the umpire's signal to the report.</summary>
    private const float SecondsAfterFour = .85f;
    private const float SecondsAfterSix = .25f;

    private const int RuefulWays = 3;

    /// <summary>Seconds in which the bowler turns away from the batsmen.</summary>
    private const float TurningSeconds = .7f;

    public bool ballOverTheFence;

    public Routine? boundarySequence;

    /// <summary>True while a boundary is being signalled.</summary>
    public bool boundaryActionStatus() => boundarySequence is { Running: true };

    public void ScanForBoundaryOrSix()
    {
        ball2GroundMidDistance = GroundPlan.Distance(play.ballTransform.Position, groundCenterPointTransform.Position);
        if (ball2GroundMidDistance > FieldOfPlay.groundRadius && !play.ballOnboundaryLine && play.ballStatus != BallStatus.Bowled
            && !play.Fielding.IsCatchOnTheRope())
        {
            CrossTheRope();
        }
        if (ball2GroundMidDistance > BoardsRadius && !ballBoundaryReflection && !ballOverTheFence)
        {
            if (play.ballTransform.Position.Y > BoardsHeight)
            {
                ballOverTheFence = true;
            }
            else
            {
                BallRebouncesFromBoundary();
            }
        }
        // A six is caught, or hits a seat.
        if (ballOverTheFence && play.Dressing.IsAmongSpectators(play.ballTransform.Position))
        {
            play.Ball.Hold();
        }
    }

    private void CrossTheRope()
    {
        play.ballOnboundaryLine = play.isDead = true;
        play.Running.canTakeRun = ballBoundaryReflection = false;
        CheckForRopeLineBallPhysics();
        play.Running.disableRunCancelBtn();
        ParticleRendererManager.StopRenderingAll();
        // What was run before a throw at the stumps went wide counts besides the four that it gives away.
        var before = play.Throwing.isDirectHitMissed ? play.currentBallNoOfRuns : 0;
        if (play.ballHitTheBall)
        {
            play.currentBallNoOfRuns = play.Throwing.isDirectHitMissed ? 4 : canBe4or6;
            if (!play.Throwing.isDirectHitMissed)
            {
                MeasureSix();
                play.GroundCues.PlayBoundaryCues();
                ReactToBoundary();
            }
            play.runsBeforeTheRope = before;
            boundarySequence = play.Run(play.SignalBoundary(play.currentBallNoOfRuns + before));
        }
        else
        {
            play.currentBallNoOfRuns = 4 + before;
            play.GroundCues.CueByes();
            boundarySequence = play.Run(SignalExtras());
        }
    }

    /// <summary>The batsmen enjoy it; the bowler goes back to his mark, and the keeper will get no throw any more.</summary>
    private void ReactToBoundary()
    {
        play.strikerScript.Rejoice(play.currentBallNoOfRuns == 6 ? "JoyOfSix" : "JoyOfFour", play.stump2Spot);
        play.runnerScript.Rejoice("JoyForPartner", play.batsmanTransform);
        if (!play.Bowling.bowlerCanField)
        {
            play.Bowling.fielder10Action = BowlerAction.Finish;
            var bowler = play.Bowling.BowlerInField;
            Celebrations.React(bowler, $"RuesBoundary{1 + Sides.BattingClub.currentMatchBalls % RuefulWays}");
            bowler.TurnTo(bowler.Place + new Vector3(MathF.Sign(bowler.Place.X - play.batsmanTransform.Position.X), 0, -.7f), TurningSeconds);
        }
        if (play.Keeping.WicketKeeperReachedToStump)
        {
            play.wicketKeeperAnimation.crossFadeCatch("Keeper_PreBowlingIdle02", .1f);
        }
    }

    /// <summary>The strip tells how far a big one went.</summary>
    private void MeasureSix()
    {
        if (play.currentBallNoOfRuns == 6)
        {
            CONTROLLER.SixDistance = (int)play.Batting.ballTimingFirstBounceDistance;
            play.GameModelScript.ScoreBoardScript.UpdateStripText(0);
        }
    }

    /// <summary>The bat has sent the ball over the rope.</summary>
    public IEnumerator<Wait> SignalBoundary(int runs)
    {
        if (play.overStepBall)
        {
            yield return .5f;
            play.Umpiring.showUmpireBoundaryAction();
            yield return 2.25f;
            yield return play.Run(play.SignalBall());
            play.ReportBall(BallReport.NoBall(runs) with { IsBoundary = true });
            yield break;
        }
        yield return play.lineFreeHit ? 1.5f : 2;
        play.Umpiring.showUmpireBoundaryAction();
        yield return play.currentBallNoOfRuns == 6 ? SecondsAfterSix : SecondsAfterFour;
        play.ReportBall(new BallReport(Runs: runs, IsBoundary: true));
    }

    /// <summary>Nobody hit the ball: four byes, or four more wides.</summary>
    private IEnumerator<Wait> SignalExtras()
    {
        yield return .3f;
        yield return play.Run(play.SignalBall());
        if (play.overStepBall)
        {
            play.ReportAfterReplay(BallReport.Wide(runs: 4));
        }
        else
        {
            play.ReportBall(play.BallAsItStands);
        }
    }

    private void CheckForRopeLineBallPhysics()
    {
        if (play.ballNoOfBounce <= RollsAfter || play.ballTransform.Position.Y >= .1f)
        {
            return;
        }
        var (height, length) = FieldBounce.OffTheRope(play.horizontalSpeed);
        var speed = play.horizontalSpeed * .4f;
        play.Ball.Hop(play.Ball.Flight with { Speed = speed, Height = height, PhaseRate = 180 * speed / length });
    }

    private void BallRebouncesFromBoundary()
    {
        play.Ball.Bend(play.Ball.Flight with
        {
            Angle = (play.ballAngle + 180 + Dice.Below(-20, 20)) % 360,
            Speed = play.action == GroundAction.BeforeContact ? 0 : play.horizontalSpeed * .2f,
            PhaseRate = play.ballProjectileAnglePerSecond * 1.5f,
        });
        GroundCues.Sound?.PlayNoise(FieldNoise.Boards);
        canApplyFriction = applyBallFriction = ballBoundaryReflection = true;
    }
}
