namespace Game;

/// <summary>The main camera cuts to what happens, instead of panning over lawn.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds for which a stroke is seen from behind the striker: no picture changes while the bat swings.</summary>
    private const float StrokeHeld = .4f;

    /// <summary>Seconds after the hit in which the camera behind the bowler begins to turn after the ball, with the striker still in its picture.</summary>
    private const float BatHasSwung = .12f;

    /// <summary>Farther than this from a catch the camera goes near.</summary>
    private const float FarFromACatch = 30;

    /// <summary>Metres by which a throw has passed the wicket.</summary>
    private const float ThrowMissed = 7;

    /// <summary>How far behind the bat the camera stands that sees a ball go away from it, and how high: so low that the stands are behind whom it comes to.</summary>
    private const float BehindTheBat = 40, ChaseHeight = 2.5f;

    /// <summary>A ball that stays on the ground takes the camera with it, so far behind and so high that lawn is behind ball and men.</summary>
    private const float BehindTheBall = 14, OverTheirHeads = 3.2f;

    /// <summary>So many metres farther behind it stays for each one that the ball is high, and comes near with it to the man below.</summary>
    private const float FarBelow = 1.8f;

    /// <summary>Seconds by which it follows.</summary>
    private const float BehindAFastOne = .5f;

    /// <summary>Whoever is so near to it is not in its picture.</summary>
    private const float Passed = 9;

    /// <summary>Seconds in which it turns to somebody else who goes for the ball.</summary>
    private const float TurnsToHim = .5f;

    /// <summary>Seconds after the hit for which that camera goes with every ball, so that one sees where it went.</summary>
    private const float SeenOffTheBat = .9f;

    /// <summary>It stays the only camera for whoever is not farther beside the ball, not so near before it, and not so many degrees aside.</summary>
    private const float FarBeside = 17, BeforeTheGantry = 22, MostTurned = 42;

    /// <summary>So high it rises as it goes with the ball: lawn is behind whom it comes to.</summary>
    private const float OverTheField = 10;

    /// <summary>So near to the ball he has it before the picture could change.</summary>
    private const float StillComing = 9;

    /// <summary>Metres before the ball up to which everybody is behind it as its chase begins, and before whom it comes to within which others are seen too.</summary>
    private const float Overtaken = 1, BesideHim = 12;

    /// <summary>Seconds for which a thrower is seen after he let go, and metres from the wicket from which on the picture cuts to it.</summary>
    private const float ThrowHeld = .22f, LongThrow = 8;

    /// <summary>How far beside the wicket the camera stands to which a throw comes, and how high.</summary>
    private const float BesideTheWicket = 22, WicketHeight = 2.2f;

    /// <summary>Degrees by which it may leave the line of the crease: one still sees how far a batsman has to go.</summary>
    private static readonly float[] offTheCrease = [0, 10, -10, 20, -20, 30, -30, 40, -40];

    /// <summary>Metres beside each other from which on stumps, batsman and who waits for the ball do not hide each other.</summary>
    private const float Apart = .6f;

    /// <summary>So many metres before the wicket its picture makes room for a batsman, and behind it for who waits for the ball.</summary>
    private const float ComesFrom = 7, RoomBehind = .8f;

    /// <summary>Degrees by which it looks past the line of a stroke, and past the striker.</summary>
    private const float LeastAside = 6, MostAside = 45;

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

    /// <summary>The camera of a chase goes with the ball; the bearing in which it looks.</summary>
    private bool goesAlong;
    private float lookedAlong;

    /// <summary>He has hit a boundary, and is seen until the umpire signals it.</summary>
    private bool IsHisMoment => ballOnboundaryLine && ballHitTheBall && ballStatus == BallStatus.Hit;

    private Vector3 ThrownAt => throwToGO == wicketKeeperTransform ? stump1Spot.Position : stump2Spot.Position;

    /// <summary>The camera behind the bowler pans with a short one; from behind the bat nobody is seen at the wickets.</summary>
    private bool NeedsItsWicket => ballStatus == BallStatus.Throw && !pauseTheBall && !IsThrowLost && (shot == LiveShot.Chase || GroundDistance(ballTransform.Position, ThrownAt) > LongThrow);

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
            LeavesThePicture: IsOnItsWay && (LeavesTheGantry || isKeeperMissActionIntiated || (IsBattingView && ballHitTheBall)),
            Arrives: Since(ref thrownAt, NeedsItsWicket) > ThrowHeld,
            IsLost: IsThrowLost);
    }

    /// <summary>One sees it better from behind the bat.</summary>
    private bool LeavesTheGantry => ballHitTheBall && Clock.Now > ballHitWithBatTime + SeenOffTheBat && (IsLeaving ? GroundPlan.Direction(ballAngle).Z < 0 : GoesFar);

    private bool GoesFar => Next is { } man && GroundDistance(man.Place, ballTransform.Position) > StillComing
        && (IsBesideTheGantry(man.ChasePoint) || IsBesideTheGantry(ballTransform.Position) || (!IsStruckHigh && IsFarBeside(man.Place)));

    private static bool IsBesideTheGantry(Vector3 place) => GroundDistance(place, CameraSystem.Gantry) < BeforeTheGantry
        || GroundPlan.Between(GroundPlan.Bearing(CameraSystem.Gantry, place), 90) > MostTurned;

    /// <summary>Seen from there, ball and man would be small in one picture.</summary>
    private bool IsFarBeside(Vector3 man)
    {
        var ball = ballTransform.Position;
        var way = GroundPlan.Direction(GroundPlan.Bearing(CameraSystem.Gantry, ball));
        return MathF.Abs(way.X * (man.Z - ball.Z) - way.Z * (man.X - ball.X)) > FarBeside;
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
        switch (shot)
        {
            case LiveShot.Chase:
                CutToTheChase(ball);
                return;
            case LiveShot.Wicket:
                var atTheWicket = BesideItsWicket;
                mainCamera.Without = [.. Umpires, .. NearTo(atTheWicket, BesideTheWicket - ReceiverNear).Except(Batsmen)];
                cameraHand.CutToBoth(atTheWicket, WhoComesIn, WhoWaits, WicketPicture, ball);
                return;
            case LiveShot.Ball:
                cameraHand.Cut(CameraSystem.Gantry, ball, beside, metres, most);
                return;
        }
        var (place, eye) = ballStatus == BallStatus.Bowled ? BesideTheBrokenWicket()
            : IsHisMoment ? (batsmanTransform.Position, BeforeTheStriker(away: 10))
            : (ball, BeforeTheStands(ball, away: 18));
        if (ballStatus != BallStatus.Bowled)
        {
            mainCamera.Without = [.. NearTo(eye, GroundDistance(eye, place) - 1)];
        }
        if (IsHisMoment)
        {
            // He has bent down to watch a run that is not needed any more.
            mainUmpireAnimation.play("Idle");
        }
        cameraHand.Cut(eye, IsHisMoment ? ball : BesideTheBanner(eye, place), beside, metres, most);
    }

    /// <summary>From behind everybody whom the ball has left, and they are not in the picture: it shows the ball and who goes for it.</summary>
    private void CutToTheChase(Vector3 ball)
    {
        var goal = Goal ?? ball;
        goesAlong = ballStatus != BallStatus.Throw && !IsLeaving;
        lookedAlong = ChaseBearing();
        cameraSystem.SetOut(SpeedOfTheBall);
        var eye = goesAlong ? FromBehind(ball) : stump1Spot.Position with { Y = ChaseHeight } - GroundPlan.Direction(lookedAlong) * BehindTheBat;
        var reach = MathF.Max(GroundDistance(eye, ball) + Overtaken, GroundDistance(eye, goal) - BesideHim);
        mainCamera.Without = [.. Everybody.Append(stump1).Append(stump2).Where(one => GroundDistance(eye, one.Position) < reach)];
        ShowWhoComes();
        cameraHand.CutToBoth(eye, ball, goal, LeastPicture);
    }

    /// <summary>If the first one misses it, the next one gets it.</summary>
    private void ShowWhoComes()
    {
        if ((CutSceneFielder ?? Next?.Body) is { } man && mainCamera.Without.Contains(man))
        {
            mainCamera.Without = [.. mainCamera.Without.Where(other => other != man)];
        }
    }

    /// <summary>From the side of the pitch to which the ball flies: it comes at the viewer, between the stumps and who runs there.</summary>
    private Vector3 BesideItsWicket
    {
        get
        {
            var middle = ThrownAt with { Y = WicketHeight, Z = ThrownAt.Z - MathF.CopySign(ComesFrom / 2, ThrownAt.Z) };
            var way = middle - ballTransform.Position;
            var receiver = throwToGO == wicketKeeperTransform ? throwToGO.Position : BowlersMark();
            var (fromStumps, fromHim, comesIn) = (receiver - ThrownAt, receiver - WhoComesIn, WhoComesIn - ThrownAt);
            var bearing = offTheCrease.Select(turn => way.X < 0 ? 180 + turn : turn).MaxBy(turn => (
                new[] { fromStumps, fromHim, comesIn }.Min(apart => MathF.Min(Apart, MathF.Abs(Vector3.Dot(apart, GroundPlan.Direction(turn + 90))))),
                Vector3.Dot(way, GroundPlan.Direction(turn))));
            return middle + GroundPlan.Direction(bearing) * BesideTheWicket;
        }
    }

    /// <summary>The batsman beside the wicket that a throw comes to, or where he will come into its picture.</summary>
    private Vector3 WhoComesIn
    {
        get
        {
            var isStrikers = takingRun && !CancelRun && strikerScript.targetObj is { } goal ? goal.Position.Z * ThrownAt.Z > 0 : GroundDistance(batsmanTransform.Position, ThrownAt) < GroundDistance(runnerTransform.Position, ThrownAt);
            var way = (isStrikers ? batsmanTransform : runnerTransform).Position - ThrownAt;
            return ThrownAt + way * MathF.Min(1, ComesFrom / MathF.Max(way.Length(), .01f));
        }
    }

    /// <summary>Behind the stumps, where he stands who waits for the throw.</summary>
    private Vector3 WhoWaits => ThrownAt with { Z = ThrownAt.Z + MathF.CopySign(RoomBehind, ThrownAt.Z) };

    /// <summary>
    /// What went to the left of the picture goes on to the left, and away. If whom it comes to is on that side of its line, the
    /// camera looks from the ball to him: they meet, and so stay behind each other all the way.
    /// </summary>
    private float ChaseBearing()
    {
        var side = MathF.CopySign(1, GroundPlan.Direction(filmedAngle).X);
        var toHim = IsLeaving || Next is not { } man ? 0 : MathF.IEEERemainder(GroundPlan.Bearing(ballTransform.Position, man.Place) - filmedAngle, 360);
        return filmedAngle + side * Math.Clamp(side * toHim, LeastAside, MostAside);
    }

    private Vector3 SpeedOfTheBall => IsOnItsWay ? GroundPlan.Direction(ballAngle) * horizontalSpeed : default;

    private Vector3 FromBehind(Vector3 ball) => ball with { Y = OverTheirHeads }
        - GroundPlan.Direction(lookedAlong) * (BehindTheBall + FarBelow * ball.Y + BehindAFastOne * SpeedOfTheBall.Length());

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

    private IEnumerable<SceneObject> NearTo(Vector3 eye, float metres) => Everybody.Where(man => GroundDistance(eye, SeenPlace(man)) < metres)
        .Concat(new[] { stump1, stump2 }.Where(stumps => GroundDistance(eye, stumps.Position) < metres));

    private void LeaveOutWhoIsNear() => mainCamera.Without = [.. mainCamera.Without.Union(NearTo(mainCamera.Owner.Position, Passed))];

    /// <summary>Looks by and by from the ball to whom it comes to now.</summary>
    private void GoWithTheBall()
    {
        var ball = IsOnItsWay ? ballTransform.Position : PlaceOfTheBall;
        if (IsOnItsWay && Next is { } man && GroundDistance(ball, man.Place) > BesideHim)
        {
            var toHim = Math.Clamp(MathF.IEEERemainder(GroundPlan.Bearing(ball, man.Place) - ballAngle, 360), -MostAside, MostAside);
            lookedAlong += MathF.IEEERemainder(ballAngle + toHim - lookedAlong, 360) * (1 - MathF.Exp(-Clock.Delta / TurnsToHim));
        }
        cameraSystem.GoTo(FromBehind(ball), SpeedOfTheBall);
        LeaveOutWhoIsNear();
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
