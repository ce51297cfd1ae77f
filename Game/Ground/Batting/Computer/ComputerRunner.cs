namespace Game;

/// <summary>Sees whether there is a run to be had, and calls for it where the computer bats.</summary>
public sealed class ComputerRunner(
    FieldOfPlay play, BallInPlay ballInPlay, Batting batting, Fielding fielding, Running running, Taking taking)
{
    // Seconds.
    private const float SecondsToLookUp = 1; // from the start of his stroke until he has seen where the ball goes
    private const float SecondsForFirstRun = 3.5f; // that they want until the ball is back
    private const float SecondsForNextRun = 3.9f;

    // Metres that the ball has to go to where it is thrown.
    private const float LongThrow = 35; // towards the end he gambles on it
    private const float LongerThrow = 45; // even once a fielder has the ball
    private const float LongWayAfterShy = 40;

    /// <summary>Metres from the stumps: a ball that the keeper let through is too near for a run.</summary>
    private const float NearStumps = 45;

    /// <summary>He has not yet called for a run on this ball.</summary>
    public bool computerBatsmanNewRunAttempt { get; private set; }

    /// <summary>The player is told to run: the ball will neither reach a fielder soon nor the rope.</summary>
    public bool InvitesToRun =>
        running.canTakeRun && !play.takingRun && IsRunSafe && fielding.shortestBallPickupDistance <= GroundCues.OutOfReach;

    /// <summary>The ball is loose and far from everybody: nobody can run the batsmen out.</summary>
    public bool IsRunSafe
    {
        get
        {
            var ball = ballInPlay.Hit;
            var way = ball.DistanceOf(play.ballTransform.Position);
            var places = fielding.ActiveFielders.Select(fielder => ball.DistanceOf(fielder.ChasePoint));
            var pickup = PickupAhead.Of(way, fielding.shortestBallPickupDistance, places);
            var backIn = Math.Max(pickup - way, 0) / Math.Max(play.horizontalSpeed, 1) + Throwing.SecondsToThrow
                + ToStumps(ball.At(pickup)) / Throwing.UsualPace;
            var isFar = backIn > (play.currentBallNoOfRuns == 0 ? SecondsForFirstRun : SecondsForNextRun);
            var isLoose = !play.edgeCatch && !taking.ballPickedByFielder && (!fielding.stopTheFielders || taking.stoopsOnTheRun);
            return isLoose && isFar && !play.CancelRun && Clock.Now > batting.shotExecutionTime + SecondsToLookUp;
        }
    }

    private float ToStumps(Vector3 place) =>
        Math.Min(GroundPlan.Distance(place, play.stump1Spot.Position), GroundPlan.Distance(place, play.stump2Spot.Position));

    /// <summary>In each step the computer's batsmen call for a run or not.</summary>
    public void AskForRun()
    {
        if (play.MachineBats && running.canTakeRun)
        {
            running.Call(LookForRunByComputerBatsman());
        }
    }

    /// <summary>A run is made, and there may be another.</summary>
    public void OnRunMade()
    {
        if (play.MachineBats && running.canTakeRun && !computerBatsmanNewRunAttempt && IsRunSafe)
        {
            running.Call(true);
        }
    }

    /// <summary>Whether a run is called: while the ball is far from everybody, and towards the end now and then a risky one.</summary>
    public bool LookForRunByComputerBatsman()
    {
        var toReceiver = GroundPlan.Distance(play.ballTransform.Position, play.throwToGO.Position);
        var gambles = batting.aiRunOutRandomVal == 2 && toReceiver > LongThrow && GroundPlay.RemainingBallsLeftSession() <= ComputerBatting.LastPhase
            && CONTROLLER.overallAIDirectHitAndMissCount >= CONTROLLER.directHitCount + CONTROLLER.directHitMissCount;
        var isHeld = taking.ballPickedByFielder && !play.isDirectHitDoneInThisBall
            && (!gambles || toReceiver < LongerThrow || play.isFielderthrown);
        var isBehindStumps = play.isKeeperMissActionIntiated
            && GroundPlan.Distance(play.ballTransform.Position, play.stump1.Position) < NearStumps;
        var runs = !isHeld && !isBehindStumps
            && (gambles || IsRunSafe || play.isDirectHitDoneInThisBall && toReceiver > LongWayAfterShy);
        computerBatsmanNewRunAttempt &= !runs;
        return runs;
    }

    public void ResetComputerRunner() => computerBatsmanNewRunAttempt = true;
}
