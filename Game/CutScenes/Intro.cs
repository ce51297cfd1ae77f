namespace Game;

/// <summary>Introduces the match and walks batsmen in and out. What is not shown yet hands back at once.</summary>
public sealed class Intro : Component, IMatchIntro
{
    private MatchPlay? match;

    private MatchPlay GameModelScript => match ??= Scene.Current.Find("GameModelScript")!.Get<MatchPlay>()!;

    public void UpdateIntro()
    {
    }

    public void initGameIntro() => After(0, GameModelScript.playReverseMatchInfo);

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

    public void initBatsmanExit() => After(0, batsmanExitStopped);

    public void batsmanExitStopped() => GameModelScript.batsmanExitStopped();

    public void initBatsmanEntry() => After(0, batsmanEntryStopped);

    public void batsmanEntryStopped() => GameModelScript.batsmanEntryStopped();
}
