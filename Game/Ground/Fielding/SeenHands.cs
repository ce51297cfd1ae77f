namespace Game;

/// <summary>
/// Ball and hands as they are seen to meet. Play says in which step somebody has the ball; his hands go out to its way before, and
/// it ends in them. A clip brings them to one place, and the ball comes to another: so a fielder who takes it or dives for it is seen
/// a little beside where play has him (see <see cref="Bystander"/>), where his hand meets it, or where it just escapes his fingers.
/// </summary>
public sealed class SeenHands(FieldOfPlay play, Fielding fielding, Holding holding, Keeping keeping)
{
    // Metres.
    private const float FarthestReach = 1.6f; // between where play has him and where he is seen
    public const float BeyondFingers = .32f; // from his palm to a ball that he just misses

    private SceneObject? taker;

    private Vector3 ballWas, lastStep, wayOfBall;

    /// <summary>Where the ball lies, or comes to lie, in the hands of the man who takes it.</summary>
    public Vector3? BringHandsToBall()
    {
        var (ball, hand) = (play.ballTransform.Position, play.Ball.Hand);
        var step = ball - ballWas;
        // Where it lands it makes a short step, and is no slower for that.
        wayOfBall = hand is null ? (step.Length() > lastStep.Length() ? step : lastStep) / Clock.Delta : wayOfBall;
        (ballWas, lastStep) = (ball, step);
        // In a scene without the ball all hands are free.
        var next = play.ballTransform.On ? hand?.Parent?.Parent ?? HandsForBall() : null;
        if (next != taker)
        {
            FigureOf(taker)?.Take(null);
            FigureOf(taker)?.Hold(isSeen: false, hand: null);
            taker = next;
        }
        if (taker is null || FigureOf(taker) is not { } figure)
        {
            return null;
        }
        figure.Take(play.seenBall.IsInHand ? null : (taker.ToLocal(play.seenBall.Free), taker.ToLocal(taker.Position + wayOfBall)));
        figure.Hold(play.seenBall.IsInHand, hand?.Parent?.Name);
        // Before it has passed the bat it may still go anywhere. Who has it may reach over the stumps with it.
        var isBeforeTheBat = play.ballStatus == BallStatus.Bowling && ball.Z < play.stump1.Position.Z;
        return hand is null && (isBeforeTheBat || RunsBesideIt(taker))
            ? null
            : taker.ToWorld(figure.PalmAt(taker.ToLocal(play.seenBall.Place)));

        static FigurePlayer? FigureOf(SceneObject? person) => person?.Get<Motion>()?.Player as FigurePlayer;
    }

    public bool IsReaching(Fielder fielder) => !holding.ballCollected && !play.ballOnboundaryLine && play.Ball.IsMoving
        && fielder.Is(FielderAction.PickupAttempt, FielderAction.WaitToPickUp, FielderAction.DiveToField);

    public void LeadHands(Fielder fielder)
    {
        var isInVain = fielder.Is(FielderAction.DiveToField);
        if (isInVain && fielding.HasBallPassed(fielder))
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
        var seconds = play.Ball.SecondsTo(fielder.ChasePoint) - BallAtHand.Before(fielder.Take.Clip) / Math.Max(play.horizontalSpeed, .1f);
        return Math.Max(seconds, fielder.Is(FielderAction.WaitToPickUp) ? fielder.Script.SecondsToClose : 0);
    }

    /// <summary>A fielder has caught up with the ball, and before he bends his hand swings over it again and again.</summary>
    private bool RunsBesideIt(SceneObject man) =>
        fielding.ActiveFielders.Any(fielder => fielder is { Chases: true, Take.Clip: TakeClip.PickUpInStride } && fielder.Body == man);

    /// <summary>The man who is about to have the ball, if it will stay in his hands.</summary>
    private SceneObject? HandsForBall()
    {
        if (play.wicketKeeperStatus == KeeperStatus.CatchAttempt
            ? keeping.holdsTheBall && (play.edgeCatch || play.ballStatus == BallStatus.Bowling)
            : play.wicketKeeperStatus is KeeperStatus.CollectTheThrow or KeeperStatus.CollectTheThrowAndStump)
        {
            return play.wicketKeeperTransform;
        }
        if (play.fielder10Action is BowlerAction.CollectTheThrow or BowlerAction.CollectTheThrowAndStump or BowlerAction.PickupAttempt)
        {
            return play.fielder10Transform;
        }
        return holding.ballCollected ? null : fielding.ActiveFielders.FirstOrDefault(static fielder =>
            fielder.Is(FielderAction.PickupAttempt, FielderAction.WaitToPickUp) && !fielder.Take.IsNoCatch)?.Body;
    }
}
