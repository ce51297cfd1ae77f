namespace Game;

/// <summary>The player's settings, as the preferences keep them.</summary>
public static partial class CONTROLLER
{
    public static int commentaryStatus = 2;

    /// <summary>0 low, 1 medium, 2 high, 3 ultra, -1 not yet known: as chosen, as last applied, and as the machine suggests.</summary>
    public static int graphicsSetting = -1, existingGraphicsSetting = -1, deviceSpecificGraphicSetting = -1;

    /// <summary>1 is on, 0 is off.</summary>
    public static int bgMusicValue = 1, soundFXValue = 1, crowdSoundValue = 1, commentaryValue = 1;
    public static float bgMusicSliderValue = .701f, soundFXSliderValue = .701f, crowdSoundSliderValue = .701f, commentarySliderValue = 1;
    public static int ActionReplayToggle = 1, BallSimulationToggle = 1, TutorialToggle = 1, WagonWheelToggle = 1, InfographicToggle = 1, BattingMeterToggle = 1;

    /// <summary>1 when done.</summary>
    public static int classicControllerTutorialStatus, proControllerTutorialStatus = 1, bowlingTutorialStatus = 1;
    public static int challengeFriendTutorialFinished, GOCTutorialFinished, inGameTutorialFinished, HotEventTutorialFinished;
}
