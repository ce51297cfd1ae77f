namespace Game;

/// <summary>
/// A clip brings the hands to one place, and the ball comes to another. So who takes a ball or dives for it is seen a little
/// beside where play has him (see <see cref="Bystander"/>): where his hand meets it, or where it just escapes his fingers.
/// </summary>
public sealed partial class Fielding
{
    // Metres.
    public const float FarthestReach = 1.6f; // between where play has him and where he is seen
    public const float BeyondFingers = .32f; // from his palm to a ball that he just misses

    public bool IsReaching(Fielder fielder) => !ballCollected && !play.ballOnboundaryLine && IsBallMoving
        && fielder.Is(FielderAction.PickupAttempt, FielderAction.WaitToPickUp, FielderAction.DiveToField);

    public void LeadHands(Fielder fielder)
    {
        var isInVain = fielder.Is(FielderAction.DiveToField);
        if (isInVain && HasBallPassed(fielder))
        {
            fielder.Bystander.Stay();
            return;
        }
        var isStanding = fielder.activeFielderTypeOfCollection == TakeKind.Normal && !isInVain;
        var seconds = isStanding ? fielder.Script.SecondsToClose : SecondsToHold(fielder);
        var way = GroundPlan.Direction(play.ballAngle);
        var missing = fielder.Script.Misses(play.ballTransform.Position + way * play.horizontalSpeed * seconds, seconds) with { Y = 0 };
        // A man who stands has the ball as soon as it is beside him.
        missing -= isStanding ? way * Vector3.Dot(missing, way) : default;
        var far = missing.Length();
        var wanted = Math.Min(far, FarthestReach) - (isInVain ? BeyondFingers : 0);
        fielder.Bystander.Reach(far > .01f ? missing * (wanted / far) : default, seconds);
    }

    private float SecondsToHold(Fielder fielder)
    {
        var seconds = SecondsToPoint(fielder) - BallAtHand.Before(fielder.Take.Clip) / Math.Max(play.horizontalSpeed, .1f);
        return Math.Max(seconds, fielder.Is(FielderAction.WaitToPickUp) ? fielder.Script.SecondsToClose : 0);
    }
}
