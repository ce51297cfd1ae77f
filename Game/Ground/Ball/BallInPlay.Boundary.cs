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

    public bool ballOverTheFence { get; private set; }

    private Routine? boundarySequence;

    /// <summary>It was hit over the rope and comes down behind it. As many runs may come of a throw.</summary>
    public bool IsSix => play.ballOnboundaryLine && canBe4or6 == 6;

    /// <summary>True while a boundary is being signalled.</summary>
    public bool boundaryActionStatus() => boundarySequence is { Running: true };

    public void ScanForBoundaryOrSix()
    {
        ball2GroundMidDistance = GroundPlan.Distance(play.ballTransform.Position, groundCenterPointTransform.Position);
        if (ball2GroundMidDistance > FieldOfPlay.groundRadius && !play.ballOnboundaryLine && play.ballStatus != BallStatus.Bowled
            && !play.Holding.IsCatchOnTheRope())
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
        play.ballOnboundaryLine = true;
        ballBoundaryReflection = false;
        CheckForRopeLineBallPhysics();
        play.Running.StopRunning();
        ParticleRendererManager.StopRenderingAll();
        var (isHit, isThrown) = (play.ballHitTheBall, play.isDirectHitMissed);
        canBe4or6 = isHit && !isThrown ? canBe4or6 : 4;
        if (isThrown)
        {
            // A throw that is taken counts the run of a batsman who dived home; this one is not.
            play.Running.CountDivedRun();
        }
        // What was run before a throw at the stumps went wide counts besides the four that it gives away.
        play.currentBallNoOfRuns = canBe4or6 + (isThrown ? play.currentBallNoOfRuns : 0);
        if (isHit && !isThrown)
        {
            MeasureSix();
            play.ReactToBoundary();
        }
        else if (!isThrown)
        {
            play.GroundCues.CueByes();
        }
        boundarySequence = play.Run(isHit ? play.SignalBoundary() : SignalExtras());
    }

    /// <summary>It is told, the batsmen enjoy it, the bowler does not, and the keeper will get no throw any more.</summary>
    public void ReactToBoundary()
    {
        play.GroundCues.PlayBoundaryCues();
        play.strikerScript.Rejoice(IsSix ? "JoyOfSix" : "JoyOfFour", play.stump2Spot);
        play.runnerScript.Rejoice("JoyForPartner", play.batsmanTransform);
        play.Bowling.RueBoundary();
        if (play.Keeping.WicketKeeperReachedToStump)
        {
            play.wicketKeeperAnimation.crossFadeCatch("Keeper_PreBowlingIdle02", .1f);
        }
    }

    /// <summary>The strip tells how far a big one went.</summary>
    private void MeasureSix()
    {
        if (IsSix)
        {
            CONTROLLER.SixDistance = (int)ballTimingFirstBounceDistance;
            play.GameModelScript.ScoreBoardScript.UpdateStripText(0);
        }
    }

    /// <summary>The ball was hit, and is over the rope.</summary>
    public IEnumerator<Wait> SignalBoundary()
    {
        yield return play.lineFreeHit ? 1.5f : 2;
        play.Umpiring.showUmpireBoundaryAction();
        yield return play.overStepBall ? play.Umpiring.noBallActionWaitTime : IsSix ? SecondsAfterSix : SecondsAfterFour;
        play.BallEnd.ReportBall(play.BallEnd.BallAsItStands);
    }

    /// <summary>Nobody hit the ball: four byes, or four more wides.</summary>
    private IEnumerator<Wait> SignalExtras()
    {
        yield return .3f;
        yield return play.Run(play.Umpiring.SignalBall());
        if (play.overStepBall)
        {
            play.BallEnd.ReportAfterReplay(play.BallEnd.BallAsItStands);
        }
        else
        {
            play.BallEnd.ReportBall(play.BallEnd.BallAsItStands);
        }
    }

    /// <summary>A ball that rolls over the rope hops off it.</summary>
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
        canApplyFriction = ballBoundaryReflection = true;
    }
}
