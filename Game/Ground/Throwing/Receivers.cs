namespace Game;

/// <summary>
/// Keeper and bowler while they expect a throw: they are seen to stand off behind the stumps, to come in with the ball and to
/// be there as it arrives. Play has them at the stumps all the time (see <see cref="Bystander"/>).
/// </summary>
public sealed class Receivers(
    FieldOfPlay play, BowlerAtStumps bowlerAtStumps, Celebrations celebrations, Fielding fielding, KeeperAtStumps keeperAtStumps,
    Keeping keeping, SeenHands seenHands)
{
    // Metres.
    private const float WaitingPlace = 1.9f; // behind the stumps, until the throw comes
    private const float BesideTheShy = 1.1f; // from a wicket that a throw is about to hit
    private const float BehindTheShy = 1.4f;
    private const float BesideTheLane = .7f; // from the middle of the stumps to where a batsman may run past them
    private const float RoomForBatsman = 1.25f;
    private const float FewSteps = 2.5f; // for them nobody turns his back on the ball
    private const float BesideTheRun = 3.7f; // from the middle of the pitch to where no batsman runs

    // Metres a second.
    private const float PaceToHisPlace = 4.8f;
    private const float PaceToTheStumps = 4.2f;
    private const float PaceInItsLine = 2.6f; // with his face to the ball
    private const float PaceOfFewSteps = 1.4f;

    // Before the ball is there.
    private const float SecondsToSetOut = 1.5f;
    private const float SecondsToFaceIt = .8f;
    private const float SecondsToReachOut = .62f;

    public void MoveReceivers()
    {
        if (celebrations.hero is not null)
        {
            return;
        }
        var ball = play.ballTransform.Position with { Y = 0 };
        var isBowlers = play.savedThrowTo == "Fielder10";
        var bowler = play.BowlerInField;
        if (seenHands.IsReaching(bowler))
        {
            seenHands.LeadHands(bowler);
        }
        else if (IsBowlerInTheWay)
        {
            bowler.Bystander.Go(bowler.Place with { X = MathF.CopySign(BesideTheRun, bowler.Place.X) }, PaceToHisPlace, ball);
        }
        else
        {
            var place = play.fielder10Action == BowlerAction.ReachedStumps ? bowlerAtStumps.BowlersMark() : bowler.Place;
            Receive(new(bowler.Bystander, bowler.Script, place, IsForHim: isBowlers, IsBowlerFree), ball);
        }
        if (!keeping.IsKeepersBall)
        {
            Receive(new(play.KeeperSeen, play.wicketKeeperAnimation, keeperAtStumps.PlaceAtStumps, IsForHim: !isBowlers, IsKeeperFree), ball);
        }
    }

    /// <summary>The batsmen run although the ball was not hit, and he still stands where his run-up has brought him.</summary>
    private bool IsBowlerInTheWay => play.fielder10Action == BowlerAction.Idle && !play.ballHitTheBall && play.takingRun;

    private bool IsBowlerFree => !fielding.bowlerCanField
        && play.fielder10Action is BowlerAction.ReachedStumps or BowlerAction.WaitForBall or BowlerAction.WaitToCollect;

    private bool IsKeeperFree => play.wicketKeeperStatus is KeeperStatus.None or KeeperStatus.WaitToCollect
        && (!play.isKeeperMissActionIntiated || keeperAtStumps.doesKeeperReachedTheStumps)
        && keeperAtStumps.keeperStance is { IsInFront: false, Dives: false };

    private void Receive(Receiver man, Vector3 ball)
    {
        if (man.IsForHim && play.isDirectHitHitted && !play.umpireCamera.Enabled)
        {
            LeaveItToTheStumps(man, ball);
        }
        else if (!man.IsForHim && man is { IsFree: true, Driver.ExpectsThrow: false })
        {
            man.Seen.Stay();
        }
        else if (!man.IsReady || !play.IsBallLive || play.isDirectHitDoneInThisBall)
        {
            man.Seen.ComeBack();
        }
        else
        {
            AwaitThrow(man, ball);
        }
    }

    /// <summary>Who receives a throw stands off until it is on its way to him, then comes in with it, and keeps out of the batsman's way.</summary>
    private void AwaitThrow(Receiver man, Vector3 ball)
    {
        var (seen, seconds) = (man.Seen, man.IsForHim ? SecondsOfThrow(man.Place) : float.PositiveInfinity);
        var (target, pace) = seconds < SecondsToSetOut
            ? (man.Place, PaceToTheStumps)
            : (OutOfTheLane(man.Place + AwayFrom(ball, man.Place) * WaitingPlace), PaceToHisPlace);
        var batsman = BatsmanNextTo(seen.Place);
        target = Bystander.Around(seen.Place, batsman, target, RoomForBatsman + .4f);
        var isComing = seconds < SecondsToFaceIt;
        var facesIt = isComing || seen.Stands && GroundPlan.Distance(seen.Place, target) < FewSteps;
        if (facesIt)
        {
            seen.Sidle(target, isComing ? PaceInItsLine : PaceOfFewSteps, ball);
        }
        var moves = !facesIt && seen.Go(target, pace, ball);
        seen.MakeWay(batsman, RoomForBatsman);
        if (seconds < SecondsToReachOut)
        {
            man.Driver.Await("MeetThrow");
        }
        else if (!moves && man.Driver.Pace == 0)
        {
            man.Driver.Await("AwaitThrow");
        }
    }

    /// <summary>Until a throw is there.</summary>
    private float SecondsOfThrow(Vector3 place) => play.ballStatus == BallStatus.Throw
        ? GroundPlan.Distance(play.ballTransform.Position, place) / Math.Max(play.horizontalSpeed, 1)
        : float.PositiveInfinity;

    /// <summary>A throw that hits needs nobody's hands: behind the wicket he is out of its way, and out of the batsman's.</summary>
    private void LeaveItToTheStumps(Receiver man, Vector3 ball)
    {
        if (!man.IsReady || !play.IsBallLive)
        {
            man.Seen.Stay();
            return;
        }
        var isAtStrikersEnd = man.Place.Z > 0;
        var wicket = (isAtStrikersEnd ? play.stump1 : play.stump2).Position with { Y = 0 };
        var clear = wicket + new Vector3(ball.X > 0 ? -BesideTheShy : BesideTheShy, 0, isAtStrikersEnd ? BehindTheShy : -BehindTheShy);
        if (!man.Seen.Go(clear, PaceToHisPlace, ball))
        {
            man.Driver.Await("AwaitThrow");
        }
    }

    private static Vector3 OutOfTheLane(Vector3 place) => place with { X = Math.Clamp(place.X, -BesideTheLane, BesideTheLane) };

    /// <summary>The stumps are between him and the ball; but the pitch is left to the batsmen, and he keeps clear of them.</summary>
    private Vector3 AwayFrom(Vector3 ball, Vector3 place)
    {
        var way = GroundPlan.Direction(GroundPlan.Bearing(ball, place));
        return way.Z * place.Z < 0 ? new Vector3(place.X < BatsmanNextTo(place).X ? -1 : 1, 0, 0) : way;
    }

    private Vector3 BatsmanNextTo(Vector3 place) =>
        play.Batsmen.Select(static man => man.Position).MinBy(man => GroundPlan.Distance(man, place));

    /// <summary>Keeper or bowler.</summary>
    /// <param name="Seen">Where the picture has him.</param>
    /// <param name="Place">Where play has him.</param>
    /// <param name="IsForHim">The throw goes to his end.</param>
    /// <param name="IsFree">He has nothing else to do.</param>
    private readonly record struct Receiver(Bystander Seen, IWanderer Driver, Vector3 Place, bool IsForHim, bool IsFree)
    {
        public bool IsReady => IsFree && Driver.ExpectsThrow;
    }
}
