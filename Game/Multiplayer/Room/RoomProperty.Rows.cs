/*
 * Lists the rows two machines can tell each other, each binding a short key to a value type and to
 * its limits or allowed words. A sender calls Is on a row and hands the changes to
 * MultiplayerManager.Tell; the receiver is found by the first row of the text and reads values
 * with Of. So the row put first in a text decides who hears it. Both copies must share keys and
 * limits: a change to either calls for raising the second number of the version in
 * PelrinKestScript, which the host compares when somebody joins.
 */
namespace Game;

/// <summary>
/// All that is ever told: a new key is one line here, and one each where it is written and read, such as in <see cref="ToldResult"/>.
/// Its limits are a little wider than what players bring about, and narrow enough that play can go on from any value within them.
/// </summary>
public abstract partial class RoomProperty
{
    /// <summary>
    /// Players is the highest index and not a count: 0 to 10 are the eleven of a side. LastClub
    /// likewise is the last index, as the upper limit itself is allowed.
    /// </summary>
    private const int Players = 10, LastClub = Sides.Clubs - 1, MostRuns = 12;
    private const float Circle = 360;

    // An open room.
    public static readonly RoomProperty<string> userName = Words("NAME", 20);
    /// <summary>
    /// 0 is left out because it is no port to join. Hear takes a text without this row for no
    /// beacon.
    /// </summary>
    public static readonly RoomProperty<int> port = Whole("PORT", 1, ushort.MaxValue);

    // The next match: the host sets it, who joins takes a club, and the host begins.
    public static readonly RoomProperty<string> league = Word("LG", "Men", "Women");
    public static readonly RoomProperty<int> overs = Whole("OV", 0, 1);
    public static readonly RoomProperty<string> difficulty = Word("DIF", "easy", "medium", "hard");
    public static readonly RoomProperty<string> light = Word("WT", "sunny", "night");
    /// <summary>
    /// Shares the clubs' limit, so a ground numbered Sides.Clubs or higher could not be told
    /// without a limit of its own.
    /// </summary>
    public static readonly RoomProperty<int> ground = Whole("GR", 0, LastClub);
    public static readonly RoomProperty<int> hostClub = Whole("HCLUB", 0, LastClub);
    public static readonly RoomProperty<int> club = Whole("CLUB", 0, LastClub);
    public static readonly RoomProperty<bool> begins = Truth("GO");

    // What both have to agree on, and how long its player may take.
    public static readonly RoomProperty<int> question = Whole("Q", 0, int.MaxValue);
    public static readonly RoomProperty<string> asked = Words("ASK", 40);
    /// <summary>
    /// Lets 0 through, which fieldIndex does not; a picked value therefore needs a check before it
    /// is used as a field.
    /// </summary>
    public static readonly RoomProperty<int> picked = Whole("PICK", 0, FieldSets.Count);
    public static readonly RoomProperty<int> SendTimeToOppRPC = Whole("LEFT", 0, 60);

    // A scene that a player has ended for both.
    public static readonly RoomProperty<int> leftScene = Whole("SKIP", MatchAction.ReviewOver, MatchAction.FullBodyBoundary);

    // The answers.
    public static readonly RoomProperty<string> tossAskedStatus = Word("TA", PreTossPageBase.Heads, PreTossPageBase.Tails);
    public static readonly RoomProperty<bool> tossWinnerFirstBatting = Truth("TWF");
    public static readonly RoomProperty<(int Striker, int Partner)> nwIndex = Pair("NIN", Players);
    public static readonly RoomProperty<int> sIndex = Whole("SIN", 0, Players);
    public static readonly RoomProperty<int> bIndex = Whole("BIN", 0, Players);
    /// <summary>
    /// A step on a scale and not the ball's speed, which releaseSpeed carries: their ranges, 1 to
    /// 10 and 14 to 26, do not even meet.
    /// </summary>
    public static readonly RoomProperty<int> bowlingSpeed = Whole("BS", 1, 10);
    public static readonly RoomProperty<int> bowlingSwing = Whole("BSW", 0, 4);
    public static readonly RoomProperty<float> bowlingSwingSpin = Real("BSS", 0, 12.5f);
    public static readonly RoomProperty<bool> fillMeterValue = Truth("NB");
    public static readonly RoomProperty<string> SetBowlerSide = Word("SIDE", "left", "right");
    public static readonly RoomProperty<int> fieldIndex = Whole("FI", 1, FieldSets.Count);
    /// <summary>
    /// The two vectors are the lowest and the highest corner of a box. releaseSpot has the same
    /// box, so change both together, or a spot chosen here may not be tellable at the release.
    /// </summary>
    public static readonly RoomProperty<Vector3> bowlingSpotPosition = Place("BSP", new(-2, 0, -1), new(2, .1f, 9));

