namespace Game;

/// <summary>A fielder chooses how he takes the ball.</summary>
public sealed partial class Fielding
{
    public bool underArmThrow { get; private set; }
    private bool unsuccessfulBoundaryDive, oneUnsuccessfulBoundaryDiveTriggered;

    /// <summary>From when he bends for a ball until he has it, in a clip.</summary>
    private const float FramesOfTake = 13;

    // Metres.
    private const float HandsAhead = .6f; // before him, where his hands meet it
    private const float RoomToStop = 2.5f; // to the next who goes for the ball
    private const float PastHim = 3; // from here on he must run after it

    // From where he meets the ball, when he comes in on the run.
    private const float FewestSecondsInStride = .4f;
    private const float MostSecondsInStride = .7f;
    private const float FewestMetresInStride = 1.7f;
    private const float MostMetresInStride = 2.4f;

    // Metres a second.
    private const float DyingBall = 5;
    private const float HardBall = 10; // he may misjudge it

    /// <summary>So soon before he has the ball nobody dares another run.</summary>
    private const float SecondsTooLateToRun = .26f;

    /// <summary>A fielder bends for a ball on the run, but it is not with him yet: the batsmen may still go.</summary>
    public bool stoopsOnTheRun { get; private set; }

    /// <summary>A ball that may not get as far as the man who waits for it.</summary>
    private bool IsBallDying => play.ballNoOfBounce > 0 && play.horizontalSpeed < DyingBall;

    /// <summary>He waits in the ball's way until it is near.</summary>
    private void GoForField(Fielder fielder)
    {
        if (IsBallDying)
        {
            RunForIt(fielder);
            return;
        }
        if (GroundPlan.Distance(play.ballTransform.Position, fielder.ChasePoint) >= Hit.Travel(20))
        {
            return;
        }
        var height = Hit.HeightAt(fielder.ChasePoint);
        var take = ballPickedByFielder || IsSomebodyBefore(fielder) ? null : SavePickup.Choose(
            fielder.activeFielderPerpendicularDistance, height, play.ballNoOfBounce > 0, IsBallOnRight(fielder), IsFielderNearBy(fielder, RoomToStop));
        if (take is { } save)
        {
            Commit(fielder, save, TakeKind.Save);
            fielder.activeFielderAction = save.Clip == TakeClip.StoopAside ? FielderAction.WaitToPickUp : FielderAction.PickupAttempt;
            return;
        }
        RunForIt(fielder);
    }

    private static void RunForIt(Fielder fielder)
    {
        fielder.activeFielderPickupDirection = PickupDirection.FromBehind;
        fielder.activeFielderAction = FielderAction.GoForChase;
        fielder.StartRunning();
    }

    private void GoForQuickCatch(Fielder fielder)
    {
        if (IsBallDying)
        {
            RunForIt(fielder);
            return;
        }
        var height = play.Keeping.isKeeperMissActionIntiated ? play.ballTransform.Position.Y : Hit.HeightAt(fielder.ChasePoint);
        var ball = new QuickTake(
            fielder.activeFielderPerpendicularDistance, height, IsBallOnRight(fielder),
            fielderDistance[fielder.Slot] - play.BallInPlay.ballTimingFirstBounceDistance, play.Keeping.isKeeperMissActionIntiated);
        if (GroundPlan.Distance(play.ballTransform.Position, fielder.ChasePoint) > Hit.Travel(10) + (ball.Wide ? .5f : 0)
            || ball.Choose() is not { } take)
        {
            return;
        }
        if (height > QuickTake.HighestTake || fielderCollectedTheBall)
        {
            Begin(fielder, take, TakeKind.Quick);
            fielder.activeFielderAction = FielderAction.PickupAttemptButMissed;
            return;
        }
        if (take.IsNoCatch)
        {
            play.Ball.CannotBeCaught();
        }
        Commit(fielder, take, TakeKind.Quick);
    }

