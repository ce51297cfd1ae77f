namespace Game;

/// <summary>Throws at the stumps, and who backs them up.</summary>
public abstract partial class GroundPlay
{
    /// <summary>The ball breaks the wicket from here.</summary>
    private const float WicketReach = 1;

    private const float SlowMotionFrom = 2.3f;

    public bool isDirectHitDoneInThisBall, isDirectHitHitted, isDirectHitMissed;

    public readonly SceneObject
        directHitMissed1Spot = At("StumpMissedSpot1"),
        directHitMissed2Spot = At("StumpMissedSpot2"),
        directHiRefSpot1 = At("DirectHitStump1Ref"),
        directHiRefSpot2 = At("DirectHitStump2Ref");

    /// <summary>A throw at the stumps was made on this ball.</summary>
    public bool isDirectHitDoneinThisDelivery;

    private Routine? directhitCoroutine;

    /// <summary>The innings' balls at its last throw at the stumps.</summary>
    private int? directhitBallNumber;

    /// <summary>Whether a fielder who could run somebody out throws at the stumps himself.</summary>
    private Shy DrawShy(Fielder fielder, bool isBowlersEnd)
    {
        if (isKeeperMissActionIntiated && !isBowlersEnd && !doesKeeperReachedTheStumps)
        {
            return Shy.Hits;
        }
        if (isDirectHitDoneinThisDelivery || AreShiesUsedUp || CancelRun || wideBall || GroundPlan.FromCentre(fielder.Place) is < 15 or > 40 || !isBatsmanRunOut())
        {
            return Shy.None;
        }
        var bearing = GroundPlan.Bearing(default, fielder.Place);
        return ChooseShy(new ShyChance
        {
            BowlersEnd = isBowlersEnd,
            ByBowler = fielder.IsBowler,
            Square = bearing is not (>= 250 and <= 290 or >= 70 and <= 110),
            Hits = CONTROLLER.directHitCount,
            Misses = CONTROLLER.directHitMissCount,
        });
    }

    /// <summary>Such throws stay rare.</summary>
    protected virtual bool AreShiesUsedUp
    {
        get
        {
            var allowed = PersonBats ? CONTROLLER.overallUserDirectHitAndMissCount : CONTROLLER.overallAIDirectHitAndMissCount;
            return CONTROLLER.directHitCount + CONTROLLER.directHitMissCount >= allowed
                || BattingTeam.currentMatchBalls < directhitBallNumber + CONTROLLER.totalOvers * 6 * .2f;
        }
    }

    protected virtual Shy ChooseShy(ShyChance chance) => chance.Draw();

    private ChosenThrow AtStumps(Fielder fielder, bool isBowlersEnd, Shy shy)
    {
        var target = (shy == Shy.Hits, isBowlersEnd) switch
        {
            (true, true) => directHitStump2Spot,
            (true, false) => directHitStump1Spot,
            (false, true) => directHitMissed2Spot,
            _ => directHitMissed1Spot,
        };
        var hand = fielder.BallHand.Position;
        var distance = GroundPlan.Distance(hand, target.Position);
        return new(target.Position, ThrowPlan.AtStumps(distance, hand.Y, underArmThrow, soft: underArmThrow || fielder.IsBowler), shy);
    }

    private void ThrowAtStumps(bool isBowlersEnd, Shy shy)
    {
        isDirectHitDoneInThisBall = isDirectHitDoneinThisDelivery = true;
        (isDirectHitHitted, isDirectHitMissed) = (shy == Shy.Hits, shy == Shy.Misses);
        directhitBallNumber = BattingTeam.currentMatchBalls;
        CueShy(hits: isDirectHitHitted);
        if (isDirectHitHitted)
        {
            CONTROLLER.directHitCount++;
        }
        else
        {
            CONTROLLER.directHitMissCount++;
            // It flies past the keeper, who would stand there with it.
            savedThrowTo = "";
            After(.3f, fielderBackupForOverThrow);
        }
        directhitCoroutine = Run(isBowlersEnd
            ? directHitStumps(stump2, directHiRefSpot2)
            : directHitStumps(stump1, directHiRefSpot1));
    }

