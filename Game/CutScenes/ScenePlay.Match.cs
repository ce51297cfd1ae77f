namespace Game;

/// <summary>Scenes that are not played yet hand back at once.</summary>
public abstract partial class ScenePlay : IMatchScenes
{
    public int cutSceneBall { get; set; }

    public bool showBatsmenSpeakingCutscene { get; set; }

    public bool batsmenSpeakingCutScenePlayedOnce { get; set; }

    public bool fielderFrustrationCutSceneShown { get; set; }

    public void afterManualFieldCutScenes() => GameModelScript.afterManualFieldCutScene();
}
