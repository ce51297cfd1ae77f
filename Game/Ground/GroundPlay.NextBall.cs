namespace Game;

/// <summary>Puts everything back in its place before a ball.</summary>
public abstract partial class GroundPlay
{
    public void ResetAll()
    {
        ResetSharedState();
        ResetBattingInput();
        ResetStrokes();
        ResetComputerBatting();
        ResetRunning();
        ResetFielding();
        ResetDirectHits();
        ResetBowlerFielding();
        ResetKeeper();
        ResetUmpiring();
    }

    private void ResetSharedState()
    {
        (horizontalSpeed, ballProjectileAngle, ballProjectileHeight) = (18, 270, 2.15f);
        ballProjectileAnglePerSecondFactor = 1.7f;
        ballNoOfBounce = 0;
        nextPitchDistance = throwingFirstBounceDistance = ballHitWithBatTime = 0;
        canApplyFriction = true;
        canBe4or6 = 6;
        shortestBallPickupDistance = 1000;
        throwToGO = wicketKeeperTransform;
        pauseTheBall = applyBallFriction = ballOnboundaryLine = false;
        ballStatus = ballResult = shotPlayed = "";
        canMakeShot = batsmanTriggeredShot = batsmanCanMoveLeftRight = powerShot = false;
        ballHitTheBall = isBeaten = edgeCatch = saveEdgeCatch = slipShot = false;
        currentBallNoOfRuns = 0;
        canTakeRun = CancelRun = runOut = isRunOut = runnerDiveToAvoidRunout = false;
        afterReplayUpdateRunForRunoutFailedAttempt = false;
        ballPickedByFielder = isFielderthrown = false;
        (ballCollectedFielderIndex, ballCollectedDistance) = (-1, -1);
    }
}