    /// <summary>His hands stayed empty: everybody may go for the ball again.</summary>
    private void TryAgain(Fielder fielder)
    {
        fielderSpeed = play.ChoosePace();
        stopTheFielders = fielderCollectedTheBall = false;
        play.BallInPlay.LosePace();
        RunForIt(fielder);
    }

    /// <summary>Runs after the ball or across its way, and has it in the middle of a stride.</summary>
    private bool PicksUpInStride(Fielder fielder)
    {
        if (fielder.Script.speedValue < StridingTake.SlowestStride || HasRival(fielder))
        {
            return false;
        }
        if (fielder.Chases && play.ballTransform.Position.Y < AnkleHeight && play.ballNoOfBounce > 0)
        {
            var ahead = GroundPlan.Direction(90 - fielder.Body.Angles.Y);
            if (StridingTake.CatchesUp(play.ballTransform.Position, play.ballAngle, play.horizontalSpeed, fielder.Place, ahead) is not { } place)
            {
                return false;
            }
            fielder.ChasePoint = place;
        }
        else if (fielder.Chases || !StridingTake.MeetsIt(View(fielder)))
        {
            return false;
        }
        var seconds = SecondsToPoint(fielder);
        Commit(fielder, new Take(TakeClip.PickUpInStride, IsMirrored: !IsBallOnRight(fielder)), TakeKind.Dive);
        fielder.Script.TakeIn(play.horizontalSpeed > 1 ? seconds : .5f);
        stoopsOnTheRun = true;
        return true;
    }

    /// <summary>Catches up with a slow ball and stoops for it: it runs on into his hands and no longer hops above them.</summary>
    private void GatherFromBehind(Fielder fielder)
    {
        var take = Take.OneOf(TakeClip.StoopFromBehind, TakeClip.StoopFromBehind, TakeClip.PickUpOneHanded);
        Commit(fielder, take with { IsMirrored = !IsBallOnRight(fielder) }, TakeKind.Dive);
        fielder.activeFielderAction = FielderAction.WaitToPickUp;
        fielder.Script.SetAnimationSpeedBy(1.5f);
        play.Ball.Bend(play.Ball.Flight with { Speed = .25f, Height = Math.Min(play.Ball.Flight.Height, AnkleHeight) });
    }

    /// <summary>Dives for the ball on the way to where he wanted to meet it.</summary>
    private bool ThrowsHimself(Fielder fielder)
    {
        var view = View(fielder);
        if (DivingTake.Choose(view) is { } take && !IsSomebodyBefore(fielder))
        {
            Commit(fielder, take, TakeKind.Dive);
            return true;
        }
        if (unsuccessfulBoundaryDive && !oneUnsuccessfulBoundaryDiveTriggered && LateDive.IsTried(view) && !ActiveFielders.Any(CouldCatchUp))
        {
            oneUnsuccessfulBoundaryDiveTriggered = true;
            DiveInVain(fielder);
            return true;
        }
        return false;
    }

    private static void DiveInVain(Fielder fielder)
    {
        fielder.Take = default;
        fielder.activeFielderAction = FielderAction.DiveToField;
        fielder.Script.DiveInVain();
        GroundCues.CueHopelessDive(fielder);
    }

    /// <summary>Whether he would have the ball before the rope if he ran after it: then nobody throws himself in vain.</summary>
    public bool CouldCatchUp(Fielder fielder)
    {
        var place = Pursuit.Aim(
            play.ballTransform.Position, play.ballAngle, play.horizontalSpeed, play.BallInPlay.outFieldFriction, fielder.Place, fielderSpeed);
        return GroundPlan.FromCentre(place) <= GroundPlan.Rope;
    }

