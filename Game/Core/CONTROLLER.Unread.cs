/*
 * Declares shared state with its starting values and has no logic of its own. The fields are
 * static, so a value lasts from one match or page to the next until something assigns it again.
 * Texts and arrays begin empty or filled, not null, and several numbers and switches begin at
 * something other than zero or false, so clearing them to the type's default is not the same as
 * restoring them.
 */
namespace Game;

/// <summary>Fields that play never reads: other services still write some of them or send them on.</summary>
public static partial class CONTROLLER
{
    // Account
    public static string isBanned = "", ud_UserCustomLoginPwd = "", ReferralCode = "", facebookUserID = "", FbFriendIDStr = "", username = "";
    /// <summary>
    /// Both begin as empty arrays, so a loop over them or a look at their Length works before they
    /// are filled.
    /// </summary>
    public static string[] FbFriendsID = [], FbFriendsName = [];
    public static int ReferralRedeemStatus = 1, isServerHasFBID = -1, isVIPUser, Ach_UrlId = 41;
    public static bool CheckForLogOut, postToFB, isCoinsSyncing, isStatisticsSynched, isAchievementSynched, isAchievementOffline;
    public static bool isFavouriteCountrySynched, isOldUserMissionSynced;

    // Economy
    public static int payperCoins, favChangeCoins = 50000, coinsToreduce = 100, shareCoins, MinMatchLoot = 500, MaxMatchLoot = 50000;
    public static int PrefsStadiumCount = 8, PreviousStadiumCount = 8, VornTeamsChangedVersion = 1;
    public static bool stadiumRVWatched, ProductsListReceived, isPayTMInstalled = true;
    /// <summary>
    /// Eight entries parted by bars, as many as the two stadium counts of 8 above. Nothing here
    /// ties them together, so a change to one leaves the others as they are.
    /// </summary>
    public static string CurrentStadiumVersionValue = "0|0|0|0|0|0|0|0";

    // Highlights
    public static string challengerNameHighlights = "", overAllWickets = "", highlightCheerTxt = "", HighlightsUserName = "", highlightsMatchName = "";
    /// <summary>
    /// The contest id is text, so its starting value has to be compared with "-1" and not with a
    /// number.
    /// </summary>
    public static string highlightsContestId = "-1", HighLightManOfTheMatch = "", HighLightManOfTheSeries = "";
    public static int highlightsVersionNumber = 3, HighlightsMatchId, highlightsFollowOnCount;
    public static bool isHighlightsIntroAdShown, isFromShoutBoardHighlights, canVipBadgeShown;

    // Match

    /// <summary>0 a single match, 1 a match of a league, 3 the room contest, 6 a match on the local network, -1 none.</summary>
    public static int PlayModeSelected;
    public static string NonStrikerHand = "", battingTeamUniform = "", bowlingTeamUniform = "", savedCustomColor = "", teamType = "National";
    public static int tossWonBy, isBowlingControl, nextWicketball, closefieldIndex = 1, openfieldIndex = 1, EditPlayerIndex, myTeamPosition, oppTeamPosition;
    public static int RecordToggle, FielderSelected, isCustom;
    public static bool GoodMatch, isLineFreeHitBallCompleted, canShowManualInst = true, FielderSnaptoPosition, isGameControlsChanged;
    public static float TotalRunrate, timedOutDuration = 30, commentarySize = 6.82f;
    /// <summary>
    /// Ten places each, indexes 0 to 9, which is one more than FielderArray has.
    /// </summary>
    public static Vector3[] FielderRunningSpot = new Vector3[10], Fielderpos = new Vector3[10], FielderResetpos = new Vector3[10];
    /// <summary>
    /// The starting totals match their parts: 6 is the user's 2 hits and 4 misses, 4 is the AI's 2
    /// and 2. They are written out and not added up, so changing a part does not move its total.
    /// </summary>
    public static int overallUserDirectHitCount = 6, overallAIDirectHitCount = 4, userDirectHitCount = 2, AIDirectHitCount = 2;
    public static int UserDirectHitMissCount = 4, overallAIDirectHitMissCount = 2, AIRunOutCount = 4;

    // Screens
    public static bool IsShowingObbManager, isFullScreen, canShowProfiler = true, canSendPushNotification = true, isThroughPushNotification;
    public static bool isFromDeeplinkPopup, showDeeplinkPopupOnce, isGameCenterFailedByClickingLoginBtn, isGameCenterLoginFailed;
    /// <summary>
    /// All three are 0 until assigned, and a float divided by 0 gives infinity or NaN instead of an
    /// exception.
    /// </summary>
    public static float HeigthRatio, WidthRatio, MinScaleRatio;
    public static int currentPageIndex, canChangeHotEventThumbnail, deeplinkPopupVersionNumber, debugConsume, contestRuleLoadedFrom, decryptKeyValue = 1;
    public static long serverRequestTime;
    /// <summary>
    /// The stadium id is a number kept as text, as selectedGround is. "MainMenu" differs in case
    /// from the "mainmenu" of CurrentPage, so a plain comparison of the two fails.
    /// </summary>
    public static string currentMenuStr = "", PopupText = "", gameCenterLoggedInScene = "MainMenu", simName = "", contestRuleText = "", _prevSelectedStadiumId = "0";
}
