namespace Game;

/// <summary>Play as a camera sees it: whoever films it looks on and changes nothing.</summary>
public class FilmedPlay(GroundPlay play)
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

    /// <summary>How far the ball has got: one of <see cref="GroundAction"/>.</summary>
    public int Stage => play.action;

    public bool UserBats => play.UserBats;

    public bool IsBattingView => play.IsBattingView;

    public bool IsRightHander => play.IsRightHander;

    /// <summary>On the left of the stumps, as he sees them.</summary>
    public bool BowlsFromLeft => play.bowlerSide == "left";

    /// <summary>Goes on with something step by step.</summary>
    public Routine Run(IEnumerator<Wait> routine) => play.Run(routine);

    // The ball.

    public LiveBall Ball => play.Ball;

    public bool HasMetTheBat => play.ballHitTheBall;

    /// <summary>When it met the bat.</summary>
    public float HitAt => play.ballHitWithBatTime;

    public bool IsTheKeepers => play.IsTheKeepers;

    public bool IsPastTheKeeper => play.isKeeperMissActionIntiated;

    /// <summary>Somebody has it, and it brings nothing more, nor a signal of the umpire, who would be seen next.</summary>
    public bool IsSafeInHand => Ball.IsHeld && (play.BallEnd.isDead || play.BallEnd.HasTakenBall) && UmpireSignal.For(play.Umpiring.BallToSignal) is null;

    /// <summary>It flies over everybody's head.</summary>
    public bool IsHigh => play.BallInPlay.IsStruckHigh;

    /// <summary>It was hit into the air and has not come down yet.</summary>
    public bool IsLofted => play.BallInPlay.IsLofted;

    /// <summary>It comes down in the stands, and nobody can get to it.</summary>
    public bool IsLeaving => play.BallInPlay.IsLeaving;

    /// <summary>Where a hit first comes down.</summary>
    public Vector3 Landing => play.ballCatchingSpotTransform.Position;

    public bool IsOverTheRope => play.ballOnboundaryLine;

    public bool IsHitForSix => play.BallInPlay.IsSix;

    public bool IsOverTheBoards => play.BallInPlay.ballOverTheFence;

    /// <summary>A batsman is out by a catch.</summary>
    public bool IsCaught => play.ballResult == "wicket";

    /// <summary>When the bails fell; -1 while they lie.</summary>
    public float BailsFellAt => play.Dressing.wicketBrokenAt;

    public Vector3? ThrownBackTo => play.ThrownBackTo;

    // Who has it, and who gets it next.

    /// <summary>Whom a ball on its way comes to: who is first on its way, or else comes least late; at last who runs after it.</summary>
    public Fielder? Next => play.Fielding.ActiveFielders.MinBy(fielder =>
    {
        var (away, toPoint) = (GroundPlan.Distance(Ball.Place, fielder.Place), GroundPlan.Distance(Ball.Place, fielder.ChasePoint));
        var late = fielder.Is(FielderAction.GoForChase) ? (fielder.ToPoint / play.Fielding.fielderSpeed) - (toPoint / MathF.Max(play.horizontalSpeed, 1)) : 0;
        var mayBeLate = fielder.activeFielderPickupDirection == PickupDirection.Chase ? CatchersSeconds : DiveSeconds;
        return !fielder.Is(goesForIt) ? (3, away) : Ball.HasPassed(fielder.ChasePoint) ? (2, away) : late > mayBeLate ? (1, late) : (0, toPoint);
    });

    /// <summary>Who goes for the ball and may still get it: it has not passed him, or he could catch up with it.</summary>
    public IEnumerable<SceneObject> Hopefuls =>
        play.Fielding.ActiveFielders.Where(fielder => fielder.Is(goesForIt) && (!Ball.HasPassed(fielder.Place) || play.Fielding.CouldCatchUp(fielder))).Select(static fielder => fielder.Body);

    public bool HasFielders => play.HasFielders;

    public bool IsFielded => play.Holding.ballCollected;

    /// <summary>Who has fielded it, also while his throw is on its way.</summary>
    public SceneObject? Holder => play.Holding.CutSceneFielder;

    /// <summary>Who waits for the throw, at the striker's wicket or at the bowler's.</summary>
    public SceneObject Receiver => play.throwToGO;

    /// <summary>Where he waits for it.</summary>
    public Vector3 ReceiversPlace => Receiver == Keeper ? Receiver.Position : play.BowlerAtStumps.BowlersMark();

    /// <summary>Where somebody backs him up, if anybody does.</summary>
    public Vector3? PlaceBehindReceiver => play.BackingUp.PlaceBehind(Receiver == Keeper ? play.stump1Spot : play.stump2Spot);

    // Everybody.

    public SceneObject Striker => play.batsmanTransform;

    public SceneObject Partner => play.runnerTransform;

    public SceneObject Keeper => play.wicketKeeperTransform;

    public Fielder Bowler => play.Fielders[10];

    /// <summary>Of the side in the field.</summary>
    public Fielder Captain => play.Fielders[1];

    /// <summary>The one behind the bowler's stumps first.</summary>
    public IReadOnlyList<SceneObject> Umpires => play.Umpires;

    /// <summary>The stumps at both ends, the striker's first.</summary>
    public IReadOnlyList<SceneObject> Wickets => [play.stump1, play.stump2];

    /// <summary>Players and umpires.</summary>
    public IEnumerable<SceneObject> Everybody => play.Everybody;

    public bool IsAnybodyRunning => play.Running.IsAnybodyRunning;

    /// <summary>What the striker runs to, if he does.</summary>
    public SceneObject? StrikersGoal => play.takingRun && !play.CancelRun ? play.strikerScript.targetObj : null;

    /// <summary>Who took a wicket.</summary>
    public SceneObject? Hero => play.Celebrations.hero;

    /// <summary>Where his mates come to him.</summary>
    public Vector3 HeroesPlace => play.Celebrations.heroesPlace;

    /// <summary>Where somebody is seen: whoever does nothing for play may be elsewhere in it.</summary>
    public Vector3 SeenPlace(SceneObject person) => play.SeenPlace(person);

    /// <summary>Where all others are seen than who is at this place.</summary>
    public List<Vector3> PeopleBeside(Vector3 place) => [.. Everybody.Select(SeenPlace).Where(person => GroundPlan.Distance(person, place) > 1.5f)];

    /// <summary>Where the sun stands.</summary>
    public Vector3 SunnySide => play.SunnySide;

    /// <summary>
    /// What a viewer looks at once the ball is hit: the ball, who goes for it, the batsmen, bowler and keeper, from knee to cap.
    /// While a throw is in the air the map tells more than what is behind it.
    /// </summary>
    public IEnumerable<Vector3> Watched
    {
        get
        {
            if (!play.mainCamera.Enabled || Stage != GroundAction.AfterContact || (Ball.Status == BallStatus.Throw && !Ball.IsHeld))
            {
                yield break;
            }
            foreach (var man in (SceneObject[])[.. play.Fielding.ActiveFielders.Select(static fielder => fielder.Body), Striker, Partner, Bowler.Body, Keeper])
            {
                yield return man.Position with { Y = .5f };
                yield return man.Position with { Y = 1.1f };
                yield return man.Position with { Y = 1.8f };
            }
            yield return Ball.Place;
        }
    }
}