    /// <summary>Another man stands ready where the ball comes first.</summary>
    private bool IsSomebodyBefore(Fielder fielder)
    {
        var ball = play.ballTransform.Position;
        var toPoint = GroundPlan.Distance(ball, fielder.ChasePoint);
        return ActiveFielders.Any(other => other != fielder && !other.Chases && other.ToPoint < 1
            && other.Is(FielderAction.GoForChase, FielderAction.WaitToPick) && GroundPlan.Distance(ball, other.ChasePoint) < toPoint);
    }

    private ChaseView View(Fielder fielder) => new()
    {
        Ball = Hit,
        BallPlace = play.ballTransform.Position,
        Fielder = fielder.Place,
        ChasePoint = fielder.ChasePoint,
        Pace = fielderSpeed,
        Aside = fielder.activeFielderPerpendicularDistance,
        Right = IsBallOnRight(fielder),
        IsBowler = fielder.IsBowler,
        FromBehind = fielder.activeFielderPickupDirection == PickupDirection.FromBehind,
        BehindKeeper = play.Keeping.isKeeperMissActionIntiated,
        Company = Company(fielder),
    };

    /// <summary>Stands where he meets the ball, and takes it by its height.</summary>
    private void WaitToPick(Fielder fielder)
    {
        var ball = play.ballTransform.Position;
        if (stopTheFielders)
        {
            fielder.activeFielderAction = FielderAction.StopChasing;
            fielder.Script.Await("Locomotion");
            return;
        }
        var beyondHim = GroundPlan.FromCentre(ball) - GroundPlan.FromCentre(fielder.Place) > PastHim;
        if (beyondHim && play.horizontalSpeed != 0 && GroundPlan.FromCentre(fielder.Place) < FieldOfPlay.groundRadius - 4)
        {
            fielder.StartRunning();
            fielder.activeFielderAction = FielderAction.GoForChase;
            return;
        }
        fielder.RunTo(fielder.Place, 0);
        if (fielder.Script.speedValue == 0)
        {
            fielder.LookAt(ball);
            fielder.Script.Await(play.ballNoOfBounce > 0 ? "GetReady1" : "AwaitThrow");
        }
        var away = GroundPlan.Distance(fielder.Place, ball);
        if (away < Math.Max(IsBallDying ? 0 : Hit.Travel(FramesOfTake) + HandsAhead, 1))
        {
            TakeWaiting(fielder, away);
        }
        else if (IsBallDying && !play.ballOnboundaryLine)
        {
            fielder.ChasePoint = ball with { Y = 0 };
            RunForIt(fielder);
        }
    }

    /// <summary>Comes in on the run and picks a rolling ball up without a halt, if he is neither early nor late.</summary>
    private bool GathersOnTheRun(Fielder fielder)
    {
        var seconds = SecondsToPoint(fielder);
        var isInStride = play.ballNoOfBounce > 0 && seconds is > FewestSecondsInStride and < MostSecondsInStride
            && fielder is { ToPoint: > FewestMetresInStride and < MostMetresInStride, Script.speedValue: > StridingTake.SlowestStride, Chases: false }
            && fielder.activeFielderPickupDirection != PickupDirection.FromBehind;
        if (!isInStride || Sight(fielder, fielder.ChasePoint).Choose() is not { } take || !GatherStates.IsForRunners(take.Clip))
        {
            return false;
        }
        Commit(fielder, take, TakeKind.Normal, onTheRun: true);
        stoopsOnTheRun = true;
        fielder.Script.TakeIn(seconds);
        return true;
    }

    /// <summary>What a fielder sees of the ball that comes to a place.</summary>
    private WaitingTake Sight(Fielder fielder, Vector3 place) => new()
    {
        Height = Hit.HeightAt(place),
        HeightBeyond = Hit.HeightAt(place, beyond: 1.6f),
        Size = fielder.Body.LocalScale.Y,
        FromCentre = GroundPlan.FromCentre(place),
        Company = Company(fielder),
        Speed = play.horizontalSpeed,
        Bounces = play.ballNoOfBounce,
        ArcHeight = play.ballProjectileHeight,
        Right = IsBallOnRight(fielder),
        Chased = fielder.Chases,
        IsBowler = fielder.IsBowler,
        BatsmenRun = play.Running.takingRun,
        TopEdge = play.Batting.topEdgeCatch,
        RopeCatchAllowed = !play.overStepBall && !play.lineFreeHit && GroundPlan.Distance(place, play.ballTransform.Position) > Hit.Travel(5.5f),
    };

