/*
 * Decides, for a fielder posted in the ball's way, when the ball is near enough to act on and with
 * which clip he takes it. GoForField, GoForQuickCatch and WaitToPick each leave his action
 * unchanged while the ball is too far off, so the next call looks again. Once it is near they
 * choose a take by height and side. Commit then claims the ball through fielderCollectedTheBall
 * and halts the others, while a miss goes through Begin alone or ReachInVain and claims nothing. A
 * ball that is dying, or that he cannot save from where he stands, sends him running instead.
 */
namespace Game;

/// <summary>He stands in the ball's way, and takes it as it comes.</summary>
public sealed partial class Taking
{
    /// <summary>From when he bends for a ball until he has it, in a clip.</summary>
    private const float FramesOfTake = 13;

    // Metres.
    private const float HandsAhead = .6f; // before him, where his hands meet it
    private const float RoomToStop = 2.5f; // to the next who goes for the ball
    private const float PastHim = 3; // from here on he must run after it
    /// <summary>
    /// Used two ways: below it a hard ball that pitches at his feet can beat him, and from it
    /// upwards a miss on the full may be cued as a dropped catch.
    /// </summary>
    private const float LowestCatch = .3f; // what comes lower pitches at his toes

    /// <summary>Metres a second: he may misjudge it.</summary>
    private const float HardBall = 10;

    private static readonly string[] missedHighCatches = ["HighBoundaryCatch3", "BoundaryCatchMiss", "CatchAttemptAndMiss"];

    /// <summary>He waits in the ball's way until it is near.</summary>
    public void GoForField(Fielder fielder)
    {
        if (play.Ball.IsDying)
        {
            fielder.RunForIt();
            return;
        }
        var ball = ballInPlay.Hit;
        // Travel counts in frames, so he acts once the ball is less than 20 frames from the
        // meeting point.
        if (GroundPlan.Distance(play.ballTransform.Position, fielder.ChasePoint) >= ball.Travel(20))
        {
            return;
        }
        var height = ball.HeightAt(fielder.ChasePoint);
        // No save is chosen once somebody's hands are at the ball or another man stands ready
        // before him; he then falls through to RunForIt.
        var take = ballPickedByFielder || IsSomebodyBefore(fielder) ? null : SavePickup.Choose(
            fielder.activeFielderPerpendicularDistance, height, play.ballNoOfBounce > 0, IsBallOnRight(fielder), fielding.IsFielderNearBy(fielder, RoomToStop));
        if (take is { } save)
        {
            Commit(fielder, save, TakeKind.Save);
            // Must follow Commit, which sets PickupAttempt. For StoopAside, WaitToPickUp holds
            // that back until the clip reaches the pickup.
            fielder.activeFielderAction = save.Clip == TakeClip.StoopAside ? FielderAction.WaitToPickUp : FielderAction.PickupAttempt;
            return;
        }
        fielder.RunForIt();
    }

    public void GoForQuickCatch(Fielder fielder)
    {
        if (play.Ball.IsDying)
        {
            fielder.RunForIt();
            return;
        }
        var hit = ballInPlay.Hit;
        // After the keeper's miss the ball's present height counts, not the height its flight
        // gives at the meeting point.
        var height = play.isKeeperMissActionIntiated ? play.ballTransform.Position.Y : hit.HeightAt(fielder.ChasePoint);
        var ball = new QuickTake(
            fielder.activeFielderPerpendicularDistance, height, IsBallOnRight(fielder),
            fieldScan.fielderDistance[fielder.Slot] - hit.FirstBounce, play.isKeeperMissActionIntiated);
        // A wide ball is tried half a metre earlier. Without a take he keeps this action and tries
        // again.
        if (GroundPlan.Distance(play.ballTransform.Position, fielder.ChasePoint) > hit.Travel(10) + (ball.Wide ? .5f : 0)
            || ball.Choose() is not { } take)
        {
            return;
        }
        // Too high, or already claimed by another: he plays the take but misses, and the claim
        // stays as it was.
        if (height > QuickTake.HighestTake || fielderCollectedTheBall)
        {
            Begin(fielder, take, TakeKind.Quick);
            fielder.activeFielderAction = FielderAction.PickupAttemptButMissed;
            return;
        }
        if (take.IsNoCatch)
        {
            play.Ball.CannotBeCaught();
        }
        Commit(fielder, take, TakeKind.Quick);
    }

