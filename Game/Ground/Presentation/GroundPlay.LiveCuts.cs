namespace Game;

/// <summary>The main camera cuts to what happens, instead of panning over lawn.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds for which a stroke is seen from behind the striker: no picture changes while the bat swings.</summary>
    private const float StrokeHeld = .4f;

    /// <summary>Seconds after the hit in which the camera behind the bowler begins to turn after the ball, with the striker still in its picture.</summary>
    private const float BatHasSwung = .22f;

    /// <summary>Farther than this from a catch the camera goes near.</summary>
    private const float FarFromACatch = 30;

    /// <summary>Metres by which a throw has passed the wicket.</summary>
    private const float ThrowMissed = 7;

    /// <summary>How far behind the bat the camera stands that sees a ball go away from it, and how high: it looks over keeper and striker.</summary>
    private const float BehindTheBat = 40, ChaseHeight = 7;

    /// <summary>Metres beside the line of a stroke from which one sees past the striker, and how fast and how far it goes.</summary>
    private const float AsideOfItsLine = 4.5f;

    /// <summary>Metres beside the camera behind the bowler within which a ball would rush past it.</summary>
    private const float PastTheCamera = 41;

    /// <summary>Metres from the wicket within which who waits for a throw is in its picture.</summary>
    private const float ReceiverNear = 6.5f;

    /// <summary>How high the camera of a close shot stands, and by how many metres it looks past what happens.</summary>
    private const float CloseHeight = 1.9f, BannerRoom = 1.6f;

    public LiveShot shot { get; private set; }

    /// <summary>So long after the ball has crossed the rope the striker is seen, and so much more while a six has not come down.</summary>
    private const float OverTheRope = .35f, InTheSeats = .35f;

    /// <summary>Pixels beside the picture at which nothing of a man shows any more.</summary>
    private const float OutOfSight = 120;

    /// <summary>The part of the picture's height that the score strip covers: no hat looks out from behind it.</summary>
    private const float ScoreStrip = .12f;

    private float caughtAt, overTheRopeAt;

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
            IsTooNear: IsOnItsWay && (LeavesTheGantry || isKeeperMissActionIntiated || (IsBattingView && ballHitTheBall)));
    }

    /// <summary>It comes towards the camera behind the bowler, which cannot turn after it.</summary>
    private bool LeavesTheGantry
    {
        get
        {
            var (bat, way) = (stump1Spot.Position, GroundPlan.Direction(ballAngle));
            var toCamera = (mainCamera.Owner.Position - bat) with { Y = 0 };
            var reach = GroundDistance(bat, IsStruckHigh ? ballCatchingSpotTransform.Position : Next?.ChasePoint ?? ballTransform.Position);
            var nearest = bat + way * Math.Clamp(Vector3.Dot(toCamera, way), 0, reach);
            return ballHitTheBall && GroundDistance(nearest, mainCamera.Owner.Position) < PastTheCamera;
        }
    }

    /// <summary>Seconds for which something has gone on, -1 while it does not.</summary>
    private static float Since(ref float began, bool isOn)
    {
        began = isOn ? MathF.Min(began, Clock.Now) : float.PositiveInfinity;
        return isOn ? Clock.Now - began : -1;
    }

    private void CutToTheShot()
    {
        ShowUmpires(true);
        mainCamera.Without = [];
        var (ball, beside, metres, most) = ChoosePicture();
        if (shot == LiveShot.Chase)
        {
            // The striker is seen whole at first: his stroke goes on.
            cameraHand.CutToBoth(BehindTheBatsman(), IsStruckHigh ? ball : batsmanTransform.Position, Goal ?? ball, LeastPicture);
            return;
        }
        if (IsHisMoment)
        {
            // He has bent down to watch a run that is not needed any more.
            mainUmpireAnimation.play("Idle");
        }
        var (place, eye) = ballStatus == BallStatus.Bowled ? BesideTheBrokenWicket()
            : IsHisMoment ? (batsmanTransform.Position, BeforeTheStriker(away: 10))
            : (ball, BeforeTheStands(ball, away: 18));
        cameraHand.Cut(eye, IsHisMoment ? ball : BesideTheBanner(eye, place), beside, metres, most);
    }

    /// <summary>What went to the left of the picture goes on to the left, and away.</summary>
    private Vector3 BehindTheBatsman()
    {
        var way = GroundPlan.Direction(filmedAngle);
        return stump1Spot.Position with { Y = ChaseHeight } - way * BehindTheBat - GroundPlan.Direction(filmedAngle + 90) * MathF.CopySign(AsideOfItsLine, way.X);
    }

    /// <summary>Whether any of a man shows whose head is there.</summary>
    private bool IsSeen(Vector3 head)
    {
        var at = mainCamera.OnScreen(head);
        return at.Z > 0 && at.X > -OutOfSight && at.X < App.Size.X + OutOfSight && at.Y > App.Size.Y * ScoreStrip;
    }

    private void ShowUmpires(bool seen)
    {
        foreach (var umpire in new[] { mainUmpireTransform, sideUmpireTransform })
        {
            var view = umpire.Get<FigureView>()!;
            (view.Enabled, view.Opacity) = (seen, 1);
        }
    }

    /// <summary>They neither come nor go where one sees it: outside the picture they leave it until the throw comes back to them.</summary>
    private void LeaveUmpiresBehind()
    {
        var comesBack = ballStatus == BallStatus.Throw;
        foreach (var umpire in Umpires)
        {
            if (mainCamera.Without.Contains(umpire) == comesBack && !IsSeen(umpire.Position + Vector3.UnitY * Head))
            {
                mainCamera.Without = comesBack ? [.. mainCamera.Without.Where(other => other != umpire)] : [.. mainCamera.Without, umpire];
            }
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

    private List<Vector3> PeopleBeside(Vector3 place) => [.. Everybody.Select(SeenPlace).Where(person => GroundDistance(person, place) > 1.5f)];
}