    private void TakeWaiting(Fielder fielder, float away)
    {
        var sight = Sight(fielder, fielder.Place);
        var height = sight.Height;
        if (sight.Choose() is not { } take)
        {
            ReachInVain(fielder, height);
            return;
        }
        var tooFast = play.MayMisfield && play.horizontalSpeed > HardBall && !fielderCollectedTheBall
            && (away < Hit.Travel(.8f)
                || height < .3f && play.ballNoOfBounce == 0 && GroundPlan.Distance(fielder.Place, play.ballCatchingSpotTransform.Position) < .6f);
        underArmThrow |= take.Clip is TakeClip.PickUpToLobIt or TakeClip.GatherToLobIt;
        if (tooFast)
        {
            Begin(fielder, take, TakeKind.Normal);
            fielder.activeFielderAction = FielderAction.PickupAttemptButMissed;
            GroundCues.CueMisfield();
            return;
        }
        fielder.TurnTo(play.ballTransform.Position, .2f);
        Commit(fielder, take, TakeKind.Normal);
        fielder.Script.TakeIn(Math.Max(away - HandsAhead, 0) / Math.Max(play.horizontalSpeed, .1f));
    }

    /// <summary>The ball flies over him.</summary>
    private void ReachInVain(Fielder fielder, float height)
    {
        fielder.SetPace(0);
        fielder.Script.SetAnimationSpeedBy(1);
        fielder.Script.CrossFadeAnimation(height >= 4 * fielder.Body.LocalScale.Y
            ? "IdleToTurn"
            : Dice.OneOf(missedHighCatches));
        fielder.activeFielderAction = FielderAction.PickupAttemptButMissed;
    }

    private static readonly string[] missedHighCatches = ["HighBoundaryCatch3", "BoundaryCatchMiss", "CatchAttemptAndMiss"];

    /// <summary>He alone goes for the ball now: the others stop.</summary>
    private void Commit(Fielder fielder, Take take, string kind, bool onTheRun = false)
    {
        Begin(fielder, take, kind, onTheRun);
        fielder.activeFielderAction = FielderAction.PickupAttempt;
        fielderCollectedTheBall = stopTheFielders = true;
        fielderSpeed = 0;
    }

    public void Begin(Fielder fielder, Take take, string kind, bool onTheRun = false)
    {
        fielder.activeFielderTypeOfCollection = kind;
        fielder.BeginTake(play.ChooseTake(fielder.Slot, take), onTheRun);
        play.BallInPlay.KeepPace();
    }

    /// <summary>How a fielder takes the ball; with some takes he drops it.</summary>
    /// <param name="suits">A take for the ball's height and side.</param>
    public Take ChooseTake(int slot, Take suits) => suits;

    private bool IsBallOnRight(Fielder fielder) => GroundPlan.IsRight(play.ballAngle, fielderAngle[fielder.Slot]);

    private void ResetTakes()
    {
        underArmThrow = oneUnsuccessfulBoundaryDiveTriggered = stoopsOnTheRun = false;
        unsuccessfulBoundaryDive = play.ChooseVainDives();
    }

    /// <summary>A hard ball may get through the hands of somebody who is there in time.</summary>
    public bool MayMisfield => true;

    /// <summary>Whether anybody throws himself after a ball that he just misses.</summary>
    public bool ChooseVainDives() => Dice.Real(0, 100) <= CONTROLLER.difficultyMode switch
    {
        "easy" => 50,
        "medium" => 65,
        "hard" => 80,
        _ => 100,
    };
}
