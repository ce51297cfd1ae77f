using SkiaSharp;

namespace Game;

/// <summary>
/// Directs the live picture. The delivery is seen from one place; then the main camera goes with the ball, and cuts to what happens
/// instead of panning over lawn. <see cref="LiveShot"/> names its shots, each of which is filmed by a class of that name.
/// </summary>
public sealed class LiveDirector
{
    // Seconds.

    /// <summary>A stroke is seen for so long: no picture changes while the bat swings.</summary>
    private const float StrokeSeconds = .4f;

    /// <summary>No picture that was cut to is left sooner, whatever happens: an eye needs so long to find its way in it.</summary>
    private const float LeastSeconds = .8f;

    /// <summary>So long a thrower is seen after he let go.</summary>
    private const float ThrowerSeconds = .4f;

    /// <summary>So long a boundary is seen over the rope before it is the striker's moment, and longer while a six has not come down.</summary>
    private const float RopeSeconds = .35f;
    private const float SixSeconds = .35f;

    // Metres from the middle of the pitch, along it or to either side.

    /// <summary>A ball that gets here has passed the striker's stumps.</summary>
    private const float BehindStumps = 10.6f;

    /// <summary>Up to here the keeper takes a ball that was missed.</summary>
    private const float KeepersReach = 22;
    private const float KeepersReachAside = 4;

    /// <summary>Up to here the camera behind the bowler keeps a ball that was hit.</summary>
    private const float SquaresEnd = 24;
    private const float SquaresSide = 7;

    /// <summary>Metres from the ball at which somebody has it before the picture could change.</summary>
    private const float AllButTaken = 9;

    /// <summary>How much larger the picture of who has the ball may be than he needs: some of what is behind him shows too.</summary>
    private const float WithHisGround = 1.6f;

    /// <summary>Where the small picture of the runners lies on the canvas, from the upper left corner: there is nothing but stands behind it.</summary>
    public static readonly SKRect RunningBox = SKRect.Create(28, 24, 348, 166);

    /// <summary>The striker's picture takes in the bat that he lifts.</summary>
    private static readonly Vector3 aboveHisFeet = new(0, .4f, 0);

    private readonly FilmedPlay play;
    private readonly LiveCamera camera;
    private readonly BallAhead ahead;
    private readonly PitchShot pitch;
    private readonly Dictionary<LiveShot, FollowingShot> shots;
    private readonly RunningView runners;

    private float cutAt, thrownAt, caughtAt, overTheRopeAt;

    public LiveDirector(FilmedPlay play, Camera lens, CameraSystem rig, Camera runnersLens)
    {
        this.play = play;
        camera = new(play, lens, rig);
        ahead = new(play, camera);
        pitch = new(play, camera);
        shots = new()
        {
            [LiveShot.Ball] = new BallShot(play, ahead, camera),
            [LiveShot.Chase] = new ChaseShot(play, ahead, camera),
            [LiveShot.Shoulder] = new ShoulderShot(play, ahead, camera),
            [LiveShot.Wicket] = new WicketShot(play, ahead, camera),
            [LiveShot.Close] = new CloseShot(play, ahead, camera),
        };
        runners = new(play, runnersLens);
    }

    /// <summary>The picture is another one: nobody sees how people get to where they are in it.</summary>
    public event Action? HasCut;

    public LiveShot Shot { get; private set; }

    public bool ShowsRunning => camera.Lens is { Enabled: true, Inset: not null };

    /// <summary>Sets up the view in which a ball begins.</summary>
    public void ShowThePitch()
    {
        Shot = LiveShot.Pitch;
        pitch.Begin();
    }

    /// <summary>One step of the delivery: the picture stays until there is more to see elsewhere.</summary>
    public void HoldTheDelivery()
    {
        if (!IsDeliveryOver)
        {
            return;
        }
        camera.Hand.Take(play.Ball.Place);
        ahead.Stroke = play.Ball.Flight.Angle;
        Shot = IsHeldBeforeTheBowler ? LiveShot.Close : WhatHappens().After(LiveShot.Ball);
        if (Shot != LiveShot.Ball || ahead.IsPastTheBatsman)
        {
            Cut();
        }
        ShowTheRunning();
    }

    /// <summary>One step of all that comes after it.</summary>
    public void FollowTheBall()
    {
        var next = WhatHappens().After(Shot);
        if ((next != Shot && Clock.Now >= cutAt + LeastSeconds) || shots[Shot].IsLost)
        {
            Shot = next;
            Cut();
        }
        else
        {
            shots[Shot].Follow(ChooseSubject());
        }
        ShowTheRunning();
    }

    /// <summary>Once everybody has moved, the picture goes with the bowler until he lets the ball go, and stays while the ball flies.</summary>
    public void LateStep()
    {
        if (Shot == LiveShot.Pitch && play.Stage is GroundAction.ZoomToBowler or (>= GroundAction.BatsmanWaiting and <= GroundAction.BeforeContact))
        {
            pitch.Follow();
        }
        camera.Rig.LookPastTheStand();
        camera.Lens.Focus = Shot == LiveShot.Pitch ? pitch.Focus : play.Stage == GroundAction.AfterContact ? shots.GetValueOrDefault(Shot)?.Focus : null;
    }

    /// <summary>Somebody has it, seen from behind the bowler.</summary>
    private bool IsHeldBeforeTheBowler => play is { IsBattingView: false, IsSafeInHand: true };

