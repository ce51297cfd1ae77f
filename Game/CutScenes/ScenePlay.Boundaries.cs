namespace Game;

/// <summary>After a four or a six the batsmen meet in the middle, now and then.</summary>
public abstract partial class ScenePlay
{
    public void ShowBatsmanFourSixCutscene()
    {
        GameModelScript.HideAll();
        if (ChooseWay(2) == 1)
        {
            ShowBatsmanFourSixHumanoid();
        }
        else
        {
            ShowBatsmanFourSixGeneric();
        }
    }

    /// <summary>Others stand in for the batsmen.</summary>
    public void ShowBatsmanFourSixGeneric()
    {
        GameModelScript.BatsmanGenericFourSix();
        hideBatsmanCutScene(2, true);
        GameModelScript.LoadCharacterAssetScript.loadCutSceneBatsmanAppearance(CONTROLLER.StrikerIndex);
        GameModelScript.LoadCharacterAssetScript.loadCutSceneRunnerAppearance(CONTROLLER.NonStrikerIndex);
        Play(Stagings.Fists, bowlNextBall);
    }

    /// <summary>The batsmen themselves, while the fielders pass their time.</summary>
    public void ShowBatsmanFourSixHumanoid()
    {
        GameModelScript.BatsmanHumanoidFourSix();
        hideBatsmanCutScene(2, false);
        Ground?.Placement.ResetFielders();
        ActivateFieldersForCutScene();
        Play(Stagings.Gloves, bowlNextBall);
    }

    public void TapBatsmanGenericFourSix() => EndStaging();

    public void TapBatsmanHumanoidFourSix() => EndStaging();
}
