namespace Game;

/// <summary>The fielders run: after the ball, to where they meet it, and to a stop.</summary>
public abstract partial class GroundPlay
{
    private void GoForChase(Fielder fielder)
    {
        if (ballOnboundaryLine || stopTheFielders)
        {
            fielder.activeFielderAction = FielderAction.StopChasing;
            return;
        }
        var ball = ballTransform.Position with { Y = 0 };
        var way = fielderSpeed * Clock.Delta;
        if (fielder.Chases && GroundPlan.Distance(fielder.Place, ball) < .7f && !IsFielderNearBy(fielder, 5))
        {
            GatherFromBehind(fielder);
        }
        else if (HasBallPassed(fielder))
        {
            fielder.Chases = true;
            fielder.RunTo(ball, way);
        }
        else if (fielder.IsAtPoint)
        {
            WaitAtPoint(fielder);
        }
        else if (!ThrowsHimself(fielder))
        {
            fielder.RunTo(fielder.ChasePoint, way);
        }
    }

    /// <summary>The ball is beyond him, or beyond the place where he wanted to meet it.</summary>
    private bool HasBallPassed(Fielder fielder)
    {
        var ball = DistanceFromBat(ballTransform.Position);
        return IsBallMoving
            && (ball > DistanceFromBat(fielder.Place) || ball > DistanceFromBat(fielder.ChasePoint) && !fielder.IsAtPoint);
    }

    private void WaitAtPoint(Fielder fielder)
    {
        fielder.Place = fielder.ChasePoint with { Y = fielder.Place.Y };
        if (!fielder.Chases)
        {
            fielder.TurnTo(ballTimingOriginTransform.Position, .1f);
        }
        fielder.Script.speedValue *= .3f;
        fielder.activeFielderAction = FielderAction.WaitToPick;
    }

    /// <summary>Somebody else has the ball, or it is over the rope.</summary>
    private void StopChasing(Fielder fielder)
    {
        var script = fielder.Script;
        var ball = ballTransform.Position with { Y = 0 };
        if (script.speedValue > .5f)
        {
            fielder.SetPace(Math.Max(0, script.speedValue - (1.8f + .1f * fielder.Slot) * Clock.Delta));
            fielder.RunTo(ball, script.speedValue * Clock.Delta);
        }
        var isBeyondRope = GroundPlan.FromCentre(fielder.Place) > groundRadius + .5f;
        var isNear = GroundPlan.Distance(fielder.Place, ball) < (pauseTheBall ? 2 : 1);
        if (isBeyondRope || isNear && ballBoundaryReflection)
        {
            ComeToRest(fielder, script.speedValue > 2 ? "RunStop" : null, .1f);
        }
        else if (isNear && pauseTheBall)
        {
            fielder.SetPace(Math.Max(0, script.speedValue - 4 * Clock.Delta));
        }
        else if (script.speedValue <= 1.8f)
        {
            ComeToRest(fielder, "RunToStop_02", slowDownFielders(0));
        }
    }

    private static void ComeToRest(Fielder fielder, string? clip, float fade)
    {
        fielder.activeFielderAction = FielderAction.StopImmediately;
        fielder.StandUpright();
        fielder.SetPace(0);
        if (clip is not null)
        {
            fielder.Script.CustomCrossFadeAnimation(clip, fade);
        }
    }

    /// <summary>Those whom the ball does not concern walk a few steps with it.</summary>
    private void UpdateInActiveFielders()
    {
        var ball = ballTransform.Position with { Y = 0 };
        for (var i = 0; i < inActiveFielderNumber.Count; i++)
        {
            var fielder = Fielders[inActiveFielderNumber[i]];
            var pace = fielder.Script.speedValue - inActiveFielderNumberSpeed[i] * Clock.Delta;
            if (pace < 0 || ballResult == "wicket" || ballStatus == "bowled")
            {
                pace = 0;
            }
            if (pace != fielder.Script.speedValue)
            {
                fielder.SetPace(pace);
            }
            fielder.RunTo(ball, pace * Clock.Delta);
        }
    }
}