    /// <summary>
    /// The picture changes once the stroke is finished and the ball has left it or is caught, or as a ball that was missed leaves it; from
    /// behind the bat, as it passes the stumps to a keeper who holds it. As long as it does not get past the keeper, the view of the
    /// delivery shows him take it.
    /// </summary>
    private bool IsDeliveryOver
    {
        get
        {
            var (place, isBowled) = (play.Ball.Place, play.Ball.Status == BallStatus.Bowled);
            if (IsHeldBeforeTheBowler || play is { IsBattingView: true, Ball: { Status: BallStatus.OnPads, IsHeld: true } or { Status: BallStatus.Bowled } })
            {
                // The next ball begins in the same view: everybody would hop to his place in it.
                return true;
            }
            if (play.Stage != GroundAction.AfterContact && place.Z < BehindStumps)
            {
                return false;
            }
            if (play.HasMetTheBat)
            {
                return play.IsPastTheKeeper || (Clock.Now > play.HitAt + StrokeSeconds && (play.IsBattingView || play.IsCaught || !camera.Hand.Holds(place)));
            }
            var isKeepers = !isBowled && place is { X: > -KeepersReachAside and < KeepersReachAside, Z: < KeepersReach };
            return play.IsBattingView
                ? play.IsPastTheKeeper || play.IsTheKeepers || (play.Ball.Status == BallStatus.OnPads && !camera.Hand.Holds(place))
                : !isKeepers && (play.IsPastTheKeeper || isBowled || !camera.Hand.Holds(place));
        }
    }

    private void Cut()
    {
        cutAt = Clock.Now;
        camera.LeaveOut([]);
        shots[Shot].Cut(ChooseSubject());
        HasCut?.Invoke();
    }

    private void ShowTheRunning() => camera.Lens.Inset = runners.Picture(areOutside: Shot is LiveShot.Ball or LiveShot.Chase
        && !ahead.IsSix && !play.IsOverTheRope && !play.IsCaught && play.Ball.Status != BallStatus.Throw);

    private FilmedBall WhatHappens()
    {
        var sinceBails = play is { Ball.Status: BallStatus.Bowled, BailsFellAt: > 0 } ? Clock.Now - play.BailsFellAt : -1;
        var sinceCatch = Since(ref caughtAt, play.IsCaught);
        var isChased = Shot == LiveShot.Chase;
        var sinceRope = Since(ref overTheRopeAt, ahead.IsHisMoment) - RopeSeconds - (play is { IsOverTheBoards: true, Ball.IsHeld: false } ? SixSeconds : 0);
        return new FilmedBall(
            SinceEvent: MathF.Max(sinceRope, MathF.Max(sinceBails, sinceCatch)),
            LeavesThePicture: ahead.IsOnItsWay && (play.IsPastTheKeeper || (play.HasMetTheBat && (play.IsBattingView || LeavesTheSquare))),
            IsFarFromAll: ahead.IsFarFromAll(isSeen: Shot == LiveShot.Shoulder) || (Shot == LiveShot.Shoulder && (play.IsOverTheRope || !play.HasFielders)),
            Arrives: Since(ref thrownAt, ahead.NeedsItsWicket(isChased)) > (isChased && ahead.IsAllButAtItsWicket ? 0 : ThrowerSeconds),
            IsLost: ahead.IsThrowLost);
    }

    /// <summary>
    /// One sees it better from behind: the picture cuts there instead of whirling after it. Once it has begun to turn, it stays with a
    /// ball that is all but taken.
    /// </summary>
    private bool LeavesTheSquare
    {
        get
        {
            var isAllButTaken = Shot == LiveShot.Ball && play.Next is { } man && GroundPlan.Distance(man.Place, play.Ball.Place) < AllButTaken;
            var end = play.Next?.ChasePoint ?? play.Ball.Place;
            var isOnTheSquare = MathF.Abs(end.X) < SquaresSide && MathF.Abs(end.Z) < SquaresEnd;
            return play.IsLeaving || (!isOnTheSquare && !isAllButTaken);
        }
    }

    /// <summary>Seconds for which something has gone on, -1 while it does not.</summary>
    private static float Since(ref float began, bool isOn)
    {
        began = isOn ? MathF.Min(began, Clock.Now) : float.PositiveInfinity;
        return isOn ? Clock.Now - began : -1;
    }

    /// <summary>The ball, or the man who has it or has done something with it.</summary>
    private Subject ChooseSubject()
    {
        var (place, stumps) = (play.Ball.Place, play.Wickets[0].Position);
        return play switch
        {
            { ThrownBackTo: { } goal } => new(place, PictureHeight.Seats, Beside: goal),
            { Ball.Status: BallStatus.Bowled } => new(Vector3.Lerp(stumps, play.Striker.Position, .5f) with { Y = .3f }, PictureHeight.Wicket, PictureHeight.Wicket),
            _ when play.IsCaught || (Shot == LiveShot.Close && IsHeldBeforeTheBowler) => new(place with { Y = .3f }, PictureHeight.Catcher, PictureHeight.Catcher),
            _ when Shot == LiveShot.Close && ahead.IsHisMoment => new(play.Striker.Position + aboveHisFeet, PictureHeight.Striker, PictureHeight.Striker),
            { IsFielded: true, Ball.Status: not BallStatus.Throw } => new(ahead.Holder, PictureHeight.Fielder, PictureHeight.Fielder * WithHisGround),
            _ => new(place, PictureHeight.OpenField),
        };
    }
}
