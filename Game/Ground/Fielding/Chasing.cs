namespace Game;

/// <summary>
/// What those do in each step who go for the ball: they run after it or to where they meet it, give way to each other, and come to a
/// stop. How they take it is up to <see cref="Taking"/>, and what they do with it then to <see cref="Holding"/>.
/// </summary>
public sealed partial class Chasing(
    FieldOfPlay play, BallInPlay ballInPlay, Batting batting, Fielding fielding, Holding holding, Placement placement, Taking taking)
{
    // Metres a second.
    private const float SlowestApproach = 1.6f; // of his last steps to where he meets the ball
    private const float Braking = 4.2f; // lost in each second by who has nothing to run for any more

    /// <summary>So long before the ball he is where he meets it.</summary>
    private const float SecondsToSettle = .7f;

    public void ActivateFielders()
    {
        for (var i = 0; i < fielding.activeFielderNumber.Count; i++)
        {
            var fielder = play.Fielders[fielding.activeFielderNumber[i]];
            if (StopsAtHardHit(fielder))
            {
                continue;
            }
            for (var other = i + 1; other < fielding.activeFielderNumber.Count; other++)
            {
                GiveWay(fielder, play.Fielders[fielding.activeFielderNumber[other]]);
            }
            Act(fielder);
        }
        foreach (var fielder in play.OutFielders)
        {
            var isFree = !fielding.activeFielderNumber.Contains(fielder.Slot) || fielder.Is(FielderAction.StopImmediately);
            if (isFree && fielder.Script.IsWaiting && GroundPlan.Distance(fielder.Place, play.ballTransform.Position) > 3)
            {
                fielder.Watch(play.ballTransform.Position);
            }
        }
    }

    private void Act(Fielder fielder)
    {
        switch (fielder.activeFielderAction)
        {
            case FielderAction.GoForChase: GoForChase(fielder); break;
            case FielderAction.StopChasing: StopChasing(fielder); break;
            case FielderAction.GoForField: taking.GoForField(fielder); break;
            case FielderAction.GoForQuickCatch: taking.GoForQuickCatch(fielder); break;
            case FielderAction.WaitToPick: taking.WaitToPick(fielder); break;
            case FielderAction.WaitToPickUp: Taking.WaitToPickUp(fielder); break;
            case FielderAction.PickupAttempt: taking.PickupAttempt(fielder); break;
            case FielderAction.PickupAttemptButMissed: taking.PickupAttemptButMissed(fielder); break;
            case FielderAction.DiveToField: taking.DiveToField(fielder); break;
            case FielderAction.RopeLineCatchAttempt: holding.RopeLineCatchAttempt(fielder); break;
            case FielderAction.CatchAttempt: holding.CatchAttempt(fielder); break;
            case FielderAction.Catched: holding.Catched(fielder); break;
            case FielderAction.CelebrationRun: holding.CelebrationRun(fielder); break;
            case FielderAction.PickedUp: holding.PickedUp(fielder); break;
            case FielderAction.LoopEnd: Holding.Stroll(fielder); break;
            case FielderAction.TouchedBoundary: fielder.StandUpright(); break;
        }
    }

    private void GoForChase(Fielder fielder)
    {
        if (play.ballOnboundaryLine || fielding.stopTheFielders)
        {
            fielder.activeFielderAction = FielderAction.StopChasing;
            return;
        }
        if (taking.PicksUpInStride(fielder) || taking.GathersFromBehind(fielder))
        {
            return;
        }
        if (fielding.HasBallPassed(fielder))
        {
            fielder.Chases = true;
            var ball = play.ballTransform.Position with { Y = 0 };
            var friction = play.ballNoOfBounce > BallInPlay.RollsAfter ? ballInPlay.outFieldFriction : 0;
            var target = Pursuit.Aim(ball, play.ballAngle, play.horizontalSpeed, friction, fielder.Place, fielding.fielderSpeed);
            fielder.RunTo(target, Pursuit.Pace(ball, play.ballAngle, play.horizontalSpeed, fielder.Place, fielding.fielderSpeed), passes: true);
        }
        else if (fielder.IsAtPoint)
        {
            WaitAtPoint(fielder);
        }
        else if (!taking.ThrowsHimself(fielder) && !taking.GathersOnTheRun(fielder))
        {
            fielder.RunTo(fielder.ChasePoint, PaceToMeetIt(fielder));
        }
    }

    /// <summary>
    /// Who has time slows down by and by, and is there as the ball comes: nobody sprints to a place and stands there waiting.
    /// Below a ball in the air he is as early as he can.
    /// </summary>
    private float PaceToMeetIt(Fielder fielder)
    {
        if (fielder.activeFielderPickupDirection == PickupDirection.FromBehind && play.horizontalSpeed <= StridingTake.FastestBall
            && StridingTake.PaceToMeetIt(fielder.ToPoint, play.Ball.SecondsTo(fielder.ChasePoint), fielding.fielderSpeed) is { } pace)
        {
            return pace;
        }
        var left = play.Ball.SecondsTo(fielder.ChasePoint) - SecondsToSettle;
        return left > 0 && play.ballNoOfBounce > 0 && !play.Ball.IsDying
            ? Math.Clamp(2 * fielder.ToPoint / left, SlowestApproach, fielding.fielderSpeed)
            : fielding.fielderSpeed;
    }

    private void WaitAtPoint(Fielder fielder)
    {
        if (!fielder.Chases)
        {
            fielder.TurnTo(ballInPlay.ballTimingOriginTransform.Position, .1f);
        }
        fielder.activeFielderAction = FielderAction.WaitToPick;
    }

    /// <summary>Somebody else has the ball, or it is over the rope: he trots to a stop.</summary>
    private void StopChasing(Fielder fielder)
    {
        var pace = fielder.Script.speedValue;
        var ball = play.ballTransform.Position with { Y = 0 };
        var isBeyondRope = GroundPlan.FromCentre(fielder.Place) > FieldOfPlay.groundRadius + .5f;
        var isNear = GroundPlan.Distance(fielder.Place, ball) < (play.pauseTheBall ? 2 : 1);
        if (isBeyondRope || isNear)
        {
            ComeToRest(fielder, "RunStop", pace);
        }
        else if (pace <= 1)
        {
            ComeToRest(fielder, "RunToStop_02", pace);
        }
        else
        {
            fielder.RunTo(ball, pace - (Braking + .1f * fielder.Slot) * Clock.Delta);
        }
    }

    /// <summary>The fielder has run in vain, or somebody else throws the ball in and he goes on as he likes.</summary>
    private void ComeToRest(Fielder fielder, string clip, float pace)
    {
        fielder.activeFielderAction = FielderAction.StopImmediately;
        fielder.StandUpright();
        fielder.SetPace(0);
        if (play.ballOnboundaryLine)
        {
            fielder.Script.CustomCrossFadeAnimation(clip, slowDownFielders(pace));
        }
    }

    /// <summary>Part of the clip over which a runner comes to a stop.</summary>
    private static float slowDownFielders(float pace) => pace switch
    {
        >= 4 => .07f,
        >= 1.5f => .14f,
        <= .5f => .91f,
        _ => .5f,
    };
}
