namespace Game;

/// <summary>Play as its cameras see it.</summary>
public abstract partial class GroundPlay : ICutawayPlay
{
    /// <summary>Seconds by which somebody may be late at the ball and still get it with a dive.</summary>
    private const float DiveSeconds = .2f;

    /// <summary>The same for who tries to catch it: the picture is his, whether he gets there or not.</summary>
    private const float CatchersSeconds = .5f;

    private static readonly string[] goesForIt =
    [
        FielderAction.GoForChase, FielderAction.GoForField, FielderAction.GoForQuickCatch, FielderAction.WaitToPick, FielderAction.WaitToPickUp,
        FielderAction.PickupAttempt, FielderAction.DiveToField, FielderAction.CatchAttempt, FielderAction.RopeLineCatchAttempt,
    ];

    /// <summary>
    /// What a viewer looks at once the ball is hit: the ball, who goes for it, the batsmen, bowler and keeper, from knee to cap.
    /// While a throw is in the air the map tells more than what is behind it.
    /// </summary>
    public IEnumerable<Vector3> Watched
    {
        get
        {
            if (!mainCamera.Enabled || action != GroundAction.AfterContact || (ballStatus == BallStatus.Throw && !pauseTheBall))
            {
                yield break;
            }
            foreach (var man in (SceneObject[])[.. Fielding.ActiveFielders.Select(static fielder => fielder.Body), batsmanTransform, runnerTransform, fielder10Transform, wicketKeeperTransform])
            {
                yield return man.Position with { Y = .5f };
                yield return man.Position with { Y = 1.1f };
                yield return man.Position with { Y = 1.8f };
            }
            yield return ballTransform.Position;
        }
    }

    int IFilmedPlay.Stage => action;

    bool IFilmedPlay.UserBats => UserBats;

    bool IFilmedPlay.IsBattingView => IsBattingView;

    bool IFilmedPlay.IsRightHander => IsRightHander;

    bool IFilmedPlay.BowlsFromLeft => bowlerSide == "left";

    bool IFilmedPlay.HasMetTheBat => ballHitTheBall;

    float IFilmedPlay.HitAt => ballHitWithBatTime;

    bool IFilmedPlay.IsTheKeepers => IsTheKeepers;

    bool IFilmedPlay.IsPastTheKeeper => Keeping.isKeeperMissActionIntiated;

    bool IFilmedPlay.IsSafeInHand => Ball.IsHeld && (isDead || Keeping.HasTakenBall) && UmpireSignal.For(Umpiring.BallToSignal) is null;

    bool IFilmedPlay.IsHigh => BallInPlay.IsStruckHigh;

    bool IFilmedPlay.IsLofted => BallInPlay.IsLofted;

    bool IFilmedPlay.IsLeaving => BallInPlay.IsLeaving;

    Vector3 IFilmedPlay.Landing => ballCatchingSpotTransform.Position;

    bool IFilmedPlay.IsOverTheRope => ballOnboundaryLine;

    bool IFilmedPlay.IsOverTheBoards => BallInPlay.ballOverTheFence;

    bool IFilmedPlay.IsCaught => ballResult == "wicket";

    float IFilmedPlay.BailsFellAt => Dressing.wicketBrokenAt;

    Vector3? IFilmedPlay.ThrownBackTo => ThrownBackTo;

    Fielder? IFilmedPlay.Next => NextFielder;

    IEnumerable<SceneObject> IFilmedPlay.Hopefuls =>
        Fielding.ActiveFielders.Where(fielder => fielder.Is(goesForIt) && (!Ball.HasPassed(fielder.Place) || Fielding.CouldCatchUp(fielder))).Select(static fielder => fielder.Body);

    bool IFilmedPlay.HasFielders => HasFielders;

    bool IFilmedPlay.IsFielded => Holding.ballCollected;

    SceneObject? IFilmedPlay.Holder => Holding.CutSceneFielder;

    SceneObject IFilmedPlay.Receiver => Throwing.throwToGO;

