using SkiaSharp;

namespace Game;

/// <summary>Advertisements on the ground and on screens. The game shows none, so these only keep what the service sends.</summary>
public static partial class CONTROLLER
{
    public static int CanShowBannerAd = 1, CanShowIntertialAd = 1, fullScreenAdDisplayOver = 6, FullAdCounter;
    public static string CanShowAdInGame = "1", canShowAdMobBannerInGame = "0";
    public static bool receivedAdEvent, isgreedygameEnabled;
    public static string GroundAds_boundaryLogoLink = "", GroundAds_behindStumpsLogoLink = "", GroundAds_outFieldLogoLink = "", GroundAds_outFieldSmallLogoLink = "";

    /// <summary>While 0, the boards of the ground show their own logos.</summary>
    public static int boundaryAds, behindstumpads, outfieldads, outfieldsmallads;
    public static string FloatAds_tossScreenAdLink = "", FloatAds_actionReplayAdLink = "";

    public static int superSonicRewardedVideoCoins = 500, AwardVideoCoins = 500, adRefreshTime = 30, adBannerVersion, fullScreenAdForTestCricket = 6;
    public static int greedyRefreshRate = 18, canShowGreedyFloatAd, EnableDefaultAnalytics;
    public static string InterestialAdType = "1", InGameFullAdBannerCName = "", InGameFullAdBannerGATrackingID = "", InGameFullAdBannerURL = "";
    public static string InGameFullAdBannerAppURL = "", InGameFullAdID = "", InGameFullAdVersion = "", defaultBannerAdLink = "", adReqData = "";
    public static string newInGameAdReqData = "", DefaultAnalyticsCode = "", Banner_StoreSponsorLogoLink = "";
    public static bool alertFromCampaign, requestedADREQ, requestednewInGameADREQ, requestedForLocation, isIABEventsInitialised;
    public static SKImage? Banner_sponsorLogo, GroundAds_boundaryLogo, GroundAds_behindStumpsLogo;
    public static SKImage? GroundAds_outFieldLogo, GroundAds_outFieldSmallLogo, GroundAds_thirdUmpireLogo;

