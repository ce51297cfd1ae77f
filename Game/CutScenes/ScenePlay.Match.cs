namespace Game;

/// <summary>Scenes that are not played yet hand back at once.</summary>
public abstract partial class ScenePlay : IMatchScenes
{
    public bool askedForReview { get; set; }

    public string drsAppealBy { get; set; } = "";

    public string drsAppealTeam { get; set; } = "";

    public int noReviewSkip { get; set; }

    public int cutSceneBall { get; set; }

    public bool showBatsmenSpeakingCutscene { get; set; }

    public bool batsmenSpeakingCutScenePlayedOnce { get; set; }

    public bool fielderFrustrationCutSceneShown { get; set; }

    public int action { get; set; }

    public void ShowBatsmanFourSixCutscene() => bowlNextBall();

    public void TapBatsmanGenericFourSix() => bowlNextBall();

    public void TapBatsmanHumanoidFourSix() => bowlNextBall();

    public void afterManualFieldCutScenes() => GameModelScript.afterManualFieldCutScene();

    public IEnumerator<Wait> placeFielders()
    {
        yield break;
    }

    public IEnumerator<Wait> FieldersEntry()
    {
        yield return 0;
        fieldersEntryNextScene();
    }

    public void fieldersEntryNextScene()
    {
        GameModelScript.resetActionFromCutScene();
        GameModelScript.showMatchDetails();
    }

    public void ResetBatsmenPosition()
    {
    }

    public void playCelebrationAnimation() => GameModelScript.GameOverScreenScript.ShowMe();
}
