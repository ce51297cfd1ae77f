namespace Game;

/// <summary>What three or more topics of play read or change. Everything else stands with its topic.</summary>
public abstract partial class GroundPlay
{
    public const float DEG2RAD = MathF.PI / 180, RAD2DEG = 180 / MathF.PI;

    /// <summary>Metres from the middle of the pitch to a popping crease.</summary>
    public const float creaseEdge = 8.8f;

    /// <summary>Metres from the middle to the rope.</summary>
    public const float groundRadius = 68;

    /// <summary>Seconds of one frame in the tables of clips.</summary>
    public const float animationFPSDivide = 1 / 30f;

    public const int noOfFielders = GroundFigures.Fielders;

    /// <summary>What play does in each step; see <see cref="GroundAction"/>.</summary>
    public int action = GroundAction.Parked;

    private MatchRules Rules => GameModelScript.Rules;

    /// <summary>"user" or "computer".</summary>
    public string battingBy = "", bowlingBy = "";

    /// <summary>It is the player's side that bats or bowls, whoever decides for it.</summary>
    protected bool UserBats => battingBy == "user";

    protected bool UserBowls => bowlingBy == "user";

    /// <summary>The machine decides about strokes, runs and dives.</summary>
    protected virtual bool MachineBats => battingBy == "computer";

    /// <summary>A person bats, here or on another machine: what makes it easier for players holds for him.</summary>
    protected virtual bool PersonBats => UserBats;

    /// <summary>A person places the fielders.</summary>
    protected virtual bool PersonFields => UserBowls;

    /// <summary>"right" or "left".</summary>
    public string currentBatsmanHand = "right", currentBowlerHand = "right", bowlerSide = "right";

    private bool IsRightHander => currentBatsmanHand == "right";

    /// <summary>"fast", "medium" or "spin".</summary>
    public string currentBowlerType = "fast";

    private bool IsSpinner => currentBowlerType == "spin";

    /// <summary>A recording of the ball is on show: nothing of play runs and nothing is reported by it.</summary>
    public bool replayModeValue;

    /// <summary>Metres from where the ball was hit to its next landing.</summary>
    public float nextPitchDistance;

    public bool canApplyFriction, applyBallFriction;
    public bool ballOnboundaryLine;
    public float ball2GroundMidDistance;

    /// <summary>6 until a hit lands inside the rope.</summary>
    public int canBe4or6 = 6;

    /// <summary>"wicket" once the ball took one.</summary>
    public string ballResult = "";

    public string shotPlayed = "", batsmanAnimation = "";
    public bool canMakeShot, batsmanTriggeredShot, batsmanCanMoveLeftRight, powerShot;
    public bool ballHitTheBall, isBeaten, edgeCatch, slipShot;
    public float shotExecutionTime, ballHitWithBatTime, ballConnectedTiming, ballBatMeetingHeight;

    /// <summary>Metres from the striker to where his hit lands first.</summary>
    public float ballTimingFirstBounceDistance;

    /// <summary>Heights of the delivery at the batting crease and at the stumps.</summary>
    public float ballSpotHeight, ballHeightAtStump;

    public int currentBallNoOfRuns;
    public bool canTakeRun, CancelRun, isRunOut, runnerDiveToAvoidRunout;

    public bool ballPickedByFielder, isFielderthrown;
    public float shortestBallPickupDistance, throwingFirstBounceDistance;
    public SceneObject? throwToGO;
    public readonly List<int> activeFielderNumber = [];
    public bool isDirectHitDoneInThisBall, isDirectHitHitted, isDirectHitMissed;

    public string fielder10Action = BowlerAction.None;
    public bool canActivateBowler, bowlerCanField;

    public string wicketKeeperStatus = "";
    public bool canKeeperCollectBall, isKeeperMissActionIntiated;

    public bool wideBall, wideBallChecked, bouncerBall, lbwAppeal, LBW;

    /// <summary>This ball is a front-foot no-ball; this ball is the free hit after one.</summary>
    public bool overStepBall, lineFreeHit;

    /// <summary>Seconds from the umpire's signal to the score.</summary>
    public float noBallActionWaitTime;

    public bool isUmpireInAction;

    /// <summary>The side to which the main umpire runs clear: 1 or -1.</summary>
    public int umpireRunDirection;

    /// <summary>When the present wait of a decision or signal began.</summary>
    public float stayStartTime;
}
