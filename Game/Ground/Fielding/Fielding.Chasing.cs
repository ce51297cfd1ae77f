namespace Game;

/// <summary>The fielders run: after the ball, to where they meet it, and to a stop.</summary>
public sealed partial class Fielding
{
    // Metres a second.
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
        if (play.Taking.PicksUpInStride(fielder) || play.Taking.GathersFromBehind(fielder))
        {
            return;
        }
        if (HasBallPassed(fielder))
        {
            fielder.Chases = true;
            var ball = play.ballTransform.Position with { Y = 0 };
            var friction = play.ballNoOfBounce > BallInPlay.RollsAfter ? play.BallInPlay.outFieldFriction : 0;
            var target = Pursuit.Aim(ball, play.ballAngle, play.horizontalSpeed, friction, fielder.Place, fielderSpeed);
            fielder.RunTo(target, Pursuit.Pace(ball, play.ballAngle, play.horizontalSpeed, fielder.Place, fielderSpeed), passes: true);
        }
        else if (fielder.IsAtPoint)
        {
            WaitAtPoint(fielder);
        }
        else if (!play.Taking.ThrowsHimself(fielder) && !play.Taking.GathersOnTheRun(fielder))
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
            && StridingTake.PaceToMeetIt(fielder.ToPoint, play.Ball.SecondsTo(fielder.ChasePoint), fielderSpeed) is { } pace)
        {
            return pace;
        }
        var left = play.Ball.SecondsTo(fielder.ChasePoint) - SecondsToSettle;
        return left > 0 && play.ballNoOfBounce > 0 && !play.Ball.IsDying
            ? Math.Clamp(2 * fielder.ToPoint / left, SlowestApproach, fielderSpeed)
            : fielderSpeed;
    }

    /// <summary>The ball is beyond him, or beyond the place where he wanted to meet it.</summary>
    public bool HasBallPassed(Fielder fielder)
    {
        var hit = play.BallInPlay.Hit;
        var ball = hit.DistanceOf(play.ballTransform.Position);
        return play.Ball.IsMoving
            && (ball > hit.DistanceOf(fielder.Place) || ball > hit.DistanceOf(fielder.ChasePoint) && !fielder.IsAtPoint);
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

    /// <summary>Part of the clip over which a runner comes to a stop.</summary>
    private static float slowDownFielders(float fielderSpeed) => fielderSpeed switch
    {
        >= 4 => .07f,
        >= 1.5f => .14f,
        <= .5f => .91f,
        _ => .5f,
    };

    /// <summary>Moves the meeting points back towards a ball that loses its pace.</summary>
    public void ReassignFielderChasePoint()
    {
        var ball = play.ballTransform.Position with { Y = 0 };
        foreach (var fielder in ActiveFielders)
        {
            if (fielder.Is(FielderAction.GoForChase))
            {
                fielder.ChasePoint = play.horizontalSpeed <= 0 ? ball : NearerPoint(fielder, ball);
            }
        }
    }

    /// <summary>The first place before the ball where a fielder still meets it, or the one that he runs to.</summary>
    private Vector3 NearerPoint(Fielder fielder, Vector3 ball)
    {
        var way = GroundPlan.Direction(play.ballAngle);
        var lead = play.BallInPlay.Hit.Travel(11);
        var ahead = GroundPlan.Distance(ball, fielder.ChasePoint);
        if (!IsFirst(ahead))
        {
            return fielder.ChasePoint;
        }
        while (ahead > 0 && IsFirst(ahead))
        {
            ahead -= Clock.Delta;
        }
        return ball + way * (ahead + Clock.Delta);

        bool IsFirst(float place) =>
            GroundPlan.Distance(fielder.Place, ball + way * place) / fielderSpeed < (place - lead) / play.horizontalSpeed;
    }

    /// <summary>Whether he would have the ball before the rope if he ran after it: then nobody throws himself in vain.</summary>
    public bool CouldCatchUp(Fielder fielder)
    {
        var place = Pursuit.Aim(
            play.ballTransform.Position, play.ballAngle, play.horizontalSpeed, play.BallInPlay.outFieldFriction, fielder.Place, fielderSpeed);
        return GroundPlan.FromCentre(place) <= GroundPlan.Rope;
    }

    /// <summary>Metres a second.</summary>
    public float ChoosePace() => FieldPace.For(
        play.PersonBats, CONTROLLER.difficultyMode, play.ballAngle,
        isBehindKeeper: play.isKeeperMissActionIntiated, isWindy: Bowling.IsDayOf(CONTROLLER.GAMECHANGERS.RunLikeTheWind));
}
