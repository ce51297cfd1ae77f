namespace Game;

/// <summary>The main camera cuts to what happens, instead of panning over lawn.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds for which a stroke is seen: no picture changes while the bat swings.</summary>
    private const float StrokeHeld = .4f;

    /// <summary>Metres by which a throw has passed the wicket.</summary>
    private const float ThrowMissed = 7;

    /// <summary>The ball takes the camera with it, so far behind that a long lens draws ball and man together, and so high that lawn is behind them.</summary>
    private const float BehindTheBall = 32, OverTheirHeads = 4.4f;

    /// <summary>So many metres higher it is for each one that the ball is high, and sooner while it rises: so little that roofs and sky are behind a high one.</summary>
    private const float OverTheBall = .15f;

    /// <summary>Seconds by which it follows.</summary>
    private const float BehindAFastOne = .5f;

    /// <summary>Whoever is so near to it is not in its picture.</summary>
    private const float Passed = 24;

    /// <summary>Seconds in which it turns to somebody else who goes for the ball.</summary>
    private const float TurnsToHim = .5f;

    /// <summary>Metres beside the pitch, and along it from its middle, within which the camera behind the bowler keeps a ball.</summary>
    private const float BesideTheSquare = 7, AlongTheSquare = 24;

    /// <summary>So near to the ball he has it before the picture could change.</summary>
    private const float StillComing = 9;

    /// <summary>Metres before the ball up to which everybody is behind it as its chase begins, and before whom it comes to within which others are seen too.</summary>
    private const float Overtaken = 1, BesideHim = 12;

    /// <summary>Seconds for which a thrower is seen after he let go, and metres from the wicket from which on the picture cuts to it.</summary>
    private const float ThrowHeld = .4f, LongThrow = 8;

    /// <summary>Metres behind the ball, and from the wicket at least, at which the camera stands that sees a throw arrive.</summary>
    private const float BehindTheThrow = 26, BeforeTheWicket = 42;

    /// <summary>Metres that it is high for each one that it is away: heads stay below the boards.</summary>
    private const float LooksDown = .07f;

    /// <summary>Metres by which it may stand beside the line of the throw, where the ball is.</summary>
    private static readonly float[] offTheThrow = [2, -2, 3.5f, -3.5f, 5, -5];

    /// <summary>Metres beside each other from which on stumps, batsman and who waits for the ball do not hide each other.</summary>
    private const float Apart = .6f;

    /// <summary>So many metres before the wicket its picture makes room for a batsman, and behind it for who waits for the ball.</summary>
    private const float ComesFrom = 7, RoomBehind = .8f;

    /// <summary>So near to it he keeps the picture, wherever he might run next.</summary>
    private const float AtThisEnd = 5;

    /// <summary>Degrees by which it looks past the line of a stroke, and past the striker.</summary>
    private const float LeastAside = 6, MostAside = 45;

    /// <summary>The same for a six, whose way is seen as a bow, and metres before the rope at which the camera lets it go.</summary>
    private const float BesideASix = 12, LeavesASix = 12;

    /// <summary>Metres from the wicket within which who waits for a throw is in its picture.</summary>
    private const float ReceiverNear = 6.5f;

    /// <summary>How high the camera of a close shot stands, and by how many metres it looks past what happens.</summary>
    private const float CloseHeight = 1.2f, BannerRoom = .8f;

    public LiveShot shot { get; private set; }

    /// <summary>So long after the ball has crossed the rope the striker is seen, and so much more while a six has not come down.</summary>
    private const float OverTheRope = .35f, InTheSeats = .35f;

    /// <summary>Pixels beside the picture at which nothing of a man shows any more.</summary>
    private const float OutOfSight = 120;

    /// <summary>The part of the picture's height that the score strip covers: no hat looks out from behind it.</summary>
    private const float ScoreStrip = .12f;

    private float thrownAt, caughtAt, overTheRopeAt;

    /// <summary>The bearing in which the camera of a chase looks.</summary>
    private float lookedAlong;

    private Vector3 followedTo;
    private bool isCutToASix;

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
        var sinceBails = ballStatus == BallStatus.Bowled && wicketBrokenAt > 0 ? Clock.Now - wicketBrokenAt : -1;
        var sinceCatch = Since(ref caughtAt, ballResult == "wicket");
        var sinceRope = Since(ref overTheRopeAt, IsHisMoment) - OverTheRope - (ballOverTheFence && !pauseTheBall ? InTheSeats : 0);
        return new FilmedBall(
            SinceEvent: MathF.Max(sinceRope, MathF.Max(sinceBails, sinceCatch)),
            LeavesThePicture: IsOnItsWay && (LeavesTheGantry || isKeeperMissActionIntiated || (IsBattingView && ballHitTheBall)),
            Arrives: Since(ref thrownAt, NeedsItsWicket) > ThrowHeld,
            IsLost: IsThrowLost);
    }

    /// <summary>One sees it better from behind: the picture cuts there instead of whirling after it. Once it has begun to turn, it stays with a ball that is all but taken.</summary>
    private bool LeavesTheGantry => ballHitTheBall && (IsLeaving || (!IsOnTheSquare(Next?.ChasePoint ?? ballTransform.Position) && !IsAllButTaken));

    private bool IsAllButTaken => shot == LiveShot.Ball && Next is { } man && GroundDistance(man.Place, ballTransform.Position) < StillComing;

    private static bool IsOnTheSquare(Vector3 place) => MathF.Abs(place.X) < BesideTheSquare && MathF.Abs(place.Z) < AlongTheSquare;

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
                var atTheWicket = BehindItsThrow;
                mainCamera.Without = [.. Umpires, .. NearTo(atTheWicket, GroundDistance(atTheWicket, ThrownAt) - ReceiverNear).Except([.. Batsmen, throwToGO!, stump1, stump2])];
                cameraHand.CutToBoth(atTheWicket, WhoComesIn, WhoWaits, WicketPicture, ball);
                return;
            case LiveShot.Ball:
                cameraHand.Cut(CameraSystem.Gantry, ball, beside, metres, most);
                return;
        }
        var (place, eye) = ballStatus == BallStatus.Bowled ? BesideTheBrokenWicket()
            : IsHisMoment ? (batsmanTransform.Position, BeforeTheStriker(away: 26))
            : (ball, BeforeTheStands(ball, away: 28));
        if (ballStatus != BallStatus.Bowled)
        {
            mainCamera.Without = [.. NearTo(eye, GroundDistance(eye, place) - 1)];
        }
        if (IsHisMoment)
        {
            // He has bent down to watch a run that is not needed any more.
            mainUmpireAnimation.play("Idle");
        }
        cameraHand.Cut(eye, IsHisMoment ? ball : BesideTheBanner(eye, ball), beside, metres, most);
    }

    /// <summary>From behind everybody whom the ball has left, and they are not in the picture: it shows the ball and who goes for it.</summary>
    private void CutToTheChase(Vector3 ball)
    {
        var goal = Goal ?? ball;
        lookedAlong = ChaseBearing();
        cameraSystem.SetOut(SpeedOfTheBall);
        var eye = followedTo = FromBehind(ball);
        var reach = MathF.Max(GroundDistance(eye, ball) + Overtaken, GroundDistance(eye, goal) - BesideHim);
        mainCamera.Without = [.. Everybody.Append(stump1).Append(stump2).Where(one => GroundDistance(eye, one.Position) < reach)];
        ShowWhoComes();
        isCutToASix = IsLeaving;
        if (isCutToASix)
        {
            cameraHand.CutToASix(eye, ball, BelowTheSix);
            return;
        }
        cameraHand.CutToBoth(eye, ball, goal, LeastPicture);
    }

    /// <summary>The ball and whom it comes to are sharp, whoever else is nearer.</summary>
    private void FocusOnTheChase() => mainCamera.Focus = action == GroundAction.AfterContact && shot == LiveShot.Chase && IsOnItsWay && !IsSixInTheAir && Goal is { } goal
        ? MathF.Max(GroundDistance(mainCamera.Owner.Position, goal), GroundDistance(mainCamera.Owner.Position, ballTransform.Position))
        : null;

    /// <summary>If the first one misses it, the next one gets it.</summary>
    private void ShowWhoComes()
    {
        if ((CutSceneFielder ?? Next?.Body) is { } man && mainCamera.Without.Contains(man))
        {
            mainCamera.Without = [.. mainCamera.Without.Where(other => other != man)];
        }
    }

    /// <summary>From behind the throw: it flies away from the viewer to who waits for it, so both are in one picture.</summary>
    private Vector3 BehindItsThrow
    {
        get
        {
            var (ball, way) = (ballTransform.Position, GroundDistance(ballTransform.Position, ThrownAt));
            var receiver = throwToGO == wicketKeeperTransform ? throwToGO.Position : BowlersMark();
            var (fromStumps, fromHim, comesIn) = (receiver - ThrownAt, receiver - WhoComesIn, WhoComesIn - ThrownAt);
            var bearing = offTheThrow.Select(aside => GroundPlan.Bearing(ThrownAt, ball) + MathF.Atan2(aside, way) * RAD2DEG).MaxBy(turn =>
                new[] { fromStumps, fromHim, comesIn }.Sum(apart => MathF.Min(Apart, MathF.Abs(Vector3.Dot(apart, GroundPlan.Direction(turn + 90))))));
            var eye = LongLens.Behind(ThrownAt, GroundPlan.Direction(bearing), MathF.Max(BeforeTheWicket, way + BehindTheThrow));
            return eye with { Y = GroundDistance(eye, ThrownAt) * LooksDown };
        }
    }

    /// <summary>The batsman beside the wicket that a throw comes to, or where he will come into its picture.</summary>
    private Vector3 WhoComesIn
    {
        get
        {
            var isStrikers = takingRun && !CancelRun && strikerScript.targetObj is { } goal ? goal.Position.Z * ThrownAt.Z > 0 : GroundDistance(batsmanTransform.Position, ThrownAt) < GroundDistance(runnerTransform.Position, ThrownAt);
            var way = (Batsmen.FirstOrDefault(man => GroundDistance(man.Position, ThrownAt) < AtThisEnd) ?? (isStrikers ? batsmanTransform : runnerTransform)).Position - ThrownAt;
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
        var toHim = IsLeaving ? side * BesideASix : Next is not { } man ? 0 : MathF.IEEERemainder(GroundPlan.Bearing(ballTransform.Position, man.Place) - filmedAngle, 360);
        return filmedAngle + side * Math.Clamp(side * toHim, LeastAside, MostAside);
    }

    private Vector3 SpeedOfTheBall => IsOnItsWay ? GroundPlan.Direction(ballAngle) * horizontalSpeed : default;

    private Vector3 FromBehind(Vector3 ball)
    {
        var highest = IsOnItsWay && IsLofted && ballProjectileAngle < BallArc.Top ? (ball.Y + ballProjectileHeight) / 2 : IsOnItsWay ? ball.Y : 0;
        return LongLens.Behind(ball with { Y = OverTheirHeads + OverTheBall * highest }, -GroundPlan.Direction(lookedAlong), BehindTheBall + BehindAFastOne * SpeedOfTheBall.Length());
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

    private IEnumerable<SceneObject> NearTo(Vector3 eye, float metres) => Everybody.Where(man => GroundDistance(eye, SeenPlace(man)) < metres)
        .Concat(new[] { stump1, stump2 }.Where(stumps => GroundDistance(eye, stumps.Position) < metres));

    private void LeaveOutWhoIsNear() => mainCamera.Without = [.. mainCamera.Without.Union(NearTo(mainCamera.Owner.Position, Passed))];

    /// <summary>Looks by and by from the ball to whom it comes to now.</summary>
    private void GoWithTheBall()
    {
        var ball = IsOnItsWay ? ballTransform.Position : PlaceOfTheBall;
        // It stays behind as a six goes over the rope.
        var isLeft = IsSixInTheAir && GroundPlan.FromCentre(ball) > Boundary.Rope - LeavesASix;
        if (IsOnItsWay && !IsSixInTheAir && Next is { } man && GroundDistance(ball, man.Place) > BesideHim)
        {
            var toHim = Math.Clamp(MathF.IEEERemainder(GroundPlan.Bearing(ball, man.Place) - ballAngle, 360), -MostAside, MostAside);
            lookedAlong += MathF.IEEERemainder(ballAngle + toHim - lookedAlong, 360) * (1 - MathF.Exp(-Clock.Delta / TurnsToHim));
        }
        followedTo = isLeft ? followedTo : FromBehind(ball);
        cameraSystem.GoTo(followedTo, isLeft ? default : SpeedOfTheBall);
        LeaveOutWhoIsNear();
    }

    /// <summary>From the side that the striker faces, a little behind him: he looks back at the stumps.</summary>
    private (Vector3 Place, Vector3 Eye) BesideTheBrokenWicket()
    {
        var place = stump1Spot.Position;
        var behind = place + new Vector3(IsRightHander ? 18 : -18, 0, -9);
        return (place, ClearView.Of(place, behind, away: 32, CloseHeight, PeopleBeside(place)));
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
