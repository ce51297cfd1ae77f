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

    /// <summary>Metres by which a throw has passed the wicket.</summary>
    private const float ThrowMissed = 7;

    /// <summary>How far behind the bat the camera of a chase sets out, and how high it hangs there and in the end: whoever runs has nothing but lawn behind him.</summary>
    private const float BehindTheBat = 40, ChaseHeight = 9, HighChase = 17;

    /// <summary>The same for a high ball, at which it looks up first.</summary>
    private const float UnderTheBall = 14, BelowTheSky = 1.8f;

    /// <summary>So high the camera behind the bowler rises for a ball that stays near.</summary>
    private const float CraneHeight = 8.5f;

    /// <summary>Metres before the ball up to which everybody is behind it as its chase begins.</summary>
    private const float Overtaken = 1;

    /// <summary>Metres before whom it comes to within which others are seen too.</summary>
    private const float BesideHim = 12;

    /// <summary>Metres beside the line of a stroke from which one sees past the striker, and how fast and how far it goes.</summary>
    private const float AsideOfItsLine = 4.5f;

    /// <summary>Metres from the bat from which on a fielder would be small before the camera behind the bowler.</summary>
    private const float FarFromTheBat = 18;

    /// <summary>Seconds for which the thrower is seen after he let go; then its wicket is.</summary>
    private const float ThrowHeld = .4f;

    /// <summary>How far beside the wicket the camera stands to which a throw comes, and how high: stumps, crease and who runs lie open before it.</summary>
    private const float BesideTheWicket = 18, WicketHeight = 3.7f;

    /// <summary>Degrees by which it leaves the line of the crease.</summary>
    private const float FromOneEnd = 32;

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
            Arrives: Since(ref thrownAt, ballStatus == BallStatus.Throw && !IsThrowLost) > ThrowHeld,
            IsLost: IsThrowLost,
            IsTooNear: IsOnItsWay && (LeavesTheGantry || isKeeperMissActionIntiated || (IsBattingView && ballHitTheBall)));
    }

    /// <summary>One sees it better from behind the bat.</summary>
    private bool LeavesTheGantry => ballHitTheBall && (IsLeaving || GoesFar);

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
        mainCamera.Without = [];
        if (IsHisMoment)
        {
            // He has bent down to watch a run that is not needed any more.
            mainUmpireAnimation.play("Idle");
        }
        switch (shot)
        {
            case LiveShot.Wicket:
                ShowUmpires(false);
                cameraHand.Cut(FromWhereItComes, ball, beside, metres, most);
                break;
            case LiveShot.Close:
                var (place, eye) = ballStatus == BallStatus.Bowled ? BesideTheBrokenWicket()
                    : IsHisMoment ? (batsmanTransform.Position, BeforeTheStriker(away: 10))
                    : (ball, BeforeTheStands(ball, away: 18));
                cameraHand.Cut(eye, IsHisMoment ? ball : BesideTheBanner(eye, place), null, metres, most);
                break;
            case LiveShot.Chase:
                CutToTheChase(ball);
                break;
            default:
                cameraHand.Cut(mainCameraZoomInPosition, ball, beside, metres, most);
                break;
        }
    }

    /// <summary>From behind everybody whom the ball has left, and they are not in the picture: it shows the ball and who goes for it.</summary>
    private void CutToTheChase(Vector3 ball)
    {
        var (eye, goal) = (BehindTheBatsman(), Goal ?? ball);
        var reach = MathF.Max(GroundDistance(eye, ball) + Overtaken, GroundDistance(eye, goal) - BesideHim);
        mainCamera.Without = [.. Everybody.Append(stump1).Append(stump2).Where(one => GroundDistance(eye, one.Position) < reach)];
        ShowWhoComes();
        if (Climbs)
        {
            cameraHand.Cut(eye, ball, null, SkyPicture, SkyPicture * WithHisGround);
        }
        else
        {
            cameraHand.CutToBoth(eye, HighestToCome, goal, LeastPicture);
        }
        dolly.Begin(HighChase);
    }

    /// <summary>If the first one misses it, the next one gets it.</summary>
    private void ShowWhoComes()
    {
        if ((CutSceneFielder ?? Next?.Body) is { } man && mainCamera.Without.Contains(man))
        {
            mainCamera.Without = [.. mainCamera.Without.Where(other => other != man)];
        }
    }

    /// <summary>What went to the left of the picture goes on to the left, and away.</summary>
    private Vector3 BehindTheBatsman()
    {
        var way = GroundPlan.Direction(filmedAngle);
        var (away, height) = Climbs ? (UnderTheBall, BelowTheSky) : (BehindTheBat, ChaseHeight);
        return stump1Spot.Position with { Y = height } - way * away - GroundPlan.Direction(filmedAngle + 90) * MathF.CopySign(AsideOfItsLine, way.X);
    }

    /// <summary>Whether any of a man shows whose head is there.</summary>
    private bool IsSeen(Vector3 head)
    {
        var at = mainCamera.OnScreen(head);
        return at.Z > 0 && at.X > -OutOfSight && at.X < App.Size.X + OutOfSight && at.Y > App.Size.Y * ScoreStrip;
    }

    /// <summary>One of them stands where a ball is often hit to, and would fill the picture of its chase.</summary>
    private void ShowUmpires(bool seen)
    {
        foreach (var umpire in new[] { mainUmpireTransform, sideUmpireTransform })
        {
            var view = umpire.Get<FigureView>()!;
            (view.Enabled, view.Opacity) = (seen, 1);
        }
    }

    /// <summary>Once out of the picture they do not come back into it before the ball.</summary>
    private void LeaveUmpiresBehind()
    {
        foreach (var umpire in new[] { mainUmpireTransform, sideUmpireTransform })
        {
            umpire.Get<FigureView>()!.Enabled &= IsSeen(umpire.Position + Vector3.UnitY * Head);
        }
    }

    /// <summary>From the side that the striker faces, a little behind him: he looks back at the stumps.</summary>
    private (Vector3 Place, Vector3 Eye) BesideTheBrokenWicket()
    {
        var place = stump1Spot.Position;
        var behind = place + new Vector3(IsRightHander ? 18 : -18, 0, -9);
        return (place, ClearView.Of(place, behind, away: 22, CloseHeight, PeopleBeside(place)));
    }

    /// <summary>
    /// Beside the wicket, on the side of the thrower: who waits there looks at the camera, and the ball comes into the picture.
    /// A little from one end, so that stumps, who waits and who runs home stand beside each other.
    /// </summary>
    private Vector3 FromWhereItComes
    {
        get
        {
            var square = ballTransform.Position.X < 0 ? 180 : 0;
            var way = new[] { square - FromOneEnd, square + FromOneEnd }.Select(GroundPlan.Direction).MaxBy(Apart);
            return ClearView.Of(ThrownAt, ThrownAt - way, BesideTheWicket, WicketHeight, PeopleBeside(ThrownAt));
        }
    }

    /// <summary>Metres between them in a picture from there; where nobody runs, how far the thrower is on that side.</summary>
    private float Apart(Vector3 way)
    {
        if (RunsHome is not { } runner)
        {
            return Vector3.Dot(way, ballTransform.Position - ThrownAt);
        }
        var (across, crease) = (new Vector3(way.Z, 0, -way.X), runner with { Z = (ThrownAt == stump1Spot.Position ? stump1Crease : stump2Crease).Position.Z });
        var waits = (throwToGO ?? wicketKeeperTransform).Position;
        return MathF.Min(MathF.Abs(Vector3.Dot(crease - waits, across)), MathF.Abs(Vector3.Dot(crease - ThrownAt, across)));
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
