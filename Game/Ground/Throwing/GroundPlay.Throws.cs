namespace Game;

/// <summary>A fielder has the ball and returns it.</summary>
public abstract partial class GroundPlay
{
    private const float LongestGather = 8, Strolling = 1.45f;

    /// <summary>"WicketKeeper" or "Fielder10" once an end is chosen.</summary>
    public string savedThrowTo = "";

    private bool hasThrowBegun, throwRotationAdjustmentDone;

    private void PickedUp(Fielder fielder)
    {
        var (script, id) = (fielder.Script, fielder.Take.Id);
        if (ballOnboundaryLine)
        {
            fielder.activeFielderAction = FielderAction.TouchedBoundary;
            return;
        }
        fielder.StandUpright();
        if (script.pickUpByLeftHand && script.IsSwappedTheBall())
        {
            script.pickUpByLeftHand = false;
            Ball.Hold(fielder.BallHand);
        }
        if (id is 301 or 302)
        {
            Fumble(fielder);
        }
        TurnDuringGather(fielder);
        if (hasThrowBegun)
        {
            if (script.IsReleasedTheBall())
            {
                ReleaseThrow(fielder);
            }
        }
        else if (script.IsEndOfBallCollectionClip() || Clock.Now > ballPickedupTime + LongestGather)
        {
            ThrowOrKeep(fielder);
        }
    }

    /// <summary>The ball runs out of his hands and he grabs it again.</summary>
    private void Fumble(Fielder fielder)
    {
        if (!fielderSlippedTheBall && fielder.Script.IsBallSlipped())
        {
            fielderSlippedTheBall = true;
            var angle = GroundPlan.Turned(ballAngle, fielder.Take.Id == 301 ? -60 : 60);
            Ball.Launch(new(angle, 1.5f, 0, ballProjectileHeight, BallArc.Landing, 0), bounces: RollsAfter + 1);
        }
        else if (!fielderRepickedTheBall && fielder.Script.IsMissFieldRepicked())
        {
            fielderRepickedTheBall = true;
            Ball.Hold(fielder.BallHand);
        }
    }

    /// <summary>Some clips end with his back to the pitch.</summary>
    private void TurnDuringGather(Fielder fielder)
    {
        if (throwRotationAdjustmentDone || hasThrowBegun || !fielder.Script.IsThrowRotationAdjustmentCurve())
        {
            return;
        }
        throwRotationAdjustmentDone = true;
        fielder.TurnTo(default, .5f);
    }

    private void ThrowOrKeep(Fielder fielder)
    {
        var distance = GroundPlan.FromCentre(fielder.Place);
        var runOutOn = isKeeperMissActionIntiated && isBatsmanRunOut();
        if (!ThrowClip.IsNeeded(distance, ballNoOfBounce > 0, takingRun, isKeeperMissActionIntiated, runOutOn))
        {
            KeepBall(fielder);
            return;
        }
        hasThrowBegun = true;
        TurnToEnd(fielder);
        var throws = ChooseThrowClip(fielder.Slot, distance);
        fielder.Script.canMirrorAnimation(fielder.Script.pickUpByLeftHand);
        fielder.Script.SetAnimationSpeedBy(1);
        fielder.Script.CrossFadeAnimation($"Throw{throws}");
        fielder.TurnTo(throwToGO!.Position, .2f);
    }

    /// <summary>How he swings his arm, which decides when the ball leaves his hand.</summary>
    protected virtual int ChooseThrowClip(int slot, float distance) =>
        ThrowClip.Choose(distance, Fielders[slot].Take.Id, crowded: IsFielderNearBy(Fielders[slot], 7));

    /// <summary>Nobody runs: the ball is over.</summary>
    private void KeepBall(Fielder fielder)
    {
        canTakeRun = false;
        disableRunCancelBtn();
        stayStartTime = Clock.Now - .5f;
        wicketKeeperStatus = KeeperStatus.LoopEnd;
        EndWith(EndBall(1));
        fielder.activeFielderAction = FielderAction.LoopEnd;
        fielder.Script.SetAnimationSpeedBy(1);
        var idle = FielderIdle.Draw();
        if (idle.Clip == "walkBackward")
        {
            fielder.MakeRoom();
        }
        else if (idle.Clip == "walkForward")
        {
            fielder.StartRunning();
            fielder.SetPace(Strolling);
        }
        else
        {
            fielder.Script.CustomCrossFadeAnimation(idle.Clip, idle.Fade);
        }
    }