    /// <summary>Time slows as the ball comes to the wicket, which it breaks or misses.</summary>
    private IEnumerator<Wait> directHitStumps(SceneObject stumps, SceneObject mark)
    {
        var isAtBowlersEnd = stumps == stump2;
        while (ballStatus != BallStatus.Throw || GroundPlan.Distance(ballTransform.Position, mark.Position) >= WicketReach)
        {
            if (ballStatus == BallStatus.Throw && GroundPlan.Distance(ballTransform.Position, mark.Position) < SlowMotionFrom)
            {
                Clock.Scale = .2f;
            }
            yield return 0;
        }
        After(.2f, realseTheTimeScaleForDirectHit);
        ReactToShy(isAtBowlersEnd, isDirectHitHitted ? "DirectHit_Reaction02" : "DirectHit_MissReaction");
        if (isDirectHitHitted)
        {
            // Play breaks the wicket before the ball is seen there.
            var x = ballTransform.Position.X;
            After(seenBall.FlyOn(ballTransform.Position, GroundPlan.Distance(ballTransform.Position, stumps.Position) - BallArc.BallRadius), () => StumpAnimation(stumps, x));
            Ball.Launch(Ball.Flight with { Speed = 3 }, BallStatus.OffTheStumps);
            EndWith(AppealForRunOut());
        }
        else
        {
            After(.4f, BackUpAtStumps);
        }
    }

    private static void realseTheTimeScaleForDirectHit() => Clock.Scale = 1;

    /// <summary>The man at the wicket claps his hands, or raises them to his head.</summary>
    private void ReactToShy(bool isAtBowlersEnd, string clip)
    {
        if (isAtBowlersEnd)
        {
            BowlerInField.Script.CrossFadeAnimation(clip);
        }
        else
        {
            wicketKeeperAnimation.crossFadeCatch(clip, .1f);
        }
    }

    /// <summary>Keeper and bowler go back to their wickets for the next throw.</summary>
    private void BackUpAtStumps()
    {
        BowlerInField.StartRunning();
        fielder10Action = BowlerAction.ReachedStumps;
        MoveWicketKeeperToStumps();
    }

    /// <summary>The throw will miss: who stands behind the wicket runs for the ball, and the batsmen may run again.</summary>
    private void fielderBackupForOverThrow()
    {
        ballTimingOriginTransform.Position = ballTransform.Position with { Y = 0 };
        ballTimingFirstBounceDistance = nextPitchDistance =
            ballProjectileAnglePerSecond > 0 ? (BallArc.Landing - ballProjectileAngle) / ballProjectileAnglePerSecond * horizontalSpeed : 0;
        ballCollected = ballPickedByFielder = isFielderthrown = bowlerCanField = false;
        stopTheFielders = fielderCollectedTheBall = false;
        canApplyFriction = true;
        ResetThrows();
        GetFieldersAngle();
        GetFieldersDistance();
        SetActiveFielders();
    }

    /// <summary>Those who stand about applaud a fine stop.</summary>
    private void AppreciateTheFielder(Fielder thrower)
    {
        foreach (var fielder in Fielders.AsSpan(1))
        {
            if (fielder != thrower && fielder.Script.speedValue <= 0 && (!fielder.IsBowler || fielder10Action == BowlerAction.WaitForBall))
            {
                fielder.Script.CrossFadeAnimation("Clapping");
            }
        }
    }

    private void ResetDirectHits()
    {
        directhitCoroutine?.Halt();
        directhitCoroutine = null;
        Cancel(fielderBackupForOverThrow);
        Cancel(BackUpAtStumps);
        isDirectHitDoneinThisDelivery = false;
        isDirectHitDoneInThisBall = isDirectHitHitted = isDirectHitMissed = isFielderthrown = false;
        throwingFirstBounceDistance = 0;
        throwToGO = wicketKeeperTransform;
    }
}
