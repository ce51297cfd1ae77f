namespace Game;

/// <summary>The fielders run: after the ball, to where they meet it, and to a stop.</summary>
public sealed partial class Fielding
{
    private const float AnkleHeight = .3f; // metres

    // Metres a second.
    private const float FastestBallFromBehind = 7; // that he can gather
    private const float SlowestApproach = 1.6f; // of his last steps to where he meets the ball
    private const float Braking = 4.2f; // lost in each second by who has nothing to run for any more

    /// <summary>So long before the ball he is where he meets it.</summary>
    private const float SecondsToSettle = .7f;

    private void GoForChase(Fielder fielder)
    {
        if (play.ballOnboundaryLine || stopTheFielders)
        {
            fielder.activeFielderAction = FielderAction.StopChasing;
            return;
        }
        var ball = play.ballTransform.Position with { Y = 0 };
        if (PicksUpInStride(fielder))
        {
            return;
        }
        var isAtHisFeet = play.horizontalSpeed < FastestBallFromBehind && play.ballTransform.Position.Y < AnkleHeight
            && GroundPlan.Distance(fielder.Place, ball) < .7f;
        if (fielder.Chases && isAtHisFeet && !HasRival(fielder))
        {
            GatherFromBehind(fielder);
        }
        else if (HasBallPassed(fielder))
        {
            fielder.Chases = true;
            var friction = play.ballNoOfBounce > BallInPlay.RollsAfter ? play.BallInPlay.outFieldFriction : 0;
            var target = Pursuit.Aim(ball, play.ballAngle, play.horizontalSpeed, friction, fielder.Place, fielderSpeed);
            fielder.RunTo(target, Pursuit.Pace(ball, play.ballAngle, play.horizontalSpeed, fielder.Place, fielderSpeed), passes: true);
        }
        else if (fielder.IsAtPoint)
        {
            WaitAtPoint(fielder);
        }
        else if (!ThrowsHimself(fielder) && !GathersOnTheRun(fielder))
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
            && StridingTake.PaceToMeetIt(fielder.ToPoint, SecondsToPoint(fielder), fielderSpeed) is { } pace)
        {
            return pace;
        }
        var left = SecondsToPoint(fielder) - SecondsToSettle;
        return left > 0 && play.ballNoOfBounce > 0 && !IsBallDying
            ? Math.Clamp(2 * fielder.ToPoint / left, SlowestApproach, fielderSpeed)
            : fielderSpeed;
    }

    /// <summary>Until the ball is where he means to meet it.</summary>
    public float SecondsToPoint(Fielder fielder) =>
        GroundPlan.Distance(play.ballTransform.Position, fielder.ChasePoint) / Math.Max(play.horizontalSpeed, .1f);

    /// <summary>The ball is beyond him, or beyond the place where he wanted to meet it.</summary>
    private bool HasBallPassed(Fielder fielder)
    {
        var ball = DistanceFromBat(play.ballTransform.Position);
        return IsBallMoving
            && (ball > DistanceFromBat(fielder.Place) || ball > DistanceFromBat(fielder.ChasePoint) && !fielder.IsAtPoint);
    }

    private void WaitAtPoint(Fielder fielder)
    {
        if (!fielder.Chases)
        {
            fielder.TurnTo(play.BallInPlay.ballTimingOriginTransform.Position, .1f);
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

    /// <summary>He has run in vain, or somebody else throws the ball in and he goes on as he likes.</summary>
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

    /// <summary>Those whom the ball does not concern walk a few steps with it.</summary>
    public void UpdateInActiveFielders()
    {
        var ball = play.ballTransform.Position with { Y = 0 };
        for (var i = 0; i < inActiveFielderNumber.Count; i++)
        {
            var fielder = Fielders[inActiveFielderNumber[i]];
            inActiveFielderPace[i] = play.ballResult == "wicket" || play.ballStatus == BallStatus.Bowled
                ? 0
                : Math.Max(0, inActiveFielderPace[i] - inActiveFielderNumberSpeed[i] * Clock.Delta);
            fielder.RunTo(ball, inActiveFielderPace[i]);
            fielder.Bystander.GoOn();
        }
    }
}