    /// <summary>He has the ball, and nobody runs: he may walk in a little.</summary>
    private static void Stroll(Fielder fielder)
    {
        if (fielder.Script.speedValue > 0)
        {
            fielder.RunTo(default, Strolling);
        }
        else
        {
            fielder.StepBack();
        }
    }

    /// <summary>Whether he throws to the bowler's end: the nearer one, if somebody waits there.</summary>
    protected virtual bool ChooseBowlersEnd(int slot)
    {
        var place = fielderTransform[slot].Position;
        return slot != noOfFielders && fielder10Action == "waitForBall"
            && GroundPlan.Distance(place, fielder10Transform.Position) < GroundPlan.Distance(place, wicketKeeperTransform.Position);
    }

    private void TurnToEnd(Fielder fielder)
    {
        var isBowlersEnd = ChooseBowlersEnd(fielder.Slot);
        (savedThrowTo, throwToGO, PrimaryDiveSelector) = isBowlersEnd
            ? ("Fielder10", fielder10Transform, 2)
            : ("WicketKeeper", wicketKeeperTransform, 1);
        CueEnd(fielder, isBowlersEnd);
    }

    private void ReleaseThrow(Fielder fielder)
    {
        var isBowlersEnd = savedThrowTo == "Fielder10";
        var isKeeperReady = WicketKeeperReachedToStump || isKeeperMissActionIntiated || Clock.Now > ballPickedupTime + LongestGather;
        if (!isBowlersEnd && !isKeeperReady)
        {
            return;
        }
        var hand = fielder.BallHand.Position;
        isFielderthrown = true;
        FieldersDuckDown(fielder);
        runOutMadeBy = isBowlersEnd ? "bowler" : "keeper";
        var (target, plan, shy) = ChooseThrow(fielder.Slot, isBowlersEnd);
        if (shy != Shy.None)
        {
            ThrowAtStumps(isBowlersEnd, shy);
        }
        else if (isBowlersEnd)
        {
            fielder10Action = "waitToCollect";
            BowlerInField.TurnTo(fielder.Place, .2f);
        }
        else
        {
            wicketKeeperStatus = KeeperStatus.WaitToCollect;
        }
        Ball.Launch(BallFlight.Arc(GroundPlan.Bearing(hand, target), plan.Speed, plan.Length, plan.Top, hand.Y), "throw", hand);
        throwingFirstBounceDistance = plan.Skid;
        fielder.activeFielderAction = FielderAction.Throw;
        if (fielder.Take.IsFullLength && shy != Shy.Misses)
        {
            AppreciateTheFielder(fielder);
        }
    }

    /// <summary>Into the hands of who waits there, or at the stumps.</summary>
    protected virtual ChosenThrow ChooseThrow(int slot, bool toBowlersEnd)
    {
        var fielder = Fielders[slot];
        var target = toBowlersEnd ? BowlersMark() : wicketKeeperTransform.Position;
        var distance = GroundPlan.Distance(fielder.BallHand.Position, target);
        var plan = ThrowPlan.ToHands(distance, toBowlersEnd ? 0 : keeperStance.Variant, near: distance < 30, hard: fielder.Take.Id == 402);
        var shy = DrawShy(fielder, toBowlersEnd);
        return shy == Shy.None ? new(target, plan, shy) : AtStumps(fielder, toBowlersEnd, shy);
    }

    private Vector3 BowlersMark() => postBattingStumpFielderDirection switch
    {
        "offSide" => fielderOffSideBallStumping.Position,
        "legSide" => fielderLegSideBallStumping.Position,
        _ => stump2Crease.Position,
    };

    /// <summary>Whoever stands close in front of a long throw ducks under it.</summary>
    private void FieldersDuckDown(Fielder thrower)
    {
        var target = throwToGO!.Position;
        var length = GroundPlan.Distance(thrower.Place, target);
        foreach (var fielder in ActiveFielders)
        {
            var left = GroundPlan.Distance(fielder.Place, target);
            if (fielder != thrower && length > 30 && length - left is > 0 and < 6
                && GroundPlan.Between(GroundPlan.Bearing(thrower.Place, target), GroundPlan.Bearing(fielder.Place, target)) < 2
                && fielder.Is(FielderAction.GoForChase, FielderAction.StopChasing, FielderAction.StopAndWatchOtherFielder, FielderAction.SuddenStop))
            {
                fielder.activeFielderAction = FielderAction.DuckDown;
                fielder.Script.SetAnimationSpeedBy(1);
                fielder.Script.CrossFadeAnimation("DuckDown");
            }
        }
    }

    private void ResetThrows()
    {
        savedThrowTo = "";
        hasThrowBegun = throwRotationAdjustmentDone = false;
    }
}