    public static int GroundAds_BoundaryIDs, GroundAds_BehindStumpsIDs, GroundAds_outFieldLargeIDs, GroundAds_outFieldSmallIDs;
    public static int GroundAds_cheerYourTeamIDs, GroundAds_thirdUmpireIDs, cheeryourteamads, thirdumpireads, thirdumpirenewads, sightscreenads;
    public static int tossscreenads, actionreplayads, batsmanselectionads, bowlerselectionads, bowlingscorecardads, battingscorecardads;
    public static int chartpanelads, targetscreenads, presentationScreenads, isGroundAds_thirdUmpireDecisionDefault, GroundAds_thirdUmpireDecisionIDs;
    public static int isGroundAds_sideScreenDefault, GroundAds_sideScreenIDs;
    public static string GroundAds_BoundaryGA_1 = "", GroundAds_BoundaryGA_2 = "", GroundAds_BoundaryGA_3 = "", GroundAds_BoundaryGA_4 = "";
    public static string GroundAds_BehindStumpsGA_1 = "", GroundAds_BehindStumpsGA_2 = "", GroundAds_outFieldLargeGA_1 = "";
    public static string GroundAds_outFieldLargeGA_2 = "", GroundAds_outFieldSmallGA_1 = "", GroundAds_outFieldSmallGA_2 = "";
    public static string GroundAds_outFieldSmallGA_3 = "", GroundAds_outFieldSmallGA_4 = "", GroundAds_cheerYourTeamGA = "";
    public static string GroundAds_thirdUmpireGA_1 = "", GroundAds_thirdUmpireGA_2 = "", GroundAds_thirdUmpireGA_3 = "";
    public static string GroundAds_BoundaryAdsName_1 = "", GroundAds_BoundaryAdsName_2 = "", GroundAds_BoundaryAdsName_3 = "";
    public static string GroundAds_BoundaryAdsName_4 = "", GroundAds_BehindStumpsName_1 = "", GroundAds_BehindStumpsName_2 = "";
    public static string GroundAds_BehindStumpsIDs_1 = "", GroundAds_BehindStumpsIDs_2 = "", GroundAds_outFieldLargeName_1 = "";
    public static string GroundAds_outFieldLargeName_2 = "", GroundAds_outFieldLargeIDs_1 = "", GroundAds_outFieldLargeIDs_2 = "";
    public static string GroundAds_outFieldSmallName_1 = "", GroundAds_outFieldSmallName_2 = "", GroundAds_outFieldSmallName_3 = "";
    public static string GroundAds_outFieldSmallName_4 = "", GroundAds_outFieldSmallIDs_1 = "", GroundAds_outFieldSmallIDs_2 = "";
    public static string GroundAds_outFieldSmallIDs_3 = "", GroundAds_outFieldSmallIDs_4 = "", GroundAds_cheerYourTeamName = "";
    public static string GroundAds_thirdUmpireName_1 = "", GroundAds_thirdUmpireName_2 = "", GroundAds_thirdUmpireName_3 = "";
    public static string GroundAds_thirdUmpireLogoLink = "", GroundAds_thirdUmpireDecisionLink = "", GroundAds_thirdUmpireDecisionGA_1 = "";
    public static string GroundAds_thirdUmpireDecisionName_1 = "", GroundAds_thirdUmpireDecisionGA_2 = "", GroundAds_thirdUmpireDecisionName_2 = "";
    public static string GroundAds_sideScreenLink = "", GroundAds_sideScreenGA_1 = "", GroundAds_sideScreenName_1 = "", GroundAds_sideScreenGA_2 = "";
    public static string GroundAds_sideScreenName_2 = "";
    public static int isFloatAds_tossScreenDefault, FloatAds_tossScreenIDs, isFloatAds_actionReplayScreenDefault, FloatAds_actionReplayScreenIDs;
    public static int isFloatAds_batsmanSelectionScreenDefault, FloatAds_batsmanSelectionScreenIDs, isFloatAds_bowlerSelectionScreenDefault;
    public static int FloatAds_bowlerSelectionScreenIDs, isFloatAds_bowlerScoreCardScreenDefault, FloatAds_bowlerScoreCardScreenIDs;
    public static int isFloatAds_batsmanScoreCardDefault, FloatAds_batsmanScoreCardScreenIDs, isFloatAds_chartPanelScreenDefault;
    public static int FloatAds_chartPanelScreenIDs, isFloatAds_targetScreenDefault, FloatAds_targetScreenIDs, isFloatAds_presentationScreenDefault;
    public static int FloatAds_presentationScreenIDs;
    public static string FloatAds_tossScreenLink = "", FloatAds_tossScreenGA_1 = "", FloatAds_tossScreenName_1 = "", FloatAds_actionReplayLink = "";
    public static string FloatAds_actionReplayScreenGA_1 = "", FloatAds_actionReplayScreenName_1 = "", FloatAds_batsmanSelectionLink = "";
    public static string FloatAds_batsmanSelectionAdLink = "", FloatAds_batsmanSelectionScreenGA_1 = "", FloatAds_batsmanSelectionScreenName_1 = "";
    public static string FloatAds_bowlerSelectionLink = "", FloatAds_bowlerSelectionAdLink = "", FloatAds_bowlerSelectionScreenGA_1 = "";
    public static string FloatAds_bowlerSelectionScreenName_1 = "", FloatAds_bowlerScoreCardLink = "", FloatAds_bowlerScoreCardAdLink = "";
    public static string FloatAds_bowlerScoreCardScreenGA_1 = "", FloatAds_bowlerScoreCardScreenName_1 = "", FloatAds_batsmanScoreCardLink = "";
    public static string FloatAds_batsmanScoreCardAdLink = "", FloatAds_batsmanScoreCardScreenGA_1 = "", FloatAds_batsmanScoreCardScreenName_1 = "";
    public static string FloatAds_chartPanelLink = "", FloatAds_chartPanelAdLink = "", FloatAds_chartPanelScreenGA_1 = "";
    public static string FloatAds_chartPanelScreenName_1 = "", FloatAds_targetScreenLink = "", FloatAds_targetScreenAdLink = "";
    public static string FloatAds_targetScreenGA_1 = "", FloatAds_targetScreenName_1 = "", FloatAds_presentationScreenLink = "";
    public static string FloatAds_presentationScreenAdLink = "", FloatAds_presentationScreenGA_1 = "", FloatAds_presentationScreenName_1 = "";
}
