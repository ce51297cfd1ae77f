namespace Game;

/// <summary>
/// Ball and hands as they are seen to meet. Play says in which step somebody has the ball; his hands go out to its way
/// before, and it ends in them.
/// </summary>
public sealed partial class Fielding
{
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

    /// <summary>He has caught up with it, and before he bends his hand swings over it again and again.</summary>
    private bool RunsBesideIt(SceneObject man) => ActiveFielders.Any(fielder => fielder is { Chases: true, Take.Clip: TakeClip.PickUpInStride } && fielder.Body == man);

    /// <summary>The man who is about to have the ball, if it will stay in his hands.</summary>
    private SceneObject? HandsForBall()
    {
        if (play.Keeping.wicketKeeperStatus == KeeperStatus.CatchAttempt
            ? play.Keeping.holdsTheBall && (play.edgeCatch || play.ballStatus == BallStatus.Bowling)
            : play.Keeping.wicketKeeperStatus is KeeperStatus.CollectTheThrow or KeeperStatus.CollectTheThrowAndStump)
        {
            return play.wicketKeeperTransform;
        }
        if (play.Bowling.fielder10Action is BowlerAction.CollectTheThrow or BowlerAction.CollectTheThrowAndStump or BowlerAction.PickupAttempt)
        {
            return play.fielder10Transform;
        }
        return ballCollected ? null : ActiveFielders.FirstOrDefault(static fielder =>
            fielder.Is(FielderAction.PickupAttempt, FielderAction.WaitToPickUp) && !fielder.Take.IsNoCatch)?.Body;
    }
}
