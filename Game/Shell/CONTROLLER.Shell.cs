namespace Game;

/// <summary>The build's addresses, and the player's settings as the preferences keep them.</summary>
public static partial class CONTROLLER
{
    /// <summary>All empty until the program's settings give them.</summary>
    public static string PHPBaseURL = "", GameSettingsJsonURL = "", ContestURL = "", PrivacyPolicyURL = "", CollectionStatement = "", TermsCondtURL = "";
    public static string TargetPlatform = "android", MultiplayerCountryCode = "";

    /// <summary>1 is on, 0 is off.</summary>
    public static int bgMusicValue = 1, soundFXValue = 1, crowdSoundValue = 1, commentaryValue = 1;
    public static float bgMusicSliderValue = .701f, soundFXSliderValue = .701f, crowdSoundSliderValue = .701f, commentarySliderValue = 1;
    public static int ActionReplayToggle = 1, BallSimulationToggle = 1, WagonWheelToggle = 1, InfographicToggle = 1, BattingMeterToggle = 1;

    /// <summary>Only carried along in their text.</summary>
    public static int commentaryStatus = 2, challengeFriendTutorialFinished, GOCTutorialFinished, inGameTutorialFinished, HotEventTutorialFinished;

    /// <summary>The overs after which the bar chart is offered; 0 is none.</summary>
    public static int[] barChartDisplayOver = new int[3];
}
