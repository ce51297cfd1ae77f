namespace Game;

/// <summary>What several topics of play change, and what one of them keeps for those who are made before it. Everything else stands with its topic.</summary>
public abstract partial class FieldOfPlay
{
    public const float DEG2RAD = MathF.PI / 180;
    public const float RAD2DEG = 180 / MathF.PI;

    /// <summary>Metres from the middle of the pitch to a popping crease.</summary>
    public const float creaseEdge = 8.8f;

    /// <summary>Metres from the middle to the rope.</summary>
    public const float groundRadius = GroundPlan.Rope;

    public const int noOfFielders = GroundFigures.Fielders;

    /// <summary>What the bowler does once he has bowled; see <see cref="BowlerAction"/>.</summary>
    public string fielder10Action = BowlerAction.None;

    /// <summary>What the keeper does; see <see cref="KeeperStatus"/>.</summary>
    public string wicketKeeperStatus = KeeperStatus.None;

    /// <summary>The clip with which the keeper takes ball or throw.</summary>
    public string wicketKeeperAnimationClip = "";

    // What the computer's side has learned of the player in this innings.

    public LoftAnswer LoftAnswer { get; protected set; } = new(CONTROLLER.difficultyMode);

    public GapAnswer GapAnswer { get; protected set; } = new();

    public BallMemory BallMemory { get; protected set; } = new();

    public MatchRules Rules => GameModelScript.Rules;

    /// <summary>"user" or "computer".</summary>
    public string battingBy { get; protected set; } = "";
    public string bowlingBy { get; protected set; } = "";

    /// <summary>It is the player's side that bats or bowls, whoever decides for it.</summary>
    public bool UserBats => battingBy == "user";

    public bool UserBowls => bowlingBy == "user";

    /// <summary>The player bats and chose to see it from behind his batsman.</summary>
    public bool IsBattingView => CONTROLLER.cameraType != 0 && UserBats;

    /// <summary>The machine decides about strokes, runs and dives.</summary>
    public virtual bool MachineBats => battingBy == "computer";

    /// <summary>A person bats, here or on another machine: what makes it easier for players holds for him.</summary>
    public virtual bool PersonBats => UserBats;

    /// <summary>A person places the fielders.</summary>
    public virtual bool PersonFields => UserBowls;

    /// <summary>"right" or "left".</summary>
    public string currentBatsmanHand = "right", bowlerSide = "right";
    public string currentBowlerHand { get; protected set; } = "right";

    public bool IsRightHander => currentBatsmanHand == "right";

    /// <summary>A place or way across the pitch, measured towards the striker's leg side.</summary>
    public float ToLeg(float x) => IsRightHander ? x : -x;

    /// <summary>"fast", "medium" or "spin".</summary>
    public string currentBowlerType { get; protected set; } = "fast";

    public bool IsSpinner => currentBowlerType == "spin";

    /// <summary>The ball has touched the rope or is beyond it.</summary>
    public bool ballOnboundaryLine;

    /// <summary>"wicket" once a catch is held; no other way to be out is told here.</summary>
    public string ballResult = "";

    /// <summary>The bat has met the ball; it has only edged it behind.</summary>
    public bool ballHitTheBall, edgeCatch;
    public float ballHitWithBatTime;

    public int currentBallNoOfRuns;

    /// <summary>This ball is a front-foot no-ball.</summary>
    public bool overStepBall;

    /// <summary>
    /// This ball is the free hit after one, as <see cref="BallEnd"/> decides. <see cref="CONTROLLER.isFreeHitBall"/> is the
    /// scorer's own account, for the saved match and the commentators: it has a free hit also where a no-ball ends the innings.
    /// </summary>
    public bool lineFreeHit;

    public bool IsCatchAllowed => !overStepBall && !lineFreeHit;

    // What one of them keeps and all others see; GroundPlay.Facts.cs tells who.

    /// <summary>A recording of the ball is on show: nothing of play runs and nothing is reported by it.</summary>
    public abstract bool replayModeValue { get; }

    /// <summary>The keeper has taken the bails off while the striker may be out of his ground.</summary>
    public abstract bool isStumpingAppeal { get; }

    /// <summary>The keeper may still take the edge, so nobody else goes for it.</summary>
    public abstract bool canKeeperCollectBall { get; }

    /// <summary>The ball has got past the keeper.</summary>
    public abstract bool isKeeperMissActionIntiated { get; }

    /// <summary>How the live ball went on: "connected", "onPads", "bowled", later "catch".</summary>
    public abstract string savedSummary { get; }

    /// <summary>The main umpire may still step out of the way.</summary>
    public abstract bool moveMainUmpire { get; }

    public abstract bool isRunOut { get; }

    /// <summary>The side has appealed for it.</summary>
    public abstract bool fielderAppealForRunOut { get; }

    /// <summary>Who was judged last: "batsman", who faced the ball, or "runner".</summary>
    public abstract string scanThePlayer { get; }

    /// <summary>A throw at the stumps has gone wide: the ball is loose again.</summary>
    public abstract bool isDirectHitMissed { get; }

    /// <summary>A throw has broken the wicket.</summary>
    public abstract bool isDirectHitHitted { get; }

    /// <summary>Somebody has thrown at the stumps, whether he hit them or not.</summary>
    public abstract bool isDirectHitDoneInThisBall { get; }

    public abstract bool isFielderthrown { get; }

    /// <summary>To whom a fielder throws.</summary>
    public abstract SceneObject throwToGO { get; }

    /// <summary>The end to which he throws, for a batsman who may dive home: 1 is the keeper's, 2 the bowler's, and 0 neither yet.</summary>
    public abstract int PrimaryDiveSelector { get; }

    /// <summary>"WicketKeeper" or "Fielder10" once an end is chosen, and nobody after a throw at the stumps that goes wide.</summary>
    public abstract string savedThrowTo { get; }

    /// <summary>A run was begun on this ball.</summary>
    public abstract bool takingRun { get; }

    /// <summary>The batsmen were sent back.</summary>
    public abstract bool CancelRun { get; }

    public abstract bool wideBall { get; }

    /// <summary>The bowler runs in, and where he bowls to is not settled.</summary>
    public abstract bool userBowlerCanMoveBowlingSpot { get; }

    /// <summary>The delivery as it was let go, and when.</summary>
    public abstract DeliveryFlight? delivery { get; }
    public abstract float ballReleasedTime { get; }

    /// <summary>The ball's heights at the batting crease and at the stumps.</summary>
    public abstract float ballSpotHeight { get; }
    public abstract float ballHeightAtStump { get; }
}
