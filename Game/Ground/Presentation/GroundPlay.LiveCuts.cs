namespace Game;

/// <summary>The main camera cuts to what happens, instead of panning over lawn.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds for which a stroke is seen from where it was bowled: no picture changes while the bat swings.</summary>
    private const float StrokeHeld = .4f;

    /// <summary>Farther than this from a catch the camera goes near.</summary>
    private const float FarFromACatch = 30;

    /// <summary>Metres from the wicket at which the picture closes in on it, and by which a throw has passed it.</summary>
    private const float ThrowArrives = 16, ThrowMissed = 7;

    /// <summary>The picture of a wicket, in metres from top to bottom, before the ball comes and when it is near.</summary>
    private const float ThrowPicture = 6, ArrivalPicture = 4.4f;

    /// <summary>The view of the delivery goes on while the ball is nearer to the middle than this; after it only the pitch itself needs no other.</summary>
    private const float InnerField = 12, MiddleOfThePitch = 5;

    /// <summary>Nearer than this to the ball he is seen before the stands that are nearest to him.</summary>
    private const float AllButThere = 3;

    /// <summary>A ball so near to a camera on the lawn leads it to look down at the grass.</summary>
    private const float AtTheCamera = 7;

    private const float PastTheReceiver = 28;

    /// <summary>How high the camera of a close shot stands, and by how many metres it looks past what happens.</summary>
    private const float CloseHeight = 1.9f, BannerRoom = 1.6f;

    /// <summary>Here somebody may run past a low camera at any time.</summary>
    private static readonly Vector3[] runningLane = [.. from x in new[] { -2, 2 } from z in new[] { -10, -5, 0, 5, 10 } select new Vector3(x, 0, z)];

    public LiveShot shot { get; private set; }

    private float thrownAt, caughtAt;

    private Vector3 ThrownAt => throwToGO == wicketKeeperTransform ? stump1Spot.Position : stump2Spot.Position;

    /// <summary>It has passed the wicket, and somebody must run after it.</summary>
    private bool IsThrowLost => ballStatus == BallStatus.Throw && !pauseTheBall && GroundDistance(ballTransform.Position, ThrownAt) > ThrowMissed && HasPassed(ThrownAt);

    /// <summary>Somebody or the ball has come so near to a low camera that it shows nothing else.</summary>
    private bool IsViewLost()
    {
        var (eye, ball) = (mainCamera.Owner.Position, ballTransform.Position);
        return (shot is LiveShot.Taker or LiveShot.Close && ClearView.IsLost(eye, ball, PeopleBeside(ball)))
            || (shot == LiveShot.Taker && (ballStatus != BallStatus.Throw || IsThrowLost) && GroundDistance(eye, ball) < AtTheCamera);
    }

    private FilmedBall Filmed()
    {
        var (ball, isBowled) = (ballTransform.Position, ballStatus == BallStatus.Bowled);
        var sinceBails = isBowled && wicketBrokenAt > 0 ? Clock.Now - wicketBrokenAt : -1;
        var sinceCatch = Since(ref caughtAt, ballResult == "wicket");
        return new FilmedBall(
            SinceEvent: MathF.Max(sinceBails, sinceCatch),
            IsFar: isBowled || GroundDistance(ball, mainCamera.Owner.Position) > FarFromACatch,
            SinceThrow: Since(ref thrownAt, ballStatus == BallStatus.Throw),
            ThrowLeft: GroundDistance(ball, ThrownAt) / MathF.Max(horizontalSpeed, 1),
            IsLost: IsThrowLost,
            IsTaken: IsTakenSoon && HasSwung,
            IsHigh: !IsBattingView && !IsLow && ballStatus == BallStatus.Hit && !pauseTheBall && HasSwung && GroundPlan.FromCentre(ball) > InnerField);
    }

    private bool HasSwung => !ballHitTheBall || Clock.Now > ballHitWithBatTime + StrokeHeld;

    /// <summary>Seconds for which something has gone on, -1 while it does not.</summary>
    private static float Since(ref float began, bool isOn)
    {
        began = isOn ? MathF.Min(began, Clock.Now) : float.PositiveInfinity;
        return isOn ? Clock.Now - began : -1;
    }

    private void CutToTheShot()
    {
        var (ball, beside, metres, most) = ChoosePicture();
        switch (shot)
        {
            case LiveShot.Wicket:
                FilmTheWicket(cuts: true);
                break;
            case LiveShot.Close:
                var (place, eye) = ballStatus == BallStatus.Bowled ? BesideTheBrokenWicket() : (ball, BeforeTheStands(ball, away: 18));
                cameraHand.Cut(eye, BesideTheBanner(eye, place), null, metres);
                break;
            case LiveShot.Taker:
                cameraHand.Cut(BehindTheChase(Taker!), ball, beside, metres, most);
                break;
            case LiveShot.Reverse:
                cameraHand.Cut(AcrossThePitch(ball), ball, beside, metres, most);
                break;
            default:
                cameraHand.Cut(ball.Z < 0 ? AcrossThePitch(ball) : mainCameraZoomInPosition, ball, beside, metres, most);
                break;
        }
    }

    /// <summary>From the side that the striker faces, a little behind him: he looks back at the stumps.</summary>
    private (Vector3 Place, Vector3 Eye) BesideTheBrokenWicket()
    {
        var place = stump1Spot.Position;
        var behind = place + new Vector3(IsRightHander ? 18 : -18, 0, -9);
        return (place, ClearView.Of(place, behind, away: 22, CloseHeight, PeopleBeside(place)));
    }

    /// <summary>The stands are behind whoever has the ball; near the pitch it is seen along its length.</summary>
    private Vector3 BeforeTheStands(Vector3 ball, float away) => ClearView.Of(ball, StandsBehind(ball), away, CloseHeight, PeopleBeside(ball));

    /// <summary>
    /// Ball and fielder are both before the camera, and nobody stands before the place where they meet. Until then they come
    /// together along one line: seen from its end they are never far apart.
    /// </summary>
    private Vector3 BehindTheChase(Fielder taker)
    {
        var ball = ballTransform.Position with { Y = 0 };
        var (near, far) = GroundPlan.FromCentre(taker.Place) < GroundPlan.FromCentre(ball) ? (taker.Place, ball) : (ball, taker.Place);
        var behind = GroundPlan.Distance(near, far) > AllButThere ? far : StandsBehind(near);
        return ClearView.Of(near, behind, away: 24, CloseHeight, [.. PeopleBeside(ball, taker.Body), .. OthersWays(taker), .. runningLane, .. KeepersWay], taker.ChasePoint, far);
    }

    /// <summary>They run to the same ball and stop when he has it, with their backs to the camera.</summary>
    private IEnumerable<Vector3> OthersWays(Fielder taker) => ActiveFielders.Where(other => other != taker).SelectMany(other => Way(other.Place, taker.ChasePoint));

    /// <summary>He runs up to his stumps once the ball is hit.</summary>
    private IEnumerable<Vector3> KeepersWay => Way(wicketKeeperTransform.Position, stump1Spot.Position);

    private static IEnumerable<Vector3> Way(Vector3 from, Vector3 to) => Enumerable.Range(1, 4).Select(part => Vector3.Lerp(from, to, part / 4f));

    private static Vector3 StandsBehind(Vector3 place) => GroundPlan.FromCentre(place) > 25 ? place * 2 : place + new Vector3(place.X, 0, 20);

    /// <summary>What happens stands left of the middle, and the banner on its right.</summary>
    private static Vector3 BesideTheBanner(Vector3 eye, Vector3 place)
    {
        var way = Vector3.Normalize((place - eye) with { Y = 0 });
        return place + new Vector3(way.Z, 0, -way.X) * BannerRoom;
    }

    /// <summary>On the other side than the ball goes, which thus goes away from the camera, and never in line with the pitch.</summary>
    private static Vector3 AcrossThePitch(Vector3 ball) => new(ball.X > 0 ? -19 : 19, 5, -16 * Vector3.Normalize(ball with { Y = 0 }).Z);

    /// <summary>Low behind the wicket, so that the throw comes towards the camera.</summary>
    private void FilmTheWicket(bool cuts)
    {
        var (wicket, ball) = (ThrownAt, ballTransform.Position);
        var isNear = ballStatus != BallStatus.Throw || pauseTheBall || GroundDistance(ball, wicket) < ThrowArrives;
        // The runners come from the other end.
        var middle = wicket with { Y = .5f, Z = wicket.Z * (isNear ? .96f : .8f) };
        if (cuts)
        {
            var receiver = throwToGO ?? wicketKeeperTransform;
            var eye = ClearView.Of(wicket, BesideTheThrower(wicket, ball), away: 23, height: 2.7f, PeopleBeside(receiver.Position, receiver), receiver.Position);
            cameraHand.Cut(eye, middle, null, ThrowPicture);
        }
        else
        {
            cameraHand.Watch(middle, isNear ? ArrivalPicture : ThrowPicture);
        }
    }

    /// <summary>
    /// Who waits for a throw has the stumps between himself and the ball: from a little aside one sees both, and the runner,
    /// who comes from the pitch, on their other side.
    /// </summary>
    private static Vector3 BesideTheThrower(Vector3 wicket, Vector3 ball)
    {
        var bearing = GroundPlan.Bearing(wicket, ball);
        return new[] { PastTheReceiver, -PastTheReceiver }.Select(turn => wicket + GroundPlan.Direction(bearing + turn))
            .MaxBy(behind => Aside(behind, ball) * Aside(behind, default));

        float Aside(Vector3 behind, Vector3 place) => Vector3.Cross(behind - wicket, Vector3.Normalize(place - wicket)).Y;
    }

    /// <param name="shown">Who is to be seen there; without him whoever is at the place.</param>
    private List<Vector3> PeopleBeside(Vector3 place, SceneObject? shown = null) =>
    [
        .. fielderTransform.Skip(1)
            .Concat([wicketKeeperTransform, batsmanTransform, runnerTransform, mainUmpireTransform, sideUmpireTransform])
            .Where(person => shown is null ? GroundDistance(person.Position, place) > 1.5f : person != shown)
            .Select(static person => person.Position),
    ];
}