    Vector3 IFilmedPlay.ReceiversPlace => Throwing.throwToGO == wicketKeeperTransform ? Throwing.throwToGO.Position : Throwing.BowlersMark();

    Vector3? IFilmedPlay.PlaceBehindReceiver => BackingUp.PlaceBehind(Throwing.throwToGO == wicketKeeperTransform ? stump1Spot : stump2Spot);

    SceneObject IFilmedPlay.Striker => batsmanTransform;

    SceneObject IFilmedPlay.Partner => runnerTransform;

    SceneObject IFilmedPlay.Keeper => wicketKeeperTransform;

    Fielder IFilmedPlay.Bowler => Fielders[10];

    IReadOnlyList<SceneObject> IFilmedPlay.Umpires => Formations.Umpires;

    IReadOnlyList<SceneObject> IFilmedPlay.Wickets => [stump1, stump2];

    IEnumerable<SceneObject> IFilmedPlay.Everybody => Formations.Everybody;

    bool IFilmedPlay.IsAnybodyRunning => Running.IsAnybodyRunning;

    SceneObject? IFilmedPlay.StrikersGoal => Running.takingRun && !Running.CancelRun ? strikerScript.targetObj : null;

    Vector3 IFilmedPlay.SeenPlace(SceneObject person) => BackingUp.SeenPlace(person);

    public List<Vector3> PeopleBeside(Vector3 place) => [.. Formations.Everybody.Select(BackingUp.SeenPlace).Where(person => GroundPlan.Distance(person, place) > 1.5f)];

    Vector3 IFilmedPlay.SunnySide => SunnySide;

    public Vector3 SunnySide => GameModelScript.ABDScript?.SunnySide ?? Climate.SunnySide;

    Fielder ICutawayPlay.Captain => Fielders[1];

    SceneObject? ICutawayPlay.Hero => Celebrations.hero;

    Vector3 ICutawayPlay.HeroesPlace => Celebrations.heroesPlace;

    void ICutawayPlay.OnLookAway(bool isWicket)
    {
        if (isWicket)
        {
            GameModelScript.HideAll();
            AnimationManager.GiveWay();
        }
        GameModelScript.ShowControls(false);
        (mainCamera.Enabled, mainCamera.Inset, umpireCamera.Enabled, ultraMotionCamera.Enabled) = (false, null, false, true);
        AlphaBlendWicketKeeper(false);
        seenBall.Forget();
    }

    void ICutawayPlay.OnLookBack()
    {
        (mainCamera.Enabled, ultraMotionCamera.Enabled) = (true, false);
        GameModelScript.ShowControls(true);
        seenBall.Forget();
    }

    void ICutawayPlay.OnHeroShown(Vector3 way) => Celebrations.GatherRoundHim(way);

    /// <summary>The keeper has the ball, or goes for it and will hold it.</summary>
    protected virtual bool IsTheKeepers => Keeping is { wicketKeeperStatus: not KeeperStatus.None, holdsTheBall: true };

    /// <summary>Where the crowd throws a six back to.</summary>
    protected virtual Vector3? ThrownBackTo => null;

    protected virtual bool HasFielders => true;

    /// <summary>Who is first on the ball's way, or else comes least late; at last who runs after it.</summary>
    public Fielder? NextFielder => Fielding.ActiveFielders.MinBy(fielder =>
    {
        var (away, toPoint) = (GroundPlan.Distance(ballTransform.Position, fielder.Place), GroundPlan.Distance(ballTransform.Position, fielder.ChasePoint));
        var late = fielder.Is(FielderAction.GoForChase) ? (fielder.ToPoint / Fielding.fielderSpeed) - (toPoint / MathF.Max(horizontalSpeed, 1)) : 0;
        var mayBeLate = fielder.activeFielderPickupDirection == PickupDirection.Chase ? CatchersSeconds : DiveSeconds;
        return !fielder.Is(goesForIt) ? (3, away) : Ball.HasPassed(fielder.ChasePoint) ? (2, away) : late > mayBeLate ? (1, late) : (0, toPoint);
    });
}
