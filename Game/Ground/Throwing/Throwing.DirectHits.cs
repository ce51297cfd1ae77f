namespace Game;

/// <summary>Throws at the stumps, and who backs them up.</summary>
public sealed partial class Throwing
{
    // Metres from the ball to the wicket.
    private const float WicketReach = 1; // it breaks or misses it
    private const float SlowMotionFrom = 2.3f;

    // Metres from the middle, from where somebody throws at the stumps himself.
    private const float NearestShy = 15;
    private const float FarthestShy = 40;

    public bool isDirectHitMissed;
    public bool isDirectHitDoneInThisBall { get; private set; }
    public bool isDirectHitHitted { get; private set; }

    public readonly SceneObject
        directHitMissed1Spot = FieldOfPlay.At("StumpMissedSpot1"),
        directHitMissed2Spot = FieldOfPlay.At("StumpMissedSpot2");

    /// <summary>A throw at the stumps was made on this ball.</summary>
    private bool isDirectHitDoneinThisDelivery;

    private Routine? directhitCoroutine;

    /// <summary>The innings' balls at its last throw at the stumps.</summary>
    private int? directhitBallNumber;

    /// <summary>Whether a fielder who could run somebody out throws at the stumps himself.</summary>
    private Shy DrawShy(Fielder fielder, bool isBowlersEnd)
    {
        if (play.isKeeperMissActionIntiated && !isBowlersEnd && !keeperAtStumps.doesKeeperReachedTheStumps)
        {
            return Shy.Hits;
        }
        if (isDirectHitDoneinThisDelivery || play.AreShiesUsedUp || play.CancelRun || play.wideBall
            || GroundPlan.FromCentre(fielder.Place) is < NearestShy or > FarthestShy || !appeals.isBatsmanRunOut())
        {
            return Shy.None;
        }
        var bearing = GroundPlan.Bearing(default, fielder.Place);
        return play.ChooseShy(new ShyChance
        {
            BowlersEnd = isBowlersEnd,
            ByBowler = fielder.IsBowler,
            Square = bearing is not (>= 250 and <= 290 or >= 70 and <= 110),
            Hits = CONTROLLER.directHitCount,
            Misses = CONTROLLER.directHitMissCount,
        });
    }

    /// <summary>Throws at the stumps stay rare.</summary>
    public bool AreShiesUsedUp
    {
        get
        {
            var allowed = play.PersonBats ? CONTROLLER.overallUserDirectHitAndMissCount : CONTROLLER.overallAIDirectHitAndMissCount;
            return CONTROLLER.directHitCount + CONTROLLER.directHitMissCount >= allowed
                || Sides.BattingClub.currentMatchBalls < directhitBallNumber + CONTROLLER.totalOvers * 6 * .2f;
        }
    }

    public Shy ChooseShy(ShyChance chance) => chance.Draw();

    private ChosenThrow AtStumps(Fielder fielder, bool isBowlersEnd, Shy shy)
    {
        var target = (shy == Shy.Hits, isBowlersEnd) switch
        {
            (true, true) => play.directHitStump2Spot,
            (true, false) => play.directHitStump1Spot,
            (false, true) => directHitMissed2Spot,
            _ => directHitMissed1Spot,
        };
        var hand = fielder.BallHand.Position;
        var distance = GroundPlan.Distance(hand, target.Position);
        return new(target.Position, ThrowPlan.AtStumps(distance, hand.Y, fielder.underArmThrow, soft: fielder.underArmThrow || fielder.IsBowler), shy);
    }

    private void ThrowAtStumps(bool isBowlersEnd, Shy shy)
    {
        isDirectHitDoneInThisBall = isDirectHitDoneinThisDelivery = true;
        (isDirectHitHitted, isDirectHitMissed) = (shy == Shy.Hits, shy == Shy.Misses);
        directhitBallNumber = Sides.BattingClub.currentMatchBalls;
        if (isDirectHitHitted)
        {
            CONTROLLER.directHitCount++;
        }
        else
        {
            CONTROLLER.directHitMissCount++;
            // The throw flies past the keeper, who would stand there with it.
            savedThrowTo = "";
            play.After(.3f, fielderBackupForOverThrow);
        }
        directhitCoroutine = play.Run(isBowlersEnd
            ? directHitStumps(play.stump2, play.directHiRefSpot2)
            : directHitStumps(play.stump1, play.directHiRefSpot1));
    }

