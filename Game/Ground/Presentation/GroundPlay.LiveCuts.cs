namespace Game;

/// <summary>The main camera cuts to what happens, instead of panning over lawn.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds for which a stroke is seen from behind the striker: no picture changes while the bat swings.</summary>
    private const float StrokeHeld = .4f;

    /// <summary>Seconds after the hit in which the camera behind the bowler begins to turn after the ball.</summary>
    private const float BatHasSwung = .08f;

    /// <summary>Farther than this from a catch the camera goes near.</summary>
    private const float FarFromACatch = 30;

    /// <summary>Metres from the wicket at which the picture closes in on it, and by which a throw has passed it.</summary>
    private const float ThrowArrives = 16, ThrowMissed = 7;

    /// <summary>Metres from which a throw is seen from the wicket; with a shorter one the camera only turns.</summary>
    private const float LongThrow = 9;

    /// <summary>Seconds before a long throw arrives from which on the wicket is seen: until then it goes with the ball, which would soon be alone before the stands.</summary>
    private const float Awaited = 2.6f;

    /// <summary>The picture of a wicket, in metres from top to bottom, before the ball comes and when it is near.</summary>
    private const float ThrowPicture = 4.5f, ArrivalPicture = 4;

    /// <summary>How far that picture widens for a throw that comes from high above.</summary>
    private const float HighThrow = 1.2f;

    /// <summary>How far behind the bat the camera of a chase stands, and how high: the ball runs over lawn, with the boards at the top. A six flies before the seats, not before a roof.</summary>
    private const float BehindTheBat = 42, ChaseHeight = 11.5f, OverASix = 32;

    /// <summary>How much of its way a ball goes towards the bowler that is lost below a camera behind him, and from how far away on; a six rises out of its picture earlier.</summary>
    private const float BackToTheBowler = .35f, BelowTheCamera = 62, AboveTheCamera = 68;

    /// <summary>Degrees beside the line of a stroke from which one sees how fast and how far it goes.</summary>
    private const float AsideOfItsLine = 7;

    /// <summary>Metres from the bat from which on a fielder would be small before the camera behind the bowler.</summary>
    private const float FarFromTheBat = 18;

    private const float PastTheReceiver = 17, BehindTheWicket = 32, OverTheThrow = 8.5f;

    /// <summary>Metres from the wicket at which a runner is taken into its picture.</summary>
    private const float RunnerNear = 6.5f;

    /// <summary>Metres from the middle of the pitch between which he is seen as he runs home.</summary>
    private const float LaneFrom = 6.8f, LaneTo = 11.3f;

    /// <summary>How high the camera of a close shot stands, and by how many metres it looks past what happens.</summary>
    private const float CloseHeight = 1.9f, BannerRoom = 1.6f;

    public LiveShot shot { get; private set; }

    /// <summary>So long after the ball has crossed the rope the striker is seen, and so much more while a six has not come down.</summary>
    private const float OverTheRope = .35f, InTheSeats = .35f;

    /// <summary>Pixels beside the picture at which nothing of a man shows any more.</summary>
    private const float OutOfSight = 120;

    /// <summary>The part of the picture's height that the score strip covers: no hat looks out from behind it.</summary>
    private const float ScoreStrip = .12f;

    private float thrownAt, caughtAt, overTheRopeAt;

    /// <summary>He has hit a boundary, and is seen until the umpire signals it.</summary>
    private bool IsHisMoment => ballOnboundaryLine && ballHitTheBall && ballStatus == BallStatus.Hit;

    private Vector3 ThrownAt => throwToGO == wicketKeeperTransform ? stump1Spot.Position : stump2Spot.Position;

    /// <summary>It has passed the wicket, and somebody must run after it.</summary>
    private bool IsThrowLost => ballStatus == BallStatus.Throw && !pauseTheBall && GroundDistance(ballTransform.Position, ThrownAt) > ThrowMissed && HasPassed(ThrownAt);

    /// <summary>Somebody or the ball has come so near to a low camera that it shows nothing else.</summary>
    private bool IsViewLost()
    {
        var place = IsHisMoment ? batsmanTransform.Position : ballTransform.Position;
        return shot is LiveShot.Close && ClearView.IsLost(mainCamera.Owner.Position, place, PeopleBeside(place));
    }

    private FilmedBall Filmed()
    {
        var (ball, isBowled) = (ballTransform.Position, ballStatus == BallStatus.Bowled);
        var sinceBails = isBowled && wicketBrokenAt > 0 ? Clock.Now - wicketBrokenAt : -1;
        var sinceCatch = Since(ref caughtAt, ballResult == "wicket");
        var sinceRope = Since(ref overTheRopeAt, IsHisMoment) - OverTheRope - (ballOverTheFence && !pauseTheBall ? InTheSeats : 0);
        return new FilmedBall(
            SinceEvent: MathF.Max(sinceRope, MathF.Max(sinceBails, sinceCatch)),
            IsFar: isBowled || IsHisMoment || GroundDistance(ball, mainCamera.Owner.Position) > FarFromACatch,
            SinceThrow: Since(ref thrownAt, ballStatus == BallStatus.Throw && (IsBattingView || (GroundDistance(PlaceOfTheBall, ThrownAt) > LongThrow && GroundDistance(ball, ThrownAt) < horizontalSpeed * Awaited))),
            IsLost: IsThrowLost,
            IsTooNear: IsOnItsWay && (LeavesTheGantry || (IsBattingView && ballHitTheBall)));
    }

    /// <summary>It is about to run below the camera and behind it.</summary>
    private bool LeavesTheGantry => (IsLeaving || GoesFar) && GroundPlan.Direction(filmedAngle).Z < -BackToTheBowler
        && GroundDistance(ballTransform.Position, mainCamera.Owner.Position) < (IsLeaving ? AboveTheCamera : BelowTheCamera);

    private bool GoesFar => Next is { } man
        && MathF.Max(GroundDistance(man.ChasePoint, stump1Spot.Position), GroundDistance(ballTransform.Position, stump1Spot.Position)) > FarFromTheBat;

    /// <summary>Seconds for which something has gone on, -1 while it does not.</summary>
    private static float Since(ref float began, bool isOn)
    {
        began = isOn ? MathF.Min(began, Clock.Now) : float.PositiveInfinity;
        return isOn ? Clock.Now - began : -1;
    }

    private void CutToTheShot()
    {
        var (ball, beside, metres, most) = ChoosePicture();
        ShowUmpires(shot != LiveShot.Chase);
        if (IsHisMoment)
        {
            // He has bent down to watch a run that is not needed any more.
            mainUmpireAnimation.play("Idle");
        }
        switch (shot)
        {
            case LiveShot.Wicket:
                FilmTheWicket(cuts: true);
                mainUmpireTransform.Get<FigureView>()!.Enabled = !StandsInTheLane(mainUmpireTransform.Position);
                LeaveUmpiresBehind();
                break;
            case LiveShot.Close:
                var (place, eye) = ballStatus == BallStatus.Bowled ? BesideTheBrokenWicket()
                    : IsHisMoment ? (batsmanTransform.Position, BeforeTheStriker(away: 15))
                    : (ball, BeforeTheStands(ball, away: 18));
                cameraHand.Cut(eye, IsHisMoment ? place : BesideTheBanner(eye, place), null, metres, most);
                break;
            case LiveShot.Chase:
                mainCamera.Owner.Position = BehindTheBatsman;
                cameraHand.CutToBoth(mainCamera.Owner.Position, HighestToCome, Goal ?? ball, LeastPicture);
                break;
            default:
                cameraHand.Cut(mainCameraZoomInPosition, ball, beside, metres, most);
                break;
        }
    }

    /// <summary>What went to the left of the picture goes on to the left, and away.</summary>
    private Vector3 BehindTheBatsman =>
        stump1Spot.Position with { Y = IsLeaving ? OverASix : ChaseHeight } - GroundPlan.Direction(filmedAngle + AsideOfItsLine * MathF.Sign(GroundPlan.Direction(filmedAngle).X)) * BehindTheBat;

    /// <summary>One of them stands where a ball is often hit to, and would fill the picture of its chase.</summary>
    private void ShowUmpires(bool seen)
    {
        foreach (var umpire in new[] { mainUmpireTransform, sideUmpireTransform })
        {
            var view = umpire.Get<FigureView>()!;
            (view.Enabled, view.Opacity) = (seen, 1);
        }
    }

    /// <summary>Whether somebody is seen just where a batsman runs home: the two would look like one.</summary>
    private bool StandsInTheLane(Vector3 man)
    {
        var (eye, wicket) = (mainCamera.Owner.Position, ThrownAt);
        var runner = Batsmen.Select(static batsman => batsman.Position).MinBy(batsman => GroundDistance(batsman, wicket));
        var home = eye.Z + (man.Z - eye.Z) * (runner.X - eye.X) / (man.X - eye.X);
        return home * MathF.Sign(wicket.Z) is > LaneFrom and < LaneTo;
    }

    /// <summary>Once out of the picture they do not come back into it before the ball.</summary>
    private void LeaveUmpiresBehind()
    {
        foreach (var umpire in new[] { mainUmpireTransform, sideUmpireTransform })
        {
            var at = mainCamera.OnScreen(umpire.Position + Vector3.UnitY * Head);
            umpire.Get<FigureView>()!.Enabled &= at.Z > 0 && at.X > -OutOfSight && at.X < App.Size.X + OutOfSight && at.Y > App.Size.Y * ScoreStrip && (shot != LiveShot.Wicket || at.Y < App.Size.Y);
        }
    }

    /// <summary>From the side that the striker faces, a little behind him: he looks back at the stumps.</summary>
    private (Vector3 Place, Vector3 Eye) BesideTheBrokenWicket()
    {
        var place = stump1Spot.Position;
        var behind = place + new Vector3(IsRightHander ? 18 : -18, 0, -9);
        return (place, ClearView.Of(place, behind, away: 22, CloseHeight, PeopleBeside(place)));
    }

    /// <summary>From the bowler's end, where he looks.</summary>
    private Vector3 BeforeTheStriker(float away)
    {
        var place = batsmanTransform.Position;
        return ClearView.Of(place, place + new Vector3(place.X, 0, 20), away, CloseHeight, PeopleBeside(place));
    }

    /// <summary>The stands are behind whoever has the ball; near the pitch it is seen along its length.</summary>
    private Vector3 BeforeTheStands(Vector3 ball, float away) => ClearView.Of(ball, StandsBehind(ball), away, CloseHeight, PeopleBeside(ball));

    private static Vector3 StandsBehind(Vector3 place) => GroundPlan.FromCentre(place) > 25 ? place * 2 : place + new Vector3(place.X, 0, 20);

    /// <summary>What happens stands left of the middle, and the banner on its right.</summary>
    private static Vector3 BesideTheBanner(Vector3 eye, Vector3 place)
    {
        var way = Vector3.Normalize((place - eye) with { Y = 0 });
        return place + new Vector3(way.Z, 0, -way.X) * BannerRoom;
    }

    /// <summary>From behind the wicket, so that the throw comes towards the camera, with lawn behind most of its way.</summary>
    private void FilmTheWicket(bool cuts)
    {
        var (wicket, ball) = (ThrownAt, ballTransform.Position);
        var isNear = ballStatus != BallStatus.Throw || pauseTheBall || GroundDistance(ball, wicket) < ThrowArrives;
        // Who runs to it comes from the other end.
        Vector3? runner = new[] { batsmanTransform, runnerTransform }.Select(static man => man.Position)
            .Where(man => GroundDistance(man, wicket) < RunnerNear).OrderBy(man => GroundDistance(man, wicket)).Cast<Vector3?>().FirstOrDefault();
        var receiver = throwToGO ?? wicketKeeperTransform;
        var middle = Vector3.Lerp(wicket, receiver.Position, GroundDistance(wicket, receiver.Position) < RunnerNear ? .5f : 0) with { Y = .5f };
        if (cuts)
        {
            var eye = ClearView.Of(wicket, BesideTheThrower(wicket, ball), away: BehindTheWicket, height: OverTheThrow, PeopleBeside(receiver.Position, receiver), receiver.Position);
            cameraHand.Cut(eye, middle, runner, ThrowPicture, ThrowPicture, ball, HighThrow);
        }
        else
        {
            cameraHand.Watch(middle, runner, isNear ? ArrivalPicture : ThrowPicture, ball, HighThrow);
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
        .. Everybody.Where(person => shown is null ? GroundDistance(SeenPlace(person), place) > 1.5f : person != shown).Select(SeenPlace),
    ];
}
