namespace Game;

/// <summary>He takes the ball on the run: in his stride, from behind, or in a dive.</summary>
public sealed partial class Taking
{
    private const float AnkleHeight = .3f; // metres
    private const float FastestBallFromBehind = 7; // metres a second: he can gather it

    // From where he meets the ball, when he comes in on the run.
    private const float FewestSecondsInStride = .4f;
    private const float MostSecondsInStride = .7f;
    private const float FewestMetresInStride = 1.7f;
    private const float MostMetresInStride = 2.4f;

    // Metres.
    private const float RivalsReach = 5;
    private const float RoomToRun = 8; // before the rope: nearer to it it is no use to run after a ball

    private static readonly string[] diveReactions = ["Frustration1", "look_away_gesture", "defeat", "Disappointed2"];

    /// <summary>A fielder bends for a ball on the run, but it is not with him yet: the batsmen may still go.</summary>
    public bool stoopsOnTheRun { get; private set; }

    private bool unsuccessfulBoundaryDive, oneUnsuccessfulBoundaryDiveTriggered;

    /// <summary>Runs after the ball or across its way, and has it in the middle of a stride.</summary>
    public bool PicksUpInStride(Fielder fielder)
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
        var seconds = play.Ball.SecondsTo(fielder.ChasePoint);
        Commit(fielder, new Take(TakeClip.PickUpInStride, IsMirrored: !IsBallOnRight(fielder)), TakeKind.Dive);
        fielder.Script.TakeIn(play.horizontalSpeed > 1 ? seconds : .5f);
        stoopsOnTheRun = true;
        return true;
    }

    /// <summary>Catches up with a slow ball and stoops for it: it runs on into his hands and no longer hops above them.</summary>
    public bool GathersFromBehind(Fielder fielder)
    {
        var ball = play.ballTransform.Position;
        var isAtHisFeet = play.horizontalSpeed < FastestBallFromBehind && ball.Y < AnkleHeight && GroundPlan.Distance(fielder.Place, ball) < .7f;
        if (!fielder.Chases || !isAtHisFeet || HasRival(fielder))
        {
            return false;
        }
        var take = Take.OneOf(TakeClip.StoopFromBehind, TakeClip.StoopFromBehind, TakeClip.PickUpOneHanded);
        Commit(fielder, take with { IsMirrored = !IsBallOnRight(fielder) }, TakeKind.Dive);
        fielder.activeFielderAction = FielderAction.WaitToPickUp;
        fielder.Script.SetAnimationSpeedBy(1.5f);
        play.Ball.Bend(play.Ball.Flight with { Speed = .25f, Height = Math.Min(play.Ball.Flight.Height, AnkleHeight) });
        return true;
    }

    /// <summary>Comes in on the run and picks a rolling ball up without a halt, if he is neither early nor late.</summary>
    public bool GathersOnTheRun(Fielder fielder)
    {
        var seconds = play.Ball.SecondsTo(fielder.ChasePoint);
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

    /// <summary>Dives for the ball on the way to where he wanted to meet it.</summary>
    public bool ThrowsHimself(Fielder fielder)
    {
        var view = View(fielder);
        if (DivingTake.Choose(view) is { } take && !IsSomebodyBefore(fielder))
        {
            Commit(fielder, take, TakeKind.Dive);
            return true;
        }
        if (unsuccessfulBoundaryDive && !oneUnsuccessfulBoundaryDiveTriggered && LateDive.IsTried(view)
            && !fielding.ActiveFielders.Any(fielding.CouldCatchUp))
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

    /// <summary>He lies on the ground, and the ball is past him.</summary>
    public void DiveToField(Fielder fielder)
    {
        if (!fielder.Script.IsDisappointmentCurve())
        {
            return;
        }
        if (!play.ballOnboundaryLine && GroundPlan.FromCentre(fielder.Place) < FieldOfPlay.groundRadius - RoomToRun)
        {
            // Up again and after it: it may die before the rope, and perhaps nobody else goes for it.
            // It is beyond him, so that who is nearer to it need not stop for him.
            fielder.Chases = true;
            fielder.RunForIt();
            return;
        }
        if (Dice.ForShow.Below(0, 10) >= 2)
        {
            fielder.Script.CrossFadeAnimation(Dice.ForShow.OneOf(diveReactions));
        }
        fielder.activeFielderAction = FielderAction.DiveEnd;
    }

    /// <summary>Whether anybody throws himself after a ball that he just misses.</summary>
    public bool ChooseVainDives() => Dice.Real(0, 100) <= CONTROLLER.difficultyMode switch
    {
        "easy" => 50,
        "medium" => 65,
        "hard" => 80,
        _ => 100,
    };

    private ChaseView View(Fielder fielder) => new()
    {
        Ball = ballInPlay.Hit,
        BallPlace = play.ballTransform.Position,
        Fielder = fielder.Place,
        ChasePoint = fielder.ChasePoint,
        Pace = fielding.fielderSpeed,
        Aside = fielder.activeFielderPerpendicularDistance,
        Right = IsBallOnRight(fielder),
        IsBowler = fielder.IsBowler,
        FromBehind = fielder.activeFielderPickupDirection == PickupDirection.FromBehind,
        BehindKeeper = play.isKeeperMissActionIntiated,
        Company = fielding.Company(fielder),
    };

    /// <summary>Whether another close by may still take the ball. Who has given way leaves it to him.</summary>
    private bool HasRival(Fielder fielder) => fielding.ActiveFielders.Any(other => other != fielder
        && !other.Is(FielderAction.StopAndWatchOtherFielder, FielderAction.SuddenStop) && GroundPlan.Distance(fielder.Place, other.Place) < RivalsReach);

    /// <summary>Another man stands ready where the ball comes first.</summary>
    private bool IsSomebodyBefore(Fielder fielder)
    {
        var ball = play.ballTransform.Position;
        var toPoint = GroundPlan.Distance(ball, fielder.ChasePoint);
        return fielding.ActiveFielders.Any(other => other != fielder && !other.Chases && other.ToPoint < 1
            && other.Is(FielderAction.GoForChase, FielderAction.WaitToPick) && GroundPlan.Distance(ball, other.ChasePoint) < toPoint);
    }
}
