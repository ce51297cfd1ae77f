namespace Game;

/// <summary>The computer as batsman.</summary>
public sealed class ComputerBatting(
    FieldOfPlay play, Batting batting, FieldScan fieldScan, Footwork footwork)
{
    private const float aiBatsmanStep = .6f;

    // Metres.
    private const float RingOfGuards = 30; // from the crease
    private const float RingOfGaps = 40; // from the bat

    // Metres to leg from the middle stump, where a ball pitches.
    private const float WideSpot = -.6f;
    private const float StraightSpot = -.3f;

    /// <summary>What makes this ball hard to read.</summary>
    private MisreadChance misreadChance;

    private int _aiMoveAndPlayCount;
    private bool _isAIBatsmanMoved;

    /// <summary>Where the last ball of the over pitched.</summary>
    private float? _prevBowlingSpotPos;

    /// <summary>Where across the crease the computer's striker is going.</summary>
    private float? stepsTo;

    /// <summary>What the bowling player is told of his ball; empty until the computer's bat has met or missed it.</summary>
    public string BowledVerdict => !play.MachineBats || !play.ballHitTheBall && !batting.HasPassedTheBat ? ""
        : Batting.IsLeave(batting.shotPlayed) ? BallWord.LeftAlone
        : new BowledWord(batting.isDeceived || play.ballHitTheBall && batting.BowlerBoosts ? misreadChance.Reason : null)
        {
            IsWellTimed = batting.timingBands.Judge(batting.battingTimingMeter) is Timing.Perfect or Timing.Good or Timing.NiceTry,
            IsMissed = !play.ballHitTheBall,
            IsOnPads = play.ballStatus == BallStatus.OnPads,
            IsEdged = batting.slipShot || play.edgeCatch,
            IsCaught = play.savedSummary == "catch",
            IsKnown = misreadChance.IsKnown,
        }.Text;

    /// <summary>From how many balls before the end on an innings is in its last phase.</summary>
    public static int LastPhase => CONTROLLER.totalOvers switch { 20 => 12, 30 => 18, 50 => 30, _ => 20 };

    /// <summary>The spot is settled: whether the striker steps across to it, which he does at most twice an over.</summary>
    public bool canAIMoveAndPlayTheShot()
    {
        var spot = play.ToLeg(play.bowlingSpotTransform.Position.X);
        var way = _prevBowlingSpotPos is { } previous && Dice.Below(0, 10) > 4 ? WayTo(spot, play.ToLeg(previous)) : 0;
        _prevBowlingSpotPos = play.bowlingSpotTransform.Position.X;
        if (way == 0 || _aiMoveAndPlayCount >= 2)
        {
            return false;
        }
        _aiMoveAndPlayCount++;
        stepsTo = spot + way * .2f;
        _isAIBatsmanMoved = true;
        return true;
    }

    /// <summary>Forward to a wide ball; back when the leg side is crowded or the bowler keeps to one spot.</summary>
    private int WayTo(float spot, float previous)
    {
        if (spot < WideSpot)
        {
            return -1;
        }
        return spot >= StraightSpot && (fieldScan.GetLegSideFieldersCount() > 5 || Math.Abs(previous - spot) < .2f) ? 1 : 0;
    }

    public void moveAIBatsman() => footwork.MoveStriker(
        stepsTo < Math.Min(play.StrikerAcross, play.strikerPlace.X) ? -aiBatsmanStep
        : stepsTo > Math.Max(play.StrikerAcross, play.strikerPlace.X) ? aiBatsmanStep
        : 0);

    /// <summary>At the release the computer decides how to play the ball.</summary>
    /// <param name="spin">Degrees by which it turns where it pitches.</param>
    public void GetComputerBattingKeyInput(float spin)
    {
        if (!play.MachineBats)
        {
            return;
        }
        stepsTo = null;
        fieldScan.GetFieldersAngle();
        fieldScan.GetFieldersDistance();
        var ball = batting.FacedBall;
        var timing = GetAiBallTiming();
        var early = LastPhase < GroundPlay.RemainingBallsLeftSession();
        var isSure = timing.Sure && !(early && Dice.Below(0, 5) > 2);
        var lofts = GetAiPowerShot();
        if (lofts && !isSure && early && Dice.Below(0, 15) >= 5)
        {
            (lofts, timing) = (false, timing.Restrained());
        }
        misreadChance = new MisreadChance(
            Sides.CurrentBowler.bowlingSkill - Sides.Striker.battingSkill, ball.Length, play.horizontalSpeed, spin,
            play.BallMemory.Meet(play.bowlingSpotTransform.Position.Z, play.ToLeg(play.ballSpotAtCreaseLine.Position.X), CONTROLLER.BowlingSpeed))
        {
            LoftsSpin = lofts && play.IsSpinner,
        };
        var misreads = misreadChance.Happens();
        var meter = misreads ? ComputerTiming.Misread(batting.timingBands) : timing.Meter;

        var direction = ChooseDirection(ball, lofts);
        if (direction != ComputerDirection.Leave)
        {
            batting.ShotSelected(
                lofts, direction, GetRandomSwipeAngle(direction), meter, misreads,
                playsSafe: !lofts && (Dice.Below(0, 10) <= 8 || ball.Height > .7f && IsGuarded(direction)));
        }
    }

    private int ChooseDirection(FacedBall ball, bool lofts)
    {
        var special = CONTROLLER.isSpecialDelivery;
        var direction = new ComputerDirection(ball, play.IsRightHander, lofts, GroundPlay.RemainingBallsLeftSession())
            .Choose(way => IsNoManArea(way, lofts));
        if (direction == ComputerDirection.Leave)
        {
            return _isAIBatsmanMoved || special ? ComputerDirection.Straight : direction;
        }
        if (play.lineFreeHit || _isAIBatsmanMoved || special || ball.Offset <= -.3f)
        {
            return direction;
        }
        var care = new ComputerCare(CONTROLLER.totalOvers, GroundPlay.RemainingBallsLeftSession(), Sides.Striker.BallsPlayed,
            Sides.Striker.battingSkill);
        if (care.Reaches())
        {
            batting.ReachForTheBall();
        }
        if (!care.IsWary())
        {
            return direction;
        }
        if (Math.Abs(play.ballSpotAtCreaseLine.Position.X) <= .25f)
        {
            return ComputerDirection.Block;
        }
        return Math.Abs(play.ballSpotAtStump.Position.X) > .25f ? ComputerDirection.Leave : direction;
    }

    /// <summary>Success makes him better than he is, but balls without a run never make him worse.</summary>
    private ComputerTiming GetAiBallTiming() =>
        ComputerTiming.For(Math.Max(Sides.Striker.batsmanTimingSkill, Sides.Striker.battingSkill), CONTROLLER.difficultyMode);

    private float GetRandomSwipeAngle(int direction) => MakeIntelligentBallPlacement(ComputerDirection.Angle(direction));

    private bool GetAiPowerShot() => new ComputerLoft
    {
        Difficulty = CONTROLLER.difficultyMode,
        Overs = CONTROLLER.totalOvers,
        BallsLeft = GroundPlay.RemainingBallsLeftSession(),
        Wickets = Sides.BattingClub.currentMatchWickets,
        Chases = CONTROLLER.currentInnings == 1,
        RunRate = CONTROLLER.RunRate,
        RequiredRate = CONTROLLER.ReqRunRate,
        RequiredRuns = CONTROLLER.TargetToChase - Sides.BattingClub.currentMatchScores,
        FreeHit = play.lineFreeHit,
        BallOfOver = play.GameModelScript.Scorer.currentBall,
        LoftedThisOver = batting.noOfLoftedShotsInThisOver,
        CloseFielders = fieldScan.aiFielderScanArray.Count,
    }.Decide();

    /// <summary>Whether nobody guards a direction: the deep for a hit in the air, the ring for one along the ground.</summary>
    private bool IsNoManArea(int direction, bool lofts) =>
        (lofts ? fieldScan.outerCircleSegmentFielderAvailableStatus : fieldScan.innerCircleSegmentFielderAvailableStatus)[direction] == 0;

    /// <summary>A fielder in the ring stands where the ball would go.</summary>
    private bool IsGuarded(int direction)
    {
        for (var slot = 1; slot <= FieldOfPlay.noOfFielders; slot++)
        {
            if (GroundPlan.Segment(fieldScan.fielderAngle[slot]) == direction && fieldScan.fielderAngle[slot] is > 120 or < 60
                && GroundPlan.Distance(play.fielderTransform[slot].Position, play.stump1Crease.Position) < RingOfGuards)
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>Often the stroke is steered between two fielders in the ring.</summary>
    private float MakeIntelligentBallPlacement(float angle)
    {
        var share = CONTROLLER.difficultyMode switch { "easy" => 40, "medium" => 45, _ => 50 };
        if (Dice.Real(0, 100) >= share)
        {
            return angle;
        }
        return GapSearch.Middle(angle, Enumerable.Range(1, FieldOfPlay.noOfFielders)
            .Where(slot => fieldScan.fielderDistance[slot] < RingOfGaps).Select(slot => fieldScan.fielderAngle[slot]));
    }

    public void ForgetOverOfBatting()
    {
        _aiMoveAndPlayCount = 0;
        _prevBowlingSpotPos = null;
    }

    public void ResetComputerBatting()
    {
        _isAIBatsmanMoved = false;
        stepsTo = null;
    }
}