    // Which ball a text is about, and its step.
    public static readonly RoomProperty<int> ball = Whole("N", 0, int.MaxValue);
    /// <summary>
    /// The -1 with which MultiplayerManager.Step marks that no ball is decided lies below the
    /// limits of this row and of ball, so it cannot be told as a value.
    /// </summary>
    public static readonly RoomProperty<int> moment = Whole("AT", 0, int.MaxValue);

    // The release. While the spot is open, the bowling player moves it.
    public static readonly RoomProperty<bool> isSpotOpen = Truth("SO");
    /// <summary>
    /// The hand is at z -9 to -8 and the spot at -1 to 9, so the ball travels towards growing z:
    /// from -8.5 to a spot at 5 it covers 13.5.
    /// </summary>
    public static readonly RoomProperty<Vector3> releaseHand = Place("RBH", new(-2, 1.5f, -9), new(2, 2.6f, -8));
    public static readonly RoomProperty<Vector3> releaseSpot = Place("RBP", new(-2, 0, -1), new(2, .1f, 9));
    public static readonly RoomProperty<float> releaseSpeed = Real("RBS", 14, 26);
    /// <summary>
    /// Signed, as swing is below: the sign gives the direction and 0 is a valid value.
    /// </summary>
    public static readonly RoomProperty<float> releaseSpin = Real("RBT", -8, 8);
    public static readonly RoomProperty<float> releaseSwing = Real("RBW", -3, 3);
    public static readonly RoomProperty<float> releaseBounce = Real("RBB", .4f, 1.5f);
    public static readonly RoomProperty<float> overStep = Real("RBO", 0, .5f);

    // The stroke, and what comes of it.
    public static readonly RoomProperty<int> batsmanAnimation = Whole("BA", -1, 1);
    /// <summary>
    /// The allowed words are taken from the table once, when this class is initialised, so the
    /// table must be filled by then. A shot added there can be told without a change here.
    /// </summary>
    public static readonly RoomProperty<string> shotPlayed = Word("SP", [.. ShotVariables.optimalShotTable.Keys]);
    public static readonly RoomProperty<bool> powerShot = Truth("PS");
    public static readonly RoomProperty<float> batComes = Real("SPC", -.2f, .2f);
    public static readonly RoomProperty<float> batRadius = Real("SPR", 0, 1.2f);
    /// <summary>
    /// Two full turns, so 370 passes as it is, while the other angles end at 360. Whoever compares
    /// it with them has to reduce it first.
    /// </summary>
    public static readonly RoomProperty<float> shotAngle = Real("SPA", 0, 2 * Circle);
    public static readonly RoomProperty<int> shotSide = Whole("SPS", -10, 10);
    public static readonly RoomProperty<float> shotTiming = Real("SPT", -150, 150);
    public static readonly RoomProperty<int> bodyColliderIndex = Whole("BCI", 0, 7);
    public static readonly RoomProperty<Vector3> ballHitPosition = Place("BHP", new(-7, 0, 6), new(7, 2.5f, 11));
    public static readonly RoomProperty<float> ballDeflectionAngleFromPads = Real("BDAP", 0, Circle);
    public static readonly RoomProperty<float> battingBallAngle = Real("BBA", 0, Circle);
    public static readonly RoomProperty<float> horizontalSpeed = Real("HS", 1, 45);
    /// <summary>
    /// The lower limit is above 0, as it is for the speed, the height and the angle per second
    /// around it, so a reader can divide by these values.
    /// </summary>
    public static readonly RoomProperty<float> ballTimingFirstBounceDistance = Real("BFBD", .05f, 150);
    public static readonly RoomProperty<float> ballProjectileHeight = Real("BPH", .01f, 30);
    public static readonly RoomProperty<float> ballProjectileAngle = Real("BPA", 180, Circle);
    /// <summary>
    /// Half a turn, the whole range of ballProjectileAngle, takes 18 seconds at 10 and 9
    /// milliseconds at 20,000.
    /// </summary>
    public static readonly RoomProperty<float> ballProjectileAnglePerSecond = Real("BPAS", 10, 20_000);
    /// <summary>
    /// Ends at the enum's member Edge; a kind with a higher number needs this limit moved too. The
    /// same holds for wicketType and endReason.
    /// </summary>
    public static readonly RoomProperty<int> hitKind = Whole("BHK", 0, (int)HitKind.Edge);
    public static readonly RoomProperty<bool> slipShot = Truth("SS");
    public static readonly RoomProperty<bool> edgeCatch = Truth("EC");
    public static readonly RoomProperty<bool> isLBW = Truth("LBW");
    public static readonly RoomProperty<bool> isWideBall = Truth("WB");

