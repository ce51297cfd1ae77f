using SkiaSharp;

namespace Game;

/// <summary>Names that others look for in this code, though they do nothing in it.</summary>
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

    // Nobody sets these: whoever asks for one gets what stands here.

    /// <summary>One of <see cref="GAMECHANGERS"/>.</summary>
    public static int nGameChangersType;
    public static string matchType = "oneday";
    public static bool isGoogly, lastTenOvers;
    public static bool isHighlightsPlaying, isFromYourHighlights, isFromFriendHighlights;
    public static string highlightsCustomColor = "";
    public static string yourHighlightsFolderPath = "/Brava2_Highlights/Your_Highlights/",
        friendsHighlightsFolderPath = "/Brava2_Highlights/Friends_Highlights/";

    // Nobody asks for these but saved matches, which carry them along.

    public static int TournamentStage, TournamentSixes, CurrentLevelCompleted, LevelFailed, payperuseForOvers, payperuseForStadium;
    public static int RunsInAOver, WideInAOver, testLoftedNo, wicketKeeperIndex;
    public static bool HattrickBall, NewOver, InBetweenOvers, bowlingAutoPlayed, isAutoPlayUsed_Highlights;

    // Nobody here asks for these, though some are still set.

    public static int wicketType, lastWicketball, RequiredRun, StrikerIndexOld, firstTimeInTheGame = -1;
    public static bool isBatsmanOut, pelwarickDirectHitRef, isQuit, isAutoPlayed;
    public static string BattingTeamName = "", BowlingTeamName = "", ud_SignInPlatform = "", STORE = "googleplay";

    /// <summary>Legal balls of all matches since the program began.</summary>
    public static int FullAdCounter;

    /// <summary>A kit of the player's own, from his preferences.</summary>
    public static bool isCustomColor;
    public static SKColor skinCode, patternCode, accessoriesCode, jerseryCode, teamNameCode;
    public static int isCustom, patternTypeCode;

    public static int tossWonBy;
    public static int[] FielderArray = new int[9];
    public static bool isSameTeamIndex, isLineFreeHitBallCompleted, InningsCompleted, isFromAutoPlay;
    public static bool commentaryFlagBeatenTheBatsman, WicketKeeperHelmetSpinOrPace;
    public static bool SceneIsLoading, GameIsOnFocus = true, pauseAfterInterestialShown = true;
    public static SKImage? ud_ProfilePicture;

    public static int DisconnectStatus = -1, MP_RoomType = -1, MP_OpponentTeamIndex;
    public static string MP_RoomID = "", MP_Opponent_ud_uID = "", MP_OpponentName = "";
    public static SKImage? MP_OpponentProfilePic;
    public static bool isLocalMultiplayer, IS_NEED_THIRD_UMPIRE, IsInterrupt, isRivalMPReplaySelected, isTicketUsed;

    public static string StringFormatMOS = "", challengeType = "", challengeStatus = "";

    public static Vector3 HIDEPOS = new(1280 + 500, -720 - 500, -10), SHOWPOS = new(0, 0, 2);
    public static SKColor greyFontColor = new(117, 117, 117), whiteColor = new(255, 255, 255);
    public static SKColor activeColor = new(211, 221, 22, 191), inActiveColor = new(0, 0, 0, 30), whiteBGWithAlpha = new(255, 255, 255, 10);
    public static SKColor greyFontColor_1 = new(35, 35, 35), greyFontColor_2 = new(75, 75, 75), greyFontColor_3 = new(55, 55, 55);
}
