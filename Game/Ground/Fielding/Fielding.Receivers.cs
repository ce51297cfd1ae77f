namespace Game;

/// <summary>
/// Keeper and bowler as they are seen while they expect a throw: they stand off behind the stumps, come in with the ball
/// and are there as it arrives. Play has them at the stumps all the time.
/// </summary>
public sealed partial class Fielding
{
    /// <summary>Metres behind his place, and how fast he goes there and comes in, in metres a second.</summary>
    private const float StandsOff = 1.9f, ToHisPlace = 4.8f, RunsIn = 4.2f;

    /// <summary>Seconds before the ball at which he sets out, and at which he reaches for it.</summary>
    private const float SetsOut = 1.5f, Reaches = .62f;

    /// <summary>Metres beside and behind a wicket that a throw is about to hit.</summary>
    private const float BesideTheShy = 1.1f, BehindTheShy = 1.4f;

    /// <summary>Metres beside the middle of the stumps to which he keeps while a batsman may run past them, and from him to a batsman.</summary>
    private const float BesideTheLane = .7f, FromABatsman = 1.25f;

    public Bystander KeeperSeen => field ??= new Bystander(play.wicketKeeperTransform, play.wicketKeeperAnimation);

    public void MoveReceivers(Vector3 ball)
    {
        if (play.Celebrations.hero is not null)
        {
            return;
        }
        var isBowlers = play.Throwing.savedThrowTo == "Fielder10";
        if (IsReaching(play.Bowling.BowlerInField))
        {
            LeadHands(play.Bowling.BowlerInField);
        }
        else
        {
            Receive(
                play.Bowling.BowlerInField.Bystander, play.Bowling.BowlerInField.Script, play.Bowling.fielder10Action == BowlerAction.ReachedStumps ? play.Throwing.BowlersMark() : play.Bowling.BowlerInField.Place, ball, isForHim: isBowlers,
                isFree: play.Bowling.fielder10Action is BowlerAction.ReachedStumps or BowlerAction.WaitForBall or BowlerAction.WaitToCollect && !play.Bowling.bowlerCanField);
        }
        if (play.Keeping.IsKeepersBall)
        {
            return;
        }
        Receive(
            KeeperSeen, play.wicketKeeperAnimation, play.wicketKeeperTransform.Position, ball, isForHim: !isBowlers,
            isFree: play.Keeping.wicketKeeperStatus is KeeperStatus.None or KeeperStatus.WaitToCollect && (!play.Keeping.isKeeperMissActionIntiated || play.Keeping.doesKeeperReachedTheStumps)
                && !play.Keeping.keeperStance.IsInFront && !play.Keeping.keeperStance.Dives);
    }

    /// <param name="isForHim">The throw is for him.</param>
    /// <param name="isFree">He only waits.</param>
    private void Receive(Bystander seen, IWanderer driver, Vector3 place, Vector3 ball, bool isForHim, bool isFree)
    {
        if (isForHim && play.Throwing.isDirectHitHitted && !play.umpireCamera.Enabled)
        {
            LeaveItToTheStumps(seen, driver, place, ball, isFree);
            return;
        }
        if (isFree && !driver.ExpectsThrow && !isForHim)
        {
            seen.Stay();
            return;
        }
        if (!isFree || !driver.ExpectsThrow || !play.IsBallLive || play.Throwing.isDirectHitDoneInThisBall)
        {
            seen.ComeBack();
            return;
        }
        var seconds = isForHim ? SecondsOfThrow(place) : float.PositiveInfinity;
        var (target, pace) = seconds < SetsOut ? (place, RunsIn) : (OutOfTheLane(place + AwayFrom(ball, place) * StandsOff), ToHisPlace);
        var batsman = play.Batsmen.Select(static man => man.Position).MinBy(man => GroundPlan.Distance(man, seen.Place));
        var moves = seen.Go(Bystander.Around(seen.Place, batsman, target, FromABatsman + .4f), pace, ball);
        seen.MakeWay(batsman, FromABatsman);
        if (seconds < Reaches)
        {
            driver.Await("MeetThrow");
        }
        else if (!moves && driver.Pace == 0)
        {
            driver.Await("AwaitThrow");
        }
    }

    /// <summary>Until a throw is there.</summary>
    private float SecondsOfThrow(Vector3 place) =>
        play.ballStatus == BallStatus.Throw ? GroundPlan.Distance(play.ballTransform.Position, place) / Math.Max(play.horizontalSpeed, 1) : float.PositiveInfinity;

    /// <summary>A throw that hits needs nobody's hands: behind the wicket he is out of its way, and out of the batsman's.</summary>
    private void LeaveItToTheStumps(Bystander seen, IWanderer driver, Vector3 place, Vector3 ball, bool isFree)
    {
        if (!isFree || !driver.ExpectsThrow || !play.IsBallLive)
        {
            seen.Stay();
            return;
        }
        var wicket = (place.Z > 0 ? play.stump1 : play.stump2).Position with { Y = 0 };
        var clear = wicket + new Vector3(ball.X > 0 ? -BesideTheShy : BesideTheShy, 0, place.Z > 0 ? BehindTheShy : -BehindTheShy);
        if (!seen.Go(clear, ToHisPlace, ball))
        {
            driver.Await("AwaitThrow");
        }
    }

    private static Vector3 OutOfTheLane(Vector3 place) => place with { X = Math.Clamp(place.X, -BesideTheLane, BesideTheLane) };

    /// <summary>The stumps are between him and the ball; but the pitch is left to the batsmen, and he keeps clear of them.</summary>
    private Vector3 AwayFrom(Vector3 ball, Vector3 place)
    {
        var way = GroundPlan.Direction(GroundPlan.Bearing(ball, place));
        var batsman = play.Batsmen.Select(static man => man.Position).MinBy(man => GroundPlan.Distance(man, place));
        return way.Z * place.Z < 0 ? new Vector3(place.X < batsman.X ? -1 : 1, 0, 0) : way;
    }
}