    // Running.
    public static readonly RoomProperty<bool> runStartedTime = Truth("RS");
    public static readonly RoomProperty<bool> runCancelledTime = Truth("RC");
    public static readonly RoomProperty<bool> diveStartedTime = Truth("DS");
    /// <summary>
    /// A number in spite of its name: 0 to 10 are player indexes, and -1 lies outside them.
    /// </summary>
    public static readonly RoomProperty<int> isRunOut = Whole("RO", -1, Players);
    public static readonly RoomProperty<bool> isStumpingTried = Truth("KS");
    public static readonly RoomProperty<bool> isStumped = Truth("ST");

    // The result.
    public static readonly RoomProperty<bool> validBall = Truth("VB");
    public static readonly RoomProperty<bool> canCountBall = Truth("CB");
    public static readonly RoomProperty<int> runsScored = Whole("RD", 0, MostRuns);
    /// <summary>
    /// Limited apart from runsScored, so one result may hold 12 of each, 24 together.
    /// </summary>
    public static readonly RoomProperty<int> extraRun = Whole("ER", 0, MostRuns);
    public static readonly RoomProperty<int> wicketType = Whole("WP", 0, WicketType.Stumped);
    public static readonly RoomProperty<int> catcherID = Whole("CI", 0, Players);
    /// <summary>
    /// Starts at 0, as catcherID does, so the -1 that isRunOut allows cannot be told here.
    /// </summary>
    public static readonly RoomProperty<int> batsmanOut = Whole("BO", 0, Players);
    public static readonly RoomProperty<bool> isBoundary = Truth("IB");
    public static readonly RoomProperty<bool> isOverStepped = Truth("OS");
    public static readonly RoomProperty<float> BatsmanZPos = Real("BZP", -15, 15);
    public static readonly RoomProperty<bool> isMissedByKeeper = Truth("FMK");
    public static readonly RoomProperty<bool> hasByes = Truth("FBY");
    public static readonly RoomProperty<bool> isBeaten = Truth("FBT");
    public static readonly RoomProperty<bool> wentToSlips = Truth("FSL");
    public static readonly RoomProperty<bool> hasDirectHit = Truth("FDH");
    public static readonly RoomProperty<bool> directHitRanOut = Truth("FDR");
    /// <summary>
    /// Free text, limited by its length and not by a list of words; a longer name does not fit the
    /// row.
    /// </summary>
    public static readonly RoomProperty<string> fielder = Words("FN", 40);
    public static readonly RoomProperty<bool> isThrownToKeeper = Truth("FTK");
    public static readonly RoomProperty<bool> isRightHanded = Truth("FRH");
    public static readonly RoomProperty<string> timing = Words("FT", 20);

    // What the players call to each other: a word by its place in the list, and a poke.
    public static readonly RoomProperty<int> ShowMessages1 = Whole("MSG", 0, Reaction.All.Length - 1);
    /// <summary>
    /// PelrinChat sends true and does not look at the value: the arrival alone is the poke.
    /// </summary>
    public static readonly RoomProperty<bool> ReceivePoke = Truth("POKE");

    // The end.
    public static readonly RoomProperty<int> endReason = Whole("END", 0, (int)EndReason.Played);
    public static readonly RoomProperty<string> winner = Word("WIN", "", "master", "client");
}