    /// <summary>Time slows as the ball comes to the wicket, which it breaks or misses.</summary>
    private IEnumerator<Wait> directHitStumps(SceneObject stumps, SceneObject mark)
    {
        var isAtBowlersEnd = stumps == play.stump2;
        while (play.ballStatus != BallStatus.Throw || GroundPlan.Distance(play.ballTransform.Position, mark.Position) >= WicketReach)
        {
            // A pause stops time, not this loop.
            if (Clock.Scale > 0 && play.ballStatus == BallStatus.Throw
                && GroundPlan.Distance(play.ballTransform.Position, mark.Position) < SlowMotionFrom)
            {
                Clock.Scale = .2f;
            }
            yield return 0;
        }
        play.After(.2f, realseTheTimeScaleForDirectHit);
        GroundCues.CueShy(hits: isDirectHitHitted);
        ReactToShy(isAtBowlersEnd, isDirectHitHitted ? "DirectHit_Reaction02" : "DirectHit_MissReaction");
        if (isDirectHitHitted)
        {
            // Play breaks the wicket before the ball is seen there.
            var x = play.ballTransform.Position.X;
            var left = GroundPlan.Distance(play.ballTransform.Position, stumps.Position) - BallArc.BallRadius;
            var seenIn = play.seenBall.FlyOn(left);
            play.After(seenIn, () =>
            {
                appeals.StumpAnimation(stumps, x);
                groundCues.CheerWicket(5);
            });
            play.Ball.Launch(play.Ball.Flight with { Speed = 3 }, BallStatus.OffTheStumps);
            ballEnd.EndWith(appeals.AppealForRunOut(seenIn));
        }
        else
        {
            GroundCues.Cheer(5);
            play.After(.4f, BackUpAtStumps);
        }
    }

    private static void realseTheTimeScaleForDirectHit() => Clock.Scale = 1;

    /// <summary>The man at the wicket claps his hands, or raises them to his head.</summary>
    private void ReactToShy(bool isAtBowlersEnd, string clip)
    {
        if (isAtBowlersEnd)
        {
            play.BowlerInField.Script.CrossFadeAnimation(clip);
        }
        else
        {
            play.wicketKeeperAnimation.crossFadeCatch(clip, .1f);
        }
    }

    /// <summary>Keeper and bowler go back to their wickets for the next throw.</summary>
    private void BackUpAtStumps()
    {
        bowlerAtStumps.ReturnToStumps();
        keeperAtStumps.MoveWicketKeeperToStumps();
    }

    /// <summary>The keeper has missed the ball: in a moment somebody runs for it.</summary>
    public void BackUpTheKeeper() => play.After(.05f, fielderBackupForOverThrow);

    /// <summary>The throw will miss: the man behind the wicket runs for the ball, and the batsmen may run again.</summary>
    public void fielderBackupForOverThrow()
    {
        isFielderthrown = false;
        ResetThrows();
        ballInPlay.RunOnFromHere();
        fielding.GoForTheBall();
    }

    /// <summary>Fielders who stand about applaud a fine stop.</summary>
    private void AppreciateTheFielder(Fielder thrower)
    {
        foreach (var fielder in play.Fielders.AsSpan(1))
        {
            if (fielder != thrower && fielder.Script.speedValue <= 0
                && (!fielder.IsBowler || play.fielder10Action == BowlerAction.WaitForBall))
            {
                fielder.Script.CrossFadeAnimation("Clapping");
            }
        }
    }

    public void NewInnings() => directhitBallNumber = null;

    public void ResetThrowing()
    {
        ResetThrows();
        directhitCoroutine?.Halt();
        directhitCoroutine = null;
        play.Cancel(fielderBackupForOverThrow);
        play.Cancel(BackUpAtStumps);
        isDirectHitDoneinThisDelivery = isDirectHitDoneInThisBall = isDirectHitHitted = isDirectHitMissed = isFielderthrown = false;
        PrimaryDiveSelector = 0;
        throwToGO = play.wicketKeeperTransform;
    }
}
