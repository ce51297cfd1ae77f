namespace Game;

/// <summary>What the match tells of itself: the innings, the over and the ball as they stand.</summary>
public static partial class CONTROLLER
{
    public static int currentInnings, TargetToChase;
    public static float RunRate, ReqRunRate;

    /// <summary>The innings as text, ball by ball; see <see cref="OverRecord"/>.</summary>
    public static string overData = "";

    /// <summary>Balls on the innings' wagon wheel, and their runs.</summary>
    public static int TotalMatchBalls, WagonWheelRuns;

    /// <summary>The newest ball of the over, wides and no-balls included; -1 before its first.</summary>
    public static int CurrentBall = -1;
    public static int DotInAOver;
    public static bool PowerPlay, isWicketBall, isFreeHitBall;

    /// <summary>The batsman who faced the last no-ball.</summary>
    public static int noBallFacedBatsmanId = -1;
    public static int strikerPartnershipRuns, strikerPartnershipBall, NonstrikerPartnershipRuns, NonstrikerPartnershipBall;

    /// <summary>How many marks of 30, 50 and 100 runs of the partnership have been spoken of.</summary>
    public static int PartnershipCommentaryIndex, Partnership50CommentaryIndex, Partnership100CommentaryIndex;
    public static string StrikerHand = "";

    /// <summary>The chosen line, and swing or spin: 2 is none.</summary>
    public static float BowlingAngle, BowlingSwing;

    /// <summary>How often in an innings each side may throw at the stumps.</summary>
    public static int overallAIDirectHitAndMissCount = 3, overallUserDirectHitAndMissCount = 4;
    public static bool ReplayShowing, isDroneCameraShownForTheMatch;

    // For the highlights of the match.
    public static string CurrentHighlightsPath = "", highlightsUniqueId = "", highlightUserTossSelection = "", highlightTossResult = "";
    public static int HighlightsUserWickets, HighlightsAIWickets;
}
