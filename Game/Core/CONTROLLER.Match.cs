using SkiaSharp;

namespace Game;

/// <summary>The match: what was chosen for it, who plays, and the ball, over and innings in progress.</summary>
public static partial class CONTROLLER
{
    /// <summary>What is different on a day.</summary>
    public static class GAMECHANGERS
    {
        public const int None = 0;
        public const int FenceSmasher = 1;
        public const int StadiumRocket = 2;
        public const int BouncyBounty = 3;
        public const int SwingingTime = 4;
        public const int SpinCycle = 5;
        public const int TakeCover = 6;
        public const int NoSlipUps = 7;
        public const int MakingtheCut = 8;
        public const int MasterBlaster = 9;
        public const int BlastOff = 10;
        public const int GetaLegUp = 11;
        public const int LoftyAmbitions = 12;
        public const int DriventoWin = 13;
        public const int MidnightMadness = 14;
        public const int RunLikeTheWind = 15;
        public const int FieldDay = 16;
    }

    /// <summary>What the mode has stands in its row; see <see cref="MatchMode"/>.</summary>
    public static GameMode gameMode;
    public static GenderState genderState;

    /// <summary>The league being played: "Tarvo", "WTarvo", "U11Tarvo" or "U11WTarvo".</summary>
    public static string tournamentType = "";
    public static string matchType = "oneday", difficultyMode = "easy", pitchType = "green", weatherCondition = "sunny", selectedGround = "32";
    public static int[] Overs = new int[6];
    public static int oversSelectedIndex, totalOvers, totalWickets = 10;

    /// <summary>How long the match is. Rules ask for that, never for its place among <see cref="Overs"/>.</summary>
    public static int ChosenOvers => Overs[oversSelectedIndex];

    /// <summary>The over that decides a tie.</summary>
    public static bool isSuperOver, isSuperOverStarted;
    public static bool skipToss, GameStartsFromSave, canAutoSave;

    /// <summary>0 a single match, 1 a match of a league, 3 the room contest, 6 a match on the local network, -1 none.</summary>
    public static int PlayModeSelected;

    /// <summary>All clubs of the competition. Team indexes point here.</summary>
    public static TeamInfo[] TeamList = [];
    public static int myTeamIndex, opponentTeamIndex = 1;

    /// <summary>The elevens and the whole squads: slot 0 is the player's side, slot 1 his opponent's.</summary>
    public static PlayingTeamInfo[] PlayingTeamList = new PlayingTeamInfo[2], TotalSquadList = new PlayingTeamInfo[2];
    public static int EditTeamIndex;

    /// <summary>The controls and camera in use, and the player's own where a mode prescribes others.</summary>
    public static int controllerType, cameraType, tempControlSettings, tempCameraSettings;
    public static bool changeSettingsInGame;
    public static int fielderChangeIndex = 1, computerFielderChangeIndex = 1;

    public static bool isCustomColor;
    public static int isCustom;
    public static SKColor skinCode, patternCode, accessoriesCode, jerseryCode, teamNameCode;
    public static int patternTypeCode;

    /// <summary>1 when the player's side bats first.</summary>
    public static int meFirstBatting = 1;
    public static int currentInnings, tossWonBy;

    /// <summary>The clubs that bat and bowl, in <see cref="TeamList"/>. Not to be mixed up with <see cref="BatTeamIndex"/>.</summary>
    public static int BattingTeamIndex, BowlingTeamIndex = 1;

    /// <summary>The sides that bat and bowl, in <see cref="PlayingTeamList"/>: 0 is always the player's.</summary>
    public static int BatTeamIndex, BowlTeamIndex = 1;
    public static int strikerIndexVal, StrikerIndexOld, NonStrikerIndex = 1, currentBowlerIndexVal, wicketKeeperIndex;

    public static int[] FielderArray = new int[9];
    public static string StrikerHand = "", BowlerHand = "", BowlerSide = "", BattingTeamName = "", BowlingTeamName = "";

    /// <summary>0 fast, 1 off-spin, 2 leg-spin, 3 medium-fast.</summary>
    public static int BowlerType;
    public static int opponentTeamIndex_OC;
    public static bool isSameTeamIndex;

    public static int TargetToChase, RequiredRun;
    public static float RunRate, ReqRunRate;

    /// <summary>Balls on the innings' wagon wheel.</summary>
    public static int TotalMatchBalls;

    /// <summary>The newest ball of the over, wides and no-balls included; -1 before its first.</summary>
    public static int CurrentBall = -1;
    public static string overData = "";

    /// <summary>Legal balls of all matches since the program began.</summary>
    public static int FullAdCounter;
    public static int wicketType, lastWicketball;
    public static bool isWicketBall, isBatsmanOut, HattrickBall;
    public static int RunsInAOver, WideInAOver, DotInAOver;
    public static bool NewOver, InBetweenOvers;
    public static bool isFreeHitBall, isLineFreeHitBallCompleted, PowerPlay, lastTenOvers;
    public static int noBallFacedBatsmanId = -1;
    public static int strikerPartnershipRuns, strikerPartnershipBall, NonstrikerPartnershipRuns, NonstrikerPartnershipBall;

    /// <summary>How many marks of 30, 50 and 100 runs of the partnership have been spoken of.</summary>
    public static int PartnershipCommentaryIndex, Partnership50CommentaryIndex, Partnership100CommentaryIndex;
    public static bool stumpingAttempted, runoutThirdUmpireAppeal;

    public static int BowlingSpeed;

    /// <summary>The chosen line, and swing or spin: 2 is none.</summary>
    public static float BowlingAngle, BowlingSwing;
    public static bool isSpecialDelivery, isSpecialDeliveryHitted, isGoogly, isTopSpin, isFlipper, isReverseSwing, isSlowBall;
    public static int bouncerNo, testLoftedNo;
    public static int SixDistance;

    public static bool pelwarickDirectHitRef;
    public static int directHitCount, directHitMissCount, overallAIDirectHitAndMissCount = 3, overallUserDirectHitAndMissCount = 4;
    public static bool commentaryFlagBeatenTheBatsman;
    public static int CelebrationId;

    /// <summary>Heads follow the ball; eyes blink.</summary>
    public static bool fielderLookAt, CanBlinkEye;
    public static int perfectShotFreezeCount;
    public static bool WicketKeeperHelmetSpinOrPace;

    /// <summary>One of <see cref="GAMECHANGERS"/>.</summary>
    public static int nGameChangersType;

    public static bool ReplayShowing, gameCompleted, isQuit, isDroneCameraShownForTheMatch;

    /// <summary>Set once a ball is scored, so that no ball counts twice.</summary>
    public static bool currentBallUpdateToDateBase;
    public static int firstTimeInTheGame = -1;
    public static bool isAutoPlayed, isFromAutoPlay, bowlingAutoPlayed;
}
