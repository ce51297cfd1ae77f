namespace Game;

/// <summary>Introduces the match and walks batsmen in and out. What is not shown yet hands back at once.</summary>
public sealed class Intro : Component, IMatchIntro
{
    private MatchPlay? match;
    private GroundPreview? preview;

    private static ScenePlay CutScenesScript => Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!;

    private GroundPreview Preview => preview ??= Owner.Add(new GroundPreview());

    private MatchPlay GameModelScript => match ??= Scene.Current.Find("GameModelScript")!.Get<MatchPlay>()!;

    public void UpdateIntro()
    {
    }

    public void initGameIntro() => Preview.Show(GameModelScript.playReverseMatchInfo);

    public void EndPreview() => Preview.End();

    public void setCameraIntro2() => After(0, skipIntro2);

    public void skipIntro2() => GameModelScript.showMatchDetails();

    public void setOpeners()
    {
    }

    public void setOpenersAnimation() => After(0, GameModelScript.showOpenersRecord);

    public void showStriker() => After(0, GameModelScript.introCompleted);

    public void destroyGO()
    {
    }

    public void initBatsmanExit() => CutScenesScript.BatsmanExit();

    public void batsmanExitStopped()
    {
        CutScenesScript.StopWalkingOff();
        GameModelScript.batsmanExitStopped();
    }

    public void initBatsmanEntry() => CutScenesScript.BatsmanEntry();

    public void batsmanEntryStopped() => GameModelScript.batsmanEntryStopped();
}