    /// <summary>Stands where he meets the ball, and takes it by its height.</summary>
    public void WaitToPick(Fielder fielder)
    {
        var ball = play.ballTransform.Position;
        if (fielding.stopTheFielders)
        {
            fielder.activeFielderAction = FielderAction.StopChasing;
            fielder.Script.Await("Locomotion");
            return;
        }
        // Compares distances from the centre, not from each other: with him at 40 m, a ball at
        // 43.5 m is past him, one at 42 m is not.
        var beyondHim = GroundPlan.FromCentre(ball) - GroundPlan.FromCentre(fielder.Place) > PastHim;
        if (beyondHim && play.horizontalSpeed != 0 && GroundPlan.FromCentre(fielder.Place) < FieldOfPlay.groundRadius - 4)
        {
            fielder.StartRunning();
            fielder.activeFielderAction = FielderAction.GoForChase;
            return;
        }
        fielder.RunTo(fielder.Place, 0);
        if (fielder.Script.speedValue == 0)
        {
            fielder.LookAt(ball);
            fielder.Script.Await(play.ballNoOfBounce > 0 ? "GetReady1" : "AwaitThrow");
        }
        var away = GroundPlan.Distance(fielder.Place, ball);
        // A rolling ball is taken 13 frames plus .6 m ahead, but never nearer than 1 m; for a
        // dying ball that 1 m is the whole reach.
        if (away < Math.Max(play.Ball.IsDying ? 0 : ballInPlay.Hit.Travel(FramesOfTake) + HandsAhead, 1))
        {
            TakeWaiting(fielder, away);
        }
        else if (play.Ball.IsDying && !play.ballOnboundaryLine)
        {
            // The meeting point moves to the ball itself, since it will not reach the old one.
            fielder.ChasePoint = ball with { Y = 0 };
            fielder.RunForIt();
        }
    }

    private void TakeWaiting(Fielder fielder, float away)
    {
        var sight = Sight(fielder, fielder.Place);
        var height = sight.Height;
        if (sight.Choose() is not { } take)
        {
            ReachInVain(fielder, height);
            return;
        }
        // Above 10 m a second he misses if the ball is within .8 of a frame of him, or comes low
        // on the full and pitches within .6 m of him.
        var tooFast = play.MayMisfield && play.horizontalSpeed > HardBall && !fielderCollectedTheBall
            && (away < ballInPlay.Hit.Travel(.8f)
                || height < LowestCatch && play.ballNoOfBounce == 0 && GroundPlan.Distance(fielder.Place, play.ballCatchingSpotTransform.Position) < .6f);
        if (tooFast)
        {
            // Begin, not Commit: the ball stays unclaimed and the others are not halted.
            Begin(fielder, take, TakeKind.Normal);
            fielder.activeFielderAction = FielderAction.PickupAttemptButMissed;
            GroundCues.CueMisfield(isDropped: play.ballNoOfBounce == 0 && height >= LowestCatch && play.IsCatchAllowed);
            return;
        }
        fielder.TurnTo(play.ballTransform.Position, .2f);
        Commit(fielder, take, TakeKind.Normal);
        // Seconds until the ball is at his hands: from 3.6 m at 10 m a second, 3 / 10 = .3. The
        // lower bounds keep the time from going negative and a still ball from dividing by zero.
        fielder.Script.TakeIn(Math.Max(away - HandsAhead, 0) / Math.Max(play.horizontalSpeed, .1f));
    }

    /// <summary>What a fielder sees of the ball that comes to a place.</summary>
    private WaitingTake Sight(Fielder fielder, Vector3 place)
    {
        var ball = ballInPlay.Hit;
        // Heights come from the hit's flight at the given place, which is his own when he waits
        // and the chase point when he runs in; speed and bounces are those of this moment.
        return new()
        {
            Height = ball.HeightAt(place),
            HeightBeyond = ball.HeightAt(place, beyond: 1.6f),
            Size = fielder.Body.LocalScale.Y,
            FromCentre = GroundPlan.FromCentre(place),
            Company = fielding.Company(fielder),
            Speed = play.horizontalSpeed,
            Bounces = play.ballNoOfBounce,
            ArcHeight = play.ballProjectileHeight,
            Right = IsBallOnRight(fielder),
            Chased = fielder.Chases,
            IsBowler = fielder.IsBowler,
            BatsmenRun = play.takingRun,
            TopEdge = batting.topEdgeCatch,
            RopeCatchAllowed = play.IsCatchAllowed && GroundPlan.Distance(place, play.ballTransform.Position) > ball.Travel(5.5f),
        };
    }

    /// <summary>The ball flies over him.</summary>
    private static void ReachInVain(Fielder fielder, float height)
    {
        fielder.SetPace(0);
        fielder.Script.SetAnimationSpeedBy(1);
        // Choose gives nothing above 2.8 times his size. At size 1, a ball at 3.5 m gets a vain
        // attempt, and from 4 m he just turns.
        fielder.Script.CrossFadeAnimation(height >= 4 * fielder.Body.LocalScale.Y
            ? "IdleToTurn"
            : Dice.OneOf(missedHighCatches));
        fielder.activeFielderAction = FielderAction.PickupAttemptButMissed;
    }
}
