namespace Game;

/// <summary>What those do whom play does not need while the ball lives: nobody stands and waits for the others.</summary>
public sealed class BackingUp(
    FieldOfPlay play, BallEnd ballEnd, BallInPlay ballInPlay, Celebrations celebrations, Fielding fielding, Holding holding, SeenHands seenHands)
{
    // Metres.
    private const float PlaceBehindWicket = 7;
    private const float BesideTheThrow = 1.6f; // seen along it, he would stand on the shoulders of who waits for it
    private const float StopsShort = 2; // of his place, as the ball is there before him
    private const float FarthestBackUp = 42;
    private const float WalkIn = 9;
    private const float Elbowroom = 2.4f; // nobody comes nearer to another than this
    private const float DiverInSight = 14; // from so far he leaves the ball to a man who throws himself at it
    private const float RoomToSee = 4; // beside the line from the camera to what it films

    // Metres a second.
    private const float QuickestBackUp = 6.3f;
    private const float SlowestBackUp = 1.8f;
    private const float ChasingPace = 6.2f; // after a ball that nobody has
    private const float SupportingPace = 3.4f; // behind who has it
    private const float WalkingInPace = 1.8f;

    private const float SecondsToSeeWhereItGoes = .4f;

    /// <summary>Who goes behind the keeper's and behind the bowler's wicket: -1 for nobody, 0 before they are chosen.</summary>
    private (int Keepers, int Bowlers) backUp;

    /// <summary>Where the ball was picked up.</summary>
    public Vector3 ThrownFrom { get; private set; }

    /// <summary>Metres that one fielder or another jogs after his throw before he stands and watches it.</summary>
    private static readonly float[] followsUp = [4.5f, 2.2f, 6.5f];

    public void MoveBystanders()
    {
        var ball = play.ballTransform.Position with { Y = 0 };
        ChooseBackUp(ball);
        foreach (var fielder in play.OutFielders)
        {
            var awaitsBall = fielder.Is(FielderAction.GoForField, FielderAction.GoForQuickCatch)
                || fielder.Is(FielderAction.WaitToPick) && play.ballNoOfBounce > 0;
            fielder.Script.KeepOnToes(awaitsBall && play.IsBallLive && !fielding.stopTheFielders && !play.ballOnboundaryLine);
            if (fielder.Bystander.IsCelebrating)
            {
                continue;
            }
            else if (seenHands.IsReaching(fielder))
            {
                seenHands.LeadHands(fielder);
            }
            else if (!IsBystander(fielder))
            {
                fielder.Bystander.ComeBack();
            }
            else if (play.IsBallLive && (fielder.Script.IsAtEase || fielder.Script.FollowsHisThrow))
            {
                var (place, pace) = Errand(fielder, ball);
                var isOnHisWay = fielder.Bystander.Go(play.AroundOthers(fielder.Body, place, Elbowroom), pace, ball);
                fielder.Bystander.MakeWay(play.Everybody.Where(other => other != fielder.Body).Select(play.SeenPlace)
                    .MinBy(other => GroundPlan.Distance(other, fielder.Bystander.Place)));
                if (!isOnHisWay && fielder.Script.speedValue == 0)
                {
                    // Down for a ball that gets through, and up again when none does.
                    fielder.Script.Await(ballEnd.isDead ? "Locomotion" : "GetReady1");
                }
            }
            else
            {
                fielder.Bystander.Stay();
            }
        }
    }

    /// <summary>
    /// The picture cuts after a throw that misses. Who goes for the ball now may have been seen far away behind a wicket, and could
    /// not walk back in time: the ball would leap into his hands.
    /// </summary>
    public void BringBackWhoIsNeeded()
    {
        foreach (var fielder in fielding.ActiveFielders.Where(man => play.isDirectHitMissed && !seenHands.IsReaching(man)))
        {
            fielder.Bystander.BeBack();
        }
    }

    /// <summary>After a throw that misses play needs everybody where it has him.</summary>
    private bool IsBystander(Fielder fielder) => !play.isDirectHitMissed
        && (!fielding.activeFielderNumber.Contains(fielder.Slot) || HasGivenUp(fielder) || LeavesItToADiver(fielder));

    private static bool HasGivenUp(Fielder fielder) => fielder.Is(
        FielderAction.StopChasing, FielderAction.StopAndWatchOtherFielder, FielderAction.StopImmediately, FielderAction.SuddenStop,
        FielderAction.Throw, FielderAction.DiveEnd, FielderAction.MisfieldDisappointmentEnd);

    /// <summary>The fielder cannot save the ball either, and would only run into the man on the ground.</summary>
    private bool LeavesItToADiver(Fielder fielder) => fielder.Is(FielderAction.GoForChase)
        && fielding.ActiveFielders.Any(other => other != fielder && other.Is(FielderAction.DiveToField, FielderAction.DiveEnd)
            && GroundPlan.Distance(other.Place, fielder.Place) < DiverInSight)
        && !fielding.CouldCatchUp(fielder);

    private (Vector3 Place, float Pace) Errand(Fielder fielder, Vector3 ball)
    {
        if (fielder.Script.IsRecovering)
        {
            return (fielder.Bystander.Place, 0);
        }
        if (WicketToBackUp(fielder) is { } wicket)
        {
            return ballEnd.isDead ? (fielder.Bystander.Place, 0) : BackUp(fielder, wicket);
        }
        if (fielder.Script.FollowsHisThrow)
        {
            return (WalkedIn(followsUp[fielder.Slot % followsUp.Length]), SupportingPace);
        }
        var isFree = !holding.ballCollected && !play.ballOnboundaryLine;
        var mayHelp = fielding.activeFielderNumber.Contains(fielder.Slot) && !fielder.Is(FielderAction.Throw) && !play.isFielderthrown;
        return mayHelp && !ballEnd.isDead
            ? (BehindTheTaker(fielder, ball), isFree ? ChasingPace : SupportingPace)
            : (WalkedIn(WalkIn), WalkingInPace);

        Vector3 WalkedIn(float metres) => fielder.Place * (1 - metres / Math.Max(GroundPlan.FromCentre(fielder.Place), 2 * WalkIn));
    }

    /// <summary>The fielder backs up who goes for the ball, or runs after it where nobody does.</summary>
    private Vector3 BehindTheTaker(Fielder fielder, Vector3 ball)
    {
        var taker = fielding.ActiveFielders.Where(other => other != fielder && !IsBystander(other)).MinBy(other => play.Ball.SecondsTo(other.ChasePoint));
        if (taker is null)
        {
            return ball + GroundPlan.Direction(play.ballAngle);
        }
        var bystander = fielder.Bystander;
        bystander.Side = bystander.Side != 0 ? bystander.Side : Support.SideOf(bystander.Place, taker.ChasePoint, play.ballAngle);
        return ClearOfTheLens(Support.Place(bystander.Place, bystander.Side, taker.ChasePoint, play.ballAngle), taker.ChasePoint, bystander.Place);
    }

    /// <summary>At either end whoever is nearest to where the ball would go if nobody held it.</summary>
    public void ChooseBackUp(Vector3 ball)
    {
        ThrownFrom = play.isFielderthrown ? ThrownFrom
            : holding.ballCollected ? ball
            : fielding.fielder10FocusGObjToCollectTheBall;
        if (backUp == default && play.ballStatus == BallStatus.Hit && play.IsBallLive
            && Clock.Now > ballInPlay.ballConnectedTiming + SecondsToSeeWhereItGoes)
        {
            var keepers = Nearest(Behind(play.stump1Spot), except: 0);
            backUp = (keepers, Nearest(Behind(play.stump2Spot), keepers));
        }

        int Nearest(Vector3 place, int except) => play.OutFielders
            .Where(fielder => fielder.Slot != except && !fielding.activeFielderNumber.Contains(fielder.Slot)
                && GroundPlan.Distance(fielder.Bystander.Place, place) < FarthestBackUp)
            .MinBy(fielder => GroundPlan.Distance(fielder.Bystander.Place, place))?.Slot ?? -1;
    }

    public SceneObject? WicketToBackUp(Fielder fielder) =>
        fielder.Slot == backUp.Keepers ? play.stump1Spot : fielder.Slot == backUp.Bowlers ? play.stump2Spot : null;

    /// <summary>He is there as the ball comes.</summary>
    public (Vector3 Place, float Pace) BackUp(Fielder fielder, SceneObject wicket)
    {
        var from = fielder.Bystander.Place;
        var place = BackUpPlace(fielder, wicket);
        var seconds = GroundPlan.Distance(ThrownFrom, wicket.Position) / Throwing.UsualPace
            + (play.isFielderthrown ? 0 : Throwing.SecondsToThrow);
        return (place, Math.Clamp(GroundPlan.Distance(from, place) / Math.Max(seconds, .1f), SlowestBackUp, QuickestBackUp));
    }

    /// <summary>Where he gets to: on the side from which he comes.</summary>
    private Vector3 BackUpPlace(Fielder fielder, SceneObject wicket)
    {
        var place = Behind(wicket);
        var (way, from) = (GroundPlan.Level(place - wicket.Position), fielder.Place - wicket.Position);
        var aside = new Vector3(way.Z, 0, -way.X);
        return place + aside * MathF.CopySign(BesideTheThrow, Vector3.Dot(from, aside));
    }

    /// <summary>Where somebody will stand behind that wicket once a throw is there, if anybody does.</summary>
    public Vector3? PlaceBehind(SceneObject wicket)
    {
        if (play.OutFielders.FirstOrDefault(fielder => WicketToBackUp(fielder) == wicket) is not { } man)
        {
            return null;
        }
        var (place, way) = (BackUpPlace(man, wicket), man.Bystander.Place - BackUpPlace(man, wicket));
        return place + way * MathF.Min(1, StopsShort / MathF.Max(way.Length(), .01f));
    }

    /// <summary>Beside the line from the ball, behind which the camera goes, to what it films, on the side from which he comes.</summary>
    public Vector3 ClearOfTheLens(Vector3 place, Vector3 filmed, Vector3 from)
    {
        var sight = GroundPlan.Direction(GroundPlan.Bearing(play.ballTransform.Position, filmed));
        var aside = new Vector3(sight.Z, 0, -sight.X);
        aside *= Vector3.Dot(from - filmed, aside) < 0 ? -1 : 1;
        var isBeyond = Vector3.Dot(place - filmed, sight) > 0;
        return isBeyond ? place : place + aside * Math.Max(0, RoomToSee - Vector3.Dot(place - filmed, aside));
    }

    private Vector3 Behind(SceneObject wicket) =>
        wicket.Position with { Y = 0 } + GroundPlan.Direction(GroundPlan.Bearing(ThrownFrom, wicket.Position)) * PlaceBehindWicket;

    public void ResetBystanders()
    {
        backUp = default;
        celebrations.ForgetHero();
        foreach (var seen in play.Fielders[1..].Select(fielder => fielder.Bystander).Append(play.KeeperSeen))
        {
            seen.BeBack();
            seen.Reset();
        }
    }
}
